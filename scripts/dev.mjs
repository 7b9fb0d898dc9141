// Shows changes to the app while they are made, with the demo business behind it. Changes to the demo need a new start.
import { introduce, openDemo } from './demo.mjs'
import { build, root } from './prepare.mjs'

build()
const { createServer } = await import('vite')
const demo = await openDemo({ onComplaint: (text) => console.warn(text) })
const app = await createServer({ root, server: { proxy: { '/settings.js': demo.url } } })
await app.listen()
introduce(app.resolvedUrls?.local[0], demo.people)

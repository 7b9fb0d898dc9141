// Serves the app together with the demo business on one address.
import { join } from 'node:path'
import { introduce, openDemo } from './demo.mjs'
import { build, dist } from './prepare.mjs'

build()
const port = Number(process.env.PORT ?? 4173)
try {
  const { url, people } = await openDemo({ port, appDir: join(dist, 'app') })
  introduce(url, people)
} catch (error) {
  console.error(error.message, `Another port: PORT=${port + 1} npm start`)
  process.exit(1)
}

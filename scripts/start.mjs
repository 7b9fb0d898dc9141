// Serves the app together with the demo business on one address.
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { build, dist, install } from './prepare.mjs'

install()
build()
const { serveDemo } = await import(pathToFileURL(join(dist, 'demo/serve.mjs')).href)
const port = Number(process.env.PORT ?? 4173)
try {
  const demo = await serveDemo({ port, appDir: join(dist, 'app') })
  const wide = (text, width) =>
    text + ' '.repeat(Math.max(1, width - [...text].reduce((sum, c) => sum + (c > '\u2e80' ? 2 : 1), 0)))
  console.info(`\n  ${demo.url}\n`)
  console.info(`  ${wide('手机号', 14)}${wide('验证码', 10)}${wide('姓名', 10)}${wide('岗位', 12)}门店`)
  for (const { phone, captcha, name, job, store } of demo.people)
    console.info(`  ${wide(phone, 14)}${wide(captcha, 10)}${wide(name, 10)}${wide(job, 12)}${store}`)
  console.info('')
} catch (error) {
  console.error(error.message, `Another port: PORT=${port + 1} npm start`)
  process.exit(1)
}

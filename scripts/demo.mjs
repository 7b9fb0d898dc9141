import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { dist } from './prepare.mjs'

/** Opens the demo business as it was built. */
export async function openDemo(options) {
  const { serveDemo } = await import(pathToFileURL(join(dist, 'demo/serve.mjs')).href)
  return serveDemo(options)
}

/** Chinese characters take two places. */
const widthOf = (text) => [...text].reduce((sum, letter) => sum + (letter > '\u2e80' ? 2 : 1), 0)
const columns = [14, 10, 10, 12, 0]
const row = (...texts) =>
  `  ${texts.map((text, column) => text + ' '.repeat(Math.max(0, columns[column] - widthOf(text)))).join('')}`

/** Says where the app is, and as whom one can sign in. */
export function introduce(address, people) {
  console.info(`\n  ${address}\n`)
  console.info(row('手机号', '验证码', '姓名', '岗位', '门店'))
  for (const { phone, captcha, name, job, store } of people) console.info(row(phone, captcha, name, job, store))
  console.info('')
}

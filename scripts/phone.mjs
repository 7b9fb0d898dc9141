// Puts the built app into its two phone projects, `android/` and `ios/`, which Android Studio and Xcode open after that.
import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build, root, run } from './prepare.mjs'

const read = (path) => readFileSync(join(root, path), 'utf8')

/** WeChat takes no picture whose preview is larger than 64 KiB; its plugin makes them twice as large. */
function shrinkPreviews() {
  for (const path of [
    'android/src/main/java/ee/forgr/plugin/capacitor_wechat/WechatImageHelper.java',
    'ios/Sources/CapacitorWechatPlugin/CapacitorWechat+ShareBuilder.swift',
  ]) {
    const source = read(`node_modules/@capgo/capacitor-wechat/${path}`)
    if (!/(64|128) \* 1024/.test(source)) throw new Error(`The size of previews stands no longer in ${path}.`)
    writeFileSync(join(root, 'node_modules/@capgo/capacitor-wechat', path), source.replace('128 * 1024', '64 * 1024'))
  }
}

/** Xcode learns the app's id, name and version from a file of its own; Android's project reads them where they stand. */
function tellXcode() {
  const { appId, appName } = JSON.parse(read('ios/App/App/capacitor.config.json'))
  const { version } = JSON.parse(read('package.json'))
  const [major, minor, patch] = version.split('.').map(Number)
  const values = {
    APP_NAME: appName,
    PRODUCT_BUNDLE_IDENTIFIER: appId,
    MARKETING_VERSION: version,
    CURRENT_PROJECT_VERSION: major * 10_000 + minor * 100 + patch,
    WECHAT_SCHEME: globalThis.appSettings.weChat?.appId ?? appId,
  }
  const lines = Object.entries(values).map(([name, value]) => `${name} = ${value}\n`)
  writeFileSync(join(root, 'ios/app.xcconfig'), lines.join(''))
}

build()
await import('../public/settings.js')
shrinkPreviews()
// The shell's tool wants a newer Node than the app does.
if (!run('npx', ['--yes', '--package', 'node@22', 'cap', 'sync'])) process.exit(1)
tellXcode()
if (!globalThis.appSettings.makerHost)
  console.warn('public/settings.js names no server of the maker: nobody will be able to sign in.')

// Puts the built app into its two phone projects, `android/` and `ios/`, which Android Studio and Xcode open after that.
import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { build, root, run } from './prepare.mjs'

const read = (path) => readFileSync(join(root, path), 'utf8')

/** Mends what others' native code does wrong, and notices when a newer version has changed there. */
function mend(path, wrong, right) {
  const source = read(`node_modules/${path}`)
  if (!source.includes(wrong) && !source.includes(right)) throw new Error(`${path} has changed: see what it does now.`)
  writeFileSync(join(root, 'node_modules', path), source.replace(wrong, right))
}

function mendAll() {
  // WeChat takes no picture whose preview is larger than 64 KiB.
  for (const path of [
    'android/src/main/java/ee/forgr/plugin/capacitor_wechat/WechatImageHelper.java',
    'ios/Sources/CapacitorWechatPlugin/CapacitorWechat+ShareBuilder.swift',
  ])
    mend(`@capgo/capacitor-wechat/${path}`, '128 * 1024', '64 * 1024')
  // Servers know a product's picture by the name of its part, which Android's shell writes without Chinese letters.
  const name = String.raw`"Content-Disposition: form-data; name=\"" + key + "\"; filename=\"" + fileName + "\"" + lineEnd`
  mend(
    '@capacitor/android/capacitor/src/main/java/com/getcapacitor/plugin/util/CapacitorHttpUrlConnection.java',
    `os.writeBytes(${name})`,
    `os.write((${name}).getBytes(StandardCharsets.UTF_8))`,
  )
}

/** Xcode learns the app's id, name and version from a file of its own; Android's project reads them where they stand. */
function tellXcode() {
  const { appId, appName } = JSON.parse(read('ios/App/App/capacitor.config.json'))
  const { version } = JSON.parse(read('package.json'))
  const [major, minor, patch] = version.split('.').map(Number)
  const { weChat } = globalThis.appSettings
  const values = {
    APP_NAME: appName,
    PRODUCT_BUNDLE_IDENTIFIER: appId,
    MARKETING_VERSION: version,
    CURRENT_PROJECT_VERSION: major * 10_000 + minor * 100 + patch,
    WECHAT_SCHEME: weChat?.appId ?? appId,
    // WeChat comes back to the app through this address. An app without one needs no right to any.
    ...(weChat?.universalLink && {
      LINKED_HOST: new URL(weChat.universalLink).host,
      CODE_SIGN_ENTITLEMENTS: 'App/App.entitlements',
    }),
  }
  const lines = Object.entries(values).map(([name, value]) => `${name} = ${value}\n`)
  writeFileSync(join(root, 'ios/app.xcconfig'), lines.join(''))
}

build()
await import('../public/settings.js')
mendAll()
// The shell's tool wants a newer Node than the app does.
if (!run('npx', ['--yes', '--package', 'node@22', 'cap', 'sync'])) process.exit(1)
tellXcode()
if (!globalThis.appSettings.makerHost)
  console.warn('public/settings.js names no server of the maker: nobody will be able to sign in.')

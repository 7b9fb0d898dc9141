// What `npm start` and `npm test` need before they can do their work, with nothing but Node and npm on the machine.
import { execFileSync, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import * as zlib from 'node:zlib'

export const root = fileURLToPath(new URL('..', import.meta.url))
/** Where the built app and demo lie. */
export const dist = process.env.DIST ?? join(root, 'dist')
export const bin = (name) => join(root, 'node_modules', '.bin', process.platform === 'win32' ? `${name}.cmd` : name)

export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    ...options,
  })
  if (error) console.error(error.message)
  return status === 0
}

/** Installs the packages when the lock file has changed since, or when there are none. */
function install() {
  const mark = join(root, 'node_modules', '.installed')
  const wanted = fingerprint(['package-lock.json', '.npmrc'])
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return
  console.info('Installing packages…')
  if (!run('npm', ['ci', '--include=dev', '--loglevel=error'])) process.exit(1)
  writeFileSync(mark, wanted)
}

/** Builds the app and the demo business when anything that they are made of has changed, with the packages they need. */
export function build() {
  // The newest thing that is asked of Node: the first versions of 20 and 22 lack it.
  if (!('crc32' in zlib)) {
    console.error(`This needs Node 20.19, 22.12 or newer. Here is ${process.versions.node}.`)
    process.exit(1)
  }
  install()
  const mark = join(dist, '.built')
  const wanted = fingerprint(['src', 'demo', 'build', 'public', 'index.html', 'vite.config.ts', 'package-lock.json'])
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return
  console.info('Building…')
  // Vite holds back a second build of the project; one that writes elsewhere is in nobody's way.
  const quiet = ['build', '--logLevel', 'warn', ...(process.env.DIST ? ['--bypass-lock'] : [])]
  if (!run(bin('vite'), quiet) || !run(bin('vite'), [...quiet, '--config', 'build/demo.config.ts'])) process.exit(1)
  mkdirSync(dist, { recursive: true })
  writeFileSync(mark, wanted)
}

function fingerprint(paths) {
  const hash = createHash('sha256')
  const add = (path) => {
    const full = join(root, path)
    if (!existsSync(full)) return
    if (statSync(full).isDirectory()) for (const name of readdirSync(full).sort()) add(join(path, name))
    else hash.update(path).update(readFileSync(full))
  }
  for (const path of paths) add(path)
  return hash.digest('hex')
}

/** Chromium without a window of its own takes a third less time for the tests. */
const windowless = 'chromium-headless-shell'
const browsers = [windowless, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const macChrome = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'

export function findChromium() {
  const { CHROMIUM, PATH = '' } = process.env
  if (CHROMIUM) return CHROMIUM
  const folders = PATH.split(process.platform === 'win32' ? ';' : ':')
  const found = browsers.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync)
  return found ?? (existsSync(macChrome) ? macChrome : undefined)
}

const hasChineseFont = () => {
  if (process.platform !== 'linux') return true
  try {
    return execFileSync('fc-list', [':lang=zh'], { encoding: 'utf8' }).trim() !== ''
  } catch {
    return false
  }
}

/** A browser for the tests, and a font to draw Chinese with: from the system's packages where this user may install them. */
export function prepareBrowser() {
  const missing = [
    ...(findChromium() ? [] : [windowless]),
    ...(hasChineseFont() ? [] : ['fontconfig', 'fonts-noto-cjk']),
  ]
  if (missing.length && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.info(`Installing ${missing.join(', ')}…`)
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
    run('apt-get', ['-qq', 'update'], { env, stdio: 'ignore' })
    const options = { env, stdio: ['ignore', 'ignore', 'inherit'] }
    const installs = (names) => run('apt-get', ['-qq', 'install', '-y', '--no-install-recommends', ...names], options)
    // Older systems have only the one with windows.
    if (!installs(missing)) installs(missing.map((name) => (name === windowless ? 'chromium' : name)))
  }
  const chromium = findChromium()
  if (!chromium) {
    console.error('The browser tests need Chromium: install it, or name one in the variable CHROMIUM.')
    process.exit(1)
  }
  if (!hasChineseFont()) console.warn('No Chinese font was found: pictures of the app will show boxes.')
  return chromium
}

// Everything that has to be right: types, lint, unit tests, and the app in a browser. The last line counts the tests.
// With names, such as `npm test -- orders`, only the tests run whose files are called so.
import { spawn } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { bin, build, dist, prepareBrowser, root, run } from './prepare.mjs'

const reports = { units: join(dist, 'units.json'), browser: join(dist, 'browser.json') }
const read = (report) => (existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {})

/** Runs a check beside others: what it says is shown in one piece, and only when something is wrong. */
function check(name, command, args) {
  const said = []
  const running = spawn(bin(command), args, { cwd: root, shell: process.platform === 'win32' })
  for (const stream of [running.stdout, running.stderr]) stream.on('data', (chunk) => said.push(chunk))
  return new Promise((done) => {
    running.on('error', (error) => said.push(Buffer.from(error.message)))
    running.on('close', (status) => {
      console.info(status === 0 ? `✓ ${name}` : `✗ ${name}\n${Buffer.concat(said)}`)
      done(status === 0)
    })
  })
}

build()
process.env.CHROMIUM = prepareBrowser()
for (const report of Object.values(reports)) rmSync(report, { force: true })

const names = process.argv.slice(2)
const vitest = ['run', '--passWithNoTests', '--reporter=dot', '--reporter=json', `--outputFile.json=${reports.units}`]
const checks = [check('unit tests', 'vitest', [...vitest, ...names])]
if (!names.length)
  checks.push(
    check('types', 'vue-tsc', ['--noEmit']),
    check('lint', 'biome', ['check', '--diagnostic-level=error', '.']),
  )
const [units, ...others] = await Promise.all(checks)
console.info('  browser tests')
const browser = run(bin('playwright'), ['test', '--pass-with-no-tests', ...names])

const { numPassedTests = 0, numFailedTests = 0 } = read(reports.units)
const { stats: { expected = 0, flaky = 0, unexpected = 0 } = {}, suites = [] } = read(reports.browser)
const specsIn = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsIn)]
const again = suites.flatMap(specsIn).filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
if (again.length)
  console.info(`Passed only when tried again:\n${again.map(({ file, title }) => `  ${file}: ${title}`).join('\n')}`)
/** A runner that broke off has failed, even where no single test did. */
const failures = (fine, failed) => (fine ? failed : Math.max(1, failed))
const failed = failures(units, numFailedTests) + failures(browser, unexpected)
process.exitCode = others.every(Boolean) && !failed ? 0 : 1
console.info(`\n${numPassedTests + expected + flaky} passed, ${failed} failed`)

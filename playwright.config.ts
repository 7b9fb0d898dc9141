import { defineConfig } from '@playwright/test'

const { CHROMIUM = '/usr/bin/chromium', CI, DIST } = process.env

// The demo and the tests live in the same day as the page.
process.env.TZ = 'Asia/Shanghai'

export default defineConfig({
  testDir: 'tests',
  outputDir: DIST ? `${DIST}/test-results` : 'test-results',
  fullyParallel: true,
  workers: '75%',
  forbidOnly: !!CI,
  // A tap right after a window has closed counts for nothing, and how soon that is depends on the machine.
  retries: 2,
  // Only a machine with much else to do needs this long.
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [[process.stdout.isTTY ? 'line' : 'dot'], ['json', { outputFile: `${DIST ?? 'dist'}/browser.json` }]],
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId: process.env.TZ,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: CHROMIUM },
  },
})

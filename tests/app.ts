import { fileURLToPath } from 'node:url'
import { test as base, expect, type Locator, type Page } from '@playwright/test'
import type { Demo, serveDemo as ServeDemo } from '../demo/serve.ts'
import type { Shell } from '../src/app/shell.ts'

const dist = process.env.DIST ?? fileURLToPath(new URL('../dist', import.meta.url))
const built = (path: string) => `${dist}/${path}`
const { serveDemo } = (await import(built('demo/serve.mjs'))) as { serveDemo: typeof ServeDemo }

/** The demo's people, by what they do. */
export type Role = 'manager' | 'sales' | 'warehouse' | 'accountant' | 'driver'
const jobs: Record<Role, RegExp> = {
  manager: /店长/,
  sales: /顾问|导购|销售/,
  warehouse: /仓/,
  accountant: /会计|财务/,
  driver: /司机|配送/,
}

/** Keeps the last message of the app on the page: on a busy machine it can be gone before a test looks. */
function keepMessages() {
  new MutationObserver(() => {
    const message = document.querySelector('.toast:not(.toast-leave-active)')
    if (message) document.documentElement.dataset.said = message.textContent ?? ''
  }).observe(document, { childList: true, characterData: true, subtree: true })
}

/** The page that a person has in their hand, and the business behind it. */
export class App {
  constructor(
    readonly page: Page,
    readonly demo: Demo,
  ) {}

  /** Starts with nobody signed in. */
  async start() {
    await this.page.goto(this.demo.url)
  }

  /** Lets the phone hold somebody's session before the app starts, as after a former sign-in; passwords are not held. */
  async remember(role: Role) {
    const person = this.demo.people.find(({ job }) => jobs[role].test(job))
    if (!person) throw new Error(`The demo has no ${role}.`)
    const held = await signIn(this.demo, person.phone)
    await this.page.addInitScript((entries) => {
      if (!localStorage.length) for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
    }, held)
  }

  /** Starts in a window with somebody signed in, without the road through the sign-in page. */
  async startAs(role: Role, ...opening: [] | Parameters<Shell['openAlone']>) {
    await this.remember(role)
    await this.start()
    await this.page.waitForFunction(() => !!globalThis.shell)
    const wanted = opening.length ? opening : (['index'] as const)
    await this.page.evaluate((opened) => globalThis.shell.openAlone(...opened), wanted)
  }

  /** Opens a window as another screen would. */
  async open(...opening: Parameters<Shell['open']>) {
    await this.page.waitForFunction(() => !!globalThis.shell)
    return this.page.evaluate((opened) => globalThis.shell.open(...opened), opening)
  }

  back() {
    return this.page.evaluate(() => globalThis.shell.pressBack())
  }

  /** Leaves a page whose input goes with it: back asks. */
  async giveUp() {
    await this.back()
    const question = this.top.getByRole('dialog').filter({ hasText: '资料未保存' })
    await question.getByRole('button', { name: '确定' }).tap()
  }

  /** The window on top. */
  get top() {
    return this.page.locator('[data-window]:visible').last()
  }

  window(id: string) {
    return this.page.locator(`[data-window="${id}"]`)
  }

  /** One of the five tabs; its name tells what waits there as well. */
  tab(name: string) {
    return this.page.getByRole('button', { name: new RegExp(`^${name}(，|$)`) }).last()
  }

  /** What the app has said last. */
  async says(text: string | RegExp) {
    await expect(this.page.locator('html')).toHaveAttribute('data-said', text)
  }

  /** What the phone holds under a key. */
  held(key: string) {
    return this.page.evaluate((name) => localStorage.getItem(name), key)
  }

  /** What the app sent to an endpoint, oldest first. */
  sent(path: string) {
    return this.demo.requests.filter((request) => request.path.toLowerCase() === path.toLowerCase())
  }
}

async function signIn(demo: Demo, phone: string) {
  const ask = async (path: string, fields: Record<string, string>) =>
    (await (await fetch(`${demo.url}/maker${path}`, { method: 'POST', body: new URLSearchParams(fields) })).json()).data
  const [account] = await ask('/user/getaccountlist', { accounttype: '2', account: phone })
  const { token, list } = await ask('/user/login', {
    serverurl: account.ServerUrl,
    username: account.UserName,
    password: '888',
    accounttype: '2',
    account: phone,
  })
  const today = new Date()
  return {
    token,
    serverurl: account.ServerUrl,
    account: phone,
    userinfo: JSON.stringify(list[0]),
    checkNewVersion: [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('-'),
  }
}

/** Handing a camera's pictures over to where they are read, Chromium now and then forgets the first one itself. */
const ofTheBrowser = /^A VideoFrame was garbage collected/

/** Every test has its own business, and fails when the app complains or asks what no server knows. */
export const test = base.extend<{ demo: Demo; app: App; allowedErrors: RegExp[] }>({
  allowedErrors: [[], { option: true }],
  // biome-ignore lint/correctness/noEmptyPattern: a fixture's first parameter has to be a pattern
  demo: async ({}, use) => {
    const demo = await serveDemo({ appDir: built('app') })
    await use(demo)
    await demo.close()
    expect(demo.complaints).toEqual([])
  },
  app: async ({ page, demo, allowedErrors }, use) => {
    const errors: string[] = []
    page.on('pageerror', (error) => errors.push(String(error)))
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(message.text())
    })
    await page.addInitScript(keepMessages)
    await use(new App(page, demo))
    const allowed = [...allowedErrors, ofTheBrowser]
    expect(errors.filter((error) => !allowed.some((one) => one.test(error)))).toEqual([])
  },
})

/** A tap soon after another one counts for nothing, and what it leads to may take its time. */
export async function tapUntil(target: Locator, shown: Locator) {
  await expect(async () => {
    if (!(await shown.isVisible())) await target.tap({ timeout: 1000 })
    await expect(shown).toBeVisible({ timeout: 2000 })
  }).toPass()
}

export { expect }

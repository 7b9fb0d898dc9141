/*
 * Checks how windows and dialogs deal with taps, the back button, the keyboard, reloads and a lost
 * connection. The tests about fast taps install the page's clock, measure a point while its button
 * can be seen, and then pause the clock, so that time passes for the page just as far as runFor
 * says. They tap bare coordinates, since a locator would wait for its element or follow it
 * elsewhere. Each of them ends with a tap that does count, which proves that the earlier ones were
 * ignored and hadn't simply missed.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from './app.ts'

/**
 * Gives a pair that can be spread into touchscreen.tap. It is a snapshot: the point stays where it
 * was when windows open or the page scrolls.
 */
const middle = async (target: Locator) => {
  const box = await target.boundingBox()
  if (!box) throw new Error('There is nothing to tap.')
  return [box.x + box.width / 2, box.y + box.height / 2] as const
}

test('fast taps miss what lay beneath a window', async ({ app }) => {
  const { page } = app
  await page.clock.install()
  await app.startAs('accountant')
  await app.open('FinancialExpenditureSheet')
  // Measured before the other window covers the button.
  const add = await middle(app.top.getByRole('button', { name: '添加' }))
  await app.open('about_us')
  await expect(app.window('about_us')).toBeVisible()
  // The page's clock has been running since it was installed and can't be paused at a moment gone
  // by, hence the minute ahead.
  await page.clock.pauseAt(Date.now() + 60_000)
  await app.back()
  await expect(app.window('FinancialExpenditureSheet')).toBeVisible()
  // The taps fall at 0, 200 and 400 ms, and the one after the loop at 800. A tap 200 ms after
  // another is still ignored, one that follows 400 ms of quiet is taken.
  for (const pause of [200, 200, 400]) {
    await page.touchscreen.tap(...add)
    await page.clock.runFor(pause)
  }
  await expect(app.window('FinancialExpenditureSheet_add')).toHaveCount(0)
  await page.touchscreen.tap(...add)
  await expect(app.window('FinancialExpenditureSheet_add')).toBeVisible()
})

test('the second half of a double tap misses what has come to stand there', async ({ app }) => {
  const { page } = app
  await page.clock.install()
  await app.startAs('accountant')
  await app.open('FinancialExpenditureSheet')
  const add = await middle(app.top.getByRole('button', { name: '添加' }))
  await page.clock.runFor(1000)
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.touchscreen.tap(...add)
  await expect(app.window('FinancialExpenditureSheet_add')).toBeVisible()
  const save = app.top.getByRole('button', { name: '确定' })
  await page.clock.runFor(300)
  await page.touchscreen.tap(...add)
  // Whoever goes on tapping there is waited for.
  await page.clock.runFor(400)
  await expect(page.locator('.toast')).toHaveCount(0)
  expect(await save.boundingBox()).toMatchObject({ height: 44 })
  // 700 ms after the first tap and 400 after the second. The toast shows that something at this
  // point does answer, so the silence before it meant something.
  await page.touchscreen.tap(...add)
  await expect(page.locator('.toast')).toBeVisible()
})

test('a fast second tap misses what lay beneath a dialog', async ({ app }) => {
  const { page } = app
  await page.clock.install()
  await app.startAs('accountant', 'work')
  await app.open('FinancialExpenditureSheet_add', { hqj_li: true })
  const row = app.top.getByLabel('付款人', { exact: true })
  await row.tap()
  const picker = app.top.getByRole('dialog')
  await expect(picker).toBeVisible()
  await page.clock.runFor(400)
  const cancel = await middle(picker.getByRole('button', { name: '取消' }))
  // What was tapped comes to lie beneath the button.
  await row.evaluate((field, height) => {
    // Brings the field's top to 12 pixels above the middle of the button. With the top at 500 and
    // the middle at 400 it scrolls by 112, and the top comes to 388.
    field.closest('.area')?.scrollBy(0, field.getBoundingClientRect().top + 12 - height)
  }, cancel[1])
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.touchscreen.tap(...cancel)
  await expect(picker).toHaveCount(0)
  // The clock stands still, so for the page this tap comes at the very moment of the one that
  // closed the picker.
  await page.touchscreen.tap(...cancel)
  await page.clock.runFor(400)
  await expect(picker).toHaveCount(0)
  await page.touchscreen.tap(...cancel)
  await expect(picker).toBeVisible()
})

test('the browser never runs out of presses of back, however many were ignored', async ({ app }) => {
  const { page } = app
  await app.startAs('accountant', 'work')
  await app.top.getByRole('button', { name: '收入单' }).tap()
  await expect(app.window('FinancialIncome')).toBeVisible()
  await app.open('about_us')
  await app.open('Version')
  for (const under of ['about_us', 'FinancialIncome', 'work']) {
    await page.evaluate(() => history.back())
    await expect(app.top).toHaveAttribute('data-window', under)
  }
  for (let press = 0; press < 3; press++) {
    await page.evaluate(() => history.back())
    // Which of the two messages appears depends on whether the app can be quit from here; either
    // means that the press was ignored.
    await app.says(/再按一次退出应用|请直接关闭此页面/)
  }
  await expect(app.window('work')).toBeVisible()
})

test('a dialog has the keyboard to itself: Enter brings it up, Tab stays inside, Escape leaves it', async ({ app }) => {
  const { page } = app
  await app.startAs('accountant', 'work')
  await app.open('FinancialExpenditureSheet_add', { hqj_li: true })
  const row = app.top.getByLabel('支出类别', { exact: true })
  await row.focus()
  await page.keyboard.press('Enter')
  const picker = app.top.getByRole('dialog')
  await expect(picker).toBeVisible()
  for (let press = 0; press < 6; press++) {
    await page.keyboard.press('Tab')
    expect(await page.evaluate(() => document.activeElement?.closest('.overlay, body')?.className)).not.toBe('content')
  }
  await page.keyboard.press('Escape')
  await expect(picker).toHaveCount(0)
  // Focus has to return to the field, or the next Enter would have nothing to open.
  await expect(row).toBeFocused()

  await page.keyboard.press('Enter')
  const second = picker.getByRole('option').nth(1)
  // Read now, because the list is gone once the option has been chosen.
  const name = await second.innerText()
  await page.keyboard.press('ArrowDown')
  await expect(second).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(row).toHaveValue(name)
})

test('the browser asks before it drops what was typed', async ({ app }) => {
  const { page } = app
  await app.startAs('accountant', 'FinancialExpenditureSheet_add', { hqj_li: true })
  const field = app.top.getByLabel('支出单据号')
  await field.fill('FP40318')
  // Listened for before the reload starts, so that the question can't slip by.
  const question = page.waitForEvent('dialog')
  // A reload that was called off never ends for whoever asked for it.
  page.reload().catch(() => undefined)
  const dialog = await question
  expect(dialog.type()).toBe('beforeunload')
  await dialog.dismiss()
  await expect(field).toHaveValue('FP40318')
})

test('the bar of a page comes back in its place once the money keyboard has gone', async ({ app }) => {
  await app.startAs('accountant', 'work')
  await app.open('CustomerPayable_add')
  const bar = app.top.locator('.bottom-bar')
  const { y } = (await bar.boundingBox()) ?? {}
  await app.top.getByRole('textbox', { name: '本应收金额' }).tap()
  await expect(bar).toBeHidden()
  // Not awaited yet: the frames are to be watched from before Enter closes the keyboard. Frames in
  // which the bar is hidden don't count.
  const places = bar.evaluate(async (element) => {
    const tops = new Set<number>()
    for (const end = performance.now() + 1000; performance.now() < end; ) {
      await new Promise(requestAnimationFrame)
      if (element.checkVisibility()) tops.add(element.getBoundingClientRect().top)
    }
    return [...tops]
  })
  await app.page.keyboard.press('Enter')
  // A bar that came back at 640 and then moved to 700 would leave both places in the set, and
  // fail.
  expect(await places).toEqual([y])
})

test.describe('without a connection', () => {
  test.use({ allowedErrors: [/Failed to load resource/] })

  test('pages and dialogs open that nobody has opened before', async ({ app }) => {
    await app.startAs('accountant', 'work')
    // What the app loads ahead must have arrived before the connection goes.
    await app.page.waitForLoadState('networkidle')
    await app.page.context().setOffline(true)
    await app.open('FinancialExpenditureSheet_add', { hqj_li: true })
    await app.top.getByLabel('单据日期', { exact: true }).tap()
    await expect(app.top.getByRole('dialog')).toBeVisible()
  })
})

// @vitest-environment node
import { mkdtemp, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { ask, signIn } from './client.ts'
import { refused } from './http/endpoints.ts'
import { type Demo, serveDemo } from './serve.ts'

/**
 * Replaced before each test, so records, sessions, complaints and overridden answers don't carry
 * over from one test to the next.
 */
let demo: Demo
// The day is fixed so that records and numbers made from it don't depend on when the tests run.
// Months count from 0: this is 18 June 2026, 9:41 local time. No port is given, so the system
// picks a free one.
beforeEach(async () => {
  demo = await serveDemo({ today: new Date(2026, 5, 18, 9, 41) })
})
afterEach(() => demo.close())

describe('what no server would understand', () => {
  // Each row gives a title, the request, and a piece of the expected complaint. In the last row
  // the right exists but belongs to frmSendIn, so the complaint has to name that form rather than
  // the one asked for.
  test.each([
    ['an unknown path', 'POST', '/User/GetAPPAuthLists', { strtype: 'index', strUserID: 'NS001' }, 'unknown path'],
    ['another method', 'GET', '/User/GetAPPAuthList', { strtype: 'index', strUserID: 'NS001' }, 'asked by POST'],
    ['a misspelt parameter', 'POST', '/User/GetAPPAuthList', { strType: 'index', strUserID: 'NS001' }, '"strType"'],
    ['a missing parameter', 'POST', '/User/GetAPPAuthList', { strtype: 'index' }, 'missing parameter "strUserID"'],
    [
      'a value made by mistake',
      'POST',
      '/User/GetAPPAuthList',
      { strtype: 'index', strUserID: 'undefined' },
      'undefined',
    ],
    [
      'a right that does not exist',
      'GET',
      '/author/checkauthor',
      { authorid: 'M99I01', objform: 'FrmMDIMain' },
      'M99I01',
    ],
    [
      'a right under another form',
      'GET',
      '/author/checkauthor',
      { authorid: 'M05I02I04', objform: 'frmPaybill' },
      'frmSendIn',
    ],
  ] as const)('%s is refused and becomes a complaint', async (_, method, path, fields, complaint) => {
    // A valid token is needed so that the request fails for the reason in the row and not for a
    // missing sign-in.
    const { token } = await signIn(demo, 'NS001')
    const reply = await ask(demo, method, `/zwapi${path}`, fields, token)
    expect(reply).toMatchObject({ code: -1, message: expect.stringContaining(complaint) })
    // Comparing the whole array also proves that signing in caused no complaint and that the
    // mistake was noted only once.
    expect(demo.complaints).toEqual([expect.stringContaining(complaint)])
  })
})

test('a path is found in any letter case, and becomes a complaint where it is not the server’s own', async () => {
  const { post, token } = await signIn(demo, 'NS001')
  // -200 is the code of success: the odd spelling is noted, but the request is answered all the
  // same.
  expect((await post('/USER/getappauthlist', { strtype: 'index', strUserID: 'NS001' })).code).toBe(-200)
  // The last request seen keeps the path as it was sent, without the /zwapi prefix that picked the
  // tenant's server.
  expect(demo.requests.at(-1)).toMatchObject({
    server: 'tenant',
    method: 'POST',
    path: '/USER/getappauthlist',
    fields: { strtype: 'index', strUserID: 'NS001' },
    token,
  })
  expect(demo.complaints).toEqual([expect.stringContaining('is spelled /User/GetAPPAuthList')])
})

test('an unknown token is told to sign in again', async () => {
  // First a token that no session has, then none at all; both get the same code.
  expect((await ask(demo, 'POST', '/zwapi/user/getuserinfo', {}, 'old')).code).toBe(-401)
  expect((await ask(demo, 'POST', '/zwapi/user/getuserinfo')).code).toBe(-401)
})

test('people hold the rights of their work', async () => {
  // Signs in anew for each question, so that it is asked with that person's own token.
  const may = async (staffId: string, authorid: string, objform: string) =>
    (await (await signIn(demo, staffId)).get('/author/checkauthor', { authorid, objform })).data
  // The warehouse id CK001 and CW001 are asked about the same form: one right is granted to the
  // first, another is denied to it and granted to the second.
  expect(await may('CK001', 'M05I02I04', 'frmSendIn')).toBe(true)
  expect(await may('CK001', 'M05I02I10', 'frmSendIn')).toBe(false)
  expect(await may('CW001', 'M05I02I10', 'frmSendIn')).toBe(true)
  expect(await may('NS002', 'M05I02', 'FrmMDIMain')).toBe(false)
})

test('every phone number that is told signs in, with its own captcha and either default password', async () => {
  // The list has one entry for each phone number, but a number can have several accounts, so the
  // inner loop tries each account that the server tells.
  for (const { phone, captcha } of demo.people) {
    expect((await ask(demo, 'POST', '/maker/user/checkcaptcha', { phone, captcha, captchatype: 2 })).code).toBe(-200)
    const { data } = await ask(demo, 'POST', '/maker/user/getaccountlist', { accounttype: 2, account: phone })
    for (const { UserName, ServerUrl } of data)
      for (const password of ['888', 'Furniture@Demo888', 'wrong']) {
        const fields = { serverurl: ServerUrl, username: UserName, password, accounttype: 2, account: phone }
        const reply = await ask(demo, 'POST', '/maker/user/login', fields)
        // A wrong password has to give -208 exactly, which tells it apart from a refusal for
        // another reason.
        expect(reply.code).toBe(password === 'wrong' ? -208 : -200)
      }
  }
})

test('an endpoint answers what a test gives it, until it takes that back', async () => {
  const { post } = await signIn(demo, 'NS001')
  // An override stays in place until the next call of answer for the same path, so each step here
  // replaces the one before.
  demo.answer('/zwapi/user/GetUnhandleList', refused('服务器繁忙'))
  expect((await post('/user/GetUnhandleList')).message).toBe('服务器繁忙')
  demo.answer('/zwapi/user/GetUnhandleList', 'no connection')
  // A broken connection yields no reply to look at: the request itself rejects.
  await expect(post('/user/GetUnhandleList')).rejects.toThrow()
  demo.answer('/zwapi/user/GetUnhandleList', undefined)
  expect((await post('/user/GetUnhandleList')).code).toBe(-200)
})

test('a reply can be lost after the server has done what was asked', async () => {
  const { get, post } = await signIn(demo, 'CW001')
  const lock = '/AccInPayBill/ApproveLockAccInPayBill'
  const list = { strQuery: '', pageSize: 2, pageIndex: 1, strtype: 'unlock', strComCode: '' }
  const bills: { BillNo: string }[] = (await post('/AccInPayBill/GetAccInPayBillList', list)).data.list
  // Reads the state through another endpoint, which isn't overridden, so it shows what the server
  // really did.
  const isLocked = async (strBillNo = '') =>
    (await get('/AccInPayBill/GetAccInPayBillItemByBillNo', { strBillNo })).data.list[0].ifApprove
  // The order matters: "no connection" leaves the first bill unlocked, so that the next round can
  // still lock it.
  for (const [answer, done] of [
    ['no connection', false],
    ['lost on the way back', true],
    ['cut off', true],
  ] as const) {
    // The second round has locked bill 0, so "cut off" takes bill 1, which is still open. In the
    // other rounds the index is 0.
    const number = bills[answer === 'cut off' ? 1 : 0]?.BillNo
    demo.answer(lock, answer)
    await expect(post(lock, { strbillNo: String(number) })).rejects.toThrow()
    expect(Boolean(await isLocked(number))).toBe(done)
  }
})

test('uploaded pictures are seen at the address that was answered, and stand in their document', async () => {
  const { get, post } = await signIn(demo, 'CW001')
  const list = { strQuery: '', pageSize: 1, pageIndex: 1, strtype: 'all', strComCode: '' }
  const { BillNo } = (await post('/AccInPayBill/GetAccInPayBillList', list)).data.list[0]
  const picture = new Uint8Array([255, 216, 13, 10, 45, 45, 13, 10, 0, 217])
  const body = new FormData()
  // The form field is named after the bill, which is how the picture finds its document.
  body.append(BillNo, new Blob([picture], { type: 'image/jpeg' }), 'slip.jpg')
  // Sent with fetch directly, since the body is a form; fetch writes the content type with its
  // boundary itself.
  const uploaded = await fetch(`${demo.url}/zwapi/upfileload/UploadBillImg`, { method: 'POST', body })
  const { data: address } = (await uploaded.json()) as { data: string }
  // Compared byte for byte, so any change on the way in or out would show.
  expect(new Uint8Array(await (await fetch(address)).arrayBuffer())).toEqual(picture)
  const detail = await get('/AccInPayBill/GetAccInPayBillItemByBillNo', { strBillNo: BillNo })
  expect(detail.data.billnopic).toEqual([{ PicName: address }])
})

test('products and missing pictures have a photo', async () => {
  for (const name of ['MJ-SF2380', 'Handler']) {
    // The query after the "?" must not keep the picture from being found. The first name is a
    // product's code, the second a picture's own name.
    const response = await fetch(`${demo.url}/photo/${name}.jpg?12345678`)
    expect([response.status, response.headers.get('content-type')]).toEqual([200, 'image/jpeg'])
  }
})

test('the app is served, and nothing beside its folder', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'app-'))
  await writeFile(join(folder, 'index.html'), '<title>app</title>')
  // Lies beside the folder and begins with the folder's whole path, so a check that merely
  // compares the beginnings of paths would let it through.
  await writeFile(`${folder}-secret.txt`, 'secret')
  const served = await serveDemo({ appDir: folder })
  try {
    expect(await (await fetch(served.url)).text()).toBe('<title>app</title>')
    const name = folder.slice(folder.lastIndexOf('/') + 1)
    // The slash is written as %2f because fetch would resolve a plain "/../" before sending; the
    // server decodes it and has to refuse the path itself.
    expect((await fetch(`${served.url}/..%2f${name}-secret.txt`)).status).toBe(404)
  } finally {
    // afterEach closes only the shared demo, so this second server is closed here even when an
    // expectation fails.
    await served.close()
  }
})

test('a taken port is an error that says so', async () => {
  // The demo from beforeEach is still listening on this port, which makes it a port that is surely
  // taken.
  const port = Number(new URL(demo.url).port)
  await expect(serveDemo({ port })).rejects.toThrow(`Port ${port} is taken.`)
})

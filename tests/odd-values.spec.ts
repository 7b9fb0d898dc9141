import { ok } from '../demo/http/endpoints.ts'
import type { Opening } from '../src/host/windows.ts'
import { expect, test } from './app.ts'

const label = { type: 'QR', result: 'A:MJ-SF2380,B:MH,E:3,F:1', file: '' }
const nobody = { fID: '1', fKEY: null, fSendUserName: null, fSendTime: null, fRemark: null, HeadPortrait: null }

test('servers that send null for whatever is empty leave no screen blank', async ({ app }) => {
  const { demo, page } = app
  const answers: Record<string, unknown> = {
    '/query/GetfColor': { list: null },
    '/StoCheck/GetCustProductDetailbyStore': { detail: null },
    '/Query/GetInStockDetailByffgCode': { list: null, custlist: null },
    '/Query/GetIndexjobNameRanking': {
      list1: [{ StaffName: null, HeadPortrait: null, TotalAmountSum: 1 }],
      list2: null,
    },
    '/daily/GetTotalByDT': null,
    '/query/getorderlist': null,
    '/user/GetUnhandleList': null,
    '/Notice/GetNoticeList': { list: [nobody], total: 1 },
    '/announcements/getlist': { list: [{ Title: null, CreationDate: null, Comment: null }], total: 1 },
    '/user/getaccountlist': null,
    '/StaffData/AppletGetBusinessCard': { list: null },
    '/User/getUserItemByUserId': null,
    '/leave/getdetail': null,
  }
  await app.startAs('manager', 'work')
  for (const [path, data] of Object.entries(answers)) demo.answer(path, ok(data))
  await page.evaluate(() => globalThis.shell.openAlone('index'))
  await expect(app.top.getByText('暂无任务哦~').last()).toBeVisible()
  const openings: [Opening, string][] = [
    [['ScanCode', label], '请扫描产品包装上的二维码'],
    [['Message'], '清除未读'],
    [['notice'], '没有更多数据了'],
    [['account'], '注册新账号'],
    [['UserRights_modify', { struserId: 'FT001' }], '没有找到该记录'],
    [['leave_details', { leaveid: '1' }], '没有找到'],
  ]
  for (const [opening, stands] of openings) {
    await app.open(...opening)
    await expect(app.top.getByText(stands)).toBeVisible()
    await expect(app.top).not.toContainText('null')
  }

  demo.answer('/User/GetAPPAuthList', ok(null))
  for (const tab of ['index', 'work', 'center'] as const) {
    await page.evaluate((id) => globalThis.shell.openAlone(id), tab)
    await expect(app.tab('我的')).toBeVisible()
    await expect(app.top.getByRole('status', { name: '正在加载' })).toHaveCount(0)
    await expect(app.top).not.toContainText('null')
  }
})

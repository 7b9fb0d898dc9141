// @vitest-environment node
import { describe, expect, test } from 'vitest'
import { documentKinds, tenantEndpoints } from '../areas.ts'
import { Business } from '../business/business.ts'
import { holds } from '../business/rights.ts'
import { type Staff, staff } from '../business/staff.ts'
import { filePicture } from '../documents/pictures.ts'

/**
 * Opens a business on a fixed day, 18 June 2026 (months count from 0), and calls its endpoints
 * directly, without a network. Tests call it for a business of their own, so what one changes
 * isn't meant to reach another. Everything is asked as one member of staff, by default `CW001`.
 */
function open(staffId = 'CW001') {
  const business = new Business(new Date(2026, 5, 18, 9, 41))
  const endpoints = tenantEndpoints(business)
  const me = business.find(staff, staffId) as Staff
  const ask = (path: string, fields: Record<string, string> = {}) => {
    // An unknown path finds no endpoint and gives undefined, so a mistyped path shows up as an
    // error as soon as a test reads `message` or `data`.
    const reply = endpoints.find((endpoint) => endpoint.path === path)?.answer(fields, me, [])
    // biome-ignore lint/suspicious/noExplicitAny: whatever the endpoint answers
    return reply as { code: number; message: string; data: any }
  }
  return { business, ask }
}

/**
 * Says how one kind of document spells the common workflow, so that a single set of tests can run
 * over all kinds. A kind without `unlock` and `unapprove` is tested only as far as its approval.
 */
interface Kind {
  name: string
  list: string
  /** The field that holds the number, and the parameter that carries it. */
  number: string
  by: string
  lock: string
  approve: string
  unlock?: string
  unapprove?: string
  /** Tabs and counts of what isn't locked, is locked, isn't approved and is approved. */
  tabs?: string[]
  counts?: string[]
  /**
   * The fields of a row that tell whether it is locked and whether it is approved, in this order.
   */
  flags?: [string, string]
}

/**
 * `name` has to be worded exactly as in the server's messages, because the tests cut it out of the
 * replies together with the number.
 */
const kinds: Kind[] = [
  {
    name: '财务支出单',
    list: '/AccFeiPayBill/GetAccFeiPayBillList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccFeiPayBill/ApproveLockAccFeiPayBill',
    unlock: '/AccFeiPayBill/UnApproveLockAccFeiPayBill',
    approve: '/AccFeiPayBill/fAccAccFeiPayBill',
    unapprove: '/AccFeiPayBill/fUnAccAccFeiPayBill',
  },
  {
    name: '财务收入单',
    list: '/AccInPayBill/GetAccInPayBillList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccInPayBill/ApproveLockAccInPayBill',
    approve: '/AccInPayBill/fAccAccInPayBill',
  },
  {
    name: '工厂其他应付单',
    list: '/AccPchsOtherNeedPay/GetAccPchsOtherNeedPayList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccPchsOtherNeedPay/ApproveLockAccPchsOtherNeedPay',
    approve: '/AccPchsOtherNeedPay/fAccAccPchsOtherNeedPay',
  },
  {
    name: '内部转账单',
    list: '/AccInOutBill/GetAccInOutBillList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccInOutBill/ApproveLockAccInOutBill',
    approve: '/AccInOutBill/fAccAccInOutBill',
  },
  {
    name: '商场对账单',
    list: '/AccMarketPayBill/GetMarketPayBillList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccMarketPayBill/ApproveLockMarketPayBill',
    unlock: '/AccMarketPayBill/unApproveLockMarketPayBill',
    approve: '/AccMarketPayBill/fAccMarketPayBill',
    unapprove: '/AccMarketPayBill/funAccMarketPayBill',
  },
  {
    name: '财务预付单',
    list: '/AccPrePayForPayout/GetAccPrePayForPayoutList',
    number: 'fpreBillNo',
    by: 'strbillNo',
    lock: '/AccPrePayForPayout/ApproveLockPrePayForPayout',
    unlock: '/AccPrePayForPayout/UnApproveLockPrePayForPayout',
    approve: '/AccPrePayForPayout/fAccPrePayForPayout',
    unapprove: '/AccPrePayForPayout/UnfAccPrePayForPayout',
  },
  {
    name: '财务记账单',
    list: '/AccFinancialAccountsheet/GetAccFinancialAccountsheetList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccFinancialAccountsheet/ApproveLockAccFinancialAccountsheet',
    unlock: '/AccFinancialAccountsheet/UnApproveLockAccFinancialAccountsheet',
    approve: '/AccFinancialAccountsheet/fAccAccFinancialAccountsheet',
    unapprove: '/AccFinancialAccountsheet/fUnAccAccFinancialAccountsheet',
  },
  {
    name: '财务合同单',
    list: '/AccFinancialContract/GetAccFinancialContractList',
    number: 'BillNo',
    by: 'strbillNo',
    lock: '/AccFinancialContract/ApproveLockAccFinancialContract',
    approve: '/AccFinancialContract/fAccAccFinancialContract',
  },
  {
    name: '工厂退货单',
    list: '/StoPchsReturn/GetStoPchsReturnMstList',
    number: 'StkRetNo',
    by: 'strStkRetNo',
    lock: '/StoPchsReturn/ApproveLockStoPchsReturn',
    unlock: '/StoPchsReturn/UnApproveLockStoPchsReturn',
    approve: '/StoPchsReturn/faccStoPchsReturn',
    unapprove: '/StoPchsReturn/unfaccStoPchsReturn',
    tabs: ['unLock', 'Lock', 'unfacc', 'facc'],
    counts: ['SumunLock', 'Sumunfacc'],
    flags: ['ifapprove', 'facc'],
  },
]

const page = { strQuery: '', pageSize: '7', pageIndex: '1', strComCode: '' }

describe.each(kinds)('$name', (kind) => {
  // Kinds that bring no spellings of their own share these. Factory returns differ in capitals,
  // such as 'Lock' for 'lock', and therefore bring theirs.
  const [unlocked = '', locked = '', unapproved = '', approved = ''] = kind.tabs ?? ['unlock', 'lock', 'unfacc', 'facc']
  const [unlockedCount = '', unapprovedCount = ''] = kind.counts ?? ['SumunLock', 'SumunFacc']
  const [lockFlag, approvalFlag] = kind.flags ?? ['ifApprove', 'fAcc']

  test('every tab has its documents, and the counts are those of their tabs', () => {
    const { ask } = open()
    // Checks two things at once: each row has the expected flag, and there are as many rows as
    // `total` says. The page of 100 has to hold the whole tab, so a tab of 101 documents would
    // fail here.
    const tab = (strtype: string, flag: string, set: boolean) => {
      const { data } = ask(kind.list, { ...page, pageSize: '100', strtype })
      expect(data.list.map((row: Record<string, boolean>) => row[flag])).toEqual(Array(data.total).fill(set))
      expect(data.total).toBeGreaterThan(0)
      return { total: data.total as number, data }
    }
    const open_ = tab(unlocked, lockFlag, false)
    const unsettled = tab(unapproved, approvalFlag, false)
    // A document is either locked or not, and either approved or not, so both pairs of tabs have
    // to add up to the same number.
    const all = open_.total + tab(locked, lockFlag, true).total
    expect(unsettled.total + tab(approved, approvalFlag, true).total).toBe(all)
    // At the page size of 7 in `page`, this takes more than two pages.
    expect(all).toBeGreaterThan(14)
    // The counts describe all documents and not the tab asked for, so both answers have to carry
    // the same two.
    for (const { data } of [open_, unsettled])
      expect([data[unlockedCount], data[unapprovedCount]]).toEqual([open_.total, unsettled.total])
  })

  test('it is locked, then approved, and freed in the opposite order', () => {
    const { ask } = open()
    const list = () => ask(kind.list, { ...page, strtype: unlocked }).data
    const before = list()
    const number = before.list[0][kind.number]
    // Cuts the document's name and number out of the reply, so that the rest can be compared in
    // the same words for each kind.
    const tap = (path: string) => ask(path, { [kind.by]: number }).message.replace(`${kind.name}[${number}]`, '')

    // The order is enforced from the start: approval needs the lock. The optional group lets
    // either wording of approval pass, with or without 财务.
    expect(tap(kind.approve)).toMatch(/^尚未锁定，不能(财务)?核准！$/)
    expect(tap(kind.lock)).toBe('锁定成功！')
    expect(tap(kind.lock)).toBe('已经锁定，不能重复操作！')
    expect(list()[unlockedCount]).toBe(before[unlockedCount] - 1)
    expect(tap(kind.approve)).toMatch(/核准成功！$/)
    // The approval is followed by the count, since the document itself left the unlocked tab when
    // it was locked.
    expect(list()[unapprovedCount]).toBe(before[unapprovedCount] - 1)
    if (!kind.unlock || !kind.unapprove) return
    // The lock can't be lifted while the approval stands, so the approval has to be taken back
    // first.
    expect(tap(kind.unlock)).toMatch(/^已经(财务)?核准，不能取消锁定！$/)
    expect(tap(kind.unapprove)).toMatch(/^取消(财务)?核准成功！$/)
    expect(tap(kind.unapprove)).toMatch(/^尚未(财务)?核准/)
    expect(tap(kind.unlock)).toBe('取消锁定成功！')
    // Undoing both steps has to bring back the same rows in the same order, with the same counts,
    // as before the first tap.
    expect(list()).toEqual(before)
  })
})

describe('an expenditure sheet', () => {
  // The fields as a form sends them: amounts are text, the date has no leading zeros, and `YM` and
  // `CreateUser` are blank although the saved sheet has them filled.
  const sheet = {
    BillNo: '',
    SCBillNo: 'FP1',
    Feicode: '推广',
    PTime: '2026-6-8',
    PayCode: '微信',
    WLDWCODE: 'FW02',
    PayAmount: '150.50',
    JobNum: 'NS001',
    Remark: '',
    ComCode: 'MJ',
    ComName: '慕居',
    CreateDate: '',
    CreateUser: '',
    fee: 0,
    BranchCode: '',
    fReceiveInfo: '',
    so: '',
    fFCbillNo: '',
    fSOtype: '客户订单',
    YM: '',
    fReceivestaff: '',
    fReceiveBank: '',
    CustName: '王敏',
    CustCode: 'KH0001',
  }
  const lines = JSON.stringify([{ FeiCode: '投放', FeiDesc: '短视频投放', PayAmount: '150.5', Feibill: false }])
  // The sheet and its lines travel as two JSON texts, since an endpoint's fields are plain
  // strings.
  const save = (master: object) => ({ strFeiPayBillMst: JSON.stringify(master), strFeiPayBillItem: lines })
  const add = '/AccFeiPayBill/sqlAddFeiPayBill'
  const edit = '/AccFeiPayBill/sqlEditFeiPayBill'

  test('that was saved is the newest, is told by names and counts for its contract', () => {
    const { ask } = open()
    // Asks anew at each call, so that the contract can be compared before and after the sheet is
    // saved.
    const contract = () =>
      ask('/AccFinancialContract/GetAccFinancialContractList', { ...page, strtype: 'all' }).data.list[0]
    const { BillNo: fFCbillNo, foutedAmount } = contract()
    expect(ask(add, save({ ...sheet, fFCbillNo })).message).toContain('添加成功')

    const { data } = ask('/AccFeiPayBill/GetAccFeiPayBillList', { ...page, strtype: 'unlock' })
    // The sheet was sent without a number, so it is found by its place: the newest comes first.
    const { BillNo } = data.list[0]
    const detail = ask('/AccFeiPayBill/GetAccFeiPayBillItemByBillNo', { strBillNo: BillNo }).data
    // The number holds the business's day: 'ZC', then 260618 for 18 June 2026, then four digits.
    // '2026-6-8' comes back with zeros and a time, `YM` is its month, and codes such as 'FW02' are
    // told by name.
    expect(detail.list[0]).toMatchObject({
      BillNo: expect.stringMatching(/^ZC260618\d{4}$/),
      FeiCode: '推广',
      FeiDesc: '广告推广费',
      PTime: '2026-06-08T00:00:00',
      YM: '2026-06',
      WLDWNAME: '光合广告设计',
      PayAmount: 150.5,
      StaffName: '李雯',
      CreateUser: '吴静',
      custName: '王敏',
      ifApprove: false,
    })
    expect(detail.item).toEqual([{ FeiCode: '投放', FeiDesc: '短视频投放', PayAmount: 150.5, Remark: '' }])
    // The sheet names its contract in `fFCbillNo`, and its amount is added there: a `foutedAmount`
    // of 1000 would become 1150.5.
    expect(contract().foutedAmount).toBe(foutedAmount + 150.5)

    expect(ask(edit, save({ ...sheet, BillNo, Feicode: '' })).message).toBe('请选择支出类别！')
    expect(ask(edit, save({ ...sheet, BillNo, Remark: '改' })).code).toBe(-200)
    // The edit that follows is complete, so only the lock can be the reason for its refusal.
    ask('/AccFeiPayBill/ApproveLockAccFeiPayBill', { strbillNo: BillNo })
    expect(ask(edit, save({ ...sheet, BillNo })).message).toContain('已经锁定，不能修改')
  })

  test('is taken with exactly the keys that the server knows', () => {
    const { ask } = open()
    // The first request lacks `Feicode`; the second keeps it and adds `FeiCode`. Missing and
    // unknown keys are thus tested apart, and a difference in capitals alone makes a key unknown.
    // Both throw instead of answering with a refusal.
    const { Feicode, ...rest } = sheet
    expect(() => ask(add, save(rest))).toThrow('lacks "Feicode"')
    expect(() => ask(add, save({ ...sheet, FeiCode: Feicode }))).toThrow('has no "FeiCode"')
  })
})

test('the finance office is open to the accountant and the manager, not to sellers', () => {
  const { business } = open()
  const rights =
    'M05I04 M05I04I04 M05I04I07 M05I04I08 M06I01I07 M06I02 M06I02I01 M06I02I02 M06I02I07 M06I02I08 M06I02I09 M06I08I07 M06I10I05 M06I13I07 M06I17I05 M06I17I08 M06I19I02'.split(
      ' ',
    )
  // Pictures of prepayments are added with rights of other areas, and approval is asked for with its own.
  const beside = ['M06I07I02', 'M04I2902', 'M11I01', 'M11I0101']
  // Keeps the rights that are held, in the order asked. An equal list therefore means that none is
  // missing, and an empty one that none is held.
  const held = (staffId: string, asked: string[]) =>
    asked.filter((right) => holds(business.find(staff, staffId) as Staff, right))
  expect(held('CW001', [...rights, ...beside])).toEqual([...rights, ...beside])
  expect(held('NS001', [...rights, ...beside])).toEqual([...rights, ...beside])
  // The seller is asked only about `rights`, so this says nothing of those in `beside`.
  expect(held('NS002', rights)).toEqual([])
})

test('pictures of a prepayment lie under another number than the one that users know', () => {
  const { business, ask } = open()
  const list = ask('/AccPrePayForPayout/GetAccPrePayForPayoutList', { ...page, strtype: 'all' }).data.list
  // Reads the sheet by the number that the list shows; the answer also has the `BillNo` that its
  // pictures are filed under.
  const read = () =>
    ask('/AccPrePayForPayout/GetAccPrePayForPayoutItemByBillNo', { strBillNo: list[0].fpreBillNo }).data.list[0]
  const { BillNo } = read()
  // The listed number finds nothing to put the picture on, while `BillNo` does.
  expect(filePicture(documentKinds, business, list[0].fpreBillNo, 'a', { folder: 'pchspaybill', no: 1 })).toBe(false)
  expect(filePicture(documentKinds, business, BillNo, 'a', { folder: 'pchspaybill', no: 1 })).toBe(true)
  ask('/pchsPaybill/fpchspayUpLoadImage', { strBillNo: BillNo, strImageNo: '2', strImageAddress: 'b' })
  // Picture 1 was filed directly and picture 2 through the upload endpoint. Both have to turn up
  // on the same sheet, as `fpic` and `fImages2`.
  expect(read()).toMatchObject({ fpic: 'a', fImages2: 'b' })
})

test('the orders that the home tab counts as due are those that the list has', () => {
  const { ask } = open('NS001')
  const due = ask('/Order/GetNoAllPayedSONeedSend').data[0]
  // Takes the `total` and not the rows, so the page size of 10 doesn't cap the figure.
  const total = (sWhereFilter: string) =>
    ask('/order/getlist', { query: '', pageindex: '1', pagesize: '10', comCode: '', strtype: 'all', sWhereFilter }).data
      .total
  // The filters and the home tab's fields stand in the same order: this week, next week, this
  // month.
  expect([total('fweek'), total('fnextweek'), total('fmonth')]).toEqual([due.fthisWeek, due.fnextWeek, due.fthismonth])
})

test('a delivery that gets a driver moves from one dispatch state to the next', () => {
  const { ask } = open('NS001')
  const list = () => ask('/StoOut/GetStoOutMstList', { ...page, strtype: 'all', strSendState: 'none' }).data
  // The first delivery listed has to be one that still waits for dispatch, or the counts at the
  // end wouldn't move.
  const before = list()
  const dispatch = (strSJNameSet: string) =>
    ask('/StoOut/Setdispatch', {
      strStoOutNo: before.list[0].stkOutNo,
      strdispatchItem: JSON.stringify({
        strStatu: '待配送',
        strJobNumSet: '',
        strSJNameSet,
        strCarNoSet: '',
        installTime: '',
        endTime: '',
      }),
    })
  expect(dispatch('').message).toBe('请选择安装师傅或送货司机！')
  // `strJobNumSet` is still blank, so a driver alone is enough.
  expect(dispatch('郑大力').code).toBe(-200)
  // The delivery changes sides and isn't counted twice: one fewer in `sumUnsendJob`, one more in
  // `sumsendJob`.
  expect(list()).toMatchObject({ sumUnsendJob: before.sumUnsendJob - 1, sumsendJob: before.sumsendJob + 1 })
})

// @vitest-environment node
import { expect, test } from 'vitest'
import { Business, records } from '../business/business.ts'
import { type Staff, staff } from '../business/staff.ts'
import { documentEndpoints } from './endpoints.ts'
import { type DocumentKind, financeTabs, having } from './kind.ts'
import { nextNumber } from './saving.ts'

interface Slip {
  BillNo: string
  ComCode: string
  CreateUser: string
  PayAmount: number
  Remark: string
  fImages1: string
  ifApprove: boolean
  fAcc: boolean
  item: { FeiDesc: string; PayAmount: number }[]
}

const slip = (BillNo: string, ComCode: string, ifApprove = false, fAcc = false): Slip => ({
  BillNo,
  ComCode,
  CreateUser: '吴静',
  PayAmount: 0,
  Remark: '',
  fImages1: '',
  ifApprove,
  fAcc,
  item: [],
})

const slips: DocumentKind<Slip> = {
  title: '支出单',
  key: 'BillNo',
  rows: records('slips', () => [
    slip('ZC4', 'NS01'),
    slip('ZC3', 'FT01', true),
    slip('ZC2', 'NS01', true, true),
    slip('ZC1', 'NS01'),
  ]),
  list: {
    path: '/Slip/GetList',
    searches: ['BillNo'],
    filters: { strtype: financeTabs, strComCode: having('ComCode') },
    counts: { SumunLock: { strtype: 'unlock' }, SumunFacc: { strtype: 'unfacc' } },
  },
  detail: { path: '/Slip/GetItem', by: 'strBillNo' },
  toggles: [
    { flag: 'ifApprove', name: '锁定', by: 'strbillNo', does: '/Slip/Lock', undoes: '/Slip/Unlock' },
    { flag: 'fAcc', name: '核准', by: 'strbillNo', does: '/Slip/Acc', undoes: '/Slip/Acc', after: 'ifApprove' },
  ],
  pictures: { record: { path: '/Slip/UpLoadImage', by: 'strbillNo', slots: { 1: 'fImages1' } } },
  saves: {
    fresh: (business, me) => ({
      ...slip(
        nextNumber(
          business,
          business.all(slips.rows).map((row) => row.BillNo),
          'ZC',
        ),
        me.store.id,
      ),
      CreateUser: me.name,
    }),
    freshLine: { FeiDesc: '', PayAmount: 0 },
    add: { path: '/Slip/Add', master: 'strMst', lines: { strItem: 'item' } },
    edit: { path: '/Slip/Edit', master: 'strMst[]', lines: { strItem: 'item' } },
    delete: { path: '/Slip/Delete', by: 'strbillNo' },
    completes: (row) => {
      row.PayAmount = row.item.reduce((sum, line) => sum + line.PayAmount, 0)
    },
  },
}

function open() {
  const business = new Business(new Date(2026, 5, 18))
  const endpoints = documentEndpoints([slips], business)
  const me = business.find(staff, 'CW001') as Staff
  return (path: string, fields: Record<string, string>) => {
    const reply = endpoints.find((endpoint) => endpoint.path === path)?.answer(fields, me, [])
    // biome-ignore lint/suspicious/noExplicitAny: whatever the endpoint answers
    return reply as { code: number; message: string; data: any }
  }
}

const all = { strQuery: '', pageIndex: '1', pageSize: '10', strtype: 'all', strComCode: '' }
const numbers = (reply: { data: { list: Slip[] } }) => reply.data.list.map((row) => row.BillNo).join(' ')

test('a list follows its tab, store, search and page; the counts tell of the other tabs', () => {
  const ask = open()
  const list = (fields: Partial<typeof all>) => ask('/Slip/GetList', { ...all, ...fields })
  expect(list({}).data).toMatchObject({ total: 4, SumunLock: 2, SumunFacc: 3 })
  expect(numbers(list({ strtype: 'unfacc', strComCode: 'NS01' }))).toBe('ZC4 ZC1')
  expect(list({ strtype: 'lock', strComCode: 'NS01' }).data).toMatchObject({ total: 1, SumunLock: 2, SumunFacc: 2 })
  expect(numbers(list({ strQuery: 'zc3' }))).toBe('ZC3')
  expect(numbers(list({ pageIndex: '2', pageSize: '3' }))).toBe('ZC1')
  expect(() => list({ strtype: 'unLock' })).toThrow('there are all, unlock, lock, unfacc, facc')
})

test('a document is locked, approved and freed again in order only', () => {
  const ask = open()
  const tap = (path: string) => ask(path, { strbillNo: 'ZC4' }).message
  expect(tap('/Slip/Acc')).toBe('支出单[ZC4]尚未锁定，不能核准！')
  expect(tap('/Slip/Lock')).toBe('支出单[ZC4]锁定成功！')
  expect(tap('/Slip/Lock')).toBe('支出单[ZC4]已经锁定，不能重复操作！')
  expect(tap('/Slip/Acc')).toBe('支出单[ZC4]核准成功！')
  expect(tap('/Slip/Unlock')).toBe('支出单[ZC4]已经核准，不能取消锁定！')
  expect(ask('/Slip/GetList', all).data).toMatchObject({ SumunLock: 1, SumunFacc: 2 })
  expect(tap('/Slip/Acc')).toBe('支出单[ZC4]取消核准成功！')
  expect(tap('/Slip/Unlock')).toBe('支出单[ZC4]取消锁定成功！')
  expect(ask('/Slip/Lock', { strbillNo: 'ZC9' }).message).toBe('支出单[ZC9]不存在！')
})

test('a saved document is there on the next read, with what the server knows itself', () => {
  const ask = open()
  const lines = JSON.stringify([
    { FeiDesc: '耗材', PayAmount: '30.5' },
    { FeiDesc: '运费', PayAmount: 12 },
  ])
  ask('/Slip/Add', { strMst: JSON.stringify({ BillNo: '', CreateUser: '', Remark: '陈列' }), strItem: lines })
  const [first] = ask('/Slip/GetList', all).data.list
  expect(first).toMatchObject({ BillNo: 'ZC2606180001', CreateUser: '吴静', Remark: '陈列', PayAmount: 42.5 })
  expect(first).not.toHaveProperty('item')

  const edited = JSON.stringify([{ BillNo: first.BillNo, Remark: '' }])
  expect(ask('/Slip/Edit', { strMst: edited, strItem: '[]' }).code).toBe(-200)
  const { data } = ask('/Slip/GetItem', { strBillNo: first.BillNo })
  expect(data).toMatchObject({ list: [{ Remark: '', PayAmount: 0 }], item: [] })

  expect(() => ask('/Slip/Add', { strMst: '{"remark":""}', strItem: '[]' })).toThrow('there is no field "remark"')
  expect(ask('/Slip/Edit', { strMst: '[{"BillNo":"ZC3"}]', strItem: '[]' }).message).toContain('已经锁定，不能修改')
  expect(ask('/Slip/Delete', { strbillNo: 'ZC3' }).message).toContain('已经锁定，不能删除')
  expect(ask('/Slip/Delete', { strbillNo: first.BillNo }).code).toBe(-200)
  expect(ask('/Slip/GetList', all).data.total).toBe(4)
})

test('an uploaded picture is recorded in its slot', () => {
  const ask = open()
  const record = (strImageNo: string) =>
    ask('/Slip/UpLoadImage', { strbillNo: 'ZC1', strImageNo, strImageAddress: 'http://a/1.jpg' })
  expect(record('1').code).toBe(-200)
  expect(ask('/Slip/GetItem', { strBillNo: 'ZC1' }).data.list[0].fImages1).toBe('http://a/1.jpg')
  expect(() => record('4')).toThrow('strImageNo')
})

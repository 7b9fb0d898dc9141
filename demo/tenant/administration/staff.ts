import type { StaffRecord, StaffRow } from '../../../src/modules/administration/records.ts'
import type { Business } from '../../business/business.ts'
import { staff } from '../../business/staff.ts'
import { staffRecords } from '../../business/staff-records.ts'
import { everyStore } from '../../business/stores.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { pageOf } from '../../http/pages.ts'

const row = ({ JobNum, staffName, StaffTel, comname, WorkTime, job }: StaffRecord): StaffRow => ({
  ...{ JobNum, staffName, StaffTel, comname, WorkTime, job },
})

/** Why a record can't be kept, if it can't. */
const lacks = ({ JobNum, staffName, StaffTel, comcode, StoreCode }: StaffRecord) =>
  (!JobNum && '工号不能为空！') ||
  (!staffName && '姓名不能为空！') ||
  (!StaffTel && '手机不能为空！') ||
  (!comcode && '请选择分店！') ||
  (!StoreCode && '请选择仓库！')

export const endpoints = ({ all, find }: Business): Endpoint[] => [
  post(
    '/StaffData/GetStaffDataList',
    ['strQuery', 'pageSize', 'pageIndex', 'strcomcode', 'strtype'],
    ({ strQuery, pageSize, pageIndex, strcomcode, strtype }) => {
      if (!['all', 'WorkStatus', 'unWorkStatus'].includes(strtype)) throw new Misuse(`there is no tab "${strtype}"`)
      const found = all(staffRecords).filter(
        ({ staffName, comcode, WorkStatus }) =>
          staffName.includes(strQuery) &&
          ['', 'all', comcode].includes(strcomcode) &&
          (strtype === 'all' || WorkStatus === (strtype === 'unWorkStatus')),
      )
      return ok({
        list: pageOf(found, pageIndex, pageSize).map(row),
        total: found.length,
        SumunLock: all(staffRecords).filter(({ WorkStatus }) => !WorkStatus).length,
      })
    },
  ),
  /** Identity papers are for the managers of the first store alone. */
  post('/StaffData/GetStaffDataItembyjobnum', ['strjobnum'], ({ strjobnum }, me) => {
    const found = find(staffRecords, strjobnum)
    return ok({ Item: found ? [{ ...found, id: undefined, bshowID: me.store.id === 'NS01' ? 1 : 0 }] : [] })
  }),
  post('/StaffData/fGetJobnum', [], () => {
    const highest = Math.max(100, ...all(staffRecords).map(({ id }) => Number(/^YG(\d+)$/.exec(id)?.[1] ?? 0)))
    return ok({ strjobnum: `YG${highest + 1}` })
  }),
  post('/StaffData/fGetPosition', [], () =>
    ok({ list: [...new Set(all(staff).map(({ job }) => job))].map((GroupName) => ({ GroupName })) }),
  ),
  post('/StaffData/SQLAddStaffData', ['strStaffData'], ({ strStaffData }) => {
    const { DateType, companyname, WorkStatus, ...sent } = JSON.parse(strStaffData)
    const missing = lacks(sent)
    if (missing) return refused(missing)
    if (find(staffRecords, sent.JobNum)) return refused('工号已经存在！')
    all(staffRecords).unshift({ ...sent, id: sent.JobNum, WorkStatus: WorkStatus === 1 })
    return ok(null, '添加成功！')
  }),
  post('/StaffData/SQLEditStaffData', ['strStaffData'], ({ strStaffData }) => {
    const { DateType, companyname, WorkStatus, ...sent } = JSON.parse(strStaffData)
    const record = find(staffRecords, sent.JobNum)
    const missing = lacks(sent)
    if (!record || missing) return refused(missing || '该员工不存在！')
    Object.assign(record, sent, { WorkStatus: WorkStatus === 1 })
    const member = find(staff, record.id)
    const store = everyStore({ all }).find(({ id }) => id === record.comcode)
    if (member && store) Object.assign(member, { name: record.staffName, store })
    return ok(null, '修改成功！')
  }),
]

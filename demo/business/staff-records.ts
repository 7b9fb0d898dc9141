import type { StaffRecord } from '../../src/modules/administration/records.ts'
import { records } from './business.ts'
import { daysFrom, dayText } from './calendar.ts'
import { staff } from './staff.ts'
import { warehouseOf } from './warehouses.ts'

/** What the business keeps of everybody who works here, or has, beside their account. */
export const staffRecords = records<StaffRecord & { id: string }>('staff records', (business) =>
  business.all(staff).map((member, index) => {
    const { id, name, phone, job, store, birthday, locked } = member
    const warehouse = warehouseOf(business, store)
    const began = daysFrom(business.today, -420 - index * 97)
    return {
      id,
      JobNum: id,
      staffName: name,
      StaffTel: phone,
      comcode: store.id,
      comname: store.name,
      StoreCode: warehouse.id,
      StoreName: warehouse.name,
      job,
      sex: index % 3 === 1 || index % 5 === 4 ? '男' : '女',
      brithday: `${birthday}T00:00:00`,
      WorkTime: `${dayText(began)}T00:00:00`,
      LeaveTime: locked ? (store.closed ?? null) : null,
      WorkStatus: locked,
      CNStartTime: dayText(began),
      CNEndTime: dayText(daysFrom(began, 1095)),
      IDcard: `440305${birthday.replaceAll('-', '')}${String(1021 + index * 37)}`,
      IdAddress: `深圳市${store.district}`,
      fSinCode: `6${String(20_413_077 + index * 1319)}`,
      StaffQQ: `${id.toLowerCase()}_home`,
      StaffShort: `6${String(100 + index)}`,
      LinkName: null,
      LinkTel: null,
      adress: `${store.district}人才公寓 ${index + 2} 栋`,
      Xue: 'ABO'[index % 3] ?? null,
      ThreeLike: index % 4 ? null : '猫、海豚、鹿',
      InterfaceJobnum: `ERP${id}`,
      remark: null,
      fProfile: null,
    }
  }),
)

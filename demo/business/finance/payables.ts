/*
 * Generates the sums owed to factories, or claimed from them, apart from the price of goods.
 * Reasons are used in turn, and each sheet joins one with a bill, a factory and a store. The
 * prepayments later use the sheets with a positive amount as bills that can be offset, matching
 * them by factory code and date.
 */
import type { BillPictures } from '../../../src/business/finance/bills.ts'
import type { Payable } from '../../../src/modules/finance-office/records.ts'
import { records } from '../business.ts'
import { dayOf, monthOf } from '../papers.ts'
import { isFactory, partners } from '../partners.ts'
import { stores } from '../stores.ts'
import { bills } from './bills.ts'

/** What factories get beside the price of their goods. */
export interface PayableSheet extends Omit<Payable, 'fsuperior'>, BillPictures {
  /** The factory. */
  DistCode: string
  /**
   * Empty, like `ComName`, when the factory has no brand.
   */
  ComCode: string
  BranchCode: string
  BranchName: string
}

interface Reason {
  /** The only factory that makes what it's about. */
  factory?: string
  code: string
  name: string
  /**
   * The base to which up to 240 is added in steps of 20. Below zero the factory owes the money,
   * and prepayments pass over such sheets.
   */
  amount: number
  billType: string
  /** Who bears it. */
  duty: string
  remark: string
}

const reasons: Reason[] = [
  {
    code: '补件',
    name: '补发配件运费',
    amount: 180,
    billType: '其他应付',
    duty: '物流',
    remark: '台面运输破损，工厂补发',
  },
  { code: '改制', name: '非标尺寸加工费', amount: 860, billType: '其他应付', duty: '客户', remark: '' },
  {
    factory: 'GC02',
    code: '打样',
    name: '新品打样费',
    amount: 3600,
    billType: '其他应付',
    duty: '门店',
    remark: '新品两款：\n云朵沙发转角款\n半山单椅深棕色',
  },
  {
    factory: 'GC03',
    code: '赔付',
    name: '质量问题赔付',
    amount: -1250,
    billType: '工厂赔付',
    duty: '工厂',
    remark:
      '餐桌岩板有暗裂，客户收货第三天发现，工厂确认为烧制缺陷，同意承担整板更换、往返运费和两次上门工时，从本月应付货款中扣除；旧板由物流回程带回佛山，工厂收到后再出具书面说明。',
  },
  { code: '道具', name: '展厅陈列道具', amount: 5200, billType: '其他应付', duty: '门店', remark: '' },
  { code: '包装', name: '出口级加固包装', amount: 420, billType: '其他应付', duty: '客户', remark: '客户发往外地' },
]

export const payables = records<PayableSheet>('other payables', ({ today, all, photoAddress }, chance) => {
  const factories = all(partners).filter(isFactory)
  return bills(today, chance, 'YT', 26, 4).map((bill, index): PayableSheet => {
    const reason = reasons[index % reasons.length] as Reason
    // Drawn even if the reason names its factory, so the number of draws up to here is the same
    // for each sheet.
    const anyFactory = chance.oneOf(factories)
    // A reason without a factory matches no id and falls back to the drawn one.
    const factory = factories.find(({ id }) => id === reason.factory) ?? anyFactory
    const store = chance.oneOf(all(stores))
    // The claim of -1250 stays negative even with the largest addition: -1250 + 240 is -1010.
    // Invoice numbers fall by 3 for each index, so index 2 ends in 2612.
    return {
      ...bill,
      SCBillNo: index % 4 === 1 ? '' : `${factory.id}-${2618 - index * 3}`,
      StaffName: chance.oneOf(['李雯', '周启明', '何佳', '林晓燕']),
      PTime: dayOf(bill.CreateDate),
      YM: monthOf(bill.CreateDate),
      DistCode: factory.id,
      DistName: factory.name,
      PayCode: index % 5 === 4 ? '' : chance.oneOf(['月结', '银行转账']),
      PayAmount: reason.amount + chance.between(0, 12) * 20,
      fee: 0,
      ComCode: factory.brand?.id ?? '',
      ComName: factory.brand?.name ?? '',
      BranchCode: store.id,
      BranchName: store.name,
      feicode: reason.code,
      feidesc: reason.name,
      billType: reason.billType,
      fdutyUnit: reason.duty,
      Remark: reason.remark,
      CreateUser: '吴静',
      fpic: '',
      billnopic: index % 3 === 2 ? [] : [{ PicName: photoAddress(index % 2 ? 'cartons' : 'slip') }],
    }
  })
})

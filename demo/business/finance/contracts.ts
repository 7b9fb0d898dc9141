/*
 * Turns a fixed table of terms into the contracts of the finance office. Each entry is joined by
 * position with a generated bill, which brings the number, the date and the approval flags. Codes
 * of the partner and the store are kept beside the partner's looked-up name, because the
 * expenditure sheets search by these codes for the contract that a payment belongs to.
 */
import type { Contract } from '../../../src/modules/finance-office/records.ts'
import { records } from '../business.ts'
import { dayOf } from '../papers.ts'
import { partners } from '../partners.ts'
import { bills } from './bills.ts'

/** A contract of the finance office; what was paid for it follows from the expenditure sheets that name it. */
export interface ContractPaper extends Omit<Contract, 'foutedAmount' | 'foutAmount'> {
  /**
   * Expenditure sheets take their store from here when they find a contract, in preference to the
   * partner's own store.
   */
  BranchCode: string
  /**
   * The partner code by which an expenditure sheet finds its contract. It has to be spelled as in
   * the list of partners, or the name beside it stays empty.
   */
  WLDWCODEB: string
}

interface Terms {
  ftype: string
  title: string
  /** Codes of the other party and of the store that it concerns. */
  partner: string
  store: string
  /**
   * The sum of the whole contract, not of one instalment: 456000 for the Futian lease is twelve
   * months of 38000.
   */
  amount: number
  pays: string
  says: string
  remark?: string
  /** How many pages were photographed. */
  pages: number
}

/**
 * The order matters: entries from the sixth on are signed a second time, so moving one across that
 * border changes how many contracts there are.
 */
const terms: Terms[] = [
  {
    ftype: '推广合同',
    title: '周年庆联合推广',
    partner: 'FW02',
    store: 'NS01',
    amount: 36000,
    pays: '广告推广费',
    says: '短视频 12 条，小区电梯广告 30 天。',
    pages: 1,
  },
  {
    ftype: '装修合同',
    title: '南山旗舰店客厅区翻新',
    partner: 'FW03',
    store: 'NS01',
    amount: 86500,
    pays: '展厅装修费',
    says: '一、范围：客厅区 120 ㎡，含地面、灯光与软装。\n二、工期：30 天，逐日计。\n三、付款：开工 40%，完工 50%，质保 10%。',
    remark: '夜间施工，需提前向商场报备',
    pages: 4,
  },
  {
    ftype: '物流合同',
    title: '佛山至深圳干线运输',
    partner: 'WL01',
    store: 'NS01',
    amount: 120000,
    pays: '物流运费',
    says: '按方计费，每方 85 元，月结。破损按出厂价赔付。',
    pages: 2,
  },
  {
    ftype: '租赁合同',
    title: '福田门店商铺租赁',
    partner: 'SC02',
    store: 'FT01',
    amount: 456000,
    pays: '店面租金',
    says: '每月 38000 元，每月 5 日前支付，含物业管理费，不含水电。',
    pages: 6,
  },
  {
    ftype: '服务合同',
    title: '同城配送与搬楼服务',
    partner: 'WL02',
    store: 'FT01',
    amount: 60000,
    pays: '物流运费',
    says: '市内每车 260 元，无电梯每层每件加 20 元。',
    pages: 1,
  },
  {
    ftype: '采购合同',
    title: '拾木餐厅系列年度采购框架',
    partner: 'GC03',
    store: 'NS01',
    amount: 680000,
    pays: '采购预付',
    says: '全年采购满 60 万元，返利 3%；样品五折，一年内不退。',
    pages: 3,
  },
  {
    ftype: '服务合同',
    title: '家具安装与售后维修',
    partner: 'FW01',
    store: 'LG01',
    amount: 48000,
    pays: '安装与维修费',
    says: '按件结算，四门衣柜每件 180 元，餐桌每件 60 元。',
    pages: 0,
  },
  {
    ftype: '租赁合同',
    title: '南山旗舰店商铺租赁',
    partner: 'SC01',
    store: 'NS01',
    amount: 864000,
    pays: '店面租金',
    says: '每月 72000 元，每月 5 日前支付。商场统一收银，货款半月一结，扣点 3%。',
    pages: 6,
  },
  {
    ftype: '推广合同',
    title: '新品实景拍摄',
    partner: 'FW02',
    store: 'FT01',
    amount: 18800,
    pays: '广告推广费',
    says: '实景拍摄两天，精修 60 张，版权归甲方。',
    pages: 1,
  },
  {
    ftype: '租赁合同',
    title: '龙岗门店商铺租赁',
    partner: 'SC03',
    store: 'LG01',
    amount: 312000,
    pays: '店面租金',
    says: '每月 26000 元，免租装修期 15 天。',
    remark: '续签时争取把仓库一并租下',
    pages: 5,
  },
  {
    ftype: '采购合同',
    title: '云枕床垫寄售协议',
    partner: 'GC04',
    store: 'LG01',
    amount: 150000,
    pays: '采购预付',
    says: '寄售样品 8 张，售出后 30 天结算。',
    pages: 2,
  },
  {
    ftype: '设计合同',
    title: '样板间软装设计',
    partner: 'FW03',
    store: 'FT01',
    amount: 24000,
    pays: '设计费',
    says: '三居室样板间两套，含效果图与清单。',
    pages: 0,
  },
]

/**
 * Counts from zero and gives an empty text past the last page. With 2 pages, numbers 0 and 1 get
 * the photo and 2 to 6 stay blank.
 */
const page = (photo: string, pages: number, number: number) => (number < pages ? photo : '')

export const contracts = records<ContractPaper>('contracts', (business, chance) => {
  const { today, find, photoAddress } = business
  // Those of longer standing were signed for the year before as well.
  const signed = [...terms, ...terms.slice(5).map((one) => ({ ...one, pages: 1 }))]
  // Twelve terms and seven repeats ask for 19 bills, one for each entry, which is why the count is
  // taken from `signed` itself.
  return bills(today, chance, 'HT', signed.length, 17).map((bill, index): ContractPaper => {
    const { ftype, title, partner, store, amount, pays, says, remark, pages } = signed[index] as Terms
    const photo = photoAddress('doc')
    // The running number falls as the index rises: with 19 contracts, index 0 ends in 019 and
    // index 18 in 001. All pages of a contract share one photo address.
    return {
      ...bill,
      SCBillNo: `MJ-${bill.CreateDate.slice(0, 4)}-${String(signed.length - index).padStart(3, '0')}`,
      BranchCode: store,
      ftype,
      Ctime: dayOf(bill.CreateDate),
      fTitle: title,
      WLDWCODEAName: '慕居家居',
      WLDWCODEB: partner,
      WLDWCODEBName: find(partners, partner)?.name ?? '',
      fAmount: amount,
      FeiDesc: pays,
      StaffName: '吴静',
      fContractinfo: says,
      Remark: remark ?? '',
      CreateUser: '吴静',
      fimages: page(photo, pages, 0),
      fimages1: page(photo, pages, 1),
      fimages2: page(photo, pages, 2),
      fimages3: page(photo, pages, 3),
      fimages4: page(photo, pages, 4),
      fimages5: page(photo, pages, 5),
      fimages6: page(photo, pages, 6),
    }
  })
})

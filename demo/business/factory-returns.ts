import { records } from './business.ts'
import { orders } from './orders.ts'
import { approvalOf, dayOf, papers } from './papers.ts'
import { partners } from './partners.ts'
import { products } from './products.ts'
import { brands, warehouses } from './stores.ts'

export interface ReturnLine {
  StkRetNo: string
  fid: number
  ffgcode: string
  ffgName: string
  ffgdesc: string
  fPic: string
  fBrandCode: string
  fClrName: string | null
  /** For whom it was made, if for anybody. */
  custName: string | null
  ffgCust: string | null
  fsendQty: number
  fsendNgQty: number
  ffgpackpcs: number
  SPositionCode: string
  fBatchNo: string
  fremark: string
  fdescNote: string
  bshowdescNote: number
  bshowCostUp: number
  fCostUP: number
  fCostAmount: number
}

export interface FactoryReturn {
  StkRetNo: string
  staffName: string
  CreateDate: string
  stime: string
  ComCode: string
  ComName: string
  InvoiceNo: string
  SCSendNo: string
  storeCode: string
  storeName: string
  frettype: string
  fsendqtyAll: number
  PCount: number
  Remark: string
  /** 1 shows what the goods cost. */
  bshowCostUp: number
  fCostAmountAll: number
  fsuperior: string
  fsuperiorbill: string
  fpic: string
  ifapprove: boolean
  facc: boolean
  item: ReturnLine[]
}

const reasons: [type: string, remark: string, custom: string | null][] = [
  ['质量退货', '扶手开线，工厂确认退回重做', null],
  ['运输破损', '外箱压损，台面缺角\n已拍照发给物流', null],
  ['错发退货', '', null],
  ['质量退货', '抽屉滑轨异响', '桌腿加高 20 mm'],
  ['滞销退换', '按年度协议换新品，样品成色良好，配件齐全，包装用原箱，回程车顺带，运费由工厂承担。', null],
]

export const factoryReturns = records<FactoryReturn>('factory returns', ({ today, all, photoAddress }, chance) =>
  papers(today, chance, 'CT', 18, 6).map((paper, index) => {
    const [frettype, Remark, ffgCust] = reasons[index % reasons.length] as (typeof reasons)[number]
    const brand = chance.oneOf(all(brands))
    const factory = all(partners).find((partner) => partner.of === brand.ComCode)
    const warehouse = chance.oneOf(all(warehouses))
    const returned = all(products)
      .filter((product) => product.fBrandCode === brand.ComCode)
      .slice(index % 3, (index % 3) + 1 + (index % 2))
    // Who sees no costs on the whole sees none on the lines.
    const bshowCostUp = index % 6 === 4 ? 0 : 1
    const item = returned.map((product, at) => {
      const fsendQty = chance.between(1, 3)
      const order = all(orders).find((one) => one.item.some((line) => line.Ffgcode === product.ffgcode))
      return {
        StkRetNo: paper.BillNo,
        fid: at + 1,
        ffgcode: product.ffgcode,
        ffgName: product.ffgName,
        ffgdesc: product.ffgDesc,
        fPic: product.fPic,
        fBrandCode: product.fBrandName,
        fClrName: at ? null : product.fClrName,
        custName: ffgCust ? (order?.CustName ?? null) : null,
        ffgCust,
        fsendQty,
        fsendNgQty: frettype === '质量退货' ? fsendQty : 0,
        ffgpackpcs: fsendQty,
        SPositionCode: at ? '' : 'A-03-12',
        fBatchNo: at ? '' : paper.BillNo.slice(2, 8),
        fremark: at ? '随原包装退回' : '',
        fdescNote: '进口布艺，可拆洗',
        bshowdescNote: index % 2,
        bshowCostUp,
        fCostUP: product.fPchsUP,
        fCostAmount: product.fPchsUP * fsendQty,
      }
    })
    return {
      StkRetNo: paper.BillNo,
      staffName: '陈国栋',
      CreateDate: paper.CreateDate,
      stime: dayOf(paper.CreateDate),
      ComCode: brand.ComCode,
      ComName: brand.ComName,
      InvoiceNo: index % 3 === 1 ? '' : `FP${52600 - index * 7}`,
      SCSendNo: paper.ifApprove ? `${factory?.WLDWCODE}-T${310 - index}` : '',
      storeCode: warehouse.ComCode,
      storeName: warehouse.ComName,
      frettype,
      fsendqtyAll: item.reduce((sum, line) => sum + line.fsendQty, 0),
      PCount: index % 3,
      Remark,
      bshowCostUp,
      fCostAmountAll: item.reduce((sum, line) => sum + line.fCostAmount, 0),
      ...approvalOf(paper, index),
      fpic: index % 3 === 2 ? '' : photoAddress('cartons'),
      ifapprove: paper.ifApprove,
      facc: paper.fAcc,
      item,
    }
  }),
)

import { allStaff, brandCompanies, type CodeName, stores } from '@/business/lookup/organisation'
import { type Factory, factoriesOf, supplyOf, usualFactory } from '@/business/lookup/stock'
import { field } from '@/kit/card/field'
import { dayKey } from '@/kit/dates'
import type { FieldChooser } from '@/kit/form/chooser'
import type { ScanDesk } from '@/kit/scan/definition'
import { currentUser } from '@/server/session'
import { type GoodsInForm, goodsInMaster } from './goodsInMaster'
import { inWarehouse, needsWarehouse, noScans, positionRow, warehouseRow } from './header'

/** A document to which packages can still be added. */
export interface OpenGoodsIn {
  stkInNo: string
  InvoiceNo: string | null
  SCSendNo: string | null
  ComName: string | null
  ComCode: string | null
  stime: string
}

const openDocuments: FieldChooser<OpenGoodsIn, GoodsInForm> = {
  stop: needsWarehouse,
  request: ({ storeCode }) => ({
    path: '/StoIn/GetCheckstoinMstbyscan',
    method: 'GET',
    fields: { store: storeCode, strtype: 'unlock' },
  }),
  searchHint: '请输入采购单号搜索',
  searches: ['stkInNo', 'InvoiceNo', 'SCSendNo', 'ComName', 'ComCode'],
  card: [
    field('入库流水号', 'stkInNo'),
    field('发票号', 'InvoiceNo'),
    field('送货单号', 'SCSendNo'),
    field('品牌区域', 'ComName'),
    field('品牌区域', 'ComCode'),
    field('入库时间', 'stime', { date: true }),
  ],
  marked: (document, { stkInNo }) => document.stkInNo === stkInNo,
  lastTapCounts: true,
  fills: ({ stkInNo, InvoiceNo, SCSendNo }) => ({ stkInNo, InvoiceNo: InvoiceNo ?? '', SCSendNo: SCSendNo ?? '' }),
}

const brands = { ...brandCompanies, request: { path: '/query/GetCompanyList', method: 'GET' } } as const

/** Packages that a factory has sent, for a new document or for one that is still open. */
export const goodsIn = (goesOn: boolean): ScanDesk<GoodsInForm> => ({
  title: '扫码入库',
  tabs: ['入库资料', '扫码明细'],
  header: {
    start() {
      const { UserName = '', UserID = '', UserAdress = '', UserComCode = '' } = currentUser() ?? {}
      const today = dayKey()
      return {
        ...noScans(),
        STime: today,
        stkInNo: '',
        InvoiceNo: '',
        BranchName: UserAdress,
        BranchCode: UserComCode,
        SCSendNo: '',
        ComName: '',
        ComCode: '',
        receiver: UserName,
        JobNum: UserID,
        DistName: '',
        DistCode: '',
        CSSTime: today,
        Remark: '',
        CreateUser: UserName,
        CreateDate: today,
      }
    },
    asides: [
      {
        // Most businesses have one brand: it stands there at once, with its usual factory.
        request: () => brands.request,
        fills: ([brand]: CodeName[], { ComCode }) =>
          brand && !ComCode ? { ComName: brand.ComName, ComCode: brand.ComCode } : {},
      },
      {
        request: (_, form) => (form?.ComCode && !form.DistCode ? supplyOf(form.ComCode, 'GET') : undefined),
        fills({ Distlist }: { Distlist?: Factory[] | null }, { DistCode }) {
          const usual = DistCode ? undefined : Distlist?.[0]
          return usual ? { DistName: usual.distName, DistCode: usual.distcode } : {}
        },
      },
    ],
    rows: [
      [
        warehouseRow({ label: '仓库', required: true }),
        {
          label: '入库单号',
          key: 'stkInNo',
          as: 'sheet',
          from: openDocuments,
          required: true,
          when: () => goesOn,
        },
        { label: '收货日期', key: 'STime', as: 'date', required: true },
        { label: '发票号', key: 'InvoiceNo', as: 'text', required: true },
        {
          label: '分店',
          key: 'BranchName',
          code: 'BranchCode',
          as: 'option',
          from: stores,
          required: true,
        },
        { label: '工厂送货单号', key: 'SCSendNo', as: 'text', required: true },
      ],
      [
        {
          label: '品牌',
          key: 'ComName',
          code: 'ComCode',
          as: 'option',
          from: brands,
          hint: '请选择品牌',
          fills: usualFactory('GET'),
        },
        {
          label: '收货员',
          key: 'receiver',
          code: 'JobNum',
          as: 'option',
          from: allStaff,
          guard: 2000,
          hint: '请选择收货员',
          required: true,
        },
        {
          label: '工厂',
          key: 'DistName',
          code: 'DistCode',
          as: 'option',
          from: ({ ComCode }) => factoriesOf(ComCode),
          hint: '请选择工厂',
        },
        { label: '发货日期', key: 'CSSTime', as: 'date' },
        { label: '备注', key: 'Remark', as: 'text', hint: '请输入备注' },
      ],
    ],
    // Numbers and position belong to one warehouse.
    changed: (_, key) =>
      key === 'storeCode' && { stkInNo: '', InvoiceNo: '', SCSendNo: '', SPositionName: '', SPositionCode: '' },
  },
  position: positionRow(),
  counts: '产品数量',
  needs: [needsWarehouse],
  looksUp: inWarehouse,
  kept: {
    // What was scanned for a new document joins one that is still open only if the person says so.
    as: ({ stkInNo, storeCode }) => ['ScanningWarehousing', stkInNo || 'new', storeCode],
    formerly: ({ stkInNo, storeCode }) => (stkInNo || 'Jx_storePersion') + storeCode,
  },
  cloud: ({ stkInNo }) => ({ strtype: 'frmsendin', billno: stkInNo }),
  submit: {
    text: '提交入库',
    request: (form, strStkInItem) => ({
      path: '/StoIn/SQLAddStoInbyBarcode',
      fields: { strStkInmst: JSON.stringify(goodsInMaster(form)), strStkInItem },
    }),
    after: 'startsAfresh',
  },
})

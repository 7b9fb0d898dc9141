import { brandCompanies, warehouses } from '@/business/lookup/organisation'
import { productPicture } from '@/business/products/picture'
import { dayKey } from '@/kit/dates'
import { asJson } from '@/kit/form/definition'
import type { Refusal } from '@/kit/scan/definition'
import { scanDesk } from '@/kit/scan/scanDesk'
import { quantityOf, type ScannedRow } from '@/kit/scan/scans'
import { textOf } from '@/kit/values'
import { currentUser } from '@/server/session'
import { inWarehouse, needsWarehouse, noScans, positionRow, warehouseRow } from './header'
import { type TransferForm, transferHeader, transferLine } from './transferSent'

const needsSource: Refusal<TransferForm> = ({ outName }) => !outName && '请先选择仓库！！！'

export default scanDesk<TransferForm>({
  title: '扫码调拨',
  tabs: ['调拨资料', '扫码明细'],
  header: {
    start() {
      const { UserName = '', UserID = '' } = currentUser() ?? {}
      return {
        ...noScans(),
        outName: '',
        outCode: '',
        ComName: '',
        ComCode: '',
        staffName: UserName,
        jobNum: UserID,
        STime: dayKey(),
        InvoiceNo: '',
        SCSendNo: '',
        Remark: '',
      }
    },
    rows: [
      [
        {
          label: '调出仓库',
          key: 'outName',
          code: 'outCode',
          as: 'option',
          from: warehouses,
          hint: '请选择调出仓库',
          required: true,
        },
        warehouseRow({ label: '调入仓库', hint: '请选择调入仓库', required: true }),
        {
          label: '品牌区域',
          key: 'ComName',
          code: 'ComCode',
          as: 'option',
          from: { ...brandCompanies, first: { text: '-请选择-', value: '' } },
          hint: '-请选择-',
          required: true,
        },
        { label: '经手人', key: 'staffName', as: 'shown', required: true },
        { label: '调拨日期', key: 'STime', as: 'date', required: true },
      ],
      [
        { label: '发票号', key: 'InvoiceNo', as: 'text' },
        { label: '手工单号', key: 'SCSendNo', as: 'text' },
        { label: '备注', key: 'Remark', as: 'text', hint: '请输入备注' },
      ],
    ],
    changed: (_, key) => (key === 'outCode' || key === 'storeCode') && { SPositionName: '', SPositionCode: '' },
  },
  position: positionRow(),
  counts: '产品数量',
  needs: [needsSource, needsWarehouse],
  looksUp: inWarehouse,
  look: {
    edited: {
      opens: ({ label, row }) => [
        'DisplayApplicationFormmodify',
        {
          productInfo: {
            ...row,
            ffgName: textOf(row.ffgName),
            fBrandCode: textOf(row.fBrandCode),
            fPic: productPicture(row.fPic),
            fQty: quantityOf(row),
            // The editor reads only these two of what was made to order.
            fdz: Number(label.I) === 1 ? 1 : 0,
            ffgCust: row.ffgCust ?? row.ffgcust,
            fRemark: textOf(row.fRemark),
          },
          goodId: textOf(label.A),
          fromTo: 4,
        },
      ],
      by: 'getData',
      takes: ({ fQty, ffgCust, fRemark }: ScannedRow, before) => ({ ...before, fQty, ffgCust, fRemark }),
    },
  },
  kept: {
    as: ({ outCode, storeCode }) => (outCode && storeCode ? ['ScanningTransfer', outCode, storeCode] : undefined),
    formerly: ({ outCode, storeCode }) => outCode + storeCode,
  },
  cloud: () => ({ strtype: 'frmstkMove', billno: ' ' }),
  submit: {
    text: '提交调拨',
    needs: [needsSource],
    tellsProducts: true,
    request: (form, strStkMovebarCodeItem) => ({
      path: '/StoMove/SQLAddStkMovebyBarcode',
      fields: {
        ...asJson({
          strStkMoveMst: transferHeader(form),
          strStkMoveItem: form.scans.map(({ row }) => transferLine(row)),
        }),
        strStkMovebarCodeItem,
      },
    }),
    after: 'startsAfresh',
  },
})

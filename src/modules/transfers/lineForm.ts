import { productPicture } from '@/business/products/picture'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import { documentForm } from '@/kit/form/documentForm'
import { scanProduct } from '@/kit/scan/scanProduct'
import { textOf } from '@/kit/values'
import type { Transfer, TransferLine } from './records'
import { changedTransfer } from './sent'
import { finds, mayModify } from './transferDetail'

interface LineForm {
  transfer: Transfer
  lines: TransferLine[]
}

/** Changes what a transfer moves. Lines that a search hides are saved with the others. */
export default documentForm<LineForm, Extras<'transferringOrder_details/lines'>>({
  title: () => '修改仓库调拨单',
  adds: () => false,
  start: ({ datacodeA: { list, item } }) => list[0] && { transfer: list[0], lines: item ?? [] },
  facts: [
    field('调拨单号', ({ transfer }) => transfer.stkMoveNo),
    field('出库仓库', ({ transfer }) => transfer.storeName),
    field('入库仓库', ({ transfer }) => transfer.storeName2),
  ],
  rows: [],
  lines: [
    {
      key: 'lines',
      heading: '产品明细',
      card: [
        field('', 'ffgName'),
        field('产品代号', 'ffgcode'),
        field('颜色', 'fClrName'),
        field('规格', 'ffgdesc'),
        field('调出仓位', 'SPositionCode', { filled: true }),
        field('批次', 'fBatchNo', { filled: true }),
        field('单据号', 'so', { filled: true }),
        field('定制', 'ffgCust', { wide: true }),
      ],
      picture: ({ fPic }) => productPicture(textOf(fPic)),
      quantity: { key: 'fsendQty', typed: true, least: 0 },
      search: { hint: '请输入产品编号/产品名称', finds, scan: scanProduct },
      mayDelete: [{ title: '确认删除此调拨产品吗？', confirm: '是否删除此调拨产品', yes: '是', no: '否' }],
      sources: [
        {
          text: '添加',
          inHeading: true,
          opens: ({ transfer }) => [
            'transferringOrder_inventorySelection',
            { strStore: transfer.storeCode, datacodeA: [transfer], camare: false },
          ],
          hears: 'tavro',
          takes: ({ selectedProductInfo }: { selectedProductInfo: TransferLine[] }) => selectedProductInfo,
        },
      ],
      none: '------没有搜索到产品明细------',
    },
  ],
  checks: mayModify,
  save: ({ form: { transfer, lines } }) => changedTransfer(transfer, lines),
  tells: () => callWindow('transferringOrder_details', 'refresh'),
})

import { numberOf } from '@/business/order/lineSums'
import { isUsed, lostUses, usesOf } from '@/business/order/uses'
import type { PickedLine } from '@/business/products/pickedLine'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import type { Lined, LinesOf } from '@/kit/form/definition'
import { roundDouble } from '@/kit/money'
import { sayWhy, send, tenant } from '@/server/request'
import ChangeGoods from './ChangeGoods.vue'
import type { ChangeForm } from './change'
import { addedLine, type ChangeLine, changeLine, editedLine } from './line'
import type { SourceLine } from './records'
import { recounted, withProducts } from './totals'

/* The lines of a change: products that come to an order, and lines of it that are changed or taken back. */

const inUse = '该产品已做关联单据，不能修改！'
type Place = Lined<ChangeForm, Pick<ChangeLine, 'fID' | 'ffgcode' | 'fType'>>

/** Whether no other document refers to a line of the order. */
async function isFree({ form, line }: Place, here: AppWindow, how: { says?: string; strhandle?: 'cancel' } = {}) {
  const { says, ...fields } = how
  const uses = usesOf(form.so, String(line.fID), line.ffgcode, { stype: line.fType, ...fields })
  const reply = await here.awaits(send(uses))
  if (!reply.ok) sayWhy(reply, lostUses)
  else if (isUsed(reply.data)) toast(says ?? (reply.message || inUse))
  else return true
  return false
}

const lists = { 修改: 'edit', 取消: 'cancel' } as const

/** Lines of the order itself: as the server knows the chosen one, it comes to the change. */
const ordered = (fType: keyof typeof lists): FieldChooser<SourceLine, ChangeForm> => ({
  request: ({ so }) => ({ path: '/OrderGD/GetSOinfoforGDItemByStrSO', fields: { strSO: so, stype: lists[fType] } }),
  rows: ({ listSO }: { listSO: SourceLine[] | null }) => listSO,
  title: '选择产品',
  card: [
    field('产品名称', 'ffgName'),
    field('产品代号', 'ffgcode'),
    field('规格', 'ffgDesc'),
    field('颜色', 'fClrName'),
    field('折扣', 'fgDiscount'),
    field('金额', 'fAmount'),
    field('标准价', 'fStdUp'),
  ],
  refuses: ({ fID }, { lines }) => lines.some((line) => String(line.fID) === String(fID)) && '该产品已在变更明细中！',
  async fills({ fID, ffgcode }, form, here) {
    if (!(await isFree({ form, line: { fID, ffgcode, fType } }, here, { says: inUse }))) return
    const fields = { strSO: form.so, strfid: String(fID), strALL: '' }
    const reply = await tenant.post<{ listSO: object[] | null }>('/OrderGD/GetSo_ItemByIDForModify', fields)
    const line = reply.ok && reply.data?.listSO?.[0]
    if (line) return recounted({ ...form, lines: [...form.lines, changeLine(line, fType)] })
    if (reply.ok) toast('没有找到该记录')
    else sayWhy(reply)
  },
})

export const goods: LinesOf<ChangeForm, ChangeLine> & { key: 'lines' } = {
  key: 'lines',
  heading: '产品明细',
  card: ChangeGoods,
  sources: [
    {
      text: '添加',
      inHeading: true,
      opens: () => ['order_nav', { fromTo: 4 }],
      by: 'getCode',
      fills: (picked: PickedLine[], form) => withProducts(form, picked.map(addedLine)),
    },
    { text: '修改', inHeading: true, from: ordered('修改') },
    { text: '取消', inHeading: true, from: ordered('取消') },
  ],
  editor: {
    when: ({ fType }) => fType !== '取消',
    opens: (line) => ['GoodDetail', { productInfo: { ...line }, goodId: line.ffgcode, fromTo: 4 }],
    by: 'getData',
    takes: editedLine,
  },
  mayEdit: [{ does: (place, here) => place.line.fType === '新增' || isFree(place, here, { says: inUse }) }],
  mayDelete: [{ does: (place, here) => isFree(place, here, { strhandle: 'cancel' }) }],
  // What the editor hands back may have more decimals than money has.
  edited: (form) =>
    recounted({
      ...form,
      lines: form.lines.map((line) => ({ ...line, famount: roundDouble(numberOf(line.famount)) })),
    }),
  deleted: recounted,
}

import { shallowReactive } from 'vue'
import { toast } from '@/host/toast'
import { questionsInTurn } from '@/server/inTurn'
import { sayWhy } from '@/server/request'
import { untilGone } from '@/server/unwanted'
import { saidBy } from './label'
import { findColour, findProduct, type LookupPlace } from './lookup'
import type { Scan, ScannedRow } from './scans'

interface Finding {
  place: () => LookupPlace
  /** What a colour says that the server doesn't know. */
  unknownColour?: string
  /** Takes what was found over into the scan's row. */
  found: (scan: Scan, row: ScannedRow) => void
  /** Of one that was submitted or deleted meanwhile nobody needs to hear why its product is missing. */
  isThere: (scan: Scan) => boolean
}

/** How many are scanned, and into which position, is for the scan to say. */
const known = ({ fQty: _, SPositionName: _there, ...product }: ScannedRow): ScannedRow => product

/** Looks up what labels lead to, while the next ones are scanned. Colour and product fill in their row as they come. */
export function productLookup({ place, unknownColour = '', found, isThere }: Finding) {
  const unwanted = untilGone()
  const inTurn = questionsInTurn()
  /** The scans whose product isn't known yet. */
  const awaited = shallowReactive(new Set<number>())
  /** Those whose product the connection has lost. */
  const lost = new Set<number>()

  async function findItsColour(scan: Scan) {
    const B = saidBy(scan.label.B)
    if (!B) return
    const reply = await inTurn(`colour ${B}`, () => findColour(scan.label, unwanted))
    const colour = reply.ok && reply.data?.list?.[0]
    if (!isThere(scan)) return
    if (colour) found(scan, { hqj_fClrCode_B: colour.fClrCode, hqj_fClrName_B: colour.fClrName })
    else if (reply.failure) sayWhy(reply, '网络异常！异常代码 GetfColor')
    else toast(unknownColour)
  }

  async function findItsProduct(scan: Scan) {
    const { A, C, I, J, K } = scan.label
    const where = place()
    const name = JSON.stringify([where, A, C, I, J, K])
    const reply = await inTurn(
      name,
      () => findProduct(scan.label, unwanted, where),
      (data) => data?.detail?.[0],
    )
    const product = reply.ok && reply.data?.detail?.[0]
    if (!isThere(scan)) return
    if (product) found(scan, known(product))
    else if (reply.failure) {
      lost.add(scan.id)
      sayWhy(reply, '网络异常！异常代码 DetailbyStore')
    } else if (!reply.ok) toast('获取产品数据失败，请稍后再试。')
  }

  return {
    awaited,
    lost,
    async lookUp(scan: Scan) {
      awaited.add(scan.id)
      lost.delete(scan.id)
      await Promise.all([findItsColour(scan), findItsProduct(scan)])
      awaited.delete(scan.id)
    },
  }
}

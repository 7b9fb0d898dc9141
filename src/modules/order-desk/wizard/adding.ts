import type { ProductReply, ProductRow } from '@/business/products/records'
import { toast } from '@/host/toast'
import { isUnique, type PackageLabel, parsePackageLabel, saidBy } from '@/kit/scan/label'
import { findColour } from '@/kit/scan/lookup'
import type { Taking } from '@/kit/scan/scan'
import { type Reply, sayWhy, tenant } from '@/server/request'
import type { OrderCart } from '../cart/cart'
import { pieceOf } from '../cart/lines'

/** Nobody takes these back: a piece that was tapped or scanned arrives also when the page is left meanwhile. */
const readProduct = (ffgcode: unknown, fclrCode: unknown) =>
  tenant.get<ProductReply>('/query/GetProductDetail', { ffgcode: String(ffgcode), fclrCode: String(fclrCode ?? '') })

function productIn(reply: Reply<ProductReply>) {
  const product = reply.ok ? reply.data?.detail?.[0] : undefined
  if (product) return product
  if (!reply.ok && reply.failure) sayWhy(reply)
  else toast('获取产品数据失败，请稍后再试。')
}

async function bringTapped(cart: OrderCart, { Ffgcode, FClrCode }: ProductRow): Promise<boolean> {
  const product = productIn(await readProduct(Ffgcode, FClrCode))
  if (!product) return false
  const piece = pieceOf(product, { productColor: product.fclrName, updatefClrCode: product.fClrCode })
  cart.addPiece(cart.customer ? piece : { ...piece, fStoreCode: '' })
  return true
}

/** Each label is looked up by itself, however quickly the next one follows. */
async function bringLabelled(cart: OrderCart, label: PackageLabel): Promise<boolean> {
  const B = saidBy(label.B)
  const [reply, colours] = await Promise.all([readProduct(label.A, B), B ? findColour(label) : undefined])
  const product = productIn(reply)
  if (!product) return false
  const colour = colours?.ok ? colours.data?.list?.[0] : undefined
  cart.addPiece(pieceOf(product, { productColor: colour?.fClrName ?? '', updatefClrCode: colour?.fClrCode ?? '' }))
  toast('产品扫码添加购物车成功！')
  return true
}

/** Puts one piece of a listed product into the cart. */
export const addTapped = (cart: OrderCart, row: ProductRow) => cart.pieces.add(bringTapped(cart, row))

/** Puts what packages' labels name into the cart, one after the other. */
export function scansInto(cart: OrderCart) {
  /** Of a package with a number of its own there is only one: it isn't taken twice in a row, however a hand trembles. */
  let last = ''
  return (text: string): Taking => {
    if (text === last) return 'passed'
    const label = parsePackageLabel(text)
    if (!label?.A) {
      toast('二维码格式错误，没有产品编号！')
      return 'ends'
    }
    last = isUnique(text) ? text : ''
    const coming = bringLabelled(cart, label)
    cart.pieces.add(coming)
    // One that came to nothing can be scanned again.
    coming.then((isThere) => {
      if (!isThere && last === text) last = ''
    })
    return 'taken'
  }
}

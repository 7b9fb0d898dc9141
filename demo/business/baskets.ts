import type { Chance } from './chance.ts'
import type { Product } from './products.ts'

/** What is bought together: groups of the catalogue, with the number of pieces where it isn't one. */
const baskets = [
  ['沙发', '茶几', '电视柜'],
  ['沙发', '休闲椅', '茶几', '灯具'],
  ['餐桌', '餐椅×4'],
  ['餐桌', '餐椅×6', '餐边柜', '灯具'],
  ['床', '床垫', '床头柜×2'],
  ['床', '床垫', '床头柜×2', '衣柜', '妆台'],
  ['沙发', '餐桌', '餐椅×4', '床', '床垫'],
  ['书桌', '书柜×2', '休闲椅'],
  ['床垫'],
]

export function fillBasket(chance: Chance, catalogue: Product[]): [product: Product, pieces: number][] {
  return chance.oneOf(baskets).map((wanted) => {
    const [group, pieces = '1'] = wanted.split('×')
    const offered = catalogue.filter((product) => product.group === group && !product.discontinued)
    // The first series sells best.
    return [chance.percent(35) ? (offered[1] ?? chance.oneOf(offered)) : chance.oneOf(offered), Number(pieces)]
  })
}

/*
 * Lists the factories, malls, carriers and service firms that the business deals with. A compact
 * table holds what is particular to each, and the callback derives phone and account from the
 * row's position and its bank, and looks up the brand or store.
 */
import { type Brand, brands } from './brands.ts'
import { records } from './business.ts'
import { type Store, stores } from './stores.ts'

/** Whom the business deals with beside its customers. */
export interface Partner {
  id: string
  name: string
  kind: '工厂' | '商场' | '物流' | '服务' | '其他'
  phone: string
  /** Where their money goes. */
  bank: string
  /**
   * Empty when the bank is, as for QT01.
   */
  account: string
  /** The brand that a factory makes. */
  brand?: Brand
  /** The store that stands in a mall. */
  store?: Store
}

/**
 * The last entry is the id of a brand for factories and of a store for malls.
 */
type Known = [id: string, name: string, kind: Partner['kind'], bank: string, of?: string]

const known: Known[] = [
  ['GC01', '慕居家具厂', '工厂', '工商银行佛山乐从支行', 'MJ'],
  ['GC02', '慕居软体家具厂', '工厂', '农业银行佛山龙江支行', 'MJ'],
  ['GC03', '拾木实木家具厂', '工厂', '建设银行东莞厚街支行', 'SM'],
  ['GC04', '云枕床垫厂', '工厂', '中国银行惠州仲恺支行', 'YZ'],
  ['SC01', '海岸家居广场', '商场', '招商银行深圳海德支行', 'NS01'],
  ['SC02', '莲花家居城', '商场', '平安银行深圳福田支行', 'FT01'],
  ['SC03', '龙翔家居广场', '商场', '工商银行深圳龙岗支行', 'LG01'],
  ['WL01', '顺达家具物流', '物流', '邮储银行佛山乐从支行'],
  ['WL02', '安捷同城配送', '物流', '招商银行深圳南山支行'],
  ['FW01', '匠心安装服务部', '服务', '农业银行深圳西丽支行'],
  ['FW02', '光合广告设计', '服务', '民生银行深圳福田支行'],
  ['FW03', '一方软装设计工作室', '服务', '建设银行深圳华侨城支行'],
  ['QT01', '绿源回收站', '其他', ''],
  ['QT99', '零散客户', '其他', ''],
]

/** The cities' telephone codes. */
const codes = [
  ['佛山', '0757'],
  ['东莞', '0769'],
  ['惠州', '0752'],
] as const

/**
 * The area code follows the city in the bank's name: 东莞 gives 0769, and a bank that names none of
 * the listed cities, or no bank, gives 0755. The same id is looked up among brands and stores, so
 * the two must not share ids. Numbers depend on the position, so a row put in between changes
 * those after it.
 */
export const partners = records<Partner>('partners', ({ find }) =>
  known.map(([id, name, kind, bank, of], index) => ({
    id,
    name,
    kind,
    phone: `${codes.find(([city]) => bank.includes(city))?.[1] ?? '0755'}-2886${3100 + index * 37}`,
    bank,
    account: bank && `${2007 + index * 131} 0212 ${1904 + index * 77} 0${610 + index * 9}`,
    brand: find(brands, of),
    store: find(stores, of),
  })),
)

export const isFactory = ({ kind }: Partner) => kind === '工厂'

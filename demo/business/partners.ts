import { records } from './business.ts'

/** Whom the business deals with beside its customers. */
export interface Partner {
  WLDWCODE: string
  WLDWNAME: string
  kind: '工厂' | '商场' | '物流' | '服务' | '其他'
  /** The code of the brand that a factory makes, or of the store that stands in a mall. */
  of: string
  /** Where their money goes. */
  bank: string
}

const partner = (WLDWCODE: string, WLDWNAME: string, kind: Partner['kind'], of: string, bank: string): Partner => ({
  WLDWCODE,
  WLDWNAME,
  kind,
  of,
  bank,
})

export const partners = records<Partner>('partners', () => [
  partner('GC01', '慕居家具厂', '工厂', 'MJ', '工商银行佛山乐从支行'),
  partner('GC02', '慕居软体家具厂', '工厂', 'MJ', '农业银行佛山龙江支行'),
  partner('GC03', '拾木实木家具厂', '工厂', 'SM', '建设银行东莞厚街支行'),
  partner('GC04', '云枕床垫厂', '工厂', 'YZ', '中国银行惠州仲恺支行'),
  partner('SC01', '海岸家居广场', '商场', 'NS01', '招商银行深圳海德支行'),
  partner('SC02', '莲花家居城', '商场', 'FT01', '平安银行深圳福田支行'),
  partner('SC03', '龙翔家居广场', '商场', 'LG01', '工商银行深圳龙岗支行'),
  partner('WL01', '顺达家具物流', '物流', '', '邮储银行佛山乐从支行'),
  partner('WL02', '安捷同城配送', '物流', '', '招商银行深圳南山支行'),
  partner('FW01', '匠心安装服务部', '服务', '', '农业银行深圳西丽支行'),
  partner('FW02', '光合广告设计', '服务', '', '民生银行深圳福田支行'),
  partner('FW03', '一方软装设计工作室', '服务', '', '建设银行深圳华侨城支行'),
  partner('QT01', '绿源回收站', '其他', '', ''),
  partner('QT99', '零散客户', '其他', '', ''),
])

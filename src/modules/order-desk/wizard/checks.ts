import { plainMobile } from '@/phone/numbers'
import type { OrderDraft } from '../records'
import type { HeaderForm } from './headerRows'

/** What an order can't go without, from the top of its header to the foot. */
const needed: { key: keyof OrderDraft | 'match'; says: string }[] = [
  { key: 'match', says: '请先匹配客户，或清空手机号！' },
  { key: 'name', says: '客户姓名不能为空！！！' },
  { key: 'mobile', says: '手机号码不能为空！！！' },
  { key: 'address', says: '送货地址不能为空！！！' },
  { key: 'sendDate', says: '预送日期不能为空！！！' },
  { key: 'store', says: '门店不能为空！！！' },
  { key: 'storePersion', says: '销售员不能为空！！！' },
  { key: 'openDate', says: '开单日期不能为空！！！' },
  { key: 'manualNumber', says: '手工单号不能为空！！！' },
]

/** What was typed to find one customer while another one stands there: the order would go to the wrong one. */
const isUnmatched = ({ match, name, mobile }: HeaderForm) =>
  !!match.trim() && ![name, mobile].some((known) => known.includes(plainMobile(match.trim())))

/** What is still missing, if anything is. The number on paper can follow that of the order. */
export const whatIsMissing = (form: HeaderForm) =>
  needed.find(({ key }) => {
    if (key === 'match') return isUnmatched(form)
    if (key === 'manualNumber' && form.Jx_fSCSoAsSO) return false
    return !String(form[key]).trim() || (key === 'storePersion' && !form.fSaleCode)
  })

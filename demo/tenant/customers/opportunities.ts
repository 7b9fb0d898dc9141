import type { Flags } from '../../../src/business/customer/records.ts'
import { receptions } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { type Customer, customers } from '../../business/customers.ts'
import { tags } from '../../business/tags.ts'
import { type Endpoint, getOrPost, ok, post, refused } from '../../http/endpoints.ts'
import { customerBy, somebodyNew, told, write } from './customer-record.ts'

/** What this business has no use for. */
const config: Flags = { bshowfImportant3: 0 }

const written = [
  ...(['CustName', 'HeadPortrait', 'CustZipCode', 'FNation', 'FGrade', 'CustMob', 'CustTel', 'PreDate'] as const),
  ...(['Position', 'CustAddress', 'Longitude', 'Latitude', 'PreDiscount', 'PreDisReason', 'PreMaybe'] as const),
  ...(['Remark', 'CustInstrest', 'FImportant3', 'CustRelation', 'FJDTime', 'FXQ', 'FF', 'FT', 'FM2'] as const),
  ...(['FImportant1', 'FImportant2', 'FYXPP', 'CustFrom', 'FHouseStatus', 'CustGrade', 'FHouseStyle'] as const),
  ...(['fJobLink', 'CustLinkName', 'CustLink', 'fJdProcess', 'SJSName', 'SJSLink'] as const),
] as const

/** The first talk is a reception as well. */
function receive({ all }: Business, customer: Customer) {
  const { firstCame: time, registeredBy: by, minutes, likelihood, discount, discountReason, concerns } = customer
  all(receptions).unshift({
    ...{ id: String(all(receptions).length + 1), customer, by, time, written: time, suggestion: '', pictures: [] },
    ...{ minutes, likelihood, discount, discountReason, concerns },
  })
}

export const endpoints = (business: Business): Endpoint[] => {
  const { all } = business
  const twin = (mobile: string, but?: Customer) => all(customers).find((one) => one.mobile === mobile && one !== but)

  return [
    getOrPost('/precustomer/getdetailbycustcode', ['custcode', 'custType'], ({ custcode, custType }) => {
      const found = customerBy(business, custcode, custType)
      return ok(found ? [told(business, found)] : [])
    }),
    post('/PreCustomer/GetGridConfig', [], () => ok({ list: [config] })),
    post(
      '/PreCustomer/getPreCustTipForMob',
      ['preCustcode', 'strcustmob', 'strcusttel'],
      ({ preCustcode, strcustmob, strcusttel }) => {
        if (!strcustmob.trim() && !strcusttel.trim()) return refused('手机号和微信号都没有填写，确定继续吗？')
        const known = strcustmob && twin(strcustmob, customerBy(business, preCustcode, '0'))
        if (!known) return ok({ status: 'OK' })
        return refused(
          `手机号 ${strcustmob} 已登记为 ${known.seller?.name ?? '公海'} 的客户 ${known.name}，确定继续吗？`,
        )
      },
    ),
    post('/precustomer/add', [...written, 'tagCodes'], (said, me) => {
      if (!said.CustName.trim()) return refused('客户姓名不能为空！')
      const codes = said.tagCodes.split(',')
      const customer = {
        ...somebodyNew(business, 'opportunity', me),
        tags: all(tags).filter(({ id }) => codes.includes(id)),
      }
      write(business, customer, said)
      all(receptions)
      all(customers).unshift(customer)
      receive(business, customer)
      return ok(null, '添加意向客户成功！')
    }),
    post('/precustomer/edit', ['FPreCode', 'CustCode', ...written], (said) => {
      const customer = customerBy(business, said.FPreCode, '0')
      if (!customer) return refused('该客户不存在！')
      const { minutes } = customer
      write(business, customer, said)
      const first = all(receptions)
        .filter((one) => one.customer === customer)
        .at(-1)
      if (first?.minutes === minutes) first.minutes = customer.minutes
      return ok(null, '修改意向客户成功！')
    }),
  ]
}

import type { Row } from '@/kit/form/definition'
import { pickInto } from '@/kit/form/pickInto'
import { textOf } from '@/kit/values'
import { customersMatching } from '../lookup/customers'

interface Referred {
  CustLinkName: string
  CustLink: string
}

/** Which customer recommended the business: a part of their name or number is typed, and matched. */
export const referrerRow = {
  label: '推荐客户',
  key: 'CustLinkName',
  as: 'text',
  hint: '客户姓名/手机号匹配',
  button: {
    text: '匹配',
    does: ({ CustLinkName }, here) =>
      pickInto(here, customersMatching(CustLinkName, 'order'), ({ CustName, CustCode }) => ({
        CustLinkName: textOf(CustName),
        CustLink: textOf(CustCode),
      })),
  },
} satisfies Row<Referred>

import { field } from '@/kit/card/field'
import { documentForm } from '@/kit/form/documentForm'
import { loss } from '../lossForm'

/** Without the WeChat name; how a customer was lost could be told as well when they came back. */
export default documentForm({
  ...loss,
  facts: [field('姓名', 'CustName'), field('称呼', 'CustZipCode'), field('手机', 'CustMob')],
  rows: [
    [
      { label: '流失日期', key: 'FLoseDate', as: 'date' },
      { label: '流失品牌', key: 'FLosePP', as: 'text', hint: '请输入流失品牌' },
      { label: '流失原因', key: 'FLoseReason', as: 'area', hint: '请输入客户流失原因' },
    ],
  ],
})

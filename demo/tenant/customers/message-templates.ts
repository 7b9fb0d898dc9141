import type { SmsTemplateEntry } from '../../../src/modules/messages/records.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'

const templates: SmsTemplateEntry[] = [
  { FSMSTitle: '到店感谢', FSMSContent: '您好，感谢今天到店参观。您看中的几款沙发我已为您留意，欢迎随时联系。' },
  { FSMSTitle: '活动邀约', FSMSContent: '您好，本周末门店有会员专场，实木系列低至八五折，期待您和家人光临。' },
  { FSMSTitle: '送货提醒', FSMSContent: '您好，您订购的家具明天送货，请保持电话畅通，并留好电梯和通道。' },
  { FSMSTitle: '节日问候', FSMSContent: '祝您和家人节日快乐！新家有任何需要，随时找我。' },
]

/** Messages to customers that the business has prepared. */
export const endpoints = (): Endpoint[] => [post('/query/GetSMSTemplet', [], () => ok(templates))]

import type { Template } from '../records'

const sixSteps: Template[] = [
  { title: '第一天 邮件跟进', text: '邮件详细介绍产品' },
  { title: '第一天 短信提醒', text: '短信提醒邮件是否收到' },
  { title: '第二天 QQ问候', text: 'QQ问候' },
  { title: '第二天 短信问候', text: '短信问候' },
  { title: '第三天 电话提醒', text: '电话提醒' },
  { title: '第三天 电话催单', text: '电话催单' },
]
const afterVisit: Template[] = [
  { title: '第一天 拜访后1个小时内短信跟进', text: '1个小时内短信跟进' },
  ...sixSteps.slice(1),
]

/** How customers are followed up, step by step: the firm's ways, and one's own. */
export const salesTemplates: Record<string, Record<string, Template[]>> = {
  企业模板: {
    '初步意向,邀约见面': sixSteps,
    '初次见面,加深印象': afterVisit,
    '成交客户,稳定关系': afterVisit,
  },
  个人模板: { 我的分组: sixSteps },
}

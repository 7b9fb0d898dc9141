import { type Extras, openWindow } from '@/host/windows'
import { documentForm } from '@/kit/form/documentForm'

export default documentForm<{ FID: string; FAnswerText: string }, Extras<'my_answer'>>({
  title: () => '我的回答',
  start: ({ setFID }) => ({ FID: setFID, FAnswerText: '' }),
  rows: [[{ label: '回答', key: 'FAnswerText', as: 'area', hint: '请输入我的回答内容' }]],
  save: ({ form }) => ({ path: '/questionanswer/answer', fields: { ...form } }),
  saves: '提交回答',
  stays: true,
  tells: ({ form }) => openWindow('questions_details', { getFID: form.FID }),
})

import { openWindow } from '@/host/windows'
import { documentForm } from '@/kit/form/documentForm'
import { questionTypes } from './records'

export default documentForm<{ FType: string; FTitle: string }>({
  title: () => '提问',
  start: () => ({ FType: '销售', FTitle: '' }),
  rows: [
    [
      { label: '问题类型', key: 'FType', as: 'option', from: questionTypes },
      { label: '问题', key: 'FTitle', as: 'area', hint: '请输入你的问题' },
    ],
  ],
  save: ({ form }) => ({ path: '/questionanswer/add', fields: { ...form } }),
  saves: '提交',
  stays: true,
  tells: () => openWindow('questions'),
})

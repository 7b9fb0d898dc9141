import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import { joined } from '@/kit/values'
import { currentUser } from '@/server/session'
import type { StaffEntry } from '../lookup/organisation'

/** Those who help with a customer, besides the person who writes this. */
export const assistants: FieldChooser<StaffEntry, { fJobLinkName: string; FJobLink: string }> = {
  title: '选择协助人员',
  request: () => ({ path: '/Query/GetJobNumList', fields: { comcode: 'all' } }),
  rows: (staff: StaffEntry[] | null) => staff,
  card: [
    field('', ({ StaffName, StaffTel }) => joined`${StaffName}（${StaffTel}）`),
    field('', ({ comName, Job }) => [comName, Job].filter(Boolean).join(' | ')),
  ],
  marked: ({ JobNum }, { FJobLink }) => FJobLink.split(',').includes(JobNum),
  refuses: ({ JobNum }) => JobNum === currentUser()?.UserID && '协助人员不能选择自己，请重新选择!',
  fillsAll: (chosen) => ({
    fJobLinkName: chosen.map(({ StaffName }) => StaffName).join(','),
    FJobLink: chosen.map(({ JobNum }) => JobNum).join(','),
  }),
}

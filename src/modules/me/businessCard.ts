import { documentDetail } from '@/kit/detail/documentDetail'
import { joined } from '@/kit/values'
import { currentUser } from '@/server/session'
import Pencil from '~icons/ph/pencil-simple'
import BusinessCardPage from './BusinessCardPage.vue'
import type { BusinessCard, CardReply } from './card'

/** The signed-in person's card, as the business has it. */
export default documentDetail<BusinessCard, CardReply>({
  title: (card) => joined`${card?.staffName}的名片` || '我的名片',
  number: () => currentUser()?.UserID ?? '',
  load: (strjobnum) => ({ path: '/StaffData/AppletGetBusinessCard', method: 'GET', fields: { strjobnum } }),
  none: '没有找到名片',
  lead: BusinessCardPage,
  fields: [],
  main: {
    text: '修改',
    icon: Pencil,
    does: [{ guard: 1000 }, { edit: ({ reply }) => ['MyBusinessCard_add', { datacodeA: reply }] }],
  },
  leaving: () => undefined,
})

import { h } from 'vue'
import { overlay } from '@/host/dialogs'
import type { Step } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import Sheet from '@/kit/look/Sheet.vue'
import PasswordDialog from '@/kit/password/PasswordDialog.vue'
import { joined } from '@/kit/values'
import { tenant } from '@/server/request'
import { refusedRight } from '@/server/rights'
import AccountTicks from './AccountTicks.vue'
import RightsTable from './RightsTable.vue'
import { flagsOf, type User, type UserReply, userRecord } from './records'
import { gridOf } from './storeRights'

type Master = User & { roles?: string | null }
type Doc = Loaded<Master, UserReply>

const mayChange: Step<Doc>[] = [
  { guard: 1000 },
  { right: 'M09I01I02', form: 'FrmUser', refused: refusedRight('修改系统用户资料') },
]

export default documentDetail<Master, UserReply>({
  title: '用户及分店权限详情',
  number: 'struserId',
  load: userRecord,
  master: ({ list, UserAuthor }) => list?.[0] && { ...list[0], roles: UserAuthor?.[0]?.GroupName },
  lead: field('用户', 'UserName'),
  fields: [
    field('用户ID', 'UserID'),
    field('职务', 'userJob'),
    field('归属分店', 'userAdress', { wide: true }),
    field('最低折扣', ({ fDiscount }) => joined`${fDiscount}%`),
    field('特许比例', ({ fAllowPchs }) => joined`${fAllowPchs}%`),
    field('角色权限', 'roles', { wide: true }),
  ],
  sections: [
    {
      component: ({ doc }: { doc: Doc }) => h(Sheet, () => h(AccountTicks, { form: flagsOf(doc.master), fixed: true })),
    },
    { component: ({ doc }: { doc: Doc }) => h(RightsTable, { form: { grid: gridOf(doc.reply.Item) }, fixed: true }) },
  ],
  buttons: [
    {
      text: '修改密码',
      does: [
        ...mayChange,
        {
          does: ({ master: { UserID, UserName } }, here) =>
            overlay<boolean>(here, PasswordDialog, {
              title: '修改用户密码',
              user: UserName,
              change: (strnewpwd: string) => tenant.post('/User/sqlUpdateAnyUserPwd', { struserid: UserID, strnewpwd }),
            }).then(Boolean),
        },
        { reload: true },
      ],
    },
  ],
  main: {
    text: '修改资料',
    does: [...mayChange, { open: ({ master: { UserID } }) => ['UserRights_modify', { struserId: UserID }] }],
  },
})

import { toast } from '@/host/toast'
import { callWindow, type Extras } from '@/host/windows'
import { field } from '@/kit/card/field'
import type { FieldChooser } from '@/kit/form/chooser'
import { asJson, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { joined, rowsIn, textOf } from '@/kit/values'
import { sayWhy, send } from '@/server/request'
import AccountTicks from './AccountTicks.vue'
import RightsTable from './RightsTable.vue'
import { type AccountFlags, flagsOf, type Role, type User, type UserReply, userRecord } from './records'
import { gridOf, type RightsGrid, type StoreOrBrand, sentLines } from './storeRights'

const texts = ['UserID', 'UserName', 'userAdress', 'userJob', 'fDiscount', 'fAllowPchs'] as const

interface UserForm extends AccountFlags, Record<(typeof texts)[number], string> {
  /** Somebody of the staff becomes a user; otherwise one is changed. */
  isNew: boolean
  /** A new user's. */
  password: string
  /** The codes of the user's roles; servers tell a single empty one where there is none. */
  roles: string[]
  roleNames: string
  grid: RightsGrid
  /** What the server keeps of the user and this form doesn't show, such as the password. */
  kept?: User
}

/** Somebody of the staff who isn't a user yet. */
interface Candidate {
  jobnum: string
  /** How they read in the picker. */
  userinfo: string
  staffName: string
  comname: string
}
const candidates: Lookup<Candidate> = {
  request: { path: '/User/getUserIDListforAdd' },
  value: 'jobnum',
  text: 'userinfo',
  none: '没有可以添加的员工',
}

const roles: FieldChooser<Role, UserForm> = {
  title: '选择角色权限',
  stop: ({ UserID }) => !UserID && '请先选择用户',
  request: ({ UserID }) => ({ path: '/User/getUserAuthorUserGroup', fields: { struserId: UserID } }),
  rows: ({ UserAuthor }: { UserAuthor: Role[] | null }) => UserAuthor,
  card: [
    field('', ({ GroupName, GroupID }) => joined`${GroupName}（${GroupID}）`),
    field('', 'GroupDesc', { wide: true }),
  ],
  marked: ({ GroupID }, { roles }) => roles.includes(textOf(GroupID)),
  fillsAll(chosen, form) {
    const roles = chosen.map(({ GroupID }) => textOf(GroupID))
    return roles.join() === form.roles.join()
      ? {}
      : { roles, roleNames: chosen.map(({ GroupName }) => GroupName).join() }
  },
}

const isChosen = ({ isNew, UserID }: UserForm) => isNew && !!UserID

/** Makes somebody of the staff a user, or changes one. */
export default documentForm<UserForm, Partial<Extras<'UserRights_modify'>>, Partial<UserReply>>({
  title: (_, form) => (form?.isNew ? '添加用户及分店权限' : '修改用户及分店权限'),
  adds: ({ struserId }) => !struserId,
  load: ({ struserId }) => (struserId ? userRecord(struserId) : { path: '/User/getUserItemforAdd', method: 'GET' }),
  start({ struserId }, { list, Item, UserAuthor } = {}) {
    const user = list?.[0]
    if (struserId && !user) return
    const [held] = UserAuthor ?? []
    return {
      ...textsOf({ ...user } as User, [...texts]),
      ...(user ? flagsOf(user) : { userLock: false, fRetrievalCtrl: false, fOnlyForSend: false, UseWeb: true }),
      isNew: !user,
      password: '',
      roles: user ? textOf(held?.GroupID).split('|') : [],
      roleNames: textOf(held?.GroupName),
      grid: gridOf(Item as StoreOrBrand[]),
    }
  },
  facts: [
    field('用户', 'UserName', { when: ({ isNew }) => !isNew }),
    field('用户ID', 'UserID', { when: ({ isNew }) => !isNew }),
    field('归属分店', 'userAdress', { when: ({ isNew }) => !isNew }),
  ],
  rows: [
    [
      {
        as: 'option',
        label: '用户',
        key: 'UserName',
        code: 'UserID',
        from: candidates,
        fills: ({ staffName, comname }: Candidate) => ({ UserName: staffName, userAdress: textOf(comname) }),
        required: true,
        when: ({ isNew }) => isNew,
      },
      { as: 'shown', label: '用户ID', key: 'UserID', half: true, when: isChosen },
      { as: 'shown', label: '归属分店', key: 'userAdress', half: true, when: isChosen },
      { as: 'text', label: '密码', key: 'password', masked: true, when: ({ isNew }) => isNew },
      { as: 'text', label: '职务', key: 'userJob' },
      { as: 'sheet', label: '角色权限', key: 'roleNames', from: roles },
      { as: 'money', label: '最低折扣', key: 'fDiscount', unit: '%' },
      { as: 'money', label: '特许比例', key: 'fAllowPchs', unit: '%' },
      { as: 'own', label: '', key: 'UserID', component: AccountTicks },
    ],
    { component: RightsTable },
  ],
  leaves: '返回',
  saves: (adds) => (adds ? '提交添加' : '提交修改'),
  checks: [
    {
      title: '泽瑞提醒您',
      confirm: ({ form }) => (form.isNew ? '确定添加用户及分店权限' : '确定修改用户及分店权限'),
    },
  ],
  // A password that was set while this form was open stays.
  consent: [
    {
      async does({ form }) {
        if (form.isNew) return
        const reply = await send<UserReply>(userRecord(form.UserID))
        form.kept = reply.ok ? reply.data.list?.[0] : undefined
        if (!reply.ok) sayWhy(reply)
        else if (!form.kept) toast('没有找到该用户')
        return !!form.kept
      },
    },
  ],
  save: ({ form, adds }) => ({
    path: adds ? '/User/sqlAddUserItem' : '/User/sqlEditUserItem',
    fields: asJson({
      struserMst: {
        UserID: form.UserID,
        UserPSW: form.kept ? form.kept.UserPSW : form.password,
        UserName: (form.kept ?? form).UserName,
        userJob: form.userJob,
        userAdress: (form.kept ?? form).userAdress,
        userComCode: form.kept ? form.kept.userComCode : '',
        userLock: Number(form.userLock),
        fDiscount: form.fDiscount,
        fAllowPchs: form.fAllowPchs,
        fRetrievalCtrl: Number(form.fRetrievalCtrl),
        fOnlyForSend: Number(form.fOnlyForSend),
        fMac: form.kept ? form.kept.fMac : '',
        UseWeb: Number(form.UseWeb),
      },
      struserItem: sentLines(form.grid),
      strUserAuthor: form.roles.map((GroupID) => ({ GroupID })),
    }),
  }),
  // Who isn't offered any more has become a user.
  readsAgain: {
    request: ({ form, adds }) => (adds && form.UserID ? { path: '/User/getUserIDListforAdd' } : undefined),
    fills: (data, { UserID }) =>
      rowsIn<Candidate>(data).some(({ jobnum }) => textOf(jobnum) === UserID) ? undefined : {},
  },
  tells: ({ form }) => (form.isNew ? callWindow('UserRights', 'refresh') : callWindow('UserRights_details', 'refresh')),
})

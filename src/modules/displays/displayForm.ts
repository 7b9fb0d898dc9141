import { allStaff, stores } from '@/business/lookup/organisation'
import { toast } from '@/host/toast'
import { callWindow, type Extras } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { dayOf, now } from '@/kit/dates'
import { asJson, type Lined, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { sayWhy, tenant } from '@/server/request'
import { currentUser } from '@/server/session'
import DisplayGoods from './DisplayGoods.vue'
import type { DisplayLine } from './records'
import { sentLine } from './sending'

interface DisplayForm {
  /** Empty as long as it isn't stored. */
  billNo: string
  ComName: string
  ComCode: string
  staffName: string
  JobNum: string
  Ctime: string
  Stime: string
  Remark: string
  lines: DisplayLine[]
}

/** What other documents refer to has to stay as it is. */
const isFree: Action<Lined<DisplayForm, DisplayLine>> = [
  {
    async does({ form, line }) {
      if (!form.billNo) return true
      const reply = await tenant.post<{ torderUsed: object[] | null }>('/BranchShow/fCheckbranchShowIsUsed', {
        strbillNo: form.billNo,
        strfid: line.fid,
        strffgCode: line.ffgcode,
      })
      if (!reply.ok) sayWhy(reply, '网络异常！异常代码 IsUsed')
      else if (reply.data?.torderUsed?.length) toast('该产品已做关联单据，不能删除！')
      else return true
      return false
    },
  },
]

function newDisplay(): DisplayForm {
  const { UserName = '', UserID = '', UserAdress = '', UserComCode = '' } = currentUser() ?? {}
  return {
    billNo: '',
    ComName: UserAdress,
    ComCode: UserComCode,
    staffName: UserName,
    JobNum: UserID,
    Ctime: now(),
    Stime: now(),
    Remark: '',
    lines: [],
  }
}

export default documentForm<DisplayForm, Extras<'DisplayApplicationForm'>>({
  title: (adds) => (adds ? '添加摆场申请单' : '修改摆场申请单'),
  adds: ({ datacodeA }) => !datacodeA,
  start({ datacodeA }) {
    if (!datacodeA) return newDisplay()
    const [stored] = datacodeA.list
    return (
      stored && {
        ...textsOf(stored, ['billNo', 'ComName', 'ComCode', 'staffName', 'JobNum', 'Remark']),
        Ctime: dayOf(stored.Ctime),
        Stime: dayOf(stored.Stime),
        lines: datacodeA.item ?? [],
      }
    )
  },
  rows: [
    [
      { label: '分店', key: 'ComName', code: 'ComCode', as: 'option', from: stores, hint: '请选择分店', half: true },
      {
        label: '申请人',
        key: 'staffName',
        code: 'JobNum',
        as: 'option',
        from: allStaff,
        hint: '请选择申请人',
        half: true,
      },
      { label: '申请时间', key: 'Ctime', as: 'date', title: '请选择申请时间日期', hint: '请选择申请时间' },
      { label: '摆场时间', key: 'Stime', as: 'date', title: '请选择摆场时间日期', hint: '请选择摆场时间' },
      { label: '备注', key: 'Remark', as: 'text' },
    ],
  ],
  lines: [
    {
      key: 'lines',
      card: DisplayGoods,
      sources: [
        {
          text: '添加产品',
          inTitle: true,
          opens: () => ['DisplayApplication_add', { hqj_li: 1 }],
          by: 'getCode',
          takes: (chosen: DisplayLine[]) => chosen,
        },
      ],
      editor: {
        opens: (line) => ['DisplayApplicationFormmodify', { productInfo: line, goodId: line.ffgcode, fromTo: 3 }],
        by: 'getData',
        takes: (changed: DisplayLine) => changed,
      },
      mayEdit: isFree,
      mayDelete: isFree,
    },
  ],
  saves: '立即提交',
  checks: [{ stop: ({ form }) => !form.lines.length && '产品明细表不能为空！！！', frees: true }],
  save: ({ adds, form: { lines, ...master } }) => ({
    path: adds ? '/BranchShow/SQLAddBranchShow' : '/BranchShow/SQLEditBranchShow',
    fields: asJson({
      strBranchShowmst: {
        billNo: master.billNo,
        ComName: master.ComName,
        ComCode: master.ComCode,
        staffName: master.staffName,
        JobNum: master.JobNum,
        Ctime: master.Ctime,
        Stime: master.Stime,
        Remark: master.Remark,
      },
      strBranchShowItem: lines.map(sentLine),
    }),
  }),
  tells: ({ adds }) =>
    adds ? callWindow('DisplayApplication', 'refresh') : callWindow('DisplayApplication_detail', 'refresh'),
})

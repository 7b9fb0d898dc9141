import { dialCustomer } from '@/business/contact'
import { showSignOffCode } from '@/business/signOff/signOff'
import { changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { finished, locked } from '@/kit/card/marks'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { shownPictures } from '@/kit/pictures/slots'
import { isOff, isTrue, joined } from '@/kit/values'
import Pencil from '~icons/ph/pencil-simple'
import Code from '~icons/ph/qr-code'
import type { BoughtLine, ServiceRecord, ServiceReply } from './records'

/** Locking asks for the right first, finishing for the person's word. */
const { rightThenQuestion: locking, questionThenRight: finishing } = changesOf({
  form: 'FrmCustService',
  number: 'sFid',
  guard: 1000,
})

/** Amounts and flags that a 0 takes away. */
const isHidden = (flag: number | null) => flag === null || isOff(flag)

/** What the customer has bought stands beside the record. */
type Told = ServiceRecord & Pick<ServiceReply, 'orderdealinfo'>

const text = (label: string, value: 'fCust' | 'fGet' | 'fSuggest' | 'fCstAddress' | 'fRemark') =>
  field<Told>(label, (record) => record[value] || '(无)', { wide: true })

export default documentDetail<Told, ServiceReply>({
  title: '服务记录详情',
  number: 'strStkOutNo',
  load: (sFid) => ({ path: '/CustService/GetCustServiceItemByfID', method: 'GET', fields: { sFid } }),
  master: ({ item, orderdealinfo }) => item?.[0] && { ...item[0], orderdealinfo },
  titleButtons: [
    {
      text: '签收二维码',
      icon: Code,
      does: [{ does: ({ master }, here) => showSignOffCode(here, 'SERVICE', String(master.fid)) }],
    },
  ],
  lead: field('客户', 'CustName'),
  fields: [
    field('手机', 'CustMob', {
      does: dialCustomer(({ CustName, CustMob }) => ({ name: CustName, mobile: CustMob })),
    }),
    field('分店', 'BranchName'),
    field('服务人员', 'StaffName'),
    field('', 'STime', { date: true }),
    field('服务类型', 'fServiceType'),
    field('服务项目', 'fService'),
    field('总服务次数', ({ CustSviceNum }) => joined`${CustSviceNum}次`),
    field('最后服务时间', 'SvStime', { date: true }),
    field('协助人员', 'JobNumHelpName'),
    field('打印次数', 'PCount', { look: 'red' }),
  ],
  sheets: [
    {
      heading: '服务情况',
      fields: [
        text('客户留言', 'fCust'),
        text('服务收获', 'fGet'),
        text('跟踪建议', 'fSuggest'),
        text('地址', 'fCstAddress'),
        text('备注', 'fRemark'),
      ],
    },
    {
      heading: '客户资料',
      fields: [
        field('房产状况', ({ ff, ft, fm2 }) => joined`${ff}房${ft}厅${fm2}平方`, { wide: true }),
        field('生日信息', ({ Birthday, fBDateType }) => joined`${Birthday?.slice(0, 10)} ${fBDateType}`, {
          wide: true,
        }),
        field('购买需求', 'fbuydemand', { wide: true }),
        field('成交情况', 'orderdealinfo', { wide: true }),
      ],
    },
  ],
  pictures: { caption: '服务相关图片', slots: ({ master }) => shownPictures(master.fCstServiceImages) },
  sections: [
    section<ServiceReply, BoughtLine>(
      ({ ffglist }) => ffglist,
      [
        field('产品名称', 'ffgName'),
        field('产品代号', 'ffgcode'),
        field('客户订单', 'so'),
        field('手工单号', 'scso'),
        field('数量', 'fqty'),
        field('取消数', 'fcancelqty'),
        field('折扣', ({ fgdiscount, bshowDisAmt }) => (isHidden(bshowDisAmt) ? undefined : fgdiscount)),
        field('金额', ({ fAMount, bshowDisAmt }) => (isHidden(bshowDisAmt) ? undefined : fAMount)),
        field('', ({ fdz }) => (isHidden(fdz) ? undefined : '定制')),
        field('定制要求', 'ffgcust', { wide: true }),
      ],
      { heading: '成交产品' },
    ),
  ],
  toggles: [
    {
      ...locked('fIsApproved'),
      does: locking({ right: 'M02I14I01', title: '锁定服务记录', path: '/CustService/ApproveLockCstService' }),
      undoes: locking({ right: 'M02I14I05', title: '解锁服务记录', path: '/CustService/unApproveLockCstService' }),
    },
    {
      ...finished('fOver', '启用', '结束'),
      does: finishing({ right: 'M02I14I07', title: '结束服务记录', path: '/CustService/SQLfoverCstService' }),
      undoes: finishing({ right: 'M02I14I08', title: '启用服务记录', path: '/CustService/SQLunfoverCstService' }),
    },
  ],
  main: {
    text: '修改',
    icon: Pencil,
    does: [
      { stop: ({ master }) => isTrue(master.fIsApproved) && '服务记录已锁定不能修改！', frees: true },
      { guard: 1000 },
      {
        edit: ({ master: { orderdealinfo, ...record } }) => [
          'ServiceRecord_add',
          { datacodeA: record, orderdealinfo: orderdealinfo ?? '', hqj_li: false },
        ],
      },
    ],
  },
})

import { alreadyDone, changesOf } from '@/kit/action/changes'
import { field } from '@/kit/card/field'
import { finished, isSet, locked } from '@/kit/card/marks'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { joined } from '@/kit/values'
import Megaphone from '~icons/ph/megaphone'
import Pencil from '~icons/ph/pencil-simple'
import Plus from '~icons/ph/plus-bold'
import { type EventReply, eventRequest, type Guest, period, type StoreEvent, tookPart } from './records'
import WhoseGuests from './WhoseGuests.vue'

/** A guest in their place on the list, with the event that they came to. */
interface Listed extends Guest {
  place: number
  event: StoreEvent
}
const listed = ({ list, item }: EventReply) =>
  list?.flatMap((event) => (item ?? []).map((guest, index): Listed => ({ ...guest, place: index + 1, event })))

const confirmed = locked<StoreEvent>('ifApprove', '已确定', '未确认')
const over = finished<StoreEvent>('fover')
const { questionThenRight } = changesOf({ form: 'frmCustActivity', number: 'strbillNo' })

export default documentDetail<StoreEvent, EventReply>({
  title: '客户活动详情',
  number: 'strStkOutNo',
  load: (number, { strshowmy, strquery }) => eventRequest(number, strshowmy, strquery),
  // A round button would lie on the pencils of the participants.
  titleButtons: [
    {
      text: '添加参与人',
      icon: Plus,
      does: [
        { stop: ({ master }) => isSet(over, master) && '该活动管理已结束，不能添加！！！', frees: true },
        { guard: 1000 },
        { open: ({ number }) => ['ActivityManagement_detail/participant', { billNo: number }] },
      ],
    },
  ],
  lead: field('', 'ActivityName'),
  fields: [
    field('活动时间', period, { wide: true }),
    field('活动单号', 'billNo', { wide: true }),
    field('活动地址', 'ActivityAddress', { wide: true }),
    field('备注', 'Remark', { empty: '(无)', wide: true }),
  ],
  sections: [
    { component: WhoseGuests },
    section(
      listed,
      [
        field('', ({ custname, custmob }) => joined`${custname} ${custmob}` || '(无)'),
        field('', tookPart, { wide: true }),
        field('导购', 'staffname'),
        field('', 'custaddress', { wide: true }),
        field('备注', 'fRemark', { wide: true }),
      ],
      {
        number: 'place',
        search: { hint: '按名称或手机查询', asks: 'strquery' },
        none: '没有参与人',
        buttons: [
          {
            text: '修改参与人',
            icon: Pencil,
            does: [
              { stop: ({ event }) => isSet(over, event) && '该活动管理已结束，不能修改！！！', frees: true },
              { guard: 1000 },
              {
                open: ({ event, place: _, ...guest }) => [
                  'ActivityManagement_detail/participant',
                  { billNo: event.billNo, guest },
                ],
              },
            ],
          },
        ],
      },
    ),
  ],
  toggles: [
    {
      ...confirmed,
      does: questionThenRight({
        title: '活动管理生效',
        confirm: '确定活动管理生效？',
        right: 'M02I27I04',
        refused: '没有[活动管理确定]权限,请联系管理员',
        path: '/CustActivity/ApproveLockCustActivity',
      }),
      undoes: alreadyDone('活动管理已确定', true),
    },
    {
      ...over,
      does: questionThenRight({
        title: '结束活动管理',
        right: 'M02I27I08',
        path: '/CustActivity/foverCustActivity',
      }),
      undoes: alreadyDone('活动管理已结束', true),
    },
  ],
  buttons: [
    {
      text: '添加分享',
      icon: Megaphone,
      does: [
        { guard: 1000 },
        { right: 'M02I3101', form: 'frmshareActivities', refused: '没有[添加分享活动]权限,请联系管理员' },
        { open: ({ master }) => ['ActivitySharing_add', { datacodeA: master, hqj_li: 1 }] },
      ],
    },
  ],
})

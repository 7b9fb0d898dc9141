import { type Component, defineComponent, h, watch } from 'vue'
import { type Shareable, type Sharing, sharing } from '@/business/sharing/sharing'
import type { Opening } from '@/host/windows'
import type { Action, RightStep } from '@/kit/action/action'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { newestOnly } from '@/server/unwanted'
import Poster from '~icons/ph/image'
import Share from '~icons/ph/share-fat'
import type { ShareReply, ShareRow } from './records'

interface ShareKind<Row, M, Reply> {
  /** As long as the share isn't there; then its name stands in the title. */
  title: string
  name: (share: M) => string
  read: string
  /** What the page shows: it gets `doc`. */
  page: Component
  shares: (share: M) => Omit<Shareable, 'id' | 'number'>
  mayEdit: RightStep
  edits: (doc: Loaded<M, Reply>, row: Row) => Opening
  mayDelete: RightStep
  asksToDelete: string
  deletes: string
}

const lost = '网络异常！异常代码 BarcodeList'

/** A share as its customers will see it, and the ways to send it to them. */
export function shareDetail<Row extends ShareRow, M extends object, Reply = ShareReply<M>>(
  kind: ShareKind<Row, M, Reply>,
) {
  type Doc = Loaded<M, Reply>
  const sharings = new WeakMap<M, Sharing>()
  const rowOf = ({ extras }: Doc) => (extras as unknown as { datacodeB: Row }).datacodeB

  /** What poster and card take is asked for as soon as the share is there. */
  const Page = defineComponent<{ doc: Doc }>(
    (props) => {
      const newest = newestOnly()
      watch(
        () => props.doc,
        (doc) => {
          const prepared = sharing({ ...kind.shares(doc.master), id: rowOf(doc).fid, number: doc.number }, newest())
          sharings.set(doc.master, prepared)
          prepared.prepare()
        },
        { immediate: true },
      )
      return () => h(kind.page, { doc: props.doc })
    },
    { props: ['doc'] },
  )

  const edit: Action<Doc> = [{ guard: 1000 }, kind.mayEdit, { open: (doc) => kind.edits(doc, rowOf(doc)) }]
  const remove: Action<Doc> = [
    kind.mayDelete,
    { confirm: kind.asksToDelete, title: '泽瑞提醒您' },
    { send: ({ number }) => ({ path: kind.deletes, fields: { strbillno: number } }), lost },
    { leave: true },
  ]

  return documentDetail<M, Reply>({
    title: (share) => (share && kind.name(share)) || kind.title,
    number: ({ datacodeB }: { datacodeB: ShareRow }) => datacodeB.billNo,
    load: (strbillno) => ({ path: kind.read, fields: { strbillno } }),
    none: '该分享已被删除',
    lead: Page,
    fields: [],
    more: [
      { text: '修改', does: edit },
      { text: '删除', does: remove },
    ],
    buttons: [
      {
        text: '海报',
        icon: Poster,
        does: [{ does: ({ master }, here) => sharings.get(master)?.showPoster(here) }],
      },
    ],
    main: { text: '分享', icon: Share, does: [{ does: ({ master }, here) => sharings.get(master)?.share(here) }] },
  })
}

import type { AppWindow, Opening } from '@/host/windows'
import type { Field } from '@/kit/card/field'
import type { Loaded } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import type { Request } from '@/server/request'
import ActivityHead from './ActivityHead.vue'
import ActivityPictures from './ActivityPictures.vue'

interface Activity<R> {
  title: string
  load: (id: string) => Request
  /** When it was. */
  lead: Field<R>
  fields: Field<R>[]
  /** The form that changes it, under the same codes. */
  edits: (id: string, codes: { FPreCode?: string; CustCode?: string }) => Opening
  deletes: (id: string) => Request
  mayEdit?: (record: R) => boolean
  mayDelete?: (record: R) => boolean
}

function leaveDeleted(here: AppWindow) {
  here.close()
  here.opener?.call('refresh')
}

/** The page of one activity: whom it belongs to, what came of it, and the ways to change and delete it. */
export function activityDetail<R>({ edits, deletes, mayEdit, mayDelete, ...shown }: Activity<R>) {
  type Doc = Loaded<R, R[] | null>
  return documentDetail<R, R[] | null>({
    ...shown,
    number: 'fId',
    master: (found) => found?.[0],
    strip: ActivityHead,
    sections: [{ component: ActivityPictures }],
    buttons: [
      {
        text: '删除记录',
        when: ({ master }: Doc) => mayDelete?.(master) ?? true,
        does: [
          { guard: 1000 },
          { confirm: '确认删除这条记录？' },
          { send: ({ number }: Doc) => deletes(number), says: '删除成功！' },
          { does: (_, here) => leaveDeleted(here) },
        ],
      },
    ],
    main: {
      text: '修改记录',
      when: ({ master }: Doc) => mayEdit?.(master) ?? true,
      does: [
        { guard: 1000 },
        { open: ({ number, extras: { FPreCode, CustCode } }: Doc) => edits(number, { FPreCode, CustCode }) },
      ],
    },
    leaving: () => undefined,
  })
}

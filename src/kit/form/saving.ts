import { ref } from 'vue'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { Action } from '../action/action'
import { run } from '../action/run'
import { type PictureAreas, storeAttachments, tooMany } from '../pictures/attachments'
import type { Filled, FormDefinition } from './definition'

/** The pictures go up first, so that the record can say where they lie. */
const storePictures = <F extends object>(pictures: PictureAreas): Action<Filled<F>> => [
  { stop: ({ attachments }) => tooMany(attachments, pictures.limits), frees: true },
  {
    async does({ form, attachments }) {
      const addresses = await storeAttachments(pictures, attachments)
      return !!addresses && Object.assign(form, addresses)
    },
  },
]

/** The way out of a form: its save, one at a time, and what follows from it. */
export function savingOf<F extends object, Extras, Loaded>(
  definition: FormDefinition<F, Extras, Loaded>,
  here: AppWindow,
  read: () => Filled<F> | undefined,
) {
  const { checks = [], pictures, save, lost, stays, tells, asksBeforeLeaving } = definition
  const steps: Action<Filled<F>> = [
    ...checks,
    { guard: 'untilReply' },
    ...(pictures ? storePictures<F>(pictures) : []),
    { send: save, lost },
  ]
  const saving = ref(false)
  let hasSaved = false
  /** What the last save has added as a new record. */
  let added: string | undefined

  if (asksBeforeLeaving)
    here.onBack(async () => {
      const leaves = hasSaved || (await confirm(here, { title: '资料未保存', message: '确认关闭当前窗口？' }))
      if (leaves) here.close()
    })

  return {
    saving,
    async save() {
      if (saving.value) return here.taps.tooSoon()
      const filled = read()
      const content = JSON.stringify(filled)
      if (!filled) return
      if (content === added) return toast('已经提交，请勿重复提交！')
      saving.value = true
      const saved = await run(steps, filled, { here, reload: () => here.refresh() })
      saving.value = false
      if (!saved) return
      hasSaved = true
      if (filled.adds) added = content
      if (!stays) here.close()
      tells?.(filled, here.opener)
    },
  }
}

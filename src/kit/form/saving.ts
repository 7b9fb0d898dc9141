import { ref } from 'vue'
import { confirm, wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { sayWhy, send } from '@/server/request'
import type { Action } from '../action/action'
import { run } from '../action/run'
import { type PictureAreas, storeAttachments, tooMany } from '../pictures/attachments'
import type { Filled, FormDefinition, Saved } from './definition'

/**
 * The pictures go up first, so that the record can say where they lie. As long as they do, back calls the save off; from
 * then on it waits for the record.
 */
const storePictures = <F extends object>(pictures: PictureAreas): Action<Filled<F>> => [
  { stop: ({ attachments }) => tooMany(attachments, pictures.limits), frees: true },
  {
    async does({ form, attachments }, here) {
      const off = new AbortController()
      const isNew = attachments.pictures.some(({ part }) => part)
      const done = isNew ? wait(here, '正在上传...', () => off.abort()) : undefined
      const addresses = await storeAttachments(pictures, attachments, off.signal)
      done?.()
      return !!addresses && Object.assign(form, addresses)
    },
  },
]

/** Whether this form has added a record already, or may have: a reply can get lost after the server has done its work. */
type Added = 'no' | 'surely' | 'perhaps'
const questions: Record<Exclude<Added, 'no'>, string> = {
  surely: '已经添加成功，要再添加一条吗？',
  perhaps: '上次提交没有收到回复，可能已经保存成功。确定再次提交吗？',
}

/** The way out of a form: its save, one at a time, and what follows from it. */
export function savingOf<F extends object, Extras, Loaded>(
  definition: FormDefinition<F, Extras, Loaded>,
  here: AppWindow,
  read: () => Filled<F> | undefined,
) {
  const { checks = [], pictures, consent = [], lost, says, onRefusal, after = [], stays, tells, leaving } = definition
  const saving = ref(false)
  let hasSaved = false
  let added: Added = 'no'
  /** A change that may have come through although no reply did: others are told of it when the form is left. */
  let unheard: Saved<F> | undefined

  async function store(saved: Saved<F>) {
    const reply = await send(definition.save(saved))
    if (reply.ok) {
      toast(says ?? reply.message)
      saved.answer = reply.data
      saved.message = reply.message
      return true
    }
    if (reply.failure) {
      if (!reply.undone && saved.adds) added = 'perhaps'
      else if (!reply.undone) unheard = saved
      sayWhy(reply, lost)
      return false
    }
    if (onRefusal) return onRefusal(reply, saved, here)
    sayWhy(reply)
    return false
  }

  const steps: Action<Saved<F>> = [
    ...checks,
    { does: ({ adds }) => !adds || added === 'no' || confirm(here, { message: questions[added] }) },
    { guard: 'untilReply' },
    ...(pictures?.upload ? storePictures<F>(pictures) : []),
    ...consent,
    { does: store },
  ]

  async function storeAll(saved: Saved<F>) {
    const ground = { here }
    const isStored = await run(steps, saved, ground)
    if (isStored && after.length) await run(after, saved, ground)
    return isStored
  }

  here.onBack(async () => {
    const asksFirst = definition.asksBeforeLeaving && !hasSaved
    if (asksFirst && !(await confirm(here, { title: '资料未保存', message: '确认关闭当前窗口？' }))) return
    leaving?.(here)
    here.close()
    if (unheard) tells?.(unheard, here.opener)
    // A new record may stand in the list that the form was opened from.
    else if (added === 'perhaps' && !here.opener?.unsaved?.()) here.opener?.call('refresh')
  })

  return {
    saving,
    /** Answers whether the record was stored. */
    async save() {
      const filled = saving.value ? here.taps.tooSoon() : read()
      if (!filled) return false
      saving.value = true
      const saved: Saved<F> = { ...filled, answer: undefined, message: '' }
      const isStored = await here.staysFor(storeAll(saved))
      saving.value = false
      if (!isStored) return false
      hasSaved = true
      if (filled.adds) added = 'surely'
      if (!stays) here.close()
      tells?.(saved, here.opener)
      return true
    },
  }
}

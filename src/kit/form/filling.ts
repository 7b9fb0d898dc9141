import { computed, ref, shallowReactive, shallowRef, watch } from 'vue'
import { toast, toastText } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { type Reply, type Request, sayWhy, send } from '@/server/request'
import { untilGone } from '@/server/unwanted'
import { type Trouble, troubleOf } from '../answer'
import { type Attachments, attached, noPictures } from '../pictures/attachments'
import type { AnyForm, Aside, FormDefinition, Group, LinesOf, Sheet } from './definition'
import { savingOf } from './saving'
import { isShown } from './shown'
import { everythingIn, leaveField } from './underWay'

type AnyDefinition = FormDefinition<AnyForm, object, unknown>
type AnyAside = Aside<AnyForm, object>

/** Several requests count as one that answers a list, or the first refusal. */
async function sendAll(requests: Request[], unwanted: AbortSignal): Promise<Reply<unknown>> {
  const replies = await Promise.all(requests.map((request) => send(request, unwanted)))
  return (
    replies.find(({ ok }) => !ok) ?? { ok: true, message: '', data: replies.map((reply) => reply.ok && reply.data) }
  )
}

/** A group's rows as they stand now. */
function shownRows(group: Group<AnyForm>, form: AnyForm, pictures: Attachments) {
  if (typeof group === 'string' || 'component' in group) return group
  const sheet: Sheet<AnyForm> = Array.isArray(group) ? { rows: group } : group
  return { ...sheet, rows: sheet.rows.filter((row) => isShown(row, form, pictures)) }
}

/** Fields as a form takes them: where it holds a text, a server's null is an empty one. */
const asHeld = (fields: AnyForm, form: AnyForm): AnyForm =>
  Object.fromEntries(
    Object.entries(fields).map(([key, value]) => [key, value ?? (typeof form[key] === 'string' ? '' : value)]),
  )

/**
 * A form while it is filled in: what stands there, what follows from each change, and the way to save it. `before` is the
 * one whose place it takes, such as an empty one that the person has asked for.
 */
export function fillingOf(
  definition: AnyDefinition,
  here: AppWindow,
  extras: object = here.extras,
  before?: { isInDoubt: () => boolean },
) {
  const adds = ref(definition.adds?.(extras) ?? true)
  const form = shallowRef<AnyForm>()
  const attachments = shallowRef(noPictures)
  /** Why there is no form. */
  const trouble = shallowRef<Trouble>()
  let isFilled = () => {}
  const filledIn = new Promise<void>((resolve) => {
    isFilled = resolve
  })

  const gone = untilGone()
  async function load() {
    trouble.value = undefined
    const request = definition.load?.(extras)
    const reply = request && (await (Array.isArray(request) ? sendAll(request, gone) : send(request, gone)))
    if (gone.aborted) return
    if (reply && !reply.ok) {
      trouble.value = troubleOf(reply)
      return sayWhy(reply)
    }
    // Some servers answer nothing at all for what they don't know.
    const loaded = reply?.data ?? undefined
    const start = definition.start(extras, loaded)
    if (!start) {
      trouble.value = { text: definition.missing ?? '没有找到该记录', lost: false }
      return
    }
    adds.value = definition.adds?.(extras, loaded) ?? true
    if (definition.pictures) attachments.value = attached(definition.pictures, start)
    form.value = shallowReactive(start)
    stored = changes
    isFilled()
  }

  /** Puts in what somebody chose, or is still typing, and what follows from it for other fields. */
  function fill(chosen: AnyForm, isTyping = false) {
    const filled = form.value
    if (!filled) return
    const before = { ...filled }
    const fields = asHeld(chosen, before)
    // Whoever looks and takes the same again has changed nothing.
    const changed = Object.keys(fields).filter((key) => fields[key] !== before[key])
    if (!changed.length) return
    changes++
    Object.assign(filled, fields)
    const { pictures } = definition
    if (pictures?.areas.some(({ id }) => id in fields))
      attachments.value = { ...attached(pictures, filled), next: attachments.value.next }
    for (const key of changed) {
      const { [key]: _, ...others } = fields
      Object.assign(filled, definition.changed?.(filled, key), others)
      if (!isTyping) Object.assign(filled, definition.settled?.(filled, key), others)
    }
    if (isTyping) return
    // Whoever goes on may have a connection again.
    for (const askAgain of lost) askAgain()
    lost.clear()
  }

  const leave = (key: string) => form.value && Object.assign(form.value, definition.settled?.(form.value, key))

  /** Asks anew for what got lost. */
  const lost = new Set<() => void>()

  /** Answers whether the form has it now, or surely goes without it. */
  async function fillAside(aside: AnyAside, unwanted?: AbortSignal, whenLost = '', loses = () => {}) {
    const { request, fills, refused: says } = aside
    const asked = request(extras, form.value)
    if (!asked) return true
    const [reply] = await Promise.all([send(asked, unwanted), filledIn])
    if (unwanted?.aborted) return false
    if (!reply.ok && reply.failure) loses()
    const filled = form.value
    if (reply.ok && filled) Object.assign(filled, asHeld(fills(reply.data as never, filled), filled))
    else toast(reply.failure ? whenLost : (says ?? reply.message))
    return reply.ok || (!reply.failure && says === '')
  }

  const asking = new Map<AnyAside, Promise<boolean>>()
  /** Only the newest question counts. */
  function ask(aside: AnyAside) {
    const retries = ref(0)
    const askAgain = () => void retries.value++
    watch(
      () => [retries.value, JSON.stringify(aside.request(extras, form.value))].join(),
      (_question, _before, onCleanup) => {
        const question = new AbortController()
        onCleanup(() => {
          question.abort()
          lost.delete(askAgain)
        })
        asking.set(
          aside,
          fillAside(aside, question.signal, retries.value ? '' : aside.lost, () => lost.add(askAgain)),
        )
      },
      { immediate: true },
    )
  }

  /** Waits for the newest answer, and asks once more where none came. */
  async function has(aside: AnyAside): Promise<boolean> {
    const asked = asking.get(aside)
    const isThere = await asked
    if (asked !== asking.get(aside)) return has(aside)
    return isThere || fillAside(aside, undefined, aside.lost ?? '网络异常！')
  }

  /** Whether all is in the form that a save needs. */
  async function isComplete() {
    await everythingIn(here)
    const needed = definition.asides?.filter((aside) => aside.needed) ?? []
    return (await Promise.all(needed.map(has))).every(Boolean)
  }

  const groups = computed(() => {
    const { rows } = definition
    const filled = form.value
    if (!filled) return []
    return (typeof rows === 'function' ? rows(filled) : rows)
      .map((group) => shownRows(group, filled, attachments.value))
      .filter((group) => typeof group === 'string' || 'component' in group || group.rows.length || !!group.facts)
  })

  const lines = computed((): LinesOf<AnyForm, AnyForm>[] => {
    const { lines = [] } = definition
    return typeof lines === 'function' ? (form.value ? lines(form.value) : []) : lines
  })

  /** How often somebody has put something in, and how much of that is stored: the browser asks before the rest is lost. */
  let changes = 0
  let stored = 0
  let sent: { changes: number; form: AnyForm } | undefined
  here.holdsInput('form', () => changes !== stored)
  watch(attachments, () => changes++, { flush: 'sync' })
  const { saving, isSealed, save, isInDoubt } = savingOf(
    definition,
    here,
    isComplete,
    () => {
      sent = form.value && { changes, form: { ...form.value } }
      return sent && { form: { ...sent.form }, adds: adds.value, attachments: attachments.value }
    },
    (known) => {
      adds.value = false
      for (const filled of [form.value, sent?.form]) Object.assign(filled ?? {}, known)
    },
    before?.isInDoubt(),
  )
  async function saveOnce() {
    leaveField()
    if (!(await save()) || !sent) return
    stored = sent.changes
    // The success is that of what went out, and not of all that stands there.
    if (here.isOpen && changes !== stored) toast(`${toastText.value}\n之后修改的内容尚未保存`.trim())
    Object.assign(form.value ?? {}, definition.stored?.(sent.form))
  }

  for (const [name, fills] of Object.entries(definition.offers ?? {}))
    here.offer({ [name]: (handed: never) => form.value && fill(fills(form.value, handed)) })
  load()
  definition.asides?.forEach(ask)

  return {
    adds,
    form,
    attachments,
    trouble,
    load,
    fill,
    leave,
    groups,
    lines,
    saving,
    isSealed,
    save: saveOnce,
    isInDoubt,
  }
}

export type Filling = ReturnType<typeof fillingOf>

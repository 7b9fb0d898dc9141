import { computed, ref, shallowRef } from 'vue'
import { choose, confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { ScannedCode } from '@/phone/barcode'
import type { Action } from '../action/action'
import { run } from '../action/run'
import type { AnyForm } from '../form/definition'
import { fillingOf } from '../form/filling'
import { bringing, everythingIn } from '../form/underWay'
import type { DeskForm, Refusal, ScanDesk } from './definition'
import { headerOf } from './header'
import { countPackages, isFactoryCode, isUnique } from './label'
import { productLookup } from './productLookup'
import { scanCodes, type Taking } from './scan'
import { scanListOf } from './scanList'
import type { Scan } from './scans'
import { submittingOf } from './submitting'
import { takePackage, takePosition } from './takeLabel'

/** What a scan desk knows and does, apart from how it looks. */
export function useScanDesk<F extends DeskForm>(definition: ScanDesk<F, never>, here: AppWindow) {
  const { kept, needs, full, mayChoose, look: { edited } = {} } = definition
  /** What the camera is open for. */
  const aim = ref<'package' | 'position'>()
  const { header, position } = headerOf(definition, () => {
    aim.value = 'position'
  })
  const filling = fillingOf(header, here)
  const form = filling.form.value as unknown as F
  const ground = { here }
  const list = scanListOf(form, definition)
  const {
    awaited,
    lost,
    lookUp: find,
  } = productLookup({
    place: () => definition.looksUp(form),
    unknownColour: definition.unknownColour,
    found: (scan, row) => list.change(scan, (now) => ({ row: { ...now.row, ...row } })),
    isThere: ({ id }) => form.scans.some((scan) => scan.id === id),
  })
  const lookUp = (scan: Scan) => bringing(here, find(scan))
  /** What is kept may lack its products, and some may have got lost. */
  function complete() {
    for (const scan of form.scans) if (!scan.row.ffgName && !awaited.has(scan.id)) lookUp(scan)
  }
  /** Answers whether the connection has lost none of them. */
  async function know() {
    complete()
    await everythingIn(here)
    return !form.scans.some(({ id }) => lost.has(id))
  }
  /** What was made to order comes with the product, and can't be changed before. */
  async function mayEdit({ id, label, row }: Scan) {
    if (Number(label.I) !== 1 || row.ffgName) return true
    await here.awaits(know())
    return !lost.has(id)
  }
  const { submitting, submit, copyToCloud } = submittingOf(definition, form, list, here, fill, know)

  /** There is something in the header, such as a remark, that no submission has taken along. */
  let hasTyped = false

  async function fill(fields: AnyForm | Partial<F>, isTyping?: boolean) {
    if (submitting.value) return toast('正在提交，请稍候')
    const chosen = Object.fromEntries(
      Object.entries(fields).filter(([key, value]) => value !== form[key as keyof F]),
    ) as Partial<F>
    if (mayChoose && !(await run(mayChoose, { chosen, form }, ground))) return
    const way = list.wouldLeave(chosen) ? await askWhereTo() : 'along'
    if (!way) return
    filling.fill(fields as AnyForm, isTyping)
    if (isTyping) hasTyped = true
    if (list.follow(way === 'along')) complete()
  }

  /** Scans belong to what they were made for: nothing else takes them along in silence. */
  async function askWhereTo() {
    const ways = [
      { text: '留在原处，以后再提交', value: 'stay' },
      { text: '一起带过去', value: 'along' },
    ]
    return (await choose(here, ways, `已扫的 ${count.value} 件还没有提交`))?.value
  }

  const count = computed(() => countPackages(form.scans.map(({ label }) => label)))

  /** What is said of the label that was scanned last, and its own text. */
  const said = shallowRef<{ id: number; text: string; label: string }>()

  const stops = (refusals: (Refusal<F> | undefined)[]) => {
    const why = refusals.map((refusal) => refusal?.(form)).find(Boolean)
    if (why) toast(why)
    return !!why
  }

  /** Of a package with a number of its own there is only one: it isn't taken twice in a row, however a hand trembles. */
  const isStillThere = (text: string) =>
    text === said.value?.label && isUnique(text) && form.scans.some(({ id }) => id === said.value?.id)

  function scanPackage(text: string): Taking {
    if (isStillThere(text)) return 'passed'
    const taken = takePackage(definition, form, text)
    if (typeof taken === 'string') return taken
    const { scan, says } = taken
    list.add(scan)
    said.value = { id: scan.id, text: says, label: text }
    lookUp(scan)
    return definition.once || stops([full]) ? 'ends' : 'taken'
  }
  function scanPosition(text: string): Taking {
    const position = takePosition(text, definition.position?.says)
    if (typeof position === 'string') return position
    fill(position)
    return 'ends'
  }
  /** Whether anything was held before the camera yet. */
  const hasRead = ref(false)
  function take(code: ScannedCode): Taking {
    hasRead.value = true
    if (isFactoryCode(code)) return 'passed'
    return aim.value === 'position' ? scanPosition(code.text) : scanPackage(code.text)
  }

  function remove(scan: Scan) {
    const question = { title: '确认要删除当前产品吗？？', confirm: '是否删除当前产品', yes: '是', no: '否' }
    const go = () => {
      list.take([scan])
      toast('删除成功')
    }
    return run([...(definition.deletesAtOnce ? [] : [{ guard: 1000 }, question]), { does: go }], scan, ground)
  }

  /** The one that another window changes. */
  let lent: Scan | undefined
  if (edited)
    here.offer({
      [edited.by]: (changed: never) => lent && list.change(lent, ({ row }) => ({ row: edited.takes(changed, row) })),
    })

  here.closesFirst(() => {
    const isOpen = !!aim.value
    aim.value = undefined
    return isOpen
  })
  here.holdsInput('header', () => hasTyped)
  // What is kept isn't lost, and what the header lets choose is chosen in no time.
  here.holdsInput(
    'form',
    () => !kept && form.scans.length > 0,
    () => `${form.scans.length} 件扫码记录还没有提交，离开后会丢失。确定离开吗？`,
  )
  list.follow()
  complete()

  return {
    form,
    header,
    position,
    filling: { ...filling, fill },
    count,
    awaited,
    lookUp,
    aim,
    hasRead,
    said,
    scan() {
      if (stops([full, ...needs])) return
      // What was asked for before doesn't come over the camera.
      here.turnsAway()
      // The package that was scanned last may still lie before the camera.
      if (said.value) said.value = { ...said.value, text: '' }
      aim.value = 'package'
    },
    read(code: ScannedCode): Taking {
      // Behind a question nobody sees what is scanned.
      if (here.overlays.length) return 'waits'
      const taking = take(code)
      if (taking === 'ends') aim.value = undefined
      return taking
    },
    /** Where the camera can't be had, photos of the labels do. */
    async readPhotos() {
      await scanCodes(here, take)
      aim.value = undefined
    },
    remove,
    /** Turns a good package into a damaged one, and back. */
    mark(scan: Scan) {
      const L = Number(scan.label.L) ? 0 : 1
      list.change(scan, ({ label, row }) => ({ label: { ...label, L }, row: { ...row, L } }))
      toast(L ? '当前产品被标记成不良品' : '当前产品被标记成良品')
    },
    edit(scan: Scan) {
      lent = scan
      const asItIs = () => form.scans.find(({ id }) => id === scan.id) ?? scan
      return (
        edited &&
        run([{ guard: 1000 }, { does: () => mayEdit(scan) }, { open: () => edited.opens(asItIs()) }], scan, ground)
      )
    },
    async clear() {
      const message = count.value ? `已扫的 ${count.value} 件还没有提交，是否清除缓存` : '是否清除缓存'
      const question = { title: '确认要清除全部扫码缓存吗？？', message, yes: '是', no: '否' }
      if (submitting.value || !(await confirm(here, question)) || !list.isKept()) return
      list.take(form.scans)
      toast('缓存已成功清除')
    },
    copyToCloud,
    async submit() {
      const { length } = form.scans
      if ((await submit()) && length && !form.scans.length) hasTyped = false
    },
    submitting,
    act: (action: Action<F>) => run(action, form, ground),
  }
}

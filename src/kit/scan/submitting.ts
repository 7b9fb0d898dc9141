import { ref } from 'vue'
import { choose, confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { sayWhy, send } from '@/server/request'
import type { Action } from '../action/action'
import { run } from '../action/run'
import { perhapsStored } from '../form/sendingNew'
import type { DeskForm, ScanDesk } from './definition'
import type { ScanList } from './scanList'
import type { Scan } from './scans'

const labelsOf = (scans: Scan[]) => JSON.stringify(scans.map(({ label }) => label))
const lost = '网络异常！异常代码 BarcodeList'

/** The way out of a scan desk: all of it to be booked, or a copy to the server. */
export function submittingOf<F extends DeskForm>(
  { needs, cloud, submit }: ScanDesk<F, never>,
  form: F,
  list: ScanList,
  here: AppWindow,
  fill: (fields: Partial<F>) => void,
  /** Waits until the products are known that the labels lead to; answers whether they are. */
  know: () => Promise<boolean>,
) {
  const { asks = '提交扫码记录', request, tellsProducts, after, tells, needs: own = needs } = submit
  const submitting = ref(false)

  /** What is to go out; nothing where the person thinks better of it. Some may be booked already. */
  async function ask(): Promise<Scan[] | undefined> {
    list.readAnew()
    const { scans } = form
    const doubtful = list.sent()
    const others = scans.filter((scan) => !doubtful.includes(scan))
    if (doubtful.length && others.length) {
      const some = { text: `只提交其余 ${others.length} 件`, value: 'others' }
      const all = { text: `全部 ${scans.length} 件再次提交`, value: 'all' }
      const title = `上次提交的 ${doubtful.length} 件没有收到回复，可能已保存`
      const way = await choose(here, [some, all], title)
      return way && (way.value === 'all' ? scans : others)
    }
    const question = {
      title: `确认要${asks}吗？？`,
      message: doubtful.length ? perhapsStored : `是否${asks}`,
      yes: '是',
      no: '否',
    }
    return (await confirm(here, question)) ? scans : undefined
  }

  /** A server that breaks over one product doesn't keep the others here. */
  function goesWithout(scans: Scan[]) {
    const { length } = scans.filter(({ row }) => !row.ffgName)
    const message = `${length} 件的产品资料没有获取到，提交后会缺少名称和定制内容。确定仍然提交吗？`
    return !length || confirm(here, { message })
  }

  async function book() {
    const asked = await ask()
    if (!asked) return
    submitting.value = true
    const isKnown = !tellsProducts || (await here.staysFor(know()))
    const ids = new Set(asked.map(({ id }) => id))
    const scans = form.scans.filter(({ id }) => ids.has(id))
    if (!isKnown && !(await goesWithout(scans))) {
      submitting.value = false
      return
    }
    // Until a reply comes they may be booked, also when the app is closed before. A refusal says nothing of the try before.
    const before = list.sent()
    list.markSent([...before, ...scans])
    const reply = await here.staysFor(send(request({ ...form, scans }, labelsOf(scans))))
    submitting.value = false
    if (!reply.ok) {
      if (!reply.failure || reply.undone) list.markSent(before)
      return sayWhy(reply, lost)
    }
    toast(reply.message)
    list.take(scans)
    tells?.(here.opener)
    // What was scanned meanwhile waits for the next time, with the header that it was scanned for.
    if (form.scans.length || !after) return
    if (after === 'startsAfresh') here.refresh()
    else fill(after(form))
  }

  const copy: Action<F> = [
    {
      send: () => ({
        path: '/stocheck/fUploadCache',
        fields: { strfssobarCodelist: labelsOf(form.scans), ...cloud(form) },
      }),
      says: '上传云缓存成功',
      lost,
    },
  ]

  return {
    submitting,
    submit: () =>
      run([...own.map((stop) => ({ stop, frees: true }) as const), { guard: 'untilReply' }, { does: book }], form, {
        here,
      }),
    copyToCloud: () => run(copy, form, { here }),
  }
}

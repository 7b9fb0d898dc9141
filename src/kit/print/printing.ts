import { type Ref, ref } from 'vue'
import { alert, confirm, wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, openWindow } from '@/host/windows'
import { openAppSettings } from '@/phone/permissions'
import { hasPrinter, printerName, type Sent, sendToPrinter } from '@/phone/printer'
import { type Label, labelCommands } from './commands'

/** Names the printer that can't be reached, and what may be wrong with it. */
const whyLost = (name?: string) =>
  `连接不上打印机${name ? `“${name}”` : ''}，请确认它已开机、有纸并在附近，手机蓝牙也已打开。`

/** Without the phone's permission no printer is found or reached: its settings are the only way on. */
export async function askForPermission(here: AppWindow) {
  const message = '本应用未获得使用附近设备（蓝牙）的权限，无法连接打印机。'
  if (await confirm(here, { message, yes: '前往设置' })) openAppSettings()
}

/** Says why a printer took nothing, where it didn't. */
export async function sayWhyNot(here: AppWindow, sent: Sent, name?: string) {
  if (sent === 'lost') await alert(here, whyLost(name))
  if (sent === 'forbidden') await askForPermission(here)
}

/** Connects to the chosen printer and says how it went; answers whether it's ready. */
export async function connectPrinter(here: AppWindow, showsWait = true): Promise<boolean> {
  const done = showsWait ? wait(here, '正在连接打印机...') : undefined
  const sent = await sendToPrinter()
  done?.()
  if (sent === 'taken') toast('打印机已就绪，可正常打印！')
  else await sayWhyNot(here, sent, await printerName())
  return sent === 'taken'
}

/** Before labels are asked for: whether something can print them. Where no printer was chosen, one can be. */
export async function checkPrinter(here: AppWindow): Promise<'ready' | 'lost' | 'not chosen'> {
  if (await hasPrinter()) return (await connectPrinter(here)) ? 'ready' : 'lost'
  if (await confirm(here, { message: '打印机未设置，是否前往设置？' })) await openWindow('PrintCode_detail')
  return 'not chosen'
}

export const printLabels = (here: AppWindow, labels: Label[]) => printAll(here, labels.map(labelCommands))

/**
 * Prints one sheet after the other. One counts only when the printer has taken all of it: where it doesn't, the person
 * hears how many there are, and can go on with the next.
 */
export async function printAll(here: AppWindow, sheets: Uint8Array[]) {
  if (!(await hasPrinter())) return toast('请选择蓝牙打印机')
  const printed = ref(0)
  const soFar = () => `已打印 ${printed.value} 张，还有 ${sheets.length - printed.value} 张未打印。`
  for (;;) {
    const end = await printFrom(here, sheets, printed)
    if (end === 'taken') return
    if (end === 'forbidden') return askForPermission(here)
    if (end === 'called off') return toast(soFar())
    const message = `${soFar()}\n${whyLost(await printerName())}`
    if (!(await confirm(here, { title: '打印中断', message, yes: '继续打印', no: '停止打印' }))) return
  }
}

async function printFrom(here: AppWindow, sheets: Uint8Array[], printed: Ref<number>): Promise<Sent | 'called off'> {
  const off = new AbortController()
  const done = wait(
    here,
    () => `正在打印 ${printed.value}/${sheets.length}`,
    () => off.abort(),
  )
  try {
    for (const sheet of sheets.slice(printed.value)) {
      const sent = await sendToPrinter(sheet)
      if (sent === 'taken') printed.value++
      if (off.signal.aborted) return 'called off'
      if (sent !== 'taken') return sent
    }
    return 'taken'
  } finally {
    done()
  }
}

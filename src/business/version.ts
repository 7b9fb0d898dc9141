import { alert, confirm, wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { dayKey } from '@/kit/dates'
import { appVersion, isIOS } from '@/phone/device'
import { deviceStorage } from '@/phone/storage'
import { installPackage, openOutside } from '@/phone/updates'
import { maker, type Refusal, tenant } from '@/server/request'

/** The newest versions that the maker has published. */
export interface VersionInfo {
  fver: string
  fIOSVer: string
  /** The Android package. */
  fapkpath: string
  /** The app's page in Apple's store. */
  fipapath: string
}

interface VersionCheck {
  /** What a newer version leads to: the update itself, the update with the store's words on iOS, or only these words. */
  newer: 'update' | 'updateOrStore' | ((version: string) => string)
  /** When the day counts as checked. */
  recorded?: 'onReply' | 'before' | 'never'
  sayRefusal?: (reply: Refusal) => void
  /** What was asked already. */
  asked?: ReturnType<typeof askVersion>
}

/** Asks the maker's server for the newest versions. */
export const askVersion = () => maker.post<VersionInfo[]>('/user/GetNewVersion')

/** Compares major and minor as numbers: 8.10 is newer than 8.9, and 10.0 newer than both. */
export function isNewerAppVersion(server: string, app = appVersion) {
  const [major = 0, minor = 0] = server.split('.').map(Number)
  const [ownMajor = 0, ownMinor = 0] = app.split('.').map(Number)
  return major === ownMajor ? minor > ownMinor : major > ownMajor
}

const recordVersionCheck = () => deviceStorage.set('checkNewVersion', dayKey())

/** Asks the tenant's server to bring its interface up to date; nobody waits for it. */
export const updateTenantInterface = (server = tenant) => void server.get('/UpdateVersion/UpdateZwAPI')

const sayHasError = ({ message }: Refusal) => toast(`Has Error:${message}`)

/**
 * Compares the app with the newest version and does what the screen wants done about it. A refusal has been said by
 * then; that the maker's server couldn't be reached is the screen's to say.
 */
export async function checkVersion(
  here: AppWindow,
  { newer, recorded = 'onReply', sayRefusal = sayHasError, asked }: VersionCheck,
): Promise<'newer' | 'current' | 'refused' | 'lost'> {
  if (recorded === 'before') recordVersionCheck()
  const early = await asked
  const reply = early && !early.failure ? early : await askVersion()
  if (!reply.ok) {
    if (reply.failure) return 'lost'
    sayRefusal(reply)
    return 'refused'
  }
  if (recorded === 'onReply') recordVersionCheck()
  const info = reply.data?.[0]
  const version = (isIOS ? info?.fIOSVer : info?.fver) ?? ''
  if (!info || !isNewerAppVersion(version)) return 'current'
  const shown = version.split('.').slice(0, 2).join('.')
  if (typeof newer === 'function') alert(here, newer(shown), '发现新版本')
  else {
    const store = isIOS && newer === 'updateOrStore'
    offerUpdate(
      here,
      info,
      store
        ? `APP当前版本：${appVersion}\r\n APPStore发布的最新版本为：${shown}, 请登录APPStore更新! `
        : `当前版本：${appVersion}\r\n马上更新到最新：${shown}版本？`,
    )
  }
  return 'newer'
}

const faults = { lost: '更新包下载失败，请稍后再试', foreign: '更新包的签名与本应用不符，已停止安装' }

async function offerUpdate(here: AppWindow, info: VersionInfo, message: string) {
  if (!(await confirm(here, { title: '发现新版本', message, no: '' }))) return
  if (isIOS) return openOutside(info.fipapath)
  const off = new AbortController()
  const done = wait(here, '正在下载更新包...', () => off.abort())
  const offered = await installPackage(info.fapkpath, off.signal)
  done()
  if (offered !== 'arrived' && !off.signal.aborted) toast(faults[offered])
}

/** Once a day, whichever tab opens first: the tenant's database is brought up to date and a newer app offered. */
export async function EverydayCheckNewVersion(here: AppWindow) {
  if (deviceStorage.get('checkNewVersion') === dayKey()) return
  const say = ({ message }: Refusal) => toast(message)
  tenant.post('/UpdateVersion/UpdateDBVersion').then((reply) => {
    if (!reply.ok && !reply.failure) say(reply)
  })
  await checkVersion(here, { newer: 'update', recorded: 'before', sayRefusal: say })
}

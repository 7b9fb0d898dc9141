import type { WechatShareOptions } from '@capgo/capacitor-wechat'
import { alert, type Choice, choose } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { settings } from '@/settings'
import { base64Of, dataAddress } from './dataAddress'
import { isIOS } from './device'
import { native, type Plugins } from './native'

/** A message that opens a page of the maker's mini-program, for one chat. */
export interface MiniProgramCard {
  title: string
  description: string
  /** A picture as data address. */
  thumbnail?: string
  /** The mini-program, and its page with what that is to show. */
  id: string
  path: string
  /** Where phones without the mini-program go. */
  webAddress: string
}

/** The messaging app's own kit, in the installed app of a business that has registered it there. */
const kit = settings.weChat && (settings.weChat.universalLink || !isIOS) ? native?.CapacitorWechat : undefined

/** Where the kit sends something, by its own numbers. */
const targets: Choice[] = [
  { text: '我的好友', value: '0' },
  { text: '朋友圈', value: '1' },
  { text: '我的收藏', value: '2' },
]

/** Only the kit sends such cards. */
export const canShareCards = () => !!kit

export const shareCard = (
  here: AppWindow,
  { title, description, thumbnail, id, path, webAddress }: MiniProgramCard,
): Promise<unknown> =>
  send(here, {
    scene: 0,
    type: 'miniprogram',
    title,
    description,
    thumbUrl: thumbnail,
    miniProgramUsername: id,
    miniProgramPath: path,
    miniProgramWebPageUrl: webAddress,
  })

/**
 * Shares a picture: to whom is asked by the app where it has the kit, otherwise by the phone's own sheet. A browser opens
 * that only within a few seconds of a tap: false says that it takes another one.
 */
export async function sharePicture(here: AppWindow, picture: File): Promise<boolean> {
  if (!kit) return openSheet(here, { files: [picture] })
  const target = await choose(here, targets, '分享图片到微信')
  if (target) await send(here, { scene: Number(target.value), type: 'image', imageUrl: await dataAddress(picture) })
  return true
}

/** The same for a page on the web. */
export async function sharePage(here: AppWindow, page: { title: string; text: string; url: string }): Promise<boolean> {
  if (!kit) return openSheet(here, page)
  const target = await choose(here, targets, '分享网页到微信')
  const { title, text: description, url: link } = page
  if (target) await send(here, { scene: Number(target.value), type: 'link', title, description, link })
  return true
}

async function send(here: AppWindow, message: WechatShareOptions) {
  if (!kit || !settings.weChat) return cannotShare(here)
  try {
    await kit.initialize(settings.weChat)
    if (!(await kit.isInstalled()).installed) return cannotShare(here)
  } catch {
    return cannotShare(here)
  }
  // Whoever stays over there is never heard of: nobody waits for them, and their next message replaces this one.
  kit.share(message).catch(({ message: why }: Error) => {
    if (!/cancel|superseded/i.test(why)) toast('分享失败，请稍后再试')
  })
}

async function openSheet(here: AppWindow, content: ShareData): Promise<boolean> {
  if (native && !isIOS) {
    await openAndroidSheet(native.Share, content).catch(() => toast('分享失败，请稍后再试'))
    return true
  }
  if (!navigator.canShare?.(content)) {
    await cannotShare(here)
    return true
  }
  try {
    await navigator.share(content)
    return true
  } catch (error) {
    return (error as Error).name !== 'NotAllowedError'
  }
}

/** Android keeps its sheet from pages: the shell opens it. */
async function openAndroidSheet(shell: Plugins['Share'], { files: [picture] = [], title, text, url }: ShareData) {
  if (picture) await shell.share({ content: await base64Of(picture), type: picture.type })
  else await shell.share({ content: [title, text, url].filter(Boolean).join('\n'), type: 'text/plain' })
}

const cannotShare = (here: AppWindow) => alert(here, '当前环境不支持微信分享操作!')

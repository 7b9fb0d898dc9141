import { alert } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'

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

/** Only the messaging app's own kit sends such cards, and a browser has none. */
export const canShareCards = () => false

export const shareCard = (here: AppWindow, _card: MiniProgramCard) => cannotShare(here)

/**
 * Hands a picture to the phone's own sheet for sharing. A browser opens it only within a few seconds of a tap: false says
 * that it takes another one.
 */
export const sharePicture = (here: AppWindow, picture: File) => openSheet(here, { files: [picture] })

/** The same for a page on the web. */
export const sharePage = (here: AppWindow, page: { title: string; text: string; url: string }) => openSheet(here, page)

async function openSheet(here: AppWindow, content: ShareData): Promise<boolean> {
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

const cannotShare = (here: AppWindow) => alert(here, '当前环境不支持微信分享操作!')

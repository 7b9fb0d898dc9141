import { overlay } from '@/host/dialogs'
import { later } from '@/host/later'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { once } from '@/kit/once'
import { inlinePicture } from '@/kit/poster/inlinePicture'
import { canShareCards, shareCard } from '@/phone/sharing'
import { maker, type Reply, tenant } from '@/server/request'
import { currentUser, photoAddress, urls } from '@/server/session'
import { settings } from '@/settings'
import { cardPath, codeScene } from './miniProgram'

const SharePoster = later(() => import('./SharePoster.vue'))

/** What a customer reads on a poster. */
export interface ShareWords {
  name: string
  /** A line below the name. */
  line?: string
  price?: string | number | null
  /** What it cost before. */
  before?: string | number | null
}

/** Something that staff send to their customers, who look at it in the maker's mini-program. */
export interface Shareable {
  id: string | number
  number: string
  words: ShareWords
  /** The address of its picture; empty when it has none. */
  picture: string
  /** It stands on white, as those of products do. */
  onWhite?: true
  /** The mini-program's page that shows it. */
  page: string
  /** What Android's notice says that the poster is for. */
  purpose?: string
  /** Where the business's server counts what is shared, if it does, and the parameter that tells it. */
  records?: { path: string; field: string; saysRefusal?: true }
}

export type Sharing = ReturnType<typeof sharing>

/**
 * The poster and the card of something. `prepare` asks for what they take, so that a tap finds it there; what hasn't come
 * is asked for again with the tap.
 */
export function sharing(
  { id, number, words, picture, onWhite, page, purpose, records }: Shareable,
  unwanted?: AbortSignal,
) {
  const staffId = currentUser()?.UserID ?? ''
  let whyNoCode = ''

  const code = once(async () => {
    const fields = { scene: codeScene(id, urls(), staffId), page, width: '100' }
    const reply = await maker.get<string>('/user/getAppletQRcode', fields, { unwanted })
    whyNoCode = reply.failure ? '网络异常！' : `获取页面二维码失败！${reply.ok ? '' : reply.message}`
    return reply.ok ? inlinePicture(reply.data) : undefined
  })
  const shownPicture = once(async () =>
    picture
      ? pictureIn(await tenant.get<string>('/Share/getImagetobase64', { strimageurl: picture }, { unwanted }))
      : undefined,
  )
  const thumbnail = once(async () => {
    const fields = { strimageurl: picture || photoAddress(''), templateHeight: 400, templateWidth: 500 }
    return pictureIn(await tenant.post<string>('/Share/CompressImageTobase64', fields, { unwanted }))
  })

  async function record() {
    if (!records) return
    const share = JSON.stringify({ billno: number, type: '微信' })
    const reply = await tenant.get(records.path, { [records.field]: share })
    if (records.saysRefusal && !reply.ok && !reply.failure) toast(reply.message)
  }

  async function showPoster(here: AppWindow, sharesAtOnce = false) {
    const isWanted = here.attention()
    const [leadsOn, shown] = await here.awaits(Promise.all([code(), shownPicture()]))
    // Replaced by a newer one, or somebody looks at something else by now.
    if (unwanted?.aborted || !isWanted()) return
    if (!leadsOn) return toast(whyNoCode)
    // Without it the poster would look as it is meant to.
    if (picture && !shown) toast('获取图片失败！')
    const poster = { words, code: leadsOn, picture: shown, onWhite, purpose, sharesAtOnce, onShare: record }
    await overlay(here, SharePoster, poster)
  }

  return {
    async prepare() {
      shownPicture()
      if (canShareCards()) thumbnail()
      if (!(await code()) && whyNoCode !== '网络异常！') toast(whyNoCode)
    },
    showPoster: (here: AppWindow) => showPoster(here),
    /** Sends a card to a chat; where there are none, the poster, whose code leads to the same page. */
    async share(here: AppWindow) {
      if (!canShareCards()) return showPoster(here, true)
      record()
      const isWanted = here.attention()
      const shown = await here.awaits(thumbnail())
      if (!isWanted()) return
      await shareCard(here, {
        title: words.name,
        description: '泽瑞科技！用“软件&培训”影响家居业终端管理',
        thumbnail: shown,
        path: cardPath(page, number, urls(), staffId),
        ...settings.miniProgram,
      })
    },
  }
}

function pictureIn(reply: Reply<string>) {
  const picture = reply.ok ? inlinePicture(reply.data) : undefined
  if (!picture && !reply.failure) toast('获取图片失败！')
  return picture
}

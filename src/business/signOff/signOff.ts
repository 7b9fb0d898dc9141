import { overlay } from '@/host/dialogs'
import { later } from '@/host/later'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { deviceStorage } from '@/phone/storage'
import { type Request, sayWhy, send, tenant } from '@/server/request'
import { currentUser } from '@/server/session'
import { type SignOffKind, signOffLink } from './link'

const SignOffCode = later(() => import('./SignOffCode.vue'))

/** What the sheet says of each kind: whose number it is, and what the customer is to do. */
const words: Record<SignOffKind, { label: string; word: string }> = {
  STKOUT: { label: '送货单', word: '请扫二维码确认收货' },
  SALE: { label: '售后单号', word: '扫码对本次售后评分' },
  SERVICE: { label: '服务记录号', word: '扫码对本次服务评分' },
}

/**
 * Shows a customer the code that they sign with. Without the server's token there is none: the next tap asks again.
 * Where it takes the business's consent too, both are asked for at once: nobody waits twice at a door.
 */
export async function showSignOffCode(
  here: AppWindow,
  kind: SignOffKind,
  number: string,
  consent?: { request: Request; lost: string },
) {
  const isWanted = here.attention()
  const [reply, agreed] = await here.awaits(
    Promise.all([
      tenant.get<{ strToken?: string | null } | null>('/query/GetServerToken'),
      consent && send(consent.request),
    ]),
  )
  if (!isWanted()) return
  if (agreed && !agreed.ok) return sayWhy(agreed, consent?.lost)
  if (reply.failure || (!reply.ok && reply.message)) return sayWhy(reply)
  const token = reply.ok && reply.data?.strToken
  if (!token) return toast('暂时无法生成二维码，请稍后再试')
  const link = signOffLink({
    kind,
    number,
    token,
    server: deviceStorage.get('serverurl') ?? '',
    userId: currentUser()?.UserID ?? '',
    time: new Date(),
  })
  await overlay(here, SignOffCode, { link, number, ...words[kind] })
}

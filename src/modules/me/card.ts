import { rowsIn } from '@/kit/values'
import { type Reply, tenant } from '@/server/request'
import { currentUser } from '@/server/session'
import Place from '~icons/ph/map-pin'
import Phone from '~icons/ph/phone'
import Chat from '~icons/ph/wechat-logo'

/** What a person's business card says, as far as this page shows it. */
export interface BusinessCard {
  staffName: string
  job: string
  StaffTel: string | null
  StaffQQ: string | null
  /** The person's store. */
  comname?: string | null
  ComAddress: string | null
  HeadPortrait: string | null
  fProfile: string | null
  /** The addresses of the card's pictures, joined by "|". */
  fImages: string | null
}

export interface CardReply {
  list: BusinessCard[] | null
}

/** How somebody is reached, each with its sign. */
export const cardLines = [
  { icon: Phone, field: 'StaffTel' },
  { icon: Chat, field: 'StaffQQ' },
  { icon: Place, field: 'ComAddress' },
] as const

export async function loadCard(unwanted: AbortSignal): Promise<Reply<BusinessCard | undefined>> {
  const fields = { strjobnum: currentUser()?.UserID }
  const reply = await tenant.get('/StaffData/AppletGetBusinessCard', fields, { unwanted })
  return reply.ok ? { ...reply, data: rowsIn<BusinessCard>(reply.data)[0] } : reply
}

/** What the phone knows of the person until their card has come. */
export function provisionalCard(): BusinessCard {
  const { UserName = '', UserJob = '', UserAdress = '', HeadPortrait = '' } = currentUser() ?? {}
  return {
    staffName: UserName,
    job: UserJob,
    StaffTel: '',
    StaffQQ: '',
    ComAddress: UserAdress,
    HeadPortrait,
    fProfile: '',
    fImages: '',
  }
}

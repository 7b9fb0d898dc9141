import { rowsIn } from '@/kit/values'
import { type Reply, tenant } from '@/server/request'
import { currentUser } from '@/server/session'

/** What a person's business card says, as far as this page shows it. */
export interface BusinessCard {
  staffName: string
  job: string
  StaffTel: string | null
  StaffQQ: string | null
  ComAddress: string | null
  HeadPortrait: string | null
  fProfile: string | null
  /** The addresses of the card's pictures, joined by "|". */
  fImages: string | null
}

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

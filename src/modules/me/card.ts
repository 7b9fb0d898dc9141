import { tenant } from '@/server/request'
import { currentUser } from '@/server/session'

/** What a person's business card says, as far as this page shows it. */
export interface BusinessCard {
  staffName: string
  job: string
  StaffTel: string
  StaffQQ: string
  ComAddress: string
  HeadPortrait: string
  fProfile: string
  /** The addresses of the card's pictures, joined by "|". */
  fImages: string
}

export const loadCard = () =>
  tenant.get<{ list?: BusinessCard[] }>('/StaffData/AppletGetBusinessCard', { strjobnum: currentUser()?.UserID })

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

import { openWindow } from '@/host/windows'
import { dial } from '@/phone/dialler'
import { openOutside } from '@/phone/updates'
import type { AboutMaker } from '@/settings'

interface Contact {
  label: string
  text: string
  /** What a tap does, where there is something to do. */
  does?: () => unknown
}

const leadsTo = (address: string | undefined) => (address ? () => openOutside(address) : undefined)

/** The ways to reach the app's maker, as far as they are known. */
export function contactsOf(about: AboutMaker): Contact[] {
  const { address = '', website = '', phone = '', chatAccount = '', mobile = '', registration = '' } = about
  const all: Contact[] = [
    { label: '地址', text: address, does: about.map ? () => openWindow('zerui2') : undefined },
    { label: '网址', text: website, does: () => openWindow('zerui') },
    { label: '电话', text: phone, does: () => dial(phone) },
    { label: 'Q Q', text: chatAccount, does: leadsTo(about.chat) },
    { label: '手机', text: [mobile, about.contactPerson].filter(Boolean).join(' '), does: () => dial(mobile) },
    { label: '备案号', text: registration, does: leadsTo(about.registry) },
  ]
  return all.filter(({ text }) => text)
}

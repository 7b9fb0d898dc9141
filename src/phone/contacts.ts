import { native, type Plugins } from './native'
import { openAppSettings } from './permissions'

/** Somebody from the phone's address book. */
export interface PhoneContact {
  name: string
  number: string
}

interface ContactPicker {
  select: (properties: ('name' | 'tel')[]) => Promise<{ name?: string[]; tel?: string[] }[]>
}
const picker = (navigator as { contacts?: ContactPicker }).contacts

/** Some browsers on phones give one contact at a time, and only what the person picks. */
export const hasContacts = !!(native ?? picker)

/** Lets the person pick a contact; nothing when they change their mind. */
export async function choosePhoneContact(): Promise<PhoneContact | undefined> {
  if (native) return chooseThrough(native.Contacts).catch(() => undefined)
  const [chosen] = (await picker?.select(['name', 'tel']).catch(() => undefined)) ?? []
  return chosen && { name: chosen.name?.[0] ?? '', number: chosen.tel?.[0] ?? '' }
}

async function chooseThrough(shell: Plugins['Contacts']) {
  if ((await shell.checkPermissions()).contacts === 'denied') return void openAppSettings()
  const { contacts } = await shell.requestPermissions()
  if (contacts !== 'granted' && contacts !== 'limited') return
  const picked = await Promise.race([shell.pickContact({ projection: { name: true, phones: true } }), comingBack()])
  return picked && { name: picked.contact.name?.display ?? '', number: picked.contact.phones?.[0]?.number ?? '' }
}

/** An address book that is left without a choice doesn't say so: the app is in front again then, or is touched. */
const comingBack = () =>
  new Promise<undefined>((back) => {
    // A choice arrives at the same moment and goes first.
    const end = () => setTimeout(back, 500)
    setTimeout(() => {
      for (const event of ['focus', 'pointerdown']) addEventListener(event, end, { capture: true, once: true })
    }, 1000)
  })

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
export const hasContacts = !!picker

/** Lets the person pick a contact; nothing when they change their mind. */
export async function choosePhoneContact(): Promise<PhoneContact | undefined> {
  const [chosen] = (await picker?.select(['name', 'tel']).catch(() => undefined)) ?? []
  return chosen && { name: chosen.name?.[0] ?? '', number: chosen.tel?.[0] ?? '' }
}

import { deviceStorage, storedRecord } from '@/phone/storage'

/** A customer who was looked at. */
export interface Recent {
  CustCode: string
  custtype: string
  CustName: string
  CustAddress: string
}

/** Those before the last hundred are let go: the phone has only so much room, and holds unsent work in it. */
const most = 100

/** The newest stands last. Other windows add theirs as well, so the list is read anew each time. */
export const remember = (customer: Recent) =>
  deviceStorage.set('recent', JSON.stringify([...(storedRecord<Recent[]>('recent') ?? []), customer].slice(-most)))

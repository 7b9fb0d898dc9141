import { deviceStorage, storedRecord } from '@/phone/storage'

/** A customer who was looked at. */
export interface Recent {
  CustCode: string
  custtype: string
  CustName: string
  CustAddress: string
}

/** The newest stands last. Other windows add theirs as well, so the list is read anew each time. */
export const remember = (customer: Recent) =>
  deviceStorage.set('recent', JSON.stringify([...(storedRecord<Recent[]>('recent') ?? []), customer]))

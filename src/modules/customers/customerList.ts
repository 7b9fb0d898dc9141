import { type Component, h } from 'vue'
import type { AppWindow } from '@/host/windows'
import type { ListDefinition } from '@/kit/list/definition'
import { temporaryStorage } from '@/phone/storage'
import CustomerList from './CustomerList.vue'
import type { Recent } from './recent'
import type { CustomerRow, Prospect } from './records'

/** A list of customers. Its cards lead with the person; `card` tells what stands below. */
export interface CustomerListDefinition<R extends CustomerRow & Partial<Prospect>, Sets extends string, Extras>
  extends ListDefinition<R, Sets, Extras> {
  /** By what code and kind somebody who was tapped is kept among those looked at last. */
  remembers?: (row: R, extras: Extras) => Pick<Recent, 'CustCode' | 'custtype'>
  /** The days since the last follow-up stand beside the name; a ring around them tells how long that is. */
  days?: 'shown' | 'ringed'
  /** So does how often they were received and followed up. */
  counts?: true
}

/** A whole screen from its definition. */
export const customerList =
  <R extends CustomerRow, Sets extends string, Extras>(
    definition: CustomerListDefinition<R, Sets, Extras>,
  ): Component =>
  () =>
    h(CustomerList as Component, { definition })

/** The tags were chosen for this list alone, and whoever opened it counts its customers. */
export function leavesNoTags({ opener }: AppWindow) {
  temporaryStorage.set('search_tags', '')
  opener?.call('refresh')
}

import { type Component, h } from 'vue'
import type { CustomerRecord } from '@/business/customer/records'
import type { AppWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import type { Field } from '@/kit/card/field'
import type { History } from '@/kit/history/look'
import CustomerHub from './CustomerHub.vue'
import type { Hub } from './hub'

export interface HubButton {
  text: string | ((hub: Hub) => string)
  icon?: Component
  does: Action<Hub>
}

/** One side of a customer: what is known, what has happened, or a component that gets `hub` and emits `changed`. */
export interface HubTab {
  text: string
  facts?: { heading: string; fields: Field<CustomerRecord>[] }[]
  history?: (hub: Hub) => History<unknown>
  card?: Component
  /** Buttons at the foot; the last one is the step that the person came for. */
  bar?: HubButton[]
  /** What there is to add, by the round button. */
  adds?: HubButton
}

export interface HubDefinition {
  title: (custtype: number) => string
  /** For each kind of customer. */
  tabs: Record<number, HubTab[]>
  /** Stands in the title bar in place of a tab, and is gone where the server refuses it. */
  aside?: { kind: number; tab: HubTab }
  /** Tells whoever lists the customer that something may have changed. */
  leaving: (here: AppWindow) => void
}

/** The page of one customer from its definition. */
export const customerHub =
  (definition: HubDefinition): Component =>
  () =>
    h(CustomerHub, { definition })

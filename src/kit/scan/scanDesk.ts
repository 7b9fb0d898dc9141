import { type Component, h } from 'vue'
import type { ScanDesk as Definition, DeskForm } from './definition'
import ScanDesk from './ScanDesk.vue'

/** A whole screen from its definition. */
export const scanDesk =
  <F extends DeskForm, Extras = Record<never, never>>(definition: Definition<F, Extras>): Component =>
  () =>
    h(ScanDesk as Component, { definition })

import { type Component, h } from 'vue'
import DocumentDetail from './DocumentDetail.vue'
import type { DetailDefinition, MasterDetail } from './definition'

/** A whole screen from its definition. */
export const documentDetail =
  <M, Reply = MasterDetail<M>>(definition: DetailDefinition<M, Reply>): Component =>
  () =>
    h(DocumentDetail as Component, { definition })

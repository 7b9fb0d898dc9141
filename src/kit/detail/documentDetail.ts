import { type Component, h } from 'vue'
import DocumentDetail from './DocumentDetail.vue'
import type { DetailDefinition, MasterDetail } from './definition'

/** A whole screen from its definition. */
export const documentDetail =
  <M, Reply = MasterDetail<M>, Extras = Record<string, string>>(
    definition: DetailDefinition<M, Reply, Extras>,
  ): Component =>
  () =>
    h(DocumentDetail, { definition: definition as never })

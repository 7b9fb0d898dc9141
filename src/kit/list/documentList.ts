import { type Component, h } from 'vue'
import DocumentList from './DocumentList.vue'
import type { ListDefinition } from './definition'

/** A whole screen from its definition. */
export const documentList =
  <R, Sets extends string = 'strtype', Extras = Record<string, unknown>>(
    definition: ListDefinition<R, Sets, Extras>,
  ): Component =>
  () =>
    h(DocumentList as Component, { definition })

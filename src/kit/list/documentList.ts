import { type Component, h } from 'vue'
import DocumentList from './DocumentList.vue'
import type { ListDefinition } from './definition'

/** A whole screen from its definition. */
export const documentList =
  <R, Sets extends string = 'strtype'>(definition: ListDefinition<R, Sets>): Component =>
  () =>
    h(DocumentList as Component, { definition })

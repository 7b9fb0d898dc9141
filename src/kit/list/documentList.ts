import { type Component, h } from 'vue'
import DocumentList from './DocumentList.vue'
import type { ListDefinition } from './definition'

/** A whole screen from its definition. */
export const documentList =
  <R, F = { strtype: string }, Counts extends string = string>(definition: ListDefinition<R, F, Counts>): Component =>
  () =>
    h(DocumentList, { definition: definition as never })

import { type Component, h } from 'vue'
import TagFilter from './TagFilter.vue'
import type { TagSource } from './tags'

export interface TagFilterDefinition extends TagSource {
  /** Where the list keeps its choice, among what lives as long as the app runs. */
  keptAs: string
  /** Nothing is marked at first, whatever the list had chosen. */
  beginsEmpty?: true
  /** As long as the list has chosen none, those are marked that the server says it has. */
  beginsOwned?: true
}

/** A whole screen from its definition. */
export const tagFilter =
  (definition: TagFilterDefinition): Component =>
  () =>
    h(TagFilter, { definition })

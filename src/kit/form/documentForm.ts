import { type Component, h } from 'vue'
import DocumentForm from './DocumentForm.vue'
import type { FormDefinition } from './definition'

/** A whole screen from its definition. */
export const documentForm =
  <F, Extras = Record<never, never>, Loaded = undefined>(definition: FormDefinition<F, Extras, Loaded>): Component =>
  () =>
    h(DocumentForm, { definition: definition as never })

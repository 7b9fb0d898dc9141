import { defineComponent, h } from 'vue'
import type { Desk } from './desk'
import OrderWizard from './OrderWizard.vue'

/** The page of a desk, which is set up anew each time it opens. */
export const wizardOf = (deskOf: () => Desk) =>
  defineComponent(() => {
    const desk = deskOf()
    return () => h(OrderWizard, { desk })
  })

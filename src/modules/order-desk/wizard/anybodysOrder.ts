import { defineComponent, h } from 'vue'
import { anybodysDesk } from './desk'
import OrderWizard from './OrderWizard.vue'

/** An order for whoever stands at the desk. */
export default defineComponent(() => {
  const desk = anybodysDesk()
  return () => h(OrderWizard, { desk })
})

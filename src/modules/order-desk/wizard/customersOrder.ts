import { defineComponent, h } from 'vue'
import { useWindow } from '@/host/windows'
import { customersDesk } from './desk'
import OrderWizard from './OrderWizard.vue'

/** An order for a customer whose page or card was open. */
export default defineComponent(() => {
  const desk = customersDesk(useWindow<'order_create_mui1'>().extras.userInfo)
  return () => h(OrderWizard, { desk })
})

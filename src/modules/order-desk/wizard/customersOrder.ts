import { useWindow } from '@/host/windows'
import { customersDesk } from './desk'
import { wizardOf } from './wizardOf'

/** An order for a customer whose page or card was open. */
export default wizardOf(() => customersDesk(useWindow<'order_create_mui1'>().extras.userInfo))

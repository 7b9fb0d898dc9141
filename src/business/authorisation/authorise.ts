import { overlay } from '@/host/dialogs'
import { later } from '@/host/later'
import type { AppWindow } from '@/host/windows'
import type { DiscountRequest } from './discountRequest'

const DiscountDialog = later(() => import('./DiscountDialog.vue'))

/**
 * Has a discount granted by somebody who may. With a valid code, `again` does what was refused once more, now with the
 * discount check switched off, and tells whether it is done; answers the same. Until then the dialog stays, unless the
 * person gives up.
 */
export const authoriseDiscount = async (here: AppWindow, request: DiscountRequest, again: () => Promise<boolean>) =>
  (await overlay<boolean>(here, DiscountDialog, { request, again })) === true

import { bringForward, callWindow, openWindow } from '@/host/windows'

/** What pays an order is written from the list of orders, and changed from the order: each shows what has become of it. */
export function showPaid(SO: string, isNew: boolean) {
  if (isNew) {
    if (bringForward('order')) callWindow('order', 'refresh')
    else openWindow('order')
  } else if (bringForward('order_details')) callWindow('order_details', 'refresh')
  else openWindow('order_details', { socode: SO })
}

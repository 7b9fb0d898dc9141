import type { OrderHeader } from '@/business/order/records'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import type { Action } from '@/kit/action/action'
import { loadedAnew, type PictureSlots, type Slot } from '@/kit/pictures/slots'
import { isTrue } from '@/kit/values'
import { checkRight } from '@/server/rights'
import { photoFolder } from '@/server/session'
import type { Order } from './order'

/** A locked order takes another main picture from those who may change such pictures. */
async function mayDespiteLock({ master }: Order, here: AppWindow) {
  if (!isTrue(master.IfApprove)) return true
  const isForbidden = (await here.awaits(checkRight('M04I00I44', 'frmOrder'))) === 'refused'
  if (isForbidden) toast('客户订单已经锁定不能修改！！！')
  return !isForbidden
}

const mayReplaceMain: Action<Order> = [
  { stop: ({ master }) => isTrue(master.FAcc) && '客户订单已经财务核准不能修改！！！' },
  { does: mayDespiteLock },
  { guard: 1000 },
  {
    right: 'M04I00I02',
    form: 'frmOrder',
    refused: '没有[上传订单图片]的权限,请联系管理员',
  },
]

type PictureField = Extract<keyof OrderHeader, `fOrderImage${number}`>

const furtherPicture = (slot: number, field: PictureField): Slot<Order> => ({
  shows: ({ master }) => master[field] && loadedAnew(master[field]),
  fill: {
    route: { record: '/Order/fOrderUpLoadImage', number: 'strSONo' },
    slot,
    allowed: [
      { guard: 1000 },
      {
        ask: ({ number, master }) => ({
          path: '/Order/forderImageEdit',
          fields: { strSo: number, forderImageaddress: master[field] },
        }),
      },
    ],
  },
})

/** The signed order, and what belongs to it. */
export const pictures: PictureSlots<Order> = {
  caption: '订单图片',
  subject: '客户订单',
  number: ({ number }) => number,
  slots: [
    {
      name: '签字订单',
      shows({ reply }) {
        const name = reply.billnopic?.[0]?.PicName
        return name && loadedAnew(`${photoFolder()}${name}`)
      },
      fill: { route: { upload: '/upfileload/UploadBillImg' }, allowed: mayReplaceMain },
    },
    furtherPicture(1, 'fOrderImage1'),
    furtherPicture(2, 'fOrderImage2'),
    furtherPicture(3, 'fOrderImage3'),
    furtherPicture(4, 'fOrderImage4'),
    furtherPicture(5, 'fOrderImage5'),
    furtherPicture(6, 'fOrderImage6'),
  ],
}

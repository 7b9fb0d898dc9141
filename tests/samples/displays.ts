/*
 * Opens the windows for display applications: the detail with a number looked up in the demo, the
 * forms with fixed values. The product line is written out by hand and doesn't follow the demo's
 * products.
 */
import { displayApplication } from '../../demo/tenant/purchasing/display-applications.ts'
import { newest, type Samples } from './sample.ts'

const line = {
  ffgcode: 'MJ-SF2380',
  ffgName: '云朵三人布艺沙发',
  ffgdesc: '2380×960×820',
  fBrandCode: '慕居',
  frmTypeName: '棉麻',
  fClrCode: 'MH',
  fClrName: '米灰',
  fPic: null,
  fStdUp: 6980,
  fQty: 1,
  fdz: 0,
  fRemark: null,
}

export const samples: Samples = {
  DisplayApplication_detail: (business) => [{ strStkOutNo: newest(displayApplication, business) }],
  DisplayApplication_add: () => [{ hqj_li: 1 }],
  // The code is read from the line itself, so `goodId` and `productInfo.ffgcode` are both
  // MJ-SF2380 and can't drift apart.
  DisplayApplicationFormmodify: () => [{ productInfo: line, goodId: line.ffgcode, fromTo: 3 }],
}

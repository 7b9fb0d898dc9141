import { productPicture } from './picture'
import type { ProductRecord } from './records'

/**
 * One piece of a chosen product, as a new line of whichever document asked for it: in the spellings of all of them, and
 * with all else that is known about the product.
 */
export function pickedLine(product: ProductRecord, price: number) {
  const { ffgcode, ffgName, ffgDesc, fBrandCode, fClrCode, fclrName, fRemark, fPic } = product
  return {
    Ffgcode: ffgcode,
    FfgName: ffgName,
    FfgDesc: ffgDesc,
    fbrandCode: fBrandCode,
    FClrCode: fClrCode,
    updatefClrCode: fClrCode,
    FClrName: fclrName,
    fClrName: fclrName,
    // What ends in 3 stays as it is when somebody changes the line.
    FStdUp: price,
    fStdUp3: price,
    FOrderUp: price,
    fOrderUp: price,
    fOrderUp3: price,
    famount: price,
    fAmount3: price,
    fOrigStdUp: price,
    forigPchsUP: 0,
    FgDiscount: 100,
    fgDiscount: 100,
    fgdiscount3: 100,
    fgDiscount3: 100,
    FQty: 1,
    fqty: 1,
    fqty3: 1,
    fQty3: 1,
    fCSSendQty: 1,
    fSendQty: 1,
    fSendNgQty: 0,
    fErrQty: 0,
    FRemark: fRemark,
    ffgCust: '',
    customization: '',
    FTJ: 0,
    fTJ: 0,
    fTJ3: 0,
    FZP: 0,
    fZP: 0,
    fZP3: 0,
    FDZ: 0,
    fDZ: 0,
    fDZ3: 0,
    AStatus: false,
    BStatus: false,
    DStatus: false,
    status: [] as string[],
    /** Newly added. */
    Jx_hqj_delete: 1,
    fID: 0,
    fid: 0,
    img: productPicture(fPic),
    ischecked: true,
    ...product,
  }
}
export type PickedLine = ReturnType<typeof pickedLine>

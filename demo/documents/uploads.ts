import { randomUUID } from 'node:crypto'
import type { Business } from '../business/business.ts'
import { products } from '../business/products.ts'
import { type Endpoint, Misuse, ok, refused, type UploadedFile, upload } from '../http/endpoints.ts'
import type { DocumentKind } from './kind.ts'
import { filePicture } from './pictures.ts'

/** Where the app sends pictures. The answer is the address under which each can be seen from then on. */
// biome-ignore lint/suspicious/noExplicitAny: each kind has rows of its own type
export function uploadEndpoints(kinds: DocumentKind<any>[], business: Business): Endpoint[] {
  const store = ({ type, content }: UploadedFile) => {
    if (!type.startsWith('image/')) throw new Misuse(`a file of type "${type}" is no picture`)
    const name = `${randomUUID()}.${type === 'image/png' ? 'png' : 'jpg'}`
    business.uploads.set(name, { type, content })
    return `http://${business.address}/upload/${name}`
  }

  const only = (files: UploadedFile[]): UploadedFile => {
    const [file] = files
    if (!file || files.length > 1) throw new Misuse(`${files.length} files instead of one`)
    return file
  }

  /** Into the document that bears the number, whatever its kind. */
  const file = (number: string, address: string, place?: { folder: string; no: number }) =>
    filePicture(kinds, business, number, address, place)
      ? ok(address, '上传成功')
      : refused(`单据[${number}]不存在，图片没有保存！`)

  return [
    /** Pictures of a form, answered by the area they were added to: parts Images0 and Images1 give "Images". */
    upload('/upfileload/UploadImg3', [], (files) => {
      const areas: Record<string, string[]> = {}
      for (const one of files) {
        const address = store(one)
        // Some forms have house pictures in numbered areas, HouseImages1 to HouseImages8, with the running number behind.
        // HouseImages12 can also be the twelfth of a form that has one such area: each finds it under its own name.
        const areasOf = [/^\D+/, /^HouseImages[1-8](?=\d)/].flatMap((name) => name.exec(one.name)?.[0] ?? [])
        for (const area of areasOf) areas[area] = [...(areas[area] ?? []), address]
      }
      return ok(Object.fromEntries(Object.entries(areas).map(([area, addresses]) => [area, addresses.join('|')])))
    }),
    upload('/upfileload/UploadImg2', [], (files) => ok(files.map(store).join('|'))),
    upload('/upfileload/UploadBillImg', [], (files) => {
      const picture = only(files)
      return file(picture.name, store(picture))
    }),
    upload(
      '/upfileload/UploadImgbyImageNamePathName',
      ['strPathName', 'strImageName', 'strImageno', 'strtype'],
      (files, { strPathName, strImageName, strImageno }) =>
        file(strImageName, store(only(files)), { folder: strPathName, no: Number(strImageno) }),
    ),
    upload('/upfileload/UploadProductImg', [], (files) => {
      const { name, type, content } = only(files)
      const product = business.find(products, name)
      if (!product) return refused(`产品[${name}]不存在！`)
      product.picture = product.id
      business.photos.set(product.id, { type, content })
      return ok(`http://${business.address}/photo/${product.id}.jpg`, '上传成功')
    }),
  ]
}

import { onLeave, useWindow } from '@/host/windows'
import { choosePhotoSource, type PhotoRequest } from '@/phone/photoSource'

/** Lets people add photos to a form. Each has an address that shows it until the form is left. */
export function usePhotos() {
  const here = useWindow()
  const addresses: string[] = []
  onLeave(() => addresses.forEach(URL.revokeObjectURL))
  return async (request: PhotoRequest) => {
    const photos = await choosePhotoSource(here, { ...request, title: '上传图片', chooserOnIOS: true })
    return photos.map(({ taken, compressed }) => {
      const address = URL.createObjectURL(taken)
      addresses.push(address)
      return { address, compressed }
    })
  }
}

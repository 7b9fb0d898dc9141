/*
 * Turns a picture's address into base64 text. Both endpoints go through `asText`, which asks
 * `pictureAt` for the picture and refuses when it finds none, be it for a foreign host, another
 * folder or an unknown name.
 */
import type { Business } from '../../business/business.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'
import { photoNamed } from '../../photos.ts'

/** Pictures as text, for posters: a page can't draw those of another server. */
export function endpoints(business: Business): Endpoint[] {
  /** Reads the business's own pictures and no others. */
  function pictureAt(address: string) {
    const { host, pathname } = new URL(address)
    // `/photo/chair.jpg` splits into an empty part, `photo` and `chair.jpg`; further parts are
    // ignored, and a missing name becomes empty.
    const [, folder, name = ''] = pathname.split('/')
    if (host !== business.address) return
    if (folder === 'photo') return photoNamed(business, decodeURIComponent(name).replace(/\.jpg$/, ''))
    return folder === 'upload' ? business.uploads.get(name) : undefined
  }
  const asText = (address: string) => {
    const picture = pictureAt(address)
    return picture ? ok(picture.content.toString('base64')) : refused('图片不存在！')
  }
  return [
    get('/Share/getImagetobase64', ['strimageurl'], ({ strimageurl }) => asText(strimageurl)),
    post('/Share/CompressImageTobase64', ['strimageurl', 'templateHeight', 'templateWidth'], ({ strimageurl }) =>
      asText(strimageurl),
    ),
  ]
}

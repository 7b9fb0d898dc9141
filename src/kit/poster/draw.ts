import { contentAt } from '@/phone/http'
import { getUid } from '../pictures/slots'
import { inlinePicture } from './inlinePicture'

/** Browsers draw pictures of another server only where it lets them. */
const pictureAt = async (address: string) => inlinePicture(await contentAt(address)) ?? false

/** A browser hides how a text is cut after so many lines: drawn without it, the text would end without its "…". */
function keepLineLimit(copy: Node) {
  if (copy instanceof HTMLElement && !['', 'none'].includes(copy.style.webkitLineClamp))
    copy.style.display = '-webkit-box'
}

/** Draws a part of the page as a picture, twice as large as it stands there, so that it stays sharp on every phone. */
export async function drawPicture(element: HTMLElement): Promise<File | undefined> {
  try {
    const { domToBlob } = await import('modern-screenshot')
    const drawn = await domToBlob(element, {
      scale: 2,
      font: false,
      onCloneEachNode: keepLineLimit,
      fetchFn: pictureAt,
    })
    return new File([drawn], `${getUid()}.png`, { type: 'image/png' })
  } catch (error) {
    console.warn('A poster could not be drawn.', error)
    return undefined
  }
}

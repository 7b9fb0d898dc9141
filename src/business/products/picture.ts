import { pictureNamed } from '@/kit/pictures/slots'
import { textOf } from '@/kit/values'

/** A product's picture by its name, into which blanks may have slipped. */
export const productPicture = (name: string | null | undefined) => pictureNamed(textOf(name).replace(/\s/g, ''))

import { pictureNamed } from '../pictures/slots'
import { textOf } from '../values'

/** A product's picture by its name, into which blanks may have slipped. */
export const productPicture = (name: string | null | undefined) => pictureNamed(textOf(name).replace(/\s/g, ''))

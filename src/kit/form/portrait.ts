import type { InjectionKey, Ref } from 'vue'
import type { Attachments, PictureAreas } from '../pictures/attachments'

/** Where a row with a picture finds the pictures of its form. */
export const portraitKey: InjectionKey<{ pictures: PictureAreas; attachments: Ref<Attachments> }> = Symbol('portrait')

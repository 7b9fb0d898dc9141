import type { InjectionKey, Ref } from 'vue'
import type { Attachments, PictureAreas } from '../pictures/attachments'

/** Where rows that hold pictures find those of their form. */
export const formPictures: InjectionKey<{ pictures: PictureAreas; attachments: Ref<Attachments> }> = Symbol('pictures')

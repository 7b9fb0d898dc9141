import { overlay } from '@/host/dialogs'
import { later } from '@/host/later'
import type { AppWindow } from '@/host/windows'

const PicturePreview = later(() => import('./PicturePreview.vue'))

/** Shows pictures at full size over the window's page, beginning with one of them. */
export const showPictures = (here: AppWindow, pictures: string[], at = 0) =>
  overlay(here, PicturePreview, { pictures, at })

import { defineAsyncComponent } from 'vue'
import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'

const PicturePreview = defineAsyncComponent(() => import('./PicturePreview.vue'))

/** Shows pictures at full size over the window's page, beginning with one of them. */
export const showPictures = (here: AppWindow, pictures: string[], at = 0) =>
  overlay(here, PicturePreview, { pictures, at })

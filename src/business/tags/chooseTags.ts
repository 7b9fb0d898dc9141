import { overlay } from '@/host/dialogs'
import type { AppWindow } from '@/host/windows'
import TagSheet from './TagSheet.vue'
import type { Tag, TagSource } from './tags'

interface Choosing<Answer> {
  title: string
  from: TagSource
  /** The codes that are marked at first; those that the server says somebody has when not given. */
  marked?: string[]
  /** What comes of the chosen tags, in the order of the screen; the sheet stays as long as nothing does. */
  accept: (tags: Tag[]) => Answer
}

/** Lays all tags over a page, and answers what came of those that were chosen; nothing when it was left. */
export const chooseTags = <Answer>(here: AppWindow, choosing: Choosing<Answer>) =>
  overlay<Awaited<Answer>>(here, TagSheet, choosing)

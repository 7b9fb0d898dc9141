import { type Component, markRaw } from 'vue'
import { toast } from './toast'
import type { LoadPage, WindowId, WindowRegister } from './windows'

let register: WindowRegister = {}
/** The pages that are at hand. A browser that is asked for one again answers only after its next frame. */
const pages = new Map<string, Component>()

export function registerWindows(all: WindowRegister) {
  register = all
  pages.clear()
}

export const registeredWindows = () => Object.keys(register) as WindowId[]

/** The page of a window that can open at once. */
export const pageAtHand = (id: string) => pages.get(id)

export const sayNotLoaded = () => toast('页面加载失败，请检查网络后重试')

async function fetchPage(id: string, load: LoadPage) {
  const loaded = await load()
  const page = markRaw('default' in loaded ? (loaded.default as Component) : loaded)
  pages.set(id, page)
  return page
}

export async function loadPage(id: string): Promise<Component | undefined> {
  const load = (register as Record<string, LoadPage>)[id]
  if (!load) {
    toast('该功能尚未开放，敬请期待')
    return
  }
  try {
    return await fetchPage(id, load)
  } catch (error) {
    console.warn(`The page of window ${id} could not be loaded.`, error)
    sayNotLoaded()
  }
}

/** Has a window's page at hand by the time that somebody asks for it; one that can't be loaded says so only then. */
export async function prepareWindow(id: WindowId) {
  const load = register[id]
  return pages.get(id) ?? (load && fetchPage(id, load).catch(() => undefined))
}

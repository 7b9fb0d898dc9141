import { relative, sep } from 'node:path'
import type { Plugin } from 'vite'

/**
 * Imports run one way: modules → business → kit → server and phone → host. The kit knows no customer and no order; what
 * several areas of the business share lies in `business`. Anyone may read the settings.
 */
const mayImport: Record<string, string[]> = {
  host: [],
  phone: ['host'],
  server: ['phone', 'host'],
  kit: ['server', 'phone', 'host'],
  business: ['kit', 'server', 'phone', 'host'],
  modules: ['business', 'kit', 'server', 'phone', 'host'],
  app: ['modules', 'business', 'kit', 'server', 'phone', 'host'],
}

/** What is wrong with an import, as a sentence; nothing when it is fine. Paths are relative to src. */
export function importFault(from: string, to: string): string | undefined {
  const [layer = '', area] = from.split('/')
  const [target = '', targetArea] = to.split('/')
  if (!(layer in mayImport) || !(target in mayImport)) return
  if (layer === 'modules' && target === 'modules')
    return area === targetArea
      ? undefined
      : `${from} imports ${to}: a module opens another module's windows by id, and what they share moves to business or kit.`
  if (layer === target || mayImport[layer]?.includes(target)) return
  return `${from} imports ${to}: ${layer} may import ${mayImport[layer]?.join(', ') || 'nothing of the app'}.`
}

/** Refuses, while building, an import against the direction of the layers. */
export function layers(src: string): Plugin {
  const inSrc = (id: string) => {
    const path = relative(src, id.split('?')[0] ?? id)
      .split(sep)
      .join('/')
    return path.startsWith('..') ? undefined : path
  }
  return {
    name: 'layers',
    enforce: 'pre',
    async resolveId(source, importer, options) {
      const from = importer && inSrc(importer)
      if (!from || source.startsWith('\0')) return
      const resolved = await this.resolve(source, importer, { ...options, skipSelf: true })
      const to = resolved && inSrc(resolved.id)
      const fault = to && importFault(from, to)
      if (fault) this.error(fault)
      return resolved
    },
  }
}

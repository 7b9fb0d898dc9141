import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Plugin } from 'vite'

const kebab = (name: string) => name.replace(/\B([A-Z])/g, '-$1').toLowerCase()

/** The few glyphs that Vant's components draw themselves, taken from the app's own icon set. */
const glyphs: Record<string, string> = {
  success: 'check-bold',
  cross: 'x',
  clear: 'x-circle-fill',
  arrow: 'caret-right',
  'arrow-left': 'caret-left',
  'arrow-down': 'caret-down',
  'arrow-up': 'caret-up',
  photograph: 'camera-plus',
  'photo-fail': 'image-broken',
  photo: 'image',
  plus: 'plus',
  minus: 'minus',
}

function ownIcons() {
  const set = JSON.parse(readFileSync(createRequire(import.meta.url).resolve('@iconify-json/ph/icons.json'), 'utf8'))
  const mask = (icon: string) =>
    `url("data:image/svg+xml,${encodeURIComponent(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${set.icons[icon].body}</svg>`,
    )}")`
  const rules = Object.entries(glyphs).map(([name, icon]) => `.van-icon-${name}::before{--glyph:${mask(icon)}}`)
  return `.van-icon::before{content:'';display:block;width:1em;height:1em;background:currentColor;mask:var(--glyph) center/contain no-repeat}${rules.join('')}`
}

/**
 * Brings a Vant component's own styles along with it: `import { Dialog } from 'vant'` is all that a screen writes.
 * Vant's icon font stays out; the app draws those icons from its own set.
 */
export function vantStyles(): Plugin {
  return {
    name: 'vant-styles',
    enforce: 'pre',
    load(id) {
      if (!/vant\/es\/icon\/index\.css/.test(id)) return
      const css = readFileSync(id.split('?')[0] ?? id, 'utf8')
      const plain = css.replace(/@font-face\{[^}]*\}/g, '').replace(/\.van-icon-[\w-]+:before\{[^}]*\}/g, '')
      return plain + ownIcons()
    },
    transform: {
      order: 'post',
      handler(code, id) {
        if (id.includes('node_modules') || !/\.(vue|ts)(\?|$)/.test(id)) return
        const names = [...code.matchAll(/import \{([^}]*)\} from ["']vant["']/g)]
          .flatMap(([, list = '']) => list.split(','))
          .map((name) => name.trim().split(' as ')[0]?.trim() ?? '')
          .filter((name) => /^[A-Z]/.test(name))
        if (!names.length) return
        const styles = [...new Set(names)].map((name) => `import 'vant/es/${kebab(name)}/style/index';`)
        return { code: `${styles.join('')}${code}`, map: null }
      },
    },
  }
}

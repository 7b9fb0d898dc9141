import { version } from '../../package.json'

export type Platform = 'android' | 'ios' | 'browser'

/** The app's own version, which the maker's server may outrun. */
export const appVersion = version.split('.').slice(0, 2).join('.')

const agent = navigator.userAgent
/** iPads call themselves Macs, but no Mac has a touch screen. */
const isApple = /iPhone|iPad|iPod/.test(agent) || (/Macintosh/.test(agent) && navigator.maxTouchPoints > 1)

export const platform: Platform = isApple ? 'ios' : /Android/.test(agent) ? 'android' : 'browser'
export const isIOS = platform === 'ios'

/** The model as the phone names it; a browser knows only the family. */
export const phoneModel = () => /iPhone|iPad|iPod/.exec(agent)?.[0] ?? platform

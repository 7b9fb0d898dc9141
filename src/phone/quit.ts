import { toast } from '@/host/toast'
import { native } from './native'

/** Ends the app. A browser lets a page close only what it opened itself. */
export function quitApp() {
  if (native) return void native.App.exitApp()
  window.close()
  setTimeout(() => toast('浏览器不允许应用自行退出，请直接关闭此页面'), 300)
}

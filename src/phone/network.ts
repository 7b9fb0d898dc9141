import type { ConnectionStatus } from '@capacitor/network'
import { toast } from '@/host/toast'
import { type AppWindow, onLeave } from '@/host/windows'
import { isIOS } from './device'
import { native } from './native'

interface Connection extends EventTarget {
  type?: 'wifi' | 'ethernet' | 'cellular' | 'none' | string
}

/** An iPhone tells its pages nothing of this, only the shell around them. */
const shell = isIOS ? native?.Network : undefined
const connection = shell ? (new EventTarget() as Connection) : (navigator as { connection?: Connection }).connection
const hear = ({ connectionType }: ConnectionStatus) => {
  if (connection) connection.type = connectionType
}
const known = shell?.getStatus().then(hear)
shell?.addListener('networkStatusChange', (status) => {
  hear(status)
  connection?.dispatchEvent(new Event('change'))
})

/** How the phone is connected. A browser on a desk often tells no more than whether it is. */
function connectionType(): 'wifi' | 'mobile' | 'none' {
  if (!navigator.onLine || connection?.type === 'none') return 'none'
  return connection?.type === 'cellular' ? 'mobile' : 'wifi'
}

/** On the way from Wi-Fi to mobile data a phone has neither for a moment. */
const longestGap = 3000

/** Loads a window anew, in its own way where it has one, when the phone changes its network; without one it closes. */
export function reloadOnNetChange(here: AppWindow) {
  const words = { wifi: '切换到wifi!', mobile: '切换到4G网络!', none: '无网络!' }
  let last = connectionType()
  known?.then(() => {
    last = connectionType()
  })
  let gap: ReturnType<typeof setTimeout> | undefined
  const follow = () => {
    clearTimeout(gap)
    if (connectionType() === 'none') gap = setTimeout(act, longestGap)
    else act()
  }
  function act() {
    const now = connectionType()
    if (now === last) return
    last = now
    toast(words[now])
    if (now === 'none') here.leave()
    // What somebody is filling in would be lost with the page.
    else if (!here.wouldLose) here.run('refresh', [])
  }
  const targets: [EventTarget, string][] = [
    [window, 'online'],
    [window, 'offline'],
  ]
  if (connection) targets.push([connection, 'change'])
  for (const [target, event] of targets) target.addEventListener(event, follow)
  onLeave(() => {
    clearTimeout(gap)
    for (const [target, event] of targets) target.removeEventListener(event, follow)
  })
}

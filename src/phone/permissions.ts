import { showNotice } from '@/host/notice'
import { toast } from '@/host/toast'
import { platform } from './device'
import { native } from './native'

const titles = {
  camera: '拍照权限使用说明',
  storage: '存储权限使用说明',
  phone: '电话权限使用说明',
}
export type Permission = keyof typeof titles

/** A browser knows of a few permissions only; the others count as undecided. The installed app needs none of those. */
async function stateOf(permission: Permission): Promise<string> {
  if (native) return permission === 'camera' ? (await native.Permissions.checkPermissions()).camera : 'granted'
  try {
    return (await navigator.permissions.query({ name: permission as PermissionName })).state
  } catch {
    return 'prompt'
  }
}

/**
 * Android's phones ask for a permission when it is needed. As long as nobody has decided on it, this says what it is for;
 * what needs the permission starts at once and waits for nothing.
 */
export async function showPermissionNotice(permission: Permission, purpose: string) {
  if (platform !== 'android') return
  if ((await stateOf(permission)) === 'prompt') showNotice({ title: titles[permission], text: purpose })
}

/**
 * Whether the person forbade the app something that it has just tried to use. Android tells a refusal only as a question
 * that is still open.
 */
export async function isForbidden(permission: Permission) {
  const state = await stateOf(permission)
  return native ? state !== 'granted' : state === 'denied'
}

/** Leads to the app's own page in the phone's settings; a browser doesn't open its own and is told about in words. */
export function openAppSettings() {
  if (native) native.NativeSettings.open({ optionAndroid: 'application_details', optionIOS: 'app' })
  else toast('请在浏览器的网站设置中允许使用相机')
}

/** Leads to where the phone's location is switched on. */
export const openLocationSettings = () =>
  void native?.NativeSettings.open({ optionAndroid: 'location', optionIOS: 'app' })

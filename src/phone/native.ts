import type { AppPlugin } from '@capacitor/app'
import type { CapacitorHttp, PermissionState } from '@capacitor/core'
import type { NetworkPlugin } from '@capacitor/network'
import type { ContactsPlugin } from '@capacitor-community/contacts'
import type { MediaPlugin } from '@capacitor-community/media'
import type { CapacitorWechatPlugin } from '@capgo/capacitor-wechat'
import type { Device } from './nearby'

/** Finds, pairs and feeds label printers. */
interface PrinterPlugin {
  isOn(): Promise<{ on: boolean }>
  switchOn(): Promise<{ on: boolean }>
  search(): Promise<void>
  endSearch(): Promise<void>
  addListener(event: 'found', hears: (device: Device) => void): Listener
  addListener(event: 'searched', hears: (end: { code?: string }) => void): Listener
  pair(device: { address: string }): Promise<void>
  state(device: { address: string }): Promise<Device>
  /** The bytes are written as base64. */
  print(job: { address: string; bytes: string }): Promise<void>
}
interface Listener {
  remove(): Promise<void>
}

/** What the shell of the installed app can do for its page. */
export interface Plugins {
  App: AppPlugin
  CapacitorHttp: typeof CapacitorHttp
  CapacitorWechat: CapacitorWechatPlugin
  Contacts: ContactsPlugin
  Media: MediaPlugin
  NativeSettings: {
    open(page: { optionAndroid: 'application_details' | 'location'; optionIOS: 'app' }): Promise<unknown>
  }
  Network: NetworkPlugin
  /** Written for this app, in `android/`; iPhones lack it and what follows. */
  Permissions: { checkPermissions(): Promise<{ camera: PermissionState }> }
  Printer: PrinterPlugin
  /** A picture is written as base64. */
  Share: { share(what: { content: string; type: string }): Promise<void> }
  Update: { install(offered: { address: string }): Promise<void>; cancel(): Promise<void> }
}

/** The shell stands beside the page before any of its scripts runs; a browser has none. */
export const native = (globalThis as { Capacitor?: { Plugins: Plugins } }).Capacitor?.Plugins

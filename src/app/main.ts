import '@/kit/look/tokens.css'
import '@/kit/look/base.css'
import { createApp } from 'vue'
import { applyHomeBar } from '@/business/homeBar'
import { askBeforeLosing, listenToBack } from '@/host/back'
import { listenToKeys } from '@/host/keys'
import { registerWindows } from '@/host/pages'
import { listenToTaps } from '@/host/taps'
import { listenToTabs, openWindow, type WindowRegister } from '@/host/windows'
import { renewSessionBy } from '@/server/renewal'
import { settings } from '@/settings'
import App from './App.vue'
import './shell'

const modules = import.meta.glob<WindowRegister>('../modules/*/windows.ts', { eager: true, import: 'default' })
registerWindows(Object.assign({}, ...Object.values(modules)))
applyHomeBar()
listenToBack()
listenToKeys()
listenToTaps()
listenToTabs()
askBeforeLosing()
renewSessionBy(async () => (await import('@/modules/sign-in/signInAgain')).signInAgain())
openWindow('login')
document.title = settings.appName
createApp(App).mount('#app')

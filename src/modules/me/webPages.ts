import { h } from 'vue'
import { settings } from '@/settings'
import WebPage from './WebPage.vue'

const webPage =
  (title: string, address = '') =>
  () =>
    h(WebPage, { title, address })

export const privacyPolicy = webPage('隐私政策', settings.privacyPolicy)
export const serviceAgreement = webPage('服务协议', settings.serviceAgreement)
export const website = webPage(settings.companyName, settings.about.website)
export const map = webPage('公司地址', settings.about.map)

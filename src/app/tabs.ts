import type { Component } from 'vue'
import Home from '~icons/ph/house-simple'
import HomeChosen from '~icons/ph/house-simple-fill'
import Face from '~icons/ph/scan-smiley'
import Work from '~icons/ph/squares-four'
import WorkChosen from '~icons/ph/squares-four-fill'
import Me from '~icons/ph/user-circle'
import MeChosen from '~icons/ph/user-circle-fill'
import Customers from '~icons/ph/users'
import CustomersChosen from '~icons/ph/users-fill'

/** The five tabs of the main frame, by their windows. */
export const tabs = {
  index: { label: '首页', icon: Home, chosen: HomeChosen },
  customer: { label: '客户', icon: Customers, chosen: CustomersChosen },
  face: { label: '', icon: Face, chosen: Face },
  work: { label: '工作', icon: Work, chosen: WorkChosen },
  center: { label: '我的', icon: Me, chosen: MeChosen },
} satisfies Record<string, { label: string; icon: Component; chosen: Component }>

export type TabId = keyof typeof tabs
/** The tab that a window shows, if it shows one; that for faces has two views. */
export const tabOf = (id: string): TabId | undefined =>
  id === 'face_tow' ? 'face' : id in tabs ? (id as TabId) : undefined

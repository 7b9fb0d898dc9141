/*
 * Registers the colour list under its set name; every business makes its own array at the first
 * request, so changes in one don't reach another.
 */
import { records } from './business.ts'

export interface Colour {
  id: string
  name: string
}

export const colours = records<Colour>('colours', () => [
  { id: 'MH', name: '米灰' },
  { id: 'WL', name: '雾蓝' },
  { id: 'JT', name: '焦糖' },
  { id: 'SH', name: '深灰' },
  { id: 'ML', name: '墨绿' },
  { id: 'XR', name: '杏仁' },
  { id: 'BS', name: '白色' },
  { id: 'NB', name: '暖白' },
  { id: 'YD', name: '鱼肚白' },
  { id: 'YH', name: '岩灰' },
  { id: 'BX', name: '白橡' },
  { id: 'YM', name: '原木' },
  { id: 'HT', name: '胡桃' },
  { id: 'SS', name: '双色' },
])

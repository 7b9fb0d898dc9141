import { overlay, withoutTaps } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { settings } from '@/settings'
import type { MapPosition } from './address'

/** Lets a place be chosen on a map, which loads only now. */
export async function choosePosition(known: MapPosition, here: AppWindow): Promise<MapPosition | undefined> {
  const { map } = settings
  if (!map) {
    toast('尚未设置地图服务')
    return
  }
  try {
    const { default: PositionMap } = await withoutTaps(here, import('./PositionMap.vue'))
    return await overlay<MapPosition>(here, PositionMap, { service: map, known })
  } catch (error) {
    console.warn('The map could not be loaded.', error)
    toast('地图加载失败，请检查网络后重试')
  }
}

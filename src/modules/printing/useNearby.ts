import { computed, ref } from 'vue'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, onLeave } from '@/host/windows'
import { askForPermission } from '@/kit/print/printing'
import { type Device, isOn, pair, searchNearby, switchOn, type Unseen } from '@/phone/nearby'
import { openLocationSettings } from '@/phone/permissions'

/** The Bluetooth devices that the phone finds nearby, as long as the page is open. */
export function useNearby(here: AppWindow) {
  const devices = ref<Device[]>([])
  const isSearching = ref(false)
  const left = new AbortController()
  let endSearch: (() => void) | undefined
  onLeave(() => {
    endSearch?.()
    left.abort()
  })

  /** A phone reports a device more than once, and at first often without its name. */
  function add(device: Device) {
    const isKnown = devices.value.some(({ address }) => address === device.address)
    if (device.name && device.address && !isKnown) devices.value.push(device)
  }
  async function end(why?: Unseen) {
    isSearching.value = false
    if (why === 'forbidden') askForPermission(here)
    if (why === 'failed') toast('搜索失败，请重新搜索设备')
    if (why !== 'location off' || devices.value.length) return
    const message = '手机的定位服务已关闭，搜索不到附近的打印机。打开后请重新搜索设备。'
    if (await confirm(here, { message, yes: '前往设置' })) openLocationSettings()
  }

  return {
    isSearching,
    /** By whether they are paired with the phone. */
    lists: computed(() => ({
      已配对蓝牙设备: devices.value.filter(({ pairing }) => pairing === 'paired'),
      未配对蓝牙设备: devices.value.filter(({ pairing }) => pairing !== 'paired'),
    })),
    async search() {
      const mayGoOn =
        (await isOn()) || ((await confirm(here, { message: '蓝牙处于关闭状态，是否打开？' })) && (await switchOn()))
      if (!mayGoOn || left.signal.aborted) return
      devices.value = []
      isSearching.value = true
      endSearch?.()
      endSearch = searchNearby(add, end)
    },
    /** Phones pair only with what they are just finding. Answers whether they have. */
    async pairWith(device: Device): Promise<boolean> {
      if (!isSearching.value) {
        toast('配对失败请重新搜索设备')
        return false
      }
      isSearching.value = false
      const isPaired = await pair(device.address, left.signal)
      if (left.signal.aborted) return false
      toast(isPaired ? '配对成功' : '配对失败')
      if (isPaired) device.pairing = 'paired'
      return isPaired
    },
  }
}

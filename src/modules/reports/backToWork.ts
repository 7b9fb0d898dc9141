import { type AppWindow, showWindow } from '@/host/windows'

/** Some reports lead back to the work bench, wherever they were opened from. */
export const backToWork = (here: AppWindow) =>
  here.onBack(() => {
    showWindow('work')
    here.close()
  })

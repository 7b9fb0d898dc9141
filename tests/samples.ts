import type { Opening, WindowId } from '../src/host/windows.ts'

/** How the walk opens the windows that need extras. */
export const samples: { [Id in WindowId]?: Opening } = {}

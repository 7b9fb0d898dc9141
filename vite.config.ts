import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import { defineConfig } from 'vitest/config'
import { output } from './build/files.ts'
import { layers } from './build/layers.ts'
import { vantStyles } from './build/vantStyles.ts'

const src = fileURLToPath(new URL('./src', import.meta.url))

export default defineConfig({
  plugins: [
    layers(src),
    // Neither the app nor Vant writes components in the older way, so what that takes needn't be loaded.
    vue({ features: { optionsAPI: false } }),
    icons({ compiler: 'vue3', scale: 1 }),
    vantStyles(),
  ],
  resolve: { alias: { '@': src } },
  build: {
    outDir: `${process.env.DIST ?? 'dist'}/app`,
    emptyOutDir: true,
    // The oldest phones that the app serves, by Android's WebView and by iOS: public/oldPhones.js tells older ones what to
    // update. README.md and Xcode's project name them as well.
    target: ['chrome105', 'ios16.4'],
    assetsInlineLimit: 2048,
    modulePreload: { polyfill: false },
    // What is larger is loaded when it's used, such as the chart library.
    chunkSizeWarningLimit: 600,
    rolldownOptions: { output },
  },
  // Only a machine with much else to do needs this long.
  test: { environment: 'happy-dom', include: ['{src,demo,build}/**/*.test.ts'], testTimeout: 30_000 },
})

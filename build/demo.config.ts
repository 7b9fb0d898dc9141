import { defineConfig } from 'vite'

/** The demo business, bundled for Node: `npm start` and the browser tests run it. */
export default defineConfig({
  publicDir: false,
  ssr: { noExternal: true },
  build: {
    ssr: 'demo/serve.ts',
    outDir: `${process.env.DIST ?? 'dist'}/demo`,
    emptyOutDir: true,
    target: 'node20',
    rollupOptions: { output: { entryFileNames: 'serve.mjs' } },
  },
})

import type { Plugin } from 'vite'

const area = (id: string) => /\/src\/modules\/([^/]+)\/(?!windows\.ts)/.exec(id)?.[1] ?? null

/** The bundler would name a shared file after all that need it. */
const plainName = (name = '') => name.split(/[~.]/)[0]

/**
 * What the app is made of when it's built: two files to start with, one for each business area, and one for what several
 * areas share. A phone takes longer to ask for a dozen small files than to read a larger one; and only within one file do
 * the styles of a component surely follow those of its parts, which they adjust.
 */
export const output = {
  // Shared files may need each other: what a module does at once has to wait until all of them are there.
  strictExecutionOrder: true,
  codeSplitting: {
    groups: [
      { name: 'index', tags: ['$initial' as const], priority: 3 },
      { name: 'start', test: /\/sign-in\/SignIn\.vue/, priority: 2 },
      {
        name: 'kit',
        test: /\/src\/(?!modules)|node_modules|~icons|\0/,
        minShareCount: 2,
        priority: 1,
      },
      { name: area, debugName: 'areas' },
    ],
  },
  chunkFileNames: ({ name, moduleIds }: { name: string; moduleIds: string[] }) =>
    `assets/${moduleIds.some((id) => id.endsWith('/src/app/main.ts')) ? 'app' : plainName(name)}-[hash].js`,
  assetFileNames: ({ names }: { names: string[] }) => `assets/${plainName(names[0])}-[hash][extname]`,
}

/** Has the browser fetch a page's files together with the app, and not only when the app asks for them. */
export function preload(page: string): Plugin {
  return {
    name: 'preload',
    transformIndexHtml: {
      order: 'post',
      handler(_html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
        const chunk = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.endsWith(page)))
        const needed = chunks.filter((one) => one === chunk || chunk?.imports.includes(one.fileName))
        return needed
          .filter(({ isEntry }) => !isEntry)
          .flatMap(({ fileName, viteMetadata }) => [
            { tag: 'link', attrs: { rel: 'modulepreload', crossorigin: true, href: `/${fileName}` } },
            ...[...(viteMetadata?.importedCss ?? [])].map((css) => ({
              tag: 'link',
              attrs: { rel: 'preload', as: 'style', crossorigin: true, href: `/${css}` },
            })),
          ])
      },
    },
  }
}

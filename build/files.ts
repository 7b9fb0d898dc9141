import type { Plugin } from 'vite'

const area = (id: string) => /\/src\/modules\/([^/]+)\/(?!windows\.ts)/.exec(id)?.[1] ?? null

/**
 * What the app is made of when it's built: one file to start with, one for what several screens share, and one for each
 * business area. A phone takes longer to ask for a dozen small files than to read a larger one.
 */
export const files = {
  groups: [
    { name: 'index', tags: ['$initial' as const], priority: 2 },
    { name: 'kit', test: /\/src\/(?!modules)|node_modules|~icons|\0/, minShareCount: 2, priority: 1 },
    { name: area, debugName: 'areas' },
  ],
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

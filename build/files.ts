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

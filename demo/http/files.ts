/*
 * Answers requests for files out of one folder. The handler has the requested path resolved to a
 * real file, sets type, etag and caching headers from it, and ends early with 404 or 304 before
 * reading anything. Otherwise it reads the file and, if type and browser allow, sends a brotli
 * copy that the handlers share through one map.
 */
import { readFile, realpath, stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, sep } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
}
/**
 * Matches the text and application types and SVG; PNG, JPEG, WebP and WOFF2 go out as they are.
 */
const compressible = /^(text|application)\/|svg/
const compress = promisify(brotliCompress)

/** Compressed once for as long as the process runs, however many businesses open in it. */
const compressed = new Map<string, Promise<Buffer>>()

/** Serves the files of one folder and nothing outside it, compressed where the browser takes it. */
export function serveFiles(folder: string) {
  return async (path: string, incoming: IncomingMessage, response: ServerResponse) => {
    const file = await fileInside(folder, path === '/' ? '/index.html' : path)
    if (!file) return void response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found')

    const type = types[extname(file.path).toLowerCase()] ?? 'application/octet-stream'
    // Size and time of change in base 36, so 1000 bytes begin with "rs"; a rewritten file gets
    // another etag.
    const etag = `"${file.size.toString(36)}-${file.changed.toString(36)}"`
    response.setHeader('content-type', type)
    response.setHeader('etag', etag)
    response.setHeader('vary', 'accept-encoding')
    response.setHeader(
      'cache-control',
      path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
    )
    if (incoming.headers['if-none-match'] === etag) return void response.writeHead(304).end()

    let content: Promise<Buffer> = readFile(file.path)
    if (compressible.test(type) && /\bbr\b/.test(String(incoming.headers['accept-encoding']))) {
      response.setHeader('content-encoding', 'br')
      const key = file.path + etag
      // The promise is stored before compression ends, so requests arriving meanwhile wait for the
      // same work. The etag in the key keeps a changed file from getting the old copy.
      const ready = compressed.get(key) ?? content.then(squeeze)
      compressed.set(key, ready)
      content = ready
    }
    const body = await content
    response.setHeader('content-length', body.length)
    response.end(incoming.method === 'HEAD' ? undefined : body)
  }
}

const squeeze = (content: Buffer) => compress(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } })

async function fileInside(folder: string, path: string) {
  try {
    const root = await realpath(folder)
    const found = await realpath(join(root, path))
    // Links are resolved by now, so one that leads outside fails here. The separator keeps a
    // sibling such as "dist-old" from passing for "dist".
    if (!found.startsWith(root + sep)) return
    const info = await stat(found)
    return info.isFile() ? { path: found, size: info.size, changed: Math.round(info.mtimeMs) } : undefined
  } catch {
    return
  }
}

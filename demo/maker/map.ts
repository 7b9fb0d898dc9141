import type { Picture } from '../business/business.ts'

/**
 * A town that is drawn as it is looked at: streets in a grid, blocks of houses between them, here and there a park. Places
 * are counted in blocks from the upper left corner of the world.
 */
const tile = 256
/** How many blocks the world is wide at zoom 16, where each tile shows two by two. */
const blocks = 2 ** 17

const down = ['后海大道', '科苑南路', '南海大道', '文心五路', '月亮湾大道', '南新路', '前海路', '沙河西路']
const across = ['海德三道', '创业路', '登良路', '东滨路', '学府路', '桂庙路', '滨海大道', '工业八路']
const districtAt = (longitude: number) => (longitude < 114 ? '南山区' : longitude < 114.1 ? '福田区' : '龙岗区')
const nameOf = (names: string[], at: number) => names[((at % names.length) + names.length) % names.length] ?? ''

const isPark = (x: number, y: number) => (x * 7 + y * 13) % 11 === 0

/** One picture of the map. Streets are named where there is room. */
function drawTile(zoom: number, column: number, row: number): string {
  const size = (tile * 2 ** (zoom - 16)) / 2
  const step = Math.max(1, Math.ceil(24 / size))
  const [left, top] = [column * tile, row * tile]
  const [firstX, firstY] = [left, top].map((edge) => Math.floor(edge / size / step) * step) as [number, number]
  const shapes: string[] = []
  const labels: string[] = []
  for (let x = firstX; x * size <= left + tile; x += step)
    for (let y = firstY; y * size <= top + tile; y += step) {
      const [atX, atY] = [x * size - left, y * size - top]
      const side = size * step
      const gap = side * 0.07
      const colour = isPark(x, y) ? '#d3ecd0' : '#efe9df'
      shapes.push(
        `<rect x="${atX + gap}" y="${atY + gap}" width="${side - 2 * gap}" height="${side - 2 * gap}" rx="${gap}" fill="${colour}"/>`,
      )
      if (size < 100) continue
      labels.push(`<text x="${atX + side / 2}" y="${atY + 4}">${nameOf(across, y)}</text>`)
      labels.push(`<text transform="translate(${atX + 4} ${atY + side / 2}) rotate(90)">${nameOf(down, x)}</text>`)
    }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${tile}" height="${tile}"><rect width="100%" height="100%" fill="#fff"/>${shapes.join('')}<g fill="#5d6b7a" font-family="system-ui, Noto Sans CJK SC" font-size="11" text-anchor="middle">${labels.join('')}</g></svg>`
}

/** What stands at a point: the house lies on the street at the upper edge of its block. */
function addressAt(latitude: number, longitude: number) {
  const x = ((longitude + 180) / 360) * blocks
  const angle = (latitude * Math.PI) / 180
  const y = ((1 - Math.asinh(Math.tan(angle)) / Math.PI) / 2) * blocks
  return {
    lat: latitude.toFixed(6),
    lon: longitude.toFixed(6),
    address: {
      state: '广东省',
      city: '深圳市',
      city_district: districtAt(longitude),
      road: nameOf(across, Math.floor(y)),
      house_number: `${1 + Math.floor((x % 1) * 40) * 2}号`,
    },
  }
}

/** The map service of the demo: pictures under {z}/{x}/{y}.svg, and addresses. */
export function mapAnswer(path: string, query: URLSearchParams): Picture | undefined {
  if (path === '/address') {
    const found = addressAt(Number(query.get('lat')), Number(query.get('lon')))
    return { type: 'application/json', content: Buffer.from(JSON.stringify(found)) }
  }
  const [, zoom, column, row] = /^\/(\d+)\/(\d+)\/(\d+)\.svg$/.exec(path) ?? []
  if (!row) return
  return { type: 'image/svg+xml', content: Buffer.from(drawTile(Number(zoom), Number(column), Number(row))) }
}

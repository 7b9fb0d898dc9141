import { isOn } from '@/kit/values'

/** What a user may do in a store, or with a brand. */
export const rights = [
  { key: 'Ifselect', name: '浏览' },
  { key: 'IfAdd', name: '添加' },
  { key: 'IfUpdate', name: '修改' },
  { key: 'IfDelete', name: '删除' },
  { key: 'IfAll', name: '全部资料' },
] as const
export type Right = (typeof rights)[number]['key']
type Ticks = Record<Right, boolean>

/** A store or a brand, as the server tells it to whoever gives rights. */
export interface StoreOrBrand {
  /** Which of both it is. */
  fType: string | null
  ComCode: string
  ComName: string
  /** The brand that it belongs to. */
  ComCode2: string | null
  ComName2: string | null
}
export type StoreRights = StoreOrBrand & Record<Right, boolean | number> & { fDiscount: number | null }

export interface RightsLine {
  of: StoreOrBrand & Partial<StoreRights>
  ticks: Ticks
  /** The box before the name, which sets the whole line. */
  all: boolean
}

/** The boxes of all stores and brands. Those in the head and before the names set others, and follow none. */
export interface RightsGrid {
  all: boolean
  columns: Ticks
  lines: RightsLine[]
}

const ticksOf = (isTicked: (right: Right) => boolean) =>
  Object.fromEntries(rights.map(({ key }) => [key, isTicked(key)])) as Ticks

export const gridOf = (rows: RightsLine['of'][] | null | undefined): RightsGrid => ({
  all: false,
  columns: ticksOf(() => false),
  lines: (rows ?? []).map((of) => ({ of, ticks: ticksOf((right) => isOn(of[right])), all: false })),
})

/** Only the line at this place becomes another one. */
const withLine = (grid: RightsGrid, at: number, change: (line: RightsLine) => Partial<RightsLine>): RightsGrid => ({
  ...grid,
  lines: grid.lines.map((line, index) => (index === at ? { ...line, ...change(line) } : line)),
})

export const toggleRight = (grid: RightsGrid, at: number, right: Right) =>
  withLine(grid, at, ({ ticks }) => ({ ticks: { ...ticks, [right]: !ticks[right] } }))

export const toggleRightsRow = (grid: RightsGrid, at: number) =>
  withLine(grid, at, ({ all }) => ({ all: !all, ticks: ticksOf(() => !all) }))

export function toggleRightsColumn(grid: RightsGrid, right: Right): RightsGrid {
  const isTicked = !grid.columns[right]
  return {
    ...grid,
    columns: { ...grid.columns, [right]: isTicked },
    lines: grid.lines.map((line) => ({ ...line, ticks: { ...line.ticks, [right]: isTicked } })),
  }
}

export function toggleAllRights(grid: RightsGrid): RightsGrid {
  const all = !grid.all
  return { ...grid, all, lines: grid.lines.map(({ of }) => ({ of, all, ticks: ticksOf(() => all) })) }
}

/** The lines as a save sends them. A brand's discount, which nobody sees here, goes back where there was one. */
export const sentLines = ({ lines }: RightsGrid) =>
  lines.map(({ of: { fType, ComCode, ComName, ComCode2, ComName2, fDiscount }, ticks }) => ({
    ...{ fType, ComCode, ComName, ComCode2, ComName2 },
    ...(fDiscount !== undefined && { fDiscount }),
    ...ticks,
  }))

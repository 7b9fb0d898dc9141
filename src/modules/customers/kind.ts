import type { CustomerListExtras } from './windows'

const titles: Record<string, string> = { '-1': '老客户', 0: '销售机会', 2: '设计师' }

/** What kind of customers a list shows. */
export const kindOf = ({ datatype = 0 }: CustomerListExtras) => String(datatype)
export const isDesigners = (extras: CustomerListExtras) => kindOf(extras) === '2'

/** A list is called by what it was opened for, or else by its usual name. */
export const titled =
  (usual: string) =>
  ({ datatype }: CustomerListExtras) =>
    titles[String(datatype)] ?? usual

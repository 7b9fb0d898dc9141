import type { Staff } from './staff.ts'

/** What kinds of people work here. */
export type Role = 'manager' | 'sales' | 'warehouse' | 'accountant' | 'driver'

/** Rights by their id: the form that each is asked under ("*" where any will do), and whose it is. */
export type Rights = Record<string, [form: string, ...holders: Role[]]>

/** Each area writes its rights down in a file named so in its folder. */
const areas = () => import.meta.glob<{ rights: Rights }>('../tenant/**/rights.ts', { eager: true })

let known: Rights | undefined
function find(right: string): Rights[string] | undefined {
  known ??= gather()
  return known[right]
}

function gather(): Rights {
  const gathered: Rights = {}
  for (const [file, { rights }] of Object.entries(areas()))
    for (const [right, granted] of Object.entries(rights)) {
      if (gathered[right]) throw new Error(`${file} grants ${right}, which another area has granted.`)
      gathered[right] = granted
    }
  return gathered
}

export function holds({ roles }: Staff, right: string): boolean {
  const [, ...holders] = find(right) ?? ['*']
  return holders.some((role) => roles.includes(role))
}

/** What is wrong with asking for a right under a form, if anything is. */
export function faultOfRight(right: string, asked: string): string | undefined {
  const [form] = find(right) ?? []
  if (!form) return `there is no right "${right}"`
  if (form !== '*' && form.toLowerCase() !== asked.toLowerCase())
    return `the right ${right} is asked with objform "${form}", not "${asked}"`
}

/** The rights that a tab of the app asks for at once. */
const tabs: Record<string, string> = {
  index: 'M02I12 M04I00I01 M04I023 M04I00 M04I51',
  work: 'M02I09 M02I12 M02I13 M02I14 M02I19 M02I21 M02I27 M02I30 M02I31 M02I32 M02I35 M03I02 M04I00 M04I00I01 M04I023 M04I0243 M04I04 M04I05 M04I05I01 M04I05I16 M04I06 M04I08 M04I11 M04I12 M04I17 M04I29 M04I40 M04I48 M04I51 M04I52 M05I02 M05I02I01 M05I03 M05I04 M05I07 M05I08 M05I09 M05I09I09 M05I10 M05I11 M05I13 M05I13I01 M05I14 M05I17 M05I20 M05I21 M06I01 M06I02 M06I06 M06I07 M06I08 M06I10 M06I11 M06I13 M06I17 M06I19 M07I01 M09I01 M09I01I03 M09I02 M10I01 M10I03 M10I06 M10I08 M11I01 M999702',
  cust: 'M02I02 M02I05 M02I12 M02I35',
  my: 'M09I06',
}

/** The rights of one tab that somebody holds; undefined for a tab that doesn't exist. */
export const rightsOfTab = (member: Staff, tab: string) => tabs[tab]?.split(' ').filter((right) => holds(member, right))

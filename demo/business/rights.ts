import type { Staff } from './staff.ts'

/** What kinds of people work here. */
export type Role = 'manager' | 'sales' | 'warehouse' | 'accountant' | 'driver'

/** Rights by their id: the form that each is asked under ("*" where any will do), and whose it is. */
export type Rights = Record<string, [form: string, ...holders: Role[]]>

/** Each area writes its rights down in a file named so in its folder. */
const areas = () => import.meta.glob<{ rights: Rights }>('../tenant/**/rights.ts', { eager: true })

let known: Rights | undefined
const allRights = () => (known ??= gather())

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
  const [, ...holders] = allRights()[right] ?? ['*']
  return holders.some((role) => roles.includes(role))
}

/** What is wrong with asking for a right under a form, if anything is. */
export function faultOfRight(right: string, asked: string): string | undefined {
  const [form] = allRights()[right] ?? []
  if (!form) return `there is no right "${right}"`
  if (form !== '*' && form.toLowerCase() !== asked.toLowerCase())
    return `the right ${right} is asked with objform "${form}", not "${asked}"`
}

/** The tabs of the app that ask for all rights at once, and show what these allow. */
const tabs = ['index', 'work', 'cust', 'my']

/** The rights that somebody holds, as a tab asks for them; undefined for a tab that doesn't exist. */
export const rightsOfTab = (member: Staff, tab: string) =>
  tabs.includes(tab) ? Object.keys(allRights()).filter((right) => holds(member, right)) : undefined

import { readdirSync } from 'node:fs'
import type { Samples } from './samples/sample.ts'

/** With what the walk opens windows that need extras, from the file that each area keeps in the folder beside this one. */
const files = readdirSync(new URL('./samples/', import.meta.url))
const areas: { samples?: Samples }[] = await Promise.all(files.map((file) => import(`./samples/${file}`)))
export const samples: Samples = Object.assign({}, ...areas.map((area) => area.samples))

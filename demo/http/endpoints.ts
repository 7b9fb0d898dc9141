import type { Staff } from '../business/staff.ts'

export type Method = 'GET' | 'POST'

/** What both servers answer: -200 is success, every other code a refusal that the message explains. */
export interface Reply {
  code: number
  message: string
  data: unknown
}

export const ok = (data: unknown = null, message = '操作成功'): Reply => ({ code: -200, message, data })
export const refused = (message: string, code = -1): Reply => ({ code, message, data: null })

/** Thrown where a request can only come from a mistake in the app: it is refused and becomes a complaint. */
export class Misuse extends Error {}

/** The text fields of a request. A parameter declared as "name?" may be left out. */
export type Fields<P extends string> = { [K in P as K extends `${string}?` ? never : K]: string } & {
  [K in P as K extends `${infer Name}?` ? Name : never]?: string
}

export interface UploadedFile {
  /** The name of its part. */
  name: string
  fileName: string
  type: string
  content: Buffer
}

/** The path of an endpoint as the app spells it; several where screens differ in letter case. */
export type Path = string | readonly string[]

export const spellings = (path: Path): readonly string[] => (typeof path === 'string' ? [path] : path)

export interface Endpoint {
  methods: Method[]
  path: Path
  parameters: readonly string[]
  /** Without a valid token the answer is -401. */
  needsToken: boolean
  answer: (fields: Record<string, string>, me: Staff | undefined, files: UploadedFile[]) => Reply
}

type Answer<P extends string, Me> = (fields: Fields<P>, me: Me) => Reply

/** An endpoint for signed-in staff. */
export const declare = <const P extends string>(
  methods: Method[],
  path: Path,
  parameters: readonly P[],
  answer: Answer<P, Staff>,
): Endpoint => ({
  methods,
  path,
  parameters,
  needsToken: true,
  answer: (fields, me) => answer(fields as Fields<P>, me as Staff),
})

/** The same by method. Declare an endpoint once more where it is also called with other parameters. */
export const get = <const P extends string>(path: Path, parameters: readonly P[], answer: Answer<P, Staff>) =>
  declare(['GET'], path, parameters, answer)
export const post = <const P extends string>(path: Path, parameters: readonly P[], answer: Answer<P, Staff>) =>
  declare(['POST'], path, parameters, answer)
export const getOrPost = <const P extends string>(path: Path, parameters: readonly P[], answer: Answer<P, Staff>) =>
  declare(['GET', 'POST'], path, parameters, answer)

/** Endpoints that are also called before anybody has signed in. */
export const anyone = {
  get: <const P extends string>(path: Path, parameters: readonly P[], answer: (fields: Fields<P>) => Reply) => ({
    ...get(path, parameters, answer),
    needsToken: false,
  }),
  post: <const P extends string>(path: Path, parameters: readonly P[], answer: (fields: Fields<P>) => Reply) => ({
    ...post(path, parameters, answer),
    needsToken: false,
  }),
}

/** An endpoint that takes files. It needs no token, and its parameters stand in the address. */
export const upload = <const P extends string>(
  path: Path,
  parameters: readonly P[],
  answer: (files: UploadedFile[], fields: Fields<P>) => Reply,
): Endpoint => ({
  methods: ['POST'],
  path,
  parameters,
  needsToken: false,
  answer: (fields, _me, files) => answer(files, fields as Fields<P>),
})

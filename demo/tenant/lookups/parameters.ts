/*
 * Looks up one system parameter by its key and returns its value as the only row of a list.
 */
import type { Business } from '../../business/business.ts'
import { parameters } from '../../business/parameters.ts'
import { type Endpoint, getOrPost, Misuse, ok } from '../../http/endpoints.ts'

export const endpoints = ({ find }: Business): Endpoint[] => [
  getOrPost(['/query/GetSysParameter', '/Query/GetSysParameter'], ['strfKey'], ({ strfKey }) => {
    const parameter = find(parameters, strfKey)
    // An unknown key is an error of the caller and not an empty value.
    if (!parameter) throw new Misuse(`there is no parameter "${strfKey}"`)
    return ok({ tSystemParamsList: [{ fValue: parameter.value }] })
  }),
]

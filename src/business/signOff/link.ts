import { settings } from '@/settings'

/** What customers sign for, by the state that the sign-off page knows it by. */
export type SignOffKind = 'STKOUT' | 'SALE' | 'SERVICE'

export interface SignOff {
  kind: SignOffKind
  /** The document's number. */
  number: string
  /** The tenant server's host, and what lets the page speak to it. */
  server: string
  token: string
  userId: string
  time: Date
}

/** The link that a customer scans. The page outside needs the token in it: it's never kept or logged. */
export function signOffLink({ kind, number, server, token, userId, time }: SignOff) {
  const { authorisationHost, appId, pageHost } = settings.signOff
  const query = [
    `url=${server}`,
    `Tok=${token}`,
    `stkoutno=${number}`,
    `userid=${userId}`,
    `stime=${Math.floor(time.getTime() / 1000)}000`,
  ].join('%26')
  return [
    `https://${authorisationHost}/connect/oauth2/authorize?appid=${appId}`,
    `&redirect_uri=https%3A%2F%2F${pageHost}%2Fwixin%2Fclientsigns.aspx?${query}`,
    `&response_type=code&scope=snsapi_base&state=${kind}#wechat_redirect`,
  ].join('')
}

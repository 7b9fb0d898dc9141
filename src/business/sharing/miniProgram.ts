/** The maker's own domain word: such servers are known to the mini-program without their domain. */
const makerDomain = 'zerui'

/** How the code names a tenant's server: its address without whatever it has in common with the others. */
function shareServerKey(urls: string): string {
  const common = urls.includes(makerDomain)
    ? ['/', 'http', ':', '.', makerDomain, 'com', 'cn', 'zwapi']
    : ['/', 'http', ':', 'zwapi']
  return common.reduce((rest, word) => rest.replaceAll(word, ''), urls)
}

/** What the code on a poster says: the record, the server that knows it, and who has shared it. */
export const codeScene = (id: string | number, urls: string, staffId: string) =>
  `a=${id}&b=${shareServerKey(urls)}&c=${staffId}`

/** Where a card leads. The mini-program takes the values as they are. */
export const cardPath = (page: string, number: string, urls: string, staffId: string) =>
  `/${page}?strbillno=${number}&urls=${urls}&fshareJobNum=${staffId}`

/** The digits of a phone number, however it was written; a mobile number loses the country's code before it. */
export const digitsOf = (written: string) => written.replace(/\D/g, '').replace(/^(00)?86(?=1\d{10}$)/, '')

/** A number of another country: those of North America are as long as a mobile's, and begin with 1 as well. */
export const isForeign = (written: string) => /^[\s(]*\+(?!\s*86)/.test(written)

/** What a mobile's number is found by: its digits, however it was copied. Any other text stays as it is. */
export function plainMobile(copied: string) {
  // An iPhone puts invisible marks around a number that is copied from its address book.
  const written = copied.replace(/[\u202a-\u202e]/g, '')
  const digits = digitsOf(written)
  return !isForeign(written) && /^[+\d\s()-]+$/.test(written) && /^1[3-9]\d{9}$/.test(digits) ? digits : written
}

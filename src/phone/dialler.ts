/** Hands a number to the phone, which rings it; on a desk the browser asks with what. */
export const dial = (number: string) => {
  location.href = `tel:${number.replace(/[^\d+]/g, '')}`
}

/** The digits of a phone number, however it was written; a mobile number loses the country's code before it. */
export const digitsOf = (written: string) => written.replace(/\D/g, '').replace(/^(00)?86(?=1\d{10}$)/, '')

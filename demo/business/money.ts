/** Rounded to whole cents. */
export const cents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100

/** Amounts added up to the cent. */
export const total = (amounts: number[]) => cents(amounts.reduce((sum, amount) => sum + amount, 0))

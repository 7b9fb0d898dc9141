/** How many days ago the orders were written: the business has grown since it began fourteen months ago. */
const lately = [
  0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 5, 6, 7, 8, 8, 9, 10, 11, 12, 13, 15, 16, 17, 19, 20, 22, 24, 26, 28, 31,
  34, 37, 41, 45,
]
const earlier = Array.from({ length: 112 }, (_, index) => 30 + Math.round(index * 1.3 + index ** 2 * 0.02))

export const orderDays = [...lately, ...earlier]

/** So many customers have bought something, some of them twice. */
export const buyers = 108

export const buyerOf = (order: number) => order % buyers

/** How many days ago a buyer's first order was written. */
export const firstOrderOf = (buyer: number) => Math.max(...orderDays.filter((_, order) => buyerOf(order) === buyer))

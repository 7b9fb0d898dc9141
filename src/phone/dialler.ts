import { handOver } from './handOver'

/** Hands a number to the phone, which rings it; on a desk the browser asks with what. */
export const dial = (number: string) => void handOver(`tel:${number.replace(/[^\d+]/g, '')}`)

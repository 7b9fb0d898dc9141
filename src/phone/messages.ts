import { isIOS } from './device'
import { handOver } from './handOver'

/** Hands a message to the phone's own program for them, where the person sends it; answers whether it came up. */
export const writeMessage = (number: string, text: string) =>
  handOver(`sms:${number.replace(/[^\d+]/g, '')}${isIOS ? '&' : '?'}body=${encodeURIComponent(text)}`)

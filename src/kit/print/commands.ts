import { textOf } from '../values'
import { gbk } from './gbk'

/*
 * What label printers are told, in ESC/POS. A name or a remark must never pass for one of these commands: whatever could
 * be one leaves the texts first.
 */
const start = [0x1b, 0x40]
const centred = [0x1b, 0x61, 1]
const feedTwoLines = [0x1b, 0x64, 2]
const controls = /\p{Cc}/gu

/** A QR code, with little to spare for damage, in squares of eight dots. */
function qrCode(text: string): number[] {
  const held = gbk(text.replace(controls, ' '))
  const about = (what: number, ...data: number[]) => {
    const length = data.length + 2
    return [0x1d, 0x28, 0x6b, length & 0xff, length >> 8, 0x31, what, ...data]
  }
  return [...about(0x50, 0x30, ...held), ...about(0x45, 0x30), ...about(0x43, 8), ...about(0x51, 0x30)]
}

/** A tag for what stands on paper: its own line breaks count, and nothing but words comes in from records. */
export const printed = (words: TemplateStringsArray, ...values: unknown[]) =>
  String.raw({ raw: words }, ...values.map((value) => textOf(value).replaceAll('"', '').replace(controls, ' ')))

/** How wide a text stands on paper: a Chinese character takes as much as two letters. */
export const widthOf = (text: string) => gbk(text).length

export interface Label {
  /** What the code holds, and what stands below it. */
  code: string
  text: string
  /** Moves the label out for tearing off, where its text doesn't. */
  feeds?: true
}

export const labelCommands = ({ code, text, feeds }: Label): Uint8Array =>
  Uint8Array.from([...start, ...centred, ...qrCode(code), ...centred, ...gbk(text), ...(feeds ? feedTwoLines : [])])

/** Words alone, each line in the middle of the paper. */
export const textCommands = (text: string): Uint8Array => Uint8Array.from([...centred, ...gbk(text)])

export interface Code {
  /** "QR", "EAN13" or "EAN8". */
  type: string
  text: string
}

export interface ScannedCode extends Code {
  /** The address of the picture that the code was read from. */
  readonly file: string
}

/** What is to be read: one picture, or all that a camera takes. The answers come through a port of their own. */
export interface Order {
  frame?: VideoFrame
  frames?: ReadableStream<VideoFrame>
  /** The square in the middle that counts, its side a share of the picture's shorter one; all of it when not given. */
  share?: number
  answer: MessagePort
}

let reader: Worker | undefined

/** Gets what reads the codes, unless it is there already; answers whether it could be had. */
export async function loadReader(): Promise<boolean> {
  if (reader) return true
  const coming = new Worker(new URL('./reader.worker.ts', import.meta.url), { type: 'module' })
  const isThere = await new Promise<boolean>((told) => {
    coming.onmessage = ({ data }) => told(data)
    coming.onerror = () => told(false)
  })
  if (isThere) reader = coming
  else coming.terminate()
  return isThere
}

/** Reads the codes in a picture, the one nearest to its middle first. The picture is gone afterwards. */
export const readCodes = (frame: VideoFrame, share?: number) =>
  new Promise<Code[]>((read) => {
    const port = order({ frame, share }, [frame], (codes) => {
      port?.close()
      read(codes)
    })
  })

/** Reads what a camera takes, picture by picture, until it is switched off. The square can change meanwhile. */
export function readAll(frames: ReadableStream<VideoFrame>, share: number, read: (codes: Code[]) => void) {
  const port = order({ frames, share }, [frames], read)
  return { aim: (changed: number) => port?.postMessage(changed) }
}

function order(what: Omit<Order, 'answer'>, handed: Transferable[], read: (codes: Code[]) => void) {
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = ({ data }) => read(data)
  reader?.postMessage({ ...what, answer: port2 } satisfies Order, [...handed, port2])
  return port1
}

/** Codes seldom say how their text is written. Label printers write Chinese in its own encoding, all others in UTF-8. */
export function textOf(bytes: Uint8Array) {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
  } catch {
    return new TextDecoder('gb18030').decode(bytes)
  }
}

/*
 * Splits a multipart body by walking from one boundary to the next; a part with a filename becomes
 * a file, any other a text field.
 */
import type { UploadedFile } from './endpoints.ts'

/** The parts of a multipart body: files, and text fields by name. */
export function parseMultipart(
  body: Buffer,
  contentType: string,
): { files: UploadedFile[]; fields: [string, string][] } {
  const boundary = /boundary=(?:"([^"]+)"|([^;\s]+))/i.exec(contentType)
  const files: UploadedFile[] = []
  const fields: [string, string][] = []
  if (!boundary) return { files, fields }
  const separator = Buffer.from(`--${boundary[1] ?? boundary[2]}`)
  const lineEnd = Buffer.from('\r\n')
  let start = body.indexOf(separator)
  while (start >= 0) {
    const from = start + separator.length + lineEnd.length
    // Starts at the line end that closes the boundary line. After the last boundary nothing is
    // found and the loop ends.
    const next = body.indexOf(Buffer.concat([lineEnd, separator]), from - lineEnd.length)
    if (next < 0) break
    const part = body.subarray(from, next)
    const headersEnd = part.indexOf('\r\n\r\n')
    const headers = part.subarray(0, headersEnd).toString()
    const content = part.subarray(headersEnd + 4)
    // The space or semicolon before it keeps "filename=" from being read as the name.
    const name = /[ ;]name="([^"]*)"/i.exec(headers)?.[1] ?? ''
    const fileName = /filename="([^"]*)"/i.exec(headers)?.[1]
    if (fileName === undefined) fields.push([name, content.toString()])
    else {
      const type = /content-type:\s*(\S+)/i.exec(headers)?.[1] ?? 'application/octet-stream'
      // Copied, because subarray only gives a view into the whole body.
      files.push({ name, fileName, type, content: Buffer.from(content) })
    }
    start = next + lineEnd.length
  }
  return { files, fields }
}

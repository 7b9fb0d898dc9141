/** How the pictures begin that a poster takes, in base64. */
const kinds = [
  ['/9j/', 'jpeg'],
  ['iVBORw0KGgo', 'png'],
  ['UklGR', 'webp'],
] as const

/** A picture that a server sent as base64, as an image's address; nothing unless it is a JPEG, PNG or WebP. */
export function inlinePicture(base64: string | null | undefined): string | undefined {
  const kind = kinds.find(([beginning]) => base64?.startsWith(beginning))
  return kind && `data:image/${kind[1]};base64,${base64}`
}

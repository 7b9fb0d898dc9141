/** An address that holds all of a file. */
export const dataAddress = (file: Blob) =>
  new Promise<string>((read, failed) => {
    const reader = new FileReader()
    reader.onload = () => read(String(reader.result))
    reader.onerror = () => failed(reader.error)
    reader.readAsDataURL(file)
  })

/** The same without what precedes it: shells take files as base64 alone. */
export const base64Of = async (file: Blob) => (await dataAddress(file)).replace(/^.*,/, '')

import { platform } from './device'

/** What both servers store and every phone can show. */
const pictures = 'image/png,image/jpeg'

/** Opens the browser's chooser for pictures, or the camera in its place; empty when it was left without any. */
export function choosePictures({ several = false, camera = false }) {
  return new Promise<File[]>((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    // The shell on Android opens the camera only where pictures of every kind are welcome.
    input.accept = camera && platform === 'android' ? 'image/*' : pictures
    input.multiple = several
    if (camera) input.capture = 'environment'
    input.hidden = true
    const done = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.addEventListener('change', done)
    input.addEventListener('cancel', done)
    // Some browsers forget an input that stands nowhere while its chooser is open.
    document.body.append(input)
    input.click()
    // An older WebView doesn't tell that its chooser was left: whoever touches the page is back from it. What they have
    // chosen may still be on its way, and goes first.
    const back = () => setTimeout(done, 1000)
    setTimeout(() => addEventListener('pointerdown', back, { capture: true, once: true }), 1500)
  })
}

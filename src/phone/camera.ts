import { choosePictures } from './fileChooser'

/** Opens the camera for one picture; nothing when the person comes back without one. */
export async function takePicture(): Promise<File | undefined> {
  const [picture] = await choosePictures({ camera: true })
  return picture
}

export interface Position {
  latitude: number
  longitude: number
}

/** Where the phone is, as exactly as it knows; nothing when it doesn't, or mayn't tell. */
export const currentPosition = () =>
  new Promise<Position | undefined>((resolve) => {
    if (!navigator.geolocation) return resolve(undefined)
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      () => resolve(undefined),
      { enableHighAccuracy: true, timeout: 10_000 },
    )
  })

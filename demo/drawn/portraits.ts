/*
 * Draws the demo's artwork as PNGs from plain shapes: staff portraits, ranking crowns and a
 * background of rays. Looks choose the hair, colours and glasses, shapesOf turns them into layers,
 * and drawn paints these. Finished pictures are kept in one map through once, so each is drawn on
 * first request only.
 */
import { box, drawn, ellipse, polygon, type Shape } from './draw.ts'

/** A person in plain shapes: no photo, and yet nobody looks like somebody else. */
interface Looks {
  hair: 'short' | 'parted' | 'long' | 'bob' | 'bun'
  colour?: string
  clothes: string
  ground: string
  glasses?: true
}

const everybody: Record<string, Looks> = {
  何佳: { hair: 'long', clothes: '#c8605a', ground: '#f3dfd3' },
  周启明: { hair: 'short', clothes: '#35506b', ground: '#d5e3ee', glasses: true },
  李雯: { hair: 'bob', colour: '#4a2f27', clothes: '#2f7d74', ground: '#dcebe4' },
  林晓燕: { hair: 'bun', clothes: '#7a5ea8', ground: '#e6e0f0' },
  孙一帆: { hair: 'parted', clothes: '#4d7a4a', ground: '#e4ecd9' },
  黄志远: { hair: 'short', colour: '#4b4b4f', clothes: '#8a5a3a', ground: '#efe4d6' },
  陈静: { hair: 'long', colour: '#5a3a2c', clothes: '#e0a63f', ground: '#e7e9ec' },
}
export const hasPortrait = (name: string) => name in everybody

type Inside = Shape['inside']
const both =
  (one: Inside, other: Inside): Inside =>
  (x, y) =>
    one(x, y) && other(x, y)
const either =
  (...parts: Inside[]): Inside =>
  (x, y) =>
    parts.some((part) => part(x, y))

/**
 * Spans 29 to 71 across, slightly wider than the face at 31 to 69, so hair shows at the sides. It
 * would cover most of the face if the fringe didn't cut it off.
 */
const crown = ellipse(50, 42, 21, 25)
/** What falls behind the head. */
const behind: Partial<Record<Looks['hair'], Inside>> = {
  long: either(both(ellipse(50, 43, 24, 27), box(0, 0, 100, 44)), box(26, 43, 74, 76)),
  bob: either(both(ellipse(50, 43, 25, 27), box(0, 0, 100, 44)), both(box(25, 43, 75, 63), ellipse(50, 40, 28, 27))),
  bun: ellipse(50, 17, 10),
}
/** How far it comes down on the forehead, at each place across. */
const fringe: Record<Looks['hair'], (x: number) => number> = {
  short: (x) => (Math.abs(x - 50) > 15 ? 42 : 31),
  // The parting is at 42, where hair ends highest, at 26; by 60 it hangs down to 33.2. Beyond 16
  // from the middle the sides reach 43.
  parted: (x) => (Math.abs(x - 50) > 16 ? 43 : 26 + Math.abs(x - 42) * 0.4),
  long: (x) => (Math.abs(x - 50) > 16 ? 48 : 28 + Math.abs(x - 60) * 0.35),
  bob: (x) => (Math.abs(x - 50) > 16 ? 48 : 34),
  bun: (x) => (Math.abs(x - 50) > 16 ? 43 : 27 + Math.abs(x - 50) * 0.25),
}
/**
 * A band 1.4 thick between two circles. Around 42 and 58 the rings leave a gap from 48.6 to 51.4,
 * which the bridge of the glasses spans.
 */
const ring = (x: number, y: number): Inside => both(ellipse(x, y, 6.6), (atX, atY) => !ellipse(x, y, 5.2)(atX, atY))

/**
 * Order matters, as later shapes cover earlier ones: hair behind the head comes before clothes,
 * neck and face, and the fringe after the face but under the glasses.
 */
function shapesOf({ hair, colour = '#2e2a2b', clothes, ground, glasses }: Looks): Shape[] {
  const back = behind[hair]
  // A crescent: the lower part of one ellipse without what a slightly higher one covers. In the
  // middle it runs from 58.6 to 60.
  const smile = both(ellipse(50, 54, 6, 6), (x, y) => y > 57 && !ellipse(50, 52.6, 6.4, 6)(x, y))
  return [
    { inside: () => true, colour: ground },
    ...(back ? [{ inside: back, colour }] : []),
    { inside: ellipse(50, 101, 37, 28), colour: clothes },
    { inside: either(box(42, 58, 58, 75), ellipse(50, 75, 8, 7)), colour: '#e5b896' },
    { inside: ellipse(50, 45, 19, 23.5), colour: '#f3ceb0' },
    { inside: both(crown, (x, y) => y < fringe[hair](x)), colour },
    ...(glasses ? [{ inside: either(ring(42, 46), ring(58, 46), box(48, 45, 52, 46.4)), colour: '#3b3f45' }] : []),
    { inside: either(ellipse(42, 46, 1.9), ellipse(58, 46, 1.9)), colour: '#3a2f2c' },
    { inside: smile, colour: '#b9705a' },
  ]
}

/**
 * Portraits, crowns and rays share this map under names, colours and "rays", so a new kind of
 * picture needs keys that can't clash with those. Callers get the same buffer each time and must
 * not write to it.
 */
const known = new Map<string, Buffer>()
function once(name: string, draw: () => Buffer) {
  const picture = known.get(name) ?? draw()
  known.set(name, picture)
  return picture
}

/** The picture of somebody who works here; not everybody has one. */
export function portraitOf(name: string): Buffer | undefined {
  const looks = everybody[name]
  return looks && once(name, () => drawn(120, 120, shapesOf(looks)))
}

/** The crown of a place in a ranking. */
export const crownIn = (colour: string) =>
  once(colour, () => {
    const tips: [number, number][] = [
      [9, 26],
      [50, 12],
      [91, 26],
    ]
    const spikes = polygon([
      [9, 26],
      [32, 46],
      [50, 12],
      [68, 46],
      [91, 26],
      [82, 78],
      [18, 78],
    ])
    // Heights are also in hundredths of the width, so this picture ends at 80 / 96 * 100, about
    // 83, just below the crown's base at 78.
    return drawn(96, 80, [{ inside: either(spikes, ...tips.map(([x, y]) => ellipse(x, y, 5))), colour }])
  })

/** Rays behind those who lead. */
export const rays = () =>
  once('rays', () => {
    // Adding 367 keeps the angle positive for the remainder and centres a ray on 0 degrees: 0
    // gives 7, which is inside, and 15 gives 22, which is not. That makes twelve rays, each 14
    // degrees wide.
    const inRay: Inside = (x, y) => ((Math.atan2(y - 44, x - 50) * 180) / Math.PI + 367) % 30 < 14
    return drawn(560, 560, [
      { inside: () => true, colour: '#228ee6' },
      { inside: inRay, colour: '#3196e8' },
    ])
  })

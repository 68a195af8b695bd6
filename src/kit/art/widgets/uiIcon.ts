/*
 * Holds a table of white icon shapes on a 48 × 48 grid and turns an entry into a picture of any
 * size and colour. The shape strings are built once, when the module loads. Each request then
 * recolours the stored string by text replacement and scales it with a surrounding group, so the
 * table itself never changes.
 */
import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import type { Color } from '../color.ts';
import { disc, line, path, times } from '../shapes.ts';

/** `uiIcon` replaces this colour with the requested one. */
const WHITE: Color = '#ffffff';
/**
 * The stroke has the same colour as the fill, so it rounds the corners and makes the shape 2 units
 * larger on each side. The tip of `play` at x 37 therefore reaches 39. Leave that space when
 * drawing near the edge of the grid.
 */
const filledShape = (d: string): string =>
  path(d, WHITE, ` stroke="${WHITE}" stroke-width="4" stroke-linejoin="round"`);
const strokedLine = (d: string, width = 7): string => line(d, WHITE, width);

/** Icons for buttons, each 48 × 48. */
const uiIcons = {
  close: strokedLine('M13 13 L35 35 M35 13 L13 35', 8.5),
  check: strokedLine('M10 26 L20 35 L38 14', 8),
  plus: strokedLine('M24 10 V38 M10 24 H38', 8),
  minus: strokedLine('M10 24 H38', 8),
  pause: strokedLine('M17 13 V35 M31 13 V35', 8.5),
  play: filledShape('M16 11 L37 24 L16 37z'),
  video: `<path fill-rule="evenodd" fill="${WHITE}" d="M9 9 H39 a5 5 0 0 1 5 5 V34 a5 5 0 0 1 -5 5 H9 a5 5 0 0 1 -5 -5 V14 a5 5 0 0 1 5 -5z M19.5 15.5 a1.6 1.6 0 0 0 -2.4 1.4 V31.1 a1.6 1.6 0 0 0 2.4 1.4 L32 25.4 a1.6 1.6 0 0 0 0 -2.8z"/>`,
  home: filledShape('M24 8 L41 23 H36 V39 H28 V29 H20 V39 H12 V23 H7z'),
  back: strokedLine('M10 24 H38 M21 12 L9 24 L21 36', 7.5),
  forward: strokedLine('M10 24 H38 M27 12 L39 24 L27 36', 7.5),
  left: strokedLine('M29 10 L15 24 L29 38', 8.5),
  right: strokedLine('M19 10 L33 24 L19 38', 8.5),
  up: strokedLine('M10 30 L24 16 L38 30', 8.5),
  down: strokedLine('M10 18 L24 32 L38 18', 8.5),
  again: strokedLine('M36.5 16 A15 15 0 1 0 39 26', 6.5) + filledShape('M39 7 V18.5 H27.5z'),
  sound:
    filledShape('M8 19 H15 L24 11 V37 L15 29 H8z') +
    strokedLine('M31 18 Q34.5 24 31 30 M37 13 Q43 24 37 35', 4.5),
  mute: filledShape('M8 19 H15 L24 11 V37 L15 29 H8z') + strokedLine('M32 19 L42 29 M42 19 L32 29', 5),
  music:
    strokedLine('M18 34 V12 L37 8 V30', 5) +
    strokedLine('M18 18.5 L37 14.5', 5) +
    disc(13.5, 34.5, 6, WHITE) +
    disc(32.5, 30.5, 6, WHITE),
  settings:
    times(
      8,
      (i) =>
        `<rect x="20" y="3.5" width="8" height="12" rx="2.5" fill="${WHITE}" transform="rotate(${i * 45} 24 24)"/>`,
    ) +
    `<path fill-rule="evenodd" fill="${WHITE}" d="M24 9.5 a14.5 14.5 0 1 0 .01 0z M24 17.5 a6.5 6.5 0 1 1 -.01 0z"/>`,
  lock:
    strokedLine('M16 22 V16 a8 8 0 0 1 16 0 V22', 5) +
    `<path fill-rule="evenodd" fill="${WHITE}" d="M13 20.5 H35 a4 4 0 0 1 4 4 V37 a4 4 0 0 1 -4 4 H13 a4 4 0 0 1 -4 -4 V24.5 a4 4 0 0 1 4 -4z M24 26 a3.4 3.4 0 0 0 -1.8 6.3 V35.5 h3.6 V32.3 a3.4 3.4 0 0 0 -1.8 -6.300z"/>`,
  list:
    strokedLine('M19 13 H39 M19 24 H39 M19 35 H39', 6) +
    [13, 24, 35].map((y) => disc(10, y, 3.6, WHITE)).join(''),
  question: strokedLine('M16 17.5 a8 8 0 1 1 11.5 7.2 q-3.5 1.8 -3.5 5', 6.5) + disc(24, 38.5, 4, WHITE),
  exclaim: strokedLine('M24 10 V27', 8) + disc(24, 38, 4.6, WHITE),
  star: filledShape('M24 7 L29 18 L41 19.5 L32 27.8 L34.5 39.5 L24 33.5 L13.5 39.5 L16 27.8 L7 19.5 L19 18z'),
  heart: filledShape('M24 39 L10 25 A8.6 8.6 0 0 1 24 14.5 A8.6 8.6 0 0 1 38 25z'),
  gift:
    filledShape('M10 24 H38 V39 H10z') +
    filledShape('M8 16 H40 V20 H8z') +
    strokedLine('M24 15 q-11 -1 -9 -7 q4 -4 9 7 q5 -11 9 -7 q2 6 -9 7', 3.8),
  share:
    strokedLine('M15 24 L33 14 M15 24 L33 34', 4.5) +
    disc(13, 24, 6, WHITE) +
    disc(34, 13, 6, WHITE) +
    disc(34, 35, 6, WHITE),
  cart: strokedLine('M6 11 H12 L17 29 H35 L39 16 H14', 5) + disc(19, 37, 4, WHITE) + disc(33, 37, 4, WHITE),
  flag: strokedLine('M13 8 V41', 5.5) + filledShape('M16 10 H37 L31 18 L37 26 H16z'),
  bolt: filledShape('M27 7 L12 27 H22 L20 41 L36 20 H26z'),
  clock: strokedLine('M24 9 a15 15 0 1 0 .01 0z', 5.5) + strokedLine('M24 16 V25 L30 28', 4.5),
} as const;

/**
 * Comes from the keys of the table, so a new entry can be requested at once, and removing one
 * breaks its callers at compile time.
 */
export type UiIconName = keyof typeof uiIcons;

/** An icon for a button, white unless another colour is requested. */
export function uiIcon(name: UiIconName, size: number, color: Color = WHITE): Art {
  // Replaces each occurrence in fills and strokes alike. A shape that spells white differently,
  // such as `#fff`, would keep its colour, so new entries must use `WHITE`.
  const shapes = uiIcons[name].replaceAll(WHITE, color);
  // Rounding keeps the markup short, and the plus sign drops trailing zeros: size 36 gives 0.75
  // instead of "0.7500", and size 44.8 gives 0.9333.
  const scale = +(size / 48).toFixed(4);
  return art(size, size, `<g transform="scale(${scale})">${shapes}</g>`);
}

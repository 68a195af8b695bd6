/*
 * Draws a frame that fits around a shaft of any width. The height is fixed, while posts, lanterns,
 * rope and bucket take their places from the width. The origin is on the ground in the middle of
 * the shaft, so everything that stands up has a negative y.
 */
import type { Art } from '#kit';
import {
  artAt,
  box,
  darker,
  disc,
  faded,
  fineline,
  lighter,
  line,
  outlined,
  oval,
  path,
  radialGradient,
  times,
} from '#kit';
import { wild } from '../palette.ts';

const { wood, stone } = wild;
const HEIGHT = 250;
const STEEL_COLOR = darker(stone, 0.2);

/**
 * The glow comes before the lamp, so that it shines from behind it. The little roof comes last and
 * covers the end of the cord.
 */
const lantern = (x: number): string =>
  line(`M${x} ${-HEIGHT} v34`, STEEL_COLOR, 4) +
  disc(x, -HEIGHT + 56, 44, radialGradient(faded('#ffe08a', 0.75), faded('#ffe08a', 0))) +
  box(x - 11, -HEIGHT + 42, 22, 28, 4, '#ffe58a', fineline) +
  path(`M${x - 16} ${-HEIGHT + 44} L${x} ${-HEIGHT + 30} L${x + 16} ${-HEIGHT + 44}z`, STEEL_COLOR, fineline);

/** A wooden frame over a shaft of this width, with a wheel and a bucket. */
export function gantry(width: number): Art {
  // The posts stand outside the shaft. For a width of 200 they are at -134 and 134, and being 24
  // wide they leave 22 free on each side of the opening.
  const postX = width / 2 + 34;
  // Rope, bucket and wheel all use this x, so they stay in one vertical line when the width
  // changes.
  const bucketX = width * 0.27;
  // `side` is -1 or 1 and mirrors the post with its slanting brace. The -12 isn't mirrored,
  // because it only centres the 24 wide box.
  const post = (side: number) =>
    box(side * postX - 12, -HEIGHT - 10, 24, HEIGHT + 14, 4, wood, outlined) +
    line(`M${side * postX - 4} ${-HEIGHT + 40} V-12`, lighter(wood, 0.3), 4) +
    path(
      `M${side * (postX - 8)} ${-HEIGHT + 96} L${side * (postX - 96)} ${-HEIGHT + 6} h${side * -20} L${side * (postX - 8)} ${-HEIGHT + 120}z`,
      darker(wood, 0.12),
      outlined,
    );
  // The crossbeam is drawn after posts and lanterns and hides their upper ends, and the wheel goes
  // over the beam. The canvas grows with the posts: a width of 200 makes it 348 wide.
  return artAt(
    -postX - 40,
    -HEIGHT - 80,
    2 * postX + 80,
    HEIGHT + 90,
    [-1, 1].map(post).join('') +
      lantern(-width * 0.33) +
      lantern(width * 0.4) +
      line(`M${bucketX} ${-HEIGHT} V-96`, '#6b5a44', 4) +
      path(`M${bucketX - 24} -96 H${bucketX + 24} L${bucketX + 18} -54 H${bucketX - 18}z`, wood, outlined) +
      line(`M${bucketX - 20} -76 H${bucketX + 20}`, STEEL_COLOR, 5) +
      oval(bucketX, -97, 22, 6, '#e2854a', fineline) +
      box(-postX - 30, -HEIGHT - 22, 2 * postX + 60, 28, 6, lighter(wood, 0.08), outlined) +
      line(`M${-postX} ${-HEIGHT - 14} H${postX - 80}`, lighter(wood, 0.4), 4) +
      times(7, (i) => disc(-postX + 30 + i * ((2 * postX - 60) / 6), -HEIGHT - 6, 3, darker(wood, 0.5))) +
      disc(bucketX, -HEIGHT - 26, 34, STEEL_COLOR, outlined) +
      disc(bucketX, -HEIGHT - 26, 22, lighter(stone, 0.2), fineline) +
      line(`M${bucketX - 20} ${-HEIGHT - 26} h40 M${bucketX} ${-HEIGHT - 46} v40`, STEEL_COLOR, 5) +
      disc(bucketX, -HEIGHT - 26, 7, STEEL_COLOR, fineline),
  );
}

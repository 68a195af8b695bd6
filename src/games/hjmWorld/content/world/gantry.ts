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
const HIGH = 250;
const STEEL = darker(stone, 0.2);

/** A lantern on its chain. */
const lantern = (x: number): string =>
  line(`M${x} ${-HIGH} v34`, STEEL, 4) +
  disc(x, -HIGH + 56, 44, radialGradient(faded('#ffe08a', 0.75), faded('#ffe08a', 0))) +
  box(x - 11, -HIGH + 42, 22, 28, 4, '#ffe58a', fineline) +
  path(`M${x - 16} ${-HIGH + 44} L${x} ${-HIGH + 30} L${x + 16} ${-HIGH + 44}z`, STEEL, fineline);

/** Beams over a shaft, as wide as that, with the wheel that lifts the bucket. It stands on both its banks. */
export function gantry(width: number): Art {
  const half = width / 2 + 34;
  const bucket = width * 0.27;
  const post = (side: number) =>
    box(side * half - 12, -HIGH - 10, 24, HIGH + 14, 4, wood, outlined) +
    line(`M${side * half - 4} ${-HIGH + 40} V-12`, lighter(wood, 0.3), 4) +
    path(
      `M${side * (half - 8)} ${-HIGH + 96} L${side * (half - 96)} ${-HIGH + 6} h${side * -20} L${side * (half - 8)} ${-HIGH + 120}z`,
      darker(wood, 0.12),
      outlined,
    );
  return artAt(
    -half - 40,
    -HIGH - 80,
    2 * half + 80,
    HIGH + 90,
    [-1, 1].map(post).join('') +
      lantern(-width * 0.33) +
      lantern(width * 0.4) +
      line(`M${bucket} ${-HIGH} V-96`, '#6b5a44', 4) +
      path(`M${bucket - 24} -96 H${bucket + 24} L${bucket + 18} -54 H${bucket - 18}z`, wood, outlined) +
      line(`M${bucket - 20} -76 H${bucket + 20}`, STEEL, 5) +
      oval(bucket, -97, 22, 6, '#e2854a', fineline) +
      box(-half - 30, -HIGH - 22, 2 * half + 60, 28, 6, lighter(wood, 0.08), outlined) +
      line(`M${-half} ${-HIGH - 14} H${half - 80}`, lighter(wood, 0.4), 4) +
      times(7, (i) => disc(-half + 30 + i * ((2 * half - 60) / 6), -HIGH - 6, 3, darker(wood, 0.5))) +
      disc(bucket, -HIGH - 26, 34, STEEL, outlined) +
      disc(bucket, -HIGH - 26, 22, lighter(stone, 0.2), fineline) +
      line(`M${bucket - 20} ${-HIGH - 26} h40 M${bucket} ${-HIGH - 46} v40`, STEEL, 5) +
      disc(bucket, -HIGH - 26, 7, STEEL, fineline),
  );
}

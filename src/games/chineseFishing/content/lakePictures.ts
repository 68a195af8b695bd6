/*
 * Paints the small lake pictures as layers of SVG text, where whatever is added later covers what
 * came before. `lakePicture` takes a seed and a `LakeLook`, draws sky, sun, two rows of mountains,
 * water, ripples and a boat, and puts the foreground on top. The seed varies the mountains, while
 * the look sets colors and heights. The results are collected in `lakePictures` under the names by
 * which they are looked up.
 */
import type { Art, Color } from '#kit';
import {
  art,
  box,
  Chance,
  clipped,
  darker,
  lighter,
  lilyPad,
  line,
  mix,
  path,
  scaledAt,
  smoothPath,
  sun,
  times,
  tree,
  verticalGradient,
} from '#kit';
import { ink } from './palette.ts';

/**
 * The same size as the icon in `SelectItem` in windows.ts, so the picture fills that place without
 * being stretched.
 */
const [PICTURE_WIDTH, PICTURE_HEIGHT] = [236, 168];
/**
 * The water starts here and fills the lower 64 px. Mountain heights are measured upwards from this
 * line.
 */
const SHORE_Y = 104;

interface LakeLook {
  readonly sky: Color;
  readonly hills: Color;
  readonly water: Color;
  /**
   * Pixels above `SHORE_Y` for a peak with a height share of 1. The back row uses 80 to 100 % of
   * it, the front row 50 to 75 %.
   */
  readonly mountainHeight: number;
  readonly hasSnow?: boolean;
  /**
   * Changes just the color of the disc in the sky. The dark sky and water have to come from the
   * other colors.
   */
  readonly isNight?: boolean;
  /**
   * SVG text in the coordinates of the picture, drawn last and therefore over the boat and the
   * water.
   */
  readonly foreground: string;
}

/**
 * Seven stalks, 8 px apart, that fan out from the middle one. They start at y 172, below the lower
 * edge at 168, so clipping hides their ends. For i = 1 the tip is 6 px to the left and 44 + 17 =
 * 61 px up.
 */
const reeds = (x: number) =>
  times(7, (i) =>
    line(`M${x + i * 8} 172 q${i - 3} -30 ${(i - 3) * 3} ${-44 - ((i * 17) % 22)}`, '#5f6f4a', 4),
  );

/** A small painting of a lake with round corners. */
function lakePicture(
  seed: number,
  { sky, hills, water, mountainHeight, hasSnow, isNight, foreground }: LakeLook,
): Art {
  // Both rows of mountains draw from this one sequence, so an additional or reordered draw changes
  // the mountains after it.
  const random = new Chance(seed);
  // `i` may be a fraction: the front row passes 0.5, 1.5 and 2.5 and so stands in the gaps of the
  // back row.
  const mountain = (i: number, color: Color, heightShare: number) => {
    // Peaks are 66 px apart but reach 70 px to each side, so neighbors overlap. With height 86 and
    // share 0.5 the top is at 104 - 43 = 61.
    const [x, topY, halfWidth] = [
      20 + i * 66 + random.between(-14, 14),
      SHORE_Y - mountainHeight * heightShare,
      70,
    ];
    // The feet lie 4 px below the shore, where the water painted later covers the flat lower edge.
    const slopePath = smoothPath([
      [x - halfWidth, SHORE_Y + 4],
      [x - halfWidth * 0.4, topY + mountainHeight * heightShare * 0.36],
      [x - 4, topY],
      [x + halfWidth * 0.34, topY + mountainHeight * heightShare * 0.3],
      [x + halfWidth, SHORE_Y + 4],
    ]);
    // The cap has a fixed size and reaches 20 px below the peak, whatever the mountain's height.
    // It suits high mountains: at height 86 even the lowest one rises 43 px.
    const snowCapPath = `M${x - 15} ${topY + 16} L${x - 3} ${topY + 1} L${x + 14} ${topY + 14} L${x + 5} ${topY + 11} L${x - 2} ${topY + 20} L${x - 8} ${topY + 12}z`;
    return (
      path(`${slopePath}z`, verticalGradient(color, mix(color, sky, 0.7))) +
      (hasSnow ? path(snowCapPath, '#ffffff') : '')
    );
  };
  return art(
    PICTURE_WIDTH,
    PICTURE_HEIGHT,
    clipped(
      `water${seed}`,
      box(0, 0, PICTURE_WIDTH, PICTURE_HEIGHT, 12, '#ffffff'),
      box(0, 0, PICTURE_WIDTH, PICTURE_HEIGHT, 0, verticalGradient(sky, lighter(sky, 0.6))) +
        sun(186, 34, 13, isNight ? '#fff6d0' : '#d9583f') +
        times(4, (i) => mountain(i, lighter(hills, 0.35), random.between(0.8, 1))) +
        times(3, (i) => mountain(i + 0.5, hills, random.between(0.5, 0.75))) +
        box(
          0,
          SHORE_Y,
          PICTURE_WIDTH,
          PICTURE_HEIGHT - SHORE_Y,
          0,
          verticalGradient(lighter(water, 0.3), darker(water, 0.3)),
        ) +
        times(5, (i) =>
          line(`M${(i * 71) % 190} ${SHORE_Y + 12 + i * 10} q14 -6 28 0`, '#ffffff', 2.5, 0.5),
        ) +
        path('M96 128 q24 10 52 0 q-6 14 -14 15 h-24 q-10 -2 -14 -15z', '#3a332c') +
        line('M140 128 L160 108', '#3a332c', 2.5) +
        path('M112 129 q2 -14 16 -14 q12 0 12 14z', '#5f5546') +
        foreground,
    ),
  );
}

/**
 * Pictures of the lakes that the player can choose. The names consist of "cd" and the level in the table of lakes, for
 * example "cd1" for the first lake.
 */
export const lakePictures: Readonly<Record<string, Art>> = {
  // The picture of the first lake
  cd1: lakePicture(1, {
    sky: '#e9e2c6',
    hills: '#93a37c',
    water: '#8fb79a',
    mountainHeight: 26,
    foreground: reeds(4) + reeds(190),
  }),
  cd2: lakePicture(2, {
    sky: '#e2e3cf',
    hills: '#6f8f7c',
    water: '#6fa39a',
    mountainHeight: 48,
    foreground:
      scaledAt(26, 160, 0.5, tree(ink, 'bamboo', 3).svg) + scaledAt(196, 152, 0.5, lilyPad(ink, 1).svg),
  }),
  cd3: lakePicture(3, {
    sky: '#f0d9bc',
    hills: '#7c7a74',
    water: '#5f8fa0',
    mountainHeight: 70,
    foreground: scaledAt(36, 160, 0.6, lilyPad(ink, 2).svg) + scaledAt(204, 158, 0.5, lilyPad(ink, 5).svg),
  }),
  cd4: lakePicture(4, {
    sky: '#c9d6dc',
    hills: '#5a6a78',
    water: '#33566a',
    mountainHeight: 86,
    hasSnow: true,
    foreground:
      scaledAt(24, 166, 0.42, tree(ink, 'snowy', 2).svg) +
      scaledAt(212, 166, 0.36, tree(ink, 'snowy', 5).svg),
  }),
  cd5: lakePicture(5, {
    sky: '#3d4f86',
    hills: '#2c3a60',
    water: '#22406a',
    mountainHeight: 62,
    isNight: true,
    foreground:
      scaledAt(26, 160, 0.5, tree(ink, 'bamboo', 4).svg) + scaledAt(204, 158, 0.5, lilyPad(ink, 3).svg),
  }),
};

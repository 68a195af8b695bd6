/*
 * Draws the standing decorations as SVG strings, each wrapped in an `Art` with its own bounds.
 * They share one coordinate system: y 0 is the ground at the foot, and higher points have negative
 * y. The bounds reach 8 units below the foot to hold the shadow. Within a drawing, later shapes
 * cover earlier ones, so the order of the terms matters.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  box,
  darker,
  disc,
  fineline,
  groundShadow,
  lettering,
  lighter,
  line,
  outlined,
  outlinedLine,
  oval,
  path,
  picture,
  times,
} from '#kit';
import { temple } from '../palette.ts';

// Decorations along the upper wall of a map. The player can't get behind them.

const STONE_COLOR = darker(temple.stone, 0.06);
/**
 * Stacked from the base up, with neighbouring pieces overlapping by at least two units so that no
 * ground shows between them. The shaft, for example, ends at -12 while the top of the base is at
 * -14.
 */
export const lantern: Art = artAt(
  -40,
  -128,
  80,
  136,
  groundShadow(32, 8) +
    box(-24, -14, 48, 14, 4, STONE_COLOR, outlined) +
    box(-9, -50, 18, 38, 3, STONE_COLOR, outlined) +
    box(-24, -60, 48, 12, 4, lighter(STONE_COLOR, 0.2), outlined) +
    box(-18, -90, 36, 32, 4, '#ffd66b', outlined) +
    line('M0 -88 V-60 M-16 -74 H16', darker(STONE_COLOR, 0.3), 4) +
    path('M-36 -86 Q-16 -92 -10 -112 H10 Q16 -92 36 -86z', lighter(STONE_COLOR, 0.12), outlined) +
    disc(0, -114, 6, STONE_COLOR, fineline),
);

/**
 * The origin is the foot of the pole, not the middle of the picture. The cloth spans x 4 to 62, so
 * the word is centred at 33; at size 44 there is room for one Chinese character.
 */
export const banner = (word: string, color: Color): Art =>
  artAt(
    -20,
    -206,
    92,
    214,
    groundShadow(18, 5) +
      outlinedLine('M0 -196 V-2', '#8a5a36', 6) +
      disc(0, -198, 6, '#ffd65c', fineline) +
      path('M4 -184 H62 V-84 L48 -92 L34 -78 L20 -92 L4 -84z', color, outlined) +
      lettering(33, -120, 44, word, '#fff3dc'),
  );

/**
 * The eight studs sit 45 degrees apart at radius 45.5, halfway between the skin's edge at 39 and
 * the drum's edge at 52. The legs are drawn first so that the body hides their upper ends.
 */
export const drum: Art = artAt(
  -62,
  -126,
  124,
  134,
  groundShadow(52, 9) +
    outlinedLine('M-40 -50 L-50 -2 M40 -50 L50 -2', '#8a5a36', 7) +
    disc(0, -66, 52, '#b8402f', outlined) +
    disc(0, -66, 39, '#f6e4c0', fineline) +
    disc(0, -66, 12, '#d8693f') +
    times(8, (i) =>
      disc(Math.cos((i * Math.PI) / 4) * 45.5, -66 + Math.sin((i * Math.PI) / 4) * 45.5, 3.4, '#ffd65c'),
    ),
);

/**
 * One colour for each staff position in the rack, matched by index. A fifth position would need a
 * fifth colour.
 */
const STAFF_COLORS: readonly Color[] = ['#8e2f2b', '#b8862b', '#5a6f9a', '#6a8a4a'];
/**
 * Each staff leans 4 units to the left over its height of 136, so its golden tip, 20 units long,
 * shifts by about 0.6 to stay on the same line. The crossbars come last and lie in front of the
 * staffs.
 */
export const staffRack: Art = artAt(
  -78,
  -150,
  156,
  158,
  groundShadow(70, 8) +
    box(-70, -110, 12, 110, 3, '#8a5a36', outlined) +
    box(58, -110, 12, 110, 3, '#8a5a36', outlined) +
    [-40, -13, 14, 41]
      .map(
        (x, i) =>
          outlinedLine(`M${x} -142 L${x - 4} -6`, STAFF_COLORS[i]!, 7) +
          line(`M${x} -142 L${x - 0.6} -122`, '#ffd65c', 7),
      )
      .join('') +
    box(-76, -92, 152, 12, 4, '#a4713f', outlined) +
    box(-76, -36, 152, 12, 4, '#a4713f', outlined),
);

/**
 * The glowing ends are listed in the order of the sticks, one unit above each: the left stick ends
 * at -96 and its ember is at -97. Change both together.
 */
export const censer: Art = artAt(
  -50,
  -118,
  100,
  126,
  groundShadow(40, 8) +
    outlinedLine('M-24 -30 L-30 -2 M24 -30 L30 -2 M0 -26 V0', '#5f6a4a', 6) +
    path('M-42 -66 H42 Q38 -22 0 -20 Q-38 -22 -42 -66z', '#7a8a5a', outlined) +
    oval(0, -66, 42, 9, '#5a4a3c', outlined) +
    line('M-14 -68 V-96 M0 -68 V-106 M14 -68 V-94', '#b8402f', 4) +
    [-14, 0, 14].map((x, i) => disc(x, [-97, -107, -95][i] ?? 0, 3.6, '#ffb347')).join(''),
);

export const decorationAt = (decoration: Art, x: number, y: number): PartSource =>
  picture(decoration, { x, y });

/*
 * Draws the melee weapons as SVG strings and turns them into a lookup of finished pictures. The
 * drawings share one layout: the handle lies around the origin and the weapon points to the right.
 * Each string then goes through weaponPicture and is stored under a key made from its position.
 */
import type { Art, Color } from '#kit';
import { disc, line, moved, OUTLINE, outlineStroke, scaledAt, shadedPath } from '#kit';
import { weaponPicture } from '../guns.ts';

const flameColor = '#ff7a2c';
const bigBlade = (color: Color, highlightColor: Color) =>
  shadedPath('M8 -12 L72 -12 L94 0 L72 12 L8 12 Z', color, {
    line: 3.6,
    inside: line('M16 -4 h52', highlightColor, 4, 0.9),
  });
/**
 * Added after the blade, because the blade starts at x 8 and the crosspiece, which spans x 2 to
 * 10, has to cover that end.
 */
const hilt = (color: Color) =>
  shadedPath('M-26 -5 H6 V5 H-26 Z', '#5a3d2a', { line: 3.4, depth: 2 }) +
  shadedPath('M2 -19 H10 V19 H2 Z', color, { line: 3.4, depth: 2 });

const fishWeapon =
  shadedPath(
    'M-30 -12 L-10 -3 Q22 -24 62 -12 Q80 -4 86 2 Q76 14 56 16 Q20 20 -10 6 L-32 16 L-24 2 Z',
    '#9cc4d8',
    {
      line: 3.6,
      inside:
        line('M8 9 Q34 17 66 8', '#f2fafd', 7) + line('M26 -6 q6 7 0 13 M40 -8 q6 8 0 15', '#5f8ba3', 3),
    },
  ) +
  disc(68, -3, 4.6, '#ffffff', outlineStroke(2.6)) +
  line('M70 -3 h.1', OUTLINE, 3.6);
const fryingPan =
  shadedPath('M-30 -5 H28 V5 H-30 Z', '#a9713e', { line: 3.6, depth: 2 }) +
  disc(56, 0, 27, '#4a5260', outlineStroke(3.6)) +
  disc(56, 0, 19, '#6a7484') +
  line('M44 -10 q6 -6 14 -6', '#ffffff', 3, 0.6);
const iceBlade =
  shadedPath('M8 -7 Q52 -12 94 -22 Q84 4 48 9 L8 8 Z', '#8fe0ff', {
    line: 3.6,
    inside: line('M18 -2 q34 -3 62 -12', '#ffffff', 4, 0.9),
  }) + hilt('#3f8fd8');
const chainsaw =
  shadedPath('M22 -9 H88 Q98 0 88 9 H22 Z', '#c9d2de', { line: 3.6 }) +
  line('M28 0 h56', '#7d8796', 4) +
  line(
    'M30 -12 l5 -5 M44 -12 l5 -5 M58 -12 l5 -5 M72 -12 l5 -5 M30 13 l5 5 M44 13 l5 5 M58 13 l5 5 M72 13 l5 5',
    OUTLINE,
    4,
  ) +
  shadedPath('M-22 -15 H26 V15 H-22 Z', '#ff8a2c', {
    line: 3.6,
    inside: line('M-14 -8 h30', '#ffe0b0', 4, 0.9),
  }) +
  line('M-14 -16 V-26 H14 V-16', OUTLINE, 8) +
  line('M-14 -16 V-26 H14 V-16', '#5a6270', 3);

/**
 * The order decides the keys: the fish at index 0 becomes dao-1 and the chainsaw at index 4
 * becomes dao-5. Add new drawings at the end, or existing names will show other weapons.
 */
const drawings = [
  fishWeapon,
  scaledAt(0, 6, 0.95, fryingPan),
  iceBlade,
  bigBlade(flameColor, '#ffe27a') + hilt('#ffc531'),
  moved(0, 8, chainsaw),
];

/** Pictures of the melee weapons. The keys are the names in the table. */
export const meleePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  drawings.map((svg, i) => [`dao-${i + 1}`, weaponPicture(svg)]),
);

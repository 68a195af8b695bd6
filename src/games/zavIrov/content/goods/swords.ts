/*
 * Puts each sword together as SVG text from shared parts and a blade of its own, and fits the
 * results into square icons. All parts use the same coordinates, so joining their texts is enough
 * to assemble a sword. The order is the painting order: tassel, grip, blade, then the guard over
 * the joint.
 */
import type { Art, Color } from '#kit';
import { darker, disc, fineline, fittedIntoSquare, line, OUTLINE, shadedPath } from '#kit';

// All swords lie along the x axis, with the grip at 0 and the tip at about 100.

const GOLD: Color = '#f2b632';

/**
 * The handle ends at x 4 and the blades start at x 8. The knob, with radius 7 around x -30, covers
 * the other end of the handle.
 */
const grip = (color: Color, knob: Color = GOLD): string =>
  line('M-26 0 H4', OUTLINE, 14) +
  line('M-26 0 H4', color, 7) +
  line('M-18 -3 l3 6 M-8 -3 l3 6', darker(color, 0.35), 2.5) +
  disc(-30, 0, 7, knob, fineline);
/**
 * Has to come before the grip, because its upper end at (-34, 2) lies under the knob.
 */
const tassel = (color: Color): string =>
  line('M-34 2 Q-46 10 -44 26', OUTLINE, 10) + line('M-34 2 Q-46 10 -44 26', color, 5);
/**
 * Reaches from about x 0 to 13, so it hides the gap between handle and blade if it is drawn after
 * both.
 */
const guard = (color: Color = GOLD): string =>
  shadedPath('M2 -17 L13 -14 Q9 0 13 14 L2 17 Q-3 0 2 -17 Z', color, { line: 4 });
/**
 * Each blade passes its own path, as the edges differ. The paths have negative y values, which is
 * the upper half of the blade.
 */
const lightReflection = (d: string): string => line(d, '#ffffff', 3.5, 0.75);

/** From the wooden training sword to the best one. The keys, `g1_…`, are the picture names in the table. */
const swordSvgs: Readonly<Record<string, string>> = {
  g1_0:
    tassel('#e0483a') +
    grip('#8a5a34', '#c98d52') +
    shadedPath('M8 -9 L84 -8 Q100 0 84 8 L8 9 Z', '#d09a5e', {
      inside: line('M18 -2 q14 -5 26 0 t26 0 M24 5 h38', '#a06a38', 3),
    }),
  g1_01:
    grip('#5a4a34', '#b98f4a') +
    shadedPath('M8 -7 L28 -6 Q60 -17 80 -9 L102 0 L80 9 Q60 17 28 6 L8 7 Z', '#7fae8c', {
      inside: line('M16 0 H92', '#4f7f62', 4) + lightReflection('M40 -7 q16 -5 32 -1'),
    }) +
    guard('#b98f4a'),
  g1_02:
    grip('#3b3f52', '#8f98a6') +
    shadedPath('M8 -11 L82 -10 L102 0 L82 10 L8 11 Z', '#b4bcc8', {
      inside: line('M10 0 H90', '#59616f', 6) + lightReflection('M20 -7 H70'),
    }) +
    guard('#59616f'),
  g1_1:
    grip('#3f5f8a', '#bfe6ff') +
    shadedPath('M8 -7 L26 -14 L40 -7 L60 -14 L74 -6 L104 0 L74 6 L60 14 L40 7 L26 14 L8 7 Z', '#a9dcf8', {
      inside: line('M26 -12 L40 4 L60 -12 L74 4', '#ffffff', 3, 0.8),
    }) +
    guard('#5fa8e0'),
  g1_11:
    tassel('#2fae7f') +
    grip('#1f6f5a', '#e8fff2') +
    shadedPath('M8 -6 L92 -5 L108 0 L92 5 L8 6 Z', '#5fd8a4', { inside: lightReflection('M16 -2 H84') }) +
    guard('#e8fff2'),
  g1_2:
    grip('#3f2a6a') +
    shadedPath('M8 -10 L40 -13 L36 -4 L70 -13 L66 -3 L106 -6 L72 13 L74 5 L42 15 L44 7 L8 10 Z', '#a77bf0', {
      inside: line('M14 0 L40 -4 L40 4 L72 -2', '#f0e2ff', 3.5),
    }) +
    guard('#ffe06a'),
  g1_3:
    tassel(GOLD) +
    grip('#7a2a22') +
    shadedPath(
      'M8 -10 Q20 -18 32 -10 Q44 -3 56 -11 Q68 -18 80 -9 L106 0 L80 9 Q68 3 56 11 Q44 18 32 10 Q20 3 8 10 Z',
      '#ff5f42',
      { inside: line('M12 0 q12 -6 24 0 t24 0 t24 0', '#ffd27a', 5) },
    ) +
    guard(),
  g1_4:
    grip('#a8323a') +
    shadedPath(
      'M8 -10 L30 -10 L38 -17 L47 -11 L84 -12 L108 0 L84 12 L47 11 L38 17 L30 10 L8 10 Z',
      '#ffd84a',
      {
        inside: line('M16 0 H92', '#ff9640', 5) + lightReflection('M50 -7 H80'),
      },
    ) +
    shadedPath('M4 -8 Q-2 -24 -16 -28 Q-4 -30 14 -18 L14 18 Q-4 30 -16 28 Q-2 24 4 8 Z', '#fff3c0', {
      line: 4,
    }) +
    disc(9, 0, 6.5, '#ff4a4a', fineline),
};

/**
 * The drawings are larger than an icon: `g1_4` reaches from the knob at x -37 to the tip at 108,
 * about 145 units. Each one is therefore fitted into the square separately.
 */
export const swordIcons = (size: number): Readonly<Record<string, Art>> =>
  Object.fromEntries(Object.entries(swordSvgs).map(([name, svg]) => [name, fittedIntoSquare(svg, size)]));

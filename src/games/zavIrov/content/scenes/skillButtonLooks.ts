import type { Art, Color } from '#kit';
import { art, box, fineline, line, moved, OUTLINE, path, scaledSvg, times } from '#kit';

/** Size of the icons on the buttons. They are drawn on a grid of 64 × 64 and then scaled up. */
export const SKILL_ICON_SIZE = 76;
const ICON_MIDDLE = 32;

/** A blade that points up. Its lower end is at the origin. */
const blade = (length: number, width: number): string =>
  path(
    `M0 ${-length} L${width / 2} ${-length + width} V0 H${-width / 2} V${-length + width}z`,
    '#ffffff',
    fineline,
  );
const sword = (length: number, width = 11): string =>
  box(-3, 2, 6, 11, 2, '#ffffff', fineline) +
  blade(length, width) +
  box(-width, -2, width * 2, 6, 2, '#ffffff', fineline);
const placedSword = (x: number, y: number, angle: number, length: number, width?: number) =>
  moved(x, y, sword(length, width), angle);
const skillIcon = (svg: string): Art =>
  art(SKILL_ICON_SIZE, SKILL_ICON_SIZE, scaledSvg(SKILL_ICON_SIZE / 64, svg));

/** Button colours and icons, by skill number. Each icon shows how the swords of the skill fly. */
export const skillButtonLooks = {
  // A sword that falls from the sky.
  s1: {
    color: '#1f9488',
    sign: skillIcon(
      line('M8 52 Q32 66 56 52', OUTLINE, 11) +
        line('M8 52 Q32 66 56 52', '#ffffff', 5) +
        placedSword(32, 16, 180, 36, 14),
    ),
  },
  // Two swords, one after the other.
  s2: { color: '#3f86d8', sign: skillIcon(placedSword(26, 19, 90, 32) + placedSword(16, 45, 90, 32)) },
  // Swords in all directions.
  s3: {
    color: '#8a5ad0',
    sign: skillIcon(
      times(5, (i) => moved(ICON_MIDDLE, ICON_MIDDLE + 2, moved(0, -8, blade(21, 11)), i * 72)),
    ),
  },
  // Swords that circle around the player.
  s4: {
    color: '#3f9e4f',
    sign: skillIcon(
      times(4, (i) => moved(ICON_MIDDLE, ICON_MIDDLE, moved(-8, -20, sword(22, 9), 90, 0.9), i * 90)),
    ),
  },
  // A fan of swords that fly off one by one.
  s5: {
    color: '#c98a1c',
    sign: skillIcon(
      [48, 132, 90].map((angle) => moved(10, ICON_MIDDLE, moved(0, -12, blade(34, 11)), angle)).join(''),
    ),
  },
  s6: { color: '#7f8f96', sign: skillIcon(placedSword(ICON_MIDDLE, 46, 0, 36)) },
  // One huge sword.
  s7: { color: '#d4543c', sign: skillIcon(moved(18, 46, sword(46, 20), 45)) },
} as const satisfies Readonly<Record<string, { readonly color: Color; readonly sign: Art }>>;

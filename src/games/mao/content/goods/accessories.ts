/*
 * Draws the weapon accessories as strings of SVG and turns them into pictures of equal size. Small
 * helpers produce solid parts, highlights, notches, lenses and bullet tips, and each drawing joins
 * their results with `+`. The order matters, since SVG paints later elements over earlier ones. At
 * the end all drawings are scaled and wrapped under their own keys.
 */
import type { Art, Color } from '#kit';
import { art, darker, disc, fineline, line, OUTLINE, scaledAt, shadedPath } from '#kit';

/**
 * Side of the square picture. The drawings use nearly the same range and are shrunk to 0.95 and
 * shifted by 2 at the end, so that thick outlines near the edge keep some room: x 80 lands at 80 *
 * 0.95 + 2 = 78.
 */
const PICTURE_SIZE = 84;
const thinOutline = fineline;
/**
 * The names are bound by position, so a colour that is added or moved must keep both lists in
 * step.
 */
const [STEEL, DARK, GREEN, WOOD, LIGHT] = ['#b4c0ce', '#5a6476', '#7d9460', '#b97a45', '#ff5a4a'] as const;

/**
 * `inside` takes details that belong to the shape, such as highlights. Strings added after the
 * call are painted on top of the finished part, outline included.
 */
const solidPart = (d: string, color: Color, inside = '') =>
  shadedPath(d, color, { line: 4, depth: 3, inside });
const highlight = (d: string) => line(d, '#ffffff', 3.6, 0.65);
/**
 * Pass the colour of the part that is marked: the notches are a darker shade of it and so stay
 * visible on it.
 */
const notches = (d: string, color: Color) => line(d, darker(color, 0.4), 3.4);
/**
 * The base of the three sights, which stand on its upper edge at y 62. After each stroke `m12 -6`
 * returns to the top and moves right, which gives notches at x 24, 36, 48 and 60.
 */
const rail =
  solidPart('M14 62 H70 V72 H14 Z', DARK) + notches('M24 64 v6 m12 -6 v6 m12 -6 v6 m12 -6 v6', DARK);

/**
 * The glint scales with the radius: `lens(42, 36, 15)` starts it at 36, 34.5 and bends it to 45,
 * 28.5. The minus signs stand in the template before the numbers, so a negative radius would give
 * a broken path.
 */
const lens = (x: number, y: number, r: number) =>
  disc(x, y, r, '#8fe0ff', thinOutline) +
  line(`M${x - r * 0.4} ${y - r * 0.1} q${r * 0.2} -${r * 0.4} ${r * 0.6} -${r * 0.4}`, '#ffffff', 3);

/**
 * `x` and `y` are the lower left corner; the tip is 12 wide and its curve peaks 12 above `y`. Each
 * magazine draws it first and begins 2 units higher than `y`, so the body hides the lower edge and
 * the bullet seems to stick out.
 */
const bulletTip = (x: number, y: number) =>
  shadedPath(`M${x} ${y} V${y - 8} Q${x + 6} ${y - 16} ${x + 12} ${y - 8} V${y} Z`, '#ffcf4a', {
    line: 3,
    depth: 2,
  });

const accessoryDrawings: Readonly<Record<string, string>> = {
  // Sights
  'pj0-1':
    rail +
    solidPart('M18 62 V34 H28 V50 H56 V34 H66 V62 Z', STEEL, highlight('M23 40 v16')) +
    solidPart('M38 62 V26 H46 V62 Z', DARK),
  'pj0-2':
    rail +
    solidPart('M20 62 V22 Q20 12 30 12 H54 Q64 12 64 22 V62 Z', DARK) +
    lens(42, 36, 15) +
    disc(42, 36, 4, LIGHT),
  'pj0-3':
    rail +
    solidPart('M28 62 V48 H38 V62 Z M50 62 V48 H60 V62 Z', DARK) +
    solidPart(
      'M6 20 H24 L32 26 H54 L60 18 H78 V54 H60 L54 46 H32 L24 52 H6 Z',
      GREEN,
      highlight('M12 27 H22 M34 32 H54'),
    ) +
    solidPart('M38 26 V14 H50 V26 Z', DARK),
  // Muzzles
  'pj1-1':
    solidPart('M12 34 H34 V52 H12 Z', STEEL) +
    solidPart('M34 30 L74 20 V66 L34 56 Z', DARK, highlight('M42 36 l24 -6')) +
    line('M50 38 V50 M62 35 V53', OUTLINE, 5),
  'pj1-2':
    solidPart('M8 34 H28 V52 H8 Z', STEEL) +
    solidPart('M28 24 H76 V62 H28 Z', STEEL, highlight('M34 31 H70')) +
    line('M42 36 V52 M54 36 V52 M66 36 V52', OUTLINE, 6),
  'pj1-3':
    solidPart('M4 36 H16 V52 H4 Z', STEEL) +
    solidPart('M16 26 H80 V62 H16 Z', DARK, highlight('M24 34 H70')) +
    notches('M28 42 V58 M68 42 V58', DARK),
  // Magazines
  'pj2-1':
    bulletTip(37, 20) +
    solidPart('M28 18 H60 L52 74 H20 Z', STEEL, highlight('M36 26 l-5 32')) +
    notches('M42 34 h10 M40 46 h10 M38 58 h10', STEEL),
  'pj2-2':
    bulletTip(31, 16) +
    solidPart('M22 14 H52 Q54 42 72 62 L50 76 Q26 48 22 14 Z', DARK, highlight('M30 24 q4 20 14 34')) +
    notches('M40 34 l12 -4 M46 48 l12 -6', DARK),
  'pj2-3':
    bulletTip(36, 14) +
    solidPart(
      'M28 12 H56 V26 Q76 34 74 52 Q70 76 42 76 Q14 76 10 52 Q10 34 28 26 Z',
      GREEN,
      highlight('M20 46 q4 -12 14 -14'),
    ) +
    disc(42, 51, 13, STEEL, thinOutline) +
    disc(42, 51, 4, OUTLINE),
  // Grips
  'pj3-1':
    solidPart('M10 20 H74 V32 H10 Z', STEEL) +
    solidPart('M16 32 H70 L50 66 H38 Z', DARK, highlight('M28 38 H56')),
  'pj3-2':
    solidPart('M12 12 H72 V26 H12 Z', STEEL) +
    solidPart('M30 26 H56 L52 74 H32 Z', DARK, highlight('M38 32 v30')) +
    notches('M40 42 h10 M40 52 h10 M40 62 h9', DARK),
  'pj3-3':
    solidPart('M8 12 H76 V26 H8 Z', STEEL) +
    solidPart('M18 26 H42 L38 74 H20 Z', GREEN, highlight('M25 32 v30')) +
    solidPart('M46 28 H74 V46 H46 Z', DARK) +
    disc(66, 37, 5, LIGHT, thinOutline),
  // Stocks
  'pj4-1': solidPart(
    'M74 22 H58 L10 34 V64 L26 62 L54 44 H74 Z',
    WOOD,
    highlight('M18 40 L58 29') + notches('M22 54 l20 -12', WOOD),
  ),
  'pj4-2':
    solidPart('M78 26 H12 L8 66 H22 L40 46 H78 Z', DARK) +
    solidPart('M20 14 H58 V28 H20 Z', STEEL, highlight('M26 20 H50')),
  'pj4-3':
    solidPart('M80 24 H12 L6 70 H20 L38 50 H80 Z', GREEN, highlight('M18 31 H70')) +
    solidPart('M26 36 H48 L42 44 H30 Z', DARK) +
    solidPart('M4 22 H14 V72 H2 Z', DARK),
};

/** The keys are the names in the table: `pj`, the accessory type and the number of the model. */
export const accessoryPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(accessoryDrawings).map(([name, svg]) => [
    name,
    art(PICTURE_SIZE, PICTURE_SIZE, scaledAt(2, 2, 0.95, svg)),
  ]),
);

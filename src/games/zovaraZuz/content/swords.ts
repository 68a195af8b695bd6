import type { Art, Color } from '#kit';
import { art, darker, disc, fineline, lighter, line, moved, outlined, outlineStroke, path } from '#kit';

/** The hand is at the origin, and the blade points to the right. */
interface Blade {
  readonly outline: string;
  readonly tip: readonly [x: number, y: number];
}

interface SwordLook {
  readonly steel: Color;
  readonly hilt: Color;
  readonly blade: Blade;
  readonly gem?: Color;
}

const GOLD = '#ffc531';

const blades = {
  short: { outline: 'M10 -7 L60 -7 L74 0 L60 7 L10 7 Z', tip: [74, 0] },
  long: { outline: 'M10 -8 L78 -8 L94 0 L78 8 L10 8 Z', tip: [94, 0] },
  curved: { outline: 'M10 -7 Q48 -12 92 -24 Q84 0 50 8 L10 7 Z', tip: [92, -24] },
  broad: { outline: 'M10 -11 L80 -13 L102 0 L80 13 L10 11 Z', tip: [102, 0] },
  toothed: {
    outline: 'M10 -10 L34 -11 L40 -17 L48 -11 L62 -11 L68 -17 L76 -11 L86 -10 L104 0 L84 11 L10 10 Z',
    tip: [104, 0],
  },
  flamed: {
    outline: 'M10 -8 Q24 -20 40 -10 Q56 -2 68 -12 Q84 -20 108 0 Q88 4 74 12 Q58 18 44 8 Q28 2 10 9 Z',
    tip: [108, 0],
  },
} as const satisfies Readonly<Record<string, Blade>>;

/** The ten swords, in the order of the shop. */
const swordLooks: readonly SwordLook[] = [
  { steel: '#c9a06a', hilt: '#8a5a34', blade: blades.short },
  { steel: '#cfd9e2', hilt: '#8a5a34', blade: blades.short },
  { steel: '#dfe9f2', hilt: '#c98a4a', blade: blades.long },
  { steel: '#8fdc8a', hilt: '#3f7a4a', blade: blades.curved },
  { steel: '#6fc4ff', hilt: '#3a5fb0', blade: blades.long, gem: '#ffffff' },
  { steel: '#b98aff', hilt: '#5a3fa8', blade: blades.broad, gem: '#7fffd0' },
  { steel: '#ff8f6a', hilt: '#a8362e', blade: blades.curved, gem: '#ffe27a' },
  { steel: '#ff7ab8', hilt: GOLD, blade: blades.toothed, gem: '#8fdcff' },
  { steel: '#ffd65c', hilt: '#d9622b', blade: blades.broad, gem: '#ff5a4d' },
  { steel: '#fff6d0', hilt: GOLD, blade: blades.flamed, gem: '#ff4f8b' },
];

/** Distance from the hand to the middle of the pommel. */
const POMMEL_DISTANCE = 17;

function swordDrawing({ steel, hilt, blade, gem }: SwordLook): string {
  return (
    path(blade.outline, darker(steel, 0.16), outlined) +
    line('M17 -2 H62', lighter(steel, 0.6), 5) +
    path('M-15 -5 H9 V5 H-15 Z', darker(hilt, 0.25), outlineStroke(4)) +
    path('M5 -18 Q13 -21 15 -15 L15 15 Q13 21 5 18 Z', hilt, outlineStroke(4)) +
    disc(-POMMEL_DISTANCE, 0, 6, gem ?? hilt, fineline) +
    (gem ? disc(10, 0, 4.5, gem, fineline) : '')
  );
}

/** Swords in the player's hand. */
export const heldSwords: readonly string[] = swordLooks.map(swordDrawing);

const PICTURE_SIZE = 96;
/** Width and height of a sword in a picture, from the middle of its pommel to its tip. The rest is for the outline. */
const SWORD_SIZE_IN_PICTURE = 72;

/** Draws a sword diagonally in the middle of a picture. All swords are equally large, even if their blades are short. */
function swordPicture(sword: SwordLook): Art {
  const [tipX, tipY] = sword.blade.tip;
  const centered = moved((POMMEL_DISTANCE - tipX) / 2, -tipY / 2, swordDrawing(sword));
  const diagonalSize = (POMMEL_DISTANCE + tipX + Math.abs(tipY)) / Math.SQRT2;
  const scale = SWORD_SIZE_IN_PICTURE / diagonalSize;
  return art(PICTURE_SIZE, PICTURE_SIZE, moved(PICTURE_SIZE / 2, PICTURE_SIZE / 2, centered, -45, scale));
}

/** Pictures for the bag and the shop, by the names that the table uses. */
export const swordPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  swordLooks.map((sword, i) => [`wq${i + 1}`, swordPicture(sword)]),
);

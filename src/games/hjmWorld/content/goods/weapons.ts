import type { Art, Color, HeldItem } from '#kit';
import {
  art,
  box,
  darker,
  disc,
  faded,
  fineline,
  fittedIntoSquare,
  heldSvg,
  lighter,
  line,
  moved,
  OUTLINE,
  oreColors,
  outlined,
  outlineStroke,
  path,
  shadedPath,
  starPath,
  stroke,
} from '#kit';
import { withNumberedKeys } from './minerals.ts';

/** Width and height of a weapon's picture. The weapon is diagonal, with its handle at the lower left. */
export const WEAPON_SIZE = 96;
/** Distance between the hand and the left and lower edges of the picture. */
export const GRIP_OFFSET = 19;

/** Outlines of blades, from the guard to the tip. Length and half width are 1. */
const bladePaths = {
  straight: 'M0 -1 L.84 -1 L1 0 L.84 1 L0 1Z',
  leaf: 'M0 -.7 Q.3 -.6 .62 -1.15 Q.86 -.9 1 0 Q.86 .9 .62 1.15 Q.3 .6 0 .7Z',
  curved: 'M0 -.8 Q.6 -1.3 1 -2.2 Q.9 .3 .5 .9 L0 .8Z',
  toothed: 'M0 -.9 L.22 -1 L.3 -1.6 L.42 -1 L.54 -1.6 L.66 -1 L.78 -1.5 L1 0 L.84 1 L0 1Z',
  flaming: 'M0 -.8 Q.16 -1.5 .32 -.8 T.64 -.8 Q.84 -1.3 1 0 Q.84 1.3 .64 .8 T.32 .8 T0 .8Z',
  winged: 'M0 -1.7 L.14 -.8 L.8 -1.1 L1 0 L.8 1.1 L.14 .8 L0 1.7Z',
} as const;

interface BladeOptions {
  readonly color: Color;
  readonly shape?: keyof typeof bladePaths;
  /** From the guard to the tip. */
  readonly length: number;
  readonly halfWidth?: number;
  readonly guard?: Color;
  readonly gem?: Color;
  /** The colour of the light around the blade. */
  readonly glow?: Color;
}

const scaledBladePath = (kind: keyof typeof bladePaths, length: number, halfWidth: number): string => {
  let isY = false;
  return bladePaths[kind].replace(/-?\.?\d+(\.\d+)?/g, (number) => {
    const value = Number(number) * (isY ? halfWidth : length) + (isY ? 0 : 12);
    isY = !isY;
    return value.toFixed(1);
  });
};

function drawBlade({
  color,
  shape: kind = 'straight',
  length,
  halfWidth = 7,
  guard = '#f2b632',
  gem,
  glow,
}: BladeOptions): string {
  const d = scaledBladePath(kind, length, halfWidth);
  return (
    (glow ? path(d, faded(glow, 0.5), stroke(glow, 15, 0.42)) : '') +
    shadedPath(d, color, {
      depth: 3,
      line: 4,
      inside: line(`M18 ${-halfWidth * 0.3} H${length * 0.78}`, lighter(color, 0.75), 3),
    }) +
    box(-11, -4.5, 22, 9, 3, '#7a4a2c', outlineStroke(3.5)) +
    box(7, -halfWidth - 8, 8, halfWidth * 2 + 16, 3, guard, outlineStroke(3.5)) +
    (gem ? disc(11, 0, 5.5, gem, fineline) + disc(10, -1.5, 1.8, '#ffffff') : '') +
    (glow ? path(starPath(length * 0.9, -halfWidth - 9, 5, 0.35, 4), '#ffffff') : '')
  );
}

/**
 * Turns a drawing of a weapon that points to the right, with the hand at the origin, as in the kit. `offsetX` moves it
 * forward in the hand.
 */
const weaponPicture = (svg: string, scale = 1, offsetX = 0): Art =>
  art(
    WEAPON_SIZE,
    WEAPON_SIZE,
    moved(GRIP_OFFSET, WEAPON_SIZE - GRIP_OFFSET, moved(offsetX, 0, svg), -45, scale),
  );
const kitWeapon = (kind: HeldItem, color: Color, scale: number, offsetX = 0): Art =>
  weaponPicture(heldSvg(kind, color), scale, offsetX);

/** A drawn bow. The hand holds the string and the arrow. */
const drawBow = (color: Color): string =>
  path('M14 -46 Q52 -36 44 0 Q52 36 14 46', 'none', stroke(color, 19, 0.25)) +
  line('M14 -46 L0 0 L14 46', '#ffffff', 2.5) +
  line('M14 -46 Q52 -36 44 0 Q52 36 14 46', OUTLINE, 14) +
  line('M14 -46 Q52 -36 44 0 Q52 36 14 46', color, 6.5) +
  box(0, -3, 66, 6, 3, '#f4e6ff', fineline) +
  shadedPath('M62 -9 L84 0 L62 9Z', '#7af0ff', { line: 3.5 });

const drill =
  box(-14, -13, 44, 26, 7, '#ffb02e', outlined) +
  box(-8, -8, 22, 5, 2.5, '#fff1b8') +
  box(26, -10, 10, 20, 3, '#5c6b7a', outlineStroke(3.5)) +
  shadedPath('M35 -16 L82 0 L35 16Z', '#c3ced9', { line: 4 }) +
  line('M44 -12 L50 10 M56 -8 L61 6 M68 -4 L71 3', darker('#c3ced9', 0.4), 3.5);

/** Each weapon looks stronger than the one before it. */
const craftedWeapons: readonly Art[] = [
  weaponPicture(drawBlade({ color: '#b9824c', length: 44, halfWidth: 6, guard: '#8a5a34' })),
  weaponPicture(drawBlade({ color: '#a3a8b6', length: 50, halfWidth: 7, guard: '#7d8290' })),
  weaponPicture(drawBlade({ color: oreColors.copper, length: 54, halfWidth: 7, guard: '#a8552e' })),
  weaponPicture(drawBlade({ color: '#e3e9f0', length: 58, halfWidth: 7, guard: '#6d7a8c' })),
  weaponPicture(
    drawBlade({ color: oreColors.gold, length: 62, halfWidth: 8, shape: 'leaf', guard: '#e07a2e' }),
  ),
  weaponPicture(
    drawBlade({ color: oreColors.emerald, length: 65, halfWidth: 8, shape: 'leaf', gem: '#d8ffe4' }),
  ),
  weaponPicture(drawBlade({ color: '#f23f6e', length: 68, halfWidth: 8, shape: 'leaf', gem: '#ffd0dc' })),
  weaponPicture(
    drawBlade({ color: oreColors.diamond, length: 71, halfWidth: 9, shape: 'winged', gem: '#3f8cff' }),
  ),
  kitWeapon('trident', '#2fc0c8', 0.68, 28),
  weaponPicture(
    drawBlade({
      color: '#57454f',
      length: 73,
      halfWidth: 10,
      shape: 'toothed',
      guard: '#c9823a',
      gem: '#ff7a3a',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#4a3596',
      length: 75,
      halfWidth: 10,
      shape: 'toothed',
      guard: '#8a6af0',
      gem: '#d8b8ff',
      glow: '#a06af8',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#e8402c',
      length: 77,
      halfWidth: 10,
      shape: 'flaming',
      gem: '#ffe27a',
      glow: '#ff9a3a',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#8ad0ff',
      length: 79,
      halfWidth: 11,
      shape: 'winged',
      gem: '#ffffff',
      glow: '#5ab0ff',
    }),
  ),
  weaponPicture(drill, 1.02, 3),
  weaponPicture(drawBow('#a050f0'), 0.74, 11),
];

const shopWeapons: readonly Art[] = [
  weaponPicture(drawBlade({ color: '#e3e9f0', length: 60, halfWidth: 5, shape: 'curved', guard: '#3b3f52' })),
  kitWeapon('axe', '#c3ced9', 1.05, 2),
  weaponPicture(
    drawBlade({
      color: '#ffb07a',
      length: 64,
      halfWidth: 6,
      shape: 'curved',
      guard: '#3b3f52',
      gem: '#ff5a3a',
    }),
  ),
  kitWeapon('wand', '#6be36b', 0.96, 20),
  weaponPicture(drawBlade({ color: '#6f52d0', length: 66, halfWidth: 7, shape: 'curved', gem: '#e0c8ff' })),
  weaponPicture(
    drawBlade({
      color: '#3fb8b8',
      length: 68,
      halfWidth: 7,
      shape: 'curved',
      guard: '#23505a',
      glow: '#7af0e0',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#fff1d0',
      length: 70,
      halfWidth: 8,
      shape: 'toothed',
      guard: '#b8a07a',
      gem: '#e0412a',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#36a455',
      length: 72,
      halfWidth: 9,
      shape: 'flaming',
      gem: '#ffe27a',
      glow: '#8af09a',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#8a1f2e',
      length: 74,
      halfWidth: 10,
      shape: 'toothed',
      guard: '#3b2a38',
      gem: '#ff4a3a',
      glow: '#ff5a4a',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#fff6dc',
      length: 76,
      halfWidth: 9,
      shape: 'winged',
      gem: '#7ac8ff',
      glow: '#fff0a0',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#5a2470',
      length: 78,
      halfWidth: 11,
      shape: 'flaming',
      guard: '#d8a032',
      gem: '#ff6ad8',
      glow: '#d05af0',
    }),
  ),
  weaponPicture(
    drawBlade({
      color: '#ffe58a',
      length: 80,
      halfWidth: 11,
      shape: 'winged',
      gem: '#ffffff',
      glow: '#ffd23a',
    }),
  ),
];

/** Weapons as the player holds them. */
const heldPictures: Record<string, Art> = {
  ...withNumberedKeys('t', craftedWeapons, 101),
  ...withNumberedKeys('t', shopWeapons, 1001),
};

/** Shorter weapons don't fill their picture in a slot, so that better ones still look larger. */
const MIN_SIZE_TO_FILL_PICTURE = 70;
const slotPicture = ({ svg }: Art): Art => fittedIntoSquare(svg, WEAPON_SIZE, 0, MIN_SIZE_TO_FILL_PICTURE);

/**
 * The pictures by their names in the table: "t101" is the first crafted weapon, "t1001" the first one from the shop. In
 * "t101_slot", the weapon is in the middle, for bags and shops.
 */
export const weaponPictures: Record<string, Art> = {
  ...heldPictures,
  ...Object.fromEntries(
    Object.entries(heldPictures).map(([name, held]) => [`${name}_slot`, slotPicture(held)]),
  ),
};

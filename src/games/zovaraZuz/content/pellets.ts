/*
 * Draws the pellets that beasts drop, two pills with symbols and a chest, and collects them by
 * name. Pellets and pills share `orbDrawing`, which shades a ball around the origin; the callers
 * then move it to the middle of the canvas. Colour, pattern and golden frame all follow from the
 * rank.
 */
import type { Art, Color } from '#kit';
import {
  art,
  artAt,
  chest,
  clipped,
  darker,
  disc,
  icon,
  lighter,
  line,
  moved,
  OUTLINE,
  outlined,
  outlineStroke,
  oval,
  palettes,
  path,
  scaledSvg,
  times,
  withTopLeftOrigin,
} from '#kit';

const PICTURE_SIZE = 88;
/**
 * The golden frame builds on this radius, but its spikes have fixed tips 43 from the centre. The
 * canvas ends at 44, so there is no room for longer ones.
 */
const ORB_RADIUS = 32;
const GOLD = '#ffc531';

/** Colours of the pellets, in the order of the beasts that drop them. */
const pelletColors: readonly Color[] = [
  '#5fce5c',
  '#c79bf0',
  '#f58a3c',
  '#5f78e0',
  '#a8744a',
  '#7fa0c8',
  '#2fb58c',
  '#7a4a3a',
  '#ffb02c',
  '#6f8fd0',
  '#ffc93c',
  '#8fdcff',
  '#8a5ae0',
  '#ff8fc0',
  '#46b868',
  '#f2492e',
  '#e9f3ff',
  '#a8362e',
  '#4a3fa8',
  '#ff5a3c',
];

/**
 * Some lines run beyond the radius of 32 on purpose, because `orbDrawing` clips the pattern to the
 * ball.
 */
const orbPatterns = [
  (color: Color) => line('M-40 8 Q-10 26 14 4 T44 -10', color, 9),
  (color: Color) => disc(-12, 8, 7, color) + disc(14, 12, 5, color) + disc(8, -12, 6, color),
  (color: Color) => path('M0 -20 L6 -5 L21 -4 L9 6 L13 21 L0 12 L-13 21 L-9 6 L-21 -4 L-6 -5 Z', color),
  (color: Color) => line('M2 2 q8 -10 -4 -13 q-17 0 -15 15 q3 20 24 16 q20 -6 16 -28', color, 7),
  (color: Color) => line('M-40 -4 H40 M-40 12 H40', color, 7),
] as const;

/**
 * The lit disc is shifted by (2, -5) over a darker one, which leaves a shaded edge at the lower
 * left. The outline comes last to cover the clipped edges.
 */
const orbDrawing = (color: Color, pattern: string): string =>
  disc(0, 0, ORB_RADIUS, darker(color, 0.22)) +
  clipped('pellet', disc(0, 0, ORB_RADIUS, OUTLINE), disc(2, -5, ORB_RADIUS, color) + pattern) +
  oval(-11, -17, 9, 6, '#ffffff', ' opacity=".8" transform="rotate(-32 -11 -17)"') +
  disc(0, 0, ORB_RADIUS, 'none', outlined);

/** The golden frame around the pellets of kings. */
const goldenFrame =
  times(8, (i) => moved(0, 0, path('M-8 -30 L0 -43 L8 -30 Z', GOLD, outlineStroke(4)), i * 45)) +
  disc(0, 0, ORB_RADIUS + 3, GOLD, outlineStroke(4));

/**
 * Rank 12, for example, takes colour 11 and pattern 11 % 5 = 1, the dots. As a king's pellet it
 * shrinks to 0.86 to leave the frame visible.
 */
function pelletPicture(rank: number): Art {
  const color = pelletColors[rank - 1]!;
  // Has to agree with `beasts.ts`, where the kings start at rank 11.
  const isKing = rank > 10;
  const pattern = orbPatterns[(rank - 1) % orbPatterns.length]!(lighter(color, 0.5));
  const orb = orbDrawing(color, pattern);
  return art(
    PICTURE_SIZE,
    PICTURE_SIZE,
    moved(PICTURE_SIZE / 2, PICTURE_SIZE / 2, isKing ? goldenFrame + scaledSvg(0.86, orb) : orb),
  );
}

/**
 * The shift of -18 centres a symbol of size 36; another icon size needs another shift.
 */
const pillPicture = (color: Color, symbol: Art): Art =>
  art(
    PICTURE_SIZE,
    PICTURE_SIZE,
    moved(PICTURE_SIZE / 2, PICTURE_SIZE / 2, orbDrawing(color, '') + moved(-18, -18, symbol.svg)),
  );

/** The chest in the size of the pellets. */
const chestPicture = withTopLeftOrigin(
  artAt(-46, -74, 92, 92, chest({ ...palettes.forest, wood: '#c9782c' }).svg),
);

/** Pictures by the names that the tables use. */
export const pelletPictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(pelletColors.map((_, i) => [`dy_${i + 1}`, pelletPicture(i + 1)])),
  dy_21: pillPicture('#ee4a3f', icon('game-icons:broadsword', 36)),
  dy_22: pillPicture('#2fb56a', icon('game-icons:two-coins', 36)),
  baoxiang: chestPicture,
};

import type { Art, PartSource } from '#kit';
import { art, darker, lighter, outlined, path, picture, verticalGradient } from '#kit';
import { outcrops, STONE } from './outcrops.ts';
import { SCENE_WIDTH, SCREEN_HEIGHT, SEA_FLOOR } from './places.ts';
import { CLIFF_WIDTH } from './rocks.ts';
import { inWater } from './waterColors.ts';

const HEIGHT = 420;
const EDGE = CLIFF_WIDTH;
/** Nothing of them is seen from the boat: they would stand beneath its buttons. */
const TOP = SCREEN_HEIGHT + 130;

/** Two stones, one on the other; the next piece begins behind the lower one. */
const upper = `M-12 -8 H${EDGE - 4} L${EDGE + 12} 70 L${EDGE - 6} 150 L${EDGE + 2} 214 H-12z`;
const lower = `M-12 196 L30 206 L${EDGE + 4} 196 L${EDGE + 14} 268 L${EDGE - 8} 350 L${EDGE} 421 L24 431 L-12 423z`;
const stones = art(
  EDGE + 20,
  HEIGHT + 16,
  path(upper, verticalGradient(STONE, darker(STONE, 0.16)), outlined) +
    path(`M-12 -8 H${EDGE - 34} L${EDGE - 16} 90 L${EDGE - 36} 200 H-12z`, darker(STONE, 0.24)) +
    path(lower, verticalGradient(STONE, darker(STONE, 0.16)), outlined) +
    path(`M-12 199 L30 209 L${EDGE + 1} 199 L${EDGE + 4} 218 L34 234 L-12 222z`, lighter(STONE, 0.3)) +
    path(`M-12 222 L34 234 L${EDGE - 22} 300 L22 428 L-12 420z`, darker(STONE, 0.24)),
);

const atBothSides = (face: Art, x: number, y: number, size = 1): PartSource[] => [
  picture(face, { x, y, scaleX: size, scaleY: size, ...inWater(y) }),
  picture(face, { x: SCENE_WIDTH - x, y, scaleX: -size, scaleY: size, ...inWater(y) }),
];

/** The cliffs go down at both sides, darker and darker: from below, so that each stone lies on the next. */
export const cliffs: PartSource[] = [
  ...Array.from({ length: Math.ceil((SEA_FLOOR - TOP) / HEIGHT) }, (_, i) => TOP + i * HEIGHT)
    .reverse()
    .flatMap((y) => atBothSides(stones, 0, y)),
  ...atBothSides(outcrops.boulder, -62, TOP - 50, 0.7),
];

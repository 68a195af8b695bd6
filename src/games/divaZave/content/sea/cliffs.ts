import type { Art, PartSource } from '#kit';
import { art, darker, lighter, outlined, path, picture, verticalGradient } from '#kit';
import { rockArt, STONE_COLOR } from './rockArt.ts';
import { CLIFF_WIDTH } from './rocks.ts';
import { SCENE_WIDTH, SCREEN_HEIGHT, SEA_FLOOR_Y } from './sceneLayout.ts';
import { tintedByWater } from './waterColors.ts';

const CLIFF_HEIGHT = 420;
const CLIFF_EDGE_X = CLIFF_WIDTH;
/** The cliffs start below the first screen, because the buttons would cover them there. */
const CLIFF_TOP_Y = SCREEN_HEIGHT + 130;

/** Two stones on top of each other. The next piece of cliff starts behind the lower one. */
const upperStonePath = `M-12 -8 H${CLIFF_EDGE_X - 4} L${CLIFF_EDGE_X + 12} 70 L${CLIFF_EDGE_X - 6} 150 L${CLIFF_EDGE_X + 2} 214 H-12z`;
const lowerStonePath = `M-12 196 L30 206 L${CLIFF_EDGE_X + 4} 196 L${CLIFF_EDGE_X + 14} 268 L${CLIFF_EDGE_X - 8} 350 L${CLIFF_EDGE_X} 421 L24 431 L-12 423z`;
const cliffArt = art(
  CLIFF_EDGE_X + 20,
  CLIFF_HEIGHT + 16,
  path(upperStonePath, verticalGradient(STONE_COLOR, darker(STONE_COLOR, 0.16)), outlined) +
    path(
      `M-12 -8 H${CLIFF_EDGE_X - 34} L${CLIFF_EDGE_X - 16} 90 L${CLIFF_EDGE_X - 36} 200 H-12z`,
      darker(STONE_COLOR, 0.24),
    ) +
    path(lowerStonePath, verticalGradient(STONE_COLOR, darker(STONE_COLOR, 0.16)), outlined) +
    path(
      `M-12 199 L30 209 L${CLIFF_EDGE_X + 1} 199 L${CLIFF_EDGE_X + 4} 218 L34 234 L-12 222z`,
      lighter(STONE_COLOR, 0.3),
    ) +
    path(`M-12 222 L34 234 L${CLIFF_EDGE_X - 22} 300 L22 428 L-12 420z`, darker(STONE_COLOR, 0.24)),
);

/** Places a picture at the left edge of the sea, and its mirror image at the right edge. */
const atBothSides = (art: Art, x: number, y: number, artScale = 1): PartSource[] => [
  picture(art, { x, y, scaleX: artScale, scaleY: artScale, ...tintedByWater(y) }),
  picture(art, { x: SCENE_WIDTH - x, y, scaleX: -artScale, scaleY: artScale, ...tintedByWater(y) }),
];

/**
 * Cliffs on both sides, darker with depth. They are drawn from the bottom up, so that each
 * stone overlaps the one below.
 */
export const cliffs: PartSource[] = [
  ...Array.from(
    { length: Math.ceil((SEA_FLOOR_Y - CLIFF_TOP_Y) / CLIFF_HEIGHT) },
    (_, i) => CLIFF_TOP_Y + i * CLIFF_HEIGHT,
  )
    .reverse()
    .flatMap((y) => atBothSides(cliffArt, 0, y)),
  ...atBothSides(rockArt.boulder, -62, CLIFF_TOP_Y - 50, 0.7),
];

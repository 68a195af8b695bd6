/*
 * Builds the arena: a paved floor with a large stone circle, closed in by walls above and below
 * and by grass walls at the sides. The parts run from the ground up to the plants and decorations.
 */
import type { ComponentSource } from '#kit';
import { component, picture, tiledBeyondMap, woodsAround } from '#kit';
import { banner, decorationAt, drum, lantern } from './decorations.ts';
import { scatteredLeaves, slabTile } from './ground.ts';
import { greenBush, maples, plantAt } from './plants.ts';
import { groundLettering, stoneCircle, trigramRing } from './stoneCircles.ts';
import { grassWall, positionMarker, wall } from './walls.ts';

const ARENA_SIZE = { width: 2050, height: 866 } as const;
/**
 * The layout mirrors around x 1025, half the width: the decorations come in pairs such as 330 and
 * 1720, which add up to 2050. These numbers don't follow `ARENA_SIZE`, so a new width means new
 * pairs.
 */
export const arenaMap: ComponentSource = component('GameWsMap', ARENA_SIZE.width, ARENA_SIZE.height, {
  parts: [
    picture(slabTile, tiledBeyondMap(ARENA_SIZE)),
    ...woodsAround(ARENA_SIZE, maples),
    ...stoneCircle(1025, 450, 520, '#c98f6a'),
    ...trigramRing(1025, 450, 520, '#c98f6a'),
    picture(groundLettering('武', '#c98f6a'), { x: 1025, y: 450 }),
    ...scatteredLeaves(50, [250, 110, 1550, 660]),
    ...wall([0, 0, ARENA_SIZE.width, 86], 0),
    ...wall([0, 790, ARENA_SIZE.width, 76], 1),
    ...grassWall([0, 40, 160, 806], 2),
    ...grassWall([ARENA_SIZE.width - 160, 40, 160, 806], 3),
    ...[80, ARENA_SIZE.width - 80].flatMap((x) =>
      [210, 350, 500, 640, 790].map((y, i) => plantAt(i % 2 ? greenBush : maples[i % 3]!, x, y)),
    ),
    ...[330, 1720].map((x) => decorationAt(drum, x, 176)),
    ...[520, 1530].map((x) => decorationAt(banner('武', '#b8402f'), x, 176)),
    ...[680, 1370].map((x) => decorationAt(lantern, x, 176)),
    positionMarker('player', 1025, 560),
  ],
});

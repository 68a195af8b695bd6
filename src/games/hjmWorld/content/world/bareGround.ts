import type { PartSource, Point } from '#kit';
import { component, shape } from '#kit';
import { CELL_SIZE } from '../goods/blocks.ts';
import { landmarks, soloLandmarks } from './landmarks.ts';
import { ponds, ROAD_WIDTH, roads, WORLD_CENTER, WORLD_SIDE } from './worldLayout.ts';

/** An area in which nothing grows. `x` and `y` are its middle, relative to the hut. */
const bareArea = (x: number, y: number, width: number, height: number): PartSource =>
  shape('none', { x: WORLD_CENTER + x - width / 2, y: WORLD_CENTER + y - height / 2, width, height });

/** Each road is covered by overlapping squares. This is the maximum distance between them. */
const MAX_SPACING = 180;
const bareAreasAlong = (road: readonly Point[]): PartSource[] =>
  road.slice(1).flatMap(([toX, toY], i) => {
    const [x, y] = road[i]!;
    const steps = Math.ceil(Math.hypot(toX - x, toY - y) / MAX_SPACING);
    return Array.from({ length: steps }, (_, n) =>
      bareArea(
        Math.round(x + ((toX - x) * n) / steps),
        Math.round(y + ((toY - y) * n) / steps),
        ROAD_WIDTH,
        ROAD_WIDTH,
      ),
    );
  });

/** Areas in which nothing grows: the hut, roads, ponds and gardens. */
export const bareGround = component('BareGround', WORLD_SIDE, WORLD_SIDE, {
  clickThrough: true,
  withoutFields: true,
  parts: [
    // The hut, its garden, and the yard with the well and the woodpile.
    bareArea(96, -48, 5 * CELL_SIZE, 4 * CELL_SIZE),
    bareArea(384, -140, 290, 280),
    bareArea(-440, -110, 380, 130),
    ...roads.flatMap(bareAreasAlong),
    ...ponds.map(({ x, y, rx, ry }) => ({ ...bareArea(x, y, 2 * rx, 2 * ry), name: 'Pond' })),
    ...[...landmarks, ...soloLandmarks].map(([, x, y]) => bareArea(x, y - 20, 90, 60)),
  ].map((part, i) => ({ ...part, name: `bare${part.name ?? ''}${i}` })),
});

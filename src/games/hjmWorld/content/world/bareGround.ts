import type { PartSource, Point } from '#kit';
import { component, shape } from '#kit';
import { CELL } from '../goods/blocks.ts';
import { HOME, ponds, SIDE, WAY, ways } from './plan.ts';
import { forOne, sights } from './sights.ts';

/** An area around a place, as far from the hut as the plan measures. */
const bare = (x: number, y: number, width: number, height: number): PartSource =>
  shape('none', { x: HOME + x - width / 2, y: HOME + y - height / 2, width, height });

/** A bend of a way is covered by squares that stand no farther apart. */
const STEP = 180;
const alongWay = (way: readonly Point[]): PartSource[] =>
  way.slice(1).flatMap(([toX, toY], i) => {
    const [x, y] = way[i]!;
    const steps = Math.ceil(Math.hypot(toX - x, toY - y) / STEP);
    return Array.from({ length: steps }, (_, n) =>
      bare(Math.round(x + ((toX - x) * n) / steps), Math.round(y + ((toY - y) * n) / steps), WAY, WAY),
    );
  });

/** Where nothing grows: on boards and ways, in water, in a garden. */
export const bareGround = component('BareGround', SIDE, SIDE, {
  clickThrough: true,
  withoutFields: true,
  parts: [
    // The hut, its garden, and the yard with the well and the wood.
    bare(96, -48, 5 * CELL, 4 * CELL),
    bare(384, -140, 290, 280),
    bare(-440, -110, 380, 130),
    ...ways.flatMap(alongWay),
    ...ponds.map(({ x, y, rx, ry }) => ({ ...bare(x, y, 2 * rx, 2 * ry), name: 'Pond' })),
    ...[...sights, ...forOne].map(([, x, y]) => bare(x, y - 20, 90, 60)),
  ].map((part, i) => ({ ...part, name: `bare${part.name ?? ''}${i}` })),
});

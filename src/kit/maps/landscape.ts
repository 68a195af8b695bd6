import type { Color, Point } from '../art/index.ts';
import { Chance, smooth } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { shape } from '../describe.ts';
import type { Way } from '../ways.ts';
import { filled } from '../ways.ts';
import type { Patch } from './patch.ts';
import { outlineOf } from './patch.ts';
import type { Water } from './pond.ts';
import { alongBank, pondWays } from './pond.ts';
import type { Thing } from './stand.ts';
import { stand } from './stand.ts';
import { together } from './together.ts';

/** What lies and grows on a ground, all of it so low that everybody walks over it. */
export interface Landscape {
  /** Where everybody walks. */
  readonly tracks?: readonly (readonly Point[])[];
  readonly trodden?: { readonly color: Color; readonly edge: Color };
  readonly ways?: readonly Way[];
  readonly ponds?: readonly (Patch & { readonly water: Water; readonly along: readonly Thing[] })[];
  /** The ground under each group. */
  readonly lush: Color;
  readonly groups: readonly (readonly [
    x: number,
    y: number,
    count: number,
    apart: number,
    of: readonly Thing[],
  ])[];
  readonly alone: readonly (readonly [Thing, x: number, y: number])[];
}

const TRACK = { width: 96, edge: 8 } as const;
/** From the ground under a group to the edge of the whole. */
const INSIDE = 6;

/** From its ground on, counted from its left upper corner. */
export function landscape(
  { width, height }: { readonly width: number; readonly height: number },
  { tracks = [], trodden, ways = [], ponds = [], lush, groups, alone }: Landscape,
): PartSource[] {
  const chance = new Chance(1);
  const beds = groups.map(([x, y, count, apart]) => {
    const across = Math.min(apart * Math.sqrt(count) + 34, x - INSIDE, width - x - INSIDE);
    return filled(lush, outlineOf({ x, y: y - 8, across, down: across * 0.6 }));
  });
  const trackOf = (color: Color, wide: number) => tracks.map((track) => filled(color, strip(track, wide)));
  return [
    shape('drawing', {
      width,
      height,
      ways: [
        ...beds,
        ...(trodden ? trackOf(trodden.edge, TRACK.width + 2 * TRACK.edge) : []),
        ...(trodden ? trackOf(trodden.color, TRACK.width) : []),
        ...ways,
        ...ponds.flatMap((pond) => pondWays(pond, pond.water)),
      ],
    }),
    ...ponds.flatMap((pond) => alongBank(pond, pond.along)),
    ...groups.flatMap(([x, y, count, apart, of]) => together(chance, of, count, { x, y }, apart)),
    ...alone.map(([thing, x, y]) => stand(thing, { x, y })),
  ];
}

/** A band along some points, with straight ends. */
function strip(points: readonly Point[], width: number): string {
  const side = (half: number) =>
    points.map(([x, y], i): Point => {
      const [from, to] = [points[Math.max(i - 1, 0)]!, points[Math.min(i + 1, points.length - 1)]!];
      const [alongX, alongY] = [to[0] - from[0], to[1] - from[1]];
      const part = half / Math.hypot(alongX, alongY);
      return [x - alongY * part, y + alongX * part];
    });
  return `${smooth(side(width / 2))}L${smooth(side(-width / 2).reverse()).slice(1)}z`;
}

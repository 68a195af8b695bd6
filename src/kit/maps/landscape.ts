import type { Color, Point } from '../art/index.ts';
import { Chance, smooth } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { shape } from '../describe.ts';
import type { StyledPath } from '../StyledPath.ts';
import { filledPath } from '../StyledPath.ts';
import { cluster } from './cluster.ts';
import type { Decoration } from './decorationAt.ts';
import { decorationAt } from './decorationAt.ts';
import type { Patch } from './patch.ts';
import { outlineOf } from './patch.ts';
import type { WaterColors } from './pond.ts';
import { alongBank, pondPaths } from './pond.ts';

/** What lies and grows on a ground, all of it so low that everybody walks over it. */
export interface Landscape {
  /** Where everybody walks. */
  readonly tracks?: readonly (readonly Point[])[];
  readonly trackColors?: { readonly color: Color; readonly edge: Color };
  readonly paths?: readonly StyledPath[];
  readonly ponds?: readonly (Patch & {
    readonly water: WaterColors;
    readonly bankPlants: readonly Decoration[];
  })[];
  /** The ground under each group. */
  readonly groupGround: Color;
  readonly groups: readonly (readonly [
    x: number,
    y: number,
    count: number,
    apart: number,
    of: readonly Decoration[],
  ])[];
  readonly singles: readonly (readonly [Decoration, x: number, y: number])[];
}

const TRACK = { width: 96, edge: 8 } as const;
/** From the ground under a group to the edge of the whole. */
const INSIDE = 6;

/** From its ground on, counted from its left upper corner. */
export function landscape(
  { width, height }: { readonly width: number; readonly height: number },
  { tracks = [], trackColors, paths = [], ponds = [], groupGround, groups, singles }: Landscape,
): PartSource[] {
  const chance = new Chance(1);
  const beds = groups.map(([x, y, count, apart]) => {
    const rx = Math.min(apart * Math.sqrt(count) + 34, x - INSIDE, width - x - INSIDE);
    return filledPath(groupGround, outlineOf({ x, y: y - 8, rx, ry: rx * 0.6 }));
  });
  const trackOf = (color: Color, wide: number) =>
    tracks.map((track) => filledPath(color, strip(track, wide)));
  return [
    shape('drawing', {
      width,
      height,
      paths: [
        ...beds,
        ...(trackColors ? trackOf(trackColors.edge, TRACK.width + 2 * TRACK.edge) : []),
        ...(trackColors ? trackOf(trackColors.color, TRACK.width) : []),
        ...paths,
        ...ponds.flatMap((pond) => pondPaths(pond, pond.water)),
      ],
    }),
    ...ponds.flatMap((pond) => alongBank(pond, pond.bankPlants)),
    ...groups.flatMap(([x, y, count, apart, of]) => cluster(chance, of, count, { x, y }, apart)),
    ...singles.map(([thing, x, y]) => decorationAt(thing, { x, y })),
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

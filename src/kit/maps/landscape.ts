import type { Color, Point } from '../art/index.ts';
import { Chance, smoothPath } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { shape } from '../describe.ts';
import type { StyledPath } from '../StyledPath.ts';
import { filledPath } from '../StyledPath.ts';
import type { Decoration } from './decorationAt.ts';
import { decorationAt } from './decorationAt.ts';
import { decorationCluster } from './decorationCluster.ts';
import type { Patch } from './patch.ts';
import { patchOutline } from './patch.ts';
import type { WaterColors } from './pond.ts';
import { decorationsAlongBank, pondPaths } from './pond.ts';

/** Flat decorations on the ground of a map. Characters can walk over all of them. */
export interface Landscape {
  /** Lines along which characters walk. */
  readonly tracks?: readonly (readonly Point[])[];
  readonly trackColors?: { readonly color: Color; readonly edgeColor: Color };
  readonly styledPaths?: readonly StyledPath[];
  readonly ponds?: readonly (Patch & {
    readonly water: WaterColors;
    readonly bankPlants: readonly Decoration[];
  })[];
  /** Colour of the ground below each group. */
  readonly groupGroundColor: Color;
  /** Each group has `count` decorations around its center, about `spacing` pixels apart. */
  readonly decorationGroups: readonly (readonly [
    x: number,
    y: number,
    count: number,
    spacing: number,
    decorations: readonly Decoration[],
  ])[];
  readonly singleDecorations: readonly (readonly [Decoration, x: number, y: number])[];
}

const TRACK_PX = { width: 96, edgeWidth: 8 } as const;
/** Minimum distance between the ground below a group and the edge of the map. */
const MIN_EDGE_DISTANCE_PX = 6;

/** Returns the parts of a landscape, from the ground up. All positions count from its upper left corner. */
export function landscape(
  { width, height }: { readonly width: number; readonly height: number },
  {
    tracks = [],
    trackColors,
    styledPaths = [],
    ponds = [],
    groupGroundColor,
    decorationGroups: groups,
    singleDecorations: singles,
  }: Landscape,
): PartSource[] {
  const chance = new Chance(1);
  const groupGrounds = groups.map(([x, y, count, spacing]) => {
    const rx = Math.min(
      spacing * Math.sqrt(count) + 34,
      x - MIN_EDGE_DISTANCE_PX,
      width - x - MIN_EDGE_DISTANCE_PX,
    );
    return filledPath(groupGroundColor, patchOutline({ x, y: y - 8, rx, ry: rx * 0.6 }));
  });
  const drawTracks = (color: Color, trackWidth: number) =>
    tracks.map((track) => filledPath(color, bandPath(track, trackWidth)));
  return [
    shape('drawing', {
      width,
      height,
      paths: [
        ...groupGrounds,
        ...(trackColors ? drawTracks(trackColors.edgeColor, TRACK_PX.width + 2 * TRACK_PX.edgeWidth) : []),
        ...(trackColors ? drawTracks(trackColors.color, TRACK_PX.width) : []),
        ...styledPaths,
        ...ponds.flatMap((pond) => pondPaths(pond, pond.water)),
      ],
    }),
    ...ponds.flatMap((pond) => decorationsAlongBank(pond, pond.bankPlants)),
    ...groups.flatMap(([x, y, count, spacing, decorations]) =>
      decorationCluster(chance, decorations, count, { x, y }, spacing),
    ),
    ...singles.map(([decoration, x, y]) => decorationAt(decoration, { x, y })),
  ];
}

/** Returns the outline of a band along some points, with straight ends. */
function bandPath(points: readonly Point[], width: number): string {
  const oneSide = smoothPath(movedSideways(points, width / 2));
  const otherSide = smoothPath(movedSideways(points, -width / 2).reverse());
  return `${oneSide}${otherSide.replace('M', 'L')}z`;
}

/** Moves each point of a line by a distance at right angles to the line. */
function movedSideways(points: readonly Point[], distance: number): Point[] {
  return points.map(([x, y], i) => {
    const previous = points[Math.max(i - 1, 0)]!;
    const next = points[Math.min(i + 1, points.length - 1)]!;
    const [dx, dy] = [next[0] - previous[0], next[1] - previous[1]];
    const scale = distance / Math.hypot(dx, dy);
    return [x - dy * scale, y + dx * scale];
  });
}

import type { Block, PartSource } from '#kit';
import {
  alongBank,
  blocksOf,
  picture,
  pondPaths,
  scaledBlock,
  scatteredPoints,
  shape,
  strokedPath,
} from '#kit';
import type { RaidPlan } from './RaidPlan.ts';
import { CELL_SIZE } from './RaidPlan.ts';

/** How far the edge of a field is seen around it. */
const EDGE_WIDTH = 9;
/** A road is at least so much longer than wide: what is left of a crossing has no lanes. */
const MIN_LENGTH_TO_WIDTH = 1.5;
const WAVE_COLOR = '#bfe8f6';
/** So many places are looked at for something to lie there. */
const DECORATION_CANDIDATES = 190;

export const areasOf = (rows: readonly string[], letter: string): Block[] =>
  blocksOf(rows, (x, y) => rows[y]![x] === letter).map((block) => scaledBlock(CELL_SIZE, block));

const expanded = ({ x, y, width, height }: Block, margin: number): Block => ({
  x: x - margin,
  y: y - margin,
  width: width + margin * 2,
  height: height + margin * 2,
});

/** Roads and water, and what lies about between them: nothing of it stops anybody. */
export function groundParts(
  planRows: readonly string[],
  { road, lanes, water, groundDecorations: strewn }: RaidPlan,
): PartSource[] {
  // A thing on a road has the road below it.
  const rows = planRows.map((row) => row.replace(/(?<=([=~]))[A-Z](?=\1)/g, '$1'));
  const [roadAreas, waterAreas] = [areasOf(rows, '='), areasOf(rows, '~')];
  const ponds = 'deep' in water ? waterAreas.map((area) => ({ pond: pondInside(area), look: water })) : [];
  const basins = 'deep' in water ? [] : waterAreas.map((area) => ({ area, ...water }));
  const surfaces = [...basins, ...roadAreas.map((area) => ({ area, ...road }))];
  return [
    // All edges first: where fields meet, none is seen between them.
    ...surfaces.map(({ area, edge, cornerRadius = 0 }) =>
      shape('rect', {
        ...expanded(area, EDGE_WIDTH),
        color: edge,
        radius: cornerRadius && cornerRadius + EDGE_WIDTH,
      }),
    ),
    ...surfaces.map(({ area, color, cornerRadius }) =>
      shape('rect', { ...area, color, radius: cornerRadius }),
    ),
    shape('drawing', {
      width: rows[0]!.length * CELL_SIZE,
      height: rows.length * CELL_SIZE,
      paths: [
        strokedPath(lanes.color, lanes.width, roadAreas.map((area) => dashPaths(area, lanes)).join('')),
        strokedPath(WAVE_COLOR, 5, basins.map(({ area }) => wavePaths(area)).join('')),
        ...ponds.flatMap(({ pond, look }) => pondPaths(pond, look)),
      ],
    }),
    ...ponds.flatMap(({ pond }) => alongBank(pond, strewn)),
    ...scatteredPoints(DECORATION_CANDIDATES, [
      CELL_SIZE,
      CELL_SIZE,
      (rows[0]!.length - 2) * CELL_SIZE,
      (rows.length - 2) * CELL_SIZE,
    ])
      .filter((point) => isFreeGround(rows, point))
      .map((point, i) => picture(strewn[i % strewn.length]!, point)),
  ];
}

/** So far from the corners of its place a pond, which is round, is surely wet; basins are up to their walls. */
const SHORE_WIDTH = { pond: 60, basin: 14 } as const;

/** Where one stands in the water. */
export const wetAreas = (rows: readonly string[], { water, isFrozen }: RaidPlan): Block[] =>
  isFrozen
    ? []
    : areasOf(rows, '~').map((area) => expanded(area, -SHORE_WIDTH['deep' in water ? 'pond' : 'basin']));

/** The dashes along a road, as one way. */
function dashPaths(
  { x, y, width, height }: Block,
  { positions: at, dashLength: dash, gapLength: gap }: RaidPlan['lanes'],
): string {
  const isHorizontal = width > height;
  const [length, breadth] = isHorizontal ? [width, height] : [height, width];
  if (length < breadth * MIN_LENGTH_TO_WIDTH) return '';
  const count = Math.floor(length / (dash + gap));
  return at
    .flatMap((share) =>
      Array.from({ length: count }, (_, i) => {
        const [distance, offset] = [Math.round((i + 0.5) * (length / count) - dash / 2), breadth * share];
        return isHorizontal
          ? `M${x + distance} ${y + offset}h${dash}`
          : `M${x + offset} ${y + distance}v${dash}`;
      }),
    )
    .join('');
}

/** Over a basin with straight walls. */
const wavePaths = ({ x, y, width, height }: Block): string =>
  scatteredPoints(Math.round(width / 110), [x + 16, y + 24, width - 112, height - 40])
    .map((at) => `M${at.x} ${at.y}q20-12 40 0t40 0`)
    .join('');

const pondInside = ({ x, y, width, height }: Block) => ({
  x: x + width / 2,
  y: y + height / 2,
  rx: width / 2,
  ry: height / 2,
});

/** With the edges of roads and houses at some distance. */
const isFreeGround = (rows: readonly string[], { x, y }: { x: number; y: number }): boolean =>
  [x - 50, x + 50].every((x) =>
    [y - 20, y + 16].every((y) => rows[Math.floor(y / CELL_SIZE)]![Math.floor(x / CELL_SIZE)] === '.'),
  );

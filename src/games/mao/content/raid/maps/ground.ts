import type { Block, PartSource } from '#kit';
import {
  decorationsAlongBank,
  mergeCellsIntoBlocks,
  picture,
  pondPaths,
  scaledBlock,
  scatteredPoints,
  shape,
  strokedPath,
} from '#kit';
import type { RaidPlan } from './RaidPlan.ts';
import { CELL_SIZE } from './RaidPlan.ts';

/** Width of the coloured edge around roads and basins. */
const EDGE_WIDTH = 9;
/** Roads that are shorter in relation to their width have no lane markings. These are the remains of crossings. */
const MIN_LENGTH_TO_WIDTH = 1.5;
const WAVE_COLOR = '#bfe8f6';
/** Number of random points to try for decorations. Points that are not free are skipped. */
const DECORATION_CANDIDATES = 190;

export const areasOf = (rows: readonly string[], letter: string): Block[] =>
  mergeCellsIntoBlocks(rows, (x, y) => rows[y]![x] === letter).map((block) => scaledBlock(CELL_SIZE, block));

const expandArea = ({ x, y, width, height }: Block, margin: number): Block => ({
  x: x - margin,
  y: y - margin,
  width: width + margin * 2,
  height: height + margin * 2,
});

/** The roads, the water and the flat decorations of a map. None of them blocks the way. */
export function groundParts(
  planRows: readonly string[],
  { road, lanes, water, groundDecorations: strewn }: RaidPlan,
): PartSource[] {
  // If an object is on a road or in the water, the road or water continues below it.
  const rows = planRows.map((row) => row.replace(/(?<=([=~]))[A-Z](?=\1)/g, '$1'));
  const [roadAreas, waterAreas] = [areasOf(rows, '='), areasOf(rows, '~')];
  const ponds = 'deep' in water ? waterAreas.map((area) => ({ pond: pondInside(area), look: water })) : [];
  const basins = 'deep' in water ? [] : waterAreas.map((area) => ({ area, ...water }));
  const surfaces = [...basins, ...roadAreas.map((area) => ({ area, ...road }))];
  return [
    // All edges are drawn first, so that none is visible where two roads meet.
    ...surfaces.map(({ area, edgeColor, cornerRadius = 0 }) =>
      shape('rect', {
        ...expandArea(area, EDGE_WIDTH),
        color: edgeColor,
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
    ...ponds.flatMap(({ pond }) => decorationsAlongBank(pond, strewn)),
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

/**
 * Distance from the edge of the water at which fighters get foam at their feet. Ponds are round, so the corners of
 * their area are dry.
 */
const SHORE_WIDTH = { pond: 60, basin: 14 } as const;

/** Areas in which fighters have foam at their feet. */
export const wetAreas = (rows: readonly string[], { water, isFrozen }: RaidPlan): Block[] =>
  isFrozen
    ? []
    : areasOf(rows, '~').map((area) => expandArea(area, -SHORE_WIDTH['deep' in water ? 'pond' : 'basin']));

/** Path data of the lane markings on a road. */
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

/** Path data of the waves in a basin. */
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

/** Whether a decoration fits here without touching a road or a house. */
const isFreeGround = (rows: readonly string[], { x, y }: { x: number; y: number }): boolean =>
  [x - 50, x + 50].every((x) =>
    [y - 20, y + 16].every((y) => rows[Math.floor(y / CELL_SIZE)]![Math.floor(x / CELL_SIZE)] === '.'),
  );

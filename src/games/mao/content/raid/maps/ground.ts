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
import { CELL } from './RaidPlan.ts';

/** How far the edge of a field is seen around it. */
const EDGE = 9;
/** A road is at least so much longer than wide: what is left of a crossing has no lanes. */
const LONG = 1.5;
const WAVE = '#bfe8f6';
/** So many places are looked at for something to lie there. */
const STREWN = 190;

export const areasOf = (rows: readonly string[], letter: string): Block[] =>
  blocksOf(rows, (x, y) => rows[y]![x] === letter).map((block) => scaledBlock(CELL, block));

const wider = ({ x, y, width, height }: Block, by: number): Block => ({
  x: x - by,
  y: y - by,
  width: width + by * 2,
  height: height + by * 2,
});

/** Roads and water, and what lies about between them: nothing of it stops anybody. */
export function ground(plan: readonly string[], { road, lanes, water, strewn }: RaidPlan): PartSource[] {
  // A thing on a road has the road below it.
  const rows = plan.map((row) => row.replace(/(?<=([=~]))[A-Z](?=\1)/g, '$1'));
  const [roads, waters] = [areasOf(rows, '='), areasOf(rows, '~')];
  const ponds = 'deep' in water ? waters.map((area) => ({ pond: pondIn(area), look: water })) : [];
  const basins = 'deep' in water ? [] : waters.map((area) => ({ area, ...water }));
  const fields = [...basins, ...roads.map((area) => ({ area, ...road }))];
  return [
    // All edges first: where fields meet, none is seen between them.
    ...fields.map(({ area, edge, round = 0 }) =>
      shape('rect', { ...wider(area, EDGE), color: edge, radius: round && round + EDGE }),
    ),
    ...fields.map(({ area, color, round }) => shape('rect', { ...area, color, radius: round })),
    shape('drawing', {
      width: rows[0]!.length * CELL,
      height: rows.length * CELL,
      paths: [
        strokedPath(lanes.color, lanes.width, roads.map((area) => dashesOn(area, lanes)).join('')),
        strokedPath(WAVE, 5, basins.map(({ area }) => wavesOn(area)).join('')),
        ...ponds.flatMap(({ pond, look }) => pondPaths(pond, look)),
      ],
    }),
    ...ponds.flatMap(({ pond }) => alongBank(pond, strewn)),
    ...scatteredPoints(STREWN, [CELL, CELL, (rows[0]!.length - 2) * CELL, (rows.length - 2) * CELL])
      .filter((place) => isBare(rows, place))
      .map((place, i) => picture(strewn[i % strewn.length]!, place)),
  ];
}

/** So far from the corners of its place a pond, which is round, is surely wet; basins are up to their walls. */
const ASHORE = { pond: 60, basin: 14 } as const;

/** Where one stands in the water. */
export const wetAreas = (rows: readonly string[], { water, isFrozen }: RaidPlan): Block[] =>
  isFrozen ? [] : areasOf(rows, '~').map((area) => wider(area, -ASHORE['deep' in water ? 'pond' : 'basin']));

/** The dashes along a road, as one way. */
function dashesOn({ x, y, width, height }: Block, { at, dash, gap }: RaidPlan['lanes']): string {
  const isAcross = width > height;
  const [length, breadth] = isAcross ? [width, height] : [height, width];
  if (length < breadth * LONG) return '';
  const count = Math.floor(length / (dash + gap));
  return at
    .flatMap((part) =>
      Array.from({ length: count }, (_, i) => {
        const [along, aside] = [Math.round((i + 0.5) * (length / count) - dash / 2), breadth * part];
        return isAcross ? `M${x + along} ${y + aside}h${dash}` : `M${x + aside} ${y + along}v${dash}`;
      }),
    )
    .join('');
}

/** Over a basin with straight walls. */
const wavesOn = ({ x, y, width, height }: Block): string =>
  scatteredPoints(Math.round(width / 110), [x + 16, y + 24, width - 112, height - 40])
    .map((at) => `M${at.x} ${at.y}q20-12 40 0t40 0`)
    .join('');

const pondIn = ({ x, y, width, height }: Block) => ({
  x: x + width / 2,
  y: y + height / 2,
  rx: width / 2,
  ry: height / 2,
});

/** With the edges of roads and houses at some distance. */
const isBare = (rows: readonly string[], { x, y }: { x: number; y: number }): boolean =>
  [x - 50, x + 50].every((x) =>
    [y - 20, y + 16].every((y) => rows[Math.floor(y / CELL)]![Math.floor(x / CELL)] === '.'),
  );

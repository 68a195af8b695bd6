import type { Block, ComponentSource, PartSource } from '#kit';
import { beyond, blocksOf, component, enlarged, groundTile, picture, place, shape, woodsAround } from '#kit';
import { FRINGE } from '#shell/map/fringe';
import { HOUSE, houses, roomFloor } from './houses.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { CELL } from './RaidPlan.ts';
import { HORIZON } from './scenery.ts';

/** How far the edge of a field is seen around it. */
const EDGE = 9;
/** In a house crates lie off its walls. */
const OFF_WALLS = { side: 30, top: 80, bottom: 24 } as const;

export const rowsOf = ({ rows }: RaidPlan): string[] =>
  rows
    .trim()
    .split('\n')
    .map((row) => row.trim());

const areasOf = (rows: readonly string[], letter: string): Block[] =>
  blocksOf(rows, (x, y) => rows[y]![x] === letter).map((block) => enlarged(CELL, block));

/** Few crates lie about, and far from where the cat comes down: most of the loot is what soldiers leave, or nobody would fight. */
const CRATES = 3;
const LANDING = { x: 300, y: 600 } as const;
const farFromLanding = ({ x, y }: Block): number => Math.hypot(x - LANDING.x, y - LANDING.y);

/** Neighbours paint their houses differently. */
const PAINTS = ['#ffffff', '#ffe2cc', '#dcefe0', '#e4e2f8'] as const;

const wider = ({ x, y, width, height }: Block, by: number): Block => ({
  x: x - by,
  y: y - by,
  width: width + by * 2,
  height: height + by * 2,
});

/** All edges first: where fields meet, none is seen between them. */
function fieldsOf(plan: readonly string[], { fields }: RaidPlan): PartSource[] {
  // A thing on a road has the road below it.
  const rows = plan.map((row) => row.replace(/(?<=([=~]))[A-Z](?=\1)/g, '$1'));
  const all = (['~', '='] as const).flatMap((letter) =>
    areasOf(rows, letter).map((area) => ({ area, ...fields[letter] })),
  );
  return [
    ...all.map(({ area, edge, round = 0 }) =>
      shape('rect', { ...wider(area, EDGE), color: edge, radius: round && round + EDGE }),
    ),
    ...all.map(({ area, color, round }) => shape('rect', { ...area, color, radius: round })),
  ];
}

/**
 * A map from its plan. The rules know its parts by their names: areas for crates have "bx" in theirs, houses an "h",
 * and "crates" is the layer of the crates, below all roofs. So nothing else may have an "h" in its name.
 */
export function raidMap(id: number, plan: RaidPlan): ComponentSource {
  const rows = rowsOf(plan);
  const [width, height] = [rows[0]!.length * CELL, rows.length * CELL];
  const across = { x: -FRINGE.side, width: width + 2 * FRINGE.side } as const;
  // Above, there is the horizon.
  const [, ...woods] = woodsAround({ width, height }, plan.around);
  const homes = areasOf(rows, '0').map(({ x, y }) => ({ x, y }));
  const roomForCrates = [
    ...areasOf(rows, 'o'),
    ...homes.map(({ x, y }) => ({
      x: x + OFF_WALLS.side,
      y: y + OFF_WALLS.top,
      width: HOUSE.width - OFF_WALLS.side * 2,
      height: HOUSE.height - OFF_WALLS.top - OFF_WALLS.bottom,
    })),
  ];
  const crateAreas = roomForCrates
    .toSorted((one, other) => farFromLanding(other) - farFromLanding(one))
    .slice(0, CRATES);
  const things = Object.entries(plan.things).flatMap(([letter, thing]) =>
    rows.flatMap((row, y) =>
      [...row].flatMap((each, x) =>
        each === letter ? [picture(thing, { x: (x + 0.5) * CELL, y: (y + 1) * CELL - 10 })] : [],
      ),
    ),
  );
  return component(`mapShoot${id}`, width, height, {
    byName: true,
    parts: [
      picture(groundTile(plan.palette, plan.ground), beyond({ width, height })),
      ...fieldsOf(rows, plan),
      shape('rect', { ...across, y: -FRINGE.above, height: FRINGE.above, color: plan.horizon.beyond }),
      picture(plan.horizon.edge, { ...across, height: HORIZON.height, tiled: true }),
      ...woods,
      ...homes.map((home) => place(roomFloor, home)),
      ...things.sort((a, b) => a.y! - b.y!),
      ...crateAreas.map((area, i) => shape('none', { name: `bx${i}`, ...area })),
      place(component('CrateLayer', width, height, { hollow: true, parts: [] }), { name: 'crates' }),
      ...homes.map((home, i) =>
        place(houses[plan.houses], { name: `h${i}`, tint: PAINTS[i % PAINTS.length], ...home }),
      ),
    ],
  });
}

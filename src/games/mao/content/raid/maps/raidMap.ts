import type { Block, ComponentSource } from '#kit';
import { component, groundTile, picture, place, shape, tiledBeyond, woodsAround } from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { areasOf, ground, wetAreas } from './ground.ts';
import { HORIZON } from './horizons.ts';
import { HOUSE, houses, roomFloor } from './houses.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { CELL } from './RaidPlan.ts';

/** In a house crates lie off its walls. */
const OFF_WALLS = { side: 30, top: 80, bottom: 24 } as const;

const rowsOf = ({ rows }: RaidPlan): string[] =>
  rows
    .trim()
    .split('\n')
    .map((row) => row.trim());

/**
 * Few crates lie about, and far from where the cat comes down: most of the loot is what soldiers leave, or nobody would
 * fight.
 */
const CRATES = 3;
const LANDING = { x: 300, y: 600 } as const;
const farFromLanding = ({ x, y }: Block): number => Math.hypot(x - LANDING.x, y - LANDING.y);

/** Neighbours paint their houses differently. */
const PAINTS = ['#ffffff', '#ffe2cc', '#dcefe0', '#e4e2f8'] as const;

/**
 * A map from its plan. The rules know its parts by their names: areas for crates have "bx" in theirs, water "wet",
 * houses an "h", and "crates" is the layer of the crates and of all that stands among them, below all roofs. So nothing
 * else may have an "h" in its name.
 */
export function raidMap(id: number, plan: RaidPlan): ComponentSource {
  const rows = rowsOf(plan);
  const [width, height] = [rows[0]!.length * CELL, rows.length * CELL];
  const across = { x: -MAP_MARGINS.side, width: width + 2 * MAP_MARGINS.side } as const;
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
    withoutFields: true,
    parts: [
      picture(groundTile(plan.palette, plan.ground), tiledBeyond({ width, height })),
      ...ground(rows, plan),
      shape('rect', {
        ...across,
        y: -MAP_MARGINS.above,
        height: MAP_MARGINS.above,
        color: plan.horizon.beyond,
      }),
      picture(plan.horizon.edge, { ...across, height: HORIZON.height, tiled: true }),
      ...woods,
      ...homes.map((home) => place(roomFloor, home)),
      ...wetAreas(rows, plan).map((area, i) => shape('none', { name: `wet${i}`, ...area })),
      ...crateAreas.map((area, i) => shape('none', { name: `bx${i}`, ...area })),
      place(component(`Things${id}`, width, height, { clickThrough: true, parts: things }), {
        name: 'crates',
      }),
      ...homes.map((home, i) =>
        place(houses[plan.houses], { name: `h${i}`, tint: PAINTS[i % PAINTS.length], ...home }),
      ),
    ],
  });
}

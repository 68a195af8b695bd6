import type { Block, ComponentSource } from '#kit';
import { component, groundTile, picture, place, shape, tiledBeyondMap, woodsAround } from '#kit';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { areasOf, groundParts, wetAreas } from './ground.ts';
import { HORIZON_SIZE } from './horizons.ts';
import { HOUSE_SIZE, houses, roomFloor } from './houses.ts';
import type { RaidPlan } from './RaidPlan.ts';
import { CELL_SIZE } from './RaidPlan.ts';

/** Distance of crates from the walls of a house. */
const WALL_MARGINS = { side: 30, top: 80, bottom: 24 } as const;

const rowsOf = ({ rows }: RaidPlan): string[] =>
  rows
    .trim()
    .split('\n')
    .map((row) => row.trim());

/**
 * The map has only a few crates, and they are far from the landing point. Most loot comes from dead soldiers, so that
 * fighting pays off.
 */
const CRATE_AREA_COUNT = 3;
const LANDING_POINT = { x: 300, y: 600 } as const;
const distanceToLanding = ({ x, y }: Block): number => Math.hypot(x - LANDING_POINT.x, y - LANDING_POINT.y);

/** Neighbouring houses have different tints. */
const HOUSE_TINTS = ['#ffffff', '#ffe2cc', '#dcefe0', '#e4e2f8'] as const;

/**
 * Builds a map from its plan. The code finds the parts by their names: "bx" is an area for crates, "wet" is water, "h"
 * is a house, and "crates" is the layer for crates and objects below the roofs. No other name may contain an "h".
 */
export function raidMap(id: number, plan: RaidPlan): ComponentSource {
  const rows = rowsOf(plan);
  const [width, height] = [rows[0]!.length * CELL_SIZE, rows.length * CELL_SIZE];
  const fullWidth = { x: -MAP_MARGINS.side, width: width + 2 * MAP_MARGINS.side } as const;
  // Leaves out the plants at the upper edge, where the horizon is.
  const [, ...borderPlants] = woodsAround({ width, height }, plan.borderObjects);
  const housePositions = areasOf(rows, '0').map(({ x, y }) => ({ x, y }));
  const possibleCrateAreas = [
    ...areasOf(rows, 'o'),
    ...housePositions.map(({ x, y }) => ({
      x: x + WALL_MARGINS.side,
      y: y + WALL_MARGINS.top,
      width: HOUSE_SIZE.width - WALL_MARGINS.side * 2,
      height: HOUSE_SIZE.height - WALL_MARGINS.top - WALL_MARGINS.bottom,
    })),
  ];
  const crateAreas = possibleCrateAreas
    .toSorted((one, other) => distanceToLanding(other) - distanceToLanding(one))
    .slice(0, CRATE_AREA_COUNT);
  const objects = Object.entries(plan.objects).flatMap(([letter, art]) =>
    rows.flatMap((row, y) =>
      [...row].flatMap((cell, x) =>
        cell === letter ? [picture(art, { x: (x + 0.5) * CELL_SIZE, y: (y + 1) * CELL_SIZE - 10 })] : [],
      ),
    ),
  );
  return component(`mapShoot${id}`, width, height, {
    withoutFields: true,
    parts: [
      picture(groundTile(plan.palette, plan.ground), tiledBeyondMap({ width, height })),
      ...groundParts(rows, plan),
      shape('rect', {
        ...fullWidth,
        y: -MAP_MARGINS.above,
        height: MAP_MARGINS.above,
        color: plan.horizon.colorAbove,
      }),
      picture(plan.horizon.tile, { ...fullWidth, height: HORIZON_SIZE.height, tiled: true }),
      ...borderPlants,
      ...housePositions.map((home) => place(roomFloor, home)),
      ...wetAreas(rows, plan).map((area, i) => shape('none', { name: `wet${i}`, ...area })),
      ...crateAreas.map((area, i) => shape('none', { name: `bx${i}`, ...area })),
      place(component(`Things${id}`, width, height, { clickThrough: true, parts: objects }), {
        name: 'crates',
      }),
      ...housePositions.map((home, i) =>
        place(houses[plan.houses], { name: `h${i}`, tint: HOUSE_TINTS[i % HOUSE_TINTS.length], ...home }),
      ),
    ],
  });
}

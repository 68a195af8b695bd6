import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  barrel,
  Chance,
  component,
  crate,
  darker,
  faded,
  groundTile,
  lighter,
  oval,
  picture,
  scaled,
  scatteredPoints,
  shape,
} from '#kit';
import { landing } from './landing.ts';
import type { Place } from './places.ts';
import { LANDING_FROM, MAP, SHORE_X, WALKED } from './size.ts';
import { tackle } from './tackle.ts';

/** Trodden from the car past everything to the water, and a little beneath the shore. */
const WAY = { x: 90, y: 450, width: LANDING_FROM - 40, height: 92 } as const;
const MEADOW = [110, 330, LANDING_FROM - 160, WALKED - 370] as const;
const PATCH = { width: 300, height: 104 } as const;
const patch = (color: Color): Art => {
  const [rx, ry] = [PATCH.width / 2, PATCH.height / 2];
  return artAt(-rx, -ry, PATCH.width, PATCH.height, oval(0, 0, rx, ry, color));
};

/** Boards or slabs, from which one fishes. */
export const SHORE_LAND = { x: LANDING_FROM, width: SHORE_X - LANDING_FROM } as const;

/** Places between the slabs of a landing place, from which nobody has weeded. */
const SEAMS = [
  [1146, 424],
  [1420, 338],
  [1166, 690],
  [1440, 640],
  [1330, 760],
  [1156, 812],
  [1436, 900],
] as const;
const between = (what: readonly Art[]): PartSource[] =>
  SEAMS.map(([x, y], i) => picture(what[i % what.length]!, { x, y }));

/** Beside the way, and flat enough to walk over. */
const scattered = (what: readonly Art[], count: number): PartSource[] =>
  scatteredPoints(count, MEADOW)
    .filter(({ y }) => y < WAY.y - 20 || y > WAY.y + WAY.height + 50)
    .map((at, i) => picture(what[i % what.length]!, at));

export function land(look: Place, id: number): ComponentSource {
  const { palette, ground, shore, woods, house, strewn } = look;
  const chance = new Chance(id);
  const edge = darker(palette.soil, 0.25);
  const along = Array.from({ length: 15 }, (_, i) => ({ x: 20 + i * 108, art: woods[i % woods.length]! }));
  return component(`Land${id}`, SHORE_X, MAP.height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, ground, id), { width: SHORE_X, height: MAP.height, tiled: true }),
      ...scattered([patch(faded(darker(palette.ground, 0.3), 0.16))], 9),
      shape('rect', {
        x: WAY.x - 8,
        y: WAY.y - 8,
        width: WAY.width + 8,
        height: WAY.height + 16,
        color: edge,
        radius: 54,
      }),
      shape('rect', { ...WAY, color: lighter(palette.soil, 0.1), radius: 46 }),
      ...scattered(strewn, 26),
      picture(groundTile(palette, shore), { ...SHORE_LAND, height: MAP.height, tiled: true }),
      ...(shore === 'stone' ? between(strewn) : []),
      ...tackle,
      ...landing(look, SHORE_LAND.x, WAY.y + WAY.height / 2),
      ...along.map(({ x, art }) =>
        picture(art, { x: Math.min(x, SHORE_X - 60), y: 96 + chance.between(-14, 6) }),
      ),
      ...along.map(({ x, art }, i) =>
        picture(along[(i + 1) % along.length]?.art ?? art, {
          x: Math.min(x + 54, SHORE_X - 40),
          y: 176 + chance.between(-10, 14),
        }),
      ),
      picture(house, { x: 1340, y: 200 }),
      // Nobody gets up to them.
      picture(barrel(palette), { x: 1130, y: 236 }),
      picture(crate(palette), { x: 1200, y: 252 }),
      picture(scaled(0.8, barrel(palette)), { x: 1446, y: 246 }),
      // The lower edge, seen only beneath stick and buttons.
      ...along
        .filter(({ x }) => x < SHORE_LAND.x - 40)
        .map(({ x, art }, i) => picture(art, { x: x + 20, y: WALKED + 8 - art.y + (i % 2) * 20 })),
      ...[barrel, crate, barrel, barrel, crate].map((thing, i) =>
        picture(thing(palette), { x: 1160 + i * 78, y: 1178 + (i % 2) * 20 }),
      ),
    ],
  });
}

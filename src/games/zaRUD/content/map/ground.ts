import type { Art, Color, PartSource } from '#kit';
import {
  art,
  beyond,
  Chance,
  component,
  darker,
  evenly,
  groundTile,
  icon,
  lighter,
  line,
  moved,
  picture,
  rimOutside,
  shape,
  times,
  tree,
  tuft,
  woodsAround,
} from '#kit';
import { sweets as p } from '../palette.ts';
import type { Land } from './lands.ts';
import { bloom, lands } from './lands.ts';
import type { Area } from './plan.ts';
import { MAP, taken } from './plan.ts';

const paths: readonly Area[] = [
  [220, 1180, 2400, 100],
  [900, 420, 100, 800],
  [200, 560, 100, 700],
  [1000, 420, 1650, 100],
  [1930, 420, 100, 800],
  [2600, 420, 100, 900],
  [1500, 1200, 100, 560],
];

const EDGE = 14;
const blob = ([x, y, width, height]: Area, color: Color, grown = 0): PartSource =>
  shape('rect', {
    x: x - grown,
    y: y - grown,
    width: width + 2 * grown,
    height: height + 2 * grown,
    color,
    radius: Math.min(110, Math.min(width, height) / 2) + grown,
  });

const LOBE = { apart: 210, size: 190 } as const;
/** Round the edge of a land goes in and out like a biscuit's. */
const biscuit = ([x, y, width, height]: Area, color: Color, grown = 0): PartSource[] => {
  const [across, down] = [Math.round(width / LOBE.apart), Math.round(height / LOBE.apart)];
  const along = (count: number, length: number) =>
    Array.from({ length: count }, (_, i) => ((i + 0.5) * length) / count);
  const middles = [
    ...along(across, width).flatMap((at) => [
      [x + at, y + 70],
      [x + at, y + height - 70],
    ]),
    ...along(down, height).flatMap((at) => [
      [x + 70, y + at],
      [x + width - 70, y + at],
    ]),
  ];
  const size = LOBE.size + 2 * grown;
  return [
    blob([x + 10, y + 10, width - 20, height - 20], color, grown),
    ...middles.map(([left = 0, top = 0]) =>
      shape('ellipse', { x: left - size / 2, y: top - size / 2, width: size, height: size, color }),
    ),
  ];
};

const SPRINKLES = 190;
/** Sugar, a shade lighter and a shade darker than what it lies on. */
const sprinkles = (color: Color): Art => {
  const chance = new Chance(7);
  const grains = times(9, (i) =>
    moved(
      20 + ((i * 67) % 150),
      24 + ((i * 109) % 145),
      line('M-7 0 h14', i % 2 ? lighter(color, 0.5) : darker(color, 0.09), 7),
      chance.between(0, 180),
    ),
  );
  return art(SPRINKLES, SPRINKLES, grains);
};
const sugar = ({ area: [x, y, width, height], color }: Land): PartSource =>
  picture(sprinkles(color), { x: x + 30, y: y + 20, width: width - 60, height: height - 40, tiled: true });

/** Large soft ones, a shade darker: the light falls unevenly. */
const patches = ({ area: [x, y, width, height], color }: Land): PartSource[] =>
  evenly(Math.round((width * height) / 110_000), [x + 30, y + 40, width - 330, height - 190]).map((at, i) =>
    shape('ellipse', {
      ...at,
      width: 210 + (i % 3) * 40,
      height: 90 + (i % 2) * 34,
      color: darker(color, 0.12),
      alpha: 0.3,
    }),
  );

/** What is small lies and grows in groups. */
const GROUP = [
  [8, -20],
  [-22, 0],
  [24, 6],
] as const;
const grouped = (what: Art, x: number, y: number, i: number): PartSource[] =>
  what.width > 70
    ? [picture(what, { x, y })]
    : GROUP.slice(i % 3).map(([aside, down]) => picture(what, { x: x + aside, y: y + down }));

/** Nothing lies where somebody stands. */
export const strewn = (what: readonly Art[], [x, y, width, height]: Area, count: number): PartSource[] =>
  evenly(count, [x + 50, y + 50, width - 100, height - 70])
    .map((at, i) => ({ art: what[(i + Math.floor(i / what.length)) % what.length]!, ...at }))
    .filter(
      ({ x, y }) =>
        !taken.some(([left, top]) => x > left - 20 && x < left + 210 && y > top - 40 && y < top + 210),
    )
    .flatMap(({ art, x, y }, i) => grouped(art, x, y, i));

/** Nobody comes behind what stands along the upper edge. */
const wood = Array.from({ length: 30 }, (_, i) => {
  const x = 40 + i * 101;
  const y = 62 + (i % 3) * 18;
  const what =
    i % 4 === 2 ? rimOutside(icon('noto:lollipop', 130)) : tree(p, i % 2 ? 'blossom' : 'round', (i >> 1) % 2);
  return picture(what, i % 4 === 2 ? { x: x - 65, y: y - 130 } : { x, y });
});

export const MapGround = component('MapGround', MAP.width, MAP.height, {
  hollow: true,
  parts: [
    picture(groundTile({ ...p, ground: darker(p.ground, 0.13) }, 'grass'), beyond(MAP)),
    ...woodsAround(MAP, [tree(p, 'blossom'), tree(p, 'round'), tree(p, 'blossom', 1)]),
    ...strewn([bloom(2), tuft(p), bloom(6)], [0, 120, MAP.width, MAP.height - 120], 60),
    ...paths.map((area) => blob(area, darker(p.soil, 0.14), 8)),
    ...paths.map((area) => blob(area, p.soil)),
    ...lands.flatMap((land) => [
      ...biscuit(land.area, darker(land.color, 0.42), EDGE),
      ...biscuit(land.area, land.color),
      ...patches(land),
      sugar(land),
    ]),
    ...lands.flatMap(({ area, strewn: what }) =>
      strewn(what, area, Math.round((area[2] * area[3]) / 17_000)),
    ),
    ...wood,
  ],
});

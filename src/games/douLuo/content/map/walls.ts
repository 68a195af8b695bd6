import type { Art, Color, PartSource } from '#kit';
import {
  at,
  barrel,
  compose,
  crate,
  cube,
  heldPicture,
  hut,
  nineSlice,
  picture,
  rock,
  scaled,
  stall,
  tent,
  torch,
} from '#kit';
import { valley as p } from '../palette.ts';
import type { Area } from './plan.ts';
import { CLEAR, columns, GATE, LAIR, MAP, rows, THICK } from './plan.ts';

/** A lit top, and below it the dark front. */
const face = (color: Color): Art =>
  nineSlice(96, 96, cube(color).svg, { left: 18, top: 22, right: 18, bottom: 42 });
const old = face('#93a2c6');
const dark = face('#6d5f9c');

const wall = (art: Art, [x, y, width, height]: Area): PartSource =>
  picture(art, { group: 'walls', x, y, width, height, anchor: [0, 0] });

/** Two pieces with a gate between them. */
const across = (x: number, y: number, width: number, gate = (width - GATE) / 2, open = GATE): Area[] => [
  [x, y, gate, THICK],
  [x + gate + open, y, width - gate - open, THICK],
];
const down = (x: number, y: number, height: number): Area[] =>
  across(y, x, height).map(([from, at, length]) => [at, from, THICK, length]);

export const [LINE_1, LINE_2] = [rows[1] - CLEAR - THICK, rows[2] - CLEAR - THICK];
const lineBefore = (column: number): number => columns[column]! - CLEAR - THICK;
/** What lies between the lines: where it begins, and how high it is. */
const bands = [
  [THICK, LINE_1 - THICK],
  [LINE_1 + THICK, LINE_2 - LINE_1 - THICK],
  [LINE_2 + THICK, MAP.height - 2 * THICK - LINE_2],
] as const;

export const border: readonly Area[] = [
  [0, 0, MAP.width, THICK],
  [0, MAP.height - THICK, MAP.width, THICK],
  [0, THICK, THICK, MAP.height - 2 * THICK],
  [MAP.width - THICK, THICK, THICK, MAP.height - 2 * THICK],
];
export const level: readonly Area[] = [LINE_1, LINE_2].flatMap((y) => [
  ...across(THICK, y, lineBefore(1) - THICK, 250, 320),
  ...across(lineBefore(1), y, lineBefore(2) - lineBefore(1)),
  ...across(lineBefore(2), y, lineBefore(3) - lineBefore(2)),
]);
export const upright: readonly Area[] = [1, 2].flatMap((column) =>
  bands.flatMap(([y, height]) => down(lineBefore(column), y, height)),
);
const [lairX, lairWidth] = [columns[3] - CLEAR, MAP.width - THICK - columns[3] + CLEAR];
export const lavaLakes: readonly Area[] = [
  [lairX, THICK, lairWidth, LAIR.y - CLEAR - THICK],
  [lairX, LAIR.y + LAIR.height + CLEAR, lairWidth, MAP.height - THICK - LAIR.y - LAIR.height - CLEAR],
];
const lair: readonly Area[] = [
  [lineBefore(3), THICK, THICK, LINE_1 - THICK],
  ...down(lineBefore(3), LINE_1, LINE_2 + THICK - LINE_1),
  [lineBefore(3), LINE_2 + THICK, THICK, MAP.height - 2 * THICK - LINE_2],
  ...lavaLakes,
];

export const SHOP = { x: 800, y: 1110 } as const;
/** On the shop's counter. */
const wares = (['axe', 'sword', 'spear'] as const).map((name, i) =>
  at(-66 + i * 44, -104, heldPicture(name, 46)),
);
const stands = (art: Art, x: number, y: number): PartSource => picture(art, { group: 'walls', x, y });
const village: readonly PartSource[] = [
  stands(scaled(1.2, compose(stall(p), ...wares)), SHOP.x, SHOP.y),
  stands(hut(p), 230, 1420),
  stands(tent(p), 880, 1610),
  stands(crate(p), 660, 1570),
  stands(barrel(p), 950, 1110),
  stands(torch(p), 345, 1425),
  stands(torch(p), 740, 1600),
  stands(rock(p, 3), 230, 1610),
];

export const walls: readonly PartSource[] = [
  ...[...border, ...level, ...upright].map((area) => wall(old, area)),
  ...lair.map((area) => wall(dark, area)),
  ...village,
];

import type { Art, ComponentSource } from '#kit';
import { beyond, component, groundTile, picture, scaled, templeGate, woodsAround } from '#kit';
import { temple } from '../palette.ts';
import { arrow, floor, round, sand, slabs, strewn, yinYang } from './ground.ts';
import { bushes, every, green, grows, maples } from './plants.ts';
import type { Area } from './walls.ts';
import { bank, marker, point, wall } from './walls.ts';

const MOUNTAIN = { width: 4000, height: 1300 } as const;
const [TOP_Y, LOW_Y] = [110, 1210] as const;

const edges: readonly Area[] = [
  [0, 0, MOUNTAIN.width, TOP_Y],
  [0, LOW_Y, MOUNTAIN.width, MOUNTAIN.height - LOW_Y],
  [0, 60, 90, MOUNTAIN.height - 80],
  [MOUNTAIN.width - 90, 60, 90, MOUNTAIN.height - 80],
];
const yardWalls: readonly Area[] = [
  // Three yards, each with its gate elsewhere
  [900, 60, 90, 700],
  [1680, 560, 90, 700],
  [2480, 60, 90, 420],
  [2480, 850, 90, 410],
  // What stands about in them
  [420, 330, 220, 100],
  [420, 900, 220, 100],
  [1180, 420, 260, 100],
  [1420, 910, 180, 100],
  [1960, 340, 100, 200],
  [2180, 860, 220, 100],
  [1840, 960, 200, 100],
  [2200, 300, 160, 100],
];

/** Each yard has its own ground, from one dividing wall to the next. */
const all = beyond(MOUNTAIN);
const yards: readonly (readonly [tile: Art, from: number, to: number])[] = [
  [sand, all.x, 945],
  [groundTile({ ...temple, ground: '#bdb163' }, 'grass'), 945, 1725],
  [groundTile(temple, 'soil'), 1725, 2525],
  [sand, 2525, all.x + all.width],
];

/** Who stands together comes together: more of them in each yard, for one heavy blow. */
const packs: readonly (readonly [x: number, y: number, size: number])[] = [
  [820, 850, 2],
  [800, 1120, 2],
  [1280, 1060, 3],
  [1440, 720, 5],
  [1160, 290, 5],
  [1540, 250, 5],
  [1900, 680, 8],
  [2200, 560, 8],
  [2060, 760, 9],
  [2370, 640, 9],
  [2290, 1070, 9],
  [2800, 480, 12],
  [2860, 230, 15],
  [2780, 980, 15],
];
const PACK = { across: 3, dx: 64, dy: 44 } as const;
const followers = packs.map(([x, y, size]) =>
  Array.from({ length: size }, (_, i) => {
    const [column, row] = [i % PACK.across, Math.floor(i / PACK.across)];
    return [x + (column - 1) * PACK.dx + (row % 2) * 24, y + row * PACK.dy] as const;
  }),
);
/** Round the walls, from gate to gate. */
const arrows: readonly (readonly [x: number, y: number, angle: number])[] = [
  [620, 660, 0],
  [860, 960, 0],
  [1570, 560, -90],
  [1620, 320, 0],
  [1860, 590, 90],
  [2700, 670, 0],
];
const BOSS = { x: 3300, y: 700 } as const;

export const GameMap: ComponentSource = component('GameMap', MOUNTAIN.width, MOUNTAIN.height, {
  parts: [
    ...yards.map(([tile, from, to]) => picture(tile, { ...all, x: from, width: to - from })),
    ...woodsAround(MOUNTAIN, maples),
    ...floor(slabs, [90, 580, 640, 160]),
    ...floor(slabs, [720, 880, 560, 160]),
    ...floor(slabs, [1500, 240, 420, 160]),
    ...floor(slabs, [2400, 580, 600, 180]),
    ...strewn(120, [110, 180, 3780, 1000]),
    ...round(BOSS.x, BOSS.y, 420, '#b98a78'),
    ...round(240, 660, 130, '#d8a15c'),
    picture(yinYang, { x: 240, y: 660 }),
    ...arrows.map(([x, y, angle]) => picture(arrow, { x, y, angle })),
    picture(scaled(1.3, templeGate(temple)), { x: BOSS.x, y: 206 }),
    ...yardWalls.flatMap((area, i) => wall(area, i + edges.length)),
    ...edges.flatMap(bank),
    ...every(190, MOUNTAIN.width).map((x, i) =>
      grows(i % 4 === 3 ? green : maples[i % 3]!, x, 48 + (i % 2) * 12),
    ),
    ...bushes(MOUNTAIN.width, MOUNTAIN.height - 44),
    marker('sx0', [130, 580, 220, 160]),
    point('player', 300, 700),
    ...followers.flatMap((group, i) => group.map(([x, y], j) => point(`enemy${i + 1}_${j + 1}`, x, y))),
    point('boss', BOSS.x, BOSS.y),
  ],
});

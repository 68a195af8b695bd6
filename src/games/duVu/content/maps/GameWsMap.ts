import type { ComponentSource } from '#kit';
import { component, picture, tiledBeyond, woodsAround } from '#kit';
import { banner, drum, lantern, stands } from './furniture.ts';
import { slabs, strewn } from './ground.ts';
import { green, grows, maples } from './plants.ts';
import { eightSigns, round, written } from './rounds.ts';
import { bank, point, wall } from './walls.ts';

const ARENA = { width: 2050, height: 866 } as const;
export const GameWsMap: ComponentSource = component('GameWsMap', ARENA.width, ARENA.height, {
  parts: [
    picture(slabs, tiledBeyond(ARENA)),
    ...woodsAround(ARENA, maples),
    ...round(1025, 450, 520, '#c98f6a'),
    ...eightSigns(1025, 450, 520, '#c98f6a'),
    picture(written('武', '#c98f6a'), { x: 1025, y: 450 }),
    ...strewn(50, [250, 110, 1550, 660]),
    ...wall([0, 0, ARENA.width, 86], 0),
    ...wall([0, 790, ARENA.width, 76], 1),
    ...bank([0, 40, 160, 806], 2),
    ...bank([ARENA.width - 160, 40, 160, 806], 3),
    ...[80, ARENA.width - 80].flatMap((x) =>
      [210, 350, 500, 640, 790].map((y, i) => grows(i % 2 ? green : maples[i % 3]!, x, y)),
    ),
    ...[330, 1720].map((x) => stands(drum, x, 176)),
    ...[520, 1530].map((x) => stands(banner('武', '#b8402f'), x, 176)),
    ...[680, 1370].map((x) => stands(lantern, x, 176)),
    point('player', 1025, 560),
  ],
});

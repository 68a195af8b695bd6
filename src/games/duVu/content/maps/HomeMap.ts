import type { ComponentSource } from '#kit';
import { component, picture, scaled, templeGate, tiledBeyond, trainingDummy, woodsAround } from '#kit';
import { temple } from '../palette.ts';
import { censer, drum, lantern, rack, stands } from './furniture.ts';
import { arrow, floor, mats, raked, sand, sign, slabs, strewn } from './ground.ts';
import { bushes, green, grows, maples } from './plants.ts';
import { round, yinYang } from './rounds.ts';
import { bank, marker, point } from './walls.ts';

const HOME = { width: 1760, height: 1040 } as const;
export const HomeMap: ComponentSource = component('HomeMap', HOME.width, HOME.height, {
  parts: [
    picture(sand, tiledBeyond(HOME)),
    ...woodsAround(HOME, maples),
    // From the path a way leads up to the gate.
    ...floor(slabs, [300, 500, 1300, 200], [940, 340, 320, 160]),
    ...floor(mats, [340, 250, 480, 240]),
    ...strewn(46, [110, 200, 1540, 760]),
    ...round(1380, 400, 190, '#d8a15c'),
    ...round(620, 830, 130, '#c9a877'),
    picture(yinYang, { x: 620, y: 830 }),
    picture(raked, { x: 1240, y: 830 }),
    ...bank([0, 0, HOME.width, 170], 0),
    ...bank([0, HOME.height - 90, HOME.width, 90], 1),
    ...bank([0, 100, 90, HOME.height - 120], 2),
    ...bank([HOME.width - 90, 100, 90, HOME.height - 120], 3),
    ...[60, 210, 330, 900, 1060, 1180, 1620, 1720].map((x, i) =>
      grows(maples[i % 3]!, x, 104 + (i % 2) * 14),
    ),
    ...[480, 660, 790].map((x) => grows(green, x, 104)),
    ...bushes(HOME.width, HOME.height - 44),
    marker('sx0', [380, 270, 400, 200]),
    marker('gq0', [1230, 290, 300, 280]),
    stands(rack, 230, 262),
    stands(drum, 920, 262),
    ...[1030, 1215, 1590].map((x) => stands(lantern, x, 262)),
    stands(censer, 1122, 266),
    ...[430, 580, 730].map((x) => picture(scaled(0.78, trainingDummy(temple)), { x, y: 272 })),
    ...sign('练功场', 580, 284),
    picture(scaled(1.3, templeGate(temple)), { x: 1380, y: 274 }),
    ...sign('山门', 1380, 296),
    picture(arrow, { x: 1110, y: 420 }),
    point('player', 970, 440),
  ],
});

import { palettes } from '#kit';
import { bunk, flowerPot, wardrobe } from './furniture.ts';
import { clock, painting, windowPane } from './hung.ts';
import { openBook, sheets, socks } from './litter.ts';
import { parquet } from './parquet.ts';
import { rug } from './rugs.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

/** Every room has its colour. */
const RUGS = ['#7fb8e6', '#f0a3a0', '#9bd0a0', '#f2cf7a', '#c3a6e6'] as const;

export const dormitory: SchoolPlan = {
  name: '宿舍楼',
  palette: palettes.school,
  ground: parquet('#d9aa7a'),
  wall: { color: '#7393bd', front: '#9db8da' },
  hung: { outer: [windowPane], inner: [painting, clock] },
  boxes: ['suitcase', 'locker', 'carton'],
  things: { B: bunk, W: wardrobe, P: flowerPot },
  fields: [{ x: 1, y: 9, width: 36, height: 4, kind: 'carpet' }],
  laid: RUGS.flatMap((color, room) => {
    const left = room * 7 + 1;
    return [
      { art: rug(color), x: left + 4, y: 5.3 },
      { art: openBook, x: left + 4.4, y: 5.2 },
      { art: socks, x: left + 0.8, y: 2.5 },
      { art: rug(RUGS[(room + 2) % RUGS.length]!), x: left + 3.8, y: 15.1 },
      { art: room % 2 ? sheets : socks, x: left + 3.4, y: 15.2 },
      { art: room % 2 ? socks : openBook, x: left + 1.2, y: 20.6 },
    ];
  }),
  rows: `
    ######################################
    #BB...W#BB...W#BB...W#BB...W#BB.....W#
    #......#......#......#......#........#
    #..b...#....c.#..b...#..d...#....c...#
    #.....e#......#.e....#......#.e......#
    #BB....#BB....#BB....#BB....#BB......#
    #......#...e..#......#......#........#
    #......#......#......#......#........#
    ###..#####..#####..#####..#####..#####
    #P..............n......e......#.....P#
    #.............................#......#
    #......s........e.................hhh#
    #........................e........hhh#
    ###..#####..#####..#####..#####...hhh#
    #......#......#...e..#......#.....hhh#
    #BB....#BB....#BB....#BB..e.#BB......#
    #......#......#......#......##########
    #....d.#..b...#....c.#..b...#........#
    #.e....#......#......#.e....#...d....#
    #BB...W#BB...W#BB...W#BB...W#BB.....W#
    #......#....e.#......#......#........#
    #.........n..................n.......#
    #.c........d........c.....d......b...#
    ######################################`,
};

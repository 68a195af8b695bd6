import { palettes } from '#kit';
import { bunk, flowerPot, wardrobe } from './furniture.ts';
import { clock, painting, windowPane } from './hung.ts';
import { openBook, sheets, socks } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

export const dormitory: SchoolPlan = {
  name: '宿舍楼',
  palette: { ...palettes.school, wood: '#c98f5a' },
  ground: 'planks',
  wall: { color: '#7393bd', front: '#9db8da' },
  hung: { outer: [windowPane], inner: [painting, clock] },
  boxes: ['suitcase', 'locker', 'carton'],
  things: { B: bunk, W: wardrobe, P: flowerPot },
  fields: [{ x: 1, y: 9, width: 36, height: 4, kind: 'carpet' }],
  litter: [socks, socks, openBook, sheets],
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

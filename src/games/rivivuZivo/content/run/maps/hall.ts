import { palettes } from '#kit';
import { flowerPot, lockers, schoolDesk } from './furniture.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

/** For newcomers: straight on from the start lie the first box and the way out. */
export const hall: SchoolPlan = {
  name: '教学楼',
  palette: { ...palettes.school, ground: '#c9d8a8', stone: '#e9e2cf' },
  ground: 'tiles',
  wall: { color: '#f3dfb4', front: '#7fa968' },
  boxes: ['desk', 'schoolbag', 'locker'],
  things: { T: schoolDesk, L: lockers, P: flowerPot },
  rows: `
    ################################
    #LLL......#P........P#......LLL#
    #.....e...#...e......#...e.....#
    #.b.......#..b....c..#.......d.#
    #.........#..........#.........#
    #..TT.TT..#....e.....#..TT.TT..#
    #.........#..........#.......e.#
    #....c.........n...........b...#
    #######..####..####..####..#####
    #...........................e..#
    #...........b..................#
    #.....s...........hhhh.....e...#
    #.................hhhh.........#
    #.................hhhh.......c.#
    #######..####..........###..####
    #.........#..P......P..#.......#
    #..TT.TT..#....e.......#.TT.TT.#
    #.........#............#.......#
    #.d....e..#.c..TT.eTT..#.e...b.#
    #.........#....................#
    #..TT.TT......e....d.n.#.TT.TT.#
    #LL.......#P..........P#.....LL#
    ################################`,
};

import { palettes } from '#kit';
import { bench, bookcase, flowerPot, lockers, schoolDesk } from './furniture.ts';
import { blackboard, clock, notices, windowPane } from './hung.ts';
import { plane, sheets } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

/** For newcomers: straight on from the start lie the first box and the way out. */
export const hall: SchoolPlan = {
  name: '教学楼',
  palette: { ...palettes.school, ground: '#c9d8a8', stone: '#e9e2cf' },
  ground: 'tiles',
  wall: { color: '#b98658', front: '#7fa968' },
  hung: { outer: [windowPane], inner: [notices, blackboard, clock] },
  boxes: ['desk', 'schoolbag', 'locker'],
  things: { T: schoolDesk, L: lockers, K: bookcase, S: bench, P: flowerPot },
  fields: [
    { x: 1, y: 10, width: 30, height: 3, kind: 'runner' },
    { x: 12, y: 2, width: 8, height: 5, kind: 'carpet' },
  ],
  litter: [plane, sheets],
  rows: `
    ################################
    #LLL......#PKK....KKP#......LLL#
    #.....e...#...e......#...e.....#
    #.b.......#..b....c..#.......d.#
    #.........#..........#.........#
    #..TT.TT..#.TT.e..TT.#..TT.TT..#
    #.........#..........#.........#
    #....c.........n.........e.b..P#
    #######..####..####..####..#####
    #PSS.....SS.....P.....SS...e..P#
    #...........b..................#
    #.....s...........hhhh.....e...#
    #.................hhhh.........#
    #P................hhhh.......c.#
    #######..####..........###..####
    #.........#PSS....SSP..#.......#
    #..TT.TT..#....e.......#.TT.TT.#
    #.........#............#.......#
    #.d....e..#.c..TT.eTT..#.e...b.#
    #.........#....................#
    #..TT.TT......e....d.n.#.TT.TT.#
    #LL.......#PKK.......KP#......P#
    ################################`,
};

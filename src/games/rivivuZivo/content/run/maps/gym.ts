import { palettes } from '#kit';
import { bench } from './furniture.ts';
import { ballRack, hoop } from './gymFurniture.ts';
import { bunting, scores, windowPane } from './hung.ts';
import { basketball, volleyball } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

export const gym: SchoolPlan = {
  name: '体育馆',
  palette: { ...palettes.school, wood: '#d99a52' },
  ground: 'planks',
  wall: { color: '#3f70b4', front: '#6aa0dc' },
  hung: { outer: [windowPane, bunting], inner: [scores] },
  boxes: ['locker', 'crate', 'suitcase'],
  things: { S: bench, R: ballRack, H: hoop },
  fields: [
    { x: 7, y: 7, width: 26, height: 12, kind: 'court' },
    { x: 1, y: 1, width: 6, height: 5, kind: 'mats' },
    { x: 33, y: 20, width: 6, height: 4, kind: 'mats' },
  ],
  litter: [basketball, volleyball],
  rows: `
    ########################################
    #......#.SSSS..SSSS..SSSS..SSSS.#......#
    #..b...#........................#...c..#
    #.....e#............b...........#.e....#
    #......#........................#......#
    #......................................#
    ###..###........................###..###
    #......................................#
    #...........e.............e............#
    #..c............................e...d..#
    #...............###..###...............#
    #..............n#......#....n..........#
    #.....H.........#.hhhh.#........H......#
    #......s........#.hhhh.#...............#
    #..........d....#.hhhh.#.......b.......#
    #...............#......#....e.......c..#
    #..d............########...........e...#
    #..............................e.......#
    #............e.........................#
    ###..###........................###..###
    #......#........................#......#
    #R.....#....c......e......d.....#.....R#
    #..b..e#........................#.e.b..#
    #R.....#.SSSS..SSSS..SSSS..SSSS.#.....R#
    ########################################`,
};

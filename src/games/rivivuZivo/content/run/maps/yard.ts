import { groundTile, palettes } from '#kit';
import { bench, bushes, roundTree } from './furniture.ts';
import { bunting } from './hung.ts';
import { basketball, plane, volleyball } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

export const yard: SchoolPlan = {
  name: '操场',
  palette: palettes.school,
  ground: 'grass',
  outside: groundTile(palettes.school, 'stone'),
  wall: { color: '#bd6b4e', front: '#94503c' },
  hung: { outer: [bunting], inner: [] },
  boxes: ['crate', 'schoolbag', 'bin'],
  things: { O: roundTree, V: bushes, S: bench },
  fields: [
    { x: 4.5, y: 18.1, width: 29, height: 2, kind: 'path' },
    { x: 2.2, y: 5.8, width: 5.2, height: 1.9, kind: 'hopscotch' },
    { x: 2.4, y: 14.4, width: 4.4, height: 1.8, kind: 'sandpit' },
    { x: 31, y: 14.8, width: 3.6, height: 1.6, kind: 'sandpit' },
    { x: 30.8, y: 8.8, width: 5.2, height: 1.9, kind: 'hopscotch' },
    { x: 10, y: 2.9, width: 14, height: 1.7, kind: 'longJump' },
    { x: 8, y: 5, width: 22, height: 12, kind: 'track' },
    { x: 11, y: 7, width: 16, height: 8, kind: 'pitch' },
  ],
  litter: [basketball, volleyball, plane],
  rows: `
    ######################################
    #O...O......O.....O......O.....O....O#
    #..b.....e......c.......e.......b....#
    #O.................................O.#
    #....VV........................VV....#
    #...............................,....#
    #..............e....e...e............#
    #...........n................e..c....#
    #O...................................#
    #......s.......b.........d...........#
    #....................................#
    #.....................e...........hhh#
    #O................................hhh#
    #..c.............e................hhh#
    #...........e.....................hhh#
    #..........n.........n...e...........#
    #....................................#
    #....VV..............c..........VV...#
    #O............................d.....O#
    #..d....SS..e..SS......SS..e..SS.....#
    #....b.............d..............b..#
    #O....O.....O.....O......O.....O....O#
    ######################################`,
};

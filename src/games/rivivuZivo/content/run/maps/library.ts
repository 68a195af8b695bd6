import { palettes } from '#kit';
import { bookcase, flowerPot, readingTable } from './furniture.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

export const library: SchoolPlan = {
  name: '图书馆',
  id: 'pfvfns',
  palette: { ...palettes.school, wood: '#b9824a' },
  ground: 'planks',
  wall: { color: '#b97f4e', front: '#7d4f30' },
  boxes: ['carton', 'desk', 'chest'],
  things: { S: bookcase, T: readingTable, P: flowerPot },
  fields: [{ x: 13, y: 8, width: 10, height: 7, kind: 'carpet' }],
  rows: `
    ######################################
    #P..................................P#
    #...........e...........e............#
    #.SSSSS.SSSSS..........SSSSS.SSSSS.b.#
    #..................c.................#
    #..b....e...................e........#
    #....................................#
    #.SSSSS.SSSSS..........SSSSS.SSSSS...#
    #....................................#
    #....c........TT..TT..TT..........c..#
    #........n...............b...........#
    #.SSSSS.SSSS..............SSSS.SSSSS.#
    #.............TT..TT..TT.............#
    #..........e..............n..........#
    #....................................#
    #.SSSSS.SSSSS..........SSSSS.SSSSS...#
    #................e................d..#
    #..d.......b.............c...........#
    #.............###..###...............#
    #.SSSSS.SSSSS.#ehhhhe#.SSSSS.SSSSS...#
    #.............#.hhhh.#...............#
    #..e.....c....#ehhhhe#....d.....e..b.#
    #P............########..............P#
    #..................................s.#
    ######################################`,
};

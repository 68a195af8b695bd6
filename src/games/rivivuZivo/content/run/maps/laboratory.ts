import { palettes } from '#kit';
import { experiments, lockers, tank } from './furniture.ts';
import { chart, clock, windowPane } from './hung.ts';
import type { SchoolPlan } from './SchoolPlan.ts';

export const laboratory: SchoolPlan = {
  name: '实验楼',
  id: 'pfvfo5',
  palette: palettes.laboratory,
  ground: 'steel',
  wall: { color: '#6d8fa3', front: '#9dbccb' },
  hung: { outer: [windowPane], inner: [chart, clock] },
  boxes: ['fridge', 'safe', 'locker'],
  things: { E: experiments, Q: tank, L: lockers },
  fields: [
    { x: 11, y: 1, width: 14, height: 8, kind: 'hazard' },
    { x: 1, y: 10, width: 38, height: 5, kind: 'hazard' },
    { x: 1, y: 16, width: 9, height: 8, kind: 'hazard' },
  ],
  rows: `
    ########################################
    #Q...Q...Q#..............#Q....Q....Q..#
    #.........#..EE..EE..EE..#.............#
    #..b......#..............#...e....c....#
    #.........#..............#.............#
    #....................................b.#
    #.........#..EE..EE..EE..#.............#
    #.c.......#...e..........#.............#
    #.........#...b......d...#.............#
    ####..#########..###########..##########
    #......................................#
    #......s.........n...........e.........#
    #......................................#
    #..........c.............b.......d.....#
    #......................................#
    #####..####..#####..######..############
    #.........#......#.......#.............#
    #..EE.EE..#..Q...#...Q...#..EE..EE.....#
    #.........#......#.......#......########
    #..d....e.#.c.e..#..b....#......#e.e.e.#
    #.........#......#.....e.#......#.ehhhh#
    #..EE.EE..#..Q...#...Q...#..EE..#e.hhhh#
    #.....................n............hhhh#
    #L..b.....#....d.#..c....#..d.....ehhhh#
    ########################################`,
};

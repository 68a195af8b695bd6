/*
 * Describes the laboratory building as plain data, with a text grid of 40 columns by 25 rows and a
 * letter table for its furniture. Floor markings are given in cell units and are matched by hand
 * to the rooms in the grid. Small objects are not placed one by one here but listed as litter, to
 * be scattered on free cells.
 */
import { palettes } from '#kit';
import { lockers } from './furniture.ts';
import { chemicalDrum, computer, experimentTable, liquidTank } from './laboratoryFurniture.ts';
import { grate, paperSheets, puddle } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { wallChart, wallClock, wallWindow } from './wallDecorations.ts';

/**
 * The first three hazard areas fill whole rooms: x 11, y 1 with a size of 14 by 8 covers columns
 * 11 to 24 and rows 1 to 8, exactly between the walls. Atoms and chevrons lie inside these areas,
 * so a moved wall affects both. An experimentTable takes two cells, which is why E comes in pairs,
 * while a single D is a whole drum. The puddle is listed twice and so fills two of the four litter
 * choices.
 */
export const laboratory: SchoolPlan = {
  name: '实验楼',
  id: 'pfvfo5',
  palette: palettes.laboratory,
  floor: 'steel',
  wall: { color: '#6d8fa3', front: '#9dbccb' },
  wallDecorations: { outer: [wallWindow], inner: [wallChart, wallClock] },
  boxLooks: ['fridge', 'safe', 'locker'],
  furniture: { E: experimentTable, Q: liquidTank, L: lockers, M: computer, D: chemicalDrum },
  floorAreas: [
    { x: 11, y: 1, width: 14, height: 8, kind: 'hazard' },
    { x: 1, y: 10, width: 38, height: 5, kind: 'hazard' },
    { x: 1, y: 16, width: 9, height: 8, kind: 'hazard' },
    { x: 6.6, y: 11, width: 3.6, height: 3.6, kind: 'atom' },
    { x: 13, y: 12, width: 4.5, height: 0.9, kind: 'chevrons' },
    { x: 19.8, y: 11, width: 3.6, height: 3.6, kind: 'atom' },
    { x: 27, y: 12, width: 4.5, height: 0.9, kind: 'chevrons' },
    { x: 16.9, y: 3.05, width: 2.2, height: 2.2, kind: 'atom' },
  ],
  litter: [puddle, puddle, paperSheets, grate],
  layout: `
    ########################################
    #Q.M.Q.M.Q#..............#Q.MM.Q.MM.Q..#
    #.........#..EE..EE..EE..#.............#
    #..b......#..............#...e....c....#
    #.........#..............#.............#
    #..................................e.b.#
    #.........#..EE..EE..EE..#.............#
    #.c.......#...e..........#....e........#
    #D........#...b......d...#..........DD.#
    ####..#########..###########..##########
    #.......LL........DD..LL......DD.....LL#
    #......s.........n...........e.........#
    #....................e.................#
    #..........c.............b....e..d.....#
    #D.....................DD............DD#
    #####..####..#####..######..############
    #.........#....MM#.....MM#.....LL...LL.#
    #..EE.EE..#..Q...#...Q...#..EE..EE.....#
    #.........#......#.......#..e...########
    #..d....e.#.c.e..#..b....#......#......#
    #.........#......#.....e.#......#..hhhh#
    #..EE.EE..#..Q...#...Q...#..EE..#..hhhh#
    #.....................n.......e....hhhh#
    #L..b.....#....d.#..c....#..d......hhhh#
    ########################################`,
};

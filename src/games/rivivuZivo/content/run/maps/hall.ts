import { palettes } from '#kit';
import { bench, bookcase, flowerPot, lockers, schoolDesk } from './furniture.ts';
import { paperPlane, paperSheets } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { blackboard, noticeBoard, wallClock, wallWindow } from './wallDecorations.ts';

/** The first map. The first box and the exit are straight ahead of the start, so that new players find them. */
export const hall: SchoolPlan = {
  name: '教学楼',
  palette: { ...palettes.school, ground: '#c9d8a8', stone: '#e9e2cf' },
  floor: 'tiles',
  wall: { color: '#b98658', front: '#7fa968' },
  wallDecorations: { outer: [wallWindow], inner: [noticeBoard, blackboard, wallClock] },
  boxLooks: ['desk', 'schoolbag', 'locker'],
  furniture: { T: schoolDesk, L: lockers, K: bookcase, S: bench, P: flowerPot },
  floorAreas: [
    { x: 1, y: 10, width: 30, height: 3, kind: 'runner' },
    { x: 12, y: 2, width: 8, height: 5, kind: 'carpet' },
  ],
  litter: [paperPlane, paperSheets],
  layout: `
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

/*
 * Describes the canteen as plain data: looks, furniture, floor areas and a layout of 36 by 25
 * letters. The layout and `floorAreas` use the same cell coordinates, counted from 0 at the upper
 * left corner, but nothing links them, so walls that move need a matching change in the areas.
 */
import { palettes } from '#kit';
import { canteenTable, pantry, stove } from './canteenFurniture.ts';
import { flowerPot } from './furniture.ts';
import { grate, napkin } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { menuBoard, wallClock, wallWindow } from './wallDecorations.ts';

/**
 * The first runner covers rows 9 and 10, between the tables in rows 8 and 11. The second starts at
 * x = 4 because the exit takes columns 1 to 3. Its width of 31 ends at column 34, just before the
 * outer wall.
 */
export const canteen: SchoolPlan = {
  name: '食堂',
  palette: { ...palettes.school, ground: '#f0c489', stone: '#f6ead2' },
  floor: 'tiles',
  wall: { color: '#c96c42', front: '#e59a63' },
  wallDecorations: { outer: [wallWindow], inner: [menuBoard, wallClock] },
  boxLooks: ['fridge', 'bin', 'carton'],
  furniture: { T: canteenTable, K: stove, N: pantry, P: flowerPot },
  floorAreas: [
    { x: 1, y: 1, width: 9, height: 5, kind: 'kitchen' },
    { x: 22, y: 1, width: 13, height: 5, kind: 'kitchen' },
    { x: 1, y: 9, width: 34, height: 2, kind: 'runner' },
    { x: 4, y: 16, width: 31, height: 2, kind: 'runner' },
  ],
  litter: [napkin, grate],
  layout: `
    ####################################
    #KKKK.KKKK#..........#KKKK..KKKK..P#
    #.........#..b....c..#.............#
    #..b....e.#..........#...e.....b...#
    #.........#....e.....#.............#
    #...................n........c.....#
    ####..#########..#########..########
    #P................................P#
    #...TT..TT..TT......TT..TT..TT.....#
    #.......e........d.............e...#
    #..................................#
    #...TT..TT..TT......TT..TT..TT.....#
    #..............n...................#
    #hhh.....c..............b..........#
    #hhh...............................#
    #hhhTT..TT..TT......TT..TT..TT...s.#
    #hhh............e..................#
    #...........e............e.....d...#
    #...TT..TT..TT......TT..TT..TT.....#
    #P..............c.................P#
    ####..####..####################..##
    #......NN#...NN#N...NN...NN...N...e#
    #.d....e.#..b..#..b....c....d....c.#
    #........#.....#....e..............#
    ####################################`,
};

/*
 * Describes the sports hall as plain data: colours, wall decorations, a letter table for
 * furniture, painted floor areas, loose floor items and a text grid of 40 columns by 25 rows. The
 * furniture table gives the capital letters of the grid their meaning for this plan only. Floor
 * areas and items are placed separately, in cell units with fractions, so they don't follow when
 * walls or letters in the grid move.
 */
import { mirrored, palettes } from '#kit';
import {
  agilityLadder,
  ballRack,
  hoopAtLeft,
  hoopAtRight,
  rolledMats,
  scatteredBalls,
  sideWallBench,
  teamBench,
  trafficCones,
} from './gymFurniture.ts';
import { sportsFloor } from './parquet.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { bunting, scoreboard, wallBars, wallWindow } from './wallDecorations.ts';

/**
 * The court runs from x 6.8 to 32.2, and the hoops H and J stand in columns 6 and 32, so the two
 * must move together. The mats at x 33, y 20 fill the bottom right room up to its walls at 39 and
 * 24. Side benches mirror each other: 1.45 from the left edge and 40 - 38.55 = 1.45 from the
 * right. The map tests walk the grid from the start, so a layout that closes off a box or the exit
 * fails.
 */
export const gym: SchoolPlan = {
  name: '体育馆',
  palette: palettes.school,
  floor: sportsFloor,
  wall: { color: '#3f70b4', front: '#6aa0dc' },
  wallDecorations: { outer: [wallWindow, wallBars, bunting, wallBars], inner: [scoreboard] },
  boxLooks: ['locker', 'crate', 'suitcase'],
  furniture: { S: teamBench, R: ballRack, H: hoopAtLeft, J: hoopAtRight },
  floorAreas: [
    { x: 6.8, y: 7, width: 25.4, height: 12, kind: 'court' },
    { x: 9.5, y: 2.9, width: 8.5, height: 3.3, kind: 'badminton' },
    { x: 21.5, y: 2.9, width: 8.5, height: 3.3, kind: 'badminton' },
    { x: 9.5, y: 19.7, width: 8.5, height: 3, kind: 'badminton' },
    { x: 21.5, y: 19.7, width: 8.5, height: 3, kind: 'badminton' },
    { x: 1, y: 1, width: 6, height: 5, kind: 'mats' },
    { x: 33, y: 20, width: 6, height: 4, kind: 'mats' },
  ],
  floorItems: [
    { art: rolledMats, x: 1.9, y: 7.9 },
    { art: sideWallBench, x: 1.45, y: 12.2 },
    { art: scatteredBalls, x: 4.5, y: 11.9 },
    { art: agilityLadder, x: 4.9, y: 15.9 },
    { art: trafficCones, x: 2.5, y: 18.7 },
    { art: trafficCones, x: 36.8, y: 7.6 },
    { art: agilityLadder, x: 34.2, y: 11 },
    { art: mirrored(sideWallBench), x: 38.55, y: 12.4 },
    { art: scatteredBalls, x: 36.2, y: 12.6 },
    { art: rolledMats, x: 38.1, y: 18.7 },
    { art: scatteredBalls, x: 4.6, y: 21.4 },
    { art: rolledMats, x: 34, y: 2.1 },
    { art: scatteredBalls, x: 28.2, y: 16.6 },
  ],
  layout: `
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
    #.....H.........#.hhhh.#........J......#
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

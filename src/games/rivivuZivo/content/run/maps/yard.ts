/*
 * Describes the school yard purely as data, for the map builder to read. Letters in the layout
 * place what takes up whole cells, while floor areas and floor items have free positions in
 * fractions of a cell. Both count from the upper left corner of the layout, without the margin
 * that the builder adds.
 */
import { groundTile, palettes } from '#kit';
import { bench, bushFurniture, roundTree } from './furniture.ts';
import { agilityLadder, trafficCones } from './gymFurniture.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { bunting } from './wallDecorations.ts';
import { ballsAndBag, footballs, hurdles, rake } from './yardItems.ts';

/**
 * The capital letters O, V and S are the keys of `furniture`, and "b", "c" and "d" take crate,
 * schoolbag and bin in this order. Floor areas are drawn in the order of the list, so the pitch
 * must follow the track around it: it lies 3 cells inside at the sides and 2 at the top and
 * bottom. Bunting hangs only on the topmost wall, since `inner` is empty. The "h" cells form one
 * block of 3 by 4, because only the first block becomes the exit.
 */
export const yard: SchoolPlan = {
  name: '操场',
  palette: palettes.school,
  floor: 'grass',
  outsideTile: groundTile(palettes.school, 'stone'),
  wall: { color: '#bd6b4e', front: '#94503c' },
  wallDecorations: { outer: [bunting], inner: [] },
  boxLooks: ['crate', 'schoolbag', 'bin'],
  furniture: { O: roundTree, V: bushFurniture, S: bench },
  floorAreas: [
    { x: 4.5, y: 18.1, width: 29, height: 2, kind: 'path' },
    { x: 2.2, y: 5.8, width: 5.2, height: 1.9, kind: 'hopscotch' },
    { x: 2.4, y: 14.4, width: 4.4, height: 1.8, kind: 'sandpit' },
    { x: 30.2, y: 14.8, width: 3.6, height: 1.6, kind: 'sandpit' },
    { x: 30.8, y: 8.8, width: 5.2, height: 1.9, kind: 'hopscotch' },
    { x: 10, y: 2.9, width: 14, height: 1.7, kind: 'longJump' },
    { x: 8, y: 5, width: 22, height: 12, kind: 'track' },
    { x: 11, y: 7, width: 16, height: 8, kind: 'pitch' },
  ],
  floorItems: [
    { art: hurdles, x: 9.5, y: 1.9 },
    { art: hurdles, x: 21.8, y: 1.9 },
    { art: hurdles, x: 27.5, y: 1.9 },
    { art: rake, x: 25, y: 3.9 },
    { art: rake, x: 4.6, y: 16.7 },
    { art: ballsAndBag, x: 5, y: 9 },
    { art: trafficCones, x: 5.6, y: 11.4 },
    { art: agilityLadder, x: 33, y: 12.9 },
    { art: footballs, x: 17, y: 12.8 },
    { art: trafficCones, x: 22.8, y: 13.6 },
    { art: ballsAndBag, x: 32.8, y: 5.9 },
    { art: ballsAndBag, x: 15.4, y: 20.9 },
    { art: ballsAndBag, x: 28, y: 20.9 },
  ],
  layout: `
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

import { groundTile, palettes } from '#kit';
import { barrelFurniture, pillar, standingTorch } from './furniture.ts';
import { floorCrack } from './litter.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { banner } from './wallDecorations.ts';

/** The last map, below the old school building. It has the most valuable goods. */
export const vault: SchoolPlan = {
  name: '地下金库',
  palette: { ...palettes.cave, stone: '#8d87a3' },
  floor: 'stone',
  outsideTile: groundTile(palettes.cave, 'soil'),
  wall: { color: '#5f5680', front: '#473f63' },
  wallDecorations: { outer: [banner], inner: [banner] },
  boxLooks: ['chest', 'safe', 'crate'],
  furniture: { A: barrelFurniture, I: pillar, F: standingTorch },
  floorAreas: [
    { x: 12, y: 14, width: 5, height: 2, kind: 'runner' },
    { x: 25, y: 14, width: 16, height: 2, kind: 'runner' },
    { x: 17, y: 9, width: 8, height: 7, kind: 'carpet' },
  ],
  litter: [floorCrack],
  layout: `
    ##########################################
    #F.....F###F........F..F........F###F...F#
    #.......###......................###.....#
    #..b..e..........e.....c....e..........c.#
    #.......###......................###..e..#
    #A.....A###..I...I...I....I...I..###A...A#
    ###..######......................######..#
    ###..######..b.................d.######..#
    #........................................#
    #.............................e..........#
    #..c.....I...I...............I...I....d..#
    #.....n..............b...................#
    ############.............................#
    #hhhh....e.#.......................n.....#
    #hhhh.....e..I...............I...I.......#
    #hhhh....e............................s..#
    #hhhh....e.#......d......................#
    ###########..c.................b.######..#
    ###########......................######..#
    #A.....A###..I...I...I....I...I..###A...A#
    #.......###......................###.....#
    #..d..e........b.......c....e..........b.#
    #.......###......................###..e..#
    #F.....F###F........F..F........F###F...F#
    ##########################################`,
};

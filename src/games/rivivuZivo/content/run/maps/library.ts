/*
 * Describes the library as plain data, with a text grid of 38 columns by 25 rows. Letters have a
 * meaning only within one plan: S is a bookcase here but a bench in the gym. Carpets and book
 * piles use cell units of their own and are lined up by hand with the shelves and tables in the
 * grid.
 */
import { palettes } from '#kit';
import { bookcase, flowerPot, readingTable } from './furniture.ts';
import { openBook, paperSheets } from './litter.ts';
import { parquet } from './parquet.ts';
import { bookPiles } from './rugs.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { noticeBoard, painting, wallWindow } from './wallDecorations.ts';

/**
 * Book piles stand at the open ends of shelf rows: the shelves in row 3 end at column 12, so a
 * pile is at x 13.7, y 3.9. The carpet from x 13 to 24 and y 8 to 15 lies under all six tables,
 * which take up columns 14 to 23 in rows 9 and 12. Move these along with the letters. A bookcase
 * takes one cell and a readingTable two, so SSSSS is five bookcases but TT one table.
 */
export const library: SchoolPlan = {
  name: '图书馆',
  id: 'pfvfns',
  palette: palettes.school,
  floor: parquet('#cf9c68'),
  wall: { color: '#8a5836', front: '#b27a4c' },
  wallDecorations: { outer: [wallWindow], inner: [painting, noticeBoard] },
  boxLooks: ['carton', 'desk', 'chest'],
  furniture: { S: bookcase, T: readingTable, P: flowerPot },
  floorAreas: [
    { x: 1, y: 4.5, width: 36, height: 2, kind: 'runner' },
    { x: 1, y: 16.2, width: 36, height: 1.7, kind: 'runner' },
    { x: 13, y: 8, width: 11, height: 7, kind: 'carpet' },
  ],
  floorItems: [
    { art: bookPiles, x: 13.7, y: 3.9 },
    { art: bookPiles, x: 22.3, y: 3.9 },
    { art: bookPiles, x: 13.7, y: 7.9 },
    { art: bookPiles, x: 25.3, y: 11.9 },
    { art: bookPiles, x: 13.7, y: 15.9 },
    { art: bookPiles, x: 22.3, y: 15.9 },
  ],
  litter: [openBook, openBook, paperSheets],
  layout: `
    ######################################
    #P..................................P#
    #...........e...........e............#
    #.SSSSS.SSSSS..........SSSSS.SSSSS.b.#
    #..................c.................#
    #..b....e...................e........#
    #.........e..............e...........#
    #.SSSSS.SSSSS..........SSSSS.SSSSS...#
    #..............................e.....#
    #....c........TT..TT..TT..........c..#
    #........n...............b...........#
    #.SSSSS.SSSS..............SSSS.SSSSS.#
    #.............TT..TT..TT.............#
    #..........e..............n..........#
    #.....e..............................#
    #.SSSSS.SSSSS..........SSSSS.SSSSS...#
    #...........e.....................d..#
    #..d.......b.............c...........#
    #.............###..###...............#
    #.SSSSS.SSSSS.#.hhhh.#.SSSSS.SSSSS...#
    #.............#.hhhh.#...............#
    #..e.....c....#.hhhh.#....d...e....b.#
    #P............########..............P#
    #..................................s.#
    ######################################`,
};

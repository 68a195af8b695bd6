/*
 * Describes the dormitory: five rooms above a corridor and five below it, with small objects
 * computed for each pair of rooms. The layout is 38 letters wide, and its dividing walls stand 7
 * cells apart, which the formula for the objects relies on.
 */
import { palettes } from '#kit';
import { bunkBed, flowerPot, wardrobe } from './furniture.ts';
import { openBook, paperSheets, socks } from './litter.ts';
import { parquet } from './parquet.ts';
import { rug } from './rugs.ts';
import type { SchoolPlan } from './SchoolPlan.ts';
import { painting, wallClock, wallWindow } from './wallDecorations.ts';

/** One colour per room. */
const RUG_COLORS = ['#7fb8e6', '#f0a3a0', '#9bd0a0', '#f2cf7a', '#c3a6e6'] as const;

/**
 * The carpet covers rows 9 to 12, the whole corridor between the two rows of rooms.
 */
export const dormitory: SchoolPlan = {
  name: '宿舍楼',
  palette: palettes.school,
  floor: parquet('#d9aa7a'),
  wall: { color: '#7393bd', front: '#9db8da' },
  wallDecorations: { outer: [wallWindow], inner: [painting, wallClock] },
  boxLooks: ['suitcase', 'locker', 'carton'],
  furniture: { B: bunkBed, W: wardrobe, P: flowerPot },
  floorAreas: [{ x: 1, y: 9, width: 36, height: 4, kind: 'carpet' }],
  floorItems: RUG_COLORS.flatMap((color, room) => {
    // First cell to the right of the room's left wall: 1, 8, 15, 22 and 29. The fractions below
    // place objects within a cell. The first three belong to the upper room, the others to the
    // lower one, whose rug takes the colour two places further on, so room 3 gets colour 0. The
    // `room % 2` choices give each lower room socks once, together with either paper or a book.
    const roomX = room * 7 + 1;
    return [
      { art: rug(color), x: roomX + 4, y: 5.3 },
      { art: openBook, x: roomX + 4.4, y: 5.2 },
      { art: socks, x: roomX + 0.8, y: 2.5 },
      { art: rug(RUG_COLORS[(room + 2) % RUG_COLORS.length]!), x: roomX + 3.8, y: 15.1 },
      { art: room % 2 ? paperSheets : socks, x: roomX + 3.4, y: 15.2 },
      { art: room % 2 ? socks : openBook, x: roomX + 1.2, y: 20.6 },
    ];
  }),
  layout: `
    ######################################
    #BB...W#BB...W#BB...W#BB...W#BB.....W#
    #......#......#......#......#........#
    #..b...#....c.#..b...#..d...#....c...#
    #.....e#......#.e....#......#.e......#
    #BB....#BB....#BB....#BB....#BB......#
    #......#...e..#......#......#........#
    #......#......#......#......#........#
    ###..#####..#####..#####..#####..#####
    #P..............n......e......#.....P#
    #.............................#......#
    #......s........e.................hhh#
    #........................e........hhh#
    ###..#####..#####..#####..#####...hhh#
    #......#......#...e..#......#.....hhh#
    #BB....#BB....#BB....#BB..e.#BB......#
    #......#......#......#......##########
    #....d.#..b...#....c.#..b...#........#
    #.e....#......#......#.e....#...d....#
    #BB...W#BB...W#BB...W#BB...W#BB.....W#
    #......#....e.#......#......#........#
    #.........n..................n.......#
    #.c........d........c.....d......b...#
    ######################################`,
};

import { component, crystals, darker, groundStrip, oreColors, picture, text, whiteTextOn } from '#kit';
import { BELOW, pages, ROCK, SHAFT } from './map.ts';
import { mine } from './palette.ts';
import { rock } from './walls.ts';

const TOP = 74;

/** Who has dug so deep sees what lies in the rock there. */
const treasures = [
  [oreColors.ruby, 300, 158, -14],
  [oreColors.gold, 386, 150, 10],
  [oreColors.diamond, 650, 150, -8],
  [oreColors.emerald, 736, 158, 12],
] as const;

/** Lies under the last line of a mine; nobody digs through it. */
export const MineFloor = component('MineFloor', SHAFT.width, BELOW, {
  clickThrough: true,
  controllers: { mapCtrl: pages },
  parts: [
    picture(rock, { width: SHAFT.width, height: BELOW, tiled: true, pages: ROCK }),
    picture(groundStrip(mine, 'stone', TOP, 1), { width: SHAFT.width, height: TOP, tiled: true }),
    ...treasures.map(([color, x, y, turn]) => picture(crystals(color), { x, y, angle: turn })),
    text('最底层', {
      x: SHAFT.width / 2 - 100,
      y: 84,
      width: 200,
      height: 60,
      ...whiteTextOn(darker(mine.stone, 0.5), 40),
    }),
  ],
});

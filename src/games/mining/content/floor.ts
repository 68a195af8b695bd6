import { component, crystals, darker, groundStrip, oreColors, picture, text, whiteTextOn } from '#kit';
import { FLOOR_HEIGHT, minePages, rockTintByMine, SHAFT } from './map.ts';
import { mine } from './palette.ts';
import { rockTile } from './walls.ts';

const TOP_STRIP_HEIGHT = 74;

/** Gems in the floor: colour, position and angle. */
const gems = [
  [oreColors.ruby, 300, 158, -14],
  [oreColors.gold, 386, 150, 10],
  [oreColors.diamond, 650, 150, -8],
  [oreColors.emerald, 736, 158, 12],
] as const;

/** The floor below the last line of a mine. The player can't dig through it. */
export const MineFloor = component('MineFloor', SHAFT.width, FLOOR_HEIGHT, {
  clickThrough: true,
  controllers: { mapCtrl: minePages },
  parts: [
    picture(rockTile, { width: SHAFT.width, height: FLOOR_HEIGHT, tiled: true, pages: rockTintByMine }),
    picture(groundStrip(mine, 'stone', TOP_STRIP_HEIGHT, 1), {
      width: SHAFT.width,
      height: TOP_STRIP_HEIGHT,
      tiled: true,
    }),
    ...gems.map(([color, x, y, angle]) => picture(crystals(color), { x, y, angle })),
    text('最底层', {
      x: SHAFT.width / 2 - 100,
      y: 84,
      width: 200,
      height: 60,
      ...whiteTextOn(darker(mine.stone, 0.5), 40),
    }),
  ],
});

/*
 * Places the stands near the car and also provides the drawing of the car. Each stand becomes a
 * picture, a wall, a named area and a sign, all derived from its x, its height and one common base
 * line. shoreMap asks for the serpent on all maps but the last.
 */
import type { Art, PartSource } from '#kit';
import {
  at,
  car,
  compose,
  figureArt,
  marketStall,
  mirrored,
  picture,
  ribbon,
  scaled,
  snake,
  tent,
  text,
  whiteTextOn,
} from '#kit';
import { oldManArt } from '../oldManArt.ts';
import { jade } from '../palette.ts';
import { areaMarker, wallAround } from './markers.ts';

interface Stand {
  /**
   * Becomes the name of the area marker. The filter in standParts looks for 'she', so the two must
   * change together.
   */
  readonly name: string;
  readonly title: string;
  readonly art: Art;
  /**
   * Written by hand, not measured from the art. It sets the top of the wall and of the area, so it
   * has to follow changes to the drawing or its scale.
   */
  readonly height: number;
  readonly x: number;
}

const serpentArt = figureArt(snake('serpent'), { color: '#3fae8f' }, { move: 'stand' });
const tailorTent = tent({ ...jade, main: '#c9568a' });
/**
 * The old man stands 64 to the right of the stall and 4 lower, mirrored. Both are one drawing, so
 * they share a wall and an area.
 */
const tradingStall = compose(at(0, 0, scaled(0.8, marketStall(jade))), at(64, 4, mirrored(oldManArt)));
/** The player can see all of them from the car. */
const stands: readonly Stand[] = [
  { name: 'exchange', title: '换鱼', art: tradingStall, height: 124, x: 560 },
  { name: 'skin', title: '换装', art: scaled(0.95, tailorTent), height: 110, x: 770 },
  { name: 'she', title: '灵蛇', art: scaled(1.2, serpentArt), height: 150, x: 970 },
];
const STANDS_BASE_Y = 420;

export const parkedCar = scaled(1.05, car('#e8683f'));

/** Width of the wall around each stand. */
const STAND_WIDTH = 150;
const SIGN_SIZE = { width: 120, height: 56 } as const;
/**
 * The ribbon is drawn 240 wide and scaled by 0.62 to 148.8, which equals the text width of 120 *
 * 1.24. Change these numbers together, or the title is no longer centred.
 */
function signParts(title: string, x: number, y: number): PartSource[] {
  return [
    picture(ribbon(jade.main, jade.roundness), {
      x: x - SIGN_SIZE.width,
      y,
      width: SIGN_SIZE.width * 2,
      anchor: [0, 0],
      scaleX: 0.62,
      scaleY: 0.62,
    }),
    text(title, {
      x: x - SIGN_SIZE.width,
      y: y - 4,
      width: SIGN_SIZE.width * 1.24,
      height: 48,
      ...whiteTextOn(jade.main, 26),
    }),
  ];
}

/** Returns the stands with their signs. The serpent brings players to the last map, so it is missing there. */
export const standParts = (hasSerpent: boolean): PartSource[] =>
  stands
    .filter(({ name }) => hasSerpent || name !== 'she')
    .flatMap(({ name, title, art, height, x }, i) => {
      // Players can also use a stand from behind.
      const area = {
        x: x - STAND_WIDTH / 2,
        y: STANDS_BASE_Y - height - 10,
        width: STAND_WIDTH,
        height: height + 30,
      };
      // For the stall with height 124, the wall covers y = 296 to 312 and the area y = 286 to 440,
      // both from x = 485 to 635. Wall names start at 10, between those of the map edges and the
      // obstacles from 20.
      return [
        picture(art, { x, y: STANDS_BASE_Y }),
        areaMarker(`wall${i + 10}`, wallAround(area.x, STAND_WIDTH, STANDS_BASE_Y - height, STANDS_BASE_Y)),
        areaMarker(name, area),
        ...signParts(title, x + 45, STANDS_BASE_Y + 6),
      ];
    });

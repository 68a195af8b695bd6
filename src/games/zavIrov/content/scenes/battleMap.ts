import type { PartSource } from '#kit';
import {
  chest,
  component,
  glow,
  picture,
  pingPong,
  place,
  shape,
  signpost,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { peak } from '../palette.ts';
import { boxes, home, MAP, signs } from './battleWays.ts';
import { portal } from './portal.ts';
import { dais } from './ruins.ts';

/** Whoever stands farther to the left goes home upwards. */
const FROM_BELOW = 1000;

/** The place from which one reaches into it: all of the way that leads past. */
const BOX = { width: 220, height: 200, above: 80 } as const;
const FOOT = 57;
export const TreasureXX = component('TreasureXX', BOX.width, BOX.height, {
  clickThrough: true,
  controllers: { state: ['full', 'empty'] },
  parts: [
    picture(dais, { x: BOX.width / 2, y: FOOT - 6 }),
    picture(glow(200, '#fff0a0'), {
      name: 'light',
      x: BOX.width / 2,
      y: FOOT - 40,
      visibleOn: { state: ['full'] },
    }),
    picture(chest(peak), {
      x: BOX.width / 2,
      y: FOOT,
      pages: { state: { empty: { art: chest(peak, true) } } },
    }),
  ],
  transitions: { shine: pingPong('light', { alpha: 0.45 }, { alpha: 1 }, 700) },
});

const battleMap = (name: string, ground: PartSource[]) =>
  component(name, MAP.width, MAP.height, {
    clickThrough: true,
    parts: [
      ...ground,
      ...boxes.map(({ x, y }, i) =>
        place(TreasureXX, { name: `bx${i}`, index: 9 + i, x: x - BOX.width / 2, y: y - BOX.above }),
      ),
      shape('none', { name: 'home', index: 15, ...home }),
    ],
  });

const homeX = home.x + home.width / 2;
/** Lies on one of the lands. */
export const Map0 = battleMap('Map0', [
  picture(portal('#4fe0b0'), { index: 1, x: homeX, y: home.y + home.height / 2 }),
  text('回家', {
    index: 2,
    x: home.x,
    y: home.y + home.height / 2 - 20,
    width: home.width,
    height: 40,
    ...whiteTextOn(peak.hud, 32),
  }),
  place(
    component('SignsXX', MAP.width, MAP.height, {
      clickThrough: true,
      parts: signs.flatMap(({ x, y }) => [
        ...(x < FROM_BELOW
          ? [
              picture(signpost(peak), { x, y }),
              picture(uiIcon('up', 36, '#5a3424'), { x: x - 18, y: y - 87 }),
            ]
          : [picture(signpost(peak, 'left'), { x, y })]),
        text('回家', { x: x - 60, y: y - 132, width: 120, height: 34, ...whiteTextOn(peak.hud, 26) }),
      ]),
    }),
    { index: 3 },
  ),
]);

/** No battle is fought on these. */
export const otherMaps = [battleMap('Map1', []), battleMap('Map2', [])] as const;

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
import { BATTLE_MAP_SIZE, boxPositions, homeArea, signpostPositions } from './battlePlan.ts';
import { portal } from './portal.ts';
import { pedestal } from './ruins.ts';

/** Signposts to the left of this position point up instead of left. */
const UP_SIGNS_MAX_X = 1000;

/** The player can open a box from anywhere in this area. It reaches across the whole road next to the box. */
const BOX_AREA = { width: 220, height: 200, topOffset: 80 } as const;
const CHEST_Y = 57;
export const treasureBox = component('TreasureXX', BOX_AREA.width, BOX_AREA.height, {
  clickThrough: true,
  controllers: { state: ['full', 'empty'] },
  parts: [
    picture(pedestal, { x: BOX_AREA.width / 2, y: CHEST_Y - 6 }),
    picture(glow(200, '#fff0a0'), {
      name: 'light',
      x: BOX_AREA.width / 2,
      y: CHEST_Y - 40,
      visibleOn: { state: ['full'] },
    }),
    picture(chest(peak), {
      x: BOX_AREA.width / 2,
      y: CHEST_Y,
      pages: { state: { empty: { art: chest(peak, true) } } },
    }),
  ],
  transitions: { shine: pingPong('light', { alpha: 0.45 }, { alpha: 1 }, 700) },
});

const battleMap = (name: string, backgroundParts: PartSource[]) =>
  component(name, BATTLE_MAP_SIZE.width, BATTLE_MAP_SIZE.height, {
    clickThrough: true,
    parts: [
      ...backgroundParts,
      ...boxPositions.map(({ x, y }, i) =>
        place(treasureBox, {
          name: `bx${i}`,
          index: 9 + i,
          x: x - BOX_AREA.width / 2,
          y: y - BOX_AREA.topOffset,
        }),
      ),
      shape('none', { name: 'home', index: 15, ...homeArea }),
    ],
  });

const homeX = homeArea.x + homeArea.width / 2;
/** All battles use this map. It is transparent, and one of the `battleBackgrounds` is shown below it. */
export const mapOfAllBattles = battleMap('Map0', [
  picture(portal('#4fe0b0'), { index: 1, x: homeX, y: homeArea.y + homeArea.height / 2 }),
  text('回家', {
    index: 2,
    x: homeArea.x,
    y: homeArea.y + homeArea.height / 2 - 20,
    width: homeArea.width,
    height: 40,
    ...whiteTextOn(peak.hud, 32),
  }),
  place(
    component('SignsXX', BATTLE_MAP_SIZE.width, BATTLE_MAP_SIZE.height, {
      clickThrough: true,
      parts: signpostPositions.flatMap(({ x, y }) => [
        ...(x < UP_SIGNS_MAX_X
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

/** The package has to contain these maps, but the game doesn't use them. */
export const unusedMaps = [battleMap('Map1', []), battleMap('Map2', [])] as const;

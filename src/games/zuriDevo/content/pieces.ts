/*
 * Defines the reusable components that the level code places: player, rope, key, door and revive
 * bridge. The door and the bridge change their look through controller pages, while the key's
 * hovering and its disappearance are transitions. The declared sizes are also used for layout,
 * because levelComponent subtracts the height of the door and the player from their foot
 * positions.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  box,
  component,
  compose,
  disc,
  door as doorArt,
  fineline,
  glow,
  icon,
  outlined,
  path,
  picture,
  pingPong,
  pingPongSteps,
  platform,
  shape,
  line as stroke,
} from '#kit';
import { islands } from './palette.ts';

/** One of the players. The figure stands in the middle of the lower edge. */
export const player = component('player', 44, 88, {
  parts: [shape('none', { name: 'Templet', index: 0, x: 22, y: 88 })],
});

/**
 * The level adds this without a position, and its only part is a shape of kind 'none'.
 */
export const ropeLine = component('line', 100, 10, { parts: [shape('none', { name: 'line', index: 0 })] });

const KEY_SIZE = 60;

/**
 * The anchor is the centre, so a level's key position means its middle: [2540, 140] covers x 2510
 * to 2570 and y 110 to 170.
 */
export const key = component('key', KEY_SIZE, KEY_SIZE, {
  anchor: [0.5, 0.5],
  parts: [
    picture(glow(130, '#fff3a0'), { name: 'light', x: KEY_SIZE / 2, y: KEY_SIZE / 2 }),
    picture(icon('noto:key', KEY_SIZE), { name: 'picture' }),
  ],
  transitions: {
    hover: {
      autoplay: -1,
      steps: [
        ...pingPongSteps('picture', { y: 0 }, { y: -9 }, 700),
        ...pingPongSteps('light', { alpha: 0.6 }, { alpha: 1 }, 700),
      ],
    },
    taken: { steps: [{ part: '', to: { alpha: 0, scaleX: 2.2, scaleY: 2.2 }, ms: 400 }] },
  },
});

/**
 * A taller door grows upwards in the levels, since its foot position is fixed: with y 500 and
 * height 120, the top is at 380.
 */
const [DOOR_WIDTH, DOOR_HEIGHT] = [76, 120];
const doorBottomCenter = { x: DOOR_WIDTH / 2, y: DOOR_HEIGHT } as const;

/**
 * An unlit lamp has a blank area of 64 by 64 where the lit one has its glow. In the door, slice(i)
 * decides which pages light a lamp: the first is lit on 'one' and 'both', the second only on
 * 'both'.
 */
const doorLamp = (isLit: boolean): Art =>
  compose(
    isLit ? glow(64, '#ffe680') : artAt(-32, -32, 64, 64, ''),
    artAt(-12, -12, 24, 24, disc(0, 0, 9, isLit ? '#ffe14d' : '#6d7a86', outlined)),
  );

/** The door opens when a player has the key. Each player who goes through lights a lamp. */
export const door = component('door', DOOR_WIDTH, DOOR_HEIGHT, {
  controllers: { c1: ['shut', 'open'], c2: ['nobody', 'one', 'both'] },
  parts: [
    picture(glow(260, '#fff3a0'), { x: doorBottomCenter.x, y: 60, visibleOn: { c1: ['open'] } }),
    picture(doorArt(islands), {
      ...doorBottomCenter,
      pages: { c1: { open: { art: doorArt(islands, true) } } },
    }),
    ...[0, 1].map((i) =>
      picture(doorLamp(false), {
        x: doorBottomCenter.x - 18 + i * 36,
        y: -18,
        pages: {
          c2: Object.fromEntries(['one', 'both'].slice(i).map((page) => [page, { art: doorLamp(true) }])),
        },
      }),
    ),
  ],
});

/**
 * The origin is near the foot, and the pole reaches 2 below it. Placed at y 4, it ends 6 below the
 * top of the bridge, whose platform comes later in the parts and covers the foot.
 */
const flagPole = artAt(
  -8,
  -124,
  16,
  126,
  box(-4.5, -118, 9, 120, 3, '#f5e9d2', outlined) + disc(0, -118, 6, '#ffc83d', fineline),
);
/**
 * The edge at the pole is x 0. Raising the flag swaps the grey cloth for a red one and moves it
 * from y -42 to -108, which is 66 higher.
 */
const flagCloth = (color: Color): Art =>
  artAt(
    -4,
    -4,
    68,
    50,
    path('M0 0 Q16 -6 30 2 T60 2 L50 20 L60 38 Q44 44 30 38 T0 38z', color, outlined) +
      stroke('M8 8 q10 -4 20 1', '#ffffff', 4, 0.6),
  );

/** A small bridge with a flag. Players who have crossed it revive here. */
export const reviveBridge = component('revive', 80, 40, {
  controllers: { flag: ['down', 'up'] },
  parts: [
    picture(flagPole, { x: 22, y: 4 }),
    picture(flagCloth('#b9c2c9'), {
      name: 'cloth',
      x: 28,
      y: -42,
      pages: { flag: { up: { art: flagCloth('#ff5f47'), y: -108 } } },
    }),
    picture(platform(islands, 'wood', 80, 40)),
  ],
  transitions: {
    waves: pingPong('cloth', { scaleX: 1 }, { scaleX: 0.86 }, 500),
  },
});

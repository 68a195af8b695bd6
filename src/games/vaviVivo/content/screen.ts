/*
 * Composes the game window from four layers: the view of the pond, an empty pond layer, the angler
 * with jetty, rod, line and float, and the HUD on top. The hooked fish is a child of the float, so
 * fish, foam, drops and ripple follow wherever the float is moved. Controllers choose the view,
 * show line and float together, and switch between no fish, a usual one and the giants.
 */
import type { ComponentSource } from '#kit';
import {
  art,
  artAt,
  box,
  component,
  disc,
  fineline,
  label,
  line,
  oval,
  path,
  picture,
  pingPong,
  pingPongSteps,
  pinnedCenter,
  place,
  stroke,
} from '#kit';
import { GameUiComp } from './hud/hud.ts';
import { Jetty } from './jetty.ts';
import { rodInAnglersHand } from './rods.ts';
import { pondViewByPage, pondViewPages, pondViews } from './views/index.ts';

/**
 * The picture is 1600 wide and starts at -160, so it reaches 160 beyond the 1280 wide design on
 * both sides and also fills wider screens.
 */
export const pondBackground: ComponentSource = component('mapComp', 1280, 720, {
  id: 'r3ukk',
  controllers: { mapIndex: pondViewPages },
  parts: [picture(pondViews[0]!, { x: -160, width: 1600, height: 720, pages: pondViewByPage })],
});

/** A fish. Its origin is the upper left corner, but a hooked fish is placed by its mouth. */
export const Fish: ComponentSource = label('Fish', 128, 92, {
  clickThrough: true,
  parts: [
    picture(null, { name: 'icon', width: 128, height: 92, fit: 'contain' }),
    picture(null, { name: 'icon1', index: 1, y: -34, width: 216, height: 160, fit: 'contain' }),
  ],
});

/**
 * The origin is the centre of the ball. The red half must follow the white disc, because it is
 * painted over its upper part.
 */
const floatArt = artAt(
  -16,
  -34,
  32,
  52,
  line('M0 -14 V-31', '#fff3d8', 4) +
    disc(0, 0, 13, '#ffffff', fineline) +
    path('M-13 0 A13 13 0 0 1 13 0z', '#f0503c', fineline),
);
/**
 * Drawn around its own centre, with room for the stroke: 40 + 1.75 stays within 44.
 */
const rippleRing = artAt(-44, -14, 88, 28, oval(0, 0, 40, 11, 'none', stroke('#ffffff', 3.5, 0.7)));

/** Foam around a hooked fish. */
const foamArt = artAt(
  -70,
  -16,
  140,
  32,
  path(
    'M-66 4 q6 -14 18 -8 q8 -12 22 -5 q12 -10 24 -1 q12 -9 24 1 q14 -8 22 4 q14 -4 20 9 q-66 14 -130 0z',
    '#d4eefb',
    fineline,
  ) + path('M-50 4 q8 -6 18 0 M-14 2 q10 -6 22 1 M26 5 q8 -5 16 0', 'none', stroke('#ffffff', 3.5)),
);
const dropArt = artAt(-8, -8, 16, 16, disc(0, 0, 5.5, '#d4eefb', fineline));
/** Drops of water around a hooked fish: x, distance to the side, height, and start time in milliseconds. */
const splashDrops = [
  [30, -26, 62, 0],
  [84, 8, 84, 170],
  [128, 30, 58, 330],
] as const;
/**
 * The foam lies at this height, and the drops start and land here.
 */
const WATER_SURFACE_Y = 50;
/**
 * Fish, foam and drops disappear together on `empty`; the float and its ring remain.
 */
const onlyIfHooked = { showFish: ['hooked'] };

/** Fish that are too large for the usual picture, by their `icon`: their scale and the area of the foam. */
const giantFish = {
  101: { size: 1, foam: { x: 112, y: 76, width: 236, height: 50 } },
  102: { size: 1.15, foam: { x: 132, y: 64, width: 260, height: 50 } },
  103: { size: 1.45, foam: { x: 164, y: 56, width: 340, height: 54 } },
} as const;
/**
 * Turns the table into controller pages keyed by `icon`. For the scale, 102 becomes `{ scaleX:
 * 1.15, scaleY: 1.15 }`. `usual` gets no entry, so ordinary fish keep the options of the part
 * itself.
 */
const pagesByGiantFish = <T>(optionsOf: (giant: (typeof giantFish)[keyof typeof giantFish]) => T) =>
  Object.fromEntries(Object.entries(giantFish).map(([icon, giant]) => [icon, optionsOf(giant)]));

/**
 * The anchor puts the middle of the fish's left edge, its mouth, at the x of the float. `bobs` and
 * `dips` both drive the y of `yuer`, slowly from 14 to 19 or quickly from 14 to 34, so they are
 * alternatives.
 */
export const floatWithHookedFish: ComponentSource = component('FloatComp', 40, 30, {
  clickThrough: true,
  controllers: { showFish: ['empty', 'hooked'], size: ['usual', ...Object.keys(giantFish)] },
  parts: [
    picture(floatArt, { name: 'yuer', index: 0, x: 14, y: 14 }),
    place(Fish, {
      name: 'fish',
      index: 1,
      x: 14,
      y: 18,
      anchor: [0, 0.5],
      visibleOn: onlyIfHooked,
      pages: { size: pagesByGiantFish(({ size }) => ({ scaleX: size, scaleY: size })) },
    }),
    ...splashDrops.map(([x], i) =>
      picture(dropArt, { name: `drop${i}`, x, y: WATER_SURFACE_Y, alpha: 0, visibleOn: onlyIfHooked }),
    ),
    picture(foamArt, {
      name: 'foam',
      x: 80,
      y: WATER_SURFACE_Y,
      visibleOn: onlyIfHooked,
      pages: { size: pagesByGiantFish(({ foam }) => foam) },
    }),
    picture(rippleRing, { name: 'ring', x: 16, y: 26 }),
  ],
  transitions: {
    bobs: pingPong('yuer', { y: 14 }, { y: 19 }, 900),
    churns: pingPong('foam', { scaleX: 0.94, scaleY: 0.8 }, { scaleX: 1.04, scaleY: 1.15 }, 170),
    sprays: {
      autoplay: -1,
      steps: splashDrops.flatMap(([x, offsetX, height, startMs], i) => {
        // Must match the names given to the drop pictures above, which are numbered in the same
        // order.
        const part = `drop${i}`;
        // One sideways step spans a rise and a fall of 240 ms each, which together form an arc.
        // `drop0` moves from x 30 to 4 while y goes from 50 to -12 and back; then it turns
        // invisible until the next round.
        return [
          { part, at: startMs, from: { x, alpha: 1 }, to: { x: x + offsetX }, ms: 480 },
          {
            part,
            at: startMs,
            from: { y: WATER_SURFACE_Y },
            to: { y: WATER_SURFACE_Y - height },
            ms: 240,
            ease: 'quadOut' as const,
          },
          { part, at: startMs + 240, to: { y: WATER_SURFACE_Y }, ms: 240, ease: 'quadIn' as const },
          { part, at: startMs + 480, to: { alpha: 0 } },
        ];
      }),
    },
    thrashes: pingPong('fish', { angle: -9 }, { angle: 8 }, 130),
    spreads: {
      autoplay: -1,
      steps: [
        {
          part: 'ring',
          from: { scaleX: 0.3, scaleY: 0.3, alpha: 0.9 },
          to: { scaleX: 1.3, scaleY: 1.3, alpha: 0 },
          ms: 1100,
        },
      ],
    },
    /** The float bobs while a fish is on the hook. */
    dips: { steps: pingPongSteps('yuer', { y: 14 }, { y: 34 }, 150) },
  },
});

/** The game stretches this picture to the length of the line. Its soft edges keep the line smooth at any angle. */
const fishingLine = art(8, 7, box(0, 2, 8, 3, 0, '#fff6e8'));

/**
 * The line is anchored at its left end, so it can be stretched and turned around its starting
 * point. The name `yuer` occurs on two levels: here it is the whole float component, inside that
 * component just the float picture. `getFish` is a second fish, independent of the one on the
 * float.
 */
export const anglerWithRod: ComponentSource = component('PlayerComp', 10, 10, {
  clickThrough: true,
  controllers: { showYx: ['hidden', 'shown'] },
  parts: [
    place(Jetty, { name: 'bg', index: 0 }),
    place(rodInAnglersHand, { name: 'yg', index: 1, x: 80, y: 40, angle: -25 }),
    picture(fishingLine, {
      name: 'yxian',
      index: 2,
      fit: 'stretch',
      anchor: [0, 0.5],
      alpha: 0.9,
      touchable: false,
      visibleOn: { showYx: ['shown'] },
    }),
    place(floatWithHookedFish, { name: 'yuer', index: 3, visibleOn: { showYx: ['shown'] } }),
    place(Fish, { name: 'getFish', index: 4, visible: false }),
  ],
});

/**
 * Has no parts of its own. Whatever is added to it appears at the alpha of 0.34 set in the window.
 */
const emptyPond = component('Pond', 1000, 400, { clickThrough: true, parts: [] });

/**
 * The HUD is stretched to the window, so its parts can be pinned to the real screen edges.
 */
export const FishingGameWnd: ComponentSource = component('FishingGameWnd', 1280, 720, {
  parts: [
    place(pondBackground, { name: 'bg', index: 0, ...pinnedCenter }),
    place(emptyPond, { name: 'pond', index: 1, x: 280, y: 290, alpha: 0.34, pin: ['stretch', 'start'] }),
    place(anglerWithRod, { name: 'player', index: 2, x: 112, y: 250 }),
    place(GameUiComp, { name: 'gameUI', index: 3, pin: ['stretch', 'stretch'] }),
  ],
});

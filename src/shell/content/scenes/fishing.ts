/*
 * Composes the scenes of fishing games. Water, piers and fishing tackle are SVG strings in scene
 * coordinates, joined with `+` from back to front and wrapped by `sceneDrawing` as background
 * layers. They therefore stay still while the fish and anglers move in front of them.
 */
import {
  at,
  boat,
  box,
  compose,
  disc,
  lilyPad,
  line,
  meadow,
  mistyMountainsWithTrees,
  outlined,
  oval,
  palettes,
  path,
  scaled,
  seaside,
  tree,
  underwater,
  verticalGradient,
} from '#kit';
import { cast } from '../cast/cast.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import { centeredIcon, iconAt, sceneDrawing } from './pieces.ts';
import { actor, backdropView, character, scene } from './Scene.ts';

const { sea, forest, ink } = palettes;

/**
 * The posts start at y = 8, behind the deck, which is added after them and hides their tops.
 */
const pierPosts = box(30, 8, 14, 90, 3, '#8a5a36', outlined) + box(128, 8, 14, 90, 3, '#8a5a36', outlined);
/**
 * The upper edge is at y = 0, where the angler's feet are. The left end at -130 lies outside even
 * the pause window, whose view starts at x = -110.
 */
const pier = pierPosts + box(-130, 0, 290, 16, 5, '#c98d52', outlined);

/**
 * The base goes from x = 258 to x = 324, so its middle, 291, is almost under the fish at 292.
 */
const splashingWater = path(
  'M258 10 q4 -32 -14 -42 q26 0 32 26 q4 -36 22 -44 q-4 22 8 36 q14 -26 36 -22 q-18 14 -18 46z',
  verticalGradient('#ffffff', '#bfe9ff'),
);
const splashDrops = disc(248, -46, 5, '#ffffff') + disc(336, -48, 7, '#ffffff');

/** An angler who has caught a large fish. */
export const bigFish = scene(
  [backdropView(seaside(sea), 900, 500), sceneDrawing(pier + splashingWater + splashDrops)],
  actor(centeredIcon('noto:tropical-fish', 112), 292, -84, 'hops'),
  character({ ...cast.angler, held: 'rod' }, 86, stances.fishes, { motion: 'sways' }),
);

/**
 * The white ripples come after the oval, otherwise the water would cover them.
 */
const pond =
  oval(300, 12, 130, 30, verticalGradient('#4fc0dc', '#2f93c0'), outlined) +
  line('M250 6 h40 M300 20 h46', '#ffffff', 4, 0.6);

/** A monk who fishes at a pond. */
export const pondWalk = scene(
  [
    backdropView(meadow(forest), 585, 600),
    sceneDrawing(pond),
    at(240, 14, scaled(0.7, lilyPad(forest))),
    at(40, -16, scaled(0.8, tree(forest))),
  ],
  actor(centeredIcon('noto:fish', 74), 318, -34, 'hops'),
  character({ ...cast.monk, hat: 'straw', hatColor: '#e8c86a', held: 'rod' }, 128, {
    ...stances.fishes,
    nearLeg: [-24, 18],
    farLeg: [26, 14],
  }),
);

/**
 * Ends at y = -150, 2 units below the start of the hook, so that no gap shows.
 */
const fishingLine = line('M206 -420 V-150', '#ffffff', 3);
/**
 * Without a fill, only the thick stroke forms the hook.
 */
const hook = path(
  'M206 -152 v22 a14 14 0 0 0 27 4',
  'none',
  ' stroke="#e6f1fa" stroke-width="8" stroke-linecap="round"',
);

/** A hook between a shark, an octopus and a blowfish. */
export const deepSea = scene(
  [backdropView(underwater(sea), 420, 640), sceneDrawing(fishingLine + hook)],
  actor(centeredIcon('noto:shark', 150), 296, -84, 'drifts'),
  actor(centeredIcon('noto:octopus', 96), 100, -52, 'bobs'),
  actor(centeredIcon('noto:blowfish', 62), 120, -150, 'sways'),
);

/**
 * Wider than the scene on both sides, from -100 to 500, for frames that show more than 400 units.
 */
const lake =
  box(-100, -52, 600, 160, 0, verticalGradient('#b9d0c4', '#5f8e87', '#3f6c6a')) +
  line('M6 -26 q26 -9 52 0 M270 -30 q26 -9 52 0 M330 -8 q26 -9 52 0', '#ffffff', 4, 0.5);

/** A fisherman in a boat, and a clock for the time limit. */
export const sailFishing = scene(
  [
    backdropView(mistyMountainsWithTrees(ink, 3), 760, 500),
    sceneDrawing(lake),
    iconAt('noto:fish', 300, -8, 46),
  ],
  actor(
    compose(
      at(-12, -30, posed(cast.fisherman, stances.fishes)),
      scaled(1.1, boat({ ...ink, main: ink.wood }, null)),
    ),
    160,
    4,
    'sways',
  ),
  actor(centeredIcon('noto:alarm-clock', 76), 336, -118, 'hops'),
);

/*
 * Assembles the harbour game by handing its art, texts and settings to `platformerPackage`, which
 * builds both levels, the windows and the other components from them. The drawings of the octopus
 * and the helicopter are shared at several sizes: the angry octopus is the hunter's face and
 * appears in the lost scene, the friendly one appears in the pause and after the last level, and
 * the helicopter is both the goal and an actor.
 */
import {
  at,
  compose,
  figureArt,
  icon,
  lamp,
  marketStall,
  platform,
  scaled,
  seaside,
  tent,
  tentacled,
  tower,
  tree,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { actor, backdropView, character } from '#shell/content/scenes/Scene';
import { arm } from './arm.ts';
import { objectsInWall } from './buriedObjects.ts';
import { burningHarbour } from './burningHarbour.ts';
import { harbour } from './environments.ts';
import { rescuerLook } from './figures.ts';
import { dinghies, harbourWater, sailingBoats, WATERLINE_Y } from './harbourWater.ts';
import { platformerPackage } from './platformerPackage.ts';

const { palette } = harbour;
const kraken = figureArt(
  tentacled('octopus'),
  { color: '#a05ad0', angry: true },
  { hiddenSlots: ['shadow'] },
);
const friendlyKraken = figureArt(tentacled('octopus'), { color: '#a05ad0' }, { hiddenSlots: ['shadow'] });
/**
 * Shifted left by half of its 160 pixels and up by all of them, so that the origin is at the
 * bottom centre.
 */
const helicopter = at(-80, -160, icon('noto:helicopter', 160));

/**
 * With `hasPeople`, a level gets a person at each `p`, and fires only at `f`, not at `F`. The
 * order of `groundDecorations` matters, because a layer's index shifts its columns: with four
 * layers and a spacing of 13 squares, each is 3.25 squares further right than the one before,
 * apart from the random offset.
 */
export default platformerPackage({
  name: 'GameZoreravMeat',
  environment: harbour,
  backdrop: burningHarbour,
  runner: rescuerLook,
  hunterFace: scaled(0.48, kraken),
  goalArt: helicopter,
  scenery: [
    lamp(),
    tree(palette, 'palm', 1),
    scaled(0.8, tree(palette, 'palm', 3)),
    marketStall(palette),
    tower(palette),
    tent({ ...palette, primaryButton: '#2fa39a' }),
  ],
  groundDecorations: [
    { y: 380, items: objectsInWall },
    { y: WATERLINE_Y, items: dinghies },
    { y: 486, items: objectsInWall },
    { y: WATERLINE_Y, items: sailingBoats },
  ],
  water: harbourWater,
  hasPeople: true,
  task: '伸出长手救人，跑到直升机那里！',
  counterIcon: icon('noto:ring-buoy', 54),
  sceneBackground: compose(
    backdropView(seaside(palette), 900, 560, 0.8),
    at(-140, 0, platform(palette, 'stone', 700, 90)),
  ),
  won: {
    text: '直升机来啦，大家都得救了！',
    actors: [
      actor(helicopter, 320, -70, 'drifts'),
      character(cast.girl, 70, stances.cheers),
      character(rescuerLook, 190, stances.cheers),
    ],
  },
  wonLastLevel: {
    text: '整座海港都平安了，大章鱼也来道喜！',
    actors: [
      actor(scaled(1.3, friendlyKraken), 418, -44, 'sways'),
      character(cast.farmer, -26, stances.cheers),
      character(cast.girl, 66, stances.cheers),
      character(rescuerLook, 190, stances.cheers),
      character(cast.blue, 304, stances.cheers),
    ],
  },
  pause: {
    text: '吃点东西，大章鱼也在歇口气',
    actors: [
      actor(scaled(0.8, helicopter), 20, 0, 'bobs'),
      character({ ...rescuerLook, heldInOtherHand: 'food' }, 190, stances.eats, { y: 10, size: 0.93 }),
      actor(friendlyKraken, 340, -34, 'sways'),
    ],
  },
  lost: {
    text: '按住跳得更远，别让大章鱼碰到你！',
    actors: [actor(scaled(1.6, kraken), 60, -50, 'sways'), character(rescuerLook, 280, stances.calls)],
  },
  ids: { BarPanel: 'fggke9', SaveWnd: 'twsgo6' },
  arm,
});

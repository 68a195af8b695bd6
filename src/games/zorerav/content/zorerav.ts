/*
 * Describes one snowy platformer and hands it to `platformerPackage`, whose result is the default
 * export. It contains only data: the look of runner and hunter, scenery, texts and the actors of
 * each ending. All of it is built once, when the module is first imported.
 */
import { at, figureArt, house, icon, lamp, monster, scaled, snowfield, snowman, tent, tree } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { actor, backdropView, character } from '#shell/content/scenes/Scene';
import { objectsInSnow } from './buriedObjects.ts';
import { mountains } from './environments.ts';
import { summitFlag } from './levelObjects.ts';
import { platformerPackage } from './platformerPackage.ts';
import { snowyMountains } from './snowyMountains.ts';

/**
 * Trees, tent, house and snowfield all take their colors from here, so they match the environment.
 */
const { palette } = mountains;
/**
 * The angry look is for the hunter's face and the lost scene. The shadow is hidden in both
 * variants.
 */
const spirit = figureArt(monster('ghost'), { color: '#a5dcff', angry: true }, { hiddenSlots: ['shadow'] });
/**
 * Without `angry`, for the scenes in which the spirit is no threat: the pause and the end of the
 * last level.
 */
const friendlySpirit = figureArt(monster('ghost'), { color: '#a5dcff' }, { hiddenSlots: ['shadow'] });

/**
 * In the scenery, the index of each size doubles as the seed, so the four snowy trees, from 1 down
 * to 0.6, get the seeds 0 to 3.
 */
export default platformerPackage({
  name: 'Zorerav',
  environment: mountains,
  backdrop: snowyMountains,
  runner: cast.skier,
  hunterFace: scaled(0.5, at(0, 34, spirit)),
  goalArt: summitFlag,
  scenery: [
    ...[1, 0.9, 0.75, 0.6].map((size, seed) => scaled(size, tree(palette, 'snowy', seed))),
    tree(palette, 'bare', 2),
    snowman,
    lamp(),
    tent({ ...palette, primaryButton: '#4f9fd8' }),
    house(palette, 3),
  ],
  groundDecorations: [646, 486].map((y) => ({ y, items: objectsInSnow })),
  hasPeople: false,
  task: '跳过火焰，跑到终点的大旗！',
  // With an outline, the snowflakes of the icon would be dark rings.
  counterIcon: icon('noto:snow-capped-mountain', 54, { outline: false }),
  sceneBackground: backdropView(snowfield(palette), 700, 560, 0.8),
  won: {
    text: '冰雪精灵追不上你！',
    actors: [actor(scaled(0.9, summitFlag), 300, 4, 'sways'), character(cast.skier, 150, stances.cheers)],
  },
  wonLastLevel: {
    text: '两座雪山都跑完了，冰雪精灵和你做朋友！',
    actors: [
      actor(scaled(0.9, snowman), -40, 4, 'sways'),
      actor(scaled(1.3, friendlySpirit), 90, -14, 'sways'),
      character(cast.skier, 220, stances.cheers),
      actor(scaled(0.9, summitFlag), 350, 4, 'sways'),
    ],
  },
  pause: {
    text: '吃点东西，冰雪精灵也在歇口气',
    actors: [
      actor(scaled(0.8, snowman), 60, 4, 'sways'),
      character({ ...cast.skier, heldInOtherHand: 'food' }, 200, stances.eats, { y: 10, size: 0.93 }),
      actor(scaled(0.9, friendlySpirit), 340, -10, 'sways'),
    ],
  },
  lost: {
    text: '按住跳得更远，别让冰雪精灵碰到你！',
    actors: [actor(scaled(1.7, spirit), 60, -10, 'sways'), character(cast.skier, 270, stances.calls)],
  },
  ids: { Map0: 'bb66mv', TransitionPanel: 'geg30' },
});

import {
  component,
  directionArrow,
  hpBar,
  icon,
  levelUpRays,
  levelUpSteps,
  picture,
  pinnedCenter,
  place,
  shape,
  text,
  victoryBanner,
  whiteTextOn,
} from '#kit';
import { arenaPalette } from '../palette.ts';

const nameStyle = whiteTextOn(arenaPalette.hud, 22);

/** The hero's body. The origin is at the feet. The game adds the figure. */
export const cardHero = component('CardHero', 70, 80, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    shape('none', { name: 'bg', index: 0, width: 70, height: 80 }),
    text('Lv.1', { name: 'lvTF', index: 1, x: -35, y: -100, width: 140, height: 30, ...nameStyle }),
  ],
});

/**
 * Appears when the hero reaches a new level. The text is below the feet, because damage numbers appear above the head.
 */
export const cardLevelUp = component('CardLevelUp', 300, 300, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    levelUpRays(150, 150),
    text('升到 {level} 级！', {
      name: 'title',
      x: 150,
      y: 236,
      width: 300,
      height: 60,
      anchor: [0.5, 0.5],
      ...whiteTextOn('#e08a1c', 44),
    }),
  ],
  transitions: {
    rise: {
      steps: [
        ...levelUpSteps,
        {
          part: 'title',
          from: { scaleX: 0.4, scaleY: 0.4 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 300,
          ease: 'backOut',
        },
        { part: 'title', at: 1500, to: { alpha: 0, y: 256 }, ms: 400 },
      ],
    },
  },
});

/** Appears when the player has defeated the strongest dragon. */
export const cardTriumph = victoryBanner('CardTriumph', arenaPalette, '屠龙成功！', icon('noto:trophy', 150));

/** An enemy. The game sets its size and adds the figure. The health bar and the level stay above the head. */
export const enemyD = component('EnemyD', 80, 80, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    shape('none', { index: 0 }),
    place(hpBar('EnemyHp', arenaPalette, 84, 12, 'enemy'), {
      name: 'hpBar',
      index: 1,
      x: -2,
      y: -22,
      ...pinnedCenter,
    }),
    text('Lv.1', {
      name: 'lvTF',
      index: 2,
      x: -40,
      y: -52,
      width: 160,
      height: 28,
      ...pinnedCenter,
      ...nameStyle,
    }),
  ],
});

/** The area of an attack. It is invisible and exists for only one step. */
export const hitBoxComp = component('HitBoxComp', 100, 100, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [shape('none', { index: 0 })],
});

/** The coin that an enemy drops. */
export const droppedCoin = component('coinMove', 48, 48, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [picture(icon('noto:coin', 48))],
});

/** The arrow around the hero that points at the recommended exit. */
export const exitArrow = directionArrow('CardWay');

import { component, hpBar, icon, picture, place, rimmed, shape, text, toMiddle } from '#kit';
import { arena } from '../palette.ts';

const name = rimmed(arena.hud, 22);

/** The body box of the hero, held at the feet; his figure is put into it by code. */
export const cardHero = component('CardHero', 70, 80, {
  anchor: [0.5, 1],
  hollow: true,
  parts: [
    shape('none', { name: 'bg', index: 0, width: 70, height: 80 }),
    text('Lv.1', { name: 'lvTF', index: 1, x: -35, y: -100, width: 140, height: 30, ...name }),
  ],
});

/** Code makes it as large as the enemy is; bar and level stay over its head. */
export const enemyD = component('EnemyD', 80, 80, {
  anchor: [0.5, 1],
  hollow: true,
  parts: [
    shape('none', { index: 0 }),
    place(hpBar('EnemyHp', arena, 84, 12, 'enemy'), {
      name: 'hpBar',
      index: 1,
      x: -2,
      y: -22,
      ...toMiddle,
    }),
    text('Lv.1', {
      name: 'lvTF',
      index: 2,
      x: -40,
      y: -52,
      width: 160,
      height: 28,
      ...toMiddle,
      ...name,
    }),
  ],
});

/** Where a blow lands. It is there for one step and is not seen. */
export const hitBoxComp = component('HitBoxComp', 100, 100, {
  anchor: [0.5, 0.5],
  hollow: true,
  parts: [shape('none', { index: 0 })],
});

/** What an enemy leaves. */
export const coinMove = component('coinMove', 48, 48, {
  anchor: [0.5, 0.5],
  hollow: true,
  parts: [picture(icon('noto:coin', 48))],
});

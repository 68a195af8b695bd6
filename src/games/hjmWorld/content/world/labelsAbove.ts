import type { ComponentSource, TransitionSource } from '#kit';
import { hpBar, place, text, whiteTextOn } from '#kit';
import { wild } from '../palette.ts';

const monsterHpBar: ComponentSource = hpBar('FoeHp', wild, 84, 12, 'enemy');

/** The health bar, the last damage and the name of an object. `x` is their middle and `y` their lower edge. */
export const labelsAbove = (x: number, y: number, firstIndex: number, barName = 'hpBar') => [
  place(monsterHpBar, { name: barName, index: firstIndex, x: x - 42, y: y - 18, alpha: 0, touchable: false }),
  text('', {
    name: 'cutHp',
    index: firstIndex + 1,
    x: x - 60,
    y: y - 58,
    width: 120,
    height: 36,
    ...whiteTextOn('#e0641e', 30),
    color: '#ffe27a',
    alpha: 0,
  }),
  text('', {
    name: 'nameTF',
    index: firstIndex + 2,
    x: x - 70,
    y: y - 46,
    width: 140,
    height: 28,
    ...whiteTextOn(wild.hud, 22),
    alpha: 0,
  }),
];

const DAMAGE_RISE_PX = 38;

/** The damage moves up from `y` and fades out. The other parts stay visible a little longer. */
export const damageTransition = (
  y: number,
  visibleParts: readonly string[] = ['hpBar', 'nameTF'],
): TransitionSource => ({
  steps: [
    {
      part: 'cutHp',
      from: { y, alpha: 1 },
      to: { y: y - DAMAGE_RISE_PX, alpha: 1 },
      ms: 380,
      ease: 'quadOut',
    },
    { part: 'cutHp', at: 380, to: { alpha: 0 }, ms: 180 },
    ...visibleParts.flatMap((part) => [
      { part, to: { alpha: 1 } },
      { part, at: 1600, to: { alpha: 0 }, ms: 300 },
    ]),
  ],
});

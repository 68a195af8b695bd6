/*
 * Builds a monster from two nested components. The inner body holds the pictures and changes only
 * their tint when hurt. The outer component places that body as the part "Monster" and mirrors,
 * squashes or tilts it as a whole. Labels and ripples are siblings of the body, so a monster that
 * faces left doesn't get mirrored text.
 */
import { component, label, picture, place, shape } from '#kit';
import { damageTransition, labelsAbove } from './labelsAbove.ts';
import { ripples } from './ripples.ts';

/** The game adjusts the size to the monster. */
const [WIDTH, HEIGHT] = [80, 80] as const;
/**
 * With the anchor at the bottom middle, this point is (40, 80), so pictures of different heights
 * stand on the same ground line.
 */
const feetPosition = { x: WIDTH / 2, y: HEIGHT, anchor: [0.5, 1], pin: ['middle', 'end'] } as const;

/** "icon" is the monster. "icon1" is its shadow, which is as large as the area in which the monster can be hit. */
export const monsterBody = label('MonsterBody', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    shape('none', { name: 'panel', index: 0 }),
    picture(null, { name: 'icon1', index: 2, ...feetPosition }),
    picture(null, { name: 'icon', index: 3, ...feetPosition }),
  ],
  transitions: {
    hurt: {
      steps: [
        { part: 'icon', to: { tint: '#ff6a5a' } },
        { part: 'icon', at: 140, to: { tint: '#ffffff' } },
      ],
    },
  },
});

/**
 * Facing uses `scaleX`, while `move` and `atk` change only `scaleY`, so neither turns the monster
 * around. Each movement ends at its resting value, `scaleY` 1 or `angle` 0.
 */
export const monster = component('Monster', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { Fx: ['right', 'left'] },
  parts: [
    shape('none', { name: 'panel', index: 0 }),
    place(monsterBody, {
      name: 'Monster',
      index: 1,
      ...feetPosition,
      pages: { Fx: { left: { scaleX: -1 } } },
    }),
    ...labelsAbove(WIDTH / 2, -10, 2).map((part) => ({ ...part, pin: ['middle', 'start'] as const })),
    { ...ripples({ x: WIDTH / 2, y: HEIGHT }, 1.4), pin: ['middle', 'end'] },
  ],
  transitions: {
    move: {
      steps: [0, 1].map((i) => ({
        part: 'Monster',
        at: i * 160,
        to: { scaleY: i ? 1 : 0.93 },
        ms: 160,
        ease: 'sineInOut' as const,
      })),
    },
    atk: {
      steps: [
        { part: 'Monster', to: { scaleY: 0.82 }, ms: 120, ease: 'quadOut' },
        { part: 'Monster', at: 120, to: { scaleY: 1.16 }, ms: 90, ease: 'quadIn' },
        { part: 'Monster', at: 210, to: { scaleY: 1 }, ms: 160, ease: 'quadOut' },
      ],
    },
    hurtShow: {
      steps: [8, -8, 0].map((angle, i) => ({ part: 'Monster', at: i * 60, to: { angle }, ms: 60 })),
    },
    cutHpShow: damageTransition(-94),
  },
});

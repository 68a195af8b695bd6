/*
 * Lays out the two kinds of enemies as a holder for the figure with a health bar above it;
 * soldiers also get a gun. The anchors are at the middle of the lower edge, where the figures
 * stand, so placing an enemy means placing its feet.
 */
import { component, hpBar, place } from '#kit';
import { camp } from '../../palette.ts';
import { bossFigureHolder, figureHolder } from './figureHolders.ts';
import { gunComp } from './gunComp.ts';

/**
 * The health bar is 104 wide, so its x of 23 centres it: (150 - 104) / 2.
 */
const [WIDTH, HEIGHT] = [150, 178];
const FEET_POSITION = { x: WIDTH / 2, y: HEIGHT } as const;

/** A soldier. The code adds its figure to the part "mao". */
export const enemyE = component('EnemyE', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    place(figureHolder, { name: 'mao', index: 0, ...FEET_POSITION }),
    place(hpBar('SoldierHp', camp, 104, 14, 'enemy'), { name: 'hpBar', index: 1, x: 23, y: -34 }),
    place(gunComp, {
      name: 'gun',
      index: 2,
      x: FEET_POSITION.x + 6,
      y: HEIGHT - 66,
      scaleX: 0.8,
      scaleY: 0.8,
    }),
  ],
});

/**
 * The bar of 220 is centred in the same way, at x = 10.
 */
const BOSS_SIZE = { width: 240, height: 280 } as const;

/** A boss. The code adds its figure to the part "body". */
export const boss = component('Boss', BOSS_SIZE.width, BOSS_SIZE.height, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    place(bossFigureHolder, { name: 'body', index: 0, x: BOSS_SIZE.width / 2, y: BOSS_SIZE.height }),
    place(hpBar('BossHp', camp, 220, 19, 'enemy'), { name: 'hpBar', index: 1, x: 10, y: -30 }),
  ],
});

import { component, hpBar, place } from '#kit';
import { camp } from '../../palette.ts';
import { gunComp } from './gunComp.ts';
import { holderComp, skComp } from './holders.ts';

const [WIDTH, HEIGHT] = [150, 178];
const FOOT = { x: WIDTH / 2, y: HEIGHT } as const;

/** A soldier. Its body is a jointed figure that code puts into "mao". */
export const enemyE = component('EnemyE', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    place(holderComp, { name: 'mao', index: 0, ...FOOT }),
    place(hpBar('SoldierHp', camp, 104, 14, 'enemy'), { name: 'hpBar', index: 1, x: 23, y: -34 }),
    place(gunComp, { name: 'gun', index: 2, x: FOOT.x + 6, y: HEIGHT - 66, scaleX: 0.8, scaleY: 0.8 }),
  ],
});

const BOSS = { width: 240, height: 280 } as const;

export const boss = component('Boss', BOSS.width, BOSS.height, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    place(skComp, { name: 'body', index: 0, x: BOSS.width / 2, y: BOSS.height }),
    place(hpBar('BossHp', camp, 220, 19, 'enemy'), { name: 'hpBar', index: 1, x: 10, y: -30 }),
  ],
});

import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** Small, so that it is drawn fast where no graphics card helps. */
const PAGE = { viewport: { width: 370, height: 180 } } as const;
const ARENA = 'VillagerGameWnd';
const MOST_STEPS = 100;
const LONGEST_DUEL_S = 300;
/** Nearer than this nobody has to walk. */
const NEAR = { x: 15, y: 8 } as const;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'VillagerDuel', PAGE);
  await game.call('seed', 1);
});

const find = (path: string) => game.call('find', path);
const enemyLife = async () => (await find(`${ARENA}/gameUI/enemyHpBar`))?.text;

/** Goes after the opponent with the keys, and strikes with all that the villager has, until something has hit. */
async function hit(): Promise<void> {
  const life = await enemyLife();
  for (let step = 0; step < MOST_STEPS && (await enemyLife()) === life; step++) {
    const [player, enemy] = [await find(`${ARENA}/map/player`), await find(`${ARENA}/map/enemy`)];
    if (!player || !enemy) throw new Error('There is no duel');
    const [dx, dy] = [enemy.x - player.x, enemy.y - player.y];
    const keys = [
      ...(Math.abs(dx) > NEAR.x ? [dx > 0 ? 'd' : 'a'] : []),
      ...(Math.abs(dy) > NEAR.y ? [dy > 0 ? 's' : 'w'] : []),
    ];
    for (const key of keys) await game.page.keyboard.down(key);
    await game.call('advance', 250);
    for (const key of keys) await game.page.keyboard.up(key);
    for (const key of ['j', 'k', 'l']) await game.page.keyboard.press(key);
  }
  expect(await enemyLife()).not.toBe(life);
}

/** Whoever only stands there is beaten. */
async function giveUp(): Promise<void> {
  for (let s = 0; s < LONGEST_DUEL_S && !(await find('GameResultWnd')); s++)
    await game.call('advance', 1000, false);
}

test('a blow lands, the duel is fought to its end, another one begins, and home is home', async () => {
  await game.click('VillagerSelectRoleWnd/list/铁匠');
  await game.reach(`${ARENA}/gameUI/atkBtn`);
  await hit();
  await giveUp();
  await game.click('GameResultWnd/reGameBtn');
  await game.reach(`${ARENA}/gameUI/atkBtn`);
  await game.click(`${ARENA}/gameUI/pauseBtn`);
  await game.click('GamePauseWnd/homeBtn');
  await game.call('advance', 500);
  expect(await find(ARENA)).toBeNull();
});

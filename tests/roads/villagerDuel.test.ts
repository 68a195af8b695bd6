import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** Small, so that it is drawn fast where no graphics card helps. */
const PAGE = { viewport: { width: 370, height: 180 } } as const;
const ARENA = 'VillagerGameWnd';
const MOST_STEPS = 400;
/** Nearer than this nobody has to walk. */
const NEAR = { x: 60, y: 30 } as const;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'VillagerDuel', PAGE);
});

const find = (path: string) => game.call('find', path);

/** Goes after the opponent with the keys, and strikes with all that the villager has. */
async function fight(): Promise<void> {
  for (let step = 0; step < MOST_STEPS && !(await find('GameResultWnd')); step++) {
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
}

test('a duel to its end, another one, and home', async () => {
  await game.click('VillagerSelectRoleWnd/list/铁匠');
  await game.reach(`${ARENA}/gameUI/atkBtn`);
  await fight();
  await game.click('GameResultWnd/reGameBtn');
  await game.reach(`${ARENA}/gameUI/atkBtn`);
  await game.click(`${ARENA}/gameUI/pauseBtn`);
  await game.click('GamePauseWnd/homeBtn');
  await game.call('advance', 500);
  expect(await find(ARENA)).toBeNull();
});

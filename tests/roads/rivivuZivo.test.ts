/*
 * Leads one player, then two at once, through a whole round on a touch screen: menu, map, box and
 * way out. The seed is set before the first step, so that chance can fall out the same in each
 * run. Walks end when something comes into sight, not after a fixed time; the way home is a fixed
 * wait.
 */
import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';
import { Hands } from '#tests/harness/Hands';

/** A phone, small so that it is drawn fast where no graphics card helps. */
const PHONE = { viewport: { width: 370, height: 180 }, hasTouch: true } as const;
/**
 * At 250 ms a step this makes 48 steps at most.
 */
const LONGEST_WALK_MS = 12_000;
/**
 * Let pass once homeTime is in sight; by its end the battle window must be gone.
 */
const WAY_HOME_MS = 10_500;

let game: GamePage;
let hands: Hands;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), '', PHONE);
  hands = new Hands(game, true);
  await game.call('seed', 5);
});

const isThere = async (path: string) => (await game.call('find', path)) !== null;

/** Holds sticks to the right until something can be seen. */
async function walkUntil(sticks: readonly string[], path: string): Promise<void> {
  // For two sticks A and B this reads A>90,0+B>90,0:250, one step that holds both.
  const step = `${sticks.map((stick) => `${stick}>90,0`).join('+')}:250`;
  for (let ms = 0; ms < LONGEST_WALK_MS && !(await isThere(path)); ms += 250) await hands.take(step);
  // Fails here if the time ran out, rather than at a later tap that finds nothing.
  expect(await isThere(path)).toBe(true);
}

async function loot(hud: string): Promise<void> {
  await hands.take(`${hud}/handBtn`);
  // The box is looked for anew before each item, and the loop ends when it is no longer there.
  while (await isThere(`${hud}/boxComp`)) await hands.take(`${hud}/boxComp/list/item`);
}

test('one player loots a box, gets out and sells what was in it', async () => {
  const hud = 'RivivuZivoBattleWnd/gameUI';
  await hands.take('LauncherWnd/startBtn');
  await hands.take('RivivuZivoModeSelectWnd/oneBtn');
  await hands.take('RivivuZivoHomeWnd/startBtn');
  await hands.take('RivivuZivoMapSelectWnd/btnMap1');
  await walkUntil([`${hud}/ctrl/base`], `${hud}/handBtn`);
  await loot(hud);
  await walkUntil([`${hud}/ctrl/base`], `${hud}/homeTime`);
  await game.call('advance', WAY_HOME_MS);
  expect(await game.call('windows')).not.toContain('RivivuZivoBattleWnd');

  await hands.take('RivivuZivoHomeWnd/bagBtn');
  await game.reach('RivivuZivoSellWindow/closeBtn');
  // Only what is in the bag has a price.
  const price = await game.call('find', 'RivivuZivoSellWindow/list/price');
  await game.page.touchscreen.tap(price!.x + price!.width / 2, price!.y);
  await game.call('advance', 1000);
  expect(await game.call('save')).not.toMatchObject({ rivivuZivoCoin: 0 });
  expect(game.errors).toEqual([]);
});

test('two thumbs lead two players through the school', async () => {
  const huds = [0, 1].map((role) => `RivivuZivoDuoBattleWnd/gameUI${role}`);
  await hands.take('LauncherWnd/startBtn');
  await hands.take('RivivuZivoModeSelectWnd/twoBtn');
  await hands.take('RivivuZivoDuoHomeWnd/startBtn');
  await hands.take('RivivuZivoDuoMapSelectWnd/btnMap1');
  const sticks = huds.map((hud) => `${hud}/ctrl/base`);
  // Both sticks are held, but it is the second player's button that ends the walk, and the second
  // player who loots.
  await walkUntil(sticks, `${huds[1]}/handBtn`);
  await loot(huds[1]!);
  await walkUntil(sticks, `${huds[0]}/homeTime`);
  await game.call('advance', WAY_HOME_MS);
  await game.reach('RivivuZivoDuoHomeWnd/startBtn');
  expect(game.errors).toEqual([]);
});

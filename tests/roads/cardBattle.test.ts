import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Server } from '#build/serve';
import { serve } from '#build/serve';
import { closeBrowser, GamePage } from '#tests/harness/GamePage';

/** From the start to where the first enemy is in reach, and from one blow to the next. */
const [WAY_MS, STRIKE_MS] = [1100, 800];
const MOST_BLOWS = 12;

let server: Server;
let game: GamePage;

beforeAll(async () => {
  server = await serve('dist');
  game = await GamePage.enter(server.url, 'CardBattle');
});
afterAll(async () => {
  await game.close();
  await server.close();
  await closeBrowser();
});

const coins = async () => (await game.call('find', 'CardBattleWnd/cardCoin'))?.text;

test('a kill pays, a card is drawn and worn, and the pause leads home', async () => {
  await game.reach('CardBattleWnd/atkBtn');
  const { keyboard, mouse } = game.page;
  await keyboard.down('d');
  await game.call('advance', WAY_MS);
  await keyboard.up('d');
  for (let blows = 0; blows < MOST_BLOWS && (await coins()) === '0'; blows++) {
    await keyboard.press('j');
    await game.call('advance', STRIKE_MS);
  }
  expect(Number(await coins())).toBeGreaterThan(0);

  await game.click('CardBattleWnd/shopBtn');
  await game.click('CardShopWnd/buyBtn');
  await game.click('CardVideoOfferWnd/buyBtn');
  await game.click('CardGetWnd');
  await game.click('CardShopWnd/closeBtn');
  const { x, y, height } = await game.reach('CardBattleWnd/cardList');
  const nextCard = height * 1.2;
  await mouse.click(x + nextCard, y + height / 2);

  await game.click('CardBattleWnd/pauseBtn');
  await game.click('GamePauseWnd/homeBtn');
  await game.reach('LauncherWnd/startBtn');
  expect(game.errors).toEqual([]);
});

import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** From the start to where the first enemy is in reach, and from one blow to the next. */
const [WAY_MS, STRIKE_MS] = [1100, 800];
const MOST_BLOWS = 12;
const WAY_TO_FOREST = [
  ['a', 1200],
  ['aw', 1200],
] as const;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'CardBattle');
});

const coins = async () => (await game.call('find', 'CardBattleWnd/cardCoin'))?.text;

test('a kill pays, a card is drawn and worn, a way leads to another map, and the pause home', async () => {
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

  // Back past the start and up to the forest, from where one way leads to the first map.
  for (const [keys, ms] of WAY_TO_FOREST) {
    for (const key of keys) await keyboard.down(key);
    await game.call('advance', ms);
    for (const key of keys) await keyboard.up(key);
  }
  expect(await game.call('find', 'CardBattleWnd/map0')).not.toBeNull();

  await game.click('CardBattleWnd/pauseBtn');
  await game.click('GamePauseWnd/homeBtn');
  await game.reach('LauncherWnd/startBtn');
  expect(game.errors).toEqual([]);
});

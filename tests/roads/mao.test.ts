/*
 * Plays one whole round of Mao on a small touch screen: shop, bag, raid, loot and sale. The game
 * is entered anew before each test, and the steps are taken strictly in turn, since later windows
 * open only through earlier steps.
 */
import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';
import { Hands } from '#tests/harness/Hands';

/** A phone, small so that it is drawn fast where no graphics card helps. */
const PHONE = { viewport: { width: 370, height: 180 }, hasTouch: true } as const;
/**
 * Handed over as a step of its own before the stick is pushed, for until then the cat is still
 * coming down.
 */
const LANDED_MS = 6300;
/** From where the cat comes down to the first crate. */
const TO_CRATE = 'MaoBattleWindow/gameUI/ctrl/base>72,-55:1200';

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'Mao', PHONE);
});

/**
 * Gives the save as a whole, of which only coinMao is looked at.
 */
const coins = async () => (await game.call('save')) as { readonly coinMao: number };

test('a newcomer buys bullets, raids a desert village and sells what the first crate held', async () => {
  const hands = new Hands(game, true);
  const play = async (...steps: readonly string[]) => {
    for (const step of steps) await hands.take(step);
  };
  await play('MaoHomeWnd/giftBtn', 'MaoHomeWnd/gunShopBtn', 'GunShopWnd/supplies', 'GunShopWnd/xhList/子弹');
  await play('GunShopWnd/buyBtn', 'MaoBuyAmountWindow/bar', 'MaoBuyAmountWindow/okBtn', 'GunShopWnd/goEqBtn');
  await play('MaoEquipmentWindow/list/子弹', 'MaoGoodsActionWindow/inBagBtn');
  await play('MaoPutInBagWindow/bar', 'MaoPutInBagWindow/okBtn', 'MaoEquipmentWindow/closeBtn');

  await play('MaoHomeWnd/startGameBtn', 'MaoStartWindow/startBtn', `${LANDED_MS}`, TO_CRATE);
  await play('MaoBattleWindow/openBtn');
  // Takes one item at a time, however many there are, until the crate shows its empty sign.
  while (!(await game.call('find', 'MaoBattleWindow/GoodsComp/empty')))
    await play('MaoBattleWindow/GoodsComp/list/GameGoodsItem');
  await play('MaoBattleWindow/atkBtn:1000', 'MaoBattleWindow/pauseBtn', 'MaoPauseWindow/homeBtn');

  // Read after the raid and before the sale, so that the money spent on bullets doesn't count.
  const before = await coins();
  await play('MaoHomeWnd/eqBtn', 'MaoEquipmentWindow/bagBtn', 'MaoBagWindow/allInCkBtn');
  await play('MaoBagWindow/closeBtn', 'MaoEquipmentWindow/loot');
  // Whatever it was.
  const loot = await game.call('find', 'MaoEquipmentWindow/list/icon');
  await game.page.touchscreen.tap(loot!.x + loot!.width / 2, loot!.y + loot!.height / 2);
  await play('MaoGoodsActionWindow/sellBtn', 'MaoSellWindow/okBtn');
  expect((await coins()).coinMao).toBeGreaterThan(before.coinMao);
  expect(game.errors).toEqual([]);
});

import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { Figure } from '#shell/Figure';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, drag, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zezOzovud/content/figures.ts';
import content from '../../../src/games/zezOzovud/content/zezOzovud.ts';
import '../../../src/games/zezOzovud/launch.ts';
import { ShopBuyNumWnd } from '../../../src/games/zezOzovud/shops/ShopBuyNumWnd.ts';
import { Pet } from '../../../src/games/zezOzovud/ui/ZezOzovud.gen.ts';
import { bestOreIndex, coinsPerHit } from '../../../src/games/zezOzovud/yields.ts';
import { isInAttackRange } from '../../../src/games/zezOzovud/ZezOzovudMineralScript.ts';
import { A, D, game, J, ores, role } from './zezOzovudHero.ts';

const { WP, Food, Pet: PET } = GodGoodsType;
const [COPPER, SILVER, GOLD] = [0, 1, 2];

beforeEach(() => startGame('ZezOzovud', content, ...figures));

const pets = () => game().m_game.childrenOf(Pet);
const bag = () => GameData.inst.getBag().map(({ type, id, num }) => [type, id, num]);

/** What the game advises now. */
function currentHint(): string {
  runFor(250);
  return game().m_gameUI.m_goal.m_tf.text;
}

/** Every blow that ends, as the ores hear of it. */
function recordAttacks(): number[][] {
  const attacks: number[][] = [];
  EventBus.On(EventNames.MVC_Player_ATKEnd, attacks, (...attack: number[]) => attacks.push(attack));
  return attacks;
}

test('a newcomer digs, buys a better pickaxe and takes it in hand, as he is told', () => {
  expect(currentHint()).toContain('铜币');
  click('GameGodWnd/goBtn');
  expect(currentHint()).toContain('石镐');
  press('GameGodWnd/atkBtn');
  runFor(60_000);
  liftFinger();
  expect(GameData.inst.getCash(COPPER)).toBe(30);
  expect(currentHint()).toContain('钱够了');
  click('GameGodWnd/goHomeBtn');
  click('GameGodWnd/shopHandBtn');
  // There are coins for one.
  for (let more = 0; more < 2; more++) {
    click('ZezOzovudWeaponWindow/list/石镐');
    click('ZezOzovudWeaponItem/buyBtn');
  }
  click('ZezOzovudWeaponWindow/closeBtn');
  expect([GameData.inst.getCash(COPPER), bag()]).toEqual([
    0,
    [
      [WP, 1, 1],
      [WP, 2, 1],
    ],
  ]);
  runUntilPressable('GameGodWnd/atkBtn');
  expect(currentHint()).toContain('点背包里的石镐');
  click('GameGodWnd/bagList/石镐');
  expect(currentHint()).toContain('玉币');
});

test('the arrow stands over the ore to dig, or in sight at the side where that lies', () => {
  currentHint();
  const { m_game } = game();
  const { m_mark } = m_game;
  expect([m_mark.visible, m_mark.angle]).toEqual([true, -90]);
  expect(m_mark.x + m_game.x).toBeLessThan(1280 - 100);
  click('GameGodWnd/goBtn');
  currentHint();
  expect([m_mark.x, m_mark.angle]).toEqual([ores()[0]!.x, 0]);
  // Beneath the buttons nothing is written over an ore.
  expect([0, 1, 2].map((i) => ores()[i]!.m_about.alpha)).toEqual([1, 1, 0]);
  // The map ends too soon behind the last one to have it in the middle.
  role().x = ores().at(-1)!.x;
  runFor(50);
  expect(ores().at(-1)!.m_about.alpha).toBe(1);
});

test('a strike keeps the pace of its weapon however fast one taps, and ends with every release', () => {
  const attacks = recordAttacks();
  for (let tap = 0; tap < 20; tap++) holdKeys(100, J);
  expect(attacks).toEqual(Array(2).fill([400, 1, 200, 1]));
  GameData.inst.addBag(Food, 1, 1);
  press('GameGodWnd/atkBtn');
  EventBus.Send(EventNames.MVC_USE_PROP, [GameData.inst.getBag()[1]]);
  liftFinger();
  EventBus.Send(EventNames.MVC_USE_PROP, [GameData.inst.getBag()[0]]);
  runFor(1000);
  attacks.length = 0;
  runFor(3000);
  expect(attacks).toEqual([]);
});

test('whoever walks strikes nothing, and stays on his ground', () => {
  const attacks = recordAttacks();
  holdKeys(2000, D, J);
  expect([role().x, attacks]).toEqual([400 + 120 * 5, []]);
  holdKeys(4000, A);
  expect([role().x, role().scaleX, game().m_game.x]).toEqual([300, -1, 0]);
});

test('a thumb that rests on the stick, or pushes it straight up, keeps nobody from striking', () => {
  const attacks = recordAttacks();
  press('GameGodWnd/ctrl/base', 1);
  press('GameGodWnd/atkBtn', 2);
  runFor(3000);
  const blowsAtRest = attacks.length;
  drag(0, -60, 1);
  runFor(3000);
  liftFinger(1);
  liftFinger(2);
  expect([blowsAtRest, attacks.length]).toEqual([3, 6]);
});

test.each([
  { what: 'within half its width, whatever he faces', from: 80, side: -1, reach: 0, hit: true },
  { what: 'before him, within reach', from: 200, side: 1, reach: 200, hit: true },
  { what: 'behind him', from: 200, side: -1, reach: 200, hit: false },
  { what: 'too far away', from: 201, side: 1, reach: 200, hit: false },
])('an ore is struck or not: $what', ({ from, side, reach, hit }) => {
  const ore = ores()[2]!;
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [ore.x - from, side, reach, 1]);
  expect(ore.m_hpBar.value).toBe(hit ? 4 : 5);
});

test('an ore pays once for a blow, is whole again at once, and heals', () => {
  const [, , gold, , crystal] = ores();
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [gold!.x, 1, 0, 25]);
  expect([GameData.inst.getCash(GOLD), gold!.m_hpBar.value]).toEqual([2, 5]);
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [crystal!.x, 1, 0, 5]);
  runFor(3000);
  expect(crystal!.m_hpBar.value).toBe(8);
  runFor(5000);
  expect(crystal!.m_hpBar.value).toBe(10);
});

test('a pet works alone, goes back into the bag, and is not lost when the page closes', () => {
  GameData.inst.addBag(PET, 1, 2);
  click('GameGodWnd/goBtn');
  click('GameGodWnd/bagList/小黄鸡');
  click('GameGodWnd/atkBtn');
  expect([pets().length, bag()]).toEqual([
    1,
    [
      [WP, 1, 1],
      [PET, 1, 1],
    ],
  ]);
  runFor(10_000);
  expect(GameData.inst.getCash(COPPER)).toBeGreaterThan(8);
  click('GameGodWnd/handBtn');
  expect([pets().length, bag()[1]]).toEqual([0, [PET, 1, 2]]);
  click('GameGodWnd/atkBtn');
  click('GameGodWnd/atkBtn');
  expect([pets().length, bag(), game().m_gameUI.m_atkBtn.icon]).toEqual([2, [[WP, 1, 1]], '']);
  // They strike from one place, but stand to both sides of the ore.
  const [left, right] = pets().map((pet) => pet.childrenOf(Figure)[0]!);
  expect([pets()[0]!.x - pets()[1]!.x, left!.x - right!.x, left!.scaleX, right!.scaleX]).toEqual([
    0, 132, -1, 1,
  ]);
  // The page is gone; another one reads the same storage.
  GameData.inst.init();
  click('GameGodWnd/pauseBtn');
  click('ZezOzovudPauseWindow/homeBtn');
  runFor(500);
  launch('ZezOzovud');
  runUntilPressable('GameGodWnd/atkBtn');
  expect([pets().length, ores().length, bag()[1]]).toEqual([0, 25, [PET, 1, 2]]);
});

test('of several pets the one is called back beside which he stands', () => {
  GameData.inst.addBag(PET, 1, 1);
  GameData.inst.addBag(PET, 2, 1);
  click('GameGodWnd/goBtn');
  const { x } = role();
  for (const pet of ['小黄鸡', '橘猫']) {
    click(`GameGodWnd/bagList/${pet}`);
    click('GameGodWnd/atkBtn');
  }
  role().x = x + pets()[1]!.childrenOf(Figure)[0]!.x - pets()[1]!.width / 2;
  click('GameGodWnd/handBtn');
  expect([pets().length, bag()]).toEqual([
    1,
    [
      [WP, 1, 1],
      [PET, 2, 1],
    ],
  ]);
});

test('who has the best weapon in hand and the best pet at work is told that there is nothing better', () => {
  GameData.inst.addBag(WP, 15, 1);
  GameData.inst.addBag(PET, 8, 1);
  click('GameGodWnd/bagList/机器宝');
  click('GameGodWnd/atkBtn');
  expect(currentHint()).toContain('开天镐');
  click('GameGodWnd/bagList/开天镐');
  expect(currentHint()).toContain('都有了');
});

test('what is thrown away is no longer in hand, and the first weapon stays', () => {
  GameData.inst.addBag(WP, 3, 1);
  click('GameGodWnd/bagList/铁锤');
  click('GameGodWnd/bagBtn');
  click('ZezOzovudBagWindow/list/铁锤');
  click('ZezOzovudItemWindow/dqBtn');
  click('ZezOzovudDiscardWindow/cutBtn');
  click('ZezOzovudDiscardWindow/dqBtn');
  expect([bag(), game().m_gameUI.m_atkBtn.icon]).toEqual([[[WP, 1, 1]], '']);
  click('ZezOzovudBagWindow/list/木镐');
  runUntilPressable('ZezOzovudItemWindow/useBtn');
  expect(() => runUntilPressable('ZezOzovudItemWindow/dqBtn', 500)).toThrow('not there');
  click('ZezOzovudItemWindow/useBtn');
  expect(game().m_gameUI.m_atkBtn.icon).not.toBe('');
});

test('food is bought by number and eaten from the hand', () => {
  GameData.inst.addCash(GOLD, 250);
  click('GameGodWnd/foodBtn');
  click('ZezOzovudFoodWindow/list/一个苹果');
  click('ZezOzovudFoodBuyWindow/buyBtn');
  click('ShopBuyNumWnd/cutBtn');
  click('ShopBuyNumWnd/addBtn');
  click('ShopBuyNumWnd/addBtn');
  click('ShopBuyNumWnd/buyBtn');
  click('ZezOzovudFoodWindow/closeBtn');
  expect([GameData.inst.getCash(GOLD), bag()[1]]).toEqual([50, [Food, 2, 2]]);
  click('GameGodWnd/bagList/一个苹果');
  for (let bite = 0; bite < 3; bite++) click('GameGodWnd/atkBtn');
  expect([game().m_gameUI.m_hpTF.text, bag()]).toEqual(['21', [[WP, 1, 1]]]);
});

test('who has ten pets of a kind, those outside included, gets no more; the amount counts those in the bag', () => {
  GameData.inst.addCash(SILVER, 100_000);
  GameData.inst.addBag(PET, 1, 9);
  click('GameGodWnd/bagList/小黄鸡');
  for (let pet = 0; pet < 5; pet++) click('GameGodWnd/atkBtn');
  const buy = () => {
    click('ZezOzovudPetWindow/list/小黄鸡');
    click('ShopBuyWpWnd/buyBtn');
  };
  click('GameGodWnd/petBtn');
  buy();
  for (let more = 0; more < 7; more++) click('ShopBuyNumWnd/addBtn');
  expect(WindowMgr.Instance.getOpenWindow(ShopBuyNumWnd)?.view.m_sumTF.text).toBe('小黄鸡：共2460银币');
  click('ShopBuyNumWnd/buyBtn');
  buy();
  runFor(500);
  expect(() => runUntilPressable('ShopBuyNumWnd/buyBtn', 500)).toThrow('not there');
  expect(bag()[1]).toEqual([PET, 1, 10]);
});

test('coins are exchanged at a loss, whatever the way round', () => {
  GameData.inst.addCash(COPPER, 250);
  click('GameGodWnd/goHomeBtn');
  holdKeys(2700, D);
  click('GameGodWnd/shopHandBtn');
  click('ZezOzovudExchangeWindow/list/60银币');
  click('ZezOzovudExchangeBuyWindow/buyBtn');
  for (let more = 0; more < 3; more++) click('ZezOzovudExchangeAmountWindow/addBtn');
  click('ZezOzovudExchangeAmountWindow/buyBtn');
  expect([GameData.inst.getCash(COPPER), GameData.inst.getCash(SILVER)]).toEqual([50, 120]);
  const rates = TableMgr.inst.sys_Exchange.getArr().map(({ CoinNum, GetCoinNum }) => GetCoinNum / CoinNum);
  expect(Math.max(...rates)).toBeLessThan(1);
});

test('a video doubles blows or coins for a while; it is asked for again when it was not watched', () => {
  endVideosAtOnce(1);
  click('GameGodWnd/videoGetBtn');
  click('ZezOzovudVideoBoostWindow/videoBtn');
  endVideosAtOnce();
  click('ZezOzovudVideoBoostWindow/videoBtn');
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [ores()[0]!.x, 1, 0, 2]);
  expect([GameData.inst.GodVideoTimes, GameData.inst.getCash(COPPER)]).toEqual([[0, 600], 2]);
  runFor(1000);
  expect(game().m_gameUI.m_videoGetBtn.text).toMatch(/^09:5\d$/);

  click('GameGodWnd/videoAtkBtn');
  click('ZezOzovudVideoBoostWindow/videoBtn');
  GameData.inst.addBag(PET, 1, 1);
  GameData.inst.addBag(WP, 2, 1);
  click('GameGodWnd/bagList/小黄鸡');
  click('GameGodWnd/atkBtn');
  click('GameGodWnd/bagList/石镐');
  const attacks = recordAttacks();
  holdKeys(2000, J);
  // Both do 2 by themselves.
  expect(attacks.map(([, , , damage]) => damage)).toEqual([4, 4, 4]);
});

test('each weapon is earned in up to nine minutes, at an ore that suits the one before', () => {
  const [first, ...others] = TableMgr.inst.sys_Weapon.getArr();
  const ores = TableMgr.inst.sys_Mineral.getArr();
  let held = first!;
  const minutes = others.map((weapon) => {
    const ore = ores[bestOreIndex(held.Atk, weapon.CoinType)]!;
    const seconds = weapon.CoinNum / coinsPerHit(ore, held.Atk);
    held = weapon;
    return seconds / 60;
  });
  expect(minutes[0]).toBeLessThanOrEqual(1);
  expect(Math.max(...minutes)).toBeLessThan(9);
  expect(minutes.reduce((sum, time) => sum + time)).toBeGreaterThan(60);
  // Nor does a newcomer get anything out of the last ones.
  expect(ores.slice(10).map((ore) => coinsPerHit(ore, first!.Atk))).toEqual(Array(15).fill(0));
});

test('a pet reaches exactly one ore, wherever it is set down among them', () => {
  const reached = TableMgr.inst.sys_GodPet.getArr().flatMap(({ AtkDis }) =>
    Array.from({ length: 300 / 5 }, (_, i) => {
      const x = ores()[3]!.x + i * 5;
      return ores().filter((ore) => isInAttackRange(ore, x, 1, AtkDis)).length;
    }),
  );
  expect(new Set(reached)).toEqual(new Set([1]));
});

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
const { sys_Exchange, sys_Food, sys_GodPet, sys_Mineral, sys_Weapon } = TableMgr.inst;
const copperOre = sys_Mineral.getData(1)!;
const goldOre = sys_Mineral.getData(3)!;
const crystalOre = sys_Mineral.getData(5)!;
const woodenPickaxe = sys_Weapon.getData(1)!;
const stonePickaxe = sys_Weapon.getData(2)!;
const chick = sys_GodPet.getData(1)!;

beforeEach(() => startGame('ZezOzovud', content, ...figures));

const pets = () => game().m_game.childrenOf(Pet);
const bag = () => GameData.inst.getBag().map(({ type, id, num }) => [type, id, num]);

/** Returns the current hint of the game. */
function currentHint(): string {
  runFor(250);
  return game().m_gameUI.m_goal.m_tf.text;
}

/** Records the arguments of all attack events from now on: position, direction, range and damage. */
function recordAttacks(): number[][] {
  const attacks: number[][] = [];
  EventBus.On(EventNames.MVC_Player_ATKEnd, attacks, (...attack: number[]) => attacks.push(attack));
  return attacks;
}

test('the hints lead a new player to a better pickaxe', () => {
  expect(stonePickaxe.Atk, 'attack of the second pickaxe').toBeGreaterThan(woodenPickaxe.Atk);
  expect(currentHint()).toContain('铜币');
  click('GameGodWnd/goBtn');
  expect(currentHint()).toContain('石镐');
  const oresToBreak = Math.ceil(stonePickaxe.CoinNum / copperOre.Coin);
  const hitsPerOre = Math.ceil(copperOre.Hp / woodenPickaxe.Atk);
  press('GameGodWnd/atkBtn');
  runFor(oresToBreak * hitsPerOre * woodenPickaxe.CD * 1000);
  liftFinger();
  const coins = oresToBreak * copperOre.Coin;
  expect(GameData.inst.getCash(COPPER)).toBe(coins);
  expect(currentHint()).toContain('钱够了');
  click('GameGodWnd/goHomeBtn');
  click('GameGodWnd/shopHandBtn');
  // The player has enough coins for only one.
  for (let more = 0; more < 2; more++) {
    click('ZezOzovudWeaponWindow/list/石镐');
    click('ZezOzovudWeaponItem/buyBtn');
  }
  click('ZezOzovudWeaponWindow/closeBtn');
  expect([GameData.inst.getCash(COPPER), bag()]).toEqual([
    coins - stonePickaxe.CoinNum,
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

test('an arrow shows the player where the recommended ore is', () => {
  currentHint();
  const { m_game } = game();
  const { m_mark } = m_game;
  expect([m_mark.visible, m_mark.angle]).toEqual([true, -90]);
  expect(m_mark.x + m_game.x).toBeLessThan(1280 - 100);
  click('GameGodWnd/goBtn');
  currentHint();
  expect([m_mark.x, m_mark.angle]).toEqual([ores()[0]!.x, 0]);
  // The info panel of an ore is hidden under the buttons.
  expect([0, 1, 2].map((i) => ores()[i]!.m_about.alpha)).toEqual([1, 1, 0]);
  // The last ore is too close to the end of the map to be in the middle of the screen.
  role().x = ores().at(-1)!.x;
  runFor(50);
  expect(ores().at(-1)!.m_about.alpha).toBe(1);
});

test('tapping quickly does not shorten the cooldown of a weapon', () => {
  const attacks = recordAttacks();
  const { AtkDis, Atk, CD } = woodenPickaxe;
  for (let tap = 0; tap < 20 * CD; tap++) holdKeys(100, J);
  expect(attacks).toEqual(Array(2).fill([400, 1, AtkDis, Atk]));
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

test('the player cannot attack while walking', () => {
  const attacks = recordAttacks();
  holdKeys(2000, D, J);
  expect([role().x, attacks]).toEqual([400 + 120 * 5, []]);
  holdKeys(4000, A);
  expect([role().x, role().scaleX, game().m_game.x]).toEqual([300, -1, 0]);
});

test('the player can attack while the joystick is at rest or held straight up', () => {
  const attacks = recordAttacks();
  press('GameGodWnd/ctrl/base', 1);
  press('GameGodWnd/atkBtn', 2);
  runFor(3000 * woodenPickaxe.CD);
  const attacksWithStickAtRest = attacks.length;
  drag(0, -60, 1);
  runFor(3000 * woodenPickaxe.CD);
  liftFinger(1);
  liftFinger(2);
  expect([attacksWithStickAtRest, attacks.length]).toEqual([3, 6]);
});

test.each([
  {
    claim: 'an attack from within half its width hits an ore, in any direction',
    distance: 80,
    facing: -1,
    range: 0,
    hit: true,
  },
  {
    claim: 'an attack towards an ore hits it within its range',
    distance: 200,
    facing: 1,
    range: 200,
    hit: true,
  },
  {
    claim: 'an attack in the other direction misses an ore',
    distance: 200,
    facing: -1,
    range: 200,
    hit: false,
  },
  { claim: 'an attack from too far away misses an ore', distance: 201, facing: 1, range: 200, hit: false },
])('$claim', ({ distance, facing, range, hit }) => {
  const ore = ores()[2]!;
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [ore.x - distance, facing, range, 1]);
  expect(ore.m_hpBar.value).toBe(hit ? goldOre.Hp - 1 : goldOre.Hp);
});

test('a broken ore is whole again at once, and a damaged one recovers slowly', () => {
  const [, , gold, , crystal] = ores();
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [gold!.x, 1, 0, 5 * goldOre.Hp]);
  expect([GameData.inst.getCash(GOLD), gold!.m_hpBar.value]).toEqual([goldOre.Coin, goldOre.Hp]);
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [crystal!.x, 1, 0, 4 * crystalOre.HpAdd]);
  runFor(3000);
  expect(crystal!.m_hpBar.value).toBe(crystalOre.Hp - crystalOre.HpAdd);
  runFor(5000);
  expect(crystal!.m_hpBar.value).toBe(crystalOre.Hp);
});

test('pets in the scene are back in the bag after the page was closed', () => {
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
  runFor(10_000 * chick.CD);
  const oresIn9Attacks = Math.floor(9 / Math.ceil(copperOre.Hp / chick.Atk));
  expect(GameData.inst.getCash(COPPER)).toBeGreaterThanOrEqual(oresIn9Attacks * copperOre.Coin);
  click('GameGodWnd/handBtn');
  expect([pets().length, bag()[1]]).toEqual([0, [PET, 1, 2]]);
  click('GameGodWnd/atkBtn');
  click('GameGodWnd/atkBtn');
  expect([pets().length, bag(), game().m_gameUI.m_atkBtn.icon]).toEqual([2, [[WP, 1, 1]], '']);
  // Both pets attack from the same position, but their figures are on both sides of the ore.
  const [left, right] = pets().map((pet) => pet.childrenOf(Figure)[0]!);
  expect([pets()[0]!.x - pets()[1]!.x, left!.x - right!.x, left!.scaleX, right!.scaleX]).toEqual([
    0, 132, -1, 1,
  ]);
  // Simulates a new page that reads the same storage.
  GameData.inst.init();
  click('GameGodWnd/pauseBtn');
  click('ZezOzovudPauseWindow/homeBtn');
  runFor(500);
  launch('ZezOzovud');
  runUntilPressable('GameGodWnd/atkBtn');
  expect([pets().length, ores().length, bag()[1]]).toEqual([0, 25, [PET, 1, 2]]);
});

test('the recall button takes back the pet next to the player', () => {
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

test('the hint says that nothing better exists when the player uses the best weapon and the best pet', () => {
  GameData.inst.addBag(WP, 15, 1);
  GameData.inst.addBag(PET, 8, 1);
  click('GameGodWnd/bagList/机器宝');
  click('GameGodWnd/atkBtn');
  expect(currentHint()).toContain('开天镐');
  click('GameGodWnd/bagList/开天镐');
  expect(currentHint()).toContain('都有了');
});

test('the player can throw away every weapon except the first one', () => {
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

test('the player can buy several apples and eat them for more hit points', () => {
  const apple = sys_Food.getData(2)!;
  GameData.inst.addCash(GOLD, 2.5 * apple.CoinNum);
  click('GameGodWnd/foodBtn');
  click('ZezOzovudFoodWindow/list/一个苹果');
  click('ZezOzovudFoodBuyWindow/buyBtn');
  click('ShopBuyNumWnd/cutBtn');
  click('ShopBuyNumWnd/addBtn');
  click('ShopBuyNumWnd/addBtn');
  click('ShopBuyNumWnd/buyBtn');
  click('ZezOzovudFoodWindow/closeBtn');
  expect([GameData.inst.getCash(GOLD), bag()[1]]).toEqual([0.5 * apple.CoinNum, [Food, 2, 2]]);
  click('GameGodWnd/bagList/一个苹果');
  for (let bite = 0; bite < 3; bite++) click('GameGodWnd/atkBtn');
  expect([game().m_gameUI.m_hpTF.text, bag()]).toEqual([`${1 + 2 * apple.Hp}`, [[WP, 1, 1]]]);
});

test('the player cannot buy more pets of a kind when they have ten', () => {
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
  expect(WindowMgr.Instance.getOpenWindow(ShopBuyNumWnd)?.view.m_sumTF.text).toBe(
    `小黄鸡：共${6 * chick.CoinNum}银币`,
  );
  click('ShopBuyNumWnd/buyBtn');
  buy();
  runFor(500);
  expect(() => runUntilPressable('ShopBuyNumWnd/buyBtn', 500)).toThrow('not there');
  expect(bag()[1]).toEqual([PET, 1, 10]);
});

test('exchanging coins always costs more than it returns', () => {
  const silverOffer = sys_Exchange.getData(0)!;
  GameData.inst.addCash(COPPER, 2.5 * silverOffer.CoinNum);
  click('GameGodWnd/goHomeBtn');
  holdKeys(2700, D);
  click('GameGodWnd/shopHandBtn');
  click('ZezOzovudExchangeWindow/list/60银币');
  click('ZezOzovudExchangeBuyWindow/buyBtn');
  for (let more = 0; more < 3; more++) click('ZezOzovudExchangeAmountWindow/addBtn');
  click('ZezOzovudExchangeAmountWindow/buyBtn');
  expect([GameData.inst.getCash(COPPER), GameData.inst.getCash(SILVER)]).toEqual([
    0.5 * silverOffer.CoinNum,
    2 * silverOffer.GetCoinNum,
  ]);
  const rates = sys_Exchange.getArr().map(({ CoinNum, GetCoinNum }) => GetCoinNum / CoinNum);
  expect(Math.max(...rates)).toBeLessThan(1);
});

test('the player can watch videos to double the damage and the coins for a while', () => {
  endVideosAtOnce(1);
  click('GameGodWnd/videoGetBtn');
  click('ZezOzovudVideoBoostWindow/videoBtn');
  endVideosAtOnce();
  click('ZezOzovudVideoBoostWindow/videoBtn');
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [ores()[0]!.x, 1, 0, copperOre.Hp]);
  expect([GameData.inst.GodVideoTimes, GameData.inst.getCash(COPPER)]).toEqual([
    [0, 600],
    2 * copperOre.Coin,
  ]);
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
  holdKeys(2000 * Math.max(chick.CD, stonePickaxe.CD), J);
  const damagesWithRange = (attackRange: number) =>
    new Set(attacks.filter(([, , range]) => range === attackRange).map(([, , , damage]) => damage));
  expect(damagesWithRange(chick.AtkDis)).toEqual(new Set([2 * chick.Atk]));
  expect(damagesWithRange(stonePickaxe.AtkDis)).toEqual(new Set([2 * stonePickaxe.Atk]));
});

test('with each weapon, the player can earn the next one in less than nine minutes', () => {
  const [firstWeapon, ...betterWeapons] = sys_Weapon.getArr();
  const ores = sys_Mineral.getArr();
  let currentWeapon = firstWeapon!;
  const minutes = betterWeapons.map((weapon) => {
    const ore = ores[bestOreIndex(currentWeapon.Atk, weapon.CoinType)]!;
    const seconds = weapon.CoinNum / coinsPerHit(ore, currentWeapon.Atk);
    currentWeapon = weapon;
    return seconds / 60;
  });
  expect(minutes[0], 'minutes until a new player gets a better weapon').toBeLessThanOrEqual(1);
  expect(Math.max(...minutes)).toBeLessThan(9);
  expect(minutes.reduce((sum, time) => sum + time)).toBeGreaterThan(60);
  // With the first weapon, the player can't break the later ores at all.
  expect(ores.slice(10).map((ore) => coinsPerHit(ore, firstWeapon!.Atk))).toEqual(Array(15).fill(0));
});

test('a pet can attack exactly one ore from every position', () => {
  const reachedOreCounts = sys_GodPet.getArr().flatMap(({ AtkDis }) =>
    Array.from({ length: 300 / 5 }, (_, i) => {
      const x = ores()[3]!.x + i * 5;
      return ores().filter((ore) => isInAttackRange(ore, x, 1, AtkDis)).length;
    }),
  );
  expect(new Set(reachedOreCounts)).toEqual(new Set([1]));
});

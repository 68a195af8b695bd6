import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { runFor, stage } from '#engine';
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
import { COIN_NAMES, goodsOf } from '../../../src/games/zezOzovud/goods.ts';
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
const ironHammer = sys_Weapon.getData(3)!;
const bestWeapon = sys_Weapon.getData(15)!;
const chick = sys_GodPet.getData(1)!;
const cat = sys_GodPet.getData(2)!;
const bestPet = sys_GodPet.getData(8)!;
const apple = sys_Food.getData(2)!;

/** Where the player stands at the start. */
const START_X = 400;
const WALK_SPEED_PX_PER_STEP = 5;
const STEPS_PER_SECOND = 60;

beforeEach(() => startGame('ZezOzovud', content, ...figures));

const pets = () => game().m_game.childrenOf(Pet);
const petFigureOf = (pet: Pet) => pet.childrenOf(Figure)[0]!;
const coins = (type: number) => GameData.inst.getCash(type);

/** Returns the contents of the bag, such as `['木镐 x1']`. */
const bag = () => GameData.inst.getBag().map((stack) => `${goodsOf(stack)?.Name} x${stack.num}`);
const stackOf = ({ Name }: { readonly Name: string }, count = 1) => `${Name} x${count}`;

/** Takes an item from the bag into the hand. */
const hold = ({ Name }: { readonly Name: string }) => click(`GameGodWnd/bagList/${Name}`);
/** Attacks, places a pet or eats, depending on what the player holds. */
const useHeldItem = () => click('GameGodWnd/atkBtn');
const isHandEmpty = () => game().m_gameUI.m_atkBtn.icon === '';

/** Hits an ore from its own position. */
const hitOre = ({ x }: { readonly x: number }, damage: number) =>
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [x, 1, 0, damage]);

/** Returns the current hint of the game. */
function currentHint(): string {
  runFor(250);
  return game().m_gameUI.m_goal.m_tf.text;
}

interface Attack {
  readonly x: number;
  /** 1 for right and -1 for left. */
  readonly facing: number;
  readonly range: number;
  readonly damage: number;
}

/** Records all attacks from now on. */
function recordAttacks(): Attack[] {
  const attacks: Attack[] = [];
  EventBus.On(
    EventNames.MVC_Player_ATKEnd,
    attacks,
    (x: number, facing: number, range: number, damage: number) => attacks.push({ x, facing, range, damage }),
  );
  return attacks;
}

test('the hints lead a new player to a better pickaxe', () => {
  expect(stonePickaxe.Atk, 'attack of the second pickaxe').toBeGreaterThan(woodenPickaxe.Atk);
  expect(currentHint()).toContain(COIN_NAMES[COPPER]);

  click('GameGodWnd/goBtn');
  expect(currentHint()).toContain(stonePickaxe.Name);

  const oresToBreak = Math.ceil(stonePickaxe.CoinNum / copperOre.Coin);
  const hitsPerOre = Math.ceil(copperOre.Hp / woodenPickaxe.Atk);
  press('GameGodWnd/atkBtn');
  runFor(oresToBreak * hitsPerOre * woodenPickaxe.CD * 1000);
  liftFinger();
  const minedCoins = oresToBreak * copperOre.Coin;
  expect(coins(COPPER)).toBe(minedCoins);
  expect(currentHint()).toContain('钱够了');

  click('GameGodWnd/goHomeBtn');
  click('GameGodWnd/shopHandBtn');
  const tryToBuyPickaxe = () => {
    click(`ZezOzovudWeaponWindow/list/${stonePickaxe.Name}`);
    click('ZezOzovudWeaponItem/buyBtn');
  };
  tryToBuyPickaxe();
  // The remaining coins are not enough for another one.
  tryToBuyPickaxe();
  click('ZezOzovudWeaponWindow/closeBtn');
  expect(coins(COPPER)).toBe(minedCoins - stonePickaxe.CoinNum);
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(stonePickaxe)]);

  runUntilPressable('GameGodWnd/atkBtn');
  expect(currentHint()).toContain(`点背包里的${stonePickaxe.Name}`);

  hold(stonePickaxe);
  expect(currentHint()).toContain('玉币');
});

test('an arrow points to the recommended ore', () => {
  const { m_game: scene } = game();
  const { m_mark: arrow } = scene;
  const [POINTS_RIGHT, POINTS_DOWN] = [-90, 0];

  currentHint();
  expect({ visible: arrow.visible, angle: arrow.angle }).toEqual({ visible: true, angle: POINTS_RIGHT });
  expect(arrow.x + scene.x, 'position on the screen').toBeLessThan(stage.width - 100);

  click('GameGodWnd/goBtn');
  currentHint();
  expect({ x: arrow.x, angle: arrow.angle }).toEqual({ x: ores()[0]!.x, angle: POINTS_DOWN });
});

test('the info panel of an ore is hidden only where buttons would cover it', () => {
  const panelOpacities = () => ores().map(({ m_about }) => m_about.alpha);

  click('GameGodWnd/goBtn');
  runFor(250);
  const [first, second, thirdUnderButtons] = panelOpacities();
  expect({ first, second, thirdUnderButtons }).toEqual({ first: 1, second: 1, thirdUnderButtons: 0 });

  // The last ore is too close to the end of the map to be in the middle of the screen.
  role().x = ores().at(-1)!.x;
  runFor(50);
  expect(panelOpacities().at(-1)).toBe(1);
});

test('tapping quickly does not shorten the cooldown of a weapon', () => {
  const attacks = recordAttacks();
  const tapMs = 100;
  const twoCooldownsMs = 2 * woodenPickaxe.CD * 1000;

  for (let ms = 0; ms < twoCooldownsMs; ms += tapMs) holdKeys(tapMs, J);

  const attack = { x: START_X, facing: 1, range: woodenPickaxe.AtkDis, damage: woodenPickaxe.Atk };
  expect(attacks).toEqual([attack, attack]);
});

test('the player stops attacking when the button is released while they hold food', () => {
  GameData.inst.addBag(Food, apple.ID, 1);
  const [pickaxeStack, foodStack] = GameData.inst.getBag();

  press('GameGodWnd/atkBtn');
  EventBus.Send(EventNames.MVC_USE_PROP, [foodStack]);
  liftFinger();
  EventBus.Send(EventNames.MVC_USE_PROP, [pickaxeStack]);
  // An attack that has already started may end.
  runFor(1000);
  const attacks = recordAttacks();
  runFor(3000);

  expect(attacks).toEqual([]);
});

test('the player cannot attack while walking', () => {
  const attacks = recordAttacks();

  holdKeys(2000, D, J);

  expect(role().x).toBe(START_X + 2 * STEPS_PER_SECOND * WALK_SPEED_PX_PER_STEP);
  expect(attacks).toEqual([]);
});

test('the player and the screen stop at the left edge of the scene', () => {
  holdKeys(4000, A);

  const { x, scaleX: facing } = role();
  const { x: sceneX, m_bg: ground } = game().m_game;
  expect({ x, facing, sceneX }).toEqual({ x: ground.x, facing: -1, sceneX: 0 });
});

test('the player can attack while the joystick is at rest or held straight up', () => {
  const attacks = recordAttacks();
  const threeCooldownsMs = 3000 * woodenPickaxe.CD;

  press('GameGodWnd/ctrl/base', 1);
  press('GameGodWnd/atkBtn', 2);
  runFor(threeCooldownsMs);
  expect(attacks).toHaveLength(3);

  drag(0, -60, 1);
  runFor(threeCooldownsMs);
  expect(attacks).toHaveLength(6);

  liftFinger(1);
  liftFinger(2);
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

test('a broken ore gives coins and is whole again at once', () => {
  const ore = ores()[2]!;

  hitOre(ore, 5 * goldOre.Hp);

  expect(coins(GOLD)).toBe(goldOre.Coin);
  expect(ore.m_hpBar.value).toBe(goldOre.Hp);
});

test('a damaged ore recovers slowly', () => {
  const ore = ores()[4]!;

  hitOre(ore, 4 * crystalOre.HpAdd);
  runFor(3000);
  expect(ore.m_hpBar.value).toBe(crystalOre.Hp - crystalOre.HpAdd);

  runFor(5000);
  expect(ore.m_hpBar.value).toBe(crystalOre.Hp);
});

test('a pet mines ores until the player takes it back', () => {
  GameData.inst.addBag(PET, chick.ID, 2);
  click('GameGodWnd/goBtn');

  hold(chick);
  useHeldItem();
  expect(pets()).toHaveLength(1);
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(chick)]);

  runFor(10_000 * chick.CD);
  const oresIn9Attacks = Math.floor(9 / Math.ceil(copperOre.Hp / chick.Atk));
  expect(coins(COPPER)).toBeGreaterThanOrEqual(oresIn9Attacks * copperOre.Coin);

  click('GameGodWnd/handBtn');
  expect(pets()).toHaveLength(0);
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(chick, 2)]);
});

test('pets in the scene are back in the bag after the page was closed', () => {
  GameData.inst.addBag(PET, chick.ID, 2);
  click('GameGodWnd/goBtn');
  hold(chick);
  useHeldItem();
  useHeldItem();
  expect({ pets: pets().length, bag: bag(), isHandEmpty: isHandEmpty() }).toEqual({
    pets: 2,
    bag: [stackOf(woodenPickaxe)],
    isHandEmpty: true,
  });

  // Simulates a new page that reads the same storage.
  GameData.inst.init();
  click('GameGodWnd/pauseBtn');
  click('ZezOzovudPauseWindow/homeBtn');
  runFor(500);
  launch('ZezOzovud');
  runUntilPressable('GameGodWnd/atkBtn');

  expect({ pets: pets().length, ores: ores().length }).toEqual({ pets: 0, ores: sys_Mineral.length });
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(chick, 2)]);
});

test('two pets at the same position are drawn on both sides of the ore', () => {
  const DISTANCE_FROM_ORE_PX = 66;
  const [FACING_LEFT, FACING_RIGHT] = [-1, 1];
  GameData.inst.addBag(PET, chick.ID, 2);
  click('GameGodWnd/goBtn');

  hold(chick);
  useHeldItem();
  useHeldItem();

  const [firstPet, secondPet] = pets();
  expect(firstPet!.x).toBe(secondPet!.x);
  // The first pet gets the place on the right. Both look at the ore between them.
  const [rightFigure, leftFigure] = [petFigureOf(firstPet!), petFigureOf(secondPet!)];
  expect(rightFigure.x - leftFigure.x).toBe(2 * DISTANCE_FROM_ORE_PX);
  expect(rightFigure.scaleX).toBe(FACING_LEFT);
  expect(leftFigure.scaleX).toBe(FACING_RIGHT);
});

test('the recall button takes back the pet next to the player', () => {
  GameData.inst.addBag(PET, chick.ID, 1);
  GameData.inst.addBag(PET, cat.ID, 1);
  click('GameGodWnd/goBtn');
  const { x: petX } = role();
  for (const pet of [chick, cat]) {
    hold(pet);
    useHeldItem();
  }

  const placedCat = pets()[1]!;
  role().x = petX + petFigureOf(placedCat).x - placedCat.width / 2;
  click('GameGodWnd/handBtn');

  expect(pets()).toHaveLength(1);
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(cat)]);
});

test('the hint says that nothing better exists when the player uses the best weapon and the best pet', () => {
  GameData.inst.addBag(WP, bestWeapon.ID, 1);
  GameData.inst.addBag(PET, bestPet.ID, 1);

  hold(bestPet);
  useHeldItem();
  expect(currentHint()).toContain(bestWeapon.Name);

  hold(bestWeapon);
  expect(currentHint()).toContain('都有了');
});

test('the player can throw away every weapon except the first one', () => {
  GameData.inst.addBag(WP, ironHammer.ID, 1);
  hold(ironHammer);

  click('GameGodWnd/bagBtn');
  click(`ZezOzovudBagWindow/list/${ironHammer.Name}`);
  click('ZezOzovudItemWindow/dqBtn');
  click('ZezOzovudDiscardWindow/cutBtn');
  click('ZezOzovudDiscardWindow/dqBtn');
  expect({ bag: bag(), isHandEmpty: isHandEmpty() }).toEqual({
    bag: [stackOf(woodenPickaxe)],
    isHandEmpty: true,
  });

  click(`ZezOzovudBagWindow/list/${woodenPickaxe.Name}`);
  runUntilPressable('ZezOzovudItemWindow/useBtn');
  expect(() => runUntilPressable('ZezOzovudItemWindow/dqBtn', 500)).toThrow('not there');

  click('ZezOzovudItemWindow/useBtn');
  expect(isHandEmpty()).toBe(false);
});

test('the player can buy several apples and eat them for more hit points', () => {
  GameData.inst.addCash(GOLD, 2.5 * apple.CoinNum);

  click('GameGodWnd/foodBtn');
  click(`ZezOzovudFoodWindow/list/${apple.Name}`);
  click('ZezOzovudFoodBuyWindow/buyBtn');
  // The amount stays between one and what the player can pay for.
  click('ShopBuyNumWnd/cutBtn');
  click('ShopBuyNumWnd/addBtn');
  click('ShopBuyNumWnd/addBtn');
  click('ShopBuyNumWnd/buyBtn');
  click('ZezOzovudFoodWindow/closeBtn');
  expect(coins(GOLD)).toBe(0.5 * apple.CoinNum);
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(apple, 2)]);

  hold(apple);
  for (let bite = 0; bite < 3; bite++) useHeldItem();
  expect(game().m_gameUI.m_hpTF.text).toBe(String(1 + 2 * apple.Hp));
  expect(bag()).toEqual([stackOf(woodenPickaxe)]);
});

test('the player cannot buy more pets of a kind when they have ten', () => {
  GameData.inst.addCash(SILVER, 100_000);
  GameData.inst.addBag(PET, chick.ID, 9);
  hold(chick);
  for (let pet = 0; pet < 5; pet++) useHeldItem();
  const openPurchase = () => {
    click(`ZezOzovudPetWindow/list/${chick.Name}`);
    click('ShopBuyWpWnd/buyBtn');
  };

  click('GameGodWnd/petBtn');
  openPurchase();
  // Four pets are in the bag, so the amount ends at six. The pets in the scene come back to the bag later.
  for (let more = 0; more < 7; more++) click('ShopBuyNumWnd/addBtn');
  expect(WindowMgr.Instance.getOpenWindow(ShopBuyNumWnd)?.view.m_sumTF.text).toBe(
    `${chick.Name}：共${6 * chick.CoinNum}银币`,
  );

  click('ShopBuyNumWnd/buyBtn');
  openPurchase();
  runFor(500);
  expect(() => runUntilPressable('ShopBuyNumWnd/buyBtn', 500)).toThrow('not there');
  expect(bag()).toEqual([stackOf(woodenPickaxe), stackOf(chick, 10)]);
});

test('the player can exchange copper coins for silver coins', () => {
  const silverOffer = sys_Exchange.getData(0)!;
  GameData.inst.addCash(COPPER, 2.5 * silverOffer.CoinNum);
  click('GameGodWnd/goHomeBtn');
  const msToExchangeShop = 2700;
  holdKeys(msToExchangeShop, D);

  click('GameGodWnd/shopHandBtn');
  click(`ZezOzovudExchangeWindow/list/${silverOffer.Name}`);
  click('ZezOzovudExchangeBuyWindow/buyBtn');
  for (let more = 0; more < 3; more++) click('ZezOzovudExchangeAmountWindow/addBtn');
  click('ZezOzovudExchangeAmountWindow/buyBtn');

  expect({ copper: coins(COPPER), silver: coins(SILVER) }).toEqual({
    copper: 0.5 * silverOffer.CoinNum,
    silver: 2 * silverOffer.GetCoinNum,
  });
});

test('exchanging coins always costs more than it returns', () => {
  const coinsPerPaidCoin = sys_Exchange.getArr().map(({ CoinNum, GetCoinNum }) => GetCoinNum / CoinNum);

  expect(Math.max(...coinsPerPaidCoin)).toBeLessThan(1);
});

test('the player earns twice as many coins for ten minutes after watching a video to the end', () => {
  click('GameGodWnd/videoGetBtn');
  const videoClosedEarly = 1;
  endVideosAtOnce(videoClosedEarly);
  click('ZezOzovudVideoBoostWindow/videoBtn');
  endVideosAtOnce();
  click('ZezOzovudVideoBoostWindow/videoBtn');

  hitOre(ores()[0]!, copperOre.Hp);

  const [attackBoostSeconds, incomeBoostSeconds] = GameData.inst.GodVideoTimes;
  expect({ attackBoostSeconds, incomeBoostSeconds }).toEqual({
    attackBoostSeconds: 0,
    incomeBoostSeconds: 10 * 60,
  });
  expect(coins(COPPER)).toBe(2 * copperOre.Coin);
  runFor(1000);
  expect(game().m_gameUI.m_videoGetBtn.text).toMatch(/^09:5\d$/);
});

test('weapons and pets do twice as much damage after the player has watched a video', () => {
  GameData.inst.addBag(PET, chick.ID, 1);
  GameData.inst.addBag(WP, stonePickaxe.ID, 1);
  endVideosAtOnce();
  click('GameGodWnd/videoAtkBtn');
  click('ZezOzovudVideoBoostWindow/videoBtn');
  hold(chick);
  useHeldItem();
  hold(stonePickaxe);

  const attacks = recordAttacks();
  holdKeys(2000 * Math.max(chick.CD, stonePickaxe.CD), J);

  // The range shows who has attacked.
  const damagesWithRange = (attackRange: number) =>
    new Set(attacks.filter(({ range }) => range === attackRange).map(({ damage }) => damage));
  expect(damagesWithRange(chick.AtkDis)).toEqual(new Set([2 * chick.Atk]));
  expect(damagesWithRange(stonePickaxe.AtkDis)).toEqual(new Set([2 * stonePickaxe.Atk]));
});

test('with each weapon, the player can earn the next one in less than nine minutes', () => {
  const weapons = sys_Weapon.getArr();
  const minutesToEarn = weapons.slice(1).map((nextWeapon, i) => {
    const { Atk: attack } = weapons[i]!;
    const ore = sys_Mineral.getArr()[bestOreIndex(attack, nextWeapon.CoinType)]!;
    const seconds = nextWeapon.CoinNum / coinsPerHit(ore, attack);
    return seconds / 60;
  });

  expect(minutesToEarn[0], 'minutes until a new player gets a better weapon').toBeLessThanOrEqual(1);
  expect(Math.max(...minutesToEarn)).toBeLessThan(9);
  const totalMinutes = minutesToEarn.reduce((sum, minutes) => sum + minutes);
  expect(totalMinutes).toBeGreaterThan(60);
});

test('the first weapon cannot break the later ores', () => {
  const laterOres = sys_Mineral.getArr().slice(10);

  const breakableOres = laterOres.filter((ore) => coinsPerHit(ore, woodenPickaxe.Atk) > 0);

  expect(laterOres).toHaveLength(15);
  expect(breakableOres).toEqual([]);
});

test('a pet can attack exactly one ore from every position', () => {
  const [, , , ore, nextOre] = ores();
  const positions = Array.from({ length: (nextOre!.x - ore!.x) / 5 }, (_, i) => ore!.x + i * 5);

  const reachedOreCounts = sys_GodPet
    .getArr()
    .flatMap(({ AtkDis }) =>
      positions.map((x) => ores().filter((each) => isInAttackRange(each, x, 1, AtkDis)).length),
    );

  expect(new Set(reachedOreCounts)).toEqual(new Set([1]));
});

/*
 * Plays the mining game from the outside: tests press buttons, hold keys and let simulated time
 * run, then read coins, bag, pets, ores and hint text. A new game starts before each test, and the
 * helpers look up its scene and the shared `GameData.inst` on every call instead of keeping
 * references. Attacks travel as `MVC_Player_ATKEnd` events, so a test can either send one itself
 * or record those that the player and the pets send. Expected values come from the game's tables,
 * not from fixed numbers. The last tests skip play and calculate the game's balance, mostly from
 * the tables.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { driver, input, runFor, stage } from '#engine';
import { VideoOutcome } from '#platform/VideoGate';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import { Figure } from '#shell/Figure';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, drag, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame, startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zezOzovud/content/figures.ts';
import content from '../../../src/games/zezOzovud/content/zezOzovud.ts';
import { COIN_NAMES, goodsOf } from '../../../src/games/zezOzovud/goods.ts';
import '../../../src/games/zezOzovud/launch.ts';
import { ShopBuyNumWnd } from '../../../src/games/zezOzovud/shops/ShopBuyNumWnd.ts';
import { Pet } from '../../../src/games/zezOzovud/ui/ZezOzovud.gen.ts';
import { bestOreIndex, coinsPerHit } from '../../../src/games/zezOzovud/yields.ts';
import { isInAttackRange } from '../../../src/games/zezOzovud/ZezOzovudMineralScript.ts';
import { A, D, game, J, ores, role } from './zezOzovudHero.ts';

/**
 * `Pet` is renamed to `PET` because the view class of the same name is imported above.
 */
const { WP, Food, Pet: PET } = GodGoodsType;
/**
 * Coin types are plain indexes, used for both the balance in `GameData` and the name in
 * `COIN_NAMES`.
 */
const [COPPER, SILVER, GOLD] = [0, 1, 2];
/**
 * The rows below are looked up while the module loads, before `beforeEach` has run, so the tables
 * must already be filled at that point.
 */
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
/**
 * With 60 steps per second this makes 300 px per second, so holding a direction for 2 s moves the
 * player 600 px.
 */
const WALK_SPEED_PX_PER_STEP = 5;
const STEPS_PER_SECOND = 60;
/**
 * Within this distance of an ore's centre an attack hits whatever its range and direction.
 */
const ORE_HALF_WIDTH_PX = 80;
const BOOST_SECONDS = 10 * 60;

// Tests compare exact balances and whole bag contents, so each one needs a new player without
// coins and with only the first weapon.
beforeEach(() => startGame('ZezOzovud', content, ...figures));

/**
 * Searches the current scene on each call, so the result is still right after the game has been
 * reloaded.
 */
const pets = () => game().m_game.childrenOf(Pet);
/** Returns the ore in the scene. Their order is that of the table. */
const oreOf = ({ ID }: { readonly ID: number }) => ores()[ID - 1]!;
/**
 * The figure is a child with its own offset, so it can be drawn away from the position of its pet.
 */
const petFigureOf = (pet: Pet) => pet.childrenOf(Figure)[0]!;
const coins = (type: number) => GameData.inst.getCash(type);

/** Returns the contents of the bag, such as `['木镐 x1']`. */
const bag = () => GameData.inst.getBag().map((stack) => `${goodsOf(stack)?.Name} x${stack.num}`);
/**
 * Must produce the same format as `bag`, because tests compare the two directly.
 */
const stackOf = ({ Name }: { readonly Name: string }, count = 1) => `${Name} x${count}`;
/** What the bag of a new player contains. This weapon always stays in it. */
const firstWeapon = stackOf(woodenPickaxe);

/** Takes an item from the bag into the hand. */
const hold = ({ Name }: { readonly Name: string }) => click(`GameGodWnd/bagList/${Name}`);
/** Attacks, places a pet or eats, depending on what the player holds. */
const useHeldItem = () => click('GameGodWnd/atkBtn');
const isHandEmpty = () => game().m_gameUI.m_atkBtn.icon === '';

/** Takes back the pet whose figure is closest to the player. */
const recallNearestPet = () => click('GameGodWnd/handBtn');

/** Gives the player some pets and places them all at the player's position. */
function placePets(pet: { readonly ID: number; readonly Name: string }, count: number): void {
  // Pets go straight into the bag, without a purchase. One `hold` is enough, since the hand keeps
  // the pet until its stack is used up.
  GameData.inst.addBag(PET, pet.ID, count);
  hold(pet);
  for (let i = 0; i < count; i++) useHeldItem();
}

/** Hits an ore from its own position. */
const hitOre = ({ x }: { readonly x: number }, damage: number) =>
  EventBus.Send(EventNames.MVC_Player_ATKEnd, [x, 1, 0, damage]);

/** The guide looks for its next hint at intervals. */
const updateGuide = () => runFor(250);

/**
 * Reading the hint costs 250 ms of game time, in which pets and held buttons go on working.
 */
function currentHint(): string {
  updateGuide();
  return game().m_gameUI.m_goal.m_tf.text;
}

/**
 * The fields follow the order of the arguments in the attack event.
 */
interface Attack {
  /**
   * Where the attacker stood, in the coordinates of the scene.
   */
  readonly x: number;
  /** 1 for right and -1 for left. */
  readonly facing: number;
  /**
   * Tests also use this to tell a pet's attacks from those of the player.
   */
  readonly range: number;
  /**
   * Damage after any boost has been applied.
   */
  readonly damage: number;
}

/** Records all attacks from now on. */
function recordAttacks(): Attack[] {
  // The caller gets this same array, so it keeps growing while the test goes on. Attacks by pets
  // land in it too.
  const attacks: Attack[] = [];
  EventBus.On(
    EventNames.MVC_Player_ATKEnd,
    attacks,
    (x: number, facing: number, range: number, damage: number) => attacks.push({ x, facing, range, damage }),
  );
  return attacks;
}

/**
 * The weapon shop must already be open. It stays usable afterwards, so a test can call this twice
 * in a row.
 */
function buyWeapon({ Name }: { readonly Name: string }): void {
  click(`ZezOzovudWeaponWindow/list/${Name}`);
  click('ZezOzovudWeaponItem/buyBtn');
}

/** Holds the attack button at the first ore until the player has the coins for a weapon. */
function mineCopperFor({ CoinNum: price }: { readonly CoinNum: number }): void {
  // Ores pay only when they break, so both divisions round up. For a price of 25 at 10 coins per
  // ore, 3 ores are needed; with 5 hit points and an attack of 2, each takes 3 hits. At a cooldown
  // of 0.5 s the button is then held for 3 * 3 * 0.5 = 4.5 s.
  const oresToBreak = Math.ceil(price / copperOre.Coin);
  // Damage beyond the last hit point is not carried over to the next ore, so the hits are rounded
  // up per ore and not over the total.
  const hitsPerOre = Math.ceil(copperOre.Hp / woodenPickaxe.Atk);
  press('GameGodWnd/atkBtn');
  runFor(oresToBreak * hitsPerOre * woodenPickaxe.CD * 1000);
  liftFinger();
}

// Each hint appears only once the step before it is done, so the order of the actions matters:
// reach the ore, save coins, buy, then take the pickaxe in hand.
test('the hints lead a new player to a better pickaxe', () => {
  const hintToReachCopper = COIN_NAMES[COPPER];
  const hintToMine = `攒钱买${stonePickaxe.Name}`;
  const hintToBuy = '钱够了';
  const hintToHold = `点背包里的${stonePickaxe.Name}`;
  expect(currentHint()).toContain(hintToReachCopper);

  click('GameGodWnd/goBtn');
  expect(currentHint()).toContain(hintToMine);

  mineCopperFor(stonePickaxe);
  expect(currentHint()).toContain(hintToBuy);

  click('GameGodWnd/goHomeBtn');
  click('GameGodWnd/shopHandBtn');
  buyWeapon(stonePickaxe);
  click('ZezOzovudWeaponWindow/closeBtn');
  // Waits until the shop no longer blocks the controls, as the bag list has to be clickable for
  // the next step.
  runUntilPressable('GameGodWnd/atkBtn');
  expect(currentHint()).toContain(hintToHold);

  hold(stonePickaxe);
  // After the stone pickaxe the next goal is the iron hammer, so the hint now names the kind of
  // coin that the hammer costs.
  const hintToReachNextCoins = COIN_NAMES[ironHammer.CoinType];
  expect(currentHint()).toContain(hintToReachNextCoins);
});

test('the player can buy a weapon only with enough coins', () => {
  // One and a half prices pay for the first purchase and leave half a price, so the second one
  // must be refused without taking coins.
  GameData.inst.addCash(COPPER, 1.5 * stonePickaxe.CoinNum);
  click('GameGodWnd/goHomeBtn');
  click('GameGodWnd/shopHandBtn');

  buyWeapon(stonePickaxe);
  buyWeapon(stonePickaxe);

  expect(coins(COPPER)).toBe(0.5 * stonePickaxe.CoinNum);
  expect(bag()).toEqual([firstWeapon, stackOf(stonePickaxe)]);
});

test('an arrow hangs above the recommended ore, or points to it from the edge of the screen', () => {
  const { m_game: scene } = game();
  const { m_mark: arrow } = scene;
  // The arrow points down when it is not rotated, and a quarter turn of -90 degrees makes it point
  // right.
  const [POINTS_RIGHT, POINTS_DOWN] = [-90, 0];

  updateGuide();
  expect({ visible: arrow.visible, angle: arrow.angle }).toEqual({ visible: true, angle: POINTS_RIGHT });
  // The arrow is placed in scene coordinates, so the scene's own offset has to be added to get its
  // place on the screen.
  expect(arrow.x + scene.x, 'position on the screen').toBeLessThan(stage.width - 100);

  click('GameGodWnd/goBtn');
  updateGuide();
  expect({ x: arrow.x, angle: arrow.angle }).toEqual({ x: ores()[0]!.x, angle: POINTS_DOWN });
});

test("an ore's info panel is hidden where buttons would cover it, but never where the player stands", () => {
  // Moves the player without walking, then gives the scene time to follow and the panels time to
  // update.
  const standAt = (ore: { readonly x: number }) => {
    role().x = ore.x;
    runFor(250);
  };
  const panelOpacities = () => ores().map(({ m_about: panel }) => panel.alpha);

  standAt(ores()[0]!);
  // With the player at the first ore, the third one lies where the attack button covers its panel.
  const [atPlayer, nextToPlayer, underAttackButton] = panelOpacities();
  expect({ atPlayer, nextToPlayer, underAttackButton }).toEqual({
    atPlayer: 1,
    nextToPlayer: 1,
    underAttackButton: 0,
  });

  // The scene ends here, so the player is closer to the buttons than elsewhere.
  standAt(ores().at(-1)!);
  expect(panelOpacities().at(-1)).toBe(1);
});

test('tapping quickly does not shorten the cooldown of a weapon', () => {
  const attacks = recordAttacks();
  const tapMs = 100;
  const twoCooldownsMs = 2 * woodenPickaxe.CD * 1000;

  // Each tap takes 100 ms, so the loop spans two cooldowns. With a cooldown of 0.5 s that would be
  // 10 taps, of which only 2 may become attacks.
  for (let ms = 0; ms < twoCooldownsMs; ms += tapMs) holdKeys(tapMs, J);

  const attack = { x: START_X, facing: 1, range: woodenPickaxe.AtkDis, damage: woodenPickaxe.Atk };
  expect(attacks).toEqual([attack, attack]);
});

test('the player stops attacking when the button is released while they hold food', () => {
  GameData.inst.addBag(Food, apple.ID, 1);
  const [pickaxeStack, foodStack] = GameData.inst.getBag();
  // Changes the held item by an event instead of a click, because the finger is still on the
  // attack button at that moment.
  const takeInHand = (stack: unknown) => EventBus.Send(EventNames.MVC_USE_PROP, [stack]);

  press('GameGodWnd/atkBtn');
  // The food replaces the pickaxe while the button is down, so the release reaches the game with
  // food in hand. It must still end the attack that began with the pickaxe.
  takeInHand(foodStack);
  liftFinger();
  takeInHand(pickaxeStack);
  // An attack that has already started may end.
  runFor(1000);
  const attacks = recordAttacks();
  // This must last longer than the pickaxe's cooldown, or an attack that goes on would not show
  // up.
  runFor(3000);

  expect(attacks).toEqual([]);
});

// The finger case uses finger 2, which leaves the default finger free to click through the windows
// while the button stays held.
test.each([
  { by: 'finger', hold: () => press('GameGodWnd/atkBtn', 2), release: () => liftFinger(2) },
  { by: 'key', hold: () => input.keyDown(J), release: () => input.keyUp(J) },
])(
  'a $by that still holds the attack button when the bag closes attacks again, but places no pet',
  ({ hold: holdAttackButton, release }) => {
    GameData.inst.addBag(PET, chick.ID, 1);
    const takeFromBagWindow = ({ Name }: { readonly Name: string }) => {
      click('GameGodWnd/bagList/bagBtn');
      click(`ZezOzovudBagWindow/list/${Name}`);
      click('ZezOzovudItemWindow/useBtn');
      click('ZezOzovudBagWindow/closeBtn');
      // Leaves time after the bag has closed for the held button to take effect.
      runFor(1000);
    };
    holdAttackButton();

    const attacks = recordAttacks();
    takeFromBagWindow(woodenPickaxe);
    // No new press has happened since the bag opened, so these attacks come from the button that
    // was held all along.
    expect(attacks).not.toEqual([]);

    takeFromBagWindow(chick);
    // A held button repeats attacks, but placing a pet uses it up and therefore needs a new press,
    // which follows below.
    expect(pets()).toHaveLength(0);

    release();
    holdAttackButton();
    expect(pets()).toHaveLength(1);
    release();
  },
);

test('the player cannot attack while walking', () => {
  const attacks = recordAttacks();

  holdKeys(2000, D, J);

  // The full distance of 2 * 60 * 5 = 600 px shows that the attack key neither stops nor slows the
  // walk.
  expect(role().x).toBe(START_X + 2 * STEPS_PER_SECOND * WALK_SPEED_PX_PER_STEP);
  expect(attacks).toEqual([]);
});

test('the player and the screen stop at the left edge of the scene', () => {
  // The player first walks to the right, until the scene has moved along.
  holdKeys(2000, D);
  expect(game().m_game.x).toBeLessThan(0);

  // Without an edge, four seconds would take the player 1200 px to the left, from x 1000 to -200,
  // so it is the edge that stops them.
  holdKeys(4000, A);

  const { x, scaleX: facing } = role();
  const { x: sceneX, m_bg: ground } = game().m_game;
  expect({ x, facing, sceneX }).toEqual({ x: ground.x, facing: -1, sceneX: 0 });
});

test('the player can attack while the joystick is at rest or held straight up', () => {
  const attacks = recordAttacks();
  const threeCooldownsMs = 3000 * woodenPickaxe.CD;

  // Finger 1 rests on the joystick without moving it, and finger 2 holds the attack button.
  press('GameGodWnd/ctrl/base', 1);
  press('GameGodWnd/atkBtn', 2);
  runFor(threeCooldownsMs);
  expect(attacks).toHaveLength(3);

  // A drag of 60 px straight up has no horizontal part, so the player does not walk and three more
  // attacks must follow.
  drag(0, -60, 1);
  runFor(threeCooldownsMs);
  expect(attacks).toHaveLength(6);

  liftFinger(1);
  liftFinger(2);
});

// The attacker stands `distance` to the left of the ore, so facing 1 looks towards it and -1 away
// from it. The range includes its limit: 200 px still hits at a range of 200, while 201 px misses.
test.each([
  [
    'hits an ore right at the player, in any direction',
    { distance: ORE_HALF_WIDTH_PX, facing: -1, range: 0, isHit: true },
  ],
  ['hits an ore ahead within its range', { distance: 200, facing: 1, range: 200, isHit: true }],
  ['misses an ore behind the player', { distance: 200, facing: -1, range: 200, isHit: false }],
  ['misses an ore that is too far away', { distance: 201, facing: 1, range: 200, isHit: false }],
])('an attack %s', (_result, { distance, facing, range, isHit }) => {
  // A single point is enough to see a hit and does not break the ore, which would restore its hit
  // points.
  const damage = 1;
  const ore = oreOf(goldOre);

  EventBus.Send(EventNames.MVC_Player_ATKEnd, [ore.x - distance, facing, range, damage]);

  expect(ore.m_hpBar.value).toBe(goldOre.Hp - (isHit ? damage : 0));
});

test('an ore gives its coins only once for a very strong attack, and is whole again at once', () => {
  const ore = oreOf(goldOre);

  // Five times the hit points could pay five times if surplus damage counted. It is dropped, so
  // one attack pays for one ore.
  hitOre(ore, 5 * goldOre.Hp);

  expect(coins(GOLD)).toBe(goldOre.Coin);
  expect(game().m_gameUI.m_cash.m_cash2.text).toBe(`${goldOre.Coin}`);
  expect(ore.m_hpBar.value).toBe(goldOre.Hp);
});

test('a damaged ore recovers some hit points each second', () => {
  const { Hp: fullHp, HpAdd: hpPerSecond } = crystalOre;
  const ore = oreOf(crystalOre);

  // Takes away four seconds' worth of recovery. After 3 s three parts are back and one is missing.
  hitOre(ore, 4 * hpPerSecond);
  runFor(3000);
  expect(ore.m_hpBar.value).toBe(fullHp - hpPerSecond);

  // Eight seconds in all would restore twice the damage, so this also checks that recovery stops
  // at full hit points.
  runFor(5000);
  expect(ore.m_hpBar.value).toBe(fullHp);
});

// ---- Pets

test('a pet mines ores until the player takes it back', () => {
  click('GameGodWnd/goBtn');
  placePets(chick, 1);
  expect(pets()).toHaveLength(1);
  // Placing the last pet of a stack empties the hand as well as the bag slot.
  expect({ bag: bag(), isHandEmpty: isHandEmpty() }).toEqual({ bag: [firstWeapon], isHandEmpty: true });

  // A chick breaks the ore with each attack. The first attack comes after one cooldown.
  const attackCount = 9;
  // The extra cooldown is the wait before the first attack: nine attacks need ten cooldowns.
  runFor((attackCount + 1) * chick.CD * 1000);
  expect(coins(COPPER)).toBeGreaterThanOrEqual(attackCount * copperOre.Coin);

  recallNearestPet();
  expect(pets()).toHaveLength(0);
  expect(bag()).toEqual([firstWeapon, stackOf(chick)]);
});

test('a player who takes back a pet can place it again at once, together with others of its kind', () => {
  // Two chicks are needed so that one stays in the hand while the other is placed and taken back.
  GameData.inst.addBag(PET, chick.ID, 2);
  hold(chick);
  useHeldItem();

  recallNearestPet();
  expect(bag()).toEqual([firstWeapon, stackOf(chick, 2)]);

  // The player still holds the chicks.
  for (let i = 0; i < 2; i++) useHeldItem();
  expect(pets()).toHaveLength(2);
});

function leaveGameAndReturn(): void {
  click('GameGodWnd/pauseBtn');
  click('ZezOzovudPauseWindow/homeBtn');
  // Gives the game time to close before it is launched again.
  runFor(500);
  launch('ZezOzovud');
  runUntilPressable('GameGodWnd/atkBtn');
}

test.each([
  ['reloads the page', reloadGame],
  ['leaves the game and returns', leaveGameAndReturn],
])('pets in the scene are back in the bag when the player %s', (_action, leaveAndReturn) => {
  // Ores are counted along with pets to notice a scene that is built twice or not cleared on
  // return.
  const countObjects = () => ({ pets: pets().length, ores: ores().length });
  placePets(chick, 2);
  expect(countObjects()).toEqual({ pets: 2, ores: sys_Mineral.length });
  expect(bag()).toEqual([firstWeapon]);

  leaveAndReturn();

  expect(countObjects()).toEqual({ pets: 0, ores: sys_Mineral.length });
  expect(bag()).toEqual([firstWeapon, stackOf(chick, 2)]);
});

test('two pets at the same position are drawn on both sides of the ore', () => {
  const DISTANCE_FROM_ORE_PX = 66;
  const [FACING_LEFT, FACING_RIGHT] = [-1, 1];
  click('GameGodWnd/goBtn');

  placePets(chick, 2);

  const [firstPet, secondPet] = pets();
  // Both pets share one logical position. Only their figures are moved apart, by 66 px to each
  // side, which makes 132 px between them.
  expect(firstPet!.x).toBe(secondPet!.x);
  // The first pet gets the place on the right. Both look at the ore between them.
  const [rightFigure, leftFigure] = [petFigureOf(firstPet!), petFigureOf(secondPet!)];
  expect(rightFigure.x - leftFigure.x).toBe(2 * DISTANCE_FROM_ORE_PX);
  expect(rightFigure.scaleX).toBe(FACING_LEFT);
  expect(leftFigure.scaleX).toBe(FACING_RIGHT);
});

test('the recall button takes back the pet whose picture is nearest to the player', () => {
  click('GameGodWnd/goBtn');
  placePets(chick, 1);
  placePets(cat, 1);
  // Keeps the chick for later, because its drawn position is needed after the cat has been taken
  // back.
  const [placedChick] = pets();

  // Both pets were placed here, but the cat is drawn on the left of this position, and the chick on the right.
  role().x -= 10;
  recallNearestPet();
  expect(pets()).toHaveLength(1);
  expect(bag()).toEqual([firstWeapon, stackOf(cat)]);

  // The player walks to the place where the chick is drawn.
  role().x = petFigureOf(placedChick!).convertPointTo(game().m_game, { x: 0, y: 0 }).x;
  recallNearestPet();
  expect(bag()).toEqual([firstWeapon, stackOf(cat), stackOf(chick)]);
});

test('the hint says that nothing better exists when the player uses the best weapon and the best pet', () => {
  // The weapon is only in the bag at first, so the hint must ask the player to take it before it
  // can say that nothing better exists.
  GameData.inst.addBag(WP, bestWeapon.ID, 1);

  placePets(bestPet, 1);
  expect(currentHint()).toContain(bestWeapon.Name);

  hold(bestWeapon);
  expect(currentHint()).toContain('都有了');
});

// ---- Bag and shops

test('the player can throw away any weapon except the first one', () => {
  const throwAwayButton = 'ZezOzovudItemWindow/dqBtn';
  const useButton = 'ZezOzovudItemWindow/useBtn';
  GameData.inst.addBag(WP, ironHammer.ID, 1);
  hold(ironHammer);
  click('GameGodWnd/bagBtn');

  click(`ZezOzovudBagWindow/list/${ironHammer.Name}`);
  click(throwAwayButton);
  // One hammer is selected, and the player can't select fewer.
  click('ZezOzovudDiscardWindow/cutBtn');
  click('ZezOzovudDiscardWindow/dqBtn');
  expect(bag()).toEqual([firstWeapon]);

  click(`ZezOzovudBagWindow/list/${woodenPickaxe.Name}`);
  // The window must be open before the next check, otherwise the missing button would prove
  // nothing.
  runUntilPressable(useButton);
  expect(driver.find(throwAwayButton)).toBeNull();

  // The player held the hammer, and now takes the first weapon instead.
  expect(isHandEmpty()).toBe(true);
  click(useButton);
  expect(isHandEmpty()).toBe(false);
});

/** Buys as many apples as possible for a player who can pay for two. */
function buyTwoApples(): void {
  const selectOneLess = () => click('ShopBuyNumWnd/cutBtn');
  const selectOneMore = () => click('ShopBuyNumWnd/addBtn');
  click('GameGodWnd/foodBtn');
  click(`ZezOzovudFoodWindow/list/${apple.Name}`);
  click('ZezOzovudFoodBuyWindow/buyBtn');
  // One apple is already selected. The player can select neither fewer nor more than two.
  selectOneLess();
  selectOneMore();
  selectOneMore();
  click('ShopBuyNumWnd/buyBtn');
  click('ZezOzovudFoodWindow/closeBtn');
}

test('the player can buy apples and eat them for more hit points', () => {
  const hpOfNewPlayer = 1;
  // Pays for two apples and leaves half a price, which is what limits the amount in the shop.
  GameData.inst.addCash(GOLD, 2.5 * apple.CoinNum);

  buyTwoApples();
  expect(coins(GOLD)).toBe(0.5 * apple.CoinNum);
  expect(bag()).toEqual([firstWeapon, stackOf(apple, 2)]);

  hold(apple);
  // The third time, there is nothing left to eat.
  for (let bite = 0; bite < 3; bite++) useHeldItem();
  expect(game().m_gameUI.m_hpTF.text).toBe(String(hpOfNewPlayer + 2 * apple.Hp));
  expect(bag()).toEqual([firstWeapon]);
});

test('the bag can hold ten pets of a kind, not counting those in the scene', () => {
  // Four in the bag leave room for six. If the five in the scene counted too, there would be room
  // for only one.
  const [maxPetsInBag, petsInBag, petsInScene] = [10, 4, 5];
  const missingPets = maxPetsInBag - petsInBag;
  placePets(chick, petsInScene);
  // Added after the others were placed, since `placePets` takes its pets out of the same stack.
  GameData.inst.addBag(PET, chick.ID, petsInBag);
  // Enough silver that the space in the bag sets the limit, and not the price.
  GameData.inst.addCash(SILVER, 100_000);
  const openPurchase = () => {
    click(`ZezOzovudPetWindow/list/${chick.Name}`);
    click('ShopBuyWpWnd/buyBtn');
    // Gives the purchase window time to open, so that its absence at the end of the test means
    // that it was refused.
    runFor(500);
  };

  click('GameGodWnd/petBtn');
  openPurchase();
  // One pet is already selected. The player tries to select more than the bag can hold.
  for (let more = 0; more <= missingPets; more++) click('ShopBuyNumWnd/addBtn');
  expect(WindowMgr.Instance.getOpenWindow(ShopBuyNumWnd)?.view.m_sumTF.text).toBe(
    `${chick.Name}：共${missingPets * chick.CoinNum}银币`,
  );

  click('ShopBuyNumWnd/buyBtn');
  expect(bag()).toEqual([firstWeapon, stackOf(chick, maxPetsInBag)]);

  // The bag is full, so the player can't buy any more.
  openPurchase();
  expect(WindowMgr.Instance.getOpenWindow(ShopBuyNumWnd)).toBeUndefined();
});

test('the player can exchange as many copper coins for silver coins as they have', () => {
  // Rows of this table start at ID 0, unlike the ores, weapons and pets above.
  const silverOffer = sys_Exchange.getData(0)!;
  // Two and a half times the cost allows two exchanges and leaves half the cost in copper.
  GameData.inst.addCash(COPPER, 2.5 * silverOffer.CoinNum);
  click('GameGodWnd/goHomeBtn');
  // Walking for 2.7 s covers 810 px to the right of home. The same shop button opens a different
  // shop depending on where the player stands.
  const msToExchangeShop = 2700;
  holdKeys(msToExchangeShop, D);

  click('GameGodWnd/shopHandBtn');
  click(`ZezOzovudExchangeWindow/list/${silverOffer.Name}`);
  click('ZezOzovudExchangeBuyWindow/buyBtn');
  // Three clicks ask for more than the two exchanges that the player can pay for, so the amount
  // must stop at two.
  for (let more = 0; more < 3; more++) click('ZezOzovudExchangeAmountWindow/addBtn');
  click('ZezOzovudExchangeAmountWindow/buyBtn');

  expect({ copper: coins(COPPER), silver: coins(SILVER) }).toEqual({
    copper: 0.5 * silverOffer.CoinNum,
    silver: 2 * silverOffer.GetCoinNum,
  });
});

test('exchanging coins for another currency always gives the player fewer than they pay', () => {
  // An offer of 1 coin for 100 gives 0.01. As long as the highest ratio is below 1, no chain of
  // exchanges can increase the number of coins.
  const coinsPerPaidCoin = sys_Exchange.getArr().map(({ CoinNum, GetCoinNum }) => GetCoinNum / CoinNum);

  expect(Math.max(...coinsPerPaidCoin)).toBeLessThan(1);
});

// ---- Boosts

/** Remaining time of the boosts that double attack and income. */
const boostSeconds = () => {
  const [attack, income] = GameData.inst.GodVideoTimes;
  return { attack, income };
};

test('a video doubles the income for ten minutes, unless the player closes it early', () => {
  click('GameGodWnd/videoGetBtn');
  // The outcome has to be set before the click that starts the video.
  endVideosAtOnce(VideoOutcome.ClosedEarly);
  click('ZezOzovudVideoBoostWindow/videoBtn');
  expect(boostSeconds()).toEqual({ attack: 0, income: 0 });

  // Without an argument the video counts as watched to the end. The boost window is still open
  // after the first attempt, so it needs no new click to open.
  endVideosAtOnce();
  click('ZezOzovudVideoBoostWindow/videoBtn');
  expect(boostSeconds()).toEqual({ attack: 0, income: BOOST_SECONDS });

  // Damage equal to the full hit points breaks the ore exactly once, so the doubled amount can
  // only come from the boost.
  hitOre(oreOf(copperOre), copperOre.Hp);
  expect(coins(COPPER)).toBe(2 * copperOre.Coin);

  runFor(1000);
  // About one second of the ten minutes has passed. The pattern accepts 09:50 to 09:59, so small
  // differences in timing don't matter.
  expect(game().m_gameUI.m_videoGetBtn.text).toMatch(/^09:5\d$/);
});

test('weapons and pets do twice as much damage after the player has watched a video', () => {
  // Based on the slower of the two, so that both the pet and the player get to attack.
  const twoCooldownsMs = 2000 * Math.max(chick.CD, stonePickaxe.CD);
  GameData.inst.addBag(WP, stonePickaxe.ID, 1);
  endVideosAtOnce();
  click('GameGodWnd/videoAtkBtn');
  click('ZezOzovudVideoBoostWindow/videoBtn');
  placePets(chick, 1);
  // Comes after the pet, because `placePets` puts the pet in the hand in place of the weapon.
  hold(stonePickaxe);

  const attacks = recordAttacks();
  holdKeys(twoCooldownsMs, J);

  // The range shows who has attacked.
  const damagesWithRange = (attackRange: number) =>
    new Set(attacks.filter(({ range }) => range === attackRange).map(({ damage }) => damage));
  // A set with one value shows that at least one attack came and that all of them did doubled
  // damage. This works only while the chick and the pickaxe have different ranges.
  expect(damagesWithRange(chick.AtkDis)).toEqual(new Set([2 * chick.Atk]));
  expect(damagesWithRange(stonePickaxe.AtkDis)).toEqual(new Set([2 * stonePickaxe.Atk]));
});

// ---- Tables

/** Returns how long a player has to mine with `currentWeapon`, at the best ore, to pay for another weapon. */
function minutesToEarn({ CoinNum: price, CoinType }: Weapon, currentWeapon: Weapon): number {
  // For a price of 300 at 5 coins per hit, 60 hits are needed; at 0.5 s each that is 30 s, or 0.5
  // minutes. Walking and exchanging are not counted.
  const { Atk: attack, CD: secondsPerHit } = currentWeapon;
  const ore = sys_Mineral.getArr()[bestOreIndex(attack, CoinType)]!;
  // If the weapon earned nothing at this ore, the division would give Infinity, which fails every
  // upper limit below.
  const hitsNeeded = price / coinsPerHit(ore, attack);
  return (hitsNeeded * secondsPerHit) / 60;
}

test('a new player can earn a better weapon within one minute', () => {
  expect(stonePickaxe.Atk).toBeGreaterThan(woodenPickaxe.Atk);
  expect(minutesToEarn(stonePickaxe, woodenPickaxe)).toBeLessThanOrEqual(1);
});

test('the player can earn each better weapon within nine minutes, but needs an hour for all of them', () => {
  // Relies on the table being ordered from the weakest weapon to the best.
  const weapons = sys_Weapon.getArr();
  // The player earns each weapon with the one before it.
  const minutesPerWeapon = weapons.slice(1).map((nextWeapon, i) => minutesToEarn(nextWeapon, weapons[i]!));

  expect(Math.max(...minutesPerWeapon)).toBeLessThan(9);
  const totalMinutes = minutesPerWeapon.reduce((sum, minutes) => sum + minutes);
  expect(totalMinutes).toBeGreaterThan(60);
});

test('the first weapon cannot break the 15 hardest ores', () => {
  const lastOres = sys_Mineral.getArr().slice(10);
  const canBreak = (ore: (typeof lastOres)[number]) => coinsPerHit(ore, woodenPickaxe.Atk) > 0;

  // Confirms that the table has 25 ores. With an empty list the next check would pass without
  // testing anything.
  expect(lastOres).toHaveLength(15);
  expect(lastOres.filter(canBreak)).toEqual([]);
});

test('wherever the player places a pet, it can attack exactly one ore', () => {
  // All positions between the first and the last ore where the player can stand.
  const [firstX, lastX] = [ores()[0]!.x, ores().at(-1)!.x];
  // The number of walking steps between the two ores. From 400 to 1000 it would be 120, giving
  // positions 400 to 995, so the last ore's own position is left out.
  const stepCount = (lastX - firstX) / WALK_SPEED_PX_PER_STEP;
  const positions = Array.from({ length: stepCount }, (_, i) => firstX + i * WALK_SPEED_PX_PER_STEP);
  // Pets always attack to the right.
  const facingRight = 1;
  const countOresInRange = (x: number, range: number) =>
    ores().filter((ore) => isInAttackRange(ore, x, facingRight, range)).length;

  // Without any positions the loop below would find nothing wrong.
  expect(positions.length).toBeGreaterThan(0);
  for (const { Name, AtkDis: range } of sys_GodPet.getArr()) {
    // Both kinds of mistake are caught: a place where the pet reaches no ore and would earn
    // nothing, and one where it reaches several at once.
    const wrongPositions = positions.filter((x) => countOresInRange(x, range) !== 1);
    expect(wrongPositions, Name).toEqual([]);
  }
});

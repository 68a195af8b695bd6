/*
 * Plays the game through its windows, keys and events, and checks battles, the bag, the shop,
 * attributes and the guide's advice. Each test starts at home with cleared save data. Battle tests
 * walk through one door to the map and through another into the battle, then let game time pass
 * until enemies appear. Many tests write to the shared `gameData` to reach a situation quickly,
 * and read the result from there or from the views. Where enemies appear depends on `Math.random`,
 * which some helpers replace until the test ends.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { Box } from '#engine';
import { driver, input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { ZavIrovAttrType, ZavIrovEquipment, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { measureStepMs } from '#tests/harness/measureStepMs';
import { startGame } from '#tests/harness/startGame';
import type { Component } from '#toolkit';
import { ZavIrovEnemyScript } from '../../../src/games/zavIrov/battle/ZavIrovEnemyScript.ts';
import { ZavIrovGameWindow } from '../../../src/games/zavIrov/battle/ZavIrovGameWindow.ts';
import {
  MAP_EDGE_MARGIN_PX,
  xxMapEnemyTotals,
  xxPointGains,
  xxVideoCoins,
} from '../../../src/games/zavIrov/constants.ts';
import content from '../../../src/games/zavIrov/content/zavIrov.ts';
import { nextHomeStep } from '../../../src/games/zavIrov/home/nextHomeStep.ts';
import { ZavIrovHomeWnd } from '../../../src/games/zavIrov/home/ZavIrovHomeWnd.ts';
import { ZavIrovLevelUpWindow } from '../../../src/games/zavIrov/home/ZavIrovLevelUpWindow.ts';
import { BaoXXWnd } from '../../../src/games/zavIrov/items/BaoXXWnd.ts';
import { XianPropType } from '../../../src/games/zavIrov/items/items.ts';
import '../../../src/games/zavIrov/launch.ts';
import { ZavIrovPropMenuWindow } from '../../../src/games/zavIrov/shop/ZavIrovPropMenuWindow.ts';
import { SwordSkill } from '../../../src/games/zavIrov/skills.ts';
import type { HomeXXWnd, MapXXWnd } from '../../../src/games/zavIrov/ui/GameZavIrov.gen.ts';
import {
  Enemy1,
  Exp,
  Map0,
  PlayerXX,
  PropXXItem,
  SkillXXA,
} from '../../../src/games/zavIrov/ui/GameZavIrov.gen.ts';
import { ZavIrovMapWindow } from '../../../src/games/zavIrov/ZavIrovMapWindow.ts';

/**
 * The game works with this same instance, so a test can set coins, experience or items directly,
 * without playing for them.
 */
const gameData = GameData.inst;
const { sys_MapEnemy, sys_XianLevel, sys_XianProp, sys_XianSkill } = TableMgr.inst;
const [firstLevel, secondLevel] = [sys_XianLevel.getData(1)!, sys_XianLevel.getData(2)!];
const firstSkill = sys_XianSkill.getData(100)!;
/** The same skill with the best book. */
const bestFirstSkill = sys_XianSkill.getData(103)!;
const BEST_SKILL_BOOK_ID = 7003;
/** The only enemy that a new player meets. */
const mushroom = sys_MapEnemy.getData(1)!;

const [E_KEY, J_KEY] = [69, 74];
/**
 * These are the key codes of J, K, L, I, U and O, one for each skill.
 */
const SKILL_KEYS = [J_KEY, 75, 76, 73, 85, 79];
const [SWORD, HAT, ROBE, SHOES, NECKLACE] = [1100, 2000, 3000, 4000, 5000];
const BEST_HAT_TO_RING = [2400, 3400, 4400, 5400, 6400];
const [POTION, MANA_POTION, FULL_POTION, TREASURE] = [10_001, 10_101, 10_200, 11_000];
/** Number of items that fit into the bag of a new player. */
const BAG_SIZE = 5;
const FIRST_WAVE_DELAY_MS = 10_000;
/** Time from the use of the first skill until its sword has hit. */
const FIRST_SKILL_HIT_MS = 500;

beforeEach(() => {
  // The data has to be cleared before the start, so that the game doesn't begin with the coins and
  // items of the previous test.
  gameData.clearData();
  startGame('ZavIrov', content);
});
afterEach(() => {
  // Without this, a fixed `Math.random` would also decide where enemies appear in the tests that
  // follow.
  vi.restoreAllMocks();
});

const isOpen = (name: string) => WindowMgr.Instance.stack.some(({ resName }) => resName === name);
const isBattleOpen = () => isOpen('GameXXWnd');
const homeView = () => WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!.view;

/** Adds an item with the given attributes to the bag. */
function addToBag(id: number, attributes: Partial<ZavIrovEquipment> = {}): ZavIrovEquipment {
  // An item without a place in the table gets slot 0.
  const slot = sys_XianProp.getData(id)?.place ?? 0;
  const item = Object.assign(new ZavIrovEquipment(id, slot), attributes);
  // Adding doesn't stop at the bag size: the test of the potion hint puts a sixth item into a bag
  // for five.
  gameData.xAddBag(item);
  return item;
}

function addSeveralToBag(count: number, id: number): void {
  for (let i = 0; i < count; i++) addToBag(id);
}

// ---- In battle

/** Moves the player to the middle of a door or treasure box. */
function movePlayerTo(player: PlayerXX, { x, y, width, height }: Box): void {
  player.moveTo(x + width / 2, y + height / 2);
  // The game needs some time to notice what the player is standing at before the hand key can act
  // on it.
  runFor(50);
}

/** Moves the player to a door and presses the hand button. */
function enterDoor({ m_map }: HomeXXWnd | MapXXWnd, door: string): void {
  movePlayerTo(m_map.childrenOf(PlayerXX)[0]!, m_map.getChild(door)!);
  // E does the same as the hand button on the screen.
  holdKeys(50, E_KEY);
}

/**
 * The level selects the door on the map and also the entry in `xxMapEnemyTotals`, both counted
 * from 0.
 */
function startBattle(level = 0) {
  enterDoor(homeView(), 'door');
  // The map window exists only after the player has gone through the door at home, so it can't be
  // looked up earlier.
  enterDoor(WindowMgr.Instance.getOpenWindow(ZavIrovMapWindow)!.view, `door${level}`);
  const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovGameWindow)!;
  const player = view.m_game.childrenOf(PlayerXX)[0]!;
  // This is a function because enemies come and go. A list read at the start would be empty, since
  // the first wave is still to come.
  const enemies = () => view.m_game.childrenOf(Enemy1);
  return { layer: view.m_game, hud: view.m_gameUI, player, enemies };
}

/** Lets all enemies appear at the same position, not far from the player. */
const letEnemiesAppearNearby = () => vi.spyOn(Math, 'random').mockReturnValue(0.75);
/** Lets all enemies appear at the player's position. */
const letEnemiesAppearAtPlayer = () => vi.spyOn(Math, 'random').mockReturnValue(0.5);

/** Starts a battle and waits for the first wave. Its enemies appear at the same position, not far from the player. */
function startBattleWithEnemies() {
  const battle = startBattle();
  // The fixed random value is set after the battle has started and stays until the end of the
  // test, so later waves are affected too.
  letEnemiesAppearNearby();
  runFor(FIRST_WAVE_DELAY_MS);
  return battle;
}

/**
 * Calls the enemy's script directly with far more attack than any hit points in these tests, so
 * neither a skill nor the player's position matters.
 */
const killEnemy = (enemy: Enemy1) => enemy.getScript(ZavIrovEnemyScript)!.beHit({ Atk: 1e9 });

/** Gives an enemy so many hit points that it survives the test. Returns its life bar. */
function makeTough({ m_hp: lifeBar }: Enemy1) {
  // With a full bar of 1000, the damage done is simply `max - value`.
  lifeBar.max = 1000;
  lifeBar.value = 1000;
  return lifeBar;
}

test('the player can go back home instead of choosing a battle', () => {
  enterDoor(homeView(), 'door');
  click('ZavIrovMapWindow/homeBtn');

  // The list must contain nothing but the home window, so the map window has to be closed as well.
  expect(driver.windows()).toEqual(['ZavIrovHomeWnd']);
});

test('the first enemies appear ten seconds after the start of a battle', () => {
  const { enemies } = startBattle();

  // Stops at 9,800 ms. The 200 ms below complete the ten seconds.
  runFor(FIRST_WAVE_DELAY_MS - 200);
  expect(enemies()).toHaveLength(0);

  runFor(200);
  expect(enemies()).not.toHaveLength(0);
});

test('a new player can defeat the first wave of enemies with the first skill', () => {
  // The calculation below relies on this table row, so a change of the enemy's level shows up here
  // rather than as a puzzling number of hits.
  expect(mushroom.MinLevel, 'level at which players first meet this enemy').toBe(1);
  const [enemiesInBattle] = xxMapEnemyTotals;
  const enemiesInFirstWave = 3;
  const { enemies, hud } = startBattleWithEnemies();
  expect(enemies()).toHaveLength(enemiesInFirstWave);
  // The counter shows the enemies left in the whole battle, including those that haven't appeared
  // yet, not just the three on the map.
  expect(hud.m_enemyNum.text).toBe(`${enemiesInBattle}`);

  // The enemies stand at the same position, so each sword hits all of them.
  const hitsToKill = Math.ceil(mushroom.Hp / (firstLevel.Atk * firstSkill.Atk));
  // The first sword starts at once, so there is one cooldown less than there are hits. For
  // example, three hits with a cooldown of 2 s would put the last start at 2 * 2 * 1000 = 4000 ms.
  // Holding the key repeats the skill after each cooldown.
  const lastSwordStartMs = (hitsToKill - 1) * firstSkill.CD * 1000;
  holdKeys(lastSwordStartMs + FIRST_SKILL_HIT_MS, J_KEY);

  expect(enemies()).toHaveLength(0);
  expect(hud.m_enemyNum.text).toBe(`${enemiesInBattle - enemiesInFirstWave}`);
});

test('the player reaches the next level by collecting the experience of defeated enemies', () => {
  const { player, enemies, layer, hud } = startBattleWithEnemies();
  const enemyCount = enemies().length;
  // A kill only leaves experience lying on the map. The player gets it by touching it, which is
  // why the value can be set after the kills.
  for (const enemy of enemies()) killEnemy(enemy);
  const justBelowNextLevel = firstLevel.Exp - 10;
  gameData.xPlayerExp = justBelowNextLevel;

  // The enemies died at the same position, so the player collects everything at once.
  const [drop] = layer.childrenOf(Exp);
  player.moveTo(drop!.x, drop!.y + 10);
  runFor(50);

  // Reaching a level doesn't subtract its cost: the experience is a running total and goes on past
  // `firstLevel.Exp`.
  expect(gameData.xPlayerExp).toBe(justBelowNextLevel + enemyCount * mushroom.Exp);
  expect(gameData.xPlayerLevel).toBe(2);
  // The points come from the row of the level that the player leaves, while the hit points below
  // come from the row of the new level.
  expect(gameData.xAttribute).toBe(firstLevel.Points);
  expect(hud.m_hpBar.max).toBe(secondLevel.Hp);
});

test("equipment, attribute points and skill books increase the player's damage", () => {
  const swordAttack = 89;
  gameData.eqProp(addToBag(SWORD, { Atk: swordAttack }));
  gameData.eqProp(addToBag(BEST_SKILL_BOOK_ID));
  // The player spends one attribute point.
  gameData.xAttribute = 1;
  gameData.addAttribute(ZavIrovAttrType.Atk);
  const { enemies } = startBattleWithEnemies();
  // A normal enemy could die from this hit, and then its life bar wouldn't show the full damage.
  const lifeBar = makeTough(enemies()[0]!);

  holdKeys(50, J_KEY);
  // Together with the 50 ms of the key press, this makes 500 ms, enough for one hit. The key is
  // already released, so no second use adds damage.
  runFor(FIRST_SKILL_HIT_MS - 50);

  // The player's own attack, the sword and the spent point are added up first. The factor of the
  // book then multiplies the whole sum.
  const attack = firstLevel.Atk + swordAttack + xxPointGains[ZavIrovAttrType.Atk];
  const { Atk: attackFactorOfBook } = bestFirstSkill;
  expect(lifeBar.max - lifeBar.value).toBe(attack * attackFactorOfBook);
});

test('equipment reduces the damage that enemies do to the player', () => {
  // A sword can carry defence too: the attributes of an equipped item count regardless of its
  // kind.
  gameData.eqProp(addToBag(SWORD, { Def: 5 }));
  const { m_hpBar } = startBattle().hud;
  const hpBefore = m_hpBar.value;

  // Sends the attack of an enemy directly, so no wave has to appear. The 20 is the attack before
  // any defence is subtracted.
  EventBus.Send(EventNames.MVC_ENEMY_ATK, [20]);

  expect(hpBefore - m_hpBar.value).toBe(20 - firstLevel.Def - 5);
});

test('a message warns the player when enemies attack behind an open window', () => {
  const showTip = vi.spyOn(Tips, 'showTips');
  startBattle();
  click('ZavIrovGameWindow/bagBtn');

  // The enemies have to appear on top of the player, so that they attack as soon as the wave
  // arrives.
  letEnemiesAppearAtPlayer();
  runFor(FIRST_WAVE_DELAY_MS);

  // The message says that monsters are hitting the player, who should quickly close the window. It
  // must be the very first tip, but later ones don't matter.
  expect(showTip).toHaveBeenNthCalledWith(1, '妖兽在打你，快关上窗口！');
});

test('a player who dies loses the items in the bag and wakes up at home with full health', () => {
  const onGoHome = vi.fn();
  EventBus.On(EventNames.MVC_GO_HOME, {}, onGoHome);
  const { hud } = startBattle();
  addToBag(SWORD);
  click('ZavIrovGameWindow/bagBtn');
  runFor(300);
  expect(isOpen('BagXXWnd')).toBe(true);

  // The first wave attacks the player at once.
  const almostDead = 5;
  // Five hit points are few enough for the first attacks to kill, so the test needn't wait for a
  // long fight.
  hud.m_hpBar.value = almostDead;
  letEnemiesAppearAtPlayer();
  runFor(FIRST_WAVE_DELAY_MS);

  expect(gameData.BagItemNum).toBe(0);
  expect(isBattleOpen()).toBe(false);
  // The bag was open at the moment of death, and must not stay open over the home window.
  expect(isOpen('BagXXWnd')).toBe(false);
  // Several enemies attack at the same time, but the death may send the player home only once.
  expect(onGoHome).toHaveBeenCalledTimes(1);
  const { m_map, m_gameUI } = homeView();
  // Exactly one player stands in the home map, so the return neither loses nor duplicates the
  // figure.
  expect(m_map.childrenOf(PlayerXX)).toHaveLength(1);
  expect(m_gameUI.m_hpBar.value).toBe(m_gameUI.m_hpBar.max);
});

/** Opens the treasure box at the player's position. Returns the number of its items. */
function openBox(): number {
  holdKeys(50, E_KEY);
  // The window needs this time to open before its list can be counted.
  runFor(300);
  return WindowMgr.Instance.getOpenWindow(BaoXXWnd)!.view.m_list.count;
}

function takeFirstItemFromBox(): void {
  click('BaoXXWnd/list/ItemCellXX');
  click('BagXXItemWnd/takeBtn');
  runFor(300);
}

test('a treasure box keeps the items that do not fit into the bag', () => {
  const { player, layer } = startBattle();
  movePlayerTo(player, layer.childrenOf(Map0)[0]!.m_bx0);
  // This leaves one free slot, so the first item taken below fits and the second doesn't.
  addSeveralToBag(BAG_SIZE - 1, SWORD);
  const itemCountBefore = openBox();

  takeFirstItemFromBox();
  takeFirstItemFromBox();
  expect(gameData.BagItemNum).toBe(BAG_SIZE);

  click('BaoXXWnd/closeBtn');
  runFor(300);
  // Two attempts removed only one item. The refused one is still in the box, even after the window
  // was closed and opened again.
  expect(openBox()).toBe(itemCountBefore - 1);
});

test('the player keeps the items in the bag when they leave the battle through the door to their home', () => {
  const { player, layer, hud } = startBattle();
  addToBag(SWORD);
  movePlayerTo(player, layer.childrenOf(Map0)[0]!.m_home);
  // The hand button already offers to go home while the player stands at the door, before any key
  // is pressed.
  expect(hud.m_handBtn.text).toBe('回家');

  holdKeys(50, E_KEY);

  expect(isBattleOpen()).toBe(false);
  // Only death empties the bag. Walking home leaves the sword in it.
  expect(gameData.BagItemNum).toBe(1);
});

test('a skill can be used only with its book, enough mana and no cooldown', () => {
  const { m_manaBar } = startBattle().hud;
  const onSkillUsed = vi.fn();
  EventBus.On(EventNames.MVC_CREATE_SKILL, {}, onSkillUsed);
  /** Presses the key of the first skill and returns whether it was used. */
  const tryToUseSkill = () => {
    // Forgets earlier uses, so that each call reports only its own key press.
    onSkillUsed.mockClear();
    holdKeys(50, J_KEY);
    return onSkillUsed.mock.calls.length > 0;
  };

  gameData.unEqProp(ZavIrovPlace.SKILL1);
  expect(tryToUseSkill(), 'without the book').toBe(false);

  // Taking off the book has put it into the bag. A new player's bag is otherwise empty, so it is
  // the first item.
  gameData.eqProp(gameData.xBagItems()[0]!);
  // So low that the mana that recovers during the test isn't enough.
  m_manaBar.value = firstSkill.Mana - 10;
  expect(tryToUseSkill(), 'without mana').toBe(false);

  m_manaBar.value = 20;
  expect(tryToUseSkill(), 'with book and mana').toBe(true);
  // A successful use takes exactly the mana cost of the skill from the bar.
  expect(m_manaBar.value).toBe(20 - firstSkill.Mana);

  expect(tryToUseSkill(), 'during the cooldown').toBe(false);

  // The table gives the cooldown in seconds, but `runFor()` takes milliseconds.
  runFor(firstSkill.CD * 1000);
  expect(tryToUseSkill(), 'after the cooldown').toBe(true);
});

test('the guide points at the second skill when no book is equipped for the first one', () => {
  const { m_pointer: hand, m_skill2 } = startBattleWithEnemies().hud;

  gameData.unEqProp(ZavIrovPlace.SKILL1);
  // Gives the guide time to react to the missing book.
  runFor(500);

  expect(hand.visible).toBe(true);
  // The pointer and the skill button both belong to the HUD, so the button's bounds in its parent
  // can be compared with the pointer's position.
  expect(m_skill2.boundsInParent().contains(hand.x, hand.y)).toBe(true);
});

test('with low health, the guide suggests a potion only if the bag window shows it', () => {
  // Both texts warn that a fallen player loses the whole bag. The first one advises following the
  // arrow home, the second one opening the bag and taking a pill.
  const [goHome, usePotion] = ['倒下会丢光背包，跟着箭头回家', '倒下会丢光背包，打开它吃丹药'];
  const { hud } = startBattle();
  const hintForLowHp = () => {
    // Set again for each check, so that both hints are read at the same low health.
    hud.m_hpBar.value = 10;
    runFor(300);
    return hud.m_hint.text;
  };

  // The swords fill all slots of the bag window, so the potion has none.
  addSeveralToBag(BAG_SIZE, SWORD);
  addToBag(POTION);
  expect(hintForLowHp(), 'with a hidden potion').toBe(goHome);

  const [sword] = gameData.xBagItems();
  // With one sword less, the potion moves from the sixth place to the fifth, the last one that the
  // window shows.
  gameData.xDelBag(sword!);
  expect(hintForLowHp(), 'with a visible potion').toBe(usePotion);
});

/** Uses the skill whose swords spread out first and then fly off one by one. Returns the first sword. */
function throwSwordFan(layer: Component): SkillXXA {
  const [attack, level, cooldownS] = [1, 0, 0];
  // This event starts the skill directly, without its book, mana or key. The other parameters are
  // the smallest that do the job: an attack of 1, level 0 and no cooldown.
  EventBus.Send(EventNames.MVC_CREATE_SKILL, [SwordSkill.SwordFan, attack, level, cooldownS]);
  return layer.childrenOf(SkillXXA)[0]!;
}

test('a flying sword never jumps back on its way to the enemy', () => {
  const { layer, player, enemies } = startBattle();
  runFor(FIRST_WAVE_DELAY_MS);
  // All targets are to the right of the player, so a sword on its way to them should only move to
  // higher x positions.
  for (const enemy of enemies()) enemy.moveTo(player.x + 300, player.y);
  // The target has to outlive the earlier swords, or the observed one might lose it during the
  // flight.
  const lifeBar = makeTough(enemies()[0]!);

  const sword = throwSwordFan(layer);
  const drawnPositions: number[] = [];
  // The sword leaves its parent when its flight is over, which ends the loop.
  while (sword.parent) {
    drawnPositions.push(sword.drawnX);
    runFor(20);
  }

  // More than 30 samples at 20 ms each mean over 600 ms of flight. Otherwise the order below could
  // be right just because there was hardly anything to compare.
  expect(drawnPositions.length).toBeGreaterThan(30);
  // A sorted copy equals the original only if no position is smaller than the one before it.
  // Positions such as 10, 30, 20 would fail, while standing still is allowed.
  expect(drawnPositions).toEqual(drawnPositions.toSorted((a, b) => a - b));
  expect(lifeBar.value).toBeLessThan(lifeBar.max);
});

test('the player can collect the experience of enemies that die at the edge of the map', () => {
  const { layer, player, enemies } = startBattle();
  runFor(FIRST_WAVE_DELAY_MS + 100);
  const [firstEnemy, secondEnemy] = enemies();
  // The first enemy dies in the upper left corner, the second one 30 px below the lower right
  // corner, where the player can't go.
  firstEnemy!.moveTo(3, 20);
  secondEnemy!.moveTo(layer.width, layer.height + 30);
  killEnemy(firstEnemy!);
  killEnemy(secondEnemy!);
  runFor(500);

  // The player can't get closer to the corners of the map.
  const { side, top } = MAP_EDGE_MARGIN_PX;
  player.moveTo(side, top);
  runFor(50);
  // Only the first drop counts so far, since the second one lies at the opposite corner.
  expect(gameData.xPlayerExp).toBe(mushroom.Exp);

  // There is no margin at the bottom, so the player can stand at the full height of the map.
  player.moveTo(layer.width - side, layer.height);
  runFor(50);
  expect(gameData.xPlayerExp).toBe(2 * mushroom.Exp);
});

/** Starts the largest battle and waits until all of its enemies are alive at the same time. */
function startBattleWithAllEnemies(): void {
  // The player can't be killed and does no damage.
  gameData.eqProp(addToBag(ROBE, { Hp: 1e7, Mana: 1e7, Atk: -firstLevel.Atk }));
  const { enemies, hud } = startBattle(2);
  // The entry for the battle behind `door2`, which is the level passed above.
  const enemyTotal = xxMapEnemyTotals[2];
  const letWavesBeLarge = () => vi.spyOn(Math, 'random').mockReturnValue(0.99);
  letWavesBeLarge();
  // The waves arrive over 266 s of game time. As the player's attack adds up to 0, nobody dies in
  // the meantime and the enemies pile up to the full total.
  runFor(266_000);
  expect(enemies()).toHaveLength(enemyTotal);
  expect(hud.m_enemyNum.text).toBe(`${enemyTotal}`);
}

test('a step takes less than 4 ms with 200 enemies and all skills in use', () => {
  startBattleWithAllEnemies();

  for (const key of SKILL_KEYS) input.keyDown(key);
  // The skills need a while to fill the scene with swords. The keys stay down during the
  // measurement too, so it covers all of them in use.
  runFor(3000);
  expect(measureStepMs()).toBeLessThan(4);
  for (const key of SKILL_KEYS) input.keyUp(key);
});

// ---- At home

/** Selects an item in the bag, by default the first one in the list, and presses a button in the item's window. */
function clickBagItemButton(button: string, slot = 'list/ItemCellXX'): void {
  click('ZavIrovHomeWnd/bagBtn');
  // The slot can also be an equipment slot such as `eq1`, because the same window shows the worn
  // items.
  click(`BagXXWnd/bag/${slot}`);
  click(`BagXXItemWnd/${button}`);
}

test('a potion restores hit points up to the maximum, but other items restore nothing', () => {
  const { m_hpBar } = homeView().m_gameUI;
  // Only a tenth of the hit points is missing, so the potion has more to give than fits, and the
  // result has to stop at the maximum.
  const slightlyHurt = m_hpBar.max * 0.9;
  m_hpBar.value = slightlyHurt;

  // Here the item itself is the payload, not an array of arguments as in the other events.
  EventBus.Send(EventNames.MVC_URE_PROP, addToBag(SWORD));
  expect(m_hpBar.value).toBe(slightlyHurt);

  EventBus.Send(EventNames.MVC_URE_PROP, addToBag(POTION));
  expect(m_hpBar.value).toBe(m_hpBar.max);
});

test('mana recovers by itself up to the maximum', () => {
  const { m_manaBar } = homeView().m_gameUI;
  // Only 0.4 is missing, so a second of recovery would go past the maximum if nothing limited it.
  m_manaBar.value = m_manaBar.max - 0.4;

  runFor(1000);

  expect(m_manaBar.value).toBe(m_manaBar.max);
});

test('a mana potion can be used at home', () => {
  const { m_manaBar } = homeView().m_gameUI;
  addToBag(MANA_POTION);
  m_manaBar.value = 0;

  clickBagItemButton('useBtn');

  expect(m_manaBar.value).toBe(m_manaBar.max);
  // Using the potion also removes it from the bag.
  expect(gameData.BagItemNum).toBe(0);
});

describe('the shop', () => {
  /** The first item in the shop. */
  const woodenSword = sys_XianProp.getData(1000)!;

  function buyFirstItem(): void {
    click('ZavIrovHomeWnd/propBtn');
    click('PropMenuXXWnd/list/PropXXItem');
    click('PropBuyXXWnd/buyBtn');
    runFor(300);
  }

  test('a bought sword costs its price and gets a random attack between the limits in the table', () => {
    // The player has exactly the price, so the purchase must leave 0 coins.
    gameData.xCoin = woodenSword.Price;

    buyFirstItem();

    const boughtItem = gameData.xBagItems()[0]!;
    expect(gameData.xCoin).toBe(0);
    expect(boughtItem.Id).toBe(woodenSword.ID);
    expect(Number.isInteger(boughtItem.Atk)).toBe(true);
    // The lower limit can occur, but the upper one can't. With limits of 3 and 6, for example, the
    // attack would be 3, 4 or 5.
    expect(boughtItem.Atk).toBeGreaterThanOrEqual(woodenSword.AtkDown!);
    expect(boughtItem.Atk).toBeLessThan(woodenSword.AtkUp!);
  });

  test('a player who cannot pay for an item can watch a video for coins, and then buy it at once', () => {
    endVideosAtOnce();
    gameData.xCoin = 0;

    // Without coins, this click opens the offer of a video instead of buying anything.
    buyFirstItem();
    click('VideoCoinWnd/videoBtn');
    runFor(300);

    expect(gameData.xCoin).toBe(xxVideoCoins);
    // The video only pays coins. The player still has to confirm the purchase.
    expect(gameData.BagItemNum).toBe(0);

    // The purchase window has stayed open behind the offer, so the item needn't be selected again.
    click('PropBuyXXWnd/buyBtn');
    runFor(300);
    expect(gameData.BagItemNum).toBe(1);
    expect(isOpen('PropMenuXXWnd'), 'the shop stays open for the next purchase').toBe(true);
  });

  test('a player with a full bag is not offered a video for coins', () => {
    addSeveralToBag(BAG_SIZE, FULL_POTION);
    gameData.xCoin = 0;

    // Both coins and space are missing here. More coins wouldn't help, so the full bag has to take
    // precedence over the offer.
    buyFirstItem();

    expect(isOpen('VideoCoinWnd')).toBe(false);
    expect(gameData.BagItemNum).toBe(BAG_SIZE);
  });

  test('the last tab of the shop shows only potions', () => {
    const lastTab = 'tab6';
    click('ZavIrovHomeWnd/propBtn');
    click(`PropMenuXXWnd/${lastTab}`);

    const potions = sys_XianProp.getArr().filter(({ Type }) => Type === XianPropType.Potion);
    const { m_list } = WindowMgr.Instance.getOpenWindow(ZavIrovPropMenuWindow)!.view;
    // The list can contain rows other than items, so only the item rows are compared with the
    // table.
    const items = m_list.rows.filter((row) => row instanceof PropXXItem);
    const shownNames = items.map(({ m_nameTF }) => m_nameTF.text);
    expect(shownNames).toEqual(potions.map(({ Name }) => Name));
  });
});

test('selling an item pays a fifth of its price', () => {
  addToBag(SWORD, { Atk: 8 });
  // The two swords differ only in their attack, which shows below that the selected first one was
  // sold and this one kept.
  const keptSword = addToBag(SWORD, { Atk: 9 });

  clickBagItemButton('sellBtn');

  expect(gameData.xCoin).toBe(sys_XianProp.getData(SWORD)!.Price / 5);
  expect(gameData.xBagItems()).toEqual([keptSword]);
});

describe('attributes', () => {
  /** Reads the player's attributes in the window for training. */
  function readAttributes() {
    click('ZavIrovHomeWnd/abBtn');
    const { m_rSx0, m_rSx1, m_rSx2, m_rSx3 } = WindowMgr.Instance.getOpenWindow(ZavIrovLevelUpWindow)!.view;
    // The rows show attack, defence, hit points and mana in this order.
    const [atk = 0, def = 0, hp = 0, mana = 0] = [m_rSx0, m_rSx1, m_rSx2, m_rSx3].map(({ text }) =>
      Number(text),
    );
    // The window is closed again, so that the next reading opens it with current values.
    click('AttributeWnd/closeBtn');
    runFor(300);
    return { atk, def, hp, mana };
  }

  test('equipment adds its attributes to those of the player until it is taken off', () => {
    const { atk, def, hp, mana } = readAttributes();

    // Each item has another digit of the attack, so the sum shows which items count.
    for (const [i, id] of [SWORD, HAT, ROBE, SHOES, NECKLACE].entries()) {
      // The attacks are 1, 10, 100, 1000 and 10,000, which add up to 11,111. An item that didn't
      // count would leave a 0 at its digit.
      addToBag(id, { Atk: 10 ** i, Def: 1, Hp: 2, Mana: 3 });
      clickBagItemButton('eqBtn');
      click('BagXXWnd/closeBtn');
      runFor(300);
    }
    expect(readAttributes()).toEqual({
      atk: atk + 11_111,
      def: def + 5 * 1,
      hp: hp + 5 * 2,
      mana: mana + 5 * 3,
    });

    const swordSlot = 'eq1';
    // The sword was first in the loop and gave an attack of 1, so 11,110 remains without it.
    clickBagItemButton('unEqBtn', swordSlot);
    click('BagXXWnd/closeBtn');
    runFor(300);
    expect(gameData.xBagItems().map(({ Id }) => Id)).toEqual([SWORD]);
    expect(readAttributes()).toEqual({
      atk: atk + 11_110,
      def: def + 4 * 1,
      hp: hp + 4 * 2,
      mana: mana + 4 * 3,
    });
  });

  test('the player can spend an attribute point on hit points', () => {
    const attributesBefore = readAttributes();
    gameData.xAttribute = 1;

    click('ZavIrovHomeWnd/abBtn');
    // The buttons are numbered like the rows, from 0, so number 2 stands for hit points.
    click('AttributeWnd/aBtn2');
    click('AttributeWnd/closeBtn');

    expect(gameData.xAttribute).toBe(0);
    const hp = attributesBefore.hp + xxPointGains[ZavIrovAttrType.Hp];
    // Everything except the hit points must stay as it was.
    expect(readAttributes()).toEqual({ ...attributesBefore, hp });
  });
});

describe('at home', () => {
  const recommendedAction = () => nextHomeStep().kind;
  const LEAVE_HOME = 'out';

  test('the guide sends the player out only when there is nothing else to do', () => {
    // The place separates equipment from potions, books and other goods, which have higher places
    // or none that counts here.
    const equipment = sys_XianProp.getArr().filter(({ place }) => place <= ZavIrovPlace.JZ);
    const lowestPrice = Math.min(...equipment.map(({ Price }) => Price));
    expect(recommendedAction()).toBe(LEAVE_HOME);

    // One coin below the cheapest equipment is the highest amount that still doesn't lead to the
    // advice to buy.
    gameData.xCoin = lowestPrice - 1;
    addToBag(POTION);
    expect(recommendedAction(), 'with too few coins and a potion for the battle').toBe(LEAVE_HOME);

    gameData.xCoin = lowestPrice;
    expect(recommendedAction(), 'with enough coins for equipment').toBe('buy');

    // The coins stay from here on, so each new advice also shows its rank: selling comes before
    // buying, and wearing a better sword comes before selling.
    addToBag(TREASURE);
    expect(recommendedAction(), 'with something that is only worth money').toBe('sell');

    const sword = addToBag(SWORD, { Atk: 9 });
    expect(recommendedAction(), 'with a better sword').toBe('wear');

    gameData.eqProp(sword);
    addToBag(SWORD, { Atk: 8 });
    expect(recommendedAction(), 'with a worse sword').toBe('sell');

    // The things to sell are still in the bag, so training comes before selling.
    gameData.xAttribute = 1;
    expect(recommendedAction(), 'with an attribute point').toBe('train');
  });

  test('the guide suggests selling potions that fill more than half of the bag', () => {
    // For a bag of five, this is 2.5 rounded up, so three potions are still fine and the fourth
    // one is too many.
    const halfOfBag = Math.ceil(BAG_SIZE / 2);

    addSeveralToBag(halfOfBag, POTION);
    expect(recommendedAction()).toBe(LEAVE_HOME);

    addToBag(POTION);
    expect(recommendedAction()).toBe('sell');
  });

  test('the guide suggests buying a sword only if it is certainly better than the equipped one', () => {
    const [uncertainSword, betterSword] = [sys_XianProp.getData(1101)!, sys_XianProp.getData(1200)!];
    const wornSwordId = 1002;
    // A bought sword gets a random attack. The lowest one of the uncertain sword is no better than this.
    gameData.eqProp(addToBag(wornSwordId, { Atk: uncertainSword.AtkDown! }));
    // The player needs nothing else from the shop.
    for (const id of BEST_HAT_TO_RING) gameData.eqProp(addToBag(id));

    // The player can afford the uncertain sword, so the advice against it isn't due to a lack of
    // coins.
    gameData.xCoin = uncertainSword.Price;
    expect(recommendedAction()).toBe(LEAVE_HOME);

    gameData.xCoin = betterSword.Price;
    // Checks the suggested item as well, since the advice to buy alone could also mean another
    // one.
    expect(nextHomeStep()).toMatchObject({ kind: 'buy', itemToBuy: betterSword });
  });
});

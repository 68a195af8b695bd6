/*
 * Plays the HjmWorld game in tests, alone and for two players, on a clock that moves on only while
 * runFor or a helper that calls it runs. Tests change the save directly, send the events that
 * input, monsters and the bag would send, or click buttons by path, then let time pass and read
 * the views, the save or recorded events. The save is shared state, so it is cleared and the game
 * started anew before each test. Open views are looked up through WindowMgr when needed, because
 * reopening the world replaces them.
 */
import type { PointData } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldMapItem } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { driver, input, runFor, stage } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { closeGames, launch } from '#shell/launch/launch';
import { areasNamedLike, middleOf, overlap, pointBoxAt } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
import { shopWeapons } from '../../../src/games/hjmWorld/crafting.ts';
import { HalfScreenPage } from '../../../src/games/hjmWorld/duo/DuoHud.ts';
import { GameDbWnd } from '../../../src/games/hjmWorld/duo/GameDbWnd.ts';
import '../../../src/games/hjmWorld/launch.ts';
import { HjmWorldSoloWnd } from '../../../src/games/hjmWorld/solo/HjmWorldSoloWnd.ts';
import {
  MapItem,
  MapTool,
  Monster,
  Player,
  WayArrow,
  Map as WorldMap,
} from '../../../src/games/hjmWorld/ui/GameHjmWorld.gen.ts';
import { Blocks } from '../../../src/games/hjmWorld/world/Blocks.ts';
import { openWorldForTwo } from './hjmWorldHero.ts';

/**
 * Key codes for holdKeys and input. D walks to the right, S walks down, and J attacks for as long
 * as it is held.
 */
const [D, J, S] = [68, 74, 83];
const MURAMASA = 20001;
/**
 * The numbers serve both as the role in events and as the index in playersOn. With "as const" they
 * keep the types 0 and 1, which killPlayer requires.
 */
const [FIRST_PLAYER, SECOND_PLAYER] = [0, 1] as const;
/**
 * Names and ids are paired by position, so a new name needs its id at the same place in the list
 * below.
 */
const [TREE, SWORD, STONE_SWORD, COPPER_SWORD, BEST_BOW, MEAT, EARTH, COPPER] = [
  4, 10001, 10002, 10003, 10015, 100001, 1001, 1004,
];
/**
 * Time to let pass after an attack starts, before its damage is checked. The damage isn't sent at
 * once, which is why an item can still be changed in between.
 */
const ATTACK_MS = 250;
/** Damage of a new player without a weapon. */
const FIRST_ATK = 5;
/** Hit points of a new player. Each further level adds the same number. */
const FIRST_HP = 50;
/**
 * A player's x is the middle of their body, so the right edge is at x + 25.
 */
const PLAYER_WIDTH_PX = 50;
/** Position of the middle of the hut, where players start. */
const HUT = { x: 5040, y: 5040 };
/** An area without trees or other obstacles. */
const IN_FRONT_OF_HUT = { x: HUT.x, y: 5200 };
/**
 * Blocks lie on a grid of this size, and their positions are upper left corners. The first tree,
 * for example, is at column 54 and row 51: 54 * 96 = 5184 and 51 * 96 = 4896.
 */
const CELL_SIZE_PX = 96;
/** Upper left corner of the tree to the right of a new player. */
const FIRST_TREE = { x: 5184, y: 4896 };
/** Items and money are thrown to the ground in this time. */
const DROP_LANDING_MS = 300;
/**
 * The rows below are looked up while the module loads, before the first beforeEach, so the tables
 * must be filled by then.
 */
const { sys_HjmWorldTool, sys_HjmWorldMapItem } = TableMgr.inst;
const woodenSword = sys_HjmWorldTool.getData(SWORD)!;
const stoneSword = sys_HjmWorldTool.getData(STONE_SWORD)!;
/**
 * Monsters and bosses are rows of the map item table. This id equals that of the wooden sword, but
 * belongs to another table, so the two must not be mixed up.
 */
const weakestMonster = sys_HjmWorldMapItem.getData(10001)!;
const [firstBoss, lastBoss] = [sys_HjmWorldMapItem.getData(20001)!, sys_HjmWorldMapItem.getData(20003)!];

/**
 * The map is the first child of a game layer. The helpers below search only the map's children, so
 * positions they return are in map coordinates.
 */
const mapOf = (layer: Component) => layer.childAt(0, Component);
const playersOn = (layer: Component) => mapOf(layer).childrenOf(Player);
const monstersOn = (layer: Component) => mapOf(layer).childrenOf(Monster);
const dropsOn = (layer: Component) => mapOf(layer).childrenOf(MapTool);
/**
 * Compares corners exactly, so the position must be the upper left corner of a cell, not a point
 * somewhere inside the item.
 */
const countItemsAt = (layer: Component, { x, y }: PointData) =>
  mapOf(layer)
    .childrenOf(MapItem)
    .filter((item) => item.x === x && item.y === y).length;
/**
 * Finds a monster by the name shown above it. If several have the same name, the first one on the
 * map is returned.
 */
const monsterNamed = (layer: Component, { Name }: HjmWorldMapItem) =>
  monstersOn(layer).find(({ m_nameTF }) => m_nameTF.text === Name)!;

const distanceBetween = (a: PointData, b: PointData) => Math.hypot(a.x - b.x, a.y - b.y);

/** The first player kills a monster with one hit. */
function killMonster(monster: Monster): void {
  const area = monster.boundsInParent();
  // The damage equals the monster's full health, so one hit is enough whatever its level. The hit
  // goes to an area of the map, so the player doesn't have to stand nearby.
  EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [area, monster.m_hpBar.max, FIRST_PLAYER]);
  runFor(DROP_LANDING_MS);
}

/**
 * Kinds of loot that are left out default to nothing, because the event expects all five values in
 * this order.
 */
function dropLoot({ x, y }: PointData, loot: { items?: number[]; coins?: number; diamonds?: number }): void {
  const { items = [], coins = 0, diamonds = 0 } = loot;
  EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [x, y, items, coins, diamonds]);
}

function pickUpAllDrops(layer: Component): void {
  const [player] = playersOn(layer);
  for (const { x, y } of dropsOn(layer)) {
    // Moves the player to 45 pixels below the drop. The 50 ms after each move give the game time
    // to notice the contact before the player jumps to the next drop. Only the first player
    // collects.
    player!.moveTo(x, y + 45);
    runFor(50);
  }
}
/** Sends the same event as a click in the bag. */
const clickInBag = (id: number, role?: number) =>
  EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [sys_HjmWorldTool.getData(id)!, role]);
/**
 * What happens depends on the item in the hand: a weapon attacks, meat is eaten and a block is
 * placed. The role is left out in single player games.
 */
const useHeldItem = (role?: number) => EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, [false, role]);

beforeEach(() => {
  // The order matters: windows of the previous test are closed before the save is cleared, and the
  // game starts last, so that it begins with the empty save.
  closeGames();
  GameData.inst.clearData();
  // Boosts aren't saved, so resetting the save doesn't end them.
  GameData.inst.hjmDbAtkTime = 0;
  GameData.inst.hjmDbHpTime = 0;
  GameData.inst.hjmDbDbHpTime = [0, 0];
  startGame('HjmWorld', content);
});

/** Returns a list that receives the damage of each later attack by a player. */
function recordDamages(): unknown[] {
  const damages: unknown[] = [];
  // The list itself is passed as the owner of the listener. The role is ignored, so with two
  // players the attacks of both end up in the same list.
  EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, damages, (_area, damage) => damages.push(damage));
  return damages;
}

test('launching the game in an unknown mode opens no window', () => {
  const unknownMode = 2;
  // The game that beforeEach has started would otherwise still be in the list of open windows.
  closeGames();

  launch('HjmWorld', unknownMode);
  // Gives a window that opens with a delay enough time to appear, so that the empty list means
  // something.
  runFor(3100);

  expect(driver.windows()).toEqual([]);
});

describe('single player', () => {
  // Looks the window up on each call, since reopenWorld replaces it. A view that was stored before
  // reopening belongs to the closed window.
  const soloView = () => WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  // Builds the world again from the data in GameData. Changes that lived only in the old window
  // are gone afterwards, which is what the tests about reopening rely on.
  const reopenWorld = () => {
    WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
    WindowMgr.Instance.openWindow(HjmWorldSoloWnd);
    runFor(100);
  };
  // With one player, the event carries only the damage. With two players, the role comes first, as
  // in killPlayer.
  const attackPlayer = (damage: number) => EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [damage]);
  /** Until then, hints and arrows only lead the player to a tree. */
  const gainFirstExperience = () => {
    // One point is below the 10 that level 2 costs, so level and health stay the same.
    GameData.inst.HjmRoleExp = 1;
  };
  /** Gives the player an item, and puts it in their hand. */
  const takeInHand = (id: number) => {
    // The item has to be in the bag before the click, because using it up later takes it from
    // there.
    GameData.inst.addHjmwBagItem(id, 1);
    clickInBag(id);
  };
  /** Fells the tree beside the hut from a distance, so that the player doesn't pick up its items yet. */
  const fellFirstTree = () => {
    // From here, the player's right edge is at 5050 + 25 = 5075, which leaves 109 pixels to the
    // tree at 5184. The sword reaches that far, but the items stay out of reach.
    playersOn(soloView().m_game)[0]!.moveTo(5050, 5000);
    holdKeys(4 * ATTACK_MS, J);
    runFor(DROP_LANDING_MS);
  };

  test('a tree stops the player', () => {
    const [player] = playersOn(soloView().m_game);

    holdKeys(500, D);

    // Measures from the player's right edge to the tree's left edge. A negative value would mean
    // that the player is inside the tree. At the start, the gap is 5184 - 5065 = 119 pixels, so a
    // result below 5 also proves that the player has walked up to the tree.
    const distanceToTree = FIRST_TREE.x - (player!.x + PLAYER_WIDTH_PX / 2);
    expect(distanceToTree).toBeGreaterThanOrEqual(0);
    expect(distanceToTree).toBeLessThan(5);
  });

  /** Lets the player place a tree in the hut. Returns the tree's upper left corner. */
  const placeTreeInHut = (): PointData => {
    takeInHand(TREE);
    // The expected cell is computed from the hut, so the player has to stand there, wherever an
    // earlier step has left them.
    playersOn(soloView().m_game)[0]!.moveTo(HUT.x, HUT.y);
    useHeldItem();
    runFor(100);
    // The tree fills the cell that is one to the right of the player's feet, and one higher.
    const startOfCellAt = (position: number) => Math.floor(position / CELL_SIZE_PX) * CELL_SIZE_PX;
    // For the hut at 5040, this gives floor(5136 / 96) * 96 = 5088 for x and floor(4944 / 96) * 96
    // = 4896 for y. That is the cell directly to the left of the first tree.
    return { x: startOfCellAt(HUT.x + CELL_SIZE_PX), y: startOfCellAt(HUT.y - CELL_SIZE_PX) };
  };

  test('felled trees stay away and placed trees stay there when the world is reopened', () => {
    fellFirstTree();
    const placedTree = placeTreeInHut();
    const countTrees = () => {
      const { m_game } = soloView();
      return { felled: countItemsAt(m_game, FIRST_TREE), placed: countItemsAt(m_game, placedTree) };
    };
    // The state is checked before reopening too. Otherwise a tree that was never felled or placed
    // could not be told apart from one that was lost while reopening.
    expect(countTrees()).toEqual({ felled: 0, placed: 1 });

    reopenWorld();

    expect(countTrees()).toEqual({ felled: 0, placed: 1 });
    // The placed tree was the last change to the map, so it is the last saved entry. It is stored
    // with its id and the corner of its cell.
    const savedBlock = GameData.inst.HjmwMapItem.at(-1);
    expect(savedBlock).toEqual({ id: TREE, ...placedTree });
  });

  test('the hand is empty after the player has placed the last block', () => {
    takeInHand(TREE);

    useHeldItem();
    // There is nothing left to place.
    useHeldItem();

    // The second use must neither take the count below zero nor keep the used-up block selected.
    // An id of 0 stands for an empty hand.
    expect(GameData.inst.getHjmwBagItemNum(TREE)).toBe(0);
    expect(GameData.inst.HjmwHandItemId).toBe(0);
  });

  test('no plants grow in the hut, on roads or in ponds', () => {
    const map = soloView().m_game.childAt(0, WorldMap);
    const bareAreas = areasNamedLike(map.m_bare, 'bare');
    // Blocks placed by players are left out, because players may build on bare ground, as
    // placeTreeInHut does.
    const plants = map.getScript(Blocks)!.allBlocks.filter(({ isPlacedByPlayer }) => !isPlacedByPlayer);
    // Without plants, the check below would pass without testing anything.
    expect(plants.length).toBeGreaterThan(300);

    const misplacedPlants = plants.filter((plant) => bareAreas.some((area) => overlap(area, plant)));
    expect(misplacedPlants).toEqual([]);
  });

  test("selecting another item during an attack does not change the attack's damage", () => {
    const damages = recordDamages();
    clickInBag(STONE_SWORD);

    useHeldItem();
    // The attack has started but its damage hasn't been sent yet. The damage must come from the
    // sword that was in the hand at the start, not from the meat.
    clickInBag(MEAT);
    runFor(ATTACK_MS);

    expect(damages).toEqual([FIRST_ATK + stoneSword.Atk]);
  });

  test('the damage boost doubles the damage of an attack', () => {
    const damages = recordDamages();
    GameData.inst.hjmDbAtkTime = 10;
    // The boost is written directly into the save, so the running game gets a second to take it
    // up.
    runFor(1000);

    useHeldItem();
    runFor(ATTACK_MS);

    // The boost doubles the sum of the player's own damage and the weapon's, not only the weapon's
    // share. A new player already holds the wooden sword.
    expect(damages).toEqual([2 * (FIRST_ATK + woodenSword.Atk)]);
  });

  test('the monster nearest to the hut bites a new player only twice before it dies', () => {
    const { m_game } = soloView();
    const [player] = playersOn(m_game);
    // The nearest monster is chosen by its distance to the hut, before either of them is moved to
    // the free area where no tree can get between them.
    const monster = findNearest(monstersOn(m_game), ({ position }) => position, HUT)!;
    const hits = recordDamages();
    const onBite = vi.fn();
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, null, onBite);
    player!.moveTo(IN_FRONT_OF_HUT.x, IN_FRONT_OF_HUT.y);
    monster.moveTo(IN_FRONT_OF_HUT.x + 200, IN_FRONT_OF_HUT.y);

    // Waits for the first bite, then attacks until the monster is dead.
    while (onBite.mock.calls.length === 0) runFor(20);
    // The key stays down until the monster is gone, so the player attacks as fast as the game
    // allows. The short steps of 20 ms end the attack soon after the death.
    input.keyDown(J);
    while (!monster.disposed) runFor(20);
    input.keyUp(J);

    expect(onBite).toHaveBeenCalledTimes(2);
    // The weakest monsters live near the hut.
    const hitsToKillWeakest = Math.ceil(weakestMonster.Hp! / (FIRST_ATK + woodenSword.Atk));
    // The last hit may do more damage than is needed, so the number is rounded up. A monster with
    // 30 hit points, for example, would take three hits of 12.
    expect(hits).toHaveLength(hitsToKillWeakest);
  });

  test('a dead boss gives the player money, food and experience', () => {
    const { m_game } = soloView();
    const boss = monsterNamed(m_game, firstBoss);
    boss.moveTo(IN_FRONT_OF_HUT.x, IN_FRONT_OF_HUT.y);

    killMonster(boss);
    pickUpAllDrops(m_game);

    const { HjmwCoin: coins, HjmwDiamond: diamonds } = GameData.inst;
    const meat = GameData.inst.getHjmwBagItemNum(MEAT);
    const droppedMeat = 4;
    expect({ coins, diamonds, meat }).toEqual({ coins: firstBoss.Coin, diamonds: 5, meat: droppedMeat });

    const expForLevel2 = 10;
    const { HjmRoleLevel: level, HjmRoleExp: exp } = GameData.inst;
    // Experience beyond the cost of a level is kept. The next level costs 25, so this expectation
    // holds only while the boss gives at least 10 and fewer than 35 points.
    expect({ level, exp }).toEqual({ level: 2, exp: firstBoss.Exp! - expForLevel2 });
  });

  test('meat restores hit points', () => {
    const { m_hpBar } = soloView().m_gameUI;
    const meat = sys_HjmWorldTool.getData(MEAT)!;
    // At level 3, the player has more hit points than the meat restores.
    GameData.inst.HjmRoleExp += 40;
    GameData.inst.addHjmwBagItem(MEAT, 1);
    // Comes after the level-up, which would restore full health. With 3 * 50 = 150 hit points, the
    // damage is 140 and leaves 10.
    attackPlayer(m_hpBar.max - 10);

    clickInBag(MEAT);
    useHeldItem();

    // No time has passed since the attack, so slow recovery can't add to the value.
    expect(m_hpBar.value).toBe(10 + meat.Hp);
  });

  /** Returns the hint with ordinary spaces, and whether a hand points at a button. */
  const currentHint = () => {
    // The hint isn't updated at once when the save changes, so a second passes first.
    runFor(1000);
    const { m_hint, m_hand } = soloView().m_gameUI;
    return { text: m_hint.text.replaceAll('\u00a0', ' '), hasHand: m_hand.visible };
  };

  test('the hints lead a new player from the first tree to a stone sword', () => {
    const { inst } = GameData;
    const price = stoneSword.MaterialCoin!;
    expect(currentHint()).toEqual({ text: '按住攻击键，砍倒旁边的树', hasHand: true });

    const farFromTrees = { x: HUT.x, y: 5336 };
    // Far from the trees, the hint can't refer to a tree beside the player, so the text changes
    // and the hand disappears.
    playersOn(soloView().m_game)[0]!.moveTo(farFromTrees.x, farFromTrees.y);
    expect(currentHint()).toEqual({ text: '走到树旁，按住攻击键', hasHand: false });

    gainFirstExperience();
    const missingForSword = `铜锭 0/10　泥土 0/10　金币 0/${price}`;
    expect(currentHint()).toEqual({ text: `石剑还差：${missingForSword}`, hasHand: true });

    inst.HjmwCoin = price;
    inst.addHjmwBagItem(EARTH, 10);
    // Materials that the player has enough of disappear from the hint, so only the copper is left.
    expect(currentHint()).toEqual({ text: '石剑还差：铜锭 0/10', hasHand: true });

    inst.addHjmwBagItem(COPPER, 10);
    expect(currentHint()).toEqual({ text: '材料够了，去工作台合成石剑', hasHand: true });

    click('HjmWorldSoloWnd/btnGzt');
    click('HjmwCraftWindow/hcBtn');
    click('HjmwCraftWindow/closeBtn');
    // Crafting only puts the sword into the bag. The player still has to take it in hand.
    expect(currentHint()).toEqual({ text: '点背包里的石剑，拿在手上', hasHand: true });
  });

  test('a player with a better weapon is told to craft a copper sword first to get an iron sword', () => {
    const copperSword = sys_HjmWorldTool.getData(COPPER_SWORD)!;
    const missingForCopperSword = `铜锭 0/20　泥土 0/20　金币 0/${copperSword.MaterialCoin}`;
    gainFirstExperience();

    // After the stone sword, players craft the copper sword.
    takeInHand(STONE_SWORD);
    expect(currentHint()).toEqual({ text: `铜剑还差：${missingForCopperSword}`, hasHand: false });

    const betterWeaponFromShop = MURAMASA;
    // With this weapon, the copper sword is no longer the goal itself. The hint now names the iron
    // sword, but still lists the materials for the copper sword, which has to be made first.
    takeInHand(betterWeaponFromShop);
    expect(currentHint()).toEqual({ text: `想要铁剑，先做铜剑：${missingForCopperSword}`, hasHand: false });
  });

  test('after felling the first tree, a hint tells the player to pick up the items', () => {
    const { m_game, m_gameUI } = soloView();

    fellFirstTree();
    // Read directly instead of after another second, since fellFirstTree has already let the time
    // pass in which the items land.
    expect(m_gameUI.m_hint.text).toBe('走过去捡起来');

    pickUpAllDrops(m_game);
    runFor(300);
    expect(GameData.inst.HjmwCoin).toBeGreaterThan(0);
    // The next hint is about the stone sword.
    expect(m_gameUI.m_hint.text).toMatch(/^石剑还差/);
  });

  test('the bag scrolls to the recommended weapon', () => {
    const { m_bagList } = soloView().m_gameUI;
    // These fill the visible part of the list, so the row of the bow starts outside it.
    const weaponsThatFillTheBag = shopWeapons().slice(0, 12);
    for (const { ID } of weaponsThatFillTheBag) GameData.inst.addHjmwBagItem(ID, 1);

    // This is the best weapon, so the player should take it in hand.
    GameData.inst.addHjmwBagItem(BEST_BOW, 1);
    runFor(1000);

    const bowIndex = GameData.inst.HjmwBagItems.findIndex(({ id }) => id === BEST_BOW);
    // Rows and saved bag items have the same order, so the index fits both. The middle is measured
    // in the coordinates of the list, where 0 to its width is the visible part. This bag scrolls
    // sideways.
    const { x: middleOfRow } = m_bagList.rowAt(bowIndex)!.middleIn(m_bagList);
    expect(middleOfRow).toBeGreaterThan(0);
    expect(middleOfRow).toBeLessThan(m_bagList.width);
  });

  test("items that are dropped together don't overlap", () => {
    const { m_game } = soloView();
    const ITEM_SIZE_PX = 49;

    dropLoot({ x: 2000, y: 2000 }, { items: [TREE, TREE, TREE] });
    runFor(DROP_LANDING_MS);

    const [first, second, third] = dropsOn(m_game);
    // Compares each of the three possible pairs, so the smallest distance covers them all.
    const distances = [
      distanceBetween(first!, second!),
      distanceBetween(second!, third!),
      distanceBetween(third!, first!),
    ];
    expect(Math.min(...distances)).toBeGreaterThan(ITEM_SIZE_PX);
  });

  /** Piles show how much money they contain. A single coin or diamond shows no number. */
  const isPile = ({ text }: MapTool) => Boolean(text);
  // A pile labelled 12 counts as 12, and a coin without a number as 1. That way, the totals don't
  // depend on how the money has merged.
  const amountOf = (money: MapTool) => (isPile(money) ? Number(money.text) : 1);
  const totalOf = (drops: readonly MapTool[], kind: 'coin' | 'diamond') =>
    drops
      .filter(({ m_c1 }) => m_c1.selectedPage === kind)
      .reduce((total, money) => total + amountOf(money), 0);

  test('money that drops around a tree merges into piles, but only where the player can reach them', () => {
    const { m_game } = soloView();
    const tree = { ...FIRST_TREE, width: CELL_SIZE_PX, height: CELL_SIZE_PX };
    const dropCount = 30;

    // Throws 30 coins and 30 diamonds from the middle of the tree, one of each at a time, so that
    // each drop has to merge with money that is already there.
    for (let i = 0; i < dropCount; i++) dropLoot(middleOf(tree), { coins: 1, diamonds: 1 });
    runFor(DROP_LANDING_MS);

    const drops = dropsOn(m_game);
    // At most 14 drops may be left of 60 pieces of money. The totals below make sure that merging
    // loses nothing.
    expect(drops.length).toBeLessThan(dropCount / 2);
    expect(totalOf(drops, 'coin')).toBe(dropCount);
    expect(totalOf(drops, 'diamond')).toBe(dropCount);

    const dropsInTree = drops.filter((drop) => overlap(tree, pointBoxAt(drop)));
    // Single pieces may land in the tree, but piles may not, since the player could not walk to
    // them.
    expect(dropsInTree.filter(isPile)).toEqual([]);
  });

  test("an arrow points to ore only if the player's weapon is strong enough", () => {
    const [arrow] = mapOf(soloView().m_game).childrenOf(WayArrow);
    const [tooWeakSword, strongSword] = [SWORD, STONE_SWORD];
    // Players without experience are sent to a tree instead.
    gainFirstExperience();

    takeInHand(tooWeakSword);
    // The arrow is updated with a delay, so time has to pass after changing the weapon.
    runFor(600);
    expect(arrow!.visible).toBe(false);

    takeInHand(strongSword);
    runFor(600);
    expect(arrow!.visible).toBe(true);
  });

  test('enough experience for two levels raises the player by two levels and restores full health', () => {
    const { m_hpBar, m_levelBar } = soloView().m_gameUI;
    const [expForLevel2, expForLevel3, remainder] = [10, 25, 5];
    // The player is hurt first. Otherwise the health at the end would not show that the level-up
    // heals.
    attackPlayer(20);

    // Adds 10 + 25 + 5 = 40 points at once. No time passes before the checks, so both level-ups
    // have to happen during this assignment.
    GameData.inst.HjmRoleExp += expForLevel2 + expForLevel3 + remainder;

    const { HjmRoleLevel: level, HjmRoleExp: exp } = GameData.inst;
    expect({ level, exp }).toEqual({ level: 3, exp: remainder });
    expect(m_levelBar.text).toBe('Lv.3');
    expect(m_hpBar.value).toBe(3 * FIRST_HP);
  });

  test('the player recovers five hit points within five seconds', () => {
    const { m_hpBar } = soloView().m_gameUI;
    // Leaves 30 of 50 hit points, so the recovery of five points can't be cut off at full health.
    attackPlayer(20);
    const hpAfterAttack = m_hpBar.value;

    runFor(5000);

    expect(m_hpBar.value).toBe(hpAfterAttack + 5);
  });

  test('a dead player cannot move, but can revive in the hut', () => {
    const { m_game, m_gameUI } = soloView();
    const [player] = playersOn(m_game);
    player!.moveTo(2000, 2000);
    // More damage than a new player has hit points, so the player is surely dead.
    attackPlayer(FIRST_HP + 10);

    holdKeys(100, D);
    expect(player!.x).toBe(2000);

    click('HjmwResultWindow/homeBtn');
    expect({ x: player!.x, y: player!.y }).toEqual(HUT);
    expect(m_gameUI.m_hpBar.value).toBe(FIRST_HP);
  });

  test('the player can walk out of a block placed at their own position', () => {
    const { m_game } = soloView();
    const [player] = playersOn(m_game);
    takeInHand(TREE);
    // There is no cell in front of a player at the edge of the map, so the block is placed in their own cell.
    player!.moveTo(mapOf(m_game).width - PLAYER_WIDTH_PX / 2, 5000);
    useHeldItem();
    // Makes sure that the block was really placed. Without it, walking away would prove nothing.
    expect(GameData.inst.getHjmwBagItemNum(TREE)).toBe(0);

    holdKeys(500, S);

    // The player starts in the row of cells from 4992 to 5088. Beyond 5096, their feet have left
    // the block.
    expect(player!.y).toBeGreaterThan(5000 + CELL_SIZE_PX);
  });

  test('sprinting is more than 2.5 times as fast as walking', () => {
    const [player] = playersOn(soloView().m_game);
    const startOfFreeRoad = { x: 4770, y: 5330 };
    const durationMs = 500;
    player!.moveTo(startOfFreeRoad.x, startOfFreeRoad.y);
    holdKeys(durationMs, D);
    const walkedPx = player!.x - startOfFreeRoad.x;
    // Both runs start at the same place and last equally long, so the distances can be compared
    // directly.
    player!.moveTo(startOfFreeRoad.x, startOfFreeRoad.y);

    // After one click, the player sprints in the same direction without any key.
    const sprintButton = 'HjmWorldSoloWnd/gameUI/btnGun';
    click(sprintButton);
    runFor(durationMs);

    const sprintedPx = player!.x - startOfFreeRoad.x;
    expect(sprintedPx).toBeGreaterThan(2.5 * walkedPx);
  });

  test('the health boost continues when the player reopens the game', () => {
    GameData.inst.hjmDbHpTime = 3;

    reopenWorld();
    const { m_hpBar } = soloView().m_gameUI;
    // Health is doubled and full as soon as the world opens: 2 * 50 = 100.
    expect(m_hpBar.value).toBe(2 * FIRST_HP);

    // The boost time is counted in seconds, so a boost of 3 is over after 3100 ms and the maximum
    // drops back to 50.
    runFor(3100);
    expect(m_hpBar.max).toBe(FIRST_HP);
  });
});

describe('two players', () => {
  const duoView = () => WindowMgr.Instance.getOpenWindow(GameDbWnd)!.view;
  // Runs after the beforeEach at the top, so the world for two also starts with a cleared save.
  beforeEach(() => {
    openWorldForTwo();
    // Players with a coin need no hint about picking things up.
    GameData.inst.HjmwDbCoin = 1;
  });

  const killPlayer = (role: 0 | 1) =>
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [role, FIRST_HP + 10]);
  /** While the warehouse is open, a click in the bag puts the items into it. */
  const putFirstPlayersItemsIntoWarehouse = (itemId: number) => {
    const { m_bagList } = duoView().m_gameUI1;
    // The rows of the list have the same order as the items in the bag. The item must be in the
    // bag, because otherwise there is no row to click.
    const row = GameData.inst.getHjmwDbBagItems(FIRST_PLAYER).findIndex(({ id }) => id === itemId);
    m_bagList.onClickRow!(m_bagList.rowAt(row)!, row);
  };

  test('the maps of both players show the same world', () => {
    const { m_game1, m_game2 } = duoView();
    const tree = { x: 5376, y: 4896 };
    const treeCounts = () => [m_game1, m_game2].map((layer) => countItemsAt(layer, tree));
    // Copies only plain values. The two maps contain different objects, so the objects themselves
    // could not be compared.
    const charactersOn = (layer: Component) => ({
      players: playersOn(layer).map(({ x, y, m_roleIndex }) => ({ x, y, role: m_roleIndex.selectedIndex })),
      monsters: monstersOn(layer).map(({ x, y, m_hpBar }) => ({ x, y, hp: m_hpBar.value })),
    });

    const walkToTreeMs = 1000;
    holdKeys(walkToTreeMs, D);
    // Makes sure that the tree is there on both maps before it is felled.
    expect(treeCounts()).toEqual([1, 1]);

    // Weapons attack automatically, so the player fells the tree.
    runFor(3000);
    expect(treeCounts()).toEqual([0, 0]);
    expect(charactersOn(m_game2)).toEqual(charactersOn(m_game1));
  });

  test('when one player reaches a new level, the other one is revived', () => {
    const { m_gameUI1, m_gameUI2 } = duoView();
    const openPages = () => [m_gameUI1, m_gameUI2].map(({ m_winType }) => m_winType.selectedIndex);
    killPlayer(SECOND_PLAYER);
    expect(openPages()).toEqual([HalfScreenPage.Play, HalfScreenPage.Relife]);

    // Exactly the cost of level 2. The second player gains no level, so they are revived with the
    // 50 hit points of level 1.
    GameData.inst.setHjmDbRoleExp(FIRST_PLAYER, 10);
    runFor(50);

    expect(openPages()).toEqual([HalfScreenPage.Play, HalfScreenPage.Play]);
    expect(m_gameUI2.m_hpBar.value).toBe(FIRST_HP);
  });

  test('if a player gains several levels at once, they all cost the same experience', () => {
    const expForLevel2 = 10;

    // Each of the levels costs 10 here, so 30 points lead from level 1 to level 4 and leave none.
    // In single player games, level 3 costs 25.
    GameData.inst.setHjmDbRoleExp(FIRST_PLAYER, 3 * expForLevel2);
    runFor(50);

    const level = GameData.inst.getHjmDbRoleLevel(FIRST_PLAYER);
    const remainingExp = GameData.inst.getHjmDbRoleExp(FIRST_PLAYER);
    expect({ level, remainingExp }).toEqual({ level: 4, remainingExp: 0 });
    // The new levels also raise the player's health.
    expect(duoView().m_gameUI1.m_hpBar.value).toBe(4 * FIRST_HP);
  });

  test('a video revives only the player who watched it, in the same place', () => {
    const { m_game1, m_gameUI1, m_gameUI2 } = duoView();
    const secondPlayer = playersOn(m_game1)[SECOND_PLAYER]!;
    const placeOfDeath = { x: 5300, y: 5300 };
    secondPlayer.moveTo(placeOfDeath.x, placeOfDeath.y);
    // Both players die, so that the test can tell a revival of one from a revival of both.
    for (const role of [FIRST_PLAYER, SECOND_PLAYER]) killPlayer(role);

    click('GameDbWnd/gameUI2/reLifeWnd/videoBtn');

    // Damage can take the health below zero, so this doesn't expect exactly 0.
    expect(m_gameUI1.m_hpBar.value).toBeLessThanOrEqual(0);
    expect(m_gameUI2.m_hpBar.value).toBe(FIRST_HP);
    expect({ x: secondPlayer.x, y: secondPlayer.y }).toEqual(placeOfDeath);

    // Only the revived player can attack again.
    const attacks = recordDamages();
    // Both players try to attack, but only one attack may arrive.
    for (const role of [FIRST_PLAYER, SECOND_PLAYER]) useHeldItem(role);
    runFor(ATTACK_MS);
    expect(attacks).toHaveLength(1);
  });

  test('the health boost of one player changes neither their damage nor the other player', () => {
    const { m_gameUI1, m_gameUI2 } = duoView();
    const damages = recordDamages();

    click('GameDbWnd/gameUI2/dbHpBtn');
    runFor(1000);
    useHeldItem(SECOND_PLAYER);
    runFor(ATTACK_MS);

    expect(m_gameUI1.m_hpBar.max).toBe(FIRST_HP);
    expect(m_gameUI2.m_hpBar.max).toBe(2 * FIRST_HP);
    // Only the last damage counts, since the list may contain attacks from the second before. It
    // must not be doubled like the health.
    expect(damages.at(-1)).toBe(FIRST_ATK + woodenSword.Atk);
  });

  test('a player can place a tree with the button in their half of the screen', () => {
    GameData.inst.addHjmwDbBagItem(SECOND_PLAYER, TREE, 1);
    clickInBag(TREE, SECOND_PLAYER);

    click('GameDbWnd/gameUI2/toolBtn');

    // The tree leaves the bag only when it is placed, so an empty count shows that the button has
    // worked.
    expect(GameData.inst.getHjmwDbBagItemNum(SECOND_PLAYER, TREE)).toBe(0);
  });

  test("a monster at a player's position is drawn beside the player in this player's half of the screen", () => {
    const { m_game1: firstHalf, m_game2: secondHalf } = duoView();
    const [firstPlayer, secondPlayer] = playersOn(firstHalf);
    const monster = monstersOn(firstHalf)[0]!;
    // Players and monsters live on the map of the first half. The second half shows copies of them.
    const copyOfMonster = monstersOn(secondHalf)[0]!;
    const minDistance = PLAYER_WIDTH_PX / 2;

    monster.moveTo(firstPlayer!.x, firstPlayer!.y);
    runFor(500);
    // The monster's drawing is shifted, so that it doesn't hide the player. For the second half,
    // the shift has to be read from the copy, because each half has its own offset.
    expect(Math.abs(monster.drawOffsetX)).toBeGreaterThan(minDistance);

    monster.moveTo(secondPlayer!.x, secondPlayer!.y);
    runFor(500);
    expect(Math.abs(copyOfMonster.drawOffsetX)).toBeGreaterThan(minDistance);
  });

  test("in the second player's half of the screen, monsters that are drawn lower are in front", () => {
    const { m_game1: firstHalf, m_game2: secondHalf } = duoView();
    const secondPlayer = playersOn(firstHalf)[SECOND_PLAYER]!;

    // Three monsters at the player's position would hide each other, so the game draws each one lower than the last.
    for (const monster of monstersOn(firstHalf).slice(0, 3)) monster.position.copyFrom(secondPlayer.position);
    runFor(1000);

    const copiesOfMonsters = monstersOn(secondHalf).slice(0, 3);
    // Sorts a separate array from slice, so the order of the children on the map stays the same.
    const [highest, middle, lowest] = copiesOfMonsters.sort((a, b) => a.drawnY - b.drawnY);
    expect(middle!.zIndex).toBeGreaterThan(highest!.zIndex);
    expect(lowest!.zIndex).toBeGreaterThan(middle!.zIndex);
  });

  test("the buttons at the top don't cover the name of a boss", () => {
    const { m_game1, m_gameUI1 } = duoView();
    const [player] = playersOn(m_game1);
    const boss = monsterNamed(m_game1, lastBoss);

    boss.moveTo(player!.x, player!.y);
    runFor(500);

    const { m_btnShop: button } = m_gameUI1;
    // The button and the name are in different containers, so both are converted to stage
    // coordinates. There, y grows downwards, and a larger value means further down.
    const buttonBottom = button.convertPointTo(stage, { x: 0, y: button.height }).y;
    const nameTop = boss.m_nameTF.convertPointTo(stage, { x: 0, y: 0 }).y;
    expect(nameTop).toBeGreaterThan(buttonBottom);
  });

  test('opening the workbench, the shop or the warehouse shows an ad', () => {
    // The replacement does nothing, so no real ad is requested while the calls are counted.
    const showNative = vi.spyOn(PlatMgr.AdSdk, 'showNative').mockImplementation(() => {});

    for (const { button, panel } of [
      { button: 'btnGzt', panel: 'workWnd' },
      { button: 'btnShop', panel: 'shopWnd' },
      { button: 'ckBtn', panel: 'WarehouseWnd' },
    ]) {
      click(`GameDbWnd/gameUI2/${button}`);
      // Each panel is closed before the next one is opened. Closing must not show another ad,
      // since exactly three calls are expected.
      click(`GameDbWnd/gameUI2/${panel}/closeBtn`);
    }

    expect(showNative.mock.calls).toEqual(Array(3).fill([NativeAdType.Other]));
  });

  test('a player can hand items over to the other one through the warehouse', () => {
    const { m_list: warehouseList } = duoView().m_gameUI2.m_WarehouseWnd;
    GameData.inst.addHjmwDbBagItem(FIRST_PLAYER, EARTH, 7);
    click('GameDbWnd/gameUI1/ckBtn');

    putFirstPlayersItemsIntoWarehouse(EARTH);
    // One click moves the whole stack of seven, not a single item.
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([{ id: EARTH, num: 7 }]);

    // Calls the handler of the second player's list directly, so their warehouse panel doesn't
    // have to be opened first.
    const takeFirstItem = () => warehouseList.onClickRow!(warehouseList.rowAt(0)!, 0);
    takeFirstItem();
    expect(GameData.inst.getHjmwDbBagItemNum(SECOND_PLAYER, EARTH)).toBe(7);
  });

  test('the weapon in the hand cannot be put into the warehouse', () => {
    click('GameDbWnd/gameUI1/ckBtn');

    putFirstPlayersItemsIntoWarehouse(SWORD);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([]);

    // If the player has two of them, one stays in the hand.
    GameData.inst.addHjmwDbBagItem(FIRST_PLAYER, SWORD, 1);
    putFirstPlayersItemsIntoWarehouse(SWORD);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([{ id: SWORD, num: 1 }]);
    expect(GameData.inst.getHjmwDbBagItemNum(FIRST_PLAYER, SWORD)).toBe(1);
  });

  test('a hint sends a player with empty hands to the weapon in the bag or in the warehouse', () => {
    const currentHint = () => {
      runFor(300);
      const hasHand = driver.find('GameDbWnd/gameUI1/hand') !== null;
      return { text: duoView().m_gameUI1.m_hint.text, hasHand };
    };
    const emptyHand = 0;
    GameData.inst.setHjmwDbHandItemId(FIRST_PLAYER, emptyHand);
    expect(currentHint()).toEqual({ text: '点背包里的木剑，拿在手上', hasHand: true });

    // The open warehouse covers the bag.
    click('GameDbWnd/gameUI1/ckBtn');
    expect(currentHint().hasHand).toBe(false);

    // This works only because the hand is empty. A sword in the hand would stay in the bag.
    putFirstPlayersItemsIntoWarehouse(SWORD);
    click('GameDbWnd/gameUI1/WarehouseWnd/closeBtn');
    expect(currentHint()).toEqual({ text: '手上没有武器，去仓库取木剑', hasHand: true });
  });

  test('the bag scrolls to a new weapon that is only partly visible', () => {
    const { m_bagList: bag } = duoView().m_gameUI1;
    const fullyVisibleRowCount = 4;
    const fifthRow = () => {
      const row = bag.rowAt(fullyVisibleRowCount)!;
      // Measured relative to the bag's visible area, so the result changes when the bag scrolls.
      const { y: top } = row.convertPointTo(bag, { x: 0, y: 0 });
      return { top, bottom: top + row.height };
    };
    const weaponsThatFillTheBag = shopWeapons().slice(0, fullyVisibleRowCount);
    for (const { ID } of weaponsThatFillTheBag) GameData.inst.addHjmwDbBagItem(FIRST_PLAYER, ID, 1);
    // The bag only scrolls to a weapon that is better than the one in the hand. So far, this is the best one.
    clickInBag(weaponsThatFillTheBag.at(-1)!.ID, FIRST_PLAYER);
    // The row begins above the lower edge of the bag and ends below it, so it is only partly
    // visible before the bow arrives.
    expect(fifthRow().top).toBeLessThan(bag.height);
    expect(fifthRow().bottom).toBeGreaterThan(bag.height);

    // The bow is better, and appears in the fifth row.
    GameData.inst.addHjmwDbBagItem(FIRST_PLAYER, BEST_BOW, 1);
    runFor(700);

    // After scrolling, the row ends at the lower edge of the bag. The comparison allows for tiny
    // rounding differences.
    expect(fifthRow().bottom).toBeCloseTo(bag.height);
  });

  test('each player sees an arrow to the next goal after earning the first experience point', () => {
    const { m_game1, m_game2 } = duoView();
    const arrows = [m_game1, m_game2].flatMap((layer) => mapOf(layer).childrenOf(WayArrow));
    runFor(600);
    // Without experience, neither player has an arrow, so the later result must come from the
    // point they earn.
    expect(arrows.map(({ visible }) => visible)).toEqual([false, false]);

    for (const role of [FIRST_PLAYER, SECOND_PLAYER]) GameData.inst.setHjmDbRoleExp(role, 1);
    runFor(600);

    expect(arrows.map(({ visible }) => visible)).toEqual([true, true]);
  });

  test('a hint sends players with the best weapon to the last boss, then to the trial', () => {
    const { m_game1, m_gameUI1 } = duoView();
    // A player without experience would be told to fell a tree.
    GameData.inst.setHjmDbRoleExp(FIRST_PLAYER, 1);
    GameData.inst.addHjmwDbBagItem(FIRST_PLAYER, BEST_BOW, 1);
    clickInBag(BEST_BOW, FIRST_PLAYER);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('武器都齐了，去最外圈打BOSS吧');

    // The boss dies wherever it stands, and killMonster also lets enough time pass for the hint to
    // change.
    killMonster(monsterNamed(m_game1, lastBoss));

    expect(m_gameUI1.m_hint.text).toBe('最外圈的BOSS打倒了，去一趟试炼，回来就有新的');
  });

  test('clicking an ore in the bag keeps the weapon in the hand', () => {
    GameData.inst.addHjmwDbBagItem(SECOND_PLAYER, EARTH, 1);

    clickInBag(EARTH, SECOND_PLAYER);

    // Earth is only a material. Clicking meat or a tree would put it in the hand instead.
    expect(GameData.inst.getHjmwDbHandItemId(SECOND_PLAYER)).toBe(SWORD);
  });
});

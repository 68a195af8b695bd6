import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver, input, runFor, stage } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { closeGames, launch } from '#shell/launch/launch';
import { areasNamed, overlap } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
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

const [D, J, S] = [68, 74, 83];
const MURAMASA = 20001;
const [TREE, SWORD, STONE_SWORD, COPPER_SWORD, BEST_BOW, MEAT, EARTH, COPPER] = [
  4, 10001, 10002, 10003, 10015, 100001, 1001, 1004,
];
const ATTACK_MS = 250;
/** Damage of a new player without a weapon. */
const FIRST_ATK = 5;
/** Hit points of a new player. */
const FIRST_HP = 50;
/** Position of the middle of the hut, where players start. */
const HUT = { x: 5040, y: 5040 };
/** Upper left corner of the tree to the right of a new player. */
const FIRST_TREE = { x: 5184, y: 4896 };
const { sys_HjmWorldTool } = TableMgr.inst;
const woodenSword = sys_HjmWorldTool.getData(SWORD)!;
const stoneSword = sys_HjmWorldTool.getData(STONE_SWORD)!;

const mapOf = (layer: Component) => layer.childAt(0, Component);
const playersOn = (layer: Component) => mapOf(layer).childrenOf(Player);
const countItemsAt = (layer: Component, { x, y }: { readonly x: number; readonly y: number }) =>
  mapOf(layer)
    .childrenOf(MapItem)
    .filter((item) => item.x === x && item.y === y).length;
const bossWithHp = (layer: Component, hp: number) =>
  mapOf(layer)
    .childrenOf(Monster)
    .find(({ m_hpBar }) => m_hpBar.max === hp)!;
function pickUpAllDrops(layer: Component): void {
  const [player] = playersOn(layer);
  for (const { x, y } of mapOf(layer).childrenOf(MapTool)) {
    player!.moveTo(x, y + 45);
    runFor(50);
  }
}
/** Sends the same event as a click in the bag. */
const clickInBag = (id: number, role?: number) =>
  EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [sys_HjmWorldTool.getData(id)!, role]);
const useHeldItem = (role?: number) => EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, [false, role]);

beforeEach(() => {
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
  EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, damages, (_area, damage) => damages.push(damage));
  return damages;
}

test('launching the game in an unknown mode opens no window', () => {
  const unknownMode = 2;
  closeGames();

  launch('HjmWorld', unknownMode);
  runFor(3100);

  expect(driver.windows()).toEqual([]);
});

describe('single player', () => {
  const soloView = () => WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  const reopenWorld = () => {
    WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
    WindowMgr.Instance.openWindow(HjmWorldSoloWnd);
    runFor(100);
  };
  const attackPlayer = (damage: number) => EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [damage]);

  test('a felled tree does not grow again when the game is reopened', () => {
    const { m_game } = soloView();
    const [player] = playersOn(m_game);
    const itemsBefore = GameData.inst.HjmwMapItem.length;

    holdKeys(500, D);
    // The tree stops the player, who is 50 px wide.
    const stopX = FIRST_TREE.x - 25;
    expect(player!.x).toBeGreaterThan(stopX - 5);
    expect(player!.x).toBeLessThanOrEqual(stopX);

    holdKeys(4 * ATTACK_MS, J);
    expect(countItemsAt(m_game, FIRST_TREE)).toBe(0);
    expect(GameData.inst.HjmwMapItem.length).toBeLessThan(itemsBefore);

    reopenWorld();
    expect(countItemsAt(soloView().m_game, FIRST_TREE)).toBe(0);
  });

  test('a placed tree is still there when the game is reopened', () => {
    GameData.inst.addHjmwBagItem(TREE, 1);
    clickInBag(TREE);
    playersOn(soloView().m_game)[0]!.moveTo(HUT.x, HUT.y);

    useHeldItem();
    // One cell ahead and one cell up, next to the rest of the hut.
    const position = { x: 5088, y: 4896 };
    expect(GameData.inst.HjmwMapItem.at(-1)).toEqual({ id: TREE, ...position });

    reopenWorld();
    expect(countItemsAt(soloView().m_game, position)).toBe(1);
  });

  test('the hand is empty after the player has placed the last block', () => {
    GameData.inst.addHjmwBagItem(TREE, 1);
    clickInBag(TREE);

    useHeldItem();
    useHeldItem();

    expect(GameData.inst.getHjmwBagItemNum(TREE)).toBe(0);
    expect(GameData.inst.HjmwHandItemId).toBe(0);
  });

  test('no plants grow in the hut, on roads or in ponds', () => {
    const map = soloView().m_game.childAt(0, WorldMap);
    const bareAreas = areasNamed(map.m_bare, 'bare');
    const plants = map.getScript(Blocks)!.allBlocks.filter(({ isPlacedByPlayer }) => !isPlacedByPlayer);
    expect(plants.length).toBeGreaterThan(300);

    const misplacedPlants = plants.filter((plant) => bareAreas.some((area) => overlap(area, plant)));
    expect(misplacedPlants).toEqual([]);
  });

  test("selecting another item during an attack does not change the attack's damage", () => {
    const damages = recordDamages();
    clickInBag(STONE_SWORD);

    useHeldItem();
    clickInBag(MEAT);
    runFor(ATTACK_MS);

    expect(damages).toEqual([FIRST_ATK + stoneSword.Atk]);
  });

  test('the damage boost doubles the damage of an attack', () => {
    const damages = recordDamages();
    GameData.inst.hjmDbAtkTime = 10;
    runFor(1000);

    useHeldItem();
    runFor(ATTACK_MS);

    expect(damages).toEqual([2 * (FIRST_ATK + woodenSword.Atk)]);
  });

  test('the nearest monster bites only twice before the player kills it', () => {
    const { m_game } = soloView();
    const [player] = playersOn(m_game);
    const monster = findNearest(mapOf(m_game).childrenOf(Monster), (candidate) => candidate, player!)!;
    // Stronger monsters are farther away from the hut.
    const monsterHp = monster.m_hpBar.max;
    expect(monsterHp).toBe(50);
    const damages = recordDamages();
    const onBite = vi.fn();
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, null, onBite);

    // An open area in front of the hut.
    player!.moveTo(HUT.x, 5200);
    monster.moveTo(HUT.x + 200, 5200);
    while (onBite.mock.calls.length === 0) runFor(20);
    input.keyDown(J);
    while (!monster.disposed) runFor(20);
    input.keyUp(J);

    expect(damages).toHaveLength(Math.ceil(monsterHp / (FIRST_ATK + woodenSword.Atk)));
    expect(onBite).toHaveBeenCalledTimes(2);
  });

  test('a dead boss drops money and food for the player', () => {
    const { m_game } = soloView();
    const boss = bossWithHp(m_game, 1000);
    boss.moveTo(HUT.x, 5250);

    EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [boss.boundsInParent(), 1000]);
    runFor(300);
    pickUpAllDrops(m_game);

    const { HjmwCoin: coins, HjmwDiamond: diamonds } = GameData.inst;
    const meat = GameData.inst.getHjmwBagItemNum(MEAT);
    expect({ coins, diamonds, meat }).toEqual({ coins: 100, diamonds: 5, meat: 4 });
  });

  test('meat restores hit points', () => {
    const { m_hpBar } = soloView().m_gameUI;
    const meat = sys_HjmWorldTool.getData(MEAT)!;
    // At level 3, the player has more hit points than the meat restores.
    GameData.inst.HjmRoleExp += 40;
    GameData.inst.addHjmwBagItem(MEAT, 1);
    attackPlayer(m_hpBar.max - 10);

    clickInBag(MEAT);
    useHeldItem();

    expect(m_hpBar.value).toBe(10 + meat.Hp);
  });

  test('the hints lead a new player to craft a first sword', () => {
    const { m_game, m_gameUI } = soloView();
    const nextHint = () => {
      runFor(1000);
      return { text: m_gameUI.m_hint.text, hasHand: m_gameUI.m_hand.visible };
    };
    const { inst } = GameData;
    const stoneSwordPrice = stoneSword.MaterialCoin!;
    const copperSwordPrice = sys_HjmWorldTool.getData(COPPER_SWORD)!.MaterialCoin!;
    const missingForCopperSword = `铜锭 0/20　泥土 0/20　金币 0/${copperSwordPrice}`;

    expect(nextHint()).toEqual({ text: '按住攻击键，砍倒旁边的树', hasHand: true });
    // There is no tree within reach in front of the door.
    playersOn(m_game)[0]!.moveTo(HUT.x, 5336);
    expect(nextHint()).toEqual({ text: '走到树旁，按住攻击键', hasHand: false });

    inst.HjmRoleExp = 1;
    expect(nextHint()).toEqual({
      text: `石剑还差：铜锭 0/10　泥土 0/10　金币 0/${stoneSwordPrice}`,
      hasHand: true,
    });
    inst.HjmwCoin = stoneSwordPrice;
    inst.addHjmwBagItem(EARTH, 10);
    expect(nextHint()).toEqual({ text: '石剑还差：铜锭 0/10', hasHand: true });
    inst.addHjmwBagItem(COPPER, 10);
    expect(nextHint()).toEqual({ text: '材料够了，去工作台合成石剑', hasHand: true });

    click('HjmWorldSoloWnd/btnGzt');
    click('HjmwCraftWindow/hcBtn');
    click('HjmwCraftWindow/closeBtn');
    expect(nextHint()).toEqual({ text: '点背包里的石剑，拿在手上', hasHand: true });
    clickInBag(STONE_SWORD);
    expect(nextHint()).toEqual({ text: `铜剑还差：${missingForCopperSword}`, hasHand: false });

    // After buying a better weapon, the hint also says what the next weapon is good for.
    inst.addHjmwBagItem(MURAMASA, 1);
    clickInBag(MURAMASA);
    expect(nextHint()).toEqual({ text: `想要铁剑，先做铜剑：${missingForCopperSword}`, hasHand: false });
  });

  test('a hint tells a new player how to pick up dropped items', () => {
    const { m_game, m_gameUI } = soloView();
    playersOn(m_game)[0]!.moveTo(5050, 5000);

    holdKeys(4 * ATTACK_MS, J);
    runFor(300);
    expect(m_gameUI.m_hint.text).toBe('走过去捡起来');

    pickUpAllDrops(m_game);
    runFor(300);
    expect(GameData.inst.HjmwCoin).toBeGreaterThan(0);
    expect(m_gameUI.m_hint.text).toMatch(/^石剑还差/);
  });

  test('the bag scrolls to the recommended weapon', () => {
    const { m_bagList } = soloView().m_gameUI;
    const otherWeapons = [STONE_SWORD, ...Array.from({ length: 12 }, (_, i) => MURAMASA + i)];
    // The best weapon is outside the visible part of the bag.
    for (const id of [...otherWeapons, BEST_BOW]) GameData.inst.addHjmwBagItem(id, 1);

    runFor(1000);

    const bowIndex = GameData.inst.HjmwBagItems.findIndex(({ id }) => id === BEST_BOW);
    const { x } = m_bagList.rowAt(bowIndex)!.middleIn(m_bagList);
    expect(x).toBeGreaterThan(0);
    expect(x).toBeLessThan(m_bagList.width);
  });

  test("items that are dropped together don't overlap", () => {
    const { m_game } = soloView();

    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [2000, 2000, [TREE, TREE, TREE]]);
    runFor(300);

    const [a, b, c] = mapOf(m_game).childrenOf(MapTool);
    const distanceBetween = (one?: MapTool, other?: MapTool) =>
      Math.hypot(one!.x - other!.x, one!.y - other!.y);
    for (const distance of [distanceBetween(a, b), distanceBetween(b, c), distanceBetween(a, c)])
      expect(distance).toBeGreaterThan(49);
  });

  test('coins that drop close together merge into piles that show the sum', () => {
    const { m_game } = soloView();
    const middleOfTree = { x: FIRST_TREE.x + 48, y: FIRST_TREE.y + 48 };

    for (let i = 0; i < 30; i++)
      EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [middleOfTree.x, middleOfTree.y, [], 1, 1]);
    runFor(300);

    const piles = mapOf(m_game)
      .childrenOf(MapTool)
      .filter(({ visible }) => visible);
    expect(piles.length).toBeLessThan(15);
    const totalOf = (money: 'coin' | 'diamond') =>
      piles
        .filter(({ m_c1 }) => m_c1.selectedPage === money)
        .reduce((sum, { text }) => sum + Number(text || 1), 0);
    expect({ coins: totalOf('coin'), diamonds: totalOf('diamond') }).toEqual({ coins: 30, diamonds: 30 });
    // Players can't reach money inside the tree, so nothing merges there.
    const pilesInTree = piles.filter(({ x, text }) => x > FIRST_TREE.x && x < FIRST_TREE.x + 96 && text);
    expect(pilesInTree).toEqual([]);
  });

  test("an arrow points to ore only if the player's weapon is strong enough", () => {
    GameData.inst.HjmRoleExp = 1;
    const [arrow] = mapOf(soloView().m_game).childrenOf(WayArrow);
    const isArrowVisibleWith = (weapon: number) => {
      GameData.inst.addHjmwBagItem(weapon, 1);
      clickInBag(weapon);
      runFor(600);
      return arrow!.visible;
    };

    expect(isArrowVisibleWith(SWORD)).toBe(false);
    expect(isArrowVisibleWith(STONE_SWORD)).toBe(true);
  });

  test('the player has full health after reaching a new level', () => {
    const { m_hpBar, m_levelBar } = soloView().m_gameUI;
    attackPlayer(20);

    // Level 2 takes 10 points, level 3 another 25.
    GameData.inst.HjmRoleExp += 10 + 25 + 5;

    const { HjmRoleLevel: level, HjmRoleExp: exp } = GameData.inst;
    expect({ level, exp }).toEqual({ level: 3, exp: 5 });
    expect(m_levelBar.text).toBe('Lv.3');
    expect(m_hpBar.value).toBe(3 * FIRST_HP);
  });

  test('the player slowly recovers from damage', () => {
    const { m_hpBar } = soloView().m_gameUI;
    GameData.inst.HjmRoleExp += 40;
    attackPlayer(20);

    runFor(5000);

    expect(m_hpBar.value).toBe(3 * FIRST_HP - 20 + 5);
  });

  test('a dead player cannot move, but can revive in the hut', () => {
    const { m_game, m_gameUI } = soloView();
    const [player] = playersOn(m_game);
    player!.moveTo(2000, 2000);
    attackPlayer(FIRST_HP + 10);

    holdKeys(100, D);
    expect(player!.x).toBe(2000);

    click('HjmwResultWindow/homeBtn');
    expect({ x: player!.x, y: player!.y }).toEqual(HUT);
    expect(m_gameUI.m_hpBar.value).toBe(FIRST_HP);
  });

  test('the player can walk out of a block placed at their own position', () => {
    const CELL_SIZE_PX = 96;
    const [player] = playersOn(soloView().m_game);
    GameData.inst.addHjmwBagItem(TREE, 1);
    clickInBag(TREE);
    // At the edge of the map, the block is placed in the player's own cell.
    player!.moveTo(10_080 - 25, 5000);
    useHeldItem();

    holdKeys(500, S);

    expect(player!.y).toBeGreaterThan(5000 + CELL_SIZE_PX);
  });

  test('sprinting is faster than walking', () => {
    const [player] = playersOn(soloView().m_game);
    // There are no obstacles in front of the hut.
    player!.moveTo(4770, 5330);

    click('HjmWorldSoloWnd/gameUI/btnGun');
    runFor(500);

    // Walking would take the player 150 px.
    expect(player!.x).toBeGreaterThan(4770 + 400);
  });

  test('the health boost continues when the player reopens the game', () => {
    GameData.inst.hjmDbHpTime = 3;

    reopenWorld();
    const { m_hpBar } = soloView().m_gameUI;
    expect(m_hpBar.value).toBe(2 * FIRST_HP);

    runFor(3100);
    expect(m_hpBar.max).toBe(FIRST_HP);
  });
});

describe('two players', () => {
  const duoView = () => WindowMgr.Instance.getOpenWindow(GameDbWnd)!.view;
  beforeEach(() => {
    WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
    launch('HjmWorld', 0);
    runFor(3100);
  });

  const attackPlayer = (role: 0 | 1, damage: number) =>
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [role, damage]);
  /** Clicks an item in the bag of the first player. */
  const clickInFirstBag = (row: number) => {
    const { m_bagList } = duoView().m_gameUI1;
    m_bagList.onClickRow?.(m_bagList.rowAt(row)!, row);
  };

  test('the maps of both players show the same world', () => {
    const { m_game1, m_game2 } = duoView();
    const charactersOn = (layer: Component) => ({
      players: playersOn(layer).map(({ x, y, m_roleIndex }) => ({ x, y, role: m_roleIndex.selectedIndex })),
      monsters: mapOf(layer)
        .childrenOf(Monster)
        .map(({ x, y, m_hpBar }) => ({ x, y, hp: m_hpBar.value })),
    });
    const treeCounts = () => [m_game1, m_game2].map((layer) => countItemsAt(layer, { x: 5376, y: 4896 }));

    holdKeys(1000, D);
    expect(treeCounts()).toEqual([1, 1]);

    // Weapons attack automatically, so the player fells the tree.
    runFor(3000);
    expect(treeCounts()).toEqual([0, 0]);
    expect(charactersOn(m_game2)).toEqual(charactersOn(m_game1));
  });

  test('when one player reaches a new level, the other one is revived', () => {
    const { m_gameUI1, m_gameUI2 } = duoView();
    const openPages = () => [m_gameUI1, m_gameUI2].map(({ m_winType }) => m_winType.selectedIndex);
    attackPlayer(1, FIRST_HP + 10);
    expect(openPages()).toEqual([HalfScreenPage.Play, HalfScreenPage.Relife]);

    // Each of the three levels takes 10 points.
    GameData.inst.setHjmDbRoleExp(0, 3 * 10);
    runFor(50);

    expect(GameData.inst.getHjmDbRoleLevel(0)).toBe(1 + 3);
    expect(GameData.inst.getHjmDbRoleExp(0)).toBe(0);
    expect(m_gameUI1.m_hpBar.value).toBe(4 * FIRST_HP);
    expect(m_gameUI2.m_hpBar.value).toBe(FIRST_HP);
    expect(openPages()).toEqual([HalfScreenPage.Play, HalfScreenPage.Play]);
  });

  test('a video revives only the player who watched it', () => {
    const { m_game1, m_gameUI1, m_gameUI2 } = duoView();
    const secondPlayer = playersOn(m_game1)[1]!;
    secondPlayer.moveTo(5300, 5300);
    for (const role of [0, 1] as const) attackPlayer(role, FIRST_HP + 10);

    click('GameDbWnd/gameUI2/reLifeWnd/videoBtn');

    expect(m_gameUI1.m_hpBar.value).toBeLessThanOrEqual(0);
    expect(m_gameUI2.m_hpBar.value).toBe(FIRST_HP);
    expect({ x: secondPlayer.x, y: secondPlayer.y }).toEqual({ x: 5300, y: 5300 });
  });

  test('the health boost of one player changes neither their damage nor the other player', () => {
    const { m_gameUI1, m_gameUI2 } = duoView();
    const damages = recordDamages();

    click('GameDbWnd/gameUI2/dbHpBtn');
    runFor(1000);
    useHeldItem(1);
    runFor(ATTACK_MS);

    expect(m_gameUI1.m_hpBar.max).toBe(FIRST_HP);
    expect(m_gameUI2.m_hpBar.max).toBe(2 * FIRST_HP);
    expect(damages.at(-1)).toBe(FIRST_ATK + woodenSword.Atk);
  });

  test("each player's map shows an attacking monster beside the player", () => {
    const { m_game1: firstMap, m_game2: secondMap } = duoView();
    const [firstPlayer, secondPlayer] = playersOn(firstMap);
    // The monsters live on the first map. The second map shows copies of them.
    const [monster] = mapOf(firstMap).childrenOf(Monster);
    const drawnDistanceFrom = (player: Player, layer: Component) => {
      monster!.moveTo(player.x, player.y);
      runFor(500);
      const [shownMonster] = mapOf(layer).childrenOf(Monster);
      return Math.abs(shownMonster!.drawOffsetX);
    };
    const halfPlayerWidthPx = 25;

    expect(drawnDistanceFrom(firstPlayer!, firstMap)).toBeGreaterThan(halfPlayerWidthPx);
    expect(drawnDistanceFrom(secondPlayer!, secondMap)).toBeGreaterThan(halfPlayerWidthPx);
  });

  test("the second player's map draws closer monsters in front of monsters farther away", () => {
    const { m_game1, m_game2 } = duoView();
    const secondPlayer = playersOn(m_game1)[1]!;
    for (const monster of mapOf(m_game1).childrenOf(Monster).slice(0, 3))
      monster.position.copyFrom(secondPlayer.position);

    runFor(1000);

    const monstersFromFarToClose = mapOf(m_game2)
      .childrenOf(Monster)
      .slice(0, 3)
      .sort((a, b) => a.y + a.drawOffsetY - (b.y + b.drawOffsetY));
    const zIndexes = monstersFromFarToClose.map(({ zIndex }) => zIndex);
    const differentAscendingIndexes = [...new Set(zIndexes)].sort((a, b) => a - b);
    expect(zIndexes).toEqual(differentAscendingIndexes);
  });

  test("the buttons at the top don't cover the name of a boss", () => {
    const { m_game1, m_gameUI1 } = duoView();
    const [player] = playersOn(m_game1);
    const boss = bossWithHp(m_game1, 3000);

    boss.moveTo(player!.x, player!.y);
    runFor(500);

    const { m_btnShop: button } = m_gameUI1;
    const buttonBottom = button.convertPointTo(stage, { x: 0, y: button.height }).y;
    const nameTop = boss.m_nameTF.convertPointTo(stage, { x: 0, y: 0 }).y;
    expect(nameTop).toBeGreaterThan(buttonBottom);
  });

  test('opening the workbench, the shop or the warehouse shows an ad', () => {
    const showNative = vi.spyOn(PlatMgr.AdSdk, 'showNative').mockImplementation(() => {});

    for (const { button, panel } of [
      { button: 'btnGzt', panel: 'workWnd' },
      { button: 'btnShop', panel: 'shopWnd' },
      { button: 'ckBtn', panel: 'WarehouseWnd' },
    ]) {
      click(`GameDbWnd/gameUI2/${button}`);
      click(`GameDbWnd/gameUI2/${panel}/closeBtn`);
    }

    expect(showNative.mock.calls).toEqual(Array(3).fill([NativeAdType.Other]));
  });

  test('two players can exchange items through the warehouse', () => {
    const { m_list: warehouseList } = duoView().m_gameUI2.m_WarehouseWnd;
    GameData.inst.addHjmwDbBagItem(0, EARTH, 7);
    click('GameDbWnd/gameUI1/ckBtn');

    clickInFirstBag(1);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([{ id: EARTH, num: 7 }]);

    warehouseList.onClickRow?.(warehouseList.rowAt(0)!, 0);
    expect(GameData.inst.getHjmwDbBagItemNum(1, EARTH)).toBe(7);
  });

  test('the weapon in the hand cannot be put into the warehouse', () => {
    click('GameDbWnd/gameUI1/ckBtn');

    clickInFirstBag(0);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([]);

    // If the player has two of them, one stays in the hand.
    GameData.inst.addHjmwDbBagItem(0, SWORD, 1);
    clickInFirstBag(0);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([{ id: SWORD, num: 1 }]);
    expect(GameData.inst.getHjmwDbBagItemNum(0, SWORD)).toBe(1);
  });

  test('a hint sends a player without a weapon to the weapon in the warehouse', () => {
    const { m_hint } = duoView().m_gameUI1;
    const isHandVisible = () => driver.find('GameDbWnd/gameUI1/hand') !== null;
    GameData.inst.HjmwDbCoin = 1;
    GameData.inst.setHjmwDbHandItemId(0, 0);
    runFor(300);
    expect(m_hint.text).toBe('点背包里的木剑，拿在手上');
    expect(isHandVisible()).toBe(true);

    click('GameDbWnd/gameUI1/ckBtn');
    runFor(300);
    expect(isHandVisible()).toBe(false);

    clickInFirstBag(0);
    click('GameDbWnd/gameUI1/WarehouseWnd/closeBtn');
    runFor(300);
    expect(m_hint.text).toBe('手上没有武器，去仓库取木剑');
    expect(isHandVisible()).toBe(true);
  });

  test('the bag scrolls to a new weapon that is only partly visible', () => {
    const { m_bagList } = duoView().m_gameUI1;
    for (let id = MURAMASA; id < MURAMASA + 5; id++) GameData.inst.addHjmwDbBagItem(0, id, 1);
    clickInBag(MURAMASA + 4, 0);
    // Scrolls down a little, so that the next row is partly visible.
    press('GameDbWnd/gameUI1/bagList');
    drag(0, -30);
    runFor(300);
    liftFinger();

    GameData.inst.addHjmwDbBagItem(0, BEST_BOW, 1);
    runFor(700);

    const newRow = m_bagList.rowAt(5)!;
    const rowBottom = newRow.convertPointTo(m_bagList, { x: 0, y: newRow.height }).y;
    expect(rowBottom).toBeCloseTo(m_bagList.height);
  });

  test('an arrow leads each player to ore after the first experience', () => {
    const { m_game1, m_game2 } = duoView();
    const arrowVisibility = () =>
      [m_game1, m_game2].flatMap((layer) => mapOf(layer).childrenOf(WayArrow)).map(({ visible }) => visible);
    runFor(600);
    expect(arrowVisibility()).toEqual([false, false]);

    GameData.inst.HjmwDbCoin = 1;
    for (const role of [0, 1]) GameData.inst.setHjmDbRoleExp(role, 1);
    runFor(600);
    expect(arrowVisibility()).toEqual([true, true]);
  });

  test('players with the best weapon are sent to the last boss, then to the trial', () => {
    const { m_game1, m_gameUI1 } = duoView();
    GameData.inst.setHjmDbRoleExp(0, 1);
    GameData.inst.addHjmwDbBagItem(0, BEST_BOW, 1);
    clickInBag(BEST_BOW, 0);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('武器都齐了，去最外圈打BOSS吧');

    const lastBoss = bossWithHp(m_game1, 3000);
    EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [lastBoss.boundsInParent(), 3000, 0]);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('最外圈的BOSS打倒了，去一趟试炼，回来就有新的');
  });

  test('clicking an ore in the bag keeps the weapon in the hand', () => {
    GameData.inst.addHjmwDbBagItem(1, EARTH, 1);

    clickInBag(EARTH, 1);

    expect(GameData.inst.getHjmwDbHandItemId(1)).toBe(SWORD);
  });
});

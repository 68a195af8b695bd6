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
const { sys_HjmWorldTool } = TableMgr.inst;
const woodenSword = sys_HjmWorldTool.getData(SWORD)!;
const stoneSword = sys_HjmWorldTool.getData(STONE_SWORD)!;

const mapOf = (layer: Component) => layer.childAt(0, Component);
const playersOn = (layer: Component) => mapOf(layer).childrenOf(Player);
const countItemsAt = (layer: Component, x: number, y: number) =>
  mapOf(layer)
    .childrenOf(MapItem)
    .filter((item) => item.x === x && item.y === y).length;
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

test('launching the game in an unknown mode opens no window', () => {
  closeGames();
  launch('HjmWorld', 2);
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

  test("the world keeps the player's changes when the game is reopened", () => {
    const { m_game } = soloView();
    const [player] = playersOn(m_game);
    input.keyDown(D);
    runFor(500);
    input.keyUp(D);
    // The tree stops the player.
    expect(player!.x).toBeGreaterThan(5184 - 25 - 5);
    expect(player!.x).toBeLessThanOrEqual(5184 - 25);
    input.keyDown(J);
    runFor(4 * ATTACK_MS);
    input.keyUp(J);
    expect(countItemsAt(m_game, 5184, 4896)).toBe(0);
    expect(GameData.inst.HjmwMapItem.length).toBeLessThan(13);

    GameData.inst.removeAllHjmwBagItem(TREE);
    GameData.inst.addHjmwBagItem(TREE, 1);
    player!.moveTo(5040, 5040);
    clickInBag(TREE);
    useHeldItem();
    // One cell ahead and one cell up, next to the rest of the hut. After that, the hand is empty.
    expect(GameData.inst.HjmwMapItem.at(-1)).toEqual({ id: TREE, x: 5088, y: 4896 });
    useHeldItem();
    expect([GameData.inst.getHjmwBagItemNum(TREE), GameData.inst.HjmwHandItemId]).toEqual([0, 0]);
    reopenWorld();
    expect(countItemsAt(soloView().m_game, 5088, 4896)).toBe(1);
    expect(countItemsAt(soloView().m_game, 5184, 4896)).toBe(0);
  });

  test('no plants grow in the hut, on roads or in ponds', () => {
    const map = soloView().m_game.childAt(0, WorldMap);
    const bare = areasNamed(map.m_bare, 'bare');
    const newBlocks = map.getScript(Blocks)!.allBlocks.filter(({ isPlacedByPlayer: isBuilt }) => !isBuilt);
    expect(newBlocks.length).toBeGreaterThan(300);
    expect(newBlocks.filter((plant) => bare.some((area) => overlap(area, plant)))).toEqual([]);
  });

  test("selecting another item during an attack does not change the attack's damage", () => {
    const damages: unknown[] = [];
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, damages, (_area, damage) => damages.push(damage));
    clickInBag(STONE_SWORD);
    useHeldItem();
    clickInBag(MEAT);
    runFor(ATTACK_MS);
    clickInBag(SWORD);
    GameData.inst.hjmDbAtkTime = 10;
    runFor(1000);
    useHeldItem();
    runFor(ATTACK_MS);
    expect(damages).toEqual([FIRST_ATK + stoneSword.Atk, 2 * (FIRST_ATK + woodenSword.Atk)]);
  });

  test('the nearest monster bites only twice before the player kills it', () => {
    const { m_game } = soloView();
    const [player] = playersOn(m_game);
    const monster = findNearest(mapOf(m_game).childrenOf(Monster), (candidate) => candidate, player!)!;
    // Stronger monsters are farther away from the hut.
    const monsterHp = monster.m_hpBar.max;
    expect(monsterHp).toBe(50);
    let [attackCount, biteCount] = [0, 0];
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, null, () => attackCount++);
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, null, () => biteCount++);
    // An open area in front of the hut.
    player!.moveTo(5040, 5200);
    monster.moveTo(5240, 5200);
    while (biteCount === 0) runFor(20);
    input.keyDown(J);
    while (!monster.disposed) runFor(20);
    input.keyUp(J);
    const attacksToKill = Math.ceil(monsterHp / (FIRST_ATK + woodenSword.Atk));
    expect([attackCount, biteCount]).toEqual([attacksToKill, 2]);
  });

  test('a dead boss drops money and food for the player', () => {
    const { m_game, m_gameUI } = soloView();
    const monsters = mapOf(m_game).childrenOf(Monster);
    const boss = monsters.find(({ m_hpBar }) => m_hpBar.max === 1000)!;
    boss.moveTo(5040, 5250);
    EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [boss.boundsInParent(), 1000]);
    runFor(300);
    pickUpAllDrops(m_game);
    const { inst } = GameData;
    expect([inst.HjmwCoin, inst.HjmwDiamond, inst.getHjmwBagItemNum(MEAT)]).toEqual([100, 5, 4]);
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [90]);
    clickInBag(MEAT);
    useHeldItem();
    expect(m_gameUI.m_hpBar.value).toBe(100 - 90 + sys_HjmWorldTool.getData(MEAT)!.Hp);
  });

  test('the hints lead a new player to craft a first sword', () => {
    const { m_game, m_gameUI } = soloView();
    const { m_hint, m_hand } = m_gameUI;
    const nextHint = () => {
      runFor(1000);
      return [m_hint.text, m_hand.visible];
    };
    const { inst } = GameData;
    expect(nextHint()).toEqual(['按住攻击键，砍倒旁边的树', true]);
    // There is no tree within reach in front of the door.
    playersOn(m_game)[0]!.moveTo(5040, 5336);
    expect(nextHint()).toEqual(['走到树旁，按住攻击键', false]);
    inst.HjmRoleExp = 1;
    const stoneSwordPrice = stoneSword.MaterialCoin!;
    expect(nextHint()).toEqual([`石剑还差：铜锭 0/10　泥土 0/10　金币 0/${stoneSwordPrice}`, true]);
    inst.HjmwCoin = stoneSwordPrice;
    inst.addHjmwBagItem(EARTH, 10);
    expect(nextHint()).toEqual(['石剑还差：铜锭 0/10', true]);
    inst.addHjmwBagItem(COPPER, 10);
    expect(nextHint()).toEqual(['材料够了，去工作台合成石剑', true]);
    click('HjmWorldSoloWnd/btnGzt');
    click('HjmwCraftWindow/hcBtn');
    click('HjmwCraftWindow/closeBtn');
    expect(nextHint()).toEqual(['点背包里的石剑，拿在手上', true]);
    clickInBag(STONE_SWORD);
    const missingForCopperSword = `铜锭 0/20　泥土 0/20　金币 0/${sys_HjmWorldTool.getData(COPPER_SWORD)!.MaterialCoin}`;
    expect(nextHint()).toEqual([`铜剑还差：${missingForCopperSword}`, false]);
    // After buying a better weapon, the hint also says what the next weapon is good for.
    inst.addHjmwBagItem(MURAMASA, 1);
    clickInBag(MURAMASA);
    expect(nextHint()).toEqual([`想要铁剑，先做铜剑：${missingForCopperSword}`, false]);
  });

  test('a hint tells a new player how to pick up dropped items', () => {
    const { m_game, m_gameUI } = soloView();
    const [player] = playersOn(m_game);
    player!.moveTo(5050, 5000);
    input.keyDown(J);
    runFor(4 * ATTACK_MS);
    input.keyUp(J);
    runFor(300);
    expect(m_gameUI.m_hint.text).toBe('走过去捡起来');
    pickUpAllDrops(m_game);
    runFor(300);
    expect([GameData.inst.HjmwCoin > 0, m_gameUI.m_hint.text.slice(0, 4)]).toEqual([true, '石剑还差']);
  });

  test('the bag scrolls to the recommended weapon', () => {
    const { m_bagList } = soloView().m_gameUI;
    for (const id of [STONE_SWORD, ...Array.from({ length: 12 }, (_, i) => 20001 + i)])
      GameData.inst.addHjmwBagItem(id, 1);
    // The best weapon is outside the visible part of the bag.
    GameData.inst.addHjmwBagItem(BEST_BOW, 1);
    runFor(1000);
    const row = m_bagList.rowAt(GameData.inst.HjmwBagItems.findIndex(({ id }) => id === BEST_BOW))!;
    const { x } = row.middleIn(m_bagList);
    expect([x > 0, x < m_bagList.width]).toEqual([true, true]);
  });

  test("items that are dropped together don't overlap", () => {
    const { m_game } = soloView();
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [2000, 2000, [4, 4, 4]]);
    runFor(300);
    const [a, b, c] = mapOf(m_game).childrenOf(MapTool);
    const distances = [
      [a, b],
      [b, c],
      [a, c],
    ].map(([one, other]) => Math.hypot(one!.x - other!.x, one!.y - other!.y));
    expect(Math.min(...distances)).toBeGreaterThan(49);
  });

  test('coins that drop close together merge into piles that show the sum', () => {
    const { m_game } = soloView();
    for (let i = 0; i < 30; i++) EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [5232, 4944, [], 1, 1]);
    runFor(300);
    const visibleDrops = mapOf(m_game)
      .childrenOf(MapTool)
      .filter(({ visible }) => visible);
    expect(visibleDrops.length).toBeLessThan(15);
    for (const money of ['coin', 'diamond']) {
      const pile = visibleDrops.filter(({ m_c1 }) => m_c1.selectedPage === money);
      expect(pile.reduce((sum, { text }) => sum + Number(text || 1), 0)).toBe(30);
    }
    // Players can't reach the money inside the tree.
    expect(visibleDrops.some(({ x, text }) => x > 5184 && x < 5184 + 96 && text)).toBe(false);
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
    expect([SWORD, STONE_SWORD].map(isArrowVisibleWith)).toEqual([false, true]);
  });

  test('the player has full health after reaching a new level', () => {
    const { m_hpBar, m_levelBar } = soloView().m_gameUI;
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [20]);
    GameData.inst.HjmRoleExp += 40;
    expect([GameData.inst.HjmRoleLevel, GameData.inst.HjmRoleExp]).toEqual([3, 5]);
    expect([m_levelBar.text, m_hpBar.value]).toEqual(['Lv.3', 150]);
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [20]);
    runFor(5000);
    expect(m_hpBar.value).toBe(135);
  });

  test('a dead player can revive in the hut', () => {
    const { m_game, m_gameUI } = soloView();
    const [player] = playersOn(m_game);
    player!.moveTo(2000, 2000);
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [60]);
    input.keyDown(D);
    runFor(100);
    input.keyUp(D);
    expect(player!.x).toBe(2000);
    click('HjmwResultWindow/homeBtn');
    expect([player!.x, player!.y, m_gameUI.m_hpBar.value]).toEqual([5040, 5040, 50]);
  });

  test('the player can walk out of a block placed at their own position', () => {
    const [player] = playersOn(soloView().m_game);
    GameData.inst.addHjmwBagItem(TREE, 1);
    // At the edge of the map, the block is placed in the player's own cell.
    player!.moveTo(10_080 - 25, 5000);
    clickInBag(TREE);
    useHeldItem();
    input.keyDown(S);
    runFor(500);
    input.keyUp(S);
    expect(player!.y).toBeGreaterThan(5000 + 96);
  });

  test('sprinting is faster than walking', () => {
    const [player] = playersOn(soloView().m_game);
    // There are no obstacles in front of the hut.
    player!.moveTo(4770, 5330);
    click('HjmWorldSoloWnd/gameUI/btnGun');
    runFor(500);
    expect(player!.x).toBeGreaterThan(4770 + 400);
  });

  test('the health boost continues when the player reopens the game', () => {
    GameData.inst.hjmDbHpTime = 3;
    reopenWorld();
    const { m_hpBar } = soloView().m_gameUI;
    expect(m_hpBar.value).toBe(100);
    runFor(3100);
    expect(m_hpBar.max).toBe(50);
  });
});

describe('two players', () => {
  const duoView = () => WindowMgr.Instance.getOpenWindow(GameDbWnd)!.view;
  beforeEach(() => {
    WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
    launch('HjmWorld', 0);
    runFor(3100);
  });

  test('the maps of both players show the same world', () => {
    const { m_game1, m_game2 } = duoView();
    const charactersOn = (layer: Component) => [
      ...playersOn(layer).map(({ x, y, m_roleIndex }) => [x, y, m_roleIndex.selectedIndex]),
      ...mapOf(layer)
        .childrenOf(Monster)
        .map(({ x, y, m_hpBar }) => [x, y, m_hpBar.value]),
    ];
    input.keyDown(D);
    runFor(1000);
    input.keyUp(D);
    const treeCounts = () => [m_game1, m_game2].map((layer) => countItemsAt(layer, 5376, 4896));
    expect(treeCounts()).toEqual([1, 1]);
    // Weapons attack automatically.
    runFor(3000);
    expect(treeCounts()).toEqual([0, 0]);
    expect(charactersOn(m_game2)).toEqual(charactersOn(m_game1));
  });

  test('when one player reaches a new level, the other one is revived', () => {
    const { m_gameUI1, m_gameUI2 } = duoView();
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [1, 60]);
    const openPanels = () => [m_gameUI1, m_gameUI2].map(({ m_winType }) => m_winType.selectedIndex);
    expect(openPanels()).toEqual([HalfScreenPage.Play, HalfScreenPage.Relife]);
    GameData.inst.setHjmDbRoleExp(0, 30);
    runFor(50);
    expect([GameData.inst.getHjmDbRoleLevel(0), GameData.inst.getHjmDbRoleExp(0)]).toEqual([4, 0]);
    expect([m_gameUI1.m_hpBar.value, m_gameUI2.m_hpBar.value, ...openPanels()]).toEqual([200, 50, 0, 0]);
  });

  test('a video revives only the player who watched it', () => {
    const { m_game1, m_gameUI1, m_gameUI2 } = duoView();
    const player = playersOn(m_game1)[1]!;
    player.moveTo(5300, 5300);
    for (const role of [0, 1]) EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [role, 60]);
    click('GameDbWnd/gameUI2/reLifeWnd/videoBtn');
    expect([m_gameUI1.m_hpBar.value > 0, m_gameUI2.m_hpBar.value, player.x, player.y]).toEqual([
      false,
      50,
      5300,
      5300,
    ]);
    const damages: unknown[] = [];
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, damages, (_area, damage) => damages.push(damage));
    click('GameDbWnd/gameUI2/dbHpBtn');
    runFor(1000);
    useHeldItem(1);
    runFor(ATTACK_MS);
    expect([m_gameUI1.m_hpBar.max, m_gameUI2.m_hpBar.max, damages.at(-1)]).toEqual([
      50,
      100,
      FIRST_ATK + woodenSword.Atk,
    ]);
  });

  test("each player's map shows an attacking monster beside the player", () => {
    const { m_game1, m_game2 } = duoView();
    const drawOffsets = [m_game1, m_game2].map((layer, role) => {
      const [monster] = mapOf(m_game1).childrenOf(Monster);
      monster!.position.copyFrom(playersOn(m_game1)[role]!.position);
      runFor(500);
      return Math.abs(mapOf(layer).childrenOf(Monster)[0]!.drawOffsetX);
    });
    expect(drawOffsets.map((offset) => offset > 20)).toEqual([true, true]);
  });

  test("the second player's map draws closer monsters in front of monsters farther away", () => {
    const { m_game1, m_game2 } = duoView();
    const monsters = mapOf(m_game1).childrenOf(Monster).slice(0, 3);
    for (const monster of monsters) monster.position.copyFrom(playersOn(m_game1)[1]!.position);
    runFor(1000);
    const copies = mapOf(m_game2).childrenOf(Monster).slice(0, 3);
    const drawingOrder = copies
      .toSorted((a, b) => a.y + a.drawOffsetY - b.y - b.drawOffsetY)
      .map(({ zIndex }) => zIndex);
    expect(drawingOrder).toEqual([...new Set(drawingOrder)].sort((a, b) => a - b));
  });

  test("the buttons at the top don't cover the name of a boss", () => {
    const { m_game1, m_gameUI1 } = duoView();
    const [player] = playersOn(m_game1);
    const monsters = mapOf(m_game1).childrenOf(Monster);
    const boss = monsters.reduce((strongest, other) =>
      strongest.m_hpBar.max > other.m_hpBar.max ? strongest : other,
    );
    boss.moveTo(player!.x, player!.y);
    runFor(500);
    const buttonBottom = m_gameUI1.m_btnShop.convertPointTo(stage, { x: 0, y: m_gameUI1.m_btnShop.height }).y;
    expect(boss.m_nameTF.convertPointTo(stage, { x: 0, y: 0 }).y).toBeGreaterThan(buttonBottom);
  });

  test('opening the workbench, the shop or the warehouse shows an ad', () => {
    const showNative = vi.spyOn(PlatMgr.AdSdk, 'showNative').mockImplementation(() => {});
    for (const [button, panel] of [
      ['btnGzt', 'workWnd'],
      ['btnShop', 'shopWnd'],
      ['ckBtn', 'WarehouseWnd'],
    ]) {
      click(`GameDbWnd/gameUI2/${button}`);
      click(`GameDbWnd/gameUI2/${panel}/closeBtn`);
    }
    expect(showNative.mock.calls).toEqual(Array(3).fill([NativeAdType.Other]));
  });

  test('two players can exchange items through the warehouse', () => {
    const { m_gameUI1, m_gameUI2 } = duoView();
    GameData.inst.addHjmwDbBagItem(0, EARTH, 7);
    click('GameDbWnd/gameUI1/ckBtn');
    const clickInFirstBag = (row: number) =>
      m_gameUI1.m_bagList.onClickRow?.(m_gameUI1.m_bagList.rowAt(row)!, row);
    for (const row of [1, 0]) clickInFirstBag(row);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([{ id: EARTH, num: 7 }]);
    GameData.inst.addHjmwDbBagItem(0, SWORD, 1);
    clickInFirstBag(0);
    expect([GameData.inst.getHjmwDbWarehouse()[0], GameData.inst.getHjmwDbBagItemNum(0, SWORD)]).toEqual([
      { id: SWORD, num: 1 },
      1,
    ]);
    GameData.inst.delHjmwDbWarehouse(SWORD);
    const { m_list } = m_gameUI2.m_WarehouseWnd;
    m_list.onClickRow?.(m_list.rowAt(0)!, 0);
    expect(GameData.inst.getHjmwDbBagItemNum(1, EARTH)).toBe(7);
  });

  test('a hint sends a player without a weapon to the weapon in the warehouse', () => {
    const { m_gameUI1 } = duoView();
    const { m_hint, m_bagList } = m_gameUI1;
    const isHandVisible = () => driver.find('GameDbWnd/gameUI1/hand') !== null;
    GameData.inst.HjmwDbCoin = 1;
    GameData.inst.setHjmwDbHandItemId(0, 0);
    runFor(300);
    expect([m_hint.text, isHandVisible()]).toEqual(['点背包里的木剑，拿在手上', true]);
    click('GameDbWnd/gameUI1/ckBtn');
    runFor(300);
    expect(isHandVisible()).toBe(false);
    m_bagList.onClickRow?.(m_bagList.rowAt(0)!, 0);
    click('GameDbWnd/gameUI1/WarehouseWnd/closeBtn');
    runFor(300);
    expect([m_hint.text, isHandVisible()]).toEqual(['手上没有武器，去仓库取木剑', true]);
  });

  test('the bag scrolls to a new weapon that is only partly visible', () => {
    const { m_bagList } = duoView().m_gameUI1;
    for (let id = MURAMASA; id < MURAMASA + 5; id++) GameData.inst.addHjmwDbBagItem(0, id, 1);
    clickInBag(MURAMASA + 4, 0);
    press('GameDbWnd/gameUI1/bagList');
    drag(0, -30);
    runFor(300);
    liftFinger();
    GameData.inst.addHjmwDbBagItem(0, BEST_BOW, 1);
    runFor(700);
    const row = m_bagList.rowAt(5)!;
    expect(row.convertPointTo(m_bagList, { x: 0, y: row.height }).y).toBeCloseTo(m_bagList.height);
  });

  test('an arrow leads each player to ore', () => {
    const { m_game1, m_game2 } = duoView();
    const arrows = () => [m_game1, m_game2].flatMap((layer) => mapOf(layer).childrenOf(WayArrow));
    runFor(600);
    expect(arrows().map(({ visible }) => visible)).toEqual([false, false]);
    GameData.inst.HjmwDbCoin = 1;
    for (const role of [0, 1]) GameData.inst.setHjmDbRoleExp(role, 1);
    runFor(600);
    expect(arrows().map(({ visible }) => visible)).toEqual([true, true]);
  });

  test('players with the best weapon are sent to the last boss, then to the trial', () => {
    const { m_game1, m_gameUI1 } = duoView();
    GameData.inst.setHjmDbRoleExp(0, 1);
    GameData.inst.addHjmwDbBagItem(0, BEST_BOW, 1);
    clickInBag(BEST_BOW, 0);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('武器都齐了，去最外圈打BOSS吧');
    const boss = mapOf(m_game1)
      .childrenOf(Monster)
      .find(({ m_hpBar }) => m_hpBar.max === 3000)!;
    EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [boss.boundsInParent(), 3000, 0]);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('最外圈的BOSS打倒了，去一趟试炼，回来就有新的');
  });

  test('clicking an ore in the bag keeps the weapon in the hand', () => {
    GameData.inst.addHjmwDbBagItem(1, EARTH, 1);
    clickInBag(EARTH, 1);
    expect(GameData.inst.getHjmwDbHandItemId(1)).toBe(SWORD);
  });
});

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
import { DuoPage } from '../../../src/games/hjmWorld/duo/DuoHud.ts';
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
const [TREE, SWORD, STONE_SWORD, BEST_BOW, MEAT, EARTH, COPPER] = [
  4, 10001, 10002, 10015, 100001, 1001, 1004,
];
const BLOW_MS = 250;

const mapOf = (layer: Component) => layer.childAt(0, Component);
const playersOn = (layer: Component) => mapOf(layer).childrenOf(Player);
const countAt = (layer: Component, x: number, y: number) =>
  mapOf(layer)
    .childrenOf(MapItem)
    .filter((item) => item.x === x && item.y === y).length;
function pickAllUp(layer: Component): void {
  const [player] = playersOn(layer);
  for (const { x, y } of mapOf(layer).childrenOf(MapTool)) {
    player!.moveTo(x, y + 45);
    runFor(50);
  }
}
/** As a tap in the bag does. */
const take = (id: number, role?: number) =>
  EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [TableMgr.inst.sys_HjmWorldTool.getData(id)!, role]);
const use = (role?: number) => EventBus.Send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, [false, role]);

beforeEach(() => {
  closeGames();
  GameData.inst.clearData();
  // No save keeps them.
  GameData.inst.hjmDbAtkTime = 0;
  GameData.inst.hjmDbHpTime = 0;
  GameData.inst.hjmDbDbHpTime = [0, 0];
  startGame('HjmWorld', content);
});

test('a mode that there is not opens nothing', () => {
  closeGames();
  launch('HjmWorld', 2);
  runFor(3100);
  expect(driver.windows()).toEqual([]);
});

describe('one player', () => {
  const solo = () => WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.view;
  const reopen = () => {
    WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
    WindowMgr.Instance.openWindow(HjmWorldSoloWnd);
    runFor(100);
  };

  test('fells the trees beside the door, and what he puts up stands there again', () => {
    const { m_game } = solo();
    const [player] = playersOn(m_game);
    input.keyDown(D);
    runFor(500);
    input.keyUp(D);
    // The tree stops him.
    expect(player!.x).toBeGreaterThan(5184 - 25 - 5);
    expect(player!.x).toBeLessThanOrEqual(5184 - 25);
    input.keyDown(J);
    runFor(4 * BLOW_MS);
    input.keyUp(J);
    expect(countAt(m_game, 5184, 4896)).toBe(0);
    expect(GameData.inst.HjmwMapItem.length).toBeLessThan(13);

    GameData.inst.removeAllHjmwBagItem(TREE);
    GameData.inst.addHjmwBagItem(TREE, 1);
    player!.moveTo(5040, 5040);
    take(TREE);
    use();
    // A cell before him, a cell up: beside what is left of the hut. The hand is empty now.
    expect(GameData.inst.HjmwMapItem.at(-1)).toEqual({ id: TREE, x: 5088, y: 4896 });
    use();
    expect([GameData.inst.getHjmwBagItemNum(TREE), GameData.inst.HjmwHandItemId]).toEqual([0, 0]);
    reopen();
    expect(countAt(solo().m_game, 5088, 4896)).toBe(1);
    expect(countAt(solo().m_game, 5184, 4896)).toBe(0);
  });

  test('nothing grows on the boards of his hut, on the ways and in the ponds', () => {
    const map = solo().m_game.childAt(0, WorldMap);
    const bare = areasNamed(map.m_bare, 'bare');
    const grown = map.getScript(Blocks)!.all.filter(({ isPlacedByPlayer: isBuilt }) => !isBuilt);
    expect(grown.length).toBeGreaterThan(300);
    expect(grown.filter((plant) => bare.some((area) => overlap(area, plant)))).toEqual([]);
  });

  test('a blow is that of the weapon with which it began', () => {
    const damages: unknown[] = [];
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, damages, (_area, damage) => damages.push(damage));
    take(STONE_SWORD);
    use();
    take(MEAT);
    runFor(BLOW_MS);
    take(SWORD);
    GameData.inst.hjmDbAtkTime = 10;
    runFor(1000);
    use();
    runFor(BLOW_MS);
    expect(damages).toEqual([10, 12]);
  });

  test('the first monster takes nine blows, and bites twice whoever waits for it', () => {
    const { m_game } = solo();
    const [player] = playersOn(m_game);
    const monster = findNearest(mapOf(m_game).childrenOf(Monster), (foe) => foe, player!)!;
    // The stronger ones live farther from home.
    expect(monster.m_hpBar.max).toBe(50);
    let [blows, bites] = [0, 0];
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, null, () => blows++);
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, null, () => bites++);
    // On open ground before the hut.
    player!.moveTo(5040, 5200);
    monster.moveTo(5240, 5200);
    while (bites === 0) runFor(20);
    input.keyDown(J);
    while (!monster.disposed) runFor(20);
    input.keyUp(J);
    expect([blows, bites]).toEqual([9, 2]);
  });

  test('a boss leaves money, and food that heals', () => {
    const { m_game, m_gameUI } = solo();
    const monsters = mapOf(m_game).childrenOf(Monster);
    const boss = monsters.find(({ m_hpBar }) => m_hpBar.max === 1000)!;
    boss.moveTo(5040, 5250);
    EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [boss.boundsInParent(), 1000]);
    runFor(300);
    pickAllUp(m_game);
    const { inst } = GameData;
    expect([inst.HjmwCoin, inst.HjmwDiamond, inst.getHjmwBagItemNum(MEAT)]).toEqual([100, 5, 4]);
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [60]);
    take(MEAT);
    use();
    expect(m_gameUI.m_hpBar.value).toBe(90);
  });

  test('is told at every step what comes next, up to his first own sword', () => {
    const { m_game, m_gameUI } = solo();
    const { m_hint, m_hand } = m_gameUI;
    const next = () => {
      runFor(1000);
      return [m_hint.text, m_hand.visible];
    };
    const { inst } = GameData;
    expect(next()).toEqual(['按住攻击键，砍倒旁边的树', true]);
    // Before the door no tree is in reach.
    playersOn(m_game)[0]!.moveTo(5040, 5336);
    expect(next()).toEqual(['走到树旁，按住攻击键', false]);
    inst.HjmRoleExp = 1;
    expect(next()).toEqual(['石剑还差：铜锭 0/10　泥土 0/10　金币 0/100', true]);
    inst.HjmwCoin = 100;
    inst.addHjmwBagItem(EARTH, 10);
    expect(next()).toEqual(['石剑还差：铜锭 0/10', true]);
    inst.addHjmwBagItem(COPPER, 10);
    expect(next()).toEqual(['材料够了，去工作台合成石剑', true]);
    click('HjmWorldSoloWnd/btnGzt');
    click('HjmwCraftWindow/hcBtn');
    click('HjmwCraftWindow/closeBtn');
    expect(next()).toEqual(['点背包里的石剑，拿在手上', true]);
    take(STONE_SWORD);
    expect(next()).toEqual(['铜剑还差：铜锭 0/20　泥土 0/20　金币 0/500', false]);
    // With a better one from the shop he hears what the next one is good for.
    inst.addHjmwBagItem(MURAMASA, 1);
    take(MURAMASA);
    expect(next()).toEqual(['想要铁剑，先做铜剑：铜锭 0/20　泥土 0/20　金币 0/500', false]);
  });

  test('a newcomer is shown how to pick things up, then what to do with them', () => {
    const { m_game, m_gameUI } = solo();
    const [player] = playersOn(m_game);
    player!.moveTo(5050, 5000);
    input.keyDown(J);
    runFor(4 * BLOW_MS);
    input.keyUp(J);
    runFor(300);
    expect(m_gameUI.m_hint.text).toBe('走过去捡起来');
    pickAllUp(m_game);
    runFor(300);
    expect([GameData.inst.HjmwCoin > 0, m_gameUI.m_hint.text.slice(0, 4)]).toEqual([true, '石剑还差']);
  });

  test('the bag shows the weapon that is advised', () => {
    const { m_bagList } = solo().m_gameUI;
    for (const id of [STONE_SWORD, ...Array.from({ length: 12 }, (_, i) => 20001 + i)])
      GameData.inst.addHjmwBagItem(id, 1);
    // The best one is older than those that stand before it.
    GameData.inst.addHjmwBagItem(BEST_BOW, 1);
    runFor(1000);
    const row = m_bagList.rowAt(GameData.inst.HjmwBagItems.findIndex(({ id }) => id === BEST_BOW))!;
    const { x } = row.middleIn(m_bagList);
    expect([x > 0, x < m_bagList.width]).toEqual([true, true]);
  });

  test('goods that drop together lie apart', () => {
    const { m_game } = solo();
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [2000, 2000, [4, 4, 4]]);
    runFor(300);
    const [a, b, c] = mapOf(m_game).childrenOf(MapTool);
    const gaps = [
      [a, b],
      [b, c],
      [a, c],
    ].map(([one, other]) => Math.hypot(one!.x - other!.x, one!.y - other!.y));
    expect(Math.min(...gaps)).toBeGreaterThan(49);
  });

  test('money that lies on other money is seen as one, with the sum, but not where trees stand', () => {
    const { m_game } = solo();
    for (let i = 0; i < 30; i++) EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, [5232, 4944, [], 1, 1]);
    runFor(300);
    const seen = mapOf(m_game)
      .childrenOf(MapTool)
      .filter(({ visible }) => visible);
    expect(seen.length).toBeLessThan(15);
    for (const money of ['coin', 'diamond']) {
      const pile = seen.filter(({ m_c1 }) => m_c1.selectedPage === money);
      expect(pile.reduce((sum, { text }) => sum + Number(text || 1), 0)).toBe(30);
    }
    // Nobody gets what lies there.
    expect(seen.some(({ x, text }) => x > 5184 && x < 5184 + 96 && text)).toBe(false);
  });

  test('an arrow leads to ore that lies in the world, once the weapon breaks it quickly', () => {
    GameData.inst.HjmRoleExp = 1;
    const [arrow] = mapOf(solo().m_game).childrenOf(WayArrow);
    const isShown = (sword: number) => {
      GameData.inst.addHjmwBagItem(sword, 1);
      take(sword);
      runFor(600);
      return arrow!.visible;
    };
    expect([SWORD, STONE_SWORD].map(isShown)).toEqual([false, true]);
  });

  test('each level counts its own threshold, and fills the life, which also comes back by itself', () => {
    const { m_hpBar, m_levelBar } = solo().m_gameUI;
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [20]);
    GameData.inst.HjmRoleExp += 40;
    expect([GameData.inst.HjmRoleLevel, GameData.inst.HjmRoleExp]).toEqual([3, 5]);
    expect([m_levelBar.text, m_hpBar.value]).toEqual(['Lv.3', 150]);
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [20]);
    runFor(5000);
    expect(m_hpBar.value).toBe(135);
  });

  test('whoever falls begins again at home', () => {
    const { m_game, m_gameUI } = solo();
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

  test('whoever has put up a block on himself walks out of it', () => {
    const [player] = playersOn(solo().m_game);
    GameData.inst.addHjmwBagItem(TREE, 1);
    // On the last columns of the map the cell before him is his own.
    player!.moveTo(10_080 - 25, 5000);
    take(TREE);
    use();
    input.keyDown(S);
    runFor(500);
    input.keyUp(S);
    expect(player!.y).toBeGreaterThan(5000 + 96);
  });

  test('a sprint takes him farther than his legs', () => {
    const [player] = playersOn(solo().m_game);
    // Nothing stands before the hut.
    player!.moveTo(4770, 5330);
    click('HjmWorldSoloWnd/gameUI/btnGun');
    runFor(500);
    expect(player!.x).toBeGreaterThan(4770 + 400);
  });

  test('doubled life lasts over a change of place, and ends with its time', () => {
    GameData.inst.hjmDbHpTime = 3;
    reopen();
    const { m_hpBar } = solo().m_gameUI;
    expect(m_hpBar.value).toBe(100);
    runFor(3100);
    expect(m_hpBar.max).toBe(50);
  });
});

describe('two players', () => {
  const duo = () => WindowMgr.Instance.getOpenWindow(GameDbWnd)!.view;
  beforeEach(() => {
    WindowMgr.Instance.getOpenWindow(HjmWorldSoloWnd)!.close();
    launch('HjmWorld', 0);
    runFor(3100);
  });

  test('see the same world, each on a map of his own', () => {
    const { m_game1, m_game2 } = duo();
    const places = (layer: Component) => [
      ...playersOn(layer).map(({ x, y, m_roleIndex }) => [x, y, m_roleIndex.selectedIndex]),
      ...mapOf(layer)
        .childrenOf(Monster)
        .map(({ x, y, m_hpBar }) => [x, y, m_hpBar.value]),
    ];
    input.keyDown(D);
    runFor(1000);
    input.keyUp(D);
    const trees = () => [m_game1, m_game2].map((layer) => countAt(layer, 5376, 4896));
    expect(trees()).toEqual([1, 1]);
    // Weapons strike by themselves.
    runFor(3000);
    expect(trees()).toEqual([0, 0]);
    expect(places(m_game2)).toEqual(places(m_game1));
  });

  test('a gain is counted by the old threshold, and whoever has fallen lives again', () => {
    const { m_gameUI1, m_gameUI2 } = duo();
    EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [1, 60]);
    const pages = () => [m_gameUI1, m_gameUI2].map(({ m_winType }) => m_winType.selectedIndex);
    expect(pages()).toEqual([DuoPage.Play, DuoPage.Relife]);
    GameData.inst.setHjmDbRoleExp(0, 30);
    runFor(50);
    expect([GameData.inst.getHjmDbRoleLevel(0), GameData.inst.getHjmDbRoleExp(0)]).toEqual([4, 0]);
    expect([m_gameUI1.m_hpBar.value, m_gameUI2.m_hpBar.value, ...pages()]).toEqual([200, 50, 0, 0]);
  });

  test('the second one rises by his own video, where he lies; another doubles his life, but no blow', () => {
    const { m_game1, m_gameUI1, m_gameUI2 } = duo();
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
    use(1);
    runFor(BLOW_MS);
    expect([m_gameUI1.m_hpBar.max, m_gameUI2.m_hpBar.max, damages.at(-1)]).toEqual([50, 100, 6]);
  });

  test('each sees a monster that has come up to him beside his own figure', () => {
    const { m_game1, m_game2 } = duo();
    const asides = [m_game1, m_game2].map((layer, role) => {
      const [monster] = mapOf(m_game1).childrenOf(Monster);
      monster!.position.copyFrom(playersOn(m_game1)[role]!.position);
      runFor(500);
      return Math.abs(mapOf(layer).childrenOf(Monster)[0]!.drawOffsetX);
    });
    expect(asides.map((aside) => aside > 20)).toEqual([true, true]);
  });

  test('on either map whoever is seen in front covers those behind him', () => {
    const { m_game1, m_game2 } = duo();
    const crowd = mapOf(m_game1).childrenOf(Monster).slice(0, 3);
    for (const monster of crowd) monster.position.copyFrom(playersOn(m_game1)[1]!.position);
    runFor(1000);
    const seen = mapOf(m_game2).childrenOf(Monster).slice(0, 3);
    const rows = seen
      .toSorted((a, b) => a.y + a.drawOffsetY - b.y - b.drawOffsetY)
      .map(({ zIndex }) => zIndex);
    expect(rows).toEqual([...new Set(rows)].sort((a, b) => a - b));
  });

  test('name and life of a boss are seen beneath the buttons', () => {
    const { m_game1, m_gameUI1 } = duo();
    const [player] = playersOn(m_game1);
    const monsters = mapOf(m_game1).childrenOf(Monster);
    const boss = monsters.reduce((one, other) => (one.m_hpBar.max > other.m_hpBar.max ? one : other));
    boss.moveTo(player!.x, player!.y);
    runFor(500);
    const lowerEdge = m_gameUI1.m_btnShop.convertPointTo(stage, { x: 0, y: m_gameUI1.m_btnShop.height }).y;
    expect(boss.m_nameTF.convertPointTo(stage, { x: 0, y: 0 }).y).toBeGreaterThan(lowerEdge);
  });

  test('each panel asks for an ad of its own', () => {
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

  test('share a warehouse: what one puts in the other takes out; of what somebody holds one stays', () => {
    const { m_gameUI1, m_gameUI2 } = duo();
    GameData.inst.addHjmwDbBagItem(0, EARTH, 7);
    click('GameDbWnd/gameUI1/ckBtn');
    const putIn = (row: number) => m_gameUI1.m_bagList.onClickRow?.(m_gameUI1.m_bagList.rowAt(row)!, row);
    for (const row of [1, 0]) putIn(row);
    expect(GameData.inst.getHjmwDbWarehouse()).toEqual([{ id: EARTH, num: 7 }]);
    GameData.inst.addHjmwDbBagItem(0, SWORD, 1);
    putIn(0);
    expect([GameData.inst.getHjmwDbWarehouse()[0], GameData.inst.getHjmwDbBagItemNum(0, SWORD)]).toEqual([
      { id: SWORD, num: 1 },
      1,
    ]);
    GameData.inst.delHjmwDbWarehouse(SWORD);
    const { m_list } = m_gameUI2.m_WarehouseWnd;
    m_list.onClickRow?.(m_list.rowAt(0)!, 0);
    expect(GameData.inst.getHjmwDbBagItemNum(1, EARTH)).toBe(7);
  });

  test('whoever has put his weapon away is told where it is, and no hand points at the bag meanwhile', () => {
    const { m_gameUI1 } = duo();
    const { m_hint, m_bagList } = m_gameUI1;
    const isHandThere = () => driver.find('GameDbWnd/gameUI1/hand') !== null;
    GameData.inst.HjmwDbCoin = 1;
    GameData.inst.setHjmwDbHandItemId(0, 0);
    runFor(300);
    expect([m_hint.text, isHandThere()]).toEqual(['点背包里的木剑，拿在手上', true]);
    click('GameDbWnd/gameUI1/ckBtn');
    runFor(300);
    expect(isHandThere()).toBe(false);
    m_bagList.onClickRow?.(m_bagList.rowAt(0)!, 0);
    click('GameDbWnd/gameUI1/WarehouseWnd/closeBtn');
    runFor(300);
    expect([m_hint.text, isHandThere()]).toEqual(['手上没有武器，去仓库取木剑', true]);
  });

  test('a new weapon of which the bag shows only the upper edge is brought into view', () => {
    const { m_bagList } = duo().m_gameUI1;
    for (let id = MURAMASA; id < MURAMASA + 5; id++) GameData.inst.addHjmwDbBagItem(0, id, 1);
    take(MURAMASA + 4, 0);
    press('GameDbWnd/gameUI1/bagList');
    drag(0, -30);
    runFor(300);
    liftFinger();
    GameData.inst.addHjmwDbBagItem(0, BEST_BOW, 1);
    runFor(700);
    const row = m_bagList.rowAt(5)!;
    expect(row.convertPointTo(m_bagList, { x: 0, y: row.height }).y).toBeCloseTo(m_bagList.height);
  });

  test('each is led to ore: there is no mine for two', () => {
    const { m_game1, m_game2 } = duo();
    const arrows = () => [m_game1, m_game2].flatMap((layer) => mapOf(layer).childrenOf(WayArrow));
    runFor(600);
    expect(arrows().map(({ visible }) => visible)).toEqual([false, false]);
    GameData.inst.HjmwDbCoin = 1;
    for (const role of [0, 1]) GameData.inst.setHjmDbRoleExp(role, 1);
    runFor(600);
    expect(arrows().map(({ visible }) => visible)).toEqual([true, true]);
  });

  test('with every weapon they are sent to the last boss, and once he has fallen to the trial', () => {
    const { m_game1, m_gameUI1 } = duo();
    GameData.inst.setHjmDbRoleExp(0, 1);
    GameData.inst.addHjmwDbBagItem(0, BEST_BOW, 1);
    take(BEST_BOW, 0);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('武器都齐了，去最外圈打BOSS吧');
    const boss = mapOf(m_game1)
      .childrenOf(Monster)
      .find(({ m_hpBar }) => m_hpBar.max === 3000)!;
    EventBus.Send(EventNames.MVC_Hjmw_PLAYER_ATTACK, [boss.boundsInParent(), 3000, 0]);
    runFor(300);
    expect(m_gameUI1.m_hint.text).toBe('最外圈的BOSS打倒了，去一趟试炼，回来就有新的');
  });

  test('an ore does not take the place of a weapon', () => {
    GameData.inst.addHjmwDbBagItem(1, EARTH, 1);
    take(EARTH, 1);
    expect(GameData.inst.getHjmwDbHandItemId(1)).toBe(SWORD);
  });
});

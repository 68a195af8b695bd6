import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { driver, input, PointerEvent, runFor } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow, MaoGoodsType } from '#savedata/parts/DavGoods';
import { SaveStore } from '#savedata/SaveStore';
import type { TypedStack } from '#savedata/stacks';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import { MaoBossSelectWindow } from '../../../src/games/mao/base/MaoBossSelectWindow.ts';
import content from '../../../src/games/mao/content/dovaVev.ts';
import figures from '../../../src/games/mao/content/figures.ts';
import { TOP_ORDINARY_QUALITY } from '../../../src/games/mao/goods/guns.ts';
import { MaoConst } from '../../../src/games/mao/goods/MaoConst.ts';
import { MapGift } from '../../../src/games/mao/raid/actors/MaoPlayerScript.ts';
import { SoldierView } from '../../../src/games/mao/raid/actors/SoldierView.ts';
import { allBosses, isBossDefeated, recordBossDefeat } from '../../../src/games/mao/raid/bosses.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { Raid } from '../../../src/games/mao/raid/Raid.ts';
import { MaoBattleBagWindow } from '../../../src/games/mao/raid/windows/MaoBattleBagWindow.ts';
import { MaoRelifeWindow } from '../../../src/games/mao/raid/windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';
import { BagGoodsItem, BossItem, Foam, GiftBox, RaidArrow } from '../../../src/games/mao/ui/DovaVev.gen.ts';
import '../../../src/games/mao/launch.ts';

const LANDING_MS = 6100;
/** A rifle and a melee weapon. */
const [RIFLE, FRYING_PAN] = [1, 302];
/** Slower than the rifle, but with a longer range. */
const SNIPER = 99;
/** These improve the damage, the size of the magazine and the time between shots. */
const [BEST_SIGHT, LARGE_MAGAZINE, GRIP] = [3, 8, 11];
const HEAVY_ARMOUR = 42;
const BULLETS = 100;
const { sys_Accessory, sys_Clothing, sys_Drug, sys_MaoGun } = TableMgr.inst;
const rifle = sys_MaoGun.getData(RIFLE)!;
const FULL_MAGAZINE = `${rifle.Magazine}`;

beforeEach(() => {
  startGame('Mao', content, ...figures);
  GameData.inst.addPackage(MaoGoodsType.Goods_zd, 1, BULLETS, 0);
});

/** Ends the raid, so that loaded bullets don't get into the next test. */
afterEach(() => {
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
});

/** Starts a raid with all soldiers in the far corner, so that only those that a test moves near the cat take part. */
function startRaid(gun = RIFLE, Boss = false) {
  GameData.inst.wearEq(MaoGoodsType.Goods_qx, gun);
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.95);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleWindow, { map: 0, Boss, yx: false, level: 1 });
  random.mockRestore();
  runFor(LANDING_MS);
  return { hud: view.m_gameUI, raid: view.m_map.getScript(Raid)! };
}

/** Moves the last enemy next to the cat. */
function moveEnemyNearCat(raid: Raid, dx = 150) {
  const enemy = raid.m_enemyList.at(-1)!;
  const { x, y } = raid.hero.comp;
  enemy.owner.moveTo(x + dx, y);
  return enemy;
}

const hurtCat = (raid: Raid, damage: number) =>
  EventBus.Send(EventNames.MVC_BULLET_HIT, [raid.hero.player, damage]);
const bullets = () => GameData.inst.getPackage(MaoGoodsType.Goods_zd, 1);
const isOpen = (type: Parameters<typeof WindowMgr.Instance.getOpenWindow>[0]) =>
  WindowMgr.Instance.getOpenWindow(type) !== undefined;

test('the player wins the raid when the last soldier dies', () => {
  const { hud, raid } = startRaid();
  expect(hud.m_aliveNum.text).toBe(`${MaoConst.EnemyNum}`);
  for (const enemy of [...raid.m_enemyList]) EventBus.Send(EventNames.MVC_BULLET_HIT, [enemy, 500]);
  runFor(500);
  expect([isOpen(MaoResultWindow), GameData.inst.pieceNum]).toEqual([true, 1]);
  // The player gets the loot of the last soldier at once.
  expect(GameData.inst.Package.goods.filter(({ type }) => type === MaoGoodsType.Goods_bm)).toHaveLength(1);
  hurtCat(raid, 99_999);
  runFor(500);
  expect(isOpen(MaoRelifeWindow)).toBe(false);
  click('MaoResultWindow/dbBtn');
  runFor(500);
  expect([GameData.inst.pieceNum, isOpen(MaoBattleWindow), isOpen(MaoResultWindow)]).toEqual([
    2,
    false,
    false,
  ]);
});

test('the cat and a soldier are drawn side by side when their positions overlap', () => {
  const { raid } = startRaid();
  const { comp } = raid.hero;
  const soldier = raid.owner.childrenOf(SoldierView).at(-1)!;
  for (const dx of [40, -5]) {
    moveEnemyNearCat(raid, dx);
    runFor(500);
  }
  expect([soldier.drawOffsetX > 40, comp.facingSide, Math.sign(soldier.m_mao.scaleX)]).toEqual([true, 1, -1]);
});

test("soldiers don't walk beyond the edge of the map", () => {
  const { raid } = startRaid();
  const { width, height } = raid.owner;
  const soldier = raid.owner.childrenOf(SoldierView)[0]!;
  const positionAfterWalkingTo = (x: number, y: number) => {
    soldier.moveTo(x, y).walkNear({ x, y }, 0, 'linear');
    runFor(1600);
    return [soldier.x, soldier.y];
  };
  expect([positionAfterWalkingTo(-1, 0), positionAfterWalkingTo(width + 1, height + 1)]).toEqual([
    [50, 140],
    [width - 50, height],
  ]);
});

test('the cat has foam at its feet only while it is in the water', () => {
  const { raid } = startRaid();
  const { comp } = raid.hero;
  const foamAt = ({ x, y }: { x: number; y: number }) => {
    comp.moveTo(x, y);
    runFor(100);
    return comp.childrenOf(Foam).length;
  };
  const [map] = raid.owner.childrenOf(Component);
  const [pond] = map!.childrenNamed('wet');
  expect([foamAt(middleOf(pond!)), foamAt({ x: pond!.x, y: pond!.y - 50 })]).toEqual([1, 0]);
});

test('a roof becomes transparent when the cat can reach a crate below it', () => {
  const { raid } = startRaid();
  const house = raid.owner.childrenOf(Component)[0]!.childrenNamed('h')[0]!;
  const { x, y } = { x: house.x + house.width / 2, y: house.y + house.height };
  raid.hero.comp.moveTo(x, y + 20);
  runFor(500);
  const roofAlpha = () => house.children[0]!.alpha;
  expect(roofAlpha()).toBe(1);
  raid.crates.createGoods(x, y - 20);
  runFor(500);
  expect(roofAlpha()).toBe(0);
});

test('the player can pick up an item from a crate on a touch screen', () => {
  const { hud, raid } = startRaid();
  const [crate] = raid.crates.m_goodsList;
  const { x, y } = raid.hero.comp;
  crate!.view.moveTo(x + 400, y);
  const isCrateInReach = () => driver.find('MaoBattleWindow/openBtn') !== null;
  press('MaoBattleWindow/gameUI/ctrl/base');
  drag(90, 0);
  for (let ms = 0; ms < 3000 && !isCrateInReach(); ms += 50) runFor(50);
  liftFinger();
  click('MaoBattleWindow/openBtn');
  const { length } = crate!.goods;
  click('MaoBattleWindow/GoodsComp/list/GameGoodsItem');
  expect([length > 0, crate!.goods.length]).toEqual([true, length - 1]);
  expect(hud.m_GoodsComp.m_list.count).toBe(length - 1);
});

test('the arrows point to the nearest enemy and the nearest unopened crate', () => {
  const { raid } = startRaid();
  const { x, y } = raid.hero.comp;
  const [openedCrate, nearCrate, distantCrate] = raid.crates.m_goodsList;
  openedCrate!.wasOpened = true;
  for (const { view } of raid.crates.m_goodsList) view.moveTo(x + 2000, y);
  openedCrate!.view.moveTo(x - 400, y);
  nearCrate!.view.moveTo(x, y + 500);
  distantCrate!.view.moveTo(x + 900, y);
  moveEnemyNearCat(raid, 600);
  runFor(50);
  const arrows = raid.owner.childrenOf(RaidArrow).map(({ visible, angle }) => visible && Math.round(angle));
  expect(arrows).toEqual([0, 90]);
});

test('after a revival by video, the cat cannot be hurt for a while', () => {
  const { hud, raid } = startRaid();
  hurtCat(raid, 99_999);
  click('MaoRelifeWindow/relifeBtn');
  runFor(100);
  hurtCat(raid, 100);
  expect([hud.m_hpBar.value, isOpen(MaoRelifeWindow)]).toEqual([MaoConst.BaseHp, false]);
  runFor(5000);
  hurtCat(raid, 99_999);
  click('MaoRelifeWindow/cancelBtn');
  runFor(500);
  const isDoubled = driver.find('MaoResultWindow/dbBtn')?.touchable ?? false;
  expect([isDoubled, GameData.inst.pieceNum]).toEqual([false, 0]);
  click('MaoResultWindow/homeBtn');
  expect(isOpen(MaoBattleWindow)).toBe(false);
});

test('with one enemy left, the hint sends the player to crates if the bag has room', () => {
  const { hud, raid } = startRaid();
  const { x, y } = raid.hero.comp;
  for (const { view } of raid.crates.m_goodsList) view.moveTo(x + 2000, y);
  const hint = () => {
    runFor(50);
    return hud.m_hint.text;
  };
  raid.m_enemyList.splice(0, raid.m_enemyList.length - 2);
  const [hintAtDistance, lastSoldier] = [hint(), moveEnemyNearCat(raid)];
  const hintWithTwoSoldiers = hint();
  raid.m_enemyList.splice(0, 1);
  const hintWithOneSoldier = hint();
  GameData.inst.addPackage(MaoGoodsType.Goods_bm, 1, 1, 200);
  expect(
    [hintAtDistance, hintWithTwoSoldiers, hintWithOneSoldier, hint()].map((text) => text.includes('箱子')),
  ).toEqual([true, false, true, false]);
  expect(lastSoldier.owner.disposed).toBe(false);
});

test('the player can open a crate and take its items with the K key', () => {
  const { hud, raid } = startRaid();
  const [crate] = raid.crates.m_goodsList;
  const { weightHas, weightMax } = GameData.inst.Package;
  GameData.inst.addPackage(MaoGoodsType.Goods_bm, 1, 1, weightMax - weightHas - 12);
  crate!.goods.splice(
    0,
    99,
    { type: MaoGoodsType.Goods_qx, id: RIFLE, num: 1 },
    { type: MaoGoodsType.Goods_tk, id: 1, num: 1 },
    { type: MaoGoodsType.Goods_tk, id: 2, num: 1 },
  );
  const tips = vi.spyOn(CenterTips, 'showTips');
  raid.hero.comp.moveTo(crate!.view.x, crate!.view.y);
  const entriesLeft = Array.from({ length: 4 }, () => {
    runFor(50);
    input.keyDown('K'.charCodeAt(0));
    input.keyUp('K'.charCodeAt(0));
    return hud.m_GoodsComp.visible && crate!.goods.length;
  });
  expect(entriesLeft).toEqual([3, 2, 1, false]);
  expect(tips).not.toHaveBeenCalled();
});

test('the hint tells the player whether a crate is empty or its items are too heavy', () => {
  const { hud, raid } = startRaid();
  const [crate] = raid.crates.m_goodsList;
  raid.hero.comp.moveTo(crate!.view.x, crate!.view.y);
  click('MaoBattleWindow/openBtn');
  GameData.inst.addPackage(MaoGoodsType.Goods_bm, 1, 1, 200);
  const hintFor = (...goods: TypedStack[]) => {
    crate!.goods.splice(0, 99, ...goods);
    runFor(50);
    return hud.m_hint.text;
  };
  const heavyItem = { type: MaoGoodsType.Goods_qx, id: RIFLE, num: 1 };
  expect([hintFor(heavyItem), hintFor()]).toEqual([
    expect.stringContaining('太重'),
    expect.stringContaining('没有'),
  ]);
});

test('pressing a gun in the bag with two fingers equips it only once', () => {
  startRaid();
  GameData.inst.addPackage(MaoGoodsType.Goods_qx, 2, 1, 0);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  const row = view.m_list.rows.find((row) => row instanceof BagGoodsItem && row.m_eqBtn.visible);
  const { m_eqBtn } = row as BagGoodsItem;
  const tap = new PointerEvent('click', 1, 0, 0, m_eqBtn, null);
  const wear = m_eqBtn.onClick;
  wear?.(tap);
  wear?.(tap);
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  expect([Gun_1?.ID, Gun_2?.ID, GameData.inst.getPackage(MaoGoodsType.Goods_qx, 2)]).toEqual([RIFLE, 2, 0]);
});

test('the bag warns that replacing a gun destroys its accessories', () => {
  startRaid();
  GameData.inst.wearEq(MaoGoodsType.Goods_qx, 2);
  GameData.inst.WearEq.Gun_1!.Accessorys[0] = 1;
  GameData.inst.addPackage(MaoGoodsType.Goods_qx, 3, 1, 0);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  const warnings = view.m_list.rows.map((row) => {
    row.onClick?.(new PointerEvent('click', 1, 0, 0, row, null));
    runFor(50);
    return view.m_warns.selectedPage;
  });
  // The first row contains bullets, the second one a gun.
  expect(warnings).toEqual(['no', 'yes']);
});

test('dropping an item from the bag leaves the other items in it', () => {
  const { hud } = startRaid();
  const { inst } = GameData;
  for (const id of [1, 2]) inst.addMaoGoodsToPackage(MaoGoodsType.Goods_bm, id, 2);
  const expectedPackage = { ...inst.Package, goods: [{ type: MaoGoodsType.Goods_bm, id: 2, num: 2 }] };
  expectedPackage.weightHas -= getMaoGoodsRow(MaoGoodsType.Goods_bm, 1)!.Weight * 2;
  click('MaoBattleWindow/bagBtn');
  // First the bullets, then the trade goods below them.
  for (let dropCount = 0; dropCount < 2; dropCount++) {
    click('MaoBattleBagWindow/BagGoodsItem');
    click('MaoBattleBagWindow/BagGoodsItem/dqBtn');
  }
  expect(inst.Package).toEqual(expectedPackage);
  expect([hud.m_gun0.text, hud.m_gun0.m_reserveNum.text]).toEqual([FULL_MAGAZINE, '/0']);
});

test('the bag window closes when the cat dies', () => {
  const { raid } = startRaid();
  click('MaoBattleWindow/bagBtn');
  hurtCat(raid, 99_999);
  runFor(500);
  expect([isOpen(MaoBattleBagWindow), isOpen(MaoRelifeWindow)]).toEqual([false, true]);
});

test('soldiers keep walking after the raid is lost', () => {
  const { view } = WindowMgr.Instance.openWindow(MaoBattleWindow, { map: 0, Boss: false, yx: false });
  runFor(LANDING_MS);
  const raid = view.m_map.getScript(Raid)!;
  hurtCat(raid, 99_999);
  click('MaoRelifeWindow/cancelBtn');
  const positions = () => raid.m_enemyList.map(({ X, Y }) => X + Y);
  const countMoved = (positionsBefore: readonly number[]) =>
    positions().filter((place, i) => place !== positionsBefore[i]).length;
  runFor(10_000);
  const laterPositions = positions();
  runFor(1000);
  expect(countMoved(laterPositions)).toBeGreaterThan(0);
});

test('after a victory, the player gets the gun that a boss has dropped', () => {
  const { raid } = startRaid(RIFLE, true);
  const boss = raid.m_enemyList.find(({ BossData }) => BossData)!;
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.01);
  for (const enemy of [boss, ...raid.m_enemyList]) EventBus.Send(EventNames.MVC_BULLET_HIT, [enemy, 99_999]);
  random.mockRestore();
  runFor(500);
  expect(GameData.inst.getPackage(MaoGoodsType.Goods_qx, boss.BossData!.RewardsID)).toBe(1);
});

test('after a victory, the player gets the items left in the open crate', () => {
  const { raid } = startRaid();
  const [openCrate, bossCrate] = raid.crates.m_goodsList;
  const [loot, gun] = [
    { type: MaoGoodsType.Goods_bm, id: 9, num: 1 },
    { type: MaoGoodsType.Goods_qx, id: 344, num: 1 },
  ];
  openCrate!.goods.splice(0, 99, loot);
  raid.crates.m_goodsList[1] = { ...bossCrate!, goods: [gun], isFromBoss: true, wasOpened: true };
  raid.hero.comp.moveTo(openCrate!.view.x, openCrate!.view.y);
  click('MaoBattleWindow/openBtn');
  for (const enemy of [...raid.m_enemyList]) EventBus.Send(EventNames.MVC_BULLET_HIT, [enemy, 99_999]);
  expect(GameData.inst.Package.goods).toEqual(expect.arrayContaining([loot, gun]));
});

test('the hint leads a player without a gun to the unopened crates', () => {
  const { view } = WindowMgr.Instance.openWindow(MaoBattleWindow, { map: 0, Boss: false, yx: false });
  runFor(LANDING_MS);
  const { m_gun0, m_gun1 } = view.m_gameUI;
  expect([m_gun0, m_gun1].map((gun) => gun.m_chosen.selectedPage)).toEqual(['no', 'no']);
  const hints = [false, true].map((wasOpened) => {
    for (const crate of view.m_map.getScript(Raid)!.crates.m_goodsList) crate.wasOpened = wasOpened;
    runFor(50);
    return view.m_gameUI.m_hint.text;
  });
  expect(hints).toEqual([expect.stringContaining('找箱子'), expect.stringContaining('回家')]);
});

test('the hint suggests a melee weapon from the bag when the player has no bullets', () => {
  const { inst } = GameData;
  inst.clearPackage();
  inst.wearEq(MaoGoodsType.Goods_qx, 2);
  const { hud, raid } = startRaid();
  for (const crate of raid.crates.m_goodsList) crate.wasOpened = true;
  const changes: readonly (() => unknown)[] = [
    () => inst.WearEq.Gun_1!.Accessorys.splice(0, 1, BEST_SIGHT),
    () => inst.addPackage(MaoGoodsType.Goods_qx, FRYING_PAN, 1, 0),
    () => [inst.WearEq.Gun_1!.Accessorys.splice(0, 1, 0), inst.saveData()],
    () => {
      click('MaoBattleWindow/bagBtn');
      click('MaoBattleBagWindow/BagGoodsItem');
      click('MaoBattleBagWindow/BagGoodsItem/eqBtn');
    },
  ];
  const hints = changes.map((change) => {
    change();
    runFor(50);
    return hud.m_hint.text;
  });
  const expectedTexts = ['回家', '回家', '打开背包', '找敌人'];
  expect(hints).toEqual(expectedTexts.map((text) => expect.stringContaining(text)));
});

describe('guns', () => {
  test('accessories improve the damage, firing rate and magazine size of a gun', () => {
    const { inst } = GameData;
    inst.wearEq(MaoGoodsType.Goods_qx, RIFLE);
    for (const accessory of [BEST_SIGHT, LARGE_MAGAZINE, GRIP]) inst.wearEq(MaoGoodsType.Goods_pj, accessory);
    const { hud, raid } = startRaid(SNIPER);
    const sniper = sys_MaoGun.getData(SNIPER)!;
    const distance = sniper.AimRange - 40;
    moveEnemyNearCat(raid, distance);
    const shots: [damage: number, isAimed: boolean][] = [];
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, shots, (damage: number, _gun: number, target: unknown) =>
      shots.push([damage, target !== null]),
    );
    const fire = (gun: string) => {
      click(`MaoBattleWindow/${gun}`);
      press('MaoBattleWindow/atkBtn');
      runFor(1000);
      liftFinger();
      return shots.splice(0);
    };
    const { AtkR = 0 } = sys_Accessory.getData(BEST_SIGHT)!;
    const { MagazineR = 0 } = sys_Accessory.getData(LARGE_MAGAZINE)!;
    const { ShootS = 0 } = sys_Accessory.getData(GRIP)!;
    /** Shots in one second. The enemy is out of the rifle's range. */
    const shotsOf = ({ AimRange, ShootNum }: MaoGun, interval: number, damage: number) =>
      Array(Math.ceil(1 / interval) * ShootNum).fill([damage, distance <= AimRange]);
    expect([hud.m_gun0.text, fire('gun0'), fire('gun1')]).toEqual([
      `${Math.floor(rifle.Magazine * (1 + MagazineR))}`,
      shotsOf(rifle, rifle.ShootInterval * (1 - ShootS), rifle.Atk * (1 + AtkR)),
      shotsOf(sniper, sniper.ShootInterval, sniper.Atk),
    ]);
  });

  test('the gun keeps firing and reloading while the player holds the attack button', () => {
    const { hud, raid } = startRaid();
    const enemy = moveEnemyNearCat(raid, 300);
    enemy.owner.m_hpBar.max = 1e6;
    enemy.owner.m_hpBar.value = 1e6 - 1;
    expect([hud.m_gun0.text, hud.m_gun0.m_reserveNum.text]).toEqual([
      FULL_MAGAZINE,
      `/${BULLETS - rifle.Magazine}`,
    ]);
    const shotIntervalMs = rifle.ShootInterval * 1000;
    press('MaoBattleWindow/atkBtn');
    runFor(10 * shotIntervalMs - 10);
    expect(hud.m_gun0.text).toBe(`${rifle.Magazine - 10 * rifle.ShootNum}`);
    runFor((rifle.Magazine / rifle.ShootNum - 10) * shotIntervalMs);
    expect(hud.m_gun0.text).toBe('0');
    runFor(rifle.ReloadTime * 1000 + 200);
    expect([Number(hud.m_gun0.text) < rifle.Magazine, hud.m_gun0.m_reserveNum.text]).toEqual([
      true,
      `/${BULLETS - 2 * rifle.Magazine}`,
    ]);
    liftFinger();
    click('MaoBattleWindow/gun0');
    expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
  });

  test('the gun stops firing when the player lifts the finger outside the attack button', () => {
    const { hud } = startRaid();
    press('MaoBattleWindow/atkBtn');
    runFor(100);
    drag(-500, 0);
    liftFinger();
    const bulletsLeft = hud.m_gun0.text;
    runFor(1000);
    expect(hud.m_gun0.text).toBe(bulletsLeft);
  });

  test('the player gets unused bullets back from the gun after a raid', () => {
    startRaid();
    expect(bullets()).toBe(BULLETS - rifle.Magazine);
    press('MaoBattleWindow/atkBtn');
    runFor(50);
    liftFinger();
    const savedData = JSON.parse(SaveStore.inst.getData() ?? '');
    EventBus.Send(EventNames.MVC_Mao_GO_HOME);
    runFor(200);
    expect(bullets()).toBe(BULLETS - 1);

    driver.goHome();
    driver.load(savedData);
    driver.launch('Mao');
    runFor(4000);
    expect(bullets()).toBe(BULLETS - 1);
  });

  test('the gun never runs out of bullets next to the ammunition supply', () => {
    const { hud, raid } = startRaid();
    raid.hero.comp.moveTo(600, 650);
    runFor(50);
    press('MaoBattleWindow/atkBtn');
    runFor(1000);
    liftFinger();
    expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
  });

  test('the cat equips a gun from a crate if it has a free hand', () => {
    const { hud, raid } = startRaid();
    const [crate] = raid.crates.m_goodsList;
    crate!.goods.splice(0, 99, { type: MaoGoodsType.Goods_qx, id: 2, num: 1 });
    raid.hero.comp.moveTo(crate!.view.x, crate!.view.y);
    click('MaoBattleWindow/openBtn');
    hud.m_GoodsComp.m_list.onClickRow?.(hud.m_GoodsComp.m_list.rowAt(0)!, 0);
    expect([GameData.inst.WearEq.Gun_2?.ID, GameData.inst.getPackage(MaoGoodsType.Goods_qx, 2)]).toEqual([
      2, 0,
    ]);
    expect(Number(hud.m_gun1.text)).toBeGreaterThan(0);
  });

  test('a gun from a crate is already loaded when the player has no bullets', () => {
    GameData.inst.clearPackage();
    GameData.inst.wearEq(MaoGoodsType.Goods_qx, 2);
    const { hud, raid } = startRaid();
    const [crate] = raid.crates.m_goodsList;
    crate!.goods.splice(0, 99, { type: MaoGoodsType.Goods_qx, id: 3, num: 1 });
    raid.hero.comp.moveTo(crate!.view.x, crate!.view.y);
    click('MaoBattleWindow/openBtn');
    expect(raid.hero.guns.attackProblem).toBe('bullets');
    hud.m_GoodsComp.m_list.onClickRow?.(hud.m_GoodsComp.m_list.rowAt(0)!, 0);
    expect([hud.m_gun0.text, raid.hero.guns.attackProblem]).toEqual(['20', null]);
  });
});

test('a melee weapon hits only enemies in front of the cat', () => {
  const { raid } = startRaid(FRYING_PAN);
  const [enemyBehind, enemyInFront] = [moveEnemyNearCat(raid, 70), raid.m_enemyList[0]!];
  enemyInFront.owner.moveTo(raid.hero.comp.x - 100, raid.hero.comp.y);
  const hpBefore = [enemyBehind, enemyInFront].map(({ owner }) => owner.m_hpBar.value);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [Math.PI]);
  runFor(50);
  press('MaoBattleWindow/atkBtn');
  liftFinger();
  runFor(100);
  expect([enemyBehind, enemyInFront].map(({ owner }, i) => hpBefore[i]! - owner.m_hpBar.value)).toEqual([
    0,
    sys_MaoGun.getData(FRYING_PAN)!.Atk,
  ]);
});

test('firing uses up no bullets while the cat wears the mecha', () => {
  GameData.inst.wearJJ = true;
  const { hud, raid } = startRaid();
  expect(hud.m_hpBar.value).toBe(12_000);
  const shots = vi.fn();
  EventBus.On(EventNames.MVC_ATK_Create_Bullet, {}, (damage: number) => shots(damage));
  press('MaoBattleWindow/atkBtn');
  runFor(950);
  liftFinger();
  expect([shots.mock.calls.length, hud.m_gun0.text]).toEqual([10, FULL_MAGAZINE]);
  const { x } = raid.hero.comp;
  click('MaoBattleWindow/flyBtn');
  runFor(300);
  expect(raid.hero.comp.x - x).toBe(500);
  moveEnemyNearCat(raid).owner.m_hpBar.value = 1e6;
  shots.mockClear();
  runFor(2100);
  expect(shots).toHaveBeenCalledWith(500);

  raid.hero.comp.moveTo(raid.owner.width, 600);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
  click('MaoBattleWindow/flyBtn');
  runFor(200);
  expect(raid.hero.comp.x).toBeLessThanOrEqual(raid.owner.width);
});

test("the mecha's cannon doesn't fire before the cat has landed", () => {
  GameData.inst.wearJJ = true;
  const { view } = WindowMgr.Instance.openWindow(MaoBattleWindow, { map: 0, Boss: false, yx: false });
  const shots = vi.fn();
  EventBus.On(EventNames.MVC_ATK_Create_Bullet, {}, (damage: number) => damage === 500 && shots());
  const raid = view.m_map.getScript(Raid)!;
  for (let ms = 0; ms < LANDING_MS - 200; ms += 100) {
    moveEnemyNearCat(raid);
    runFor(100);
  }
  expect([raid.hero.player.hasLanded, shots.mock.calls.length]).toEqual([false, 0]);
});

test.each([1, 3])("a double tap on the player's only drug %i heals the cat only once", (drug) => {
  GameData.inst.wearEq(MaoGoodsType.Goods_yf, HEAVY_ARMOUR);
  GameData.inst.addPackage(MaoGoodsType.Goods_yp, drug, 1, 5);
  const { hud, raid } = startRaid();
  hurtCat(raid, 4000);
  click('MaoBattleWindow/ypBtn');
  const [item] = hud.m_ypBtn.m_listComp.children;
  const tap = new PointerEvent('click', 1, 0, 0, item!, null);
  const use = item?.onClick;
  use?.(tap);
  use?.(tap);
  const armour = sys_Clothing.getData(HEAVY_ARMOUR)!;
  const fullHp = MaoConst.BaseHp + armour.Hp!;
  const { Hp = 0, HpR = 0 } = sys_Drug.getData(drug)!;
  expect([hud.m_hpBar.value, hud.m_ypBtn.m_showList.selectedPage]).toEqual([
    fullHp - 4000 * (1 - armour.Defense!) + Hp + HpR * fullHp,
    'closed',
  ]);
});

test('a gift box gives the player either full health or a high-quality gun', () => {
  const { hud, raid } = startRaid();
  const [map] = raid.owner.childrenOf(Component);
  const boxes = map!.getChild('crates')!.children.filter((object) => object instanceof GiftBox);
  const pickUpBox = (type: number) => {
    const { x, y } = raid.hero.comp;
    boxes.find(({ m_type }) => m_type.selectedIndex === type)!.moveTo(x, y);
    runFor(50);
    return [hud.m_hpBar.value, GameData.inst.WearEq.Gun_2?.GunData.Quality];
  };
  hurtCat(raid, 1000);
  expect([pickUpBox(MapGift.Health), pickUpBox(MapGift.Gun)]).toEqual([
    [MaoConst.BaseHp, undefined],
    [MaoConst.BaseHp, TOP_ORDINARY_QUALITY],
  ]);
});

test('a soldier shoots from farther away after being hit', () => {
  const { hud, raid } = startRaid();
  const soldier = moveEnemyNearCat(raid, 400);
  runFor(3000);
  const hpBefore = hud.m_hpBar.value;
  EventBus.Send(EventNames.MVC_BULLET_HIT, [soldier, 1]);
  runFor(3000);
  expect([hpBefore, hud.m_hpBar.value < hpBefore]).toEqual([MaoConst.BaseHp, true]);
});

test('a boss follows the cat and attacks it', () => {
  const { hud, raid } = startRaid(RIFLE, true);
  const boss = moveEnemyNearCat(raid, 240);
  const { x } = boss.owner;
  runFor(600);
  expect(boss.owner.x).toBeLessThan(x);
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp - 500);
});

test('the result window tells the player when all bosses are defeated', () => {
  const [first, ...others] = allBosses();
  others.forEach(recordBossDefeat);
  const { view } = WindowMgr.Instance.openWindow(MaoBossSelectWindow);
  const isMarked = () => view.m_list.rows.map((row) => row instanceof BossItem && row.m_state.selectedPage);
  expect(isMarked()).toEqual(['here', ...others.map(() => 'beaten'), 'coming', 'coming']);

  const { raid } = startRaid(RIFLE, true);
  for (const enemy of [...raid.m_enemyList]) EventBus.Send(EventNames.MVC_BULLET_HIT, [enemy, 99_999]);
  runFor(500);
  expect([isBossDefeated(first!), driver.find('MaoResultWindow/news')?.text]).toEqual([
    true,
    expect.stringContaining('全部击败'),
  ]);
  click('MaoResultWindow/homeBtn');
  runFor(500);
  expect(isMarked()[0]).toBe('beaten');
});

test('a revival video that ends after the raid has no effect', () => {
  const { raid } = startRaid();
  const videos: (() => void)[] = [];
  vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementation((_caller, end) => {
    videos.push(() => end?.({ code: 0 }));
  });
  hurtCat(raid, 99_999);
  click('MaoRelifeWindow/relifeBtn');
  click('MaoRelifeWindow/cancelBtn');
  runFor(300);
  for (const end of videos) end();
  expect(isOpen(MaoResultWindow)).toBe(true);
  vi.restoreAllMocks();
});

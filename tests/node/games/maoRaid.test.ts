import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, input, PointerEvent, runFor } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import { SaveStore } from '#savedata/SaveStore';
import type { TypedStack } from '#savedata/stacks';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import { MaoBossSelectWindow } from '../../../src/games/mao/base/MaoBossSelectWindow.ts';
import content from '../../../src/games/mao/content/dovaVev.ts';
import figures from '../../../src/games/mao/content/figures.ts';
import { GoodsType } from '../../../src/games/mao/goods/GoodsType.ts';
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
import type { ShootGameUI } from '../../../src/games/mao/ui/DovaVev.gen.ts';
import { BagGoodsItem, BossItem, Foam, GiftBox, RaidArrow } from '../../../src/games/mao/ui/DovaVev.gen.ts';
import '../../../src/games/mao/launch.ts';

const LANDING_MS = 6100;
/** The cat has a rifle in most tests. The sniper rifle is slower, but has a longer range. */
const [RIFLE, SNIPER_RIFLE, FRYING_PAN] = [1, 99, 302];
const OTHER_GUN = 2;
/** These improve the damage, the size of the magazine and the time between shots. */
const [BEST_SIGHT, LARGE_MAGAZINE, GRIP] = [3, 8, 11];
const HEAVY_ARMOUR = 42;
const BULLET = 1;
const BULLET_COUNT = 100;
/** More than enough damage to defeat the cat or any enemy. */
const DEADLY_DAMAGE = 99_999;
/** Fills the bag completely. */
const BAG_WEIGHT = 200;
const { sys_Accessory, sys_Clothing, sys_Drug, sys_MaoGun } = TableMgr.inst;
const rifle = sys_MaoGun.getData(RIFLE)!;
const FULL_MAGAZINE = `${rifle.Magazine}`;

beforeEach(() => {
  startGame('Mao', content, ...figures);
  game().addPackage(GoodsType.Bullet, BULLET, BULLET_COUNT, 0);
});

/** Ends the raid, so that loaded bullets don't get into the next test. */
afterEach(() => {
  goHome();
});

const game = () => GameData.inst;
const goHome = () => EventBus.Send(EventNames.MVC_Mao_GO_HOME);
const isOpen = (type: Parameters<typeof WindowMgr.Instance.getOpenWindow>[0]) =>
  WindowMgr.Instance.getOpenWindow(type) !== undefined;

/** Starts a raid with the equipment that the cat wears. The cat is still in the plane. */
function openRaid(hasBoss = false) {
  const { view } = WindowMgr.Instance.openWindow(MaoBattleWindow, {
    map: 0,
    Boss: hasBoss,
    yx: false,
    level: 1,
  });
  const raid = view.m_map.getScript(Raid)!;
  return { hud: view.m_gameUI, raid, cat: raid.hero.comp };
}

/** Starts a raid with all soldiers in the far corner, so that only those that a test moves near the cat take part. */
function startRaid({ gun = RIFLE, hasBoss = false } = {}) {
  game().wearEq(GoodsType.Weapon, gun);
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.95);
  const raid = openRaid(hasBoss);
  random.mockRestore();
  runFor(LANDING_MS);
  return raid;
}

// ---- Enemies and damage

type Enemy = Raid['m_enemyList'][number];

/** Moves the last enemy next to the cat. */
function moveEnemyNearCat(raid: Raid, dx = 150) {
  const enemy = raid.m_enemyList.at(-1)!;
  const { x, y } = raid.hero.comp;
  enemy.owner.moveTo(x + dx, y);
  return enemy;
}

const hurtCat = (raid: Raid, damage: number) =>
  EventBus.Send(EventNames.MVC_BULLET_HIT, [raid.hero.player, damage]);

const hurtEnemy = (enemy: Enemy, damage: number) => EventBus.Send(EventNames.MVC_BULLET_HIT, [enemy, damage]);

function hurtAllEnemies(raid: Raid, damage = DEADLY_DAMAGE): void {
  for (const enemy of [...raid.m_enemyList]) hurtEnemy(enemy, damage);
}

// ---- Controls

function fireFor(ms: number): void {
  press('MaoBattleWindow/atkBtn');
  runFor(ms);
  liftFinger();
}

/** Presses a button with two fingers at once. The second press counts even if the first one has removed the button. */
function pressWithTwoFingers(button: DisplayObject): void {
  const { onClick } = button;
  const tap = new PointerEvent('click', 1, 0, 0, button, null);
  onClick?.(tap);
  onClick?.(tap);
}

/** Replaces the contents of the first crate, and opens it. */
function openCrateWith({ raid, cat }: ReturnType<typeof startRaid>, ...goods: readonly TypedStack[]) {
  const [crate] = raid.crates.m_goodsList;
  crate!.goods.splice(0, 99, ...goods);
  cat.moveTo(crate!.view.x, crate!.view.y);
  click('MaoBattleWindow/openBtn');
  return crate!;
}

function pickUpFirstItem({ m_GoodsComp: { m_list } }: ShootGameUI): void {
  m_list.onClickRow?.(m_list.rowAt(0)!, 0);
}

function moveCratesAway({ crates, hero }: Raid): void {
  for (const { view } of crates.m_goodsList) view.moveTo(hero.comp.x + 2000, hero.comp.y);
}

function currentHint(hud: ShootGameUI): string {
  runFor(50);
  return hud.m_hint.text;
}

const weapon = (id: number): TypedStack => ({ type: GoodsType.Weapon, id, num: 1 });

// ---- Victory and defeat

test('the player wins the raid and gets some loot when the last soldier dies', () => {
  const { hud, raid } = startRaid();
  const maxSoldierHp = 500;
  expect(hud.m_aliveNum.text).toBe(`${MaoConst.EnemyNum}`);

  hurtAllEnemies(raid, maxSoldierHp);
  runFor(500);
  const tradeGoods = game().Package.goods.filter(({ type }) => type === GoodsType.TradeGood);
  expect({ hasWon: isOpen(MaoResultWindow), mechaPieces: game().pieceNum }).toEqual({
    hasWon: true,
    mechaPieces: 1,
  });
  expect(tradeGoods).toHaveLength(1);

  // A late hit doesn't turn the victory into a defeat.
  hurtCat(raid, DEADLY_DAMAGE);
  runFor(500);
  expect(isOpen(MaoRelifeWindow)).toBe(false);
});

test('a video after a victory doubles the mecha pieces and leads back to the base', () => {
  const { raid } = startRaid();
  hurtAllEnemies(raid);

  click('MaoResultWindow/dbBtn');
  runFor(500);

  expect(game().pieceNum).toBe(2);
  expect({ raid: isOpen(MaoBattleWindow), result: isOpen(MaoResultWindow) }).toEqual({
    raid: false,
    result: false,
  });
});

test('after a victory, the player gets the gun that a boss has dropped', () => {
  const { raid } = startRaid({ hasBoss: true });
  const boss = raid.m_enemyList.find(({ BossData }) => BossData)!;

  // Bosses drop their guns by chance.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.01);
  hurtEnemy(boss, DEADLY_DAMAGE);
  hurtAllEnemies(raid);
  random.mockRestore();
  runFor(500);

  expect(game().getPackage(GoodsType.Weapon, boss.BossData!.RewardsID)).toBe(1);
});

test('after a victory, the player gets the items left in the open crate and the guns of bosses', () => {
  const started = startRaid();
  const { raid } = started;
  const loot = { type: GoodsType.TradeGood, id: 9, num: 1 };
  const bossGun = weapon(344);
  openCrateWith(started, loot);
  const bossCrate = raid.crates.m_goodsList[1]!;
  raid.crates.m_goodsList[1] = { ...bossCrate, goods: [bossGun], isFromBoss: true, wasOpened: true };

  hurtAllEnemies(raid);

  expect(game().Package.goods).toEqual(expect.arrayContaining([loot, bossGun]));
});

test('after a revival by video, the cat cannot be hurt for a while', () => {
  const { hud, raid } = startRaid();
  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/relifeBtn');
  runFor(100);

  hurtCat(raid, 100);
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp);
  expect(isOpen(MaoRelifeWindow)).toBe(false);

  runFor(5000);
  hurtCat(raid, DEADLY_DAMAGE);
  expect(isOpen(MaoRelifeWindow)).toBe(true);
});

test('the player gets no mecha pieces after a defeat', () => {
  const { raid } = startRaid();
  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/cancelBtn');
  runFor(500);
  const canDoublePieces = driver.find('MaoResultWindow/dbBtn')?.touchable ?? false;
  expect({ canDoublePieces, mechaPieces: game().pieceNum }).toEqual({
    canDoublePieces: false,
    mechaPieces: 0,
  });

  click('MaoResultWindow/homeBtn');
  expect(isOpen(MaoBattleWindow)).toBe(false);
});

test('a revival video that ends after the raid has no effect', () => {
  const { raid } = startRaid();
  const runningVideos: (() => void)[] = [];
  vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementation((_caller, end) => {
    runningVideos.push(() => end?.({ code: 0 }));
  });
  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/relifeBtn');
  click('MaoRelifeWindow/cancelBtn');
  runFor(300);

  for (const endVideo of runningVideos) endVideo();

  expect(isOpen(MaoResultWindow)).toBe(true);
  vi.restoreAllMocks();
});

test('soldiers keep walking after the raid is lost', () => {
  const { raid } = openRaid();
  runFor(LANDING_MS);
  const soldierPositions = () => raid.m_enemyList.map(({ X, Y }) => ({ x: X, y: Y }));
  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/cancelBtn');

  runFor(10_000);
  const positionsAfterDefeat = soldierPositions();
  runFor(1000);

  expect(soldierPositions()).not.toEqual(positionsAfterDefeat);
});

// ---- The map

test('the cat and a soldier are drawn side by side when their positions overlap', () => {
  const { raid, cat } = startRaid();
  const soldier = raid.owner.childrenOf(SoldierView).at(-1)!;

  // The soldier comes from the right and walks a little too far.
  for (const dx of [40, -5]) {
    moveEnemyNearCat(raid, dx);
    runFor(500);
  }

  expect(soldier.drawOffsetX).toBeGreaterThan(40);
  const [right, left] = [1, -1];
  expect({ catLooks: cat.facingSide, soldierLooks: Math.sign(soldier.m_mao.scaleX) }).toEqual({
    catLooks: right,
    soldierLooks: left,
  });
});

test("soldiers don't walk beyond the edge of the map", () => {
  const { raid } = startRaid();
  const { width, height } = raid.owner;
  const soldier = raid.owner.childrenOf(SoldierView)[0]!;
  const positionAfterWalkingTo = (x: number, y: number) => {
    soldier.moveTo(x, y).walkNear({ x, y }, 0, 'linear');
    runFor(1600);
    return { x: soldier.x, y: soldier.y };
  };
  const margin = { side: 50, top: 140 };

  expect(positionAfterWalkingTo(-1, 0)).toEqual({ x: margin.side, y: margin.top });
  expect(positionAfterWalkingTo(width + 1, height + 1)).toEqual({ x: width - margin.side, y: height });
});

test('the cat has foam at its feet only while it is in the water', () => {
  const { raid, cat } = startRaid();
  const [map] = raid.owner.childrenOf(Component);
  const [pond] = map!.childrenNamed('wet');
  const foamCountAt = ({ x, y }: { x: number; y: number }) => {
    cat.moveTo(x, y);
    runFor(100);
    return cat.childrenOf(Foam).length;
  };

  expect(foamCountAt(middleOf(pond!))).toBe(1);
  expect(foamCountAt({ x: pond!.x, y: pond!.y - 50 })).toBe(0);
});

test('a roof becomes transparent when the cat can reach a crate below it', () => {
  const { raid, cat } = startRaid();
  const [map] = raid.owner.childrenOf(Component);
  const house = map!.childrenNamed('h')[0]!;
  const roofAlpha = () => house.children[0]!.alpha;
  const door = { x: house.x + house.width / 2, y: house.y + house.height };

  cat.moveTo(door.x, door.y + 20);
  runFor(500);
  expect(roofAlpha()).toBe(1);

  raid.crates.createGoods(door.x, door.y - 20);
  runFor(500);
  expect(roofAlpha()).toBe(0);
});

test('the arrows point to the nearest enemy and the nearest unopened crate', () => {
  const { raid, cat } = startRaid();
  const [openedCrate, nearCrate, distantCrate] = raid.crates.m_goodsList;
  moveCratesAway(raid);
  openedCrate!.wasOpened = true;
  openedCrate!.view.moveTo(cat.x - 400, cat.y);
  nearCrate!.view.moveTo(cat.x, cat.y + 500);
  distantCrate!.view.moveTo(cat.x + 900, cat.y);
  moveEnemyNearCat(raid, 600);
  runFor(50);

  const [enemyArrow, crateArrow] = raid.owner.childrenOf(RaidArrow);
  expect({ isVisible: enemyArrow!.visible, angle: Math.round(enemyArrow!.angle) }).toEqual({
    isVisible: true,
    angle: 0,
  });
  expect({ isVisible: crateArrow!.visible, angle: Math.round(crateArrow!.angle) }).toEqual({
    isVisible: true,
    angle: 90,
  });
});

// ---- Crates and the bag

test('the player can pick up an item from a crate on a touch screen', () => {
  const { hud, raid, cat } = startRaid();
  const [crate] = raid.crates.m_goodsList;
  const [firstItem, ...otherItems] = crate!.goods;
  crate!.view.moveTo(cat.x + 400, cat.y);

  press('MaoBattleWindow/gameUI/ctrl/base');
  drag(90, 0);
  runUntilPressable('MaoBattleWindow/openBtn', 3000);
  liftFinger();
  click('MaoBattleWindow/openBtn');
  click('MaoBattleWindow/GoodsComp/list/GameGoodsItem');

  expect(firstItem).toBeDefined();
  expect(crate!.goods).toEqual(otherItems);
  expect(hud.m_GoodsComp.m_list.count).toBe(otherItems.length);
});

test('the K key opens a crate, picks up what the cat can carry, and closes the crate', () => {
  const { hud, raid, cat } = startRaid();
  const [crate] = raid.crates.m_goodsList;
  const helmet = (id: number): TypedStack => ({ type: GoodsType.Helmet, id, num: 1 });
  crate!.goods.splice(0, 99, weapon(RIFLE), helmet(1), helmet(2));
  cat.moveTo(crate!.view.x, crate!.view.y);
  // The rifle and one of the helmets still fit into the bag.
  const { weightHas, weightMax } = game().Package;
  game().addPackage(GoodsType.TradeGood, 1, 1, weightMax - weightHas - 12);
  const tips = vi.spyOn(CenterTips, 'showTips');
  const crateAfterKey = () => {
    runFor(50);
    input.keyDown('K'.charCodeAt(0));
    input.keyUp('K'.charCodeAt(0));
    return { isOpen: hud.m_GoodsComp.visible, itemsLeft: crate!.goods.length };
  };

  expect(crateAfterKey()).toEqual({ isOpen: true, itemsLeft: 3 });
  expect(crateAfterKey()).toEqual({ isOpen: true, itemsLeft: 2 });
  expect(crateAfterKey()).toEqual({ isOpen: true, itemsLeft: 1 });
  expect(crateAfterKey()).toEqual({ isOpen: false, itemsLeft: 1 });
  expect(tips).not.toHaveBeenCalled();
});

test('pressing a gun in the bag with two fingers equips it only once', () => {
  startRaid();
  game().addPackage(GoodsType.Weapon, OTHER_GUN, 1, 0);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  const rows = view.m_list.rows.filter((row) => row instanceof BagGoodsItem);
  const gunRow = rows.find((row) => row.m_eqBtn.visible)!;

  pressWithTwoFingers(gunRow.m_eqBtn);

  const { Gun_1, Gun_2 } = game().WearEq;
  expect({
    firstGun: Gun_1?.ID,
    secondGun: Gun_2?.ID,
    gunsInBag: game().getPackage(GoodsType.Weapon, OTHER_GUN),
  }).toEqual({ firstGun: RIFLE, secondGun: OTHER_GUN, gunsInBag: 0 });
});

test('the bag warns that replacing a gun destroys its accessories', () => {
  startRaid();
  game().wearEq(GoodsType.Weapon, OTHER_GUN);
  game().WearEq.Gun_1!.Accessorys[0] = 1;
  game().addPackage(GoodsType.Weapon, 3, 1, 0);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  const [bulletRow, gunRow] = view.m_list.rows;
  const warningAfterPressing = (row: DisplayObject) => {
    row.onClick?.(new PointerEvent('click', 1, 0, 0, row, null));
    runFor(50);
    return view.m_warns.selectedPage;
  };

  expect(warningAfterPressing(bulletRow!)).toBe('no');
  expect(warningAfterPressing(gunRow!)).toBe('yes');
});

test('dropping an item from the bag leaves the other items in it', () => {
  const { hud } = startRaid();
  const [droppedGood, keptGood] = [1, 2].map((id) => getMaoGoodsRow(GoodsType.TradeGood, id)!);
  for (const { ID } of [droppedGood!, keptGood!]) game().addMaoGoodsToPackage(GoodsType.TradeGood, ID, 2);
  const weightBefore = game().Package.weightHas;
  const dropFirstItem = () => {
    click('MaoBattleBagWindow/BagGoodsItem');
    click('MaoBattleBagWindow/BagGoodsItem/dqBtn');
  };

  click('MaoBattleWindow/bagBtn');
  // The bullets are at the top, the trade goods below them.
  dropFirstItem();
  dropFirstItem();

  expect(game().Package).toMatchObject({
    goods: [{ type: GoodsType.TradeGood, id: keptGood!.ID, num: 2 }],
    weightHas: weightBefore - 2 * droppedGood!.Weight,
  });
  expect({ loadedBullets: hud.m_gun0.text, otherBullets: hud.m_gun0.m_reserveNum.text }).toEqual({
    loadedBullets: FULL_MAGAZINE,
    otherBullets: '/0',
  });
});

test('the bag window closes when the cat dies', () => {
  const { raid } = startRaid();
  click('MaoBattleWindow/bagBtn');

  hurtCat(raid, DEADLY_DAMAGE);
  runFor(500);

  expect({ bag: isOpen(MaoBattleBagWindow), revival: isOpen(MaoRelifeWindow) }).toEqual({
    bag: false,
    revival: true,
  });
});

// ---- Hints

test('the hint sends the player to the crates before the last soldier, if the bag has room', () => {
  const { hud, raid } = startRaid();
  const leadsToCrates = () => currentHint(hud).includes('箱子');
  moveCratesAway(raid);

  raid.m_enemyList.splice(0, raid.m_enemyList.length - 2);
  expect(leadsToCrates()).toBe(true);

  // While there is another soldier, the player should fight one that is close.
  const lastSoldier = moveEnemyNearCat(raid);
  expect(leadsToCrates()).toBe(false);

  raid.m_enemyList.splice(0, 1);
  expect(leadsToCrates()).toBe(true);

  game().addPackage(GoodsType.TradeGood, 1, 1, BAG_WEIGHT);
  expect(leadsToCrates()).toBe(false);
  expect(lastSoldier.owner.disposed).toBe(false);
});

test('the hint tells the player whether a crate is empty or its items are too heavy', () => {
  const started = startRaid();
  game().addPackage(GoodsType.TradeGood, 1, 1, BAG_WEIGHT);

  const crate = openCrateWith(started, weapon(RIFLE));
  expect(currentHint(started.hud)).toContain('太重');

  crate.goods.splice(0);
  expect(currentHint(started.hud)).toContain('没有');
});

test('the hint leads a player without a gun to the unopened crates, then home', () => {
  const { hud, raid } = openRaid();
  runFor(LANDING_MS);
  expect({ first: hud.m_gun0.m_chosen.selectedPage, second: hud.m_gun1.m_chosen.selectedPage }).toEqual({
    first: 'no',
    second: 'no',
  });
  expect(currentHint(hud)).toContain('找箱子');

  for (const crate of raid.crates.m_goodsList) crate.wasOpened = true;
  expect(currentHint(hud)).toContain('回家');
});

test('the hint suggests a melee weapon from the bag when the player has no bullets', () => {
  game().clearPackage();
  game().wearEq(GoodsType.Weapon, OTHER_GUN);
  const { hud, raid } = startRaid();
  const accessories = game().WearEq.Gun_1!.Accessorys;
  for (const crate of raid.crates.m_goodsList) crate.wasOpened = true;

  // The frying pan would replace the gun, and its accessory would be lost.
  accessories.splice(0, 1, BEST_SIGHT);
  expect(currentHint(hud)).toContain('回家');
  game().addPackage(GoodsType.Weapon, FRYING_PAN, 1, 0);
  expect(currentHint(hud)).toContain('回家');

  accessories.splice(0, 1, 0);
  game().saveData();
  expect(currentHint(hud)).toContain('打开背包');

  click('MaoBattleWindow/bagBtn');
  click('MaoBattleBagWindow/BagGoodsItem');
  click('MaoBattleBagWindow/BagGoodsItem/eqBtn');
  expect(currentHint(hud)).toContain('找敌人');
});

// ---- Guns

/** The loaded bullets and the other ones in the bag, as the button of the first gun shows them. */
const shownBullets = ({ m_gun0 }: ShootGameUI) => ({
  loaded: m_gun0.text,
  inBag: m_gun0.m_reserveNum.text,
});
const bulletsInBag = () => game().getPackage(GoodsType.Bullet, BULLET);

test('accessories improve the damage, firing rate and magazine size of a gun', () => {
  const sniperRifle = sys_MaoGun.getData(SNIPER_RIFLE)!;
  const { AtkR = 0 } = sys_Accessory.getData(BEST_SIGHT)!;
  const { MagazineR = 0 } = sys_Accessory.getData(LARGE_MAGAZINE)!;
  const { ShootS = 0 } = sys_Accessory.getData(GRIP)!;
  game().wearEq(GoodsType.Weapon, RIFLE);
  for (const id of [BEST_SIGHT, LARGE_MAGAZINE, GRIP]) game().wearEq(GoodsType.Accessory, id);
  const { hud, raid } = startRaid({ gun: SNIPER_RIFLE });
  // Too far away for the rifle.
  const enemyDistance = sniperRifle.AimRange - 40;
  moveEnemyNearCat(raid, enemyDistance);

  const shots: { damage: number; isAimed: boolean }[] = [];
  EventBus.On(EventNames.MVC_ATK_Create_Bullet, shots, (damage: number, _gun: number, target: unknown) =>
    shots.push({ damage, isAimed: target !== null }),
  );
  const fireForOneSecond = (gunButton: string) => {
    click(`MaoBattleWindow/${gunButton}`);
    fireFor(1000);
    return shots.splice(0);
  };
  const expectedShots = ({ AimRange, ShootNum }: MaoGun, shotIntervalSeconds: number, damage: number) =>
    Array(Math.ceil(1 / shotIntervalSeconds) * ShootNum).fill({ damage, isAimed: enemyDistance <= AimRange });

  expect(hud.m_gun0.text).toBe(`${Math.floor(rifle.Magazine * (1 + MagazineR))}`);
  expect(fireForOneSecond('gun0')).toEqual(
    expectedShots(rifle, rifle.ShootInterval * (1 - ShootS), rifle.Atk * (1 + AtkR)),
  );
  expect(fireForOneSecond('gun1')).toEqual(
    expectedShots(sniperRifle, sniperRifle.ShootInterval, sniperRifle.Atk),
  );
});

test('the gun keeps firing and reloading while the player holds the attack button', () => {
  const { hud, raid } = startRaid();
  const { m_hpBar: enemyHp } = moveEnemyNearCat(raid, 300).owner;
  enemyHp.max = 1e6;
  enemyHp.value = 1e6 - 1;
  const shotIntervalMs = rifle.ShootInterval * 1000;
  const shotsPerMagazine = rifle.Magazine / rifle.ShootNum;
  expect(shownBullets(hud)).toEqual({
    loaded: FULL_MAGAZINE,
    inBag: `/${BULLET_COUNT - rifle.Magazine}`,
  });

  press('MaoBattleWindow/atkBtn');
  runFor(10 * shotIntervalMs - 10);
  expect(hud.m_gun0.text).toBe(`${rifle.Magazine - 10 * rifle.ShootNum}`);
  runFor((shotsPerMagazine - 10) * shotIntervalMs);
  expect(hud.m_gun0.text).toBe('0');

  runFor(rifle.ReloadTime * 1000 + 200);
  expect(Number(hud.m_gun0.text)).toBeLessThan(rifle.Magazine);
  expect(shownBullets(hud).inBag).toBe(`/${BULLET_COUNT - 2 * rifle.Magazine}`);

  // Pressing the gun's button reloads it.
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
  expect(bulletsInBag()).toBe(BULLET_COUNT - rifle.Magazine);
  const msForOneShot = 50;
  fireFor(msForOneShot);

  goHome();
  runFor(200);

  expect(bulletsInBag()).toBe(BULLET_COUNT - 1);
});

test('the player gets unused bullets back even if the game was closed during the raid', () => {
  startRaid();
  const msForOneShot = 50;
  fireFor(msForOneShot);
  const savedData = JSON.parse(SaveStore.inst.getData() ?? '');

  driver.goHome();
  driver.load(savedData);
  driver.launch('Mao');
  runFor(4000);

  expect(bulletsInBag()).toBe(BULLET_COUNT - 1);
});

test('the gun never runs out of bullets after the cat has touched the ammunition supply', () => {
  const { hud, cat } = startRaid();
  const supply = { x: 600, y: 650 };
  cat.moveTo(supply.x, supply.y);
  runFor(50);

  fireFor(1000);

  expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
});

test('the cat equips a gun from a crate if it has a free hand', () => {
  const started = startRaid();
  openCrateWith(started, weapon(OTHER_GUN));

  pickUpFirstItem(started.hud);

  expect({
    secondGun: game().WearEq.Gun_2?.ID,
    gunsInBag: game().getPackage(GoodsType.Weapon, OTHER_GUN),
  }).toEqual({ secondGun: OTHER_GUN, gunsInBag: 0 });
  expect(Number(started.hud.m_gun1.text)).toBeGreaterThan(0);
});

test('a gun from a crate brings bullets for a player who has none', () => {
  game().clearPackage();
  game().wearEq(GoodsType.Weapon, OTHER_GUN);
  const started = startRaid();
  const { guns } = started.raid.hero;
  const bulletsWithGun = 20;
  openCrateWith(started, weapon(3));
  expect(guns.attackProblem).toBe('bullets');

  pickUpFirstItem(started.hud);

  expect(guns.attackProblem).toBeNull();
  expect(started.hud.m_gun0.text).toBe(`${bulletsWithGun}`);
});

test('a melee weapon hits only enemies in front of the cat', () => {
  const { raid, cat } = startRaid({ gun: FRYING_PAN });
  const { m_hpBar: hpBehind } = moveEnemyNearCat(raid, 70).owner;
  const { m_hpBar: hpInFront } = raid.m_enemyList[0]!.owner.moveTo(cat.x - 100, cat.y);
  const [hpBehindBefore, hpInFrontBefore] = [hpBehind.value, hpInFront.value];
  const left = Math.PI;
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [left]);
  runFor(50);

  fireFor(0);
  runFor(100);

  expect(hpBehind.value).toBe(hpBehindBefore);
  expect(hpInFront.value).toBe(hpInFrontBefore - sys_MaoGun.getData(FRYING_PAN)!.Atk);
});

// ---- The mecha

const MECHA_HP = 12_000;
const CANNON_DAMAGE = 500;

/** Records the damage of every shot from now on. */
function recordShotDamages(): number[] {
  const damages: number[] = [];
  EventBus.On(EventNames.MVC_ATK_Create_Bullet, damages, (damage: number) => damages.push(damage));
  return damages;
}

test('firing uses up no bullets while the cat wears the mecha', () => {
  game().wearJJ = true;
  const { hud } = startRaid();
  const shots = recordShotDamages();
  expect(hud.m_hpBar.value).toBe(MECHA_HP);

  fireFor(950);

  expect(shots).toHaveLength(10);
  expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
});

test('the mecha can dash, but not beyond the edge of the map', () => {
  game().wearJJ = true;
  const { raid, cat } = startRaid();
  const { x: startX } = cat;
  click('MaoBattleWindow/flyBtn');
  runFor(300);
  expect(cat.x - startX).toBe(500);

  const right = 0;
  runFor(2100);
  cat.moveTo(raid.owner.width, 600);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [right]);
  click('MaoBattleWindow/flyBtn');
  runFor(200);
  expect(cat.x).toBeLessThanOrEqual(raid.owner.width);
});

test("the mecha's cannon fires by itself when an enemy is close", () => {
  game().wearJJ = true;
  const { raid } = startRaid();
  const shots = recordShotDamages();

  moveEnemyNearCat(raid).owner.m_hpBar.value = 1e6;
  runFor(2100);

  expect(shots).toContain(CANNON_DAMAGE);
});

test("the mecha's cannon doesn't fire before the cat has landed", () => {
  game().wearJJ = true;
  const { raid } = openRaid();
  const shots = recordShotDamages();

  for (let ms = 0; ms < LANDING_MS - 200; ms += 100) {
    moveEnemyNearCat(raid);
    runFor(100);
  }

  expect(raid.hero.player.hasLanded).toBe(false);
  expect(shots).not.toContain(CANNON_DAMAGE);
});

// ---- Hit points

const heavyArmour = sys_Clothing.getData(HEAVY_ARMOUR)!;
const HP_WITH_HEAVY_ARMOUR = MaoConst.BaseHp + heavyArmour.Hp!;
const [bandage, medicalKit] = [sys_Drug.getData(1)!, sys_Drug.getData(3)!];

test('armour gives the cat more hit points and absorbs a part of the damage', () => {
  game().wearEq(GoodsType.Armour, HEAVY_ARMOUR);
  const { hud, raid } = startRaid();
  const damage = 4000;

  hurtCat(raid, damage);

  const absorbedDamage = damage * heavyArmour.Defense!;
  expect(hud.m_hpBar.value).toBe(HP_WITH_HEAVY_ARMOUR - (damage - absorbedDamage));
});

test.each([
  { name: 'bandage', drug: bandage, healedHp: bandage.Hp! },
  { name: 'medical kit', drug: medicalKit, healedHp: medicalKit.HpR! * HP_WITH_HEAVY_ARMOUR },
])("a double tap on the player's last $name heals the cat only once", ({ drug, healedHp }) => {
  game().wearEq(GoodsType.Armour, HEAVY_ARMOUR);
  game().addPackage(GoodsType.Drug, drug.ID, 1, drug.Weight);
  const { hud, raid } = startRaid();
  hurtCat(raid, 4000);
  const hpBefore = hud.m_hpBar.value;

  click('MaoBattleWindow/ypBtn');
  pressWithTwoFingers(hud.m_ypBtn.m_listComp.children[0]!);

  expect(hud.m_hpBar.value).toBe(hpBefore + healedHp);
  expect(hud.m_ypBtn.m_showList.selectedPage).toBe('closed');
});

test('a gift box gives the player either full health or a high-quality gun', () => {
  const { hud, raid, cat } = startRaid();
  const [map] = raid.owner.childrenOf(Component);
  const boxes = map!.getChild('crates')!.children.filter((object) => object instanceof GiftBox);
  const openBox = (type: number) => {
    boxes.find(({ m_type }) => m_type.selectedIndex === type)!.moveTo(cat.x, cat.y);
    runFor(50);
    return { hp: hud.m_hpBar.value, gunQuality: game().WearEq.Gun_2?.GunData.Quality };
  };
  hurtCat(raid, 1000);

  expect(openBox(MapGift.Health)).toEqual({ hp: MaoConst.BaseHp, gunQuality: undefined });
  expect(openBox(MapGift.Gun)).toEqual({ hp: MaoConst.BaseHp, gunQuality: TOP_ORDINARY_QUALITY });
});

test('a soldier shoots from farther away after being hit', () => {
  const { hud, raid } = startRaid();
  const soldier = moveEnemyNearCat(raid, 400);
  runFor(3000);
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp);

  hurtEnemy(soldier, 1);
  runFor(3000);
  expect(hud.m_hpBar.value).toBeLessThan(MaoConst.BaseHp);
});

// ---- Bosses

test('a boss follows the cat and attacks it', () => {
  const { hud, raid } = startRaid({ hasBoss: true });
  const boss = moveEnemyNearCat(raid, 240);
  const { x: startX } = boss.owner;
  const attackDamage = 500;

  runFor(600);

  expect(boss.owner.x).toBeLessThan(startX);
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp - attackDamage);
});

test('defeating the last boss completes the list of bosses', () => {
  const [lastBoss, ...defeatedBosses] = allBosses();
  defeatedBosses.forEach(recordBossDefeat);
  const { view } = WindowMgr.Instance.openWindow(MaoBossSelectWindow);
  const bossStates = () => view.m_list.rows.map((row) => row instanceof BossItem && row.m_state.selectedPage);
  expect(bossStates()).toEqual(['here', ...defeatedBosses.map(() => 'beaten'), 'coming', 'coming']);

  const { raid } = startRaid({ hasBoss: true });
  hurtAllEnemies(raid);
  runFor(500);
  expect(isBossDefeated(lastBoss!)).toBe(true);
  expect(driver.find('MaoResultWindow/news')?.text).toContain('全部击败');

  click('MaoResultWindow/homeBtn');
  runFor(500);
  expect(bossStates()[0]).toBe('beaten');
});

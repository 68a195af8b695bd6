/*
 * Tests the raid of the Mao game in the running game: fights, crates, the bag, hints, guns, the
 * mecha and bosses. Most tests call `startRaid`, which equips a gun, opens the battle window and
 * runs the clock until the cat has landed. They then arrange the map by moving the cat, enemies or
 * crates, and act through buttons, keys or events. `runFor` has to pass simulated time before
 * anything that the game updates by itself can be checked. Saved data, texts of the display and
 * open windows show the outcome, and going home ends the raid after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CenterTips } from '#core/CenterTips';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, input, PointerEvent, runFor, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow } from '#savedata/parts/DavGoods';
import { SaveStore } from '#savedata/SaveStore';
import type { TypedStack } from '#savedata/stacks';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press, runUntilPressable, tapAt } from '#tests/harness/fingers';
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
import { BagGoodsItem, Foam, GiftBox, lbBtn, RaidArrow } from '../../../src/games/mao/ui/DovaVev.gen.ts';
import '../../../src/games/mao/launch.ts';

/**
 * The time from the opening of the raid until the cat stands on the ground. 200 ms earlier it is
 * still in the air, as the test of the cannon checks.
 */
const LANDING_MS = 6100;
/** The cat has a rifle in most tests. The sniper rifle is slower, but has a longer range. */
const [RIFLE, SNIPER_RIFLE, FRYING_PAN] = [1, 99, 302];
const [OTHER_GUN, THIRD_GUN] = [2, 3];
/** Only a boss drops it. */
const TROPHY_GUN = 344;
/** These improve the damage, the size of the magazine and the time between shots. */
const [BEST_SIGHT, LARGE_MAGAZINE, GRIP] = [3, 8, 11];
/** These are lighter than the best sight. */
const [SIMPLE_SIGHT, RED_DOT_SIGHT] = [1, 2];
/**
 * A row with both hit points and defence, which the tests of armour and healing rely on.
 */
const HEAVY_ARMOUR = 42;
const BULLET = 1;
const BULLET_COUNT = 100;
/** More than enough damage to defeat the cat or any enemy. */
const DEADLY_DAMAGE = 99_999;
const { sys_Accessory, sys_Clothing, sys_Drug, sys_MaoGun } = TableMgr.inst;
const [rifle, sniperRifle] = [sys_MaoGun.getData(RIFLE)!, sys_MaoGun.getData(SNIPER_RIFLE)!];
const FULL_MAGAZINE = `${rifle.Magazine}`;
/** A gun fires once when the player holds the attack button for this time. */
const ONE_SHOT_MS = 50;
/** A part of each hint. */
const HINTS = {
  findCrate: '找箱子',
  findEnemies: '找敌人',
  fight: '按住开火',
  goHome: '回家',
  nothingLeft: '没有能拿的',
  openBag: '打开背包',
  openCrates: '先跟着黄箭头开箱子',
  tooHeavy: '太重',
};

beforeEach(() => {
  startGame('Mao', content, ...figures);
  // The bullets weigh nothing here, so tests can calculate the weight of the bag without them.
  // They are also the first entry, which tests that press the first row have to take into account.
  game().addPackage(GoodsType.Bullet, BULLET, BULLET_COUNT, 0);
});

/** Ends the raid, so that loaded bullets don't get into the next test. */
afterEach(() => {
  goHome();
});

const game = () => GameData.inst;
/**
 * Tests also call this in the middle, to see what the player brings home.
 */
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
  // The gun goes into the first free hand. A test that has already equipped one gets this gun as
  // its second, on the button `gun1`.
  game().wearEq(GoodsType.Weapon, gun);
  // The places of the soldiers come from random numbers while the raid opens. The same high number
  // for all of them puts them together in one corner.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.95);
  const raid = openRaid(hasBoss);
  // Restored before the landing, so that the raid itself runs with real random numbers again.
  random.mockRestore();
  runFor(LANDING_MS);
  return raid;
}

/** The drawing of the map, with its ponds, houses and gift boxes. */
const mapOf = (raid: Raid) => raid.owner.childrenOf(Component)[0]!;

// ---- Enemies and damage

type Enemy = Raid['m_enemyList'][number];

/** Moves the last enemy next to the cat. */
function moveEnemyNearCat(raid: Raid, dx = 150) {
  // The last entry is taken on each call, so repeated calls move the same enemy as long as the end
  // of the list stays the same. In a raid with a boss, the test of its attack gets the boss this
  // way.
  const enemy = raid.m_enemyList.at(-1)!;
  const { x, y } = raid.hero.comp;
  enemy.owner.moveTo(x + dx, y);
  return enemy;
}

/**
 * Sends the event of a hit directly, so a test needs neither a shooter nor a bullet in flight. The
 * target is the script, not the drawn object.
 */
const hurtCat = (raid: Raid, damage: number) =>
  EventBus.Send(EventNames.MVC_BULLET_HIT, [raid.hero.player, damage]);

const hurtEnemy = (enemy: Enemy, damage: number) => EventBus.Send(EventNames.MVC_BULLET_HIT, [enemy, damage]);

function hurtAllEnemies(raid: Raid, damage: number): void {
  // Iterates over a copy, because a death may shorten the list during the loop and make it skip an
  // enemy.
  for (const enemy of [...raid.m_enemyList]) hurtEnemy(enemy, damage);
}

/** Wins the raid. */
const defeatAllEnemies = (raid: Raid) => hurtAllEnemies(raid, DEADLY_DAMAGE);

/** Gives an enemy more hit points than the cat can take away in a test. */
function makeInvincible({ owner: { m_hpBar } }: Enemy): void {
  // The maximum goes up first, so that the value is at no time above it.
  m_hpBar.max = 1e6;
  m_hpBar.value = 1e6;
}

/** Records every shot from now on. */
function recordShots() {
  // The array is also passed as the owner of the listener. It keeps growing after it has been
  // returned, so a test can read it later or empty it between two guns.
  const shots: { damage: number; target: unknown }[] = [];
  EventBus.On(EventNames.MVC_ATK_Create_Bullet, shots, (damage: number, _gun: number, target: unknown) =>
    shots.push({ damage, target }),
  );
  return shots;
}

// ---- Controls

function fireFor(ms: number): void {
  // With a time of 0, this is a tap: the finger goes up again before the clock moves.
  press('MaoBattleWindow/atkBtn');
  runFor(ms);
  liftFinger();
}

/** How long the player has to hold the attack button until the rifle has fired this many shots. */
const msForShots = (count: number) => count * rifle.ShootInterval * 1000 - 10;

const tapOn = (object: DisplayObject) => new PointerEvent('click', 1, 0, 0, object, null);

/** Presses a button with two fingers at once. The second press counts even if the first one has removed the button. */
function pressWithTwoFingers(button: DisplayObject): void {
  // The handler is read once, before the first call. Even if that call removes it from the button,
  // the second call still reaches it, as a second finger at the same moment would.
  const { onClick } = button;
  onClick?.(tapOn(button));
  onClick?.(tapOn(button));
}

/** Replaces the contents of the first crate, and moves the cat to it. */
function goToCrateWith({ raid, cat }: ReturnType<typeof startRaid>, ...goods: readonly TypedStack[]) {
  const crate = raid.crates.m_goodsList[0]!;
  // Empties and refills the same array instead of assigning a new one, so code that already holds
  // the contents sees the change.
  crate.goods.length = 0;
  crate.goods.push(...goods);
  cat.moveTo(crate.view.x, crate.view.y);
  return crate;
}

function openCrateWith(started: ReturnType<typeof startRaid>, ...goods: readonly TypedStack[]) {
  const crate = goToCrateWith(started, ...goods);
  click('MaoBattleWindow/openBtn');
  return crate;
}

function pickUpFirstItem({ m_GoodsComp: { m_list } }: ShootGameUI): void {
  // Calls the list's handler directly with the first row and its index, so no time passes between
  // opening a crate and taking the item.
  m_list.onClickRow?.(m_list.rowAt(0)!, 0);
}

/** Moves all crates so far from the cat that it can't open any. */
function moveCratesAway({ crates, hero }: Raid): void {
  for (const { view } of crates.m_goodsList) view.moveTo(hero.comp.x + 2000, hero.comp.y);
}

function markCratesAsOpened({ crates }: Raid): void {
  // Sets only the flag. The goods stay in the crates, but hints and arrows no longer lead there.
  for (const crate of crates.m_goodsList) crate.wasOpened = true;
}

/** Fills the bag with a heavy item, so that it can carry only this additional weight. */
function fillBag({ freeWeight = 0 } = {}): void {
  // The item weighs whatever is missing. If the bag holds 20 of 200 and 5 should stay free, it
  // weighs 175. Call this after adding or clearing other goods, since the calculation uses the
  // current weight.
  const { weightHas, weightMax } = game().Package;
  game().addPackage(GoodsType.TradeGood, 1, 1, weightMax - weightHas - freeWeight);
}

/** Puts a weapon into the bag without adding its weight. */
function putWeaponIntoBag(id: number): void {
  // The weight of 0 lets the weapon into a bag that is already full, and leaves the free weight
  // for later steps as it was.
  game().addPackage(GoodsType.Weapon, id, 1, 0);
}

function putOnlyAccessoryIntoBag(id: number): void {
  // Also removes the bullets, so that the accessory is the first item in the bag, where
  // `equipFirstItemOfBag` looks for it. Unlike `putWeaponIntoBag`, the next call adds the real
  // weight.
  game().clearPackage();
  game().addMaoGoodsToPackage(GoodsType.Accessory, id, 1);
}

function equipFirstItemOfBag(): void {
  // The first press on the item only selects it, and the button to equip it can be pressed after
  // that.
  click('MaoBattleWindow/bagBtn');
  click('MaoBattleBagWindow/BagGoodsItem');
  click('MaoBattleBagWindow/BagGoodsItem/eqBtn');
}

/** Attaches an accessory to the first gun. */
function attachAccessory(id: number): void {
  // Writes into the first place for accessories without any check or change in the bag. The tests
  // use it for sights.
  game().WearEq.Gun_1!.Accessorys[0] = id;
}

/** The loaded bullets and the other ones in the bag, as the button of the first gun shows them. */
const shownBullets = ({ m_gun0 }: ShootGameUI) => ({
  loaded: m_gun0.text,
  inBag: m_gun0.m_reserveNum.text,
});

function currentHint(hud: ShootGameUI): string {
  // The hint follows the state of the raid with a short delay, so some time has to pass before its
  // text is read.
  runFor(50);
  return hud.m_hint.text;
}

const weapon = (id: number): TypedStack => ({ type: GoodsType.Weapon, id, num: 1 });

// ---- Victory and defeat

test('the player wins the raid and gets some loot when the last soldier dies', () => {
  const { hud, raid } = startRaid();
  const maxSoldierHp = 500;
  expect(hud.m_aliveNum.text).toBe(`${MaoConst.EnemyNum}`);

  // A damage of 500 is enough for an ordinary soldier. With `DEADLY_DAMAGE`, the test wouldn't
  // notice if soldiers got more hit points than that.
  hurtAllEnemies(raid, maxSoldierHp);
  runFor(500);

  const tradeGoods = game().Package.goods.filter(({ type }) => type === GoodsType.TradeGood);
  expect({
    hasWon: isOpen(MaoResultWindow),
    mechaPieces: game().pieceNum,
    tradeGoods: tradeGoods.length,
  }).toEqual({ hasWon: true, mechaPieces: 1, tradeGoods: 1 });
});

test("a late hit doesn't turn a victory into a defeat", () => {
  const { raid } = startRaid();
  // No time runs between the victory and the hit below, so the hit arrives before the window with
  // the result could stop anything.
  defeatAllEnemies(raid);

  hurtCat(raid, DEADLY_DAMAGE);
  runFor(500);

  expect({ hasWon: isOpen(MaoResultWindow), canRevive: isOpen(MaoRelifeWindow) }).toEqual({
    hasWon: true,
    canRevive: false,
  });
});

test('a video after a victory doubles the mecha pieces and leads back to the base', () => {
  const { raid } = startRaid();
  defeatAllEnemies(raid);
  // Has to be read before the button is pressed, because the video changes the same number.
  const piecesForVictory = game().pieceNum;

  click('MaoResultWindow/dbBtn');
  runFor(500);

  expect(piecesForVictory).toBe(1);
  expect(game().pieceNum).toBe(2 * piecesForVictory);
  expect({ raid: isOpen(MaoBattleWindow), result: isOpen(MaoResultWindow) }).toEqual({
    raid: false,
    result: false,
  });
});

test('after a victory, the player gets the gun that a boss has dropped', () => {
  const { raid } = startRaid({ hasBoss: true });
  const boss = raid.m_enemyList.find(({ BossData }) => BossData)!;

  // Half of the boss's `Pro` is below the limit for a drop: with a value of 0.4, the random number
  // is 0.2. The mock has to be in place before the boss dies.
  const luckyNumber = boss.BossData!.Pro / 2;
  const random = vi.spyOn(Math, 'random').mockReturnValue(luckyNumber);
  hurtEnemy(boss, DEADLY_DAMAGE);
  // The death of the boss isn't enough. The raid is won when the remaining soldiers are gone as
  // well.
  defeatAllEnemies(raid);
  random.mockRestore();
  runFor(500);

  expect(game().getPackage(GoodsType.Weapon, boss.BossData!.RewardsID)).toBe(1);
});

test('after a victory, the player gets the items in the crate that is still open, and all guns left by bosses', () => {
  const started = startRaid();
  const { m_goodsList: crates } = started.raid.crates;
  const tradeGood = { type: GoodsType.TradeGood, id: 9, num: 1 };
  const bossGun = weapon(TROPHY_GUN);
  // This crate stays open until the victory, so its trade good has not been picked up yet.
  openCrateWith(started, tradeGood);
  // The player has already opened the boss's crate, but left the gun in it.
  crates[1] = { ...crates[1]!, goods: [bossGun], isFromBoss: true, wasOpened: true };

  // The goods have to be in the bag right after the last death, since no time runs before the
  // check.
  defeatAllEnemies(started.raid);

  expect(game().Package.goods).toEqual(expect.arrayContaining([tradeGood, bossGun]));
});

test('after a revival by video, the cat cannot be hurt for a while', () => {
  const { hud, raid } = startRaid();
  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/relifeBtn');
  runFor(100);

  // The damage is small on purpose: even a scratch would show in the hit points, which are back at
  // their base value after the revival.
  hurtCat(raid, 100);
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp);
  expect(isOpen(MaoRelifeWindow)).toBe(false);

  // After five seconds the protection is over, and the same hit as at the beginning is deadly
  // again.
  runFor(5000);
  hurtCat(raid, DEADLY_DAMAGE);
  expect(isOpen(MaoRelifeWindow)).toBe(true);
});

test('the player gets no mecha pieces after a defeat', () => {
  const { raid } = startRaid();

  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/cancelBtn');
  runFor(500);

  // The button may be missing or merely disabled. Both count as not available.
  const doublePiecesButton = driver.find('MaoResultWindow/dbBtn');
  expect(doublePiecesButton?.canBePressed ?? false).toBe(false);
  expect(game().pieceNum).toBe(0);

  click('MaoResultWindow/homeBtn');
  expect(isOpen(MaoBattleWindow)).toBe(false);
});

test('a revival video that ends after the raid has no effect', () => {
  const { raid } = startRaid();
  const runningVideos: (() => void)[] = [];
  // The replaced video doesn't end by itself. It stores a function that reports a successful end,
  // so the test can choose the moment.
  vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementation((_caller, end) => {
    runningVideos.push(() => end?.({ code: 0 }));
  });

  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/relifeBtn');
  // The player gives up while the video is still running.
  click('MaoRelifeWindow/cancelBtn');
  runFor(300);
  // The reward arrives when the window with the result is already open. A revival now would bring
  // the player back into a finished raid.
  for (const endVideo of runningVideos) endVideo();

  expect(isOpen(MaoResultWindow)).toBe(true);
  vi.restoreAllMocks();
});

test('soldiers keep walking after the raid is lost', () => {
  // Uses `openRaid` because the soldiers should be spread over the map as in a real game, not
  // packed into one corner.
  const { raid } = openRaid();
  runFor(LANDING_MS);
  const soldierPositions = () => raid.m_enemyList.map(({ X, Y }) => ({ x: X, y: Y }));
  hurtCat(raid, DEADLY_DAMAGE);
  click('MaoRelifeWindow/cancelBtn');

  // Waits ten seconds first, so that walks which began before the defeat have had time to end.
  // Movement in the second after that shows that soldiers still choose new ways.
  runFor(10_000);
  const positionsAfterDefeat = soldierPositions();
  runFor(1000);

  expect(soldierPositions()).not.toEqual(positionsAfterDefeat);
});

// ---- The map

test('the cat and a soldier are drawn face to face when their positions overlap', () => {
  const { raid, cat } = startRaid();
  const soldier = raid.owner.childrenOf(SoldierView).at(-1)!;

  // The soldier comes from the right and walks a little too far, so it is 5 px to the left of the cat.
  for (const distanceFromCat of [40, -5]) {
    moveEnemyNearCat(raid, distanceFromCat);
    runFor(500);
  }

  // Nevertheless, it is drawn to the right of the cat.
  const minVisibleDistancePx = 40;
  // The positions differ by only 5 px, so the distance of more than 40 px must come from the
  // drawing. The real positions may still overlap.
  expect(soldier.drawnX - cat.x).toBeGreaterThan(minVisibleDistancePx);

  // The sign tells the direction: positive looks to the right. The soldier stands on the right
  // side of the cat, so it has to look to the left.
  const looksToTheRight = { cat: cat.facingSide > 0, soldier: soldier.m_mao.scaleX > 0 };
  expect(looksToTheRight).toEqual({ cat: true, soldier: false });
});

test("soldiers don't walk beyond the edge of the map", () => {
  const { raid } = startRaid();
  const { width, height } = raid.owner;
  const soldier = raid.owner.childrenOf(SoldierView)[0]!;
  /** Sends the soldier to a point outside of the map. It starts there, so that the walk is short. */
  const positionAfterWalkingTo = (x: number, y: number) => {
    soldier.moveTo(x, y).walkNear({ x, y }, 0, 'linear');
    runFor(1600);
    return { x: soldier.x, y: soldier.y };
  };
  // A soldier's position is at its feet, so the lower edge has no margin.
  const margin = { side: 50, top: 140 };

  // From (-1, 0), the soldier ends at (50, 140): both coordinates are limited, not just the one
  // that is outside of the map.
  expect(positionAfterWalkingTo(-1, 0)).toEqual({ x: margin.side, y: margin.top });
  expect(positionAfterWalkingTo(width + 1, height + 1)).toEqual({ x: width - margin.side, y: height });
});

test('the cat has foam at its feet only while it is in the water', () => {
  const { raid, cat } = startRaid();
  const [pond] = mapOf(raid).childrenNamedLike('wet');
  const foamCountAt = ({ x, y }: { x: number; y: number }) => {
    cat.moveTo(x, y);
    runFor(100);
    return cat.childrenOf(Foam).length;
  };

  // First the middle of the pond, then a point 50 px above it. The second check shows that the
  // foam is removed again, not just left out.
  expect(foamCountAt(middleOf(pond!))).toBe(1);
  expect(foamCountAt({ x: pond!.x, y: pond!.y - 50 })).toBe(0);
});

test('a roof becomes transparent when the cat can reach a crate below it', () => {
  const { raid, cat } = startRaid();
  const [house] = mapOf(raid).childrenNamedLike('h');
  const [roof] = house!.children;
  const door = { x: house!.x + house!.width / 2, y: house!.y + house!.height };

  // The cat stands 20 px below the door. No crate is close enough yet, so the roof has to stay
  // opaque even though the house is near.
  cat.moveTo(door.x, door.y + 20);
  runFor(500);
  expect(roof!.alpha).toBe(1);

  // The new crate is 20 px behind the door, so 40 px from the cat. The cat itself doesn't move, so
  // the crate alone makes the roof transparent.
  raid.crates.createGoods(door.x, door.y - 20);
  runFor(500);
  expect(roof!.alpha).toBe(0);
});

test('the arrows point to the nearest enemy and the nearest unopened crate', () => {
  const { raid, cat } = startRaid();
  const [openedCrate, nearCrate, distantCrate] = raid.crates.m_goodsList;
  // Clears the area first, since another crate close to the cat would attract the arrow. The three
  // crates below then get their own places.
  moveCratesAway(raid);
  openedCrate!.wasOpened = true;
  // At 400 px, this is the closest crate. It is marked as opened, so the arrow has to skip it and
  // choose the one at 500 px.
  openedCrate!.view.moveTo(cat.x - 400, cat.y);
  nearCrate!.view.moveTo(cat.x, cat.y + 500);
  distantCrate!.view.moveTo(cat.x + 900, cat.y);
  const distanceToTheRight = 600;
  moveEnemyNearCat(raid, distanceToTheRight);
  runFor(50);

  const arrows = raid.owner.childrenOf(RaidArrow).filter(({ visible }) => visible);
  const angles = arrows.map(({ angle }) => Math.round(angle));
  // Angles are in degrees and grow clockwise, because y points down on the screen: the enemy to
  // the right is at 0, the crate below at 90.
  const [right, down] = [0, 90];
  // The first arrow points to the enemy, the second one to the crate.
  expect(angles).toEqual([right, down]);
});

// ---- Crates and the bag

test('the player can pick up an item from a crate on a touch screen', () => {
  const { hud, raid, cat } = startRaid();
  const [crate] = raid.crates.m_goodsList;
  // Copies the remaining items into a new array before the press, so the game can't change the
  // expected list along with the crate.
  const [firstItem, ...otherItems] = crate!.goods;
  expect(firstItem).toBeDefined();
  crate!.view.moveTo(cat.x + 400, cat.y);

  press('MaoBattleWindow/gameUI/ctrl/base');
  const dragToTheRight = 90;
  drag(dragToTheRight, 0);
  // The cat walks to the crate by itself while the finger holds the joystick. Lifting the finger
  // as soon as the button can be pressed keeps it from walking past.
  runUntilPressable('MaoBattleWindow/openBtn', 3000);
  liftFinger();
  click('MaoBattleWindow/openBtn');
  click('MaoBattleWindow/GoodsComp/list/GameGoodsItem');

  expect(crate!.goods).toEqual(otherItems);
  expect(hud.m_GoodsComp.m_list.count).toBe(otherItems.length);
});

test('the K key opens a crate, picks up what the cat can carry, and closes the crate', () => {
  const started = startRaid();
  const helmet = (id: number): TypedStack => ({ type: GoodsType.Helmet, id, num: 1 });
  const crate = goToCrateWith(started, weapon(RIFLE), helmet(1), helmet(2));
  // Three units too little for the rifle, but the two helmets together have to fit. The rifle is
  // the first item, so the key has to skip it instead of stopping there.
  fillBag({ freeWeight: rifle.Weight - 3 });
  const warnings = vi.spyOn(CenterTips, 'showTips');
  const pressK = () => {
    // The game needs a moment to notice the cat next to the crate, and to process the previous
    // press.
    runFor(50);
    input.keyDown('K'.charCodeAt(0));
    input.keyUp('K'.charCodeAt(0));
    return { isOpen: started.hud.m_GoodsComp.visible, itemsLeft: crate.goods.length };
  };

  // The first press opens the crate without taking anything. The following two take one helmet
  // each.
  expect(pressK()).toEqual({ isOpen: true, itemsLeft: 3 });
  expect(pressK()).toEqual({ isOpen: true, itemsLeft: 2 });
  expect(pressK()).toEqual({ isOpen: true, itemsLeft: 1 });
  // The rifle is too heavy, so the key closes the crate.
  expect(pressK()).toEqual({ isOpen: false, itemsLeft: 1 });
  expect(crate.goods).toEqual([weapon(RIFLE)]);
  // Choosing with the key goes past the rifle quietly. A message at each press would only disturb
  // the player.
  expect(warnings).not.toHaveBeenCalled();
});

test('pressing a gun in the bag with two fingers equips it only once', () => {
  startRaid({ gun: RIFLE });
  putWeaponIntoBag(OTHER_GUN);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  // The list may contain other kinds of rows than items, so only those with a button to equip are
  // kept.
  const rows = view.m_list.rows.filter((row) => row instanceof BagGoodsItem);
  // The bag also contains bullets, which can't be equipped.
  const equipGunButton = rows.map(({ m_eqBtn }) => m_eqBtn).find(({ visible }) => visible)!;

  // The first press puts the gun into the free second hand. If the second press counted too, both
  // hands would be full, and the gun would push out the rifle.
  pressWithTwoFingers(equipGunButton);

  // The second press would have replaced the rifle.
  const { Gun_1, Gun_2 } = game().WearEq;
  expect({
    firstGun: Gun_1?.ID,
    secondGun: Gun_2?.ID,
    gunsInBag: game().getPackage(GoodsType.Weapon, OTHER_GUN),
  }).toEqual({ firstGun: RIFLE, secondGun: OTHER_GUN, gunsInBag: 0 });
});

test('the bag warns that replacing a gun destroys its accessories', () => {
  startRaid();
  // Fills the second hand. With a free hand, a new gun would replace nothing, and there would be
  // no reason for a warning.
  game().wearEq(GoodsType.Weapon, OTHER_GUN);
  attachAccessory(BEST_SIGHT);
  putWeaponIntoBag(THIRD_GUN);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  // The bullets were added before every test, so their row comes before the gun's.
  const [bulletRow, gunRow] = view.m_list.rows;
  const warningAfterSelecting = (row: DisplayObject) => {
    row.onClick?.(tapOn(row));
    runFor(50);
    return view.m_warns.selectedPage;
  };

  expect(warningAfterSelecting(bulletRow!)).toBe('no');
  expect(warningAfterSelecting(gunRow!)).toBe('yes');
});

test.each([
  { weight: 'heavier', attached: BEST_SIGHT, isReplaced: false },
  { weight: 'equally heavy', attached: SIMPLE_SIGHT, isReplaced: true },
])('with a full bag, a new sight replaces a $weight one: $isReplaced', ({ attached, isReplaced }) => {
  startRaid();
  attachAccessory(attached);
  putOnlyAccessoryIntoBag(RED_DOT_SIGHT);
  // The old sight has to fit into the bag when it comes off. Taking out the new one frees its
  // weight, plus the 0.5 left here: enough for an equally heavy sight, too little for the best
  // one.
  fillBag({ freeWeight: 0.5 });

  equipFirstItemOfBag();

  // If the exchange is refused, both sights stay where they were, so neither of them gets lost.
  const [sightOnGun, sightInBag] = isReplaced ? [RED_DOT_SIGHT, attached] : [attached, RED_DOT_SIGHT];
  expect(game().WearEq.Gun_1!.Accessorys[0]).toBe(sightOnGun);
  expect(game().getPackage(GoodsType.Accessory, sightInBag)).toBe(1);
});

test('the player is told when an accessory from the bag fits no gun', () => {
  startRaid({ gun: FRYING_PAN });
  putOnlyAccessoryIntoBag(RED_DOT_SIGHT);
  const messages = vi.spyOn(CenterTips, 'showTips');

  equipFirstItemOfBag();

  // The last message has to be the one about the failure. The accessory also stays in the bag, so
  // the failed attempt costs nothing.
  expect(messages).toHaveBeenLastCalledWith('装备失败！');
  expect(game().getPackage(GoodsType.Accessory, RED_DOT_SIGHT)).toBe(1);
});

test('a double tap on an item in the bag only selects it, although the rows move', () => {
  startRaid();
  putWeaponIntoBag(OTHER_GUN);
  const { view } = WindowMgr.Instance.openWindow(MaoBattleBagWindow);
  click('MaoBattleBagWindow/BagGoodsItem');
  runFor(50);
  // Measured after another row has been selected and the list has settled, since a selected row
  // changes the layout.
  const { x, y } = view.m_list.rowAt(1)!.middleIn(stage);
  // When the gun is selected, the button that drops it moves here.
  const leftPartOfGun = { x: x - 150, y };

  // The first tap selects the gun, which moves the button to drop it under the finger. The second
  // tap hits the same point 100 ms later and must not count for that button.
  tapAt(leftPartOfGun, 50);
  runFor(100);
  tapAt(leftPartOfGun, 50);

  expect(game().getPackage(GoodsType.Weapon, OTHER_GUN)).toBe(1);
});

test('dropping a gun that only a boss drops needs a second press', () => {
  startRaid();
  // With the bullets gone, the gun is the only item, so the paths below lead to its row.
  game().clearPackage();
  putWeaponIntoBag(TROPHY_GUN);
  const gunsAfterPress = () => {
    click('MaoBattleBagWindow/BagGoodsItem/dqBtn');
    return game().getPackage(GoodsType.Weapon, TROPHY_GUN);
  };
  click('MaoBattleWindow/bagBtn');
  click('MaoBattleBagWindow/BagGoodsItem');

  // The first press leaves the gun in the bag, and the second one drops it. The item stays
  // selected in between.
  expect(gunsAfterPress()).toBe(1);
  expect(gunsAfterPress()).toBe(0);
});

test('dropping an item from the bag leaves the other items in it', () => {
  const { hud } = startRaid();
  const droppedGood = { type: GoodsType.TradeGood, id: 1, num: 2 };
  const keptGood = { type: GoodsType.TradeGood, id: 2, num: 2 };
  for (const { type, id, num } of [droppedGood, keptGood]) game().addMaoGoodsToPackage(type, id, num);
  const dropFirstItem = () => {
    click('MaoBattleBagWindow/BagGoodsItem');
    click('MaoBattleBagWindow/BagGoodsItem/dqBtn');
  };
  click('MaoBattleWindow/bagBtn');

  // The bullets are at the top. Those in the gun stay there.
  dropFirstItem();
  // Dropping the bullets empties the reserve, while the magazine remains full: the loaded ones no
  // longer belong to the stack in the bag.
  expect(shownBullets(hud)).toEqual({ loaded: FULL_MAGAZINE, inBag: '/0' });

  dropFirstItem();
  // The weight of two pieces. The bullets weighed nothing, so the kept goods alone make up what
  // remains after both drops.
  const weightOfKeptGood = keptGood.num * getMaoGoodsRow(keptGood.type, keptGood.id)!.Weight;
  expect(game().Package).toMatchObject({ goods: [keptGood], weightHas: weightOfKeptGood });
});

test('the bag window closes when the cat dies', () => {
  const { raid } = startRaid();
  click('MaoBattleWindow/bagBtn');

  // The window for the revival must not open behind the bag, or the player couldn't reach it.
  hurtCat(raid, DEADLY_DAMAGE);
  runFor(500);

  expect({ bag: isOpen(MaoBattleBagWindow), revival: isOpen(MaoRelifeWindow) }).toEqual({
    bag: false,
    revival: true,
  });
});

// ---- Hints

test('the hint sends the player to the last crates first, because killing the last soldier ends the raid', () => {
  const { hud, raid } = startRaid();
  // Removes soldiers from the front, so the last one stays, which is the one that
  // `moveEnemyNearCat` moves. With 10 soldiers and a count of 2, the first 8 go. They vanish
  // without dying, so the raid isn't won.
  const removeSoldiersExcept = (count: number) => raid.m_enemyList.splice(0, raid.m_enemyList.length - count);
  moveCratesAway(raid);

  removeSoldiersExcept(2);
  expect(currentHint(hud)).toContain(HINTS.openCrates);

  // While a second soldier is alive, killing the close one doesn't end the raid, so fighting is
  // still good advice.
  moveEnemyNearCat(raid);
  expect(currentHint(hud), 'one of two soldiers is close').toContain(HINTS.fight);

  removeSoldiersExcept(1);
  expect(currentHint(hud), 'the last soldier is close').toContain(HINTS.openCrates);

  // Now the player can't carry anything from the crates.
  fillBag();
  // With a full bag the crates are of no use, so nothing speaks against ending the raid.
  expect(currentHint(hud)).toContain(HINTS.fight);
});

test('the hint tells the player whether a crate is empty or its items are too heavy', () => {
  const started = startRaid();
  fillBag();

  const crate = openCrateWith(started, weapon(RIFLE));
  expect(currentHint(started.hud)).toContain(HINTS.tooHeavy);

  // Empties the crate while it is open. The bag is still full, but an empty crate has to be
  // reported as empty, not as too heavy.
  crate.goods.splice(0);
  expect(currentHint(started.hud)).toContain(HINTS.nothingLeft);
});

test('the hint leads a player without a gun to the unopened crates, then home', () => {
  // `startRaid` would give the cat a gun, so this test opens the raid and waits for the landing
  // itself.
  const { hud, raid } = openRaid();
  runFor(LANDING_MS);
  const isGunInHand = [hud.m_gun0, hud.m_gun1].map(({ m_chosen }) => m_chosen.selectedPage);
  expect(isGunInHand).toEqual(['no', 'no']);
  expect(currentHint(hud)).toContain(HINTS.findCrate);

  markCratesAsOpened(raid);
  expect(currentHint(hud)).toContain(HINTS.goHome);
});

/** Starts a raid with two guns, but without bullets. All crates are open, so the player can't find any. */
function startRaidWithoutBullets() {
  // The bag is emptied before the raid starts, because the guns load from it at the beginning. The
  // rifle from `startRaid` takes the second hand.
  game().clearPackage();
  game().wearEq(GoodsType.Weapon, OTHER_GUN);
  const started = startRaid();
  markCratesAsOpened(started.raid);
  return started;
}

test('without bullets, the hint suggests to equip a melee weapon from the bag', () => {
  const { hud } = startRaidWithoutBullets();
  expect(currentHint(hud)).toContain(HINTS.goHome);

  putWeaponIntoBag(FRYING_PAN);
  expect(currentHint(hud)).toContain(HINTS.openBag);

  click('MaoBattleWindow/bagBtn');
  click('MaoBattleBagWindow/BagGoodsItem');
  click('MaoBattleBagWindow/BagGoodsItem/eqBtn');
  // The frying pan needs no bullets, so the hint goes back to the fight instead of sending the
  // player home.
  expect(currentHint(hud)).toContain(HINTS.findEnemies);
});

test("the hint doesn't suggest swapping a gun that has accessories for a melee weapon", () => {
  const { hud } = startRaidWithoutBullets();
  // The cat has a gun in each hand, so a new weapon would replace the first one and destroy its accessory.
  attachAccessory(BEST_SIGHT);

  putWeaponIntoBag(FRYING_PAN);

  // The same bag leads to the hint to open it when the gun has no accessory. Here the loss would
  // be too high, so going home remains the advice.
  expect(currentHint(hud)).toContain(HINTS.goHome);
});

// ---- Guns

const bulletsInBag = () => game().getPackage(GoodsType.Bullet, BULLET);

test('accessories improve the damage, firing rate and magazine size of their gun only', () => {
  // A missing bonus counts as 0, which leaves the value of the gun unchanged in the formulas
  // below.
  const { AtkR = 0 } = sys_Accessory.getData(BEST_SIGHT)!;
  const { MagazineR = 0 } = sys_Accessory.getData(LARGE_MAGAZINE)!;
  const { ShootS = 0 } = sys_Accessory.getData(GRIP)!;
  // The rifle is the only gun when the accessories are equipped, so they all go to it. The sniper
  // rifle joins later, in `startRaid`, and gets none.
  game().wearEq(GoodsType.Weapon, RIFLE);
  for (const id of [BEST_SIGHT, LARGE_MAGAZINE, GRIP]) game().wearEq(GoodsType.Accessory, id);
  const { hud } = startRaid({ gun: SNIPER_RIFLE });

  const shots = recordShots();
  // In a single second, the better firing rate doesn't make a difference of a whole shot.
  const firingSeconds = 2;
  const fireGun = (gunButton: string) => {
    click(`MaoBattleWindow/${gunButton}`);
    fireFor(firingSeconds * 1000);
    // Emptying the record makes the count of the next gun start at 0. The set below keeps each
    // damage once, so a list with one value shows that all shots were equally strong.
    const damages = shots.splice(0).map(({ damage }) => damage);
    return { shotCount: damages.length, damagePerShot: [...new Set(damages)] };
  };
  /** The first shot is fired at once. */
  const expectedShotCount = (intervalSeconds: number) => Math.ceil(firingSeconds / intervalSeconds);

  // The enlarged magazine is rounded down: 30 bullets with a bonus of 0.25 give 37.5, so 37 are
  // loaded.
  expect(hud.m_gun0.text).toBe(`${Math.floor(rifle.Magazine * (1 + MagazineR))}`);
  // With an interval of 0.3 s, shots would fall at 0, 0.3 and so on up to 1.8 s: seven in two
  // seconds, which is 2 / 0.3 rounded up. A bonus to the firing rate shortens the interval.
  expect(fireGun('gun0'), 'the rifle with the accessories').toEqual({
    shotCount: expectedShotCount(rifle.ShootInterval * (1 - ShootS)),
    damagePerShot: [rifle.Atk * (1 + AtkR)],
  });
  expect(fireGun('gun1'), 'the sniper rifle without accessories').toEqual({
    shotCount: expectedShotCount(sniperRifle.ShootInterval),
    damagePerShot: [sniperRifle.Atk],
  });
});

test('each gun aims only at enemies within its own range', () => {
  game().wearEq(GoodsType.Weapon, RIFLE);
  const { raid } = startRaid({ gun: SNIPER_RIFLE });
  // Halfway between the two ranges: with 400 and 800, the enemy would stand at 600, too far for
  // the rifle but not for the sniper rifle.
  const enemy = moveEnemyNearCat(raid, (rifle.AimRange + sniperRifle.AimRange) / 2);
  const shots = recordShots();
  const targetOf = (gunButton: string) => {
    click(`MaoBattleWindow/${gunButton}`);
    const msUntilReady = 500;
    runFor(msUntilReady);
    fireFor(ONE_SHOT_MS);
    // A shot without an enemy in range has `null` as its target. If no shot was fired at all, this
    // would be `undefined`, and the check for `null` would fail.
    return shots.at(-1)?.target;
  };

  expect(targetOf('gun0')).toBeNull();
  expect(targetOf('gun1')).toBe(enemy);
});

test('the gun reloads and fires again while the player holds the attack button', () => {
  const { hud, raid } = startRaid();
  // The enemy has to survive more than a whole magazine, or the fight would be over before the gun
  // reloads.
  makeInvincible(moveEnemyNearCat(raid, 300));
  // The first magazine leaves the bag when the raid starts, so the reserve is already smaller than
  // the 100 bullets before the first shot.
  const bulletsBehindFirstMagazine = BULLET_COUNT - rifle.Magazine;

  press('MaoBattleWindow/atkBtn');
  runFor(msForShots(rifle.Magazine));
  expect(shownBullets(hud)).toEqual({ loaded: '0', inBag: `/${bulletsBehindFirstMagazine}` });

  const timeForSomeShotsMs = 200;
  // Long enough for the reload and a few shots. The magazine then has to be neither full nor
  // empty, which proves that firing went on without a new press.
  runFor(rifle.ReloadTime * 1000 + timeForSomeShotsMs);
  const { loaded, inBag } = shownBullets(hud);
  expect(inBag).toBe(`/${bulletsBehindFirstMagazine - rifle.Magazine}`);
  expect(Number(loaded)).toBeGreaterThan(0);
  expect(Number(loaded)).toBeLessThan(rifle.Magazine);
  liftFinger();
});

test('the player can reload a gun by pressing its button', () => {
  const { hud } = startRaid();
  // The first shot falls at once. With an interval of 100 ms, three shots come at 0, 100 and 200
  // ms, and the finger lifts at 290 ms, just before the fourth.
  fireFor(msForShots(3));
  expect(hud.m_gun0.text).toBe(`${rifle.Magazine - 3}`);

  click('MaoBattleWindow/gun0');

  expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
});

test('the gun stops firing when the player lifts the finger outside the attack button', () => {
  const { hud } = startRaid();
  press('MaoBattleWindow/atkBtn');
  runFor(100);

  // Moves the finger far off the button before lifting it, so the release doesn't happen on the
  // button itself.
  drag(-500, 0);
  liftFinger();

  const bulletsLeft = hud.m_gun0.text;
  runFor(1000);
  expect(hud.m_gun0.text).toBe(bulletsLeft);
});

test('the player gets unused bullets back, even if the game is closed during the raid', () => {
  startRaid();
  expect(bulletsInBag()).toBe(BULLET_COUNT - rifle.Magazine);
  fireFor(ONE_SHOT_MS);
  // Takes the saved data while the raid is still running. If nothing was saved, parsing the empty
  // text throws, and the test fails here.
  const savedData = JSON.parse(SaveStore.inst.getData() ?? '');

  goHome();
  runFor(200);
  // 100 bullets minus the one that was fired. The rest of the magazine has returned to the bag.
  expect(bulletsInBag()).toBe(BULLET_COUNT - 1);

  // Starts the game with the data that was saved during the raid.
  driver.goHome();
  driver.load(savedData);
  driver.launch('Mao');
  runFor(4000);
  // The saved bag alone would lack the whole first magazine. The same result as after going home
  // shows that the save also accounts for the loaded bullets.
  expect(bulletsInBag()).toBe(BULLET_COUNT - 1);
});

test('the gun never runs out of bullets after the cat has touched the ammunition supply', () => {
  const { hud, raid, cat } = startRaid();
  const [supply] = mapOf(raid).childrenOf(lbBtn);
  cat.moveTo(supply!.x, supply!.y);
  runFor(50);

  // One shot more than a magazine holds. Without the supply, the gun would have to reload here,
  // and its button would not show a full magazine.
  fireFor(msForShots(rifle.Magazine + 1));

  expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
  expect(hud.m_gun0.m_bullets.selectedPage).toBe('endless');
});

test('the cat equips a gun from a crate if it has a free hand', () => {
  const started = startRaid();
  const { m_gun1: secondGunButton } = started.hud;
  // The rifle is in the first hand, so the second one is free for the gun from the crate.
  openCrateWith(started, weapon(OTHER_GUN));

  pickUpFirstItem(started.hud);

  expect({
    secondGun: game().WearEq.Gun_2?.ID,
    gunsInBag: game().getPackage(GoodsType.Weapon, OTHER_GUN),
  }).toEqual({ secondGun: OTHER_GUN, gunsInBag: 0 });
  // The new gun has to be loaded without any press of its button.
  const loadedBullets = Number(secondGunButton.text);
  expect(loadedBullets).toBeGreaterThan(0);
});

test('a gun from a crate brings bullets for a player who has none', () => {
  game().clearPackage();
  // Together with the rifle from `startRaid`, both hands are full and both guns are empty. The new
  // gun therefore finds no free hand.
  game().wearEq(GoodsType.Weapon, OTHER_GUN);
  const started = startRaid();
  const { guns } = started.raid.hero;
  expect(guns.attackProblem).toBe('bullets');

  openCrateWith(started, weapon(THIRD_GUN));
  pickUpFirstItem(started.hud);

  const bulletsWithGun = 20;
  expect(guns.attackProblem).toBeNull();
  // The bullets show up on the button of the first gun, already loaded, so the player can fire
  // right away.
  expect(started.hud.m_gun0.text).toBe(`${bulletsWithGun}`);
});

test('a melee weapon hits only enemies in front of the cat', () => {
  const { raid, cat } = startRaid({ gun: FRYING_PAN });
  const left = Math.PI;
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [left]);
  // Gives the cat time to turn to the left before the enemies are placed around it.
  runFor(50);
  const [enemyInFront, enemyBehind] = raid.m_enemyList.map(({ owner }) => owner);
  const { m_hpBar: hpInFront } = enemyInFront!.moveTo(cat.x - 100, cat.y);
  // This enemy is 70 px away, closer than the one in front at 100 px. If it isn't hit, the reason
  // is the direction and not the distance.
  const { m_hpBar: hpBehind } = enemyBehind!.moveTo(cat.x + 70, cat.y);
  const [hpInFrontBefore, hpBehindBefore] = [hpInFront.value, hpBehind.value];

  // A short tap is enough: when the blow lands, the finger is already up.
  fireFor(0);
  // The blow lands a little after the tap, so the hit points are read only now.
  runFor(100);

  expect(hpInFront.value).toBe(hpInFrontBefore - sys_MaoGun.getData(FRYING_PAN)!.Atk);
  expect(hpBehind.value).toBe(hpBehindBefore);
});

// ---- The mecha

const MECHA_HP = 12_000;
/**
 * No other shot in the test of the cannon is expected to have this damage, so it serves to
 * recognise the cannon.
 */
const CANNON_DAMAGE = 500;
const CANNON_INTERVAL_MS = 2000;

test('the mecha gives the cat more hit points and endless bullets', () => {
  // The mecha has to be chosen before the raid opens, like the rest of the equipment.
  game().wearJJ = true;
  const { hud } = startRaid();
  const shots = recordShots();
  const shotIntervalMs = 100;

  // 950 ms: shots at 0, 100 and so on up to 900 ms make ten, and the finger lifts before the
  // eleventh.
  fireFor(10 * shotIntervalMs - 50);

  expect(hud.m_hpBar.value).toBe(MECHA_HP);
  expect(shots).toHaveLength(10);
  expect(hud.m_gun0.text).toBe(FULL_MAGAZINE);
});

test('the mecha can dash, but not beyond the edge of the map', () => {
  game().wearJJ = true;
  const { raid, cat } = startRaid();
  const { x: startX } = cat;
  const [dashDistance, dashMs, cooldownMs] = [500, 250, 2000];

  click('MaoBattleWindow/flyBtn');
  runFor(dashMs + 50);
  expect(cat.x - startX).toBe(dashDistance);

  // The button works again only after the cooldown, so a shorter wait would leave the second dash
  // without effect, and the check at the edge would prove nothing.
  runFor(cooldownMs + 100);
  cat.moveTo(raid.owner.width, 600);
  const right = 0;
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [right]);
  click('MaoBattleWindow/flyBtn');
  // Ends 50 ms before the dash does, so the position is checked during the movement and not only
  // after a correction at its end.
  runFor(dashMs - 50);
  expect(cat.x).toBeLessThanOrEqual(raid.owner.width);
});

test("the mecha's cannon fires by itself at close enemies, but only after the player's cat has landed", () => {
  game().wearJJ = true;
  const { raid } = openRaid();
  const shots = recordShots();
  const hasCannonFired = () => shots.some(({ damage }) => damage === CANNON_DAMAGE);
  // The cannon fires again and again, so the enemy has to survive in order to remain a target.
  makeInvincible(moveEnemyNearCat(raid));

  // Puts the enemy back next to the cat every 100 ms during the flight. Without that, the cannon
  // could be silent merely because no enemy is close.
  for (let ms = 0; ms < LANDING_MS - 200; ms += 100) {
    moveEnemyNearCat(raid);
    runFor(100);
  }
  expect(raid.hero.player.hasLanded).toBe(false);
  expect(hasCannonFired()).toBe(false);

  // The rest of the landing plus one full interval of the cannon, within which a shot has to fall.
  runFor(200 + CANNON_INTERVAL_MS);
  expect(hasCannonFired()).toBe(true);
});

// ---- Hit points

const heavyArmour = sys_Clothing.getData(HEAVY_ARMOUR)!;
/**
 * The armour adds to the base value. This sum is also the maximum from which the medical kit
 * calculates its share.
 */
const HP_WITH_HEAVY_ARMOUR = MaoConst.BaseHp + heavyArmour.Hp!;
const [bandage, medicalKit] = [sys_Drug.getData(1)!, sys_Drug.getData(3)!];

test('armour gives the cat more hit points and absorbs a part of the damage', () => {
  game().wearEq(GoodsType.Armour, HEAVY_ARMOUR);
  const { hud, raid } = startRaid();
  const damage = 4000;

  hurtCat(raid, damage);

  const absorbedDamage = damage * heavyArmour.Defense!;
  // With a defence of 0.25, for example, 1000 of the 4000 points are absorbed, and the cat loses
  // 3000.
  expect(hud.m_hpBar.value).toBe(HP_WITH_HEAVY_ARMOUR - (damage - absorbedDamage));
});

test.each([
  { name: 'bandage', drug: bandage, healedHp: bandage.Hp! },
  // A medical kit heals a share of the maximum hit points.
  { name: 'medical kit', drug: medicalKit, healedHp: medicalKit.HpR! * HP_WITH_HEAVY_ARMOUR },
])("pressing the player's last $name with two fingers heals the cat only once", ({ drug, healedHp }) => {
  game().wearEq(GoodsType.Armour, HEAVY_ARMOUR);
  // A single piece, so the second finger finds no drug left to use.
  game().addPackage(GoodsType.Drug, drug.ID, 1, drug.Weight);
  const { hud, raid } = startRaid();
  hurtCat(raid, 4000);
  const hpBefore = hud.m_hpBar.value;

  click('MaoBattleWindow/ypBtn');
  // The first press opens the list, whose first child is the drug. Both fingers then press this
  // one object.
  pressWithTwoFingers(hud.m_ypBtn.m_listComp.children[0]!);

  expect(hud.m_hpBar.value).toBe(hpBefore + healedHp);
  // The list closes by itself when the last drug has been used.
  expect(hud.m_ypBtn.m_showList.selectedPage).toBe('closed');
});

test('a gift box gives the player either full health or a gun of the best quality that the shop sells', () => {
  const { hud, raid, cat } = startRaid();
  const { children } = mapOf(raid).getChild('crates')!;
  const giftBoxes = children.filter((object) => object instanceof GiftBox);
  const touchGiftBox = (type: number) => {
    // Brings the box to the cat instead of the other way round, so the cat touches no other box on
    // its way.
    giftBoxes.find(({ m_type }) => m_type.selectedIndex === type)!.moveTo(cat.x, cat.y);
    runFor(50);
    return { hp: hud.m_hpBar.value, gunQuality: game().WearEq.Gun_2?.GunData.Quality };
  };
  // The cat has to be hurt first, or the effect of the box with health couldn't be seen.
  hurtCat(raid, 1000);

  // `undefined` means that the second hand is still empty: this box heals, but brings no gun. The
  // other box then fills that hand.
  expect(touchGiftBox(MapGift.Health)).toEqual({ hp: MaoConst.BaseHp, gunQuality: undefined });
  expect(touchGiftBox(MapGift.Gun)).toEqual({ hp: MaoConst.BaseHp, gunQuality: TOP_ORDINARY_QUALITY });
});

test('a soldier shoots from farther away after being hit', () => {
  const { hud, raid } = startRaid();
  // At 400 px, the soldier sees no reason to shoot: three seconds pass without any damage to the
  // cat.
  const soldier = moveEnemyNearCat(raid, 400);
  runFor(3000);
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp);

  // A single point of damage is enough to provoke the soldier and leaves it alive.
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
  // The exact value shows that one attack has hit within these 600 ms, not two.
  expect(hud.m_hpBar.value).toBe(MaoConst.BaseHp - attackDamage);
});

test('defeating the last remaining boss completes the list of bosses', () => {
  const [remainingBoss, ...defeatedBosses] = allBosses();
  // Marks all bosses but the first as defeated in the saved data, so no raids are needed for them.
  defeatedBosses.forEach(recordBossDefeat);
  const { view } = WindowMgr.Instance.openWindow(MaoBossSelectWindow);
  // Reads the rows on each call, because the window stays open during the raid and is checked
  // again at the end.
  const shownStates = () => view.m_list.rows.map((row) => row.getController('state')?.selectedPage);
  // The list ends with two places for future bosses.
  const otherStates = [...defeatedBosses.map(() => 'beaten'), 'coming', 'coming'];
  expect(shownStates()).toEqual(['here', ...otherStates]);

  // The raid has to choose the boss that is still undefeated, which the check after the victory
  // confirms.
  const { raid } = startRaid({ hasBoss: true });
  defeatAllEnemies(raid);
  runFor(500);
  expect(isBossDefeated(remainingBoss!)).toBe(true);
  expect(driver.find('MaoResultWindow/news')?.text).toContain('全部击败');

  click('MaoResultWindow/homeBtn');
  runFor(500);
  // The window was not opened again, so it has to update its list by itself when the player
  // returns.
  expect(shownStates()).toEqual(['beaten', ...otherStates]);
});

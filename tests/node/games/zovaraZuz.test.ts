import { expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { input, runFor, STEP_MS, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/zovaraZuz/content/package.ts';
import '../../../src/games/zovaraZuz/launch.ts';
import { CAPTION_COLORS } from '../../../src/games/zovaraZuz/shared/FightWarning.ts';
import { FightOutcome } from '../../../src/games/zovaraZuz/shared/fightOutcome.ts';
import type { BagEntry } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { ZovaraZuzEvents } from '../../../src/games/zovaraZuz/shared/ZovaraZuzEvents.ts';
import type {
  map1,
  TitleHpItem,
  VadidUziraGameWnd as VadidUziraGameView,
} from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { enemy, treasureChest, WayArrow } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraData.ts';
import { VadidUziraGameWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraGameWnd.ts';
import { VadidUziraItemWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraItemWnd.ts';
import { DiscardWnd } from '../../../src/games/zovaraZuz/zovaraZuz/DiscardWnd.ts';
import { EatingCoinWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingCoinWnd.ts';
import { EatingShopWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingShopWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZovaraZuzGame } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzGame.ts';

const DEATH_DURATION_MS = 400;
const WINDOW_OPENING_MS = 500;
const WHOLE_MAP = { x: 0, y: 0, width: 10_000, height: 10_000 };
const KEY = { A: 65, D: 68, K: 75, L: 76, S: 83, W: 87 } as const;

const { mouseProp, soulPellet, soulPelletEating, UpClickEnemy, weaponEating, ZovaraZuzEnemy } = TableMgr.inst;

const latestTip = () => Tips.tipsList.at(-1)?.text;
const tap = (object: DisplayObject | null | undefined) => tapAt(object!.middleIn(stage));

// ---- ZovaraZuz: the player eats pellets to become stronger

const eater = ZovaraZuzData.inst;
const NEW_EATER = { hp: 200, attack: 10, damageFactor: 1 } as const;
const CHEST_ID = 23;
const DAMAGE_PILL = { id: 21, addedFactor: 0.1 } as const;
const firstBeast = ZovaraZuzEnemy.getData(1)!;
const secondSword = weaponEating.getData(2)!;
const thirdSword = weaponEating.getData(3)!;
const [firstPellet, secondPellet] = [soulPelletEating.getData(1)!, soulPelletEating.getData(2)!];

const eaterView = () => WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!.view;
const eaterMap = () => eaterView().m_Scene.children[0] as map1;
const beastsOnMap = () => eaterMap().m_Box.childrenOf(enemy);
const chestsOnMap = () => eaterMap().m_Box.childrenOf(treasureChest);

function openEater() {
  startGame('ZovaraZuz', content);
  return eaterView();
}

/** Presses the stone circle of a beast. */
function callBeast(beastId: number): void {
  const [circle] = eaterMap().children.filter(({ name }) => name === `enemy${beastId}`);
  tap(circle);
}

const hitAllBeasts = (damage: number) =>
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, damage]);

/** Calls this number of weak beasts and kills all of them. */
function killBeasts(count: number): void {
  for (let i = 0; i < count; i++) callBeast(firstBeast.ID);
  hitAllBeasts(firstBeast.Hp);
  runFor(DEATH_DURATION_MS);
}

/** An entry of the bag. */
const sword = (id: number) => ({ id, type: GoodsType.Weapon, count: 1 });
const pellets = (id: number, count: number) => ({ id, type: GoodsType.Pellet, count });

/** Scrolls to an entry of the bag and taps it. */
function chooseGoods(id: number, type: GoodsType): void {
  const { m_list } = eaterView().m_banner;
  const index = eater.equipment.findIndex((entry) => entry.id === id && entry.type === type);
  m_list.scrollTo(index);
  tap(m_list.rowAt(index));
}

test('a new player has full health and a sword, and gets tips on how to eat and fight', () => {
  const { m_hp: hpBar, m_useBtn: eatButton, m_attackBtn: attackButton } = openEater();
  expect(eater.equipment).toEqual([sword(1)]);
  expect(hpBar.m_text.text).toBe(`${NEW_EATER.hp}/${NEW_EATER.hp}`);

  tap(eatButton);
  expect(latestTip()).toContain('还没有丹药');

  tap(attackButton);
  expect(latestTip()).toContain('长剑');
});

test("choosing a better sword increases the player's damage", () => {
  const view = openEater();
  eater.addProp(thirdSword.ID, GoodsType.Weapon);

  chooseGoods(thirdSword.ID, GoodsType.Weapon);

  const { m_multiple: damageFactor, m_banner: bag } = view;
  expect(damageFactor.m_text.text).toBe(`${NEW_EATER.damageFactor + thirdSword.Attack}`);
  expect(bag.m_title.text).toBe(`${thirdSword.Name}\n${thirdSword.Info}`);
});

test('a killed beast leaves coins and pellets, multiplied by the drop factor', () => {
  const dropFactor = 2;
  openEater();
  eater.dropMultiple = dropFactor;
  callBeast(firstBeast.ID);

  const damageOfTwoHits = 1.2 * firstBeast.Hp;
  hitAllBeasts(damageOfTwoHits / 2);
  hitAllBeasts(damageOfTwoHits / 2);
  expect(eater.coin, 'coins during the death animation').toBe(0);

  runFor(DEATH_DURATION_MS);
  expect(eater.coin).toBe(dropFactor * firstBeast.Coin);
  expect(eater.equipment).toEqual([sword(1), pellets(firstBeast.ID, dropFactor)]);
});

test('every tenth kill leaves a chest on the map', () => {
  openEater();

  killBeasts(10);
  expect(chestsOnMap()).toHaveLength(1);

  killBeasts(40);
  expect(eater.coin).toBe((10 + 40) * firstBeast.Coin);
  expect(chestsOnMap()).toHaveLength(5);
});

/** Opens the game with five chests on the map. All of them need a video, which never ends. */
function openEaterWithVideoChests() {
  openEater();
  const showVideo = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockReturnValue();
  killBeasts(50);
  const chests = chestsOnMap();
  for (const chest of chests) chest.m_kind.selectedPage = 'video';

  const { m_player: player } = eaterMap();
  const stopAt = ({ x, y }: { x: number; y: number }, ms = 2000) => {
    player.moveTo(x - player.width / 2, y - player.height / 2);
    runFor(ms);
  };
  const counts = () => ({
    videos: showVideo.mock.calls.length,
    openedChests: chests.filter(({ disposed }) => disposed).length,
  });
  return { chests, stopAt, counts };
}

test('a player who stops next to two chests gets the video of only one of them', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();
  const [firstChest, secondChest] = chests;
  secondChest!.moveTo(firstChest!.x + 20, firstChest!.y);
  const awayFromChests = { x: 50, y: 50 };

  const tooShortMs = 500;
  stopAt(firstChest!, tooShortMs);
  expect(counts()).toEqual({ videos: 0, openedChests: 0 });

  stopAt(firstChest!);
  stopAt(awayFromChests);
  expect(counts()).toEqual({ videos: 1, openedChests: 1 });

  stopAt(secondChest!);
  expect(counts()).toEqual({ videos: 2, openedChests: 2 });
});

test('the player can pick up a free chest without a video', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();
  const [chest] = chests;
  chest!.m_kind.selectedPage = 'free';

  stopAt(chest!);

  expect(counts()).toEqual({ videos: 0, openedChests: 1 });
  expect(eater.owns(GoodsType.Pellet, CHEST_ID)).toBe(true);
});

/** Opens the game for an experienced player with eight pellets and three swords. The list of the bag scrolls. */
function openEaterWithFullBag(): void {
  openEater();
  eater.attack = 1000;
  for (let id = 1; id <= 8; id++) eater.addProp(id, GoodsType.Pellet);
  eater.addProp(thirdSword.ID, GoodsType.Weapon);
  eater.addProp(secondSword.ID, GoodsType.Weapon);
}

/** During a fight, the tutorial's hand points to swords, not to the shop or to the next beast. */
const startFight = () => callBeast(firstBeast.ID);

/** Waits until the tutorial's hand has moved. Returns the entry of the bag at which it points. */
function goodsPointedAt(): BagEntry | undefined {
  runFor(500);
  const { m_hand: hand, m_banner } = eaterView();
  const { m_list } = m_banner;
  const fingertip = hand.convertPointTo(stage, { x: hand.width / 2, y: hand.height });
  const isAtHand = (part: DisplayObject) => {
    const { x, y } = part.toLocal(fingertip);
    return part.covers(x, y);
  };
  const row = m_list.rows.find((row) => isAtHand(row) && isAtHand(m_list));
  return hand.visible && row ? eater.equipment[m_list.indexOf(row)] : undefined;
}

test("the tutorial's hand points to the strongest sword when the player starts a fight without one", () => {
  openEaterWithFullBag();

  chooseGoods(thirdSword.ID, GoodsType.Weapon);
  expect(goodsPointedAt()).toBeUndefined();

  chooseGoods(secondPellet.ID, GoodsType.Pellet);
  expect(goodsPointedAt()).toBeUndefined();

  startFight();
  expect(goodsPointedAt()).toEqual(sword(thirdSword.ID));
});

test("the tutorial's hand points to a new sword that is better than all others", () => {
  const betterSword = weaponEating.getData(5)!;
  openEaterWithFullBag();
  startFight();
  chooseGoods(secondSword.ID, GoodsType.Weapon);
  expect(goodsPointedAt()).toBeUndefined();

  eater.addProp(betterSword.ID, GoodsType.Weapon);

  expect(goodsPointedAt()).toEqual(sword(betterSword.ID));
});

/** Opens the game for a strong and healthy player with a sword in hand, who only needs to call the next beast. */
function openEaterReadyToFight(): void {
  const { m_banner } = openEater();
  const strongPelletId = 9;
  eater.addProp(strongPelletId, GoodsType.Pellet, 20);
  tap(m_banner.m_btnDan);
  chooseGoods(1, GoodsType.Weapon);
  const timeToRecoverMs = 120_000;
  runFor(timeToRecoverMs);
}

test('the arrow to the next beast disappears during a fight', () => {
  openEaterReadyToFight();
  const [arrow] = eaterMap().childrenOf(WayArrow);
  const guideUpdateMs = 700;
  runFor(guideUpdateMs);
  expect(arrow!.visible).toBe(true);

  callBeast(firstBeast.ID);
  runFor(guideUpdateMs);

  expect(arrow!.visible).toBe(false);
});

test("the colour of a beast's caption shows how a fight would end", () => {
  const { m_banner } = openEater();
  const { [FightOutcome.Won]: won, [FightOutcome.Close]: close, [FightOutcome.Lost]: lost } = CAPTION_COLORS;
  const captionColorsOfFirstBeasts = () => {
    const circles = eaterMap().childrenNamedLike('enemy').slice(0, 4) as TitleHpItem[];
    return circles.map(({ m_titleHp }) => m_titleHp.color);
  };
  const eatThreePellets = () => {
    eater.addProp(secondPellet.ID, GoodsType.Pellet, 3);
    tap(m_banner.m_btnDan);
    runFor(50);
  };
  expect(new Set([won, close, lost]).size, 'number of different colours').toBe(3);

  expect(captionColorsOfFirstBeasts()).toEqual([won, lost, lost, lost]);
  eatThreePellets();
  expect(captionColorsOfFirstBeasts()).toEqual([won, close, lost, lost]);
  eatThreePellets();
  expect(captionColorsOfFirstBeasts()).toEqual([won, won, lost, lost]);
});

function openSwordShop(): EatingShopWnd {
  tap(eaterView().m_store);
  runFor(WINDOW_OPENING_MS);
  return WindowMgr.Instance.getOpenWindow(EatingShopWnd)!;
}

/** Presses the button of a sword in the shop. If the player can't pay, the coin window opens above the shop. */
const tryToBuySword = (shop: EatingShopWnd, { ID }: { ID: number }) =>
  tap(shop.view.m_listweapon.rowAt(ID - 1)!.getChild('btn'));

test('beasts cannot hurt the player while the shop or the coin window is open', () => {
  const { m_hp: hpBar } = openEater();
  callBeast(firstBeast.ID);
  const shop = openSwordShop();
  const hpBefore = hpBar.value;
  const timeToBiteMs = 5000;

  tryToBuySword(shop, thirdSword);
  runFor(timeToBiteMs);
  expect(hpBar.value).toBe(hpBefore);

  WindowMgr.Instance.getOpenWindow(EatingCoinWnd)!.close();
  runFor(timeToBiteMs);
  expect(hpBar.value).toBe(hpBefore);

  shop.close();
  runFor(timeToBiteMs);
  expect(hpBar.value).toBeLessThan(hpBefore);
});

test("a defeat restores the player's health and removes all beasts", () => {
  const view = openEater();
  const strongBeastId = 3;
  callBeast(strongBeastId);
  const beastCountBefore = beastsOnMap().length;

  const timeToLoseMs = 6000;
  runFor(timeToLoseMs);

  expect(beastCountBefore).toBe(1);
  expect(beastsOnMap()).toHaveLength(0);
  expect(view.m_hp.m_text.text).toBe(`${NEW_EATER.hp}/${NEW_EATER.hp}`);
});

/** Calls a beast and returns whether it bites a player at this position. A bite pushes the player away. */
function isReachedByBeast(x: number, y: number): boolean {
  const { m_player: player } = eaterMap();
  const isPushedAway = () => player.x !== x || player.y !== y;
  const besideFirstCircle = { x: 700, y: 430 };
  player.moveTo(besideFirstCircle.x, besideFirstCircle.y);
  runFor(50);
  callBeast(firstBeast.ID);

  player.moveTo(x, y);
  for (let seconds = 0; seconds < 14 && !isPushedAway(); seconds++) runFor(1000);
  const isReached = isPushedAway();

  hitAllBeasts(firstBeast.Hp);
  runFor(DEATH_DURATION_MS);
  return isReached;
}

test('a beast reaches the player everywhere on the map', () => {
  openEater();
  const rows = [120, 620, 760, 900, 1160];
  const columns = [260, 700, 1300, 1900, 2540];
  const positions = columns.flatMap((x) => rows.map((y) => ({ x, y })));

  const safePositions = positions.filter(({ x, y }) => !isReachedByBeast(x, y));

  expect(safePositions).toEqual([]);
});

test('a beast that has just passed the player is still drawn on the side from which it came', () => {
  openEater();
  callBeast(firstBeast.ID);
  const { m_player: player } = eaterMap();
  const [beast] = beastsOnMap();
  const sameMiddleX = player.x + (player.width - beast!.width) / 2;
  const moveBeastTo = (x: number) => {
    beast!.moveTo(x, player.y);
    runFor(500);
  };

  moveBeastTo(sameMiddleX + 60);
  moveBeastTo(sameMiddleX - 12);

  expect(beast!.drawnX, 'still on the right').toBeGreaterThan(sameMiddleX + 10);
  expect(beast!.m_direction.selectedPage).toBe('left');
});

test('the player must tap the discard button twice to lose a sword', () => {
  openEater();
  eater.addProp(thirdSword.ID, GoodsType.Weapon);
  const { view } = WindowMgr.Instance.openWindow(DiscardWnd, { Data: sword(thirdSword.ID) });
  runFor(WINDOW_OPENING_MS);
  expect(view.m_btn.text).toContain(thirdSword.Name);

  tap(view.m_btn);
  expect(eater.owns(GoodsType.Weapon, thirdSword.ID)).toBe(true);

  // The second of two quick taps would be ignored.
  runFor(500);
  tap(view.m_btn);
  expect(eater.owns(GoodsType.Weapon, thirdSword.ID)).toBe(false);
});

test('the "eat all" button uses up pellets and pills, but no chests, and keeps the sword in hand', () => {
  const { m_banner, m_multiple: damageFactorLabel } = openEater();
  eater.addProp(firstPellet.ID, GoodsType.Pellet, 4);
  eater.addProp(CHEST_ID, GoodsType.Pellet, 2);
  eater.addProp(DAMAGE_PILL.id, GoodsType.Pellet);
  eater.addProp(secondSword.ID, GoodsType.Weapon);
  chooseGoods(secondSword.ID, GoodsType.Weapon);

  tap(m_banner.m_btnDan);

  const newBag = [sword(1), pellets(CHEST_ID, 2), sword(secondSword.ID)];
  expect(eater.equipment).toEqual(newBag);
  expect(newBag[m_banner.m_list.selectedIndex]).toEqual(sword(secondSword.ID));
  const newDamageFactor = NEW_EATER.damageFactor + DAMAGE_PILL.addedFactor + secondSword.Attack;
  expect(damageFactorLabel.m_text.text).toBe(newDamageFactor.toFixed(1));
});

test('each pellet or pill that the player eats increases hit points, attack or damage', () => {
  const { m_banner, m_useBtn: eatButton } = openEater();
  eater.addProp(secondPellet.ID, GoodsType.Pellet, 2);
  chooseGoods(secondPellet.ID, GoodsType.Pellet);
  const strength = () => ({ hp: eater.hp, attack: eater.attack, damageFactor: eater.damageMultiple });

  tap(eatButton);
  expect(strength()).toEqual({
    hp: NEW_EATER.hp + secondPellet.hp,
    attack: NEW_EATER.attack + secondPellet.attack,
    damageFactor: NEW_EATER.damageFactor,
  });

  eater.addProp(firstPellet.ID, GoodsType.Pellet, 4);
  eater.addProp(DAMAGE_PILL.id, GoodsType.Pellet);
  tap(m_banner.m_btnDan);
  expect(strength()).toEqual({
    hp: NEW_EATER.hp + 2 * secondPellet.hp + 4 * firstPellet.hp,
    attack: NEW_EATER.attack + 2 * secondPellet.attack + 4 * firstPellet.attack,
    damageFactor: NEW_EATER.damageFactor + DAMAGE_PILL.addedFactor,
  });
});

test('a video doubles the hit points, also those that the player gets from pellets later', () => {
  const { m_hpAD: videoButton, m_banner, m_hp: hpBar } = openEater();
  endVideosAtOnce();

  tap(videoButton);
  eater.addProp(secondPellet.ID, GoodsType.Pellet);
  tap(m_banner.m_btnDan);

  expect(hpBar.max).toBe(2 * (NEW_EATER.hp + secondPellet.hp));
});

test('each chest contains either coins or a pill', () => {
  const coinsInChest = 500;
  const { m_useBtn: openButton } = openEater();
  eater.addProp(CHEST_ID, GoodsType.Pellet, 10);
  chooseGoods(CHEST_ID, GoodsType.Pellet);

  for (let i = 0; i < 10; i++) tap(openButton);

  const pills = eater.equipment.filter(({ type }) => type === GoodsType.Pellet);
  const pillCount = pills.reduce((sum, { count }) => sum + count, 0);
  const coinChestCount = eater.coin / coinsInChest;
  expect(pillCount).toBeGreaterThan(0);
  expect(coinChestCount).toBeGreaterThan(0);
  expect(pillCount + coinChestCount).toBe(10);
});

test('the player can use teleports to reach the next map and return', () => {
  const view = openEater();
  const useTeleport = () => {
    const map = eaterMap();
    const { x, y } = map.childrenNamedLike('teleport')[0]!;
    map.m_player.moveTo(x, y);
    runFor(50);
    tap(view.m_teleport);
    runFor(2000);
  };

  useTeleport();
  expect(eater.currentMap).toBe(2);

  useTeleport();
  expect(eater.currentMap).toBe(1);
});

test("the shop offers coins for watching a video when the player can't pay for a sword", () => {
  openEater();
  const shop = openSwordShop();
  const tooFewCoins = secondSword.coinCount - 1;

  eater.coin = thirdSword.coinCount + tooFewCoins;
  tryToBuySword(shop, thirdSword);
  expect({ coins: eater.coin, ownsSword: eater.owns(GoodsType.Weapon, thirdSword.ID) }).toEqual({
    coins: tooFewCoins,
    ownsSword: true,
  });

  tryToBuySword(shop, secondSword);
  expect({ coins: eater.coin, ownsSword: eater.owns(GoodsType.Weapon, secondSword.ID) }).toEqual({
    coins: tooFewCoins,
    ownsSword: false,
  });
  expect(WindowMgr.Instance.getOpenWindow(EatingCoinWnd)).toBeDefined();
});

/** Opens the game. `movesAfter` runs an input and returns the steering events that it causes. */
function openEaterAndRecordSteering() {
  const view = openEater();
  const moves: { angle: number; strength: number; isHeld: boolean }[] = [];
  EventBus.On(
    EventNames.MVC_JOYSTICK_MOVE,
    view,
    (angle: number, strength: number, isHeld: boolean) => void moves.push({ angle, strength, isHeld }),
  );
  const movesAfter = (runInput: () => void) => {
    moves.length = 0;
    runInput();
    return moves;
  };
  return { view, movesAfter };
}

const [RIGHT, DOWN_RIGHT, LEFT, UP] = [0, Math.PI / 4, Math.PI, -Math.PI / 2];
const move = (angle: number, strength = 1) => ({ angle, strength, isHeld: true });
const STOP = { angle: 0, strength: 0, isHeld: false };

test('the player walks in the direction of the held keys', () => {
  const { movesAfter } = openEaterAndRecordSteering();

  expect(movesAfter(() => input.keyDown(KEY.D))).toEqual([move(RIGHT)]);
  expect(movesAfter(() => input.keyDown(KEY.S))).toEqual([move(DOWN_RIGHT)]);
  expect(movesAfter(() => input.keyUp(KEY.S))).toEqual([move(RIGHT)]);
  expect(movesAfter(() => input.keyDown(KEY.A))).toEqual([]);
  expect(movesAfter(() => input.keyUp(KEY.D))).toEqual([move(LEFT)]);
  expect(movesAfter(() => input.keyUp(KEY.A))).toEqual([STOP]);
  expect(movesAfter(() => input.keyDown(KEY.W))).toEqual([move(UP)]);
  expect(movesAfter(() => input.releaseAll())).toEqual([STOP]);
});

test('the joystick follows only the first of two fingers', () => {
  const { view, movesAfter } = openEaterAndRecordSteering();
  const [firstFinger, secondFinger] = [1, 2];
  const { x, y } = view.m_Joystick.m_ctrl.middleIn(stage);

  expect(movesAfter(() => input.down(firstFinger, x + 50, y))).toEqual([move(RIGHT, 0.5)]);
  expect(movesAfter(() => input.down(secondFinger, x, y + 50))).toEqual([]);
  expect(movesAfter(() => input.move(firstFinger, x, y - 300))).toEqual([move(UP)]);
  expect(movesAfter(() => input.up(firstFinger, x, y - 300))).toEqual([STOP]);
  input.releaseAll();
});

// ---- VadidUzira: the player clicks two buttons to become stronger

const clicker = VadidUziraData.inst;
const NEW_CLICKER = { hp: 100, attack: 1 } as const;
const [ATTACK_PER_CLICK, HP_PER_CLICK] = [0.2, 1];
const firstEnemy = UpClickEnemy.getData(1)!;
const firstSoulPellet = soulPellet.getData(1)!;

function openClicker() {
  startGame('VadidUzira', content);
  return WindowMgr.Instance.getOpenWindow(VadidUziraGameWnd)!.view;
}

function hitAllEnemies(damage: number): void {
  const facingRight = 0;
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, facingRight, damage]);
}

/** Presses the billboard of an enemy. Returns the enemy, which jumps out of it. */
function callEnemy({ m_Scene: street }: VadidUziraGameView, level: number): enemy {
  tap(street.getChild(`addEnemy${level}`));
  return street.m_enemyScene.childrenOf(enemy).at(-1)!;
}

/** Calls the first enemy and kills it. Returns the pellet that it leaves. */
function dropPellet(view: VadidUziraGameView): DisplayObject {
  callEnemy(view, 1);
  hitAllEnemies(firstEnemy.Hp);
  runFor(DEATH_DURATION_MS);
  return view.m_Scene.m_enemyScene.children[0]!;
}

test('clicking a training button increases attack or hit points, and holding it repeats the click', () => {
  const { m_clickAttack: attackButton, m_clickHp: hpButton } = openClicker();
  const hold = (button: DisplayObject, ms: number) => {
    tapAt(button.middleIn(stage), ms);
    runFor(1000);
  };

  tap(attackButton);
  expect(clicker).toMatchObject({ clickNum: 1, attack: NEW_CLICKER.attack + ATTACK_PER_CLICK });

  const shortHoldMs = 100;
  hold(hpButton, shortHoldMs);
  expect(clicker).toMatchObject({ clickNum: 2, hp: NEW_CLICKER.hp + HP_PER_CLICK });

  hold(hpButton, 2000);
  expect(clicker.clickNum).toBeGreaterThan(12);
  const hpClicks = clicker.clickNum - 1;
  expect(clicker.hp).toBe(NEW_CLICKER.hp + hpClicks * HP_PER_CLICK);
});

/** Opens the shop and presses the button of the second weapon. Returns the state of the weapon before that. */
function tryToGetSecondWeapon(): string | undefined {
  const shop = WindowMgr.Instance.openWindow(VadidUziraItemWnd);
  runFor(WINDOW_OPENING_MS);
  const weaponRow = shop.view.m_listMouse.rowAt(1)!;
  const state = weaponRow.getController('active')?.selectedPage;
  tap(weaponRow.getChild('btn'));
  shop.close();
  runFor(500);
  return state;
}

test('the second weapon stays locked until the player has clicked as often as the shop demands', () => {
  const { m_clickHp: hpButton, m_banner: bag, m_damageText: damageText } = openClicker();
  const secondWeapon = mouseProp.getData(2)!;

  clicker.clickNum = secondWeapon.ClickCount;
  expect(tryToGetSecondWeapon()).toBe('locked');

  tap(hpButton);
  expect(tryToGetSecondWeapon()).toBe('sale');
  expect(tryToGetSecondWeapon()).toBe('owned');

  tap(bag.m_list.rowAt(1));
  runFor(50);
  expect(damageText.text).toBe(`${secondWeapon.Attack}`);
});

test('an enemy that jumps out of a billboard lands on the floor', () => {
  const view = openClicker();
  const { m_floor: floor } = view.m_Scene;

  const calledEnemy = callEnemy(view, 1);
  const heightAboveFloor = () => floor.y - (calledEnemy.y + calledEnemy.height);
  expect(heightAboveFloor()).toBeGreaterThan(100);

  const timeToLandMs = 1500;
  runFor(timeToLandMs);
  expect(Math.round(heightAboveFloor())).toBeCloseTo(0, -1);
});

test('the player can pick up and use a pellet with the keyboard', () => {
  const view = openClicker();
  const { m_player: player } = view.m_Scene;
  const pellet = dropPellet(view);
  expect(pellet.data).toBe(firstSoulPellet.ID);

  // The pellet is in the air, so the player walks there and jumps now and then.
  for (let step = 0; step < 40 && !pellet.disposed; step++) {
    input.keyDown(pellet.x > player.x ? KEY.D : KEY.A);
    const shouldJump = step % 4 === 3;
    if (shouldJump) input.keyDown(KEY.K);
    runFor(100);
    input.releaseAll();
  }
  expect(clicker.equipment).toEqual([sword(1), pellets(firstSoulPellet.ID, 1)]);

  tap(view.m_banner.m_list.rowAt(1));
  const useKey = KEY.L;
  input.keyDown(useKey);
  input.keyUp(useKey);
  expect(clicker.equipment).toEqual([sword(1)]);
});

test('a pellet and a video increase the gain of each click', () => {
  const { m_banner, m_useBtn: eatButton, m_clickAD: videoButton, m_clickHp: hpButton } = openClicker();
  endVideosAtOnce();
  clicker.addProp(firstSoulPellet.ID, GoodsType.Pellet);
  tap(m_banner.m_list.rowAt(1));
  tap(eatButton);
  tap(videoButton);

  tap(hpButton);

  const videoFactor = 2;
  const gain = videoFactor * (1 + firstSoulPellet.Effect);
  expect(clicker.hp).toBeCloseTo(NEW_CLICKER.hp + gain);
});

test("the tutorial's hand points to the jump button when a pellet is above the player", () => {
  const view = openClicker();
  const { m_hand: hand, m_jumpBtn: jumpButton } = view;
  const { m_player: player } = view.m_Scene;
  const pellet = dropPellet(view);
  runFor(500);
  const wasVisibleBefore = hand.visible;

  pellet.moveTo(player.x, player.y - 150);
  runFor(500);

  expect(wasVisibleBefore).toBe(false);
  expect({ isVisible: hand.visible, x: hand.x }).toEqual({ isVisible: true, x: jumpButton.x });
});

test('a defeat removes all enemies and pellets from the street, even while the shop is open', () => {
  const view = openClicker();
  const { m_enemyScene: enemiesAndPellets, m_player: player } = view.m_Scene;
  const strongEnemyLevel = 3;
  // The player returns here after the defeat, and would pick up the pellet.
  const playerStart = { x: 160, y: 260 };
  runFor(500);
  dropPellet(view).moveTo(playerStart.x, playerStart.y);
  const strongEnemy = callEnemy(view, strongEnemyLevel);
  WindowMgr.Instance.openWindow(VadidUziraItemWnd);
  runFor(WINDOW_OPENING_MS);

  player.moveTo(strongEnemy.x, strongEnemy.y);
  const timeToLoseMs = 2000;
  runFor(timeToLoseMs);

  expect(enemiesAndPellets.children).toEqual([]);
  expect(clicker.equipment, 'bag without a pellet').toEqual([sword(1)]);
});

test('an enemy faces the player, or left if it is straight above them', () => {
  const view = openClicker();
  const { m_player: player } = view.m_Scene;
  const flyingEnemy = callEnemy(view, 1);
  const directionAt = (distanceRightOfPlayer: number) => {
    const sameMiddleX = player.x + (player.width - flyingEnemy.width) / 2;
    flyingEnemy.moveTo(sameMiddleX + distanceRightOfPlayer, 0);
    runFor(STEP_MS);
    return flyingEnemy.m_direction.selectedPage;
  };

  expect(directionAt(-50)).toBe('right');
  expect(directionAt(0)).toBe('left');
});

test('after beating the last enemy, the player gets a crown and no more hints', () => {
  const view = openClicker();
  const lastEnemy = UpClickEnemy.getArr().at(-1)!;
  const { m_player: player, m_addEnemy20: lastBillboard } = view.m_Scene;
  const [arrow] = view.m_Scene.childrenOf(WayArrow);
  const state = () => ({
    hasHint: view.m_hand.visible || arrow!.visible,
    headwear: player.m_rank.selectedPage === 'king' ? 'crown' : 'none',
  });
  runFor(500);
  player.x = lastBillboard.x;
  runFor(500);
  expect(state()).toEqual({ hasHint: true, headwear: 'none' });

  callEnemy(view, lastEnemy.ID);
  hitAllEnemies(lastEnemy.Hp);
  runFor(DEATH_DURATION_MS + 500);

  expect(state()).toEqual({ hasHint: false, headwear: 'crown' });
});

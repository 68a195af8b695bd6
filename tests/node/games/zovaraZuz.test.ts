import { expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock, input, runFor, STEP_MS, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/zovaraZuz/content/package.ts';
import '../../../src/games/zovaraZuz/launch.ts';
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

function openEater() {
  startGame('ZovaraZuz', content);
  return WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!.view;
}

const eaterMap = () => WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!.view.m_Scene.children[0] as map1;
const beastsOnMap = () => eaterMap().m_Box.childrenOf(enemy);
const chestsOnMap = () => eaterMap().m_Box.childrenOf(treasureChest);

/** Presses the stone circle of a beast. */
function callBeast(beastId: number): void {
  const [circle] = eaterMap().children.filter(({ name }) => name === `enemy${beastId}`);
  tap(circle);
}

const hitAllBeasts = (damage: number) =>
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, damage]);

function killFirstBeast(times: number): void {
  for (let i = 0; i < times; i++) callBeast(firstBeast.ID);
  hitAllBeasts(firstBeast.Hp);
  runFor(DEATH_DURATION_MS);
}

/** An entry of the bag. */
const sword = (id: number) => ({ id, type: GoodsType.Weapon, count: 1 });
const pellets = (id: number, count: number) => ({ id, type: GoodsType.Pellet, count });

/** Scrolls to an entry of the bag and taps it. */
function chooseGoods(id: number, type: GoodsType): void {
  const { m_list } = WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!.view.m_banner;
  const index = eater.equipment.findIndex((entry) => entry.id === id && entry.type === type);
  m_list.scrollTo(index);
  tap(m_list.rowAt(index));
}

test('a new player has only a sword and full health', () => {
  const view = openEater();

  tap(view.m_useBtn);

  expect(eater.equipment).toEqual([sword(1)]);
  expect(view.m_hp.m_text.text).toBe(`${NEW_EATER.hp}/${NEW_EATER.hp}`);
  expect(latestTip()).toContain('还没有丹药');
});

test("choosing a better sword increases the player's damage", () => {
  const view = openEater();
  eater.addProp(thirdSword.ID, GoodsType.Weapon);

  chooseGoods(thirdSword.ID, GoodsType.Weapon);

  const { m_multiple: damageFactor, m_banner: bag } = view;
  expect(damageFactor.m_text.text).toBe(`${NEW_EATER.damageFactor + thirdSword.Attack}`);
  expect(bag.m_title.text).toBe(`${thirdSword.Name}\n${thirdSword.Info}`);
});

test('the player gets pellets and coins as soon as a beast has disappeared', () => {
  openEater();
  eater.dropMultiple = 2;
  callBeast(firstBeast.ID);

  hitAllBeasts(0.6 * firstBeast.Hp);
  hitAllBeasts(0.6 * firstBeast.Hp);
  const coinsDuringDeathAnimation = eater.coin;
  runFor(DEATH_DURATION_MS);

  expect(coinsDuringDeathAnimation).toBe(0);
  expect(eater.coin).toBe(2 * firstBeast.Coin);
  expect(eater.equipment).toEqual([sword(1), pellets(firstBeast.ID, 2)]);
});

test('every tenth kill leaves a chest on the map', () => {
  openEater();

  killFirstBeast(10);
  const chestsAfterTenKills = chestsOnMap().length;
  killFirstBeast(40);

  expect(chestsAfterTenKills).toBe(1);
  expect(chestsOnMap()).toHaveLength(5);
  expect(eater.coin).toBe(50 * firstBeast.Coin);
});

/** Opens the game with five chests on the map. All of them need a video, which never ends. */
function openEaterWithVideoChests() {
  openEater();
  const showVideo = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockReturnValue();
  killFirstBeast(50);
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

test('the video of a chest starts after the player has stopped next to the chest', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();

  stopAt(chests[2]!, 500);
  const countsAfterShortStop = counts();
  stopAt(chests[2]!);

  expect(countsAfterShortStop).toEqual({ videos: 0, openedChests: 0 });
  expect(counts()).toEqual({ videos: 1, openedChests: 1 });
});

test('the video of a second chest nearby starts only when the player comes back', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();
  const [firstChest, secondChest] = chests;
  secondChest!.moveTo(firstChest!.x + 20, firstChest!.y);

  stopAt(firstChest!);
  stopAt({ x: 50, y: 50 });
  const countsAfterLeaving = counts();
  stopAt(secondChest!);

  expect(countsAfterLeaving).toEqual({ videos: 1, openedChests: 1 });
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

/** Opens the game for an experienced player whose bag is so full that its list scrolls. */
function openEaterWithFullBag() {
  const view = openEater();
  eater.attack = 1000;
  for (let id = 1; id <= 8; id++) eater.addProp(id, GoodsType.Pellet);
  eater.addProp(3, GoodsType.Weapon);
  eater.addProp(2, GoodsType.Weapon);
  return view;
}

/** Returns the entry of the bag at which the tutorial's hand points. */
function goodsAtHand(): BagEntry | undefined {
  runFor(500);
  const { m_hand: hand, m_banner } = WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!.view;
  const { m_list } = m_banner;
  const fingertip = hand.convertPointTo(stage, { x: hand.width / 2, y: hand.height });
  const isAtHand = (part: DisplayObject) => {
    const { x, y } = part.toLocal(fingertip);
    return part.covers(x, y);
  };
  const row = m_list.rows.find((row) => isAtHand(row) && isAtHand(m_list));
  return hand.visible && row ? eater.equipment[m_list.indexOf(row)] : undefined;
}

test("the tutorial's hand points to the strongest sword when the player fights unarmed", () => {
  const view = openEaterWithFullBag();
  chooseGoods(3, GoodsType.Weapon);
  const goodsAtHandWithSword = goodsAtHand();
  chooseGoods(2, GoodsType.Pellet);
  const goodsAtHandBeforeFight = goodsAtHand();

  callBeast(firstBeast.ID);

  expect(goodsAtHandWithSword).toBeUndefined();
  expect(goodsAtHandBeforeFight).toBeUndefined();
  expect(goodsAtHand()).toEqual(sword(3));

  tap(view.m_attackBtn);
  expect(latestTip()).toContain('长剑');
});

test("the tutorial's hand points to a new sword that is better than all others", () => {
  openEaterWithFullBag();
  callBeast(firstBeast.ID);
  chooseGoods(2, GoodsType.Weapon);
  const goodsAtHandBefore = goodsAtHand();

  eater.addProp(5, GoodsType.Weapon);

  expect(goodsAtHandBefore).toBeUndefined();
  expect(goodsAtHand()).toEqual(sword(5));
});

test('the arrow to the next beast disappears during a fight', () => {
  const view = openEater();
  // Without strength, health and a sword, the guide would have other suggestions.
  eater.addProp(9, GoodsType.Pellet, 20);
  tap(view.m_banner.m_btnDan);
  chooseGoods(1, GoodsType.Weapon);
  const timeToRecoverMs = 120_000;
  runFor(timeToRecoverMs);
  const isArrowVisible = () => {
    runFor(700);
    return eaterMap().childrenOf(WayArrow)[0]!.visible;
  };
  const wasVisibleBeforeFight = isArrowVisible();

  callBeast(firstBeast.ID);

  expect(wasVisibleBeforeFight).toBe(true);
  expect(isArrowVisible()).toBe(false);
});

test("the colour of a beast's caption shows how a fight would end", () => {
  const view = openEater();
  const circles = eaterMap().childrenNamed('enemy').slice(0, 4) as TitleHpItem[];
  const captionColors = () => {
    runFor(50);
    return circles.map(({ m_titleHp }) => m_titleHp.color);
  };
  const eatThreePellets = () => {
    eater.addProp(secondPellet.ID, GoodsType.Pellet, 3);
    tap(view.m_banner.m_btnDan);
  };

  const colorsAtFirst = captionColors();
  eatThreePellets();
  const colorsAfterThreePellets = captionColors();
  eatThreePellets();
  const colorsAfterSixPellets = captionColors();

  const [won, lost] = colorsAtFirst;
  const [, close] = colorsAfterThreePellets;
  expect(new Set([won, close, lost]).size, 'number of different colours').toBe(3);
  expect(colorsAtFirst).toEqual([won, lost, lost, lost]);
  expect(colorsAfterThreePellets).toEqual([won, close, lost, lost]);
  expect(colorsAfterSixPellets).toEqual([won, won, lost, lost]);
});

test('beasts cannot hurt the player while the shop or the coin window is open', () => {
  const view = openEater();
  callBeast(firstBeast.ID);
  tap(view.m_store);
  runFor(WINDOW_OPENING_MS);
  const hpBefore = view.m_hp.value;

  // The player can't pay for this sword, so the coin window opens above the shop.
  const shop = WindowMgr.Instance.getOpenWindow(EatingShopWnd)!;
  tap(shop.view.m_listweapon.rowAt(4)?.getChild('btn'));
  runFor(5000);
  expect(view.m_hp.value).toBe(hpBefore);

  WindowMgr.Instance.getOpenWindow(EatingCoinWnd)!.close();
  runFor(WINDOW_OPENING_MS);
  expect(gameClock.paused).toBe(true);

  shop.close();
  runFor(5000);
  expect(view.m_hp.value).toBeLessThan(hpBefore);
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

test('a beast faces the player even when it is drawn next to its real position', () => {
  openEater();
  callBeast(firstBeast.ID);
  const { m_player: player } = eaterMap();
  const beast = beastsOnMap()[0]!;
  const placeBeast = (distanceRightOfPlayer: number) => {
    const sameMiddleX = player.x + (player.width - beast.width) / 2;
    beast.moveTo(sameMiddleX + distanceRightOfPlayer, player.y);
    runFor(500);
  };

  // The beast is drawn to the right of the player, and stays there when it moves a little to the left.
  placeBeast(60);
  placeBeast(-12);

  expect(beast.drawOffsetX).toBeGreaterThan(15);
  expect(beast.m_direction.selectedPage).toBe('left');
});

test('the player must tap the discard button twice to lose a sword', () => {
  openEater();
  const lastSword = weaponEating.getData(10)!;
  eater.addProp(lastSword.ID, GoodsType.Weapon);
  const { view } = WindowMgr.Instance.openWindow(DiscardWnd, { Data: eater.equipment[1]! });
  runFor(WINDOW_OPENING_MS);
  expect(view.m_btn.text).toContain('十阶长剑');

  tap(view.m_btn);
  expect(eater.owns(GoodsType.Weapon, lastSword.ID)).toBe(true);

  runFor(500);
  tap(view.m_btn);
  expect(eater.owns(GoodsType.Weapon, lastSword.ID)).toBe(false);
});

test('the "eat all" button uses up pellets and pills, but no swords or chests', () => {
  const view = openEater();
  eater.addProp(firstPellet.ID, GoodsType.Pellet, 4);
  eater.addProp(CHEST_ID, GoodsType.Pellet, 2);
  eater.addProp(secondPellet.ID, GoodsType.Pellet);
  eater.addProp(DAMAGE_PILL.id, GoodsType.Pellet);
  eater.addProp(secondSword.ID, GoodsType.Weapon);
  chooseGoods(secondSword.ID, GoodsType.Weapon);

  tap(view.m_banner.m_btnDan);

  const newDamageFactor = NEW_EATER.damageFactor + DAMAGE_PILL.addedFactor;
  expect({ hp: eater.hp, attack: eater.attack, damageFactor: eater.damageMultiple }).toEqual({
    hp: NEW_EATER.hp + 4 * firstPellet.hp + secondPellet.hp,
    attack: NEW_EATER.attack + 4 * firstPellet.attack + secondPellet.attack,
    damageFactor: newDamageFactor,
  });
  expect(eater.equipment).toEqual([sword(1), pellets(CHEST_ID, 2), sword(secondSword.ID)]);
  // The second sword is still chosen.
  expect(view.m_banner.m_list.selectedIndex).toBe(2);
  expect(view.m_multiple.m_text.text).toBe((newDamageFactor + secondSword.Attack).toFixed(1));
});

test('eating a pellet increases attack and hit points', () => {
  const view = openEater();
  endVideosAtOnce();
  const { m_hpAD: doubleHpButton, m_hp: hpBar } = view;
  tap(doubleHpButton);
  eater.addProp(secondPellet.ID, GoodsType.Pellet);
  chooseGoods(secondPellet.ID, GoodsType.Pellet);

  tap(view.m_useBtn);

  const newHp = NEW_EATER.hp + secondPellet.hp;
  expect(eater.attack).toBe(NEW_EATER.attack + secondPellet.attack);
  expect(eater.hp).toBe(newHp);
  expect(hpBar.max).toBe(2 * newHp);
});

test('a chest contains either coins or a pill', () => {
  const view = openEater();
  eater.addProp(CHEST_ID, GoodsType.Pellet);
  chooseGoods(CHEST_ID, GoodsType.Pellet);

  tap(view.m_useBtn);

  const hasCoins = eater.coin === 500;
  const hasPill = eater.owns(GoodsType.Pellet);
  expect(hasCoins).not.toBe(hasPill);
});

test('the player can use teleports to reach the next map and return', () => {
  const view = openEater();
  const useTeleport = () => {
    const map = eaterMap();
    const { x, y } = map.childrenNamed('teleport')[0]!;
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

test("the shop offers a video for coins when the player can't pay for a sword", () => {
  const view = openEater();
  const remainingCoins = secondSword.coinCount - 1;
  eater.coin = thirdSword.coinCount + remainingCoins;
  tap(view.m_store);
  runFor(WINDOW_OPENING_MS);
  const { m_listweapon: swordList } = WindowMgr.Instance.getOpenWindow(EatingShopWnd)!.view;
  const buySword = ({ ID }: { ID: number }) => tap(swordList.rowAt(ID - 1)!.getChild('btn'));

  buySword(thirdSword);
  expect(eater.coin).toBe(remainingCoins);
  expect(eater.owns(GoodsType.Weapon, thirdSword.ID)).toBe(true);

  buySword(secondSword);
  expect(eater.coin).toBe(remainingCoins);
  expect(eater.owns(GoodsType.Weapon, secondSword.ID)).toBe(false);
  expect(WindowMgr.Instance.getOpenWindow(EatingCoinWnd)).toBeDefined();
});

/** Opens the game and records its steering events. */
function recordSteering() {
  const view = openEater();
  const moves: { angle: number; strength: number; isHeld: boolean }[] = [];
  EventBus.On(
    EventNames.MVC_JOYSTICK_MOVE,
    view,
    (angle: number, strength: number, isHeld: boolean) => void moves.push({ angle, strength, isHeld }),
  );
  return { view, moves };
}

const [RIGHT, DOWN_RIGHT, LEFT, UP] = [0, Math.PI / 4, Math.PI, -Math.PI / 2];
const RELEASED = { angle: 0, strength: 0, isHeld: false };

test('the player walks in the direction of the held keys', () => {
  const { moves } = recordSteering();

  input.keyDown(KEY.D);
  input.keyDown(KEY.S);
  input.keyUp(KEY.S);
  input.keyDown(KEY.A);
  input.keyUp(KEY.D);
  input.keyUp(KEY.A);
  input.keyDown(KEY.W);
  input.releaseAll();

  expect(moves).toEqual([
    { angle: RIGHT, strength: 1, isHeld: true },
    { angle: DOWN_RIGHT, strength: 1, isHeld: true },
    { angle: RIGHT, strength: 1, isHeld: true },
    { angle: LEFT, strength: 1, isHeld: true },
    RELEASED,
    { angle: UP, strength: 1, isHeld: true },
    RELEASED,
  ]);
});

test('the joystick follows only the first of two fingers', () => {
  const { view, moves } = recordSteering();
  const [firstFinger, secondFinger] = [1, 2];
  const { x, y } = view.m_Joystick.m_ctrl.middleIn(stage);

  input.down(firstFinger, x + 50, y);
  input.down(secondFinger, x, y + 50);
  input.move(firstFinger, x, y - 300);
  input.up(firstFinger, x, y - 300);

  expect(moves).toEqual([
    { angle: RIGHT, strength: 0.5, isHeld: true },
    { angle: UP, strength: 1, isHeld: true },
    RELEASED,
  ]);
  input.releaseAll();
});

// ---- VadidUzira: the player clicks two buttons to become stronger

const clicker = VadidUziraData.inst;
const NEW_CLICKER = { hp: 100, attack: 1 } as const;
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

/** Calls the first enemy and kills it. Returns the pellet that it leaves. */
function dropPellet(view: VadidUziraGameView): DisplayObject {
  const { m_addEnemy1: billboard, m_enemyScene: enemyLayer } = view.m_Scene;
  tap(billboard);
  hitAllEnemies(firstEnemy.Hp);
  runFor(DEATH_DURATION_MS);
  return enemyLayer.children[0]!;
}

test('the growth buttons increase attack and hit points', () => {
  const view = openClicker();

  tap(view.m_clickAttack);
  tap(view.m_clickHp);

  expect(clicker.attack).toBe(NEW_CLICKER.attack + 0.2);
  expect(clicker.hp).toBe(NEW_CLICKER.hp + 1);
  expect(clicker.clickNum).toBe(2);
});

test('holding a growth button counts as repeated clicks', () => {
  const view = openClicker();
  const countClicks = (holdMs: number) => {
    const countBefore = clicker.clickNum;
    tapAt(view.m_clickHp.middleIn(stage), holdMs);
    runFor(1000);
    return clicker.clickNum - countBefore;
  };

  expect(countClicks(100)).toBe(1);
  expect(countClicks(2000)).toBeGreaterThan(10);
  expect(clicker.hp).toBe(NEW_CLICKER.hp + clicker.clickNum);
});

test('the player can buy the second weapon only after enough clicks', () => {
  const view = openClicker();
  const secondMouse = mouseProp.getData(2)!;
  /** Tries to buy the second weapon. Returns the state that the shop showed before. */
  const tryToBuy = () => {
    const shop = WindowMgr.Instance.openWindow(VadidUziraItemWnd);
    runFor(WINDOW_OPENING_MS);
    const row = shop.view.m_listMouse.rowAt(1)!;
    const state = row.getController('active')?.selectedPage;
    tap(row.getChild('btn'));
    shop.close();
    runFor(500);
    return state;
  };

  clicker.clickNum = secondMouse.ClickCount;
  expect(tryToBuy()).toBe('locked');

  tap(view.m_clickHp);
  expect(tryToBuy()).toBe('sale');
  expect(tryToBuy()).toBe('owned');

  tap(view.m_banner.m_list.rowAt(1));
  runFor(50);
  expect(view.m_damageText.text).toBe(`${secondMouse.Attack}`);
});

test('an enemy falls down until it stands on the floor', () => {
  const { m_addEnemy1: billboard, m_enemyScene: enemyLayer, m_floor: floor } = openClicker().m_Scene;

  tap(billboard);
  runFor(1500);

  const { y, height } = enemyLayer.children[0]!;
  expect(Math.round(y + height)).toBeCloseTo(floor.y, -1);
});

test('the player can pick up and use a pellet with the keyboard', () => {
  const view = openClicker();
  const { m_player: player } = view.m_Scene;
  const pellet = dropPellet(view);
  expect(pellet.data).toBe(firstSoulPellet.ID);

  for (let step = 0; step < 40 && !pellet.disposed; step++) {
    input.keyDown(pellet.x > player.x ? KEY.D : KEY.A);
    const shouldJump = step % 4 === 3;
    if (shouldJump) input.keyDown(KEY.K);
    runFor(100);
    input.releaseAll();
  }
  expect(clicker.equipment).toEqual([sword(1), pellets(firstSoulPellet.ID, 1)]);

  tap(view.m_banner.m_list.rowAt(1));
  input.keyDown(KEY.L);
  input.keyUp(KEY.L);
  expect(clicker.equipment).toEqual([sword(1)]);
});

test('a pellet and a video increase the gain of each click', () => {
  const view = openClicker();
  endVideosAtOnce();
  clicker.addProp(firstSoulPellet.ID, GoodsType.Pellet);
  tap(view.m_banner.m_list.rowAt(1));
  tap(view.m_useBtn);
  tap(view.m_clickAD);

  tap(view.m_clickHp);

  const gain = 2 * (1 + firstSoulPellet.Effect);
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

test('a defeat removes all pellets on the ground, even while the shop is open', () => {
  const view = openClicker();
  const { m_addEnemy3: strongEnemyBillboard, m_enemyScene: enemyLayer, m_player: player } = view.m_Scene;
  runFor(500);
  // After the defeat, the player starts at the position of the pellet.
  const startPosition = { x: 160, y: 260 };
  dropPellet(view).moveTo(startPosition.x, startPosition.y);
  tap(strongEnemyBillboard);
  WindowMgr.Instance.openWindow(VadidUziraItemWnd);
  runFor(WINDOW_OPENING_MS);

  player.moveTo(strongEnemyBillboard.x, strongEnemyBillboard.y);
  const timeToLoseMs = 2000;
  runFor(timeToLoseMs);

  expect(enemyLayer.children).toEqual([]);
  expect(clicker.equipment).toEqual([sword(1)]);
});

test('an enemy straight above the player faces left', () => {
  const { m_addEnemy1: billboard, m_enemyScene: enemyLayer, m_player: player } = openClicker().m_Scene;
  tap(billboard);
  const [flyingEnemy] = enemyLayer.childrenOf(enemy);
  const directionAt = (distanceRightOfPlayer: number) => {
    const sameMiddleX = player.x + (player.width - flyingEnemy!.width) / 2;
    flyingEnemy!.moveTo(sameMiddleX + distanceRightOfPlayer, 0);
    runFor(STEP_MS);
    return flyingEnemy!.m_direction.selectedPage;
  };

  expect(directionAt(-50)).toBe('right');
  expect(directionAt(0)).toBe('left');
});

test('after beating the last enemy, the player gets a crown and no more hints', () => {
  const view = openClicker();
  const { m_player: player, m_addEnemy20: lastBillboard } = view.m_Scene;
  const [arrow] = view.m_Scene.childrenOf(WayArrow);
  const state = () => ({
    hasHint: view.m_hand.visible || arrow!.visible,
    rank: player.m_rank.selectedPage,
  });
  runFor(500);
  player.x = lastBillboard.x;
  runFor(500);
  const stateBefore = state();

  tap(lastBillboard);
  hitAllEnemies(UpClickEnemy.getData(20)!.Hp);
  runFor(DEATH_DURATION_MS + 500);

  expect(stateBefore).toEqual({ hasHint: true, rank: 'climbs' });
  expect(state()).toEqual({ hasHint: false, rank: 'king' });
});

import { expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { DisplayObject, gameClock, input, runFor, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/zovaraZuz/content/package.ts';
import '../../../src/games/zovaraZuz/launch.ts';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { ZovaraZuzEvents } from '../../../src/games/zovaraZuz/shared/ZovaraZuzEvents.ts';
import type { map1, TitleHpItem } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { enemy, treasureChest, WayArrow } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraData.ts';
import { VadidUziraGameWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraGameWnd.ts';
import { VadidUziraItemWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraItemWnd.ts';
import { DiscardWnd } from '../../../src/games/zovaraZuz/zovaraZuz/DiscardWnd.ts';
import { EatingCoinWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingCoinWnd.ts';
import { EatingShopWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingShopWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZovaraZuzGame } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzGame.ts';

const FINGER_ID = 1;
const DEATH_DURATION_MS = 400;
/** After this time, a player with much more health than before has recovered. */
const FULL_RECOVERY_MS = 120_000;
const WHOLE_MAP = { x: 0, y: 0, width: 10_000, height: 10_000 };

const { mouseProp, soulPellet, soulPelletEating, UpClickEnemy, weaponEating, ZovaraZuzEnemy } = TableMgr.inst;
/** The first beasts of both games. */
const eaterBeast = ZovaraZuzEnemy.getData(1)!;
const clickerBeast = UpClickEnemy.getData(1)!;
const secondSword = weaponEating.getData(2)!;
const thirdSword = weaponEating.getData(3)!;
/** Hit points and attack of a new player in the eating game. */
const [FIRST_HP, FIRST_ATTACK] = [200, 10];

const eater = ZovaraZuzData.inst;
const clicker = VadidUziraData.inst;

const tap = (object: DisplayObject | null | undefined) => tapAt(object!.middleIn(stage));

function openEater() {
  startGame('ZovaraZuz', content);
  const { view } = WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!;
  const map = () => view.m_Scene.children[0]!;
  const callBeast = (beastId: number) => tap(map().children.find(({ name }) => name === `enemy${beastId}`));
  const hitAllBeasts = (damage: number) =>
    EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, damage]);
  return { view, callBeast, hitAllBeasts };
}

function openClicker() {
  startGame('VadidUzira', content);
  return WindowMgr.Instance.getOpenWindow(VadidUziraGameWnd)!.view;
}

test("selecting a better sword increases the player's damage", () => {
  const { view } = openEater();
  expect(eater.equipment).toEqual([{ id: 1, type: GoodsType.Weapon, count: 1 }]);
  expect(view.m_hp.m_text.text).toBe('200/200');
  eater.addProp(3, GoodsType.Weapon);
  tap(view.m_banner.m_list.rowAt(1));
  expect(view.m_multiple.m_text.text).toBe(`${1 + thirdSword.Attack}`);
  expect(view.m_banner.m_title.text).toBe(`${thirdSword.Name}\n${thirdSword.Info}`);
  tap(view.m_useBtn);
  expect(Tips.tipsList.at(-1)?.text).toContain('还没有丹药');
});

test('the player gets pellets and coins for killing a beast', () => {
  const { callBeast, hitAllBeasts, view } = openEater();
  eater.dropMultiple = 2;
  callBeast(1);
  hitAllBeasts(0.6 * eaterBeast.Hp);
  hitAllBeasts(0.6 * eaterBeast.Hp);
  expect(eater.coin).toBe(0);
  runFor(DEATH_DURATION_MS);
  expect(eater.coin).toBe(2 * eaterBeast.Coin);
  expect(eater.equipment[1]).toEqual({ id: 1, type: GoodsType.Pellet, count: 2 });
  for (let kill = 2; kill <= 10; kill++) callBeast(1);
  hitAllBeasts(eaterBeast.Hp);
  runFor(DEATH_DURATION_MS);
  expect(eater.coin).toBe(10 * 2 * eaterBeast.Coin);
  const layer = view.m_Scene.children[0]!.children.find(({ name }) => name === 'Box')!;
  expect(layer.children.filter(({ constructor: { name } }) => name === 'treasureChest')).toHaveLength(1);
});

test('the video to open a chest starts only when the player stops next to the chest', () => {
  const { callBeast, hitAllBeasts, view } = openEater();
  const showVideo = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockReturnValue();
  for (let kill = 0; kill < 50; kill++) callBeast(1);
  hitAllBeasts(eaterBeast.Hp);
  runFor(DEATH_DURATION_MS);
  const map = view.m_Scene.children[0] as map1;
  const chests = map.m_Box.children.filter((child) => child instanceof treasureChest);
  expect(chests).toHaveLength(5);
  for (const chest of chests) chest.m_kind.selectedPage = 'video';
  const walkTo = ({ x, y }: DisplayObject, waitMs = 2000) => {
    map.m_player.moveTo(x - map.m_player.width / 2, y - map.m_player.height / 2);
    runFor(waitMs);
    return [showVideo.mock.calls.length, chests.filter(({ disposed }) => disposed).length];
  };
  expect(walkTo(chests[2]!, 500)).toEqual([0, 0]);
  expect(walkTo(chests[2]!)).toEqual([1, 1]);
  // The second of two chests side by side waits until the player comes back.
  chests[1]!.moveTo(chests[0]!.x + 20, chests[0]!.y);
  expect(walkTo(chests[0]!)).toEqual([2, 2]);
  expect(walkTo(new DisplayObject().moveTo(50, 50))).toEqual([2, 2]);
  expect(walkTo(chests[1]!)).toEqual([3, 3]);
  chests[3]!.m_kind.selectedPage = 'free';
  expect([walkTo(chests[3]!), eater.owns(GoodsType.Pellet, 23)]).toEqual([[3, 4], true]);
  showVideo.mockRestore();
});

test("the tutorial's hand points to the strongest weapon when the player fights unarmed", () => {
  const { view, callBeast } = openEater();
  const { m_list } = view.m_banner;
  for (let kind = 1; kind <= 8; kind++) eater.addProp(kind, GoodsType.Pellet);
  eater.addProp(3, GoodsType.Weapon);
  eater.addProp(2, GoodsType.Weapon);
  /** The goods in the bag at which the hand points. */
  const pointedGoods = () => {
    runFor(500);
    const { m_hand } = view;
    const finger = m_hand.convertPointTo(stage, { x: m_hand.width / 2, y: m_hand.height });
    const isOn = (part: DisplayObject) => part.covers(part.toLocal(finger).x, part.toLocal(finger).y);
    const row = m_list.rows.find((row) => isOn(row) && isOn(m_list));
    const entry = m_hand.visible && row ? eater.equipment[m_list.indexOf(row)] : undefined;
    return entry && [entry.type, entry.id];
  };
  const choose = (id: number, type: GoodsType) => {
    const index = eater.equipment.findIndex((entry) => entry.id === id && entry.type === type);
    m_list.scrollTo(index);
    tap(m_list.rowAt(index));
  };
  eater.attack = 1000;
  choose(3, GoodsType.Weapon);
  expect(pointedGoods()).toBeUndefined();
  choose(2, GoodsType.Pellet);
  expect(pointedGoods()).toBeUndefined();
  callBeast(1);
  expect(pointedGoods()).toEqual([GoodsType.Weapon, 3]);
  tap(view.m_attackBtn);
  expect(Tips.tipsList.at(-1)?.text).toContain('长剑');
  choose(2, GoodsType.Weapon);
  expect(pointedGoods()).toBeUndefined();
  eater.addProp(5, GoodsType.Weapon);
  expect(pointedGoods()).toEqual([GoodsType.Weapon, 5]);
});

test('the arrow to the next beast disappears during a fight', () => {
  const { view, callBeast } = openEater();
  eater.addProp(9, GoodsType.Pellet, 20);
  tap(view.m_banner.m_btnDan);
  tap(view.m_banner.m_list.rowAt(0));
  runFor(FULL_RECOVERY_MS);
  const [arrow] = (view.m_Scene.children[0] as map1).childrenOf(WayArrow);
  const isArrowVisible = () => {
    runFor(700);
    return arrow!.visible;
  };
  expect(isArrowVisible()).toBe(true);
  callBeast(1);
  expect(isArrowVisible()).toBe(false);
});

test("the colour of a beast's caption shows how a fight would end", () => {
  const { view } = openEater();
  const circles = (view.m_Scene.children[0] as map1).childrenNamed('enemy');
  const colors = () => {
    runFor(50);
    return circles.slice(0, 4).map((circle) => (circle as TitleHpItem).m_titleHp.color);
  };
  const [safeFightColor, lostFightColor] = colors();
  expect(colors()).toEqual([safeFightColor, lostFightColor, lostFightColor, lostFightColor]);
  eater.addProp(2, GoodsType.Pellet, 3);
  tap(view.m_banner.m_btnDan);
  const closeFightColor = colors()[1];
  expect(colors()).toEqual([safeFightColor, closeFightColor, lostFightColor, lostFightColor]);
  expect(new Set([safeFightColor, closeFightColor, lostFightColor]).size).toBe(3);
  eater.addProp(2, GoodsType.Pellet, 3);
  tap(view.m_banner.m_btnDan);
  expect(colors()).toEqual([safeFightColor, safeFightColor, lostFightColor, lostFightColor]);
});

test('the game is paused while the shop or the coin window is open', () => {
  const { view, callBeast } = openEater();
  callBeast(1);
  tap(view.m_store);
  runFor(400);
  const life = view.m_hp.value;
  const shop = WindowMgr.Instance.getOpenWindow(EatingShopWnd)!;
  tap(shop.view.m_listweapon.rowAt(4)?.getChild('btn'));
  runFor(5000);
  expect(view.m_hp.value).toBe(life);
  WindowMgr.Instance.getOpenWindow(EatingCoinWnd)!.close();
  runFor(500);
  expect(gameClock.paused).toBe(true);
  shop.close();
  runFor(5000);
  expect(view.m_hp.value).toBeLessThan(life);
});

test("a defeat restores the player's health and removes all beasts", () => {
  const { callBeast, view } = openEater();
  callBeast(3);
  const beasts = () => {
    const layer = view.m_Scene.children[0]!.children.find(({ name }) => name === 'Box')!;
    return layer.children.filter((child) => child instanceof enemy);
  };
  expect(beasts()).toHaveLength(1);
  runFor(6000);
  expect(beasts()).toHaveLength(0);
  expect(view.m_hp.m_text.text).toBe('200/200');
});

test('a beast reaches the player everywhere on the map', () => {
  const { view, callBeast, hitAllBeasts } = openEater();
  const { m_player } = view.m_Scene.children[0] as map1;
  const isBitten = (x: number, y: number) => {
    m_player.moveTo(x, y);
    for (let s = 0; s < 14 && m_player.x === x && m_player.y === y; s++) runFor(1000);
    return m_player.x !== x || m_player.y !== y;
  };
  const positions = [260, 700, 1300, 1900, 2540].flatMap((x) =>
    [120, 620, 760, 900, 1160].map((y) => [x, y]),
  );
  const safePositions = positions.filter(([x = 0, y = 0]) => {
    m_player.moveTo(700, 430);
    runFor(50);
    callBeast(1);
    const isSafe = !isBitten(x, y);
    hitAllBeasts(eaterBeast.Hp);
    runFor(DEATH_DURATION_MS);
    return isSafe;
  });
  expect(safePositions).toEqual([]);
});

test('a beast faces the player even when it is drawn next to its real position', () => {
  const { view, callBeast } = openEater();
  callBeast(1);
  const { m_player, m_Box } = view.m_Scene.children[0] as map1;
  const [beast] = m_Box.childrenOf(enemy);
  const placeNearPlayer = (dx: number) => {
    beast!.moveTo(m_player.x + (m_player.width - beast!.width) / 2 + dx, m_player.y);
    runFor(500);
  };
  placeNearPlayer(60);
  placeNearPlayer(-12);
  expect([beast!.drawOffsetX > 15, beast!.m_direction.selectedIndex]).toEqual([true, 1]);
});

test('the player must tap the discard button twice to lose a sword', () => {
  openEater();
  eater.addProp(10, GoodsType.Weapon);
  const window = WindowMgr.Instance.openWindow(DiscardWnd, { Data: eater.equipment[1]! });
  runFor(500);
  const { m_btn } = window.view;
  expect(m_btn.text).toContain('十阶长剑');
  tap(m_btn);
  expect(eater.owns(GoodsType.Weapon, 10)).toBe(true);
  runFor(500);
  tap(m_btn);
  expect(eater.owns(GoodsType.Weapon, 10)).toBe(false);
});

test('the "eat all" button does not use up swords or chests', () => {
  const { view } = openEater();
  for (const [id, count] of [
    [1, 4],
    [23, 2],
    [2, 1],
    [21, 1],
  ] as const)
    eater.addProp(id, GoodsType.Pellet, count);
  eater.addProp(2, GoodsType.Weapon);
  view.m_banner.m_list.scrollTo(5);
  tap(view.m_banner.m_list.rowAt(5));
  tap(view.m_banner.m_btnDan);
  const first = soulPelletEating.getData(1)!;
  const second = soulPelletEating.getData(2)!;
  expect([eater.hp, eater.attack, eater.damageMultiple]).toEqual([
    FIRST_HP + 4 * first.hp + second.hp,
    FIRST_ATTACK + 4 * first.attack + second.attack,
    1.1,
  ]);
  expect(eater.equipment.map(({ id, type }) => [id, type])).toEqual([
    [1, 0],
    [23, 1],
    [2, 0],
  ]);
  expect(view.m_banner.m_list.selectedIndex).toBe(2);
  expect(view.m_multiple.m_text.text).toBe((1.1 + secondSword.Attack).toFixed(1));
});

test('the player gets stronger by eating pellets', () => {
  const { view } = openEater();
  endVideosAtOnce();
  tap(view.m_hpAD);
  for (const id of [2, 23]) eater.addProp(id, GoodsType.Pellet);
  // The next goods move up to the same row.
  for (const _ of [1, 2]) {
    tap(view.m_banner.m_list.rowAt(1));
    tap(view.m_useBtn);
  }
  const { attack, hp } = soulPelletEating.getData(2)!;
  expect([eater.attack, eater.hp, view.m_hp.max]).toEqual([
    FIRST_ATTACK + attack,
    FIRST_HP + hp,
    2 * (FIRST_HP + hp),
  ]);
  expect([eater.coin === 500, eater.owns(GoodsType.Pellet)].filter(Boolean)).toHaveLength(1);
});

test('the player can use teleports to reach the next map and return', () => {
  const { view } = openEater();
  const useTeleport = (): number => {
    const map = view.m_Scene.children[0] as map1;
    const { x, y } = map.childrenNamed('teleport')[0]!;
    map.m_player.moveTo(x, y);
    runFor(50);
    tap(view.m_teleport);
    runFor(2000);
    return eater.currentMap;
  };
  expect([useTeleport(), useTeleport()]).toEqual([2, 1]);
});

test('the player can buy the second weapon only after enough clicks', () => {
  const view = openClicker();
  const secondWeaponState = () => {
    const window = WindowMgr.Instance.openWindow(VadidUziraItemWnd);
    runFor(500);
    const row = window.view.m_listMouse.rowAt(1)!;
    const state = row.getController('active')?.selectedPage;
    tap(row.getChild('btn'));
    window.close();
    runFor(500);
    return state;
  };
  tap(view.m_clickAttack);
  expect([clicker.attack, clicker.clickNum]).toEqual([1.2, 1]);
  const { Attack, ClickCount } = mouseProp.getData(2)!;
  for (let click = 2; click <= ClickCount; click++) tap(view.m_clickHp);
  expect([clicker.hp, clicker.clickNum]).toEqual([100 + ClickCount - 1, ClickCount]);
  expect(secondWeaponState()).toBe('locked');
  tap(view.m_clickHp);
  expect(secondWeaponState()).toBe('sale');
  expect(secondWeaponState()).toBe('owned');
  tap(view.m_banner.m_list.rowAt(1));
  runFor(50);
  expect(view.m_damageText.text).toBe(`${Attack}`);
});

test('holding a growth button counts as repeated clicks', () => {
  const view = openClicker();
  const clicksIn = (ms: number) => {
    const countBefore = clicker.clickNum;
    tapAt(view.m_clickHp.middleIn(stage), ms);
    runFor(1000);
    return clicker.clickNum - countBefore;
  };
  expect(clicksIn(100)).toBe(1);
  expect(clicksIn(2000)).toBeGreaterThan(10);
  expect(clicker.hp).toBe(100 + clicker.clickNum);
});

test('an enemy lands on the floor and leaves a pellet when it dies', () => {
  const view = openClicker();
  tap(view.m_Scene.m_addEnemy1);
  runFor(1500);
  const [enemy] = view.m_Scene.m_enemyScene.children;
  expect(Math.round(enemy!.y + enemy!.height)).toBeCloseTo(view.m_Scene.m_floor.y, -1);
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, 0, clickerBeast.Hp]);
  runFor(DEATH_DURATION_MS);
  const [pellet] = view.m_Scene.m_enemyScene.children;
  expect(pellet?.data).toBe(1);
});

test('the player gets a crown after beating the last enemy', () => {
  clicker.attack = clicker.hp = 1e12;
  clicker.addSpeed = 1e6;
  const view = openClicker();
  const { m_player, m_addEnemy20 } = view.m_Scene;
  runFor(500);
  m_player.x = m_addEnemy20.x;
  runFor(500);
  expect([view.m_hand.visible, m_player.m_rank.selectedPage]).toEqual([true, 'climbs']);
  tap(m_addEnemy20);
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, 0, 1e12]);
  runFor(DEATH_DURATION_MS + 500);
  expect([view.m_hand.visible, m_player.m_rank.selectedPage]).toEqual([false, 'king']);
});

test('the player can pick up and use a pellet with the keyboard', () => {
  const view = openClicker();
  const [A, D, K, L] = [65, 68, 75, 76];
  tap(view.m_Scene.m_addEnemy1);
  runFor(1500);
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, 0, clickerBeast.Hp]);
  runFor(DEATH_DURATION_MS);
  const pellet = view.m_Scene.m_enemyScene.children[0]!;
  for (let step = 0; step < 40 && !pellet.disposed; step++) {
    const key = pellet.x > view.m_Scene.m_player.x ? D : A;
    input.keyDown(key);
    if (step % 4 === 3) input.keyDown(K);
    runFor(100);
    input.releaseAll();
  }
  const { length } = clicker.equipment;
  tap(view.m_banner.m_list.rowAt(length - 1));
  input.keyDown(L);
  input.keyUp(L);
  expect([length, clicker.equipment.length]).toEqual([2, 1]);
  endVideosAtOnce();
  tap(view.m_clickAD);
  tap(view.m_clickHp);
  expect(clicker.hp).toBeCloseTo(100 + 2 * (1 + soulPellet.getData(1)!.Effect));
});

test("the tutorial's hand points to the jump button when a pellet is above the player", () => {
  const view = openClicker();
  const { m_hand, m_jumpBtn } = view;
  const { m_addEnemy1, m_enemyScene, m_player } = view.m_Scene;
  tap(m_addEnemy1);
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, 0, clickerBeast.Hp]);
  runFor(2 * DEATH_DURATION_MS);
  expect([m_enemyScene.children.length, m_hand.visible]).toEqual([1, false]);
  m_enemyScene.children[0]!.moveTo(m_player.x, m_player.y - 150);
  runFor(DEATH_DURATION_MS);
  expect([m_hand.visible, m_hand.x]).toEqual([true, m_jumpBtn.x]);
});

test('a defeat removes all pellets on the ground, even while the shop is open', () => {
  const { m_Scene } = openClicker();
  const { m_addEnemy1, m_addEnemy3, m_enemyScene, m_player } = m_Scene;
  runFor(500);
  const start = { x: 160, y: 260 };
  tap(m_addEnemy1);
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, 0, clickerBeast.Hp]);
  runFor(2 * DEATH_DURATION_MS);
  m_enemyScene.children[0]!.moveTo(start.x, start.y);
  tap(m_addEnemy3);
  WindowMgr.Instance.openWindow(VadidUziraItemWnd);
  runFor(500);
  m_player.moveTo(m_addEnemy3.x, m_addEnemy3.y);
  runFor(2000);
  expect([m_enemyScene.children, clicker.equipment.length]).toEqual([[], 1]);
});

test('an enemy straight above the player faces left', () => {
  const { m_Scene } = openClicker();
  tap(m_Scene.m_addEnemy1);
  const [beast] = m_Scene.m_enemyScene.children as enemy[];
  const { x, width } = m_Scene.m_player;
  const directionPages = [-50, 0].map((offsetX) => {
    beast!.moveTo(x + (width - beast!.width) / 2 + offsetX, 0);
    runFor(17);
    return beast!.m_direction.selectedIndex;
  });
  expect(directionPages).toEqual([0, 1]);
});

test("a player who can't afford a sword can watch a video to get coins", () => {
  const { view } = openEater();
  const buy = (row: number) => {
    tap(WindowMgr.Instance.getOpenWindow(EatingShopWnd)!.view.m_listweapon.rowAt(row)!.getChild('btn'));
    return [eater.coin, eater.owns(GoodsType.Weapon, row + 1)];
  };
  const remainingCoins = secondSword.coinCount - 1;
  eater.coin = thirdSword.coinCount + remainingCoins;
  tap(view.m_store);
  runFor(400);
  expect([buy(2), buy(1)]).toEqual([
    [remainingCoins, true],
    [remainingCoins, false],
  ]);
  expect(WindowMgr.Instance.getOpenWindow(EatingCoinWnd)).toBeDefined();
});

test('keys and the joystick send the same steering events', () => {
  const onMove = vi.fn();
  const { view } = openEater();
  EventBus.On(EventNames.MVC_JOYSTICK_MOVE, view, (...move: number[]) => onMove(...move));
  const [W, A, S, D] = [87, 65, 83, 68];
  input.keyDown(D!);
  input.keyDown(S!);
  input.keyUp(S!);
  input.keyDown(A!);
  input.keyUp(D!);
  input.keyUp(A!);
  input.keyDown(W!);
  input.releaseAll();
  const released = [0, 0, false];
  expect(onMove.mock.calls).toEqual([
    [0, 1, true],
    [Math.PI / 4, 1, true],
    [0, 1, true],
    [Math.PI, 1, true],
    released,
    [-Math.PI / 2, 1, true],
    released,
  ]);

  onMove.mockClear();
  const { m_ctrl } = view.m_Joystick;
  const { x, y } = m_ctrl.convertPointTo(stage, { x: m_ctrl.width / 2, y: m_ctrl.height / 2 });
  input.down(FINGER_ID, x + 50, y);
  input.down(FINGER_ID + 1, x, y + 50);
  input.move(FINGER_ID, x, y - 300);
  input.up(FINGER_ID, x, y - 300);
  expect(onMove.mock.calls).toEqual([[0, 0.5, true], [-Math.PI / 2, 1, true], released]);
  input.releaseAll();
});

import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { gameClock, input, runFor, seedRandom, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { measureStepMs } from '#tests/harness/measureStepMs';
import { startGame } from '#tests/harness/startGame';
import { Group } from '#toolkit';
import content from '../../../src/games/douLuo/content/douLuo.ts';
import figures from '../../../src/games/douLuo/content/figures.ts';
import '../../../src/games/douLuo/launch.ts';
import { DouLuoGameWnd } from '../../../src/games/douLuo/DouLuoGameWnd.ts';
import { pictureUrl, propsInBag } from '../../../src/games/douLuo/goods.ts';
import { CoinComp, HunComp } from '../../../src/games/douLuo/ui/GameDouLuo.gen.ts';
import { DlPropTipsWnd } from '../../../src/games/douLuo/windows/DlPropTipsWnd.ts';
import {
  attack,
  followHints,
  game,
  map,
  monsters,
  player,
  regions,
  selectFirstProp,
  selectProp,
  steer,
  stopWalking,
} from './douLuoHero.ts';

const [D, J] = [68, 74];
const [CLUB, AXE, MEAT, SOUL] = [1, 3, 10, 1];
/** Hit points and damage of a new player. */
const [FIRST_HP, FIRST_ATK] = [200, 10];
const { sys_DLguai, sys_DLhun, sys_DLweapon } = TableMgr.inst;
const slime = sys_DLguai.getData(1)!;
const club = sys_DLweapon.getData(CLUB)!;
const dagger = sys_DLweapon.getData(2)!;
const meat = sys_DLweapon.getData(MEAT)!;

beforeEach(() => {
  startGame('DouLuo', content, figures);
  GameData.inst.dbAtkTime = 0;
  GameData.inst.dbCoinTime = 0;
});

const hpBar = () => player().m_hpBar;
const hitPlayer = (damage: number) =>
  EventBus.Send(EventNames.MVC_MONSTOR_ATK, [damage, player().x + 100, player().y]);

function giveWeapon(weapon = CLUB): void {
  GameData.inst.addDlBag(weapon, DlGoodsType.WQ, 1);
  selectFirstProp();
}

/** Places the player next to a monster, at the edge of the attack range. */
function standNearMonster() {
  const monster = monsters()[0]!;
  const { x, y, width, height } = regions()[0]!;
  monster.moveTo(x + width / 2, y + height / 2);
  Tween.stop(monster);
  player().moveTo(monster.x - 170, monster.y);
  steer(0);
  stopWalking();
  return monster;
}

// ---- First steps

test('a new player becomes stronger by using the soul of a killed monster', () => {
  player().moveTo(800, 1230);
  click('DouLuoGameWnd/handBtn');
  click('DouLuoWeaponShopWindow/木棒/coinBtn');
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(600);
  click('DouLuoGameWnd/wq1');
  const monster = standNearMonster();
  const hitsToKill = Math.ceil(slime.Hp / FIRST_ATK);
  holdKeys(hitsToKill * club.CD * 1000 + 100, J);
  expect(monster.disposed).toBe(true);
  const [soulOnGround] = game().m_game.childrenOf(HunComp);
  player().position.copyFrom(soulOnGround!.position);
  runFor(50);
  expect(GameData.inst.DlCoin).toBe(slime.Coin);
  click('DouLuoGameWnd/handBtn');
  click('DouLuoGameWnd/h1');
  click('DouLuoGameWnd/atkBtn');
  const soul = sys_DLhun.getData(SOUL)!;
  const hp = FIRST_HP + soul.Hp;
  expect([GameData.inst.DlRoleSX, hpBar().max]).toEqual([
    { Hp: hp, ATK: FIRST_ATK + soul.Atk, HL: soul.Hun },
    hp,
  ]);
  expect(game().m_gameUI.m_atkBtn.icon).toBe(pictureUrl('emptyHand'));
});

test('the hints lead a new player to a second weapon', () => {
  seedRandom(7);
  GameData.inst.DlCoin = dagger.Price - 50;
  for (let decision = 0; decision < 300; decision++) {
    followHints();
    runFor(200);
  }
  expect(GameData.inst.DlBag.filter(({ type }) => type === DlGoodsType.WQ)).toHaveLength(2);
  expect(GameData.inst.DlRoleSX.ATK).toBeGreaterThan(14);
});

test('the player holds their best weapon when the game is reopened', () => {
  for (const id of [1, 3, 2]) GameData.inst.addDlBag(id, DlGoodsType.WQ, 1);
  click('DouLuoGameWnd/pauseBtn');
  click('DouLuoPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)).toBeUndefined();
  WindowMgr.Instance.openWindow(DouLuoGameWnd);
  runFor(100);
  expect([game().m_gameUI.m_atkBtn.icon, monsters().length]).toEqual([pictureUrl('wq3'), 9]);
});

// ---- Attacks

test("selecting another item during an attack does not change the attack's damage", () => {
  giveWeapon(AXE);
  const monster = standNearMonster();
  GameData.inst.addDlBag(SOUL, DlGoodsType.HH, 1);
  attack();
  selectProp(propsInBag()[1]);
  runFor(300);
  const damage = FIRST_ATK * (1 + sys_DLweapon.getData(AXE)!.Result);
  expect(monster.m_hpBar.value).toBe(slime.Hp - damage);
});

test('weapon cooldowns stop during a pause', () => {
  giveWeapon();
  const attacks = vi.fn();
  EventBus.On(EventNames.MVC_DL_PLAYER_ATK, attacks, attacks);
  attack();
  runFor(club.CD * 1000 - 300);
  click('DouLuoGameWnd/pauseBtn');
  runFor(3000);
  click('DouLuoPauseWindow/goOnBtn');
  attack();
  runFor(300);
  expect(attacks).toHaveBeenCalledTimes(1);
  attack();
  runFor(300);
  expect(attacks).toHaveBeenCalledTimes(2);
  EventBus.offAllCaller(attacks);
});

test("the attack boost doubles the player's damage", () => {
  giveWeapon();
  const attacks = vi.fn();
  EventBus.On(EventNames.MVC_DL_PLAYER_ATK, attacks, attacks);
  GameData.inst.dbAtkTime = 9;
  attack();
  runFor(300);
  expect(attacks.mock.lastCall?.[0]).toBe(20);
  EventBus.offAllCaller(attacks);
});

test('holding the attack key uses only one healing item', () => {
  GameData.inst.addDlBag(MEAT, DlGoodsType.YS, 3);
  selectFirstProp();
  attack();
  hpBar().value = 50;
  holdKeys(1500, J);
  expect([hpBar().value, GameData.inst.getDlBagNum(MEAT, DlGoodsType.YS)]).toEqual([
    50 + FIRST_HP * meat.Result,
    1,
  ]);
  hpBar().value = 190;
  attack();
  expect([hpBar().value, GameData.inst.DlBag, player().m_wpIcon.icon]).toEqual([200, [], '']);
});

test('the player keeps walking after a knockback if the direction key is still held', () => {
  holdKeys(100, D);
  const { x } = player();
  input.keyDown(D);
  hitPlayer(10);
  runFor(100);
  expect(player().x).toBeLessThan(x);
  runFor(500);
  input.keyUp(D);
  expect(player().x).toBeGreaterThan(x + 40);
});

// ---- Monsters

test('a monster attacks the player only after the player has hurt it', () => {
  const monster = standNearMonster();
  player().moveTo(monster.x - 20, monster.y);
  runFor(1500);
  expect(hpBar().value).toBe(200);
  const { right, y } = regions()[0]!;
  monster.moveTo(right - 5, y + 300);
  player().moveTo(right - 60, y + 300);
  const area = { x: right - 100, y: y + 200, width: 200, height: 200 };
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [1, area]);
  expect(monster.x).toBe(right);
  const hits = vi.fn();
  EventBus.On(EventNames.MVC_MONSTOR_ATK, hits, hits);
  runFor(3900);
  expect([hits.mock.calls.length, hpBar().value]).toEqual([2, FIRST_HP - 2 * slime.Atk]);
  EventBus.offAllCaller(hits);
});

test('a new monster replaces a dead monster within five seconds', () => {
  runFor(60_000);
  expect(monsters()).toHaveLength(45);
  monsters()[0]!.m_hpBar.value = 0;
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [1, monsters()[0]!.boundsInParent()]);
  expect(monsters()).toHaveLength(44);
  runFor(5000);
  expect(monsters()).toHaveLength(45);
  expect(measureStepMs()).toBeLessThan(1);
});

test('the player can watch videos to get more coins', () => {
  endVideosAtOnce();
  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');
  expect(GameData.inst.DlCoin).toBe(10_000);
  click('DouLuoGameWnd/coinDbBtn');
  runFor(600);
  click('DouLuoGameWnd/coinDbBtn');
  expect(GameData.inst.dbCoinTime).toBeGreaterThan(3595);
  const monster = monsters()[0]!;
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [999, monster.boundsInParent()]);
  expect(game().m_game.childrenOf(CoinComp)[0]?.text).toBe(`${2 * slime.Coin}`);
});

// ---- Death and revival

test.each([
  ['in the village', 'noBtn', [480, 1000]],
  ['at the same spot after a video', 'videoBtn', [900, 1200]],
] as const)(
  'after a revival %s, the player has full health and is invulnerable for a while',
  (_place, button, expectedPosition) => {
    endVideosAtOnce();
    player().moveTo(900, 1200);
    hitPlayer(150);
    hitPlayer(150);
    hitPlayer(150);
    runFor(20);
    const xAfterHits = player().x;
    click(`DouLuoReliveWindow/${button}`);
    hitPlayer(150);
    expect(hpBar().value).toBe(200);
    expect(Math.hypot(player().x - expectedPosition[0], player().y - expectedPosition[1])).toBeLessThan(
      900 - xAfterHits + 60,
    );
    runFor(5100);
    hitPlayer(150);
    expect(hpBar().value).toBe(50);
  },
);

test('the game pauses as soon as the pause window or the revival window opens', () => {
  press('DouLuoGameWnd/pauseBtn');
  liftFinger();
  expect(gameClock.paused).toBe(true);
  click('DouLuoPauseWindow/goOnBtn');
  hitPlayer(999);
  expect(gameClock.paused).toBe(true);
});

// ---- Shop and bag

test('a double tap in the shop buys a weapon only once', () => {
  GameData.inst.DlCoin = 2 * dagger.Price + 2 * meat.Price;
  player().moveTo(800, 1230);
  click('DouLuoGameWnd/handBtn');
  for (const itemName of ['铁匕首', '铁匕首', '烤肉', '烤肉'])
    click(`DouLuoWeaponShopWindow/${itemName}/coinBtn`);
  expect([GameData.inst.DlCoin, GameData.inst.getDlBagNum(MEAT, DlGoodsType.YS)]).toEqual([dagger.Price, 2]);
  runFor(400);
  click('DouLuoWeaponShopWindow/铁匕首/coinBtn');
  click('DouLuoWeaponShopWindow/赤铜斧/coinBtn');
  endVideosAtOnce();
  click('DouLuoWeaponShopWindow/翡翠长刀/videoBtn');
  expect([GameData.inst.DlCoin, GameData.inst.DlBag.length]).toEqual([0, 4]);
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(600);
  selectFirstProp();
  for (const remainingItems of [3, 2]) {
    click('DouLuoGameWnd/bagBtn');
    click('DlBagWnd/wq2');
    click('DlPropTipsWnd/noBtn');
    runFor(400);
    click('DlBagWnd/closeBtn');
    runFor(600);
    expect([GameData.inst.DlBag.length, player().m_wpIcon.icon !== '']).toEqual([
      remainingItems,
      remainingItems > 2,
    ]);
  }
});

test('the discard button shows how many items the player will throw away', () => {
  GameData.inst.addDlBag(SOUL, DlGoodsType.HH, 40);
  click('DouLuoGameWnd/bagBtn');
  click('DlBagWnd/h1');
  runUntilPressable('DlPropTipsWnd/noBtn');
  expect(WindowMgr.Instance.getOpenWindow(DlPropTipsWnd)?.view.m_noBtn.text).toBe('丢弃×40');
});

test("the tutorial's hand points at a better weapon in the bag", () => {
  GameData.inst.addDlBag(12, DlGoodsType.WQ, 1);
  for (let i = 0; i < 14; i++) GameData.inst.addDlBag(CLUB, DlGoodsType.WQ, 1);
  selectProp(propsInBag()[14]);
  const { m_bagList, m_hand } = game().m_gameUI;
  const isShown = [500, 500, 9000].map((ms, i) => {
    if (i === 1) m_bagList.scrollTo(14);
    runFor(ms);
    return m_hand.visible;
  });
  expect(isShown).toEqual([true, false, true]);
  // After the weapon was selected once, the hint returns as soon as the player holds something else.
  click('DouLuoGameWnd/wq12');
  runFor(500);
  selectProp(propsInBag()[14]);
  m_bagList.scrollTo(14);
  runFor(500);
  expect(m_hand.visible).toBe(true);
});

test('the bag keeps its scroll position when the player picks up an item', () => {
  giveWeapon();
  GameData.inst.addDlBag(SOUL, DlGoodsType.HH, 1);
  for (let i = 0; i < 12; i++) GameData.inst.addDlBag(CLUB, DlGoodsType.WQ, 1);
  GameData.inst.addDlBag(MEAT, DlGoodsType.YS, 1);
  runFor(500);
  game().m_gameUI.m_bagList.scrollTo(14);
  const monster = monsters()[0]!;
  player().position.copyFrom(monster.position);
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [999, monster.boundsInParent()]);
  runFor(500);
  click('DouLuoGameWnd/handBtn');
  runFor(500);
  click('DouLuoGameWnd/wq10');
  expect(game().m_gameUI.m_atkBtn.icon).toBe(pictureUrl('wq10'));
});

// ---- The map

test("no wall covers the player's start position or the areas where monsters appear", () => {
  const walls = map()
    .childrenOf(Group)
    .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
  const withMargin = ({ x, y, width, height }: Box): Box => ({
    x: x - 40,
    y: y - 40,
    width: width + 80,
    height: height + 80,
  });
  const areas = [...regions().map(withMargin), player().boundsInParent()];
  expect(areas.filter((area) => walls.some((wall) => overlap(wall, area)))).toEqual([]);
  expect(regions().filter(({ width, height }) => width < 900 || height < 700)).toEqual([]);
  expect([map().children.indexOf(map().m_map3), map().children.length >= 55]).toEqual([49, true]);
});

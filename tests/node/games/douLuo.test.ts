import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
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
import { pictureOf, propsInBag } from '../../../src/games/douLuo/goods.ts';
import { CoinComp, HunComp } from '../../../src/games/douLuo/ui/GameDouLuo.gen.ts';
import { DlPropTipsWnd } from '../../../src/games/douLuo/windows/DlPropTipsWnd.ts';
import {
  followHints,
  game,
  map,
  monsters,
  places,
  player,
  stand,
  steer,
  strike,
  take,
  takeFirst,
} from './douLuoHero.ts';

const [D, J] = [68, 74];
const [CLUB, AXE, MEAT, SOUL] = [1, 3, 10, 1];

beforeEach(() => {
  startGame('DouLuo', content, figures);
  GameData.inst.dbAtkTime = 0;
  GameData.inst.dbCoinTime = 0;
});

const life = () => player().m_hpBar;
const hitHim = (damage: number) =>
  EventBus.Send(EventNames.MVC_MONSTOR_ATK, [damage, player().x + 100, player().y]);

function arm(weapon = CLUB): void {
  GameData.inst.addDlBag(weapon, DlGoodsType.WQ, 1);
  takeFirst();
}

/** Stands before a monster of the first place, just near enough. */
function meetMonster() {
  const monster = monsters()[0]!;
  const { x, y, width, height } = places()[0]!;
  monster.moveTo(x + width / 2, y + height / 2);
  Tween.stop(monster);
  player().moveTo(monster.x - 170, monster.y);
  steer(0);
  stand();
  return monster;
}

// ---- A newcomer's way

test('a newcomer takes the free club, fells a monster, gathers its coin, and grows by its soul', () => {
  player().moveTo(800, 1230);
  click('DouLuoGameWnd/handBtn');
  click('DouLuoWeaponShopWindow/木棒/coinBtn');
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(600);
  click('DouLuoGameWnd/wq1');
  const monster = meetMonster();
  holdKeys(2500, J);
  expect(monster.disposed).toBe(true);
  const [soul] = game().m_game.childrenOf(HunComp);
  player().position.copyFrom(soul!.position);
  runFor(50);
  expect(GameData.inst.DlCoin).toBe(10);
  click('DouLuoGameWnd/handBtn');
  click('DouLuoGameWnd/h1');
  click('DouLuoGameWnd/atkBtn');
  expect([GameData.inst.DlRoleSX, life().max]).toEqual([{ Hp: 202, ATK: 11, HL: 1 }, 202]);
  expect(game().m_gameUI.m_atkBtn.icon).toBe(pictureOf('emptyHand'));
});

test('who does as he is told buys his second weapon, if he has most of its price, within a minute', () => {
  seedRandom(7);
  GameData.inst.DlCoin = 150;
  for (let look = 0; look < 300; look++) {
    followHints();
    runFor(200);
  }
  expect(GameData.inst.DlBag.filter(({ type }) => type === DlGoodsType.WQ)).toHaveLength(2);
  expect(GameData.inst.DlRoleSX.ATK).toBeGreaterThan(14);
});

test('who comes again has his best weapon in hand, and all else as he left it', () => {
  for (const id of [1, 3, 2]) GameData.inst.addDlBag(id, DlGoodsType.WQ, 1);
  click('DouLuoGameWnd/pauseBtn');
  click('DouLuoPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)).toBeUndefined();
  WindowMgr.Instance.openWindow(DouLuoGameWnd);
  runFor(100);
  expect([game().m_gameUI.m_atkBtn.icon, monsters().length]).toEqual([pictureOf('wq3'), 9]);
});

// ---- Blows

test('a blow counts with the weapon with which it began, whatever is in hand when it lands', () => {
  arm(AXE);
  const monster = meetMonster();
  GameData.inst.addDlBag(SOUL, DlGoodsType.HH, 1);
  strike();
  take(propsInBag()[1]);
  runFor(300);
  expect(monster.m_hpBar.value).toBe(30 - 18);
});

test('weapon cooldowns stop during a pause', () => {
  arm();
  const attacks = vi.fn();
  EventBus.On(EventNames.MVC_DL_PLAYER_ATK, attacks, attacks);
  strike();
  runFor(500);
  click('DouLuoGameWnd/pauseBtn');
  runFor(3000);
  click('DouLuoPauseWindow/goOnBtn');
  strike();
  runFor(300);
  expect(attacks).toHaveBeenCalledTimes(1);
  strike();
  runFor(300);
  expect(attacks).toHaveBeenCalledTimes(2);
  EventBus.offAllCaller(attacks);
});

test('the attack boost doubles the damage', () => {
  arm();
  const attacks = vi.fn();
  EventBus.On(EventNames.MVC_DL_PLAYER_ATK, attacks, attacks);
  GameData.inst.dbAtkTime = 9;
  strike();
  runFor(300);
  expect(attacks.mock.lastCall?.[0]).toBe(20);
  EventBus.offAllCaller(attacks);
});

test('a held button drinks one potion, also without need; a stack that is used up leaves the hand empty', () => {
  GameData.inst.addDlBag(MEAT, DlGoodsType.YS, 3);
  takeFirst();
  strike();
  life().value = 50;
  holdKeys(1500, J);
  expect([life().value, GameData.inst.getDlBagNum(MEAT, DlGoodsType.YS)]).toEqual([130, 1]);
  life().value = 190;
  strike();
  expect([life().value, GameData.inst.DlBag, player().m_wpIcon.icon]).toEqual([200, [], '']);
});

test('after a hit the direction that is held counts again', () => {
  holdKeys(100, D);
  const { x } = player();
  input.keyDown(D);
  hitHim(10);
  runFor(100);
  expect(player().x).toBeLessThan(x);
  runFor(500);
  input.keyUp(D);
  expect(player().x).toBeGreaterThan(x + 40);
});

// ---- Monsters

test('a monster hunts only him who has hurt it, strikes every two seconds, and stays in its place', () => {
  const monster = meetMonster();
  player().moveTo(monster.x - 20, monster.y);
  runFor(1500);
  expect(life().value).toBe(200);
  const { right, y } = places()[0]!;
  monster.moveTo(right - 5, y + 300);
  player().moveTo(right - 60, y + 300);
  const area = { x: right - 100, y: y + 200, width: 200, height: 200 };
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [1, area]);
  expect(monster.x).toBe(right);
  const hits = vi.fn();
  EventBus.On(EventNames.MVC_MONSTOR_ATK, hits, hits);
  runFor(3900);
  expect([hits.mock.calls.length, life().value]).toEqual([2, 200 - 2 * 4]);
  EventBus.offAllCaller(hits);
});

test('places fill up to five monsters each, a kill leaves room for the next, and a crowd costs next to nothing', () => {
  runFor(60_000);
  expect(monsters()).toHaveLength(45);
  monsters()[0]!.m_hpBar.value = 0;
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [1, monsters()[0]!.boundsInParent()]);
  expect(monsters()).toHaveLength(44);
  runFor(5000);
  expect(monsters()).toHaveLength(45);
  expect(measureStepMs()).toBeLessThan(1);
});

test('videos bring coins, make them worth twice as much for a while, and a boost that runs longer', () => {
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
  expect(game().m_game.childrenOf(CoinComp)[0]?.text).toBe('20');
});

// ---- Falling

test.each([
  ['noBtn', [480, 1000]],
  ['videoBtn', [900, 1200]],
] as const)('whoever falls gets up by "%s" with all his life, and is safe for a while', (button, at) => {
  endVideosAtOnce();
  player().moveTo(900, 1200);
  hitHim(150);
  hitHim(150);
  hitHim(150);
  runFor(20);
  const fallen = player().x;
  click(`DouLuoReliveWindow/${button}`);
  hitHim(150);
  expect(life().value).toBe(200);
  expect(Math.hypot(player().x - at[0], player().y - at[1])).toBeLessThan(900 - fallen + 60);
  runFor(5100);
  hitHim(150);
  expect(life().value).toBe(50);
});

test('who falls has only one window over him: no blow lands while the pause opens, or he gets up', () => {
  press('DouLuoGameWnd/pauseBtn');
  liftFinger();
  expect(gameClock.paused).toBe(true);
  click('DouLuoPauseWindow/goOnBtn');
  hitHim(999);
  expect(gameClock.paused).toBe(true);
});

// ---- Shop and bag

test('a double tap in the shop buys one weapon, but food each time; the bag throws away one of two equal weapons and leaves the other in hand', () => {
  GameData.inst.DlCoin = 500;
  player().moveTo(800, 1230);
  click('DouLuoGameWnd/handBtn');
  for (const ware of ['铁匕首', '铁匕首', '烤肉', '烤肉']) click(`DouLuoWeaponShopWindow/${ware}/coinBtn`);
  expect([GameData.inst.DlCoin, GameData.inst.getDlBagNum(MEAT, DlGoodsType.YS)]).toEqual([200, 2]);
  runFor(400);
  click('DouLuoWeaponShopWindow/铁匕首/coinBtn');
  click('DouLuoWeaponShopWindow/赤铜斧/coinBtn');
  endVideosAtOnce();
  click('DouLuoWeaponShopWindow/翡翠长刀/videoBtn');
  expect([GameData.inst.DlCoin, GameData.inst.DlBag.length]).toEqual([0, 4]);
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(600);
  takeFirst();
  for (const left of [3, 2]) {
    click('DouLuoGameWnd/bagBtn');
    click('DlBagWnd/wq2');
    click('DlPropTipsWnd/noBtn');
    runFor(400);
    click('DlBagWnd/closeBtn');
    runFor(600);
    expect([GameData.inst.DlBag.length, player().m_wpIcon.icon !== '']).toEqual([left, left > 2]);
  }
});

test('a stack that is thrown away tells beforehand how many go', () => {
  GameData.inst.addDlBag(SOUL, DlGoodsType.HH, 40);
  click('DouLuoGameWnd/bagBtn');
  click('DlBagWnd/h1');
  runUntilPressable('DlPropTipsWnd/noBtn');
  expect(WindowMgr.Instance.getOpenWindow(DlPropTipsWnd)?.view.m_noBtn.text).toBe('丢弃×40');
});

test('the hand finds back to a weapon that was scrolled away', () => {
  GameData.inst.addDlBag(12, DlGoodsType.WQ, 1);
  for (let i = 0; i < 14; i++) GameData.inst.addDlBag(CLUB, DlGoodsType.WQ, 1);
  take(propsInBag()[14]);
  const { m_bagList, m_hand } = game().m_gameUI;
  const isShown = [500, 500, 9000].map((ms, i) => {
    if (i === 1) m_bagList.scrollTo(14);
    runFor(ms);
    return m_hand.visible;
  });
  expect(isShown).toEqual([true, false, true]);
  // Once he has taken it, he is shown it anew whenever he holds something else.
  click('DouLuoGameWnd/wq12');
  runFor(500);
  take(propsInBag()[14]);
  m_bagList.scrollTo(14);
  runFor(500);
  expect(m_hand.visible).toBe(true);
});

test('whoever has scrolled to a potion finds it there, also after he has picked up a soul', () => {
  arm();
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
  expect(game().m_gameUI.m_atkBtn.icon).toBe(pictureOf('wq10'));
});

// ---- The map

test('places are large, and no wall is near them nor where the player begins', () => {
  const walls = map()
    .childrenOf(Group)
    .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
  const around = ({ x, y, width, height }: Box): Box => ({
    x: x - 40,
    y: y - 40,
    width: width + 80,
    height: height + 80,
  });
  const areas = [...places().map(around), player().boundsInParent()];
  expect(areas.filter((area) => walls.some((wall) => overlap(wall, area)))).toEqual([]);
  expect(places().filter(({ width, height }) => width < 900 || height < 700)).toEqual([]);
  expect([map().children.indexOf(map().m_map3), map().children.length >= 55]).toEqual([49, true]);
});

import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLweapon } from '#core/rows/douLuo';
import { TableMgr } from '#core/TableMgr';
import type { Box, DisplayObject } from '#engine';
import { gameClock, input, runFor, seedRandom, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { DOUBLE_PRESS_MS } from '#shell/controls/isDoublePress';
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
import { GoodsType, pictureUrl, propsInBag } from '../../../src/games/douLuo/goods.ts';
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
/** Ids of weapons, of a healing item, and of the slime's soul. */
const [CLUB, AXE, STAR_HAMMER, MEAT, SOUL] = [1, 3, 12, 10, 1];
/** Hit points and damage of a new player. */
const [FIRST_HP, FIRST_ATK] = [200, 10];
const SHOP_POSITION = { x: 800, y: 1230 };
const { sys_DLguai, sys_DLhun, sys_DLweapon } = TableMgr.inst;
const slime = sys_DLguai.getData(1)!;
const club = sys_DLweapon.getData(CLUB)!;
const dagger = sys_DLweapon.getData(2)!;
const axe = sys_DLweapon.getData(AXE)!;
const meat = sys_DLweapon.getData(MEAT)!;

beforeEach(() => {
  startGame('DouLuo', content, figures);
  GameData.inst.dbAtkTime = 0;
  GameData.inst.dbCoinTime = 0;
});

const ui = () => game().m_gameUI;
const hpBar = () => player().m_hpBar;
const bagSize = () => GameData.inst.DlBag.length;

const addWeapon = (id: number) => GameData.inst.addDlBag(id, GoodsType.Weapon, 1);
const addMeat = (count: number) => GameData.inst.addDlBag(MEAT, GoodsType.Potion, count);
const addSouls = (count: number) => GameData.inst.addDlBag(SOUL, GoodsType.Soul, count);

/** Gives the player a weapon, and puts it in their hand. */
function holdWeapon(id = CLUB): void {
  addWeapon(id);
  selectFirstProp();
}

/** Attacks once and waits until the weapon has hit. */
function attackAndWait(): void {
  attack();
  runFor(300);
}

const hitPlayer = (damage: number) =>
  EventBus.Send(EventNames.MVC_MONSTOR_ATK, [damage, player().x + 100, player().y]);
const hitMonster = (monster: DisplayObject, damage: number) =>
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [damage, monster.boundsInParent()]);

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

function openShop(): void {
  player().position.copyFrom(SHOP_POSITION);
  click('DouLuoGameWnd/handBtn');
}

const buy = ({ Name, Video }: DLweapon) =>
  click(`DouLuoWeaponShopWindow/${Name}/${Video ? 'videoBtn' : 'coinBtn'}`);

// ---- First steps

test('a new player gets a free weapon and kills a monster with it', () => {
  openShop();
  buy(club);
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(600);
  click('DouLuoGameWnd/wq1');
  const monster = standNearMonster();

  const hitsToKill = Math.ceil(slime.Hp / FIRST_ATK);
  holdKeys(hitsToKill * club.CD * 1000 + 100, J);

  expect(monster.disposed).toBe(true);
});

test('the player becomes stronger by using the soul of a killed monster', () => {
  hitMonster(monsters()[0]!, slime.Hp);
  const [soulOnGround] = game().m_game.childrenOf(HunComp);
  player().position.copyFrom(soulOnGround!.position);
  runFor(50);
  expect(GameData.inst.DlCoin).toBe(slime.Coin);

  click('DouLuoGameWnd/handBtn');
  click('DouLuoGameWnd/h1');
  click('DouLuoGameWnd/atkBtn');

  const soul = sys_DLhun.getData(SOUL)!;
  expect(GameData.inst.DlRoleSX).toEqual({
    Hp: FIRST_HP + soul.Hp,
    ATK: FIRST_ATK + soul.Atk,
    HL: soul.Hun,
  });
  expect(hpBar().max).toBe(FIRST_HP + soul.Hp);
  expect(ui().m_atkBtn.icon).toBe(pictureUrl('emptyHand'));
});

test('the hints lead a new player to a second weapon', () => {
  seedRandom(7);
  GameData.inst.DlCoin = dagger.Price - 50;

  for (let decision = 0; decision < 300; decision++) {
    followHints();
    runFor(200);
  }

  const weapons = GameData.inst.DlBag.filter(({ type }) => type === GoodsType.Weapon);
  expect(weapons).toHaveLength(2);
  expect(GameData.inst.DlRoleSX.ATK).toBeGreaterThan(FIRST_ATK + 4);
});

test('the player holds their best weapon when the game is reopened', () => {
  for (const id of [CLUB, AXE, dagger.ID]) addWeapon(id);
  click('DouLuoGameWnd/pauseBtn');
  click('DouLuoPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)).toBeUndefined();

  WindowMgr.Instance.openWindow(DouLuoGameWnd);
  runFor(100);

  expect(ui().m_atkBtn.icon).toBe(pictureUrl(axe.Icon));
  expect(monsters()).toHaveLength(regions().length);
});

// ---- Attacks

test("selecting another item during an attack does not change the attack's damage", () => {
  holdWeapon(AXE);
  addSouls(1);
  const monster = standNearMonster();

  attack();
  selectProp(propsInBag()[1]);
  runFor(300);

  expect(monster.m_hpBar.value).toBe(slime.Hp - FIRST_ATK * (1 + axe.Result));
});

/** Records the damage of each attack while `action` runs. */
function attackDamagesDuring(action: () => void): number[] {
  const damages: number[] = [];
  EventBus.On(EventNames.MVC_DL_PLAYER_ATK, damages, (damage: number) => damages.push(damage));
  action();
  EventBus.offAllCaller(damages);
  return damages;
}

test('weapon cooldowns stop during a pause', () => {
  holdWeapon();
  attack();
  runFor(club.CD * 1000 - 300);
  click('DouLuoGameWnd/pauseBtn');
  runFor(3000);
  click('DouLuoPauseWindow/goOnBtn');

  const damagesDuringCooldown = attackDamagesDuring(attackAndWait);
  const damagesAfterCooldown = attackDamagesDuring(attackAndWait);

  expect(damagesDuringCooldown).toEqual([]);
  expect(damagesAfterCooldown).toEqual([FIRST_ATK]);
});

test("the attack boost doubles the player's damage", () => {
  holdWeapon();
  GameData.inst.dbAtkTime = 9;

  const damages = attackDamagesDuring(attackAndWait);

  expect(damages).toEqual([2 * FIRST_ATK]);
});

// ---- Healing

test('holding the attack key uses only one healing item', () => {
  addMeat(2);
  selectFirstProp();
  hpBar().value = 50;

  holdKeys(1500, J);

  expect(hpBar().value).toBe(50 + FIRST_HP * meat.Result);
  expect(GameData.inst.getDlBagNum(MEAT, GoodsType.Potion)).toBe(1);
});

test('the last healing item heals up to the full health and leaves the hand empty', () => {
  addMeat(1);
  selectFirstProp();
  hpBar().value = FIRST_HP - 10;

  attack();

  expect(hpBar().value).toBe(FIRST_HP);
  expect(GameData.inst.DlBag).toEqual([]);
  expect(player().m_wpIcon.icon).toBe('');
});

// ---- Monsters

test('the player keeps walking after a knockback if the direction key is still held', () => {
  holdKeys(100, D);
  const xBefore = player().x;
  input.keyDown(D);

  hitPlayer(10);
  runFor(100);
  expect(player().x).toBeLessThan(xBefore);

  runFor(500);
  input.keyUp(D);
  expect(player().x).toBeGreaterThan(xBefore + 40);
});

test('a monster attacks the player only after the player has hurt it', () => {
  const monster = standNearMonster();
  player().moveTo(monster.x - 20, monster.y);
  runFor(1500);
  expect(hpBar().value).toBe(FIRST_HP);

  hitMonster(monster, 1);
  player().moveTo(monster.x - 20, monster.y);
  runFor(1500);
  expect(hpBar().value).toBeLessThan(FIRST_HP);
});

test('a hurt monster chases the player and attacks every two seconds', () => {
  const { right, y } = regions()[0]!;
  const monster = monsters()[0]!;
  monster.moveTo(right - 5, y + 300);
  player().moveTo(right - 60, y + 300);

  hitMonster(monster, 1);
  // The hit has pushed it to the edge of its region, but not beyond.
  expect(monster.x).toBe(right);

  runFor(3900);
  expect(hpBar().value).toBe(FIRST_HP - 2 * slime.Atk);
});

test('a new monster replaces a dead monster within five seconds', () => {
  const MAX_MONSTERS = 45;
  runFor(20_000);
  expect(monsters()).toHaveLength(MAX_MONSTERS);

  // The hit is so weak that it doesn't also kill the monsters beside this one.
  const weakMonster = monsters()[0]!;
  weakMonster.m_hpBar.value = 1;
  hitMonster(weakMonster, 1);
  expect(monsters()).toHaveLength(MAX_MONSTERS - 1);

  runFor(5000);
  expect(monsters()).toHaveLength(MAX_MONSTERS);
});

test('the game stays fast with the largest number of monsters', () => {
  runFor(20_000);

  expect(measureStepMs()).toBeLessThan(1);
});

// ---- Death and revival

test.each([
  { place: 'in the village', button: 'noBtn', revivalPosition: { x: 480, y: 1000 } },
  { place: 'at the same spot after a video', button: 'videoBtn', revivalPosition: { x: 900, y: 1200 } },
])(
  'after a revival $place, the player has full health and is invulnerable for five seconds',
  ({ button, revivalPosition }) => {
    endVideosAtOnce();
    player().moveTo(900, 1200);
    for (let hit = 0; hit < 3; hit++) hitPlayer(150);
    runFor(20);
    const knockBackDistance = 900 - player().x;

    click(`DouLuoReliveWindow/${button}`);
    hitPlayer(150);
    expect(hpBar().value).toBe(FIRST_HP);
    const distance = Math.hypot(player().x - revivalPosition.x, player().y - revivalPosition.y);
    expect(distance).toBeLessThan(knockBackDistance + 60);

    runFor(5100);
    hitPlayer(150);
    expect(hpBar().value).toBe(FIRST_HP - 150);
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

// ---- Shop and coins

test('a double tap in the shop buys a weapon only once, but a healing item twice', () => {
  GameData.inst.DlCoin = 2 * dagger.Price + 2 * meat.Price;
  openShop();

  for (const item of [dagger, dagger, meat, meat]) buy(item);

  expect(GameData.inst.DlCoin).toBe(dagger.Price);
  expect(GameData.inst.getDlBagNum(dagger.ID, GoodsType.Weapon)).toBe(1);
  expect(GameData.inst.getDlBagNum(MEAT, GoodsType.Potion)).toBe(2);
});

test('the shop sells the same weapon again after a while', () => {
  GameData.inst.DlCoin = 2 * dagger.Price;
  openShop();
  buy(dagger);
  runFor(DOUBLE_PRESS_MS);

  buy(dagger);

  expect(GameData.inst.DlCoin).toBe(0);
  expect(bagSize()).toBe(2);
});

test('a player without coins can only get weapons for a video', () => {
  const jadeSword = sys_DLweapon.getData(9)!;
  endVideosAtOnce();
  openShop();

  for (const weapon of [axe, jadeSword]) buy(weapon);

  expect(GameData.inst.DlBag).toMatchObject([{ id: jadeSword.ID }]);
});

test('the player gets ten thousand coins for a video', () => {
  endVideosAtOnce();

  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');

  expect(GameData.inst.DlCoin).toBe(10_000);
});

test('monsters drop twice as many coins for an hour after a video', () => {
  endVideosAtOnce();
  click('DouLuoGameWnd/coinDbBtn');
  runFor(600);
  click('DouLuoGameWnd/coinDbBtn');
  expect(GameData.inst.dbCoinTime).toBeGreaterThan(3595);

  hitMonster(monsters()[0]!, slime.Hp);

  const [coin] = game().m_game.childrenOf(CoinComp);
  expect(coin?.text).toBe(`${2 * slime.Coin}`);
});

// ---- The bag

function throwAwayDagger(): void {
  click('DouLuoGameWnd/bagBtn');
  click(`DlBagWnd/${dagger.Icon}`);
  click('DlPropTipsWnd/noBtn');
  runFor(400);
  click('DlBagWnd/closeBtn');
  runFor(600);
}

test('the hand becomes empty when the player throws away the last weapon of the kind that they hold', () => {
  for (let i = 0; i < 2; i++) addWeapon(dagger.ID);
  selectFirstProp();

  throwAwayDagger();
  expect(bagSize()).toBe(1);
  expect(player().m_wpIcon.icon).not.toBe('');

  throwAwayDagger();
  expect(bagSize()).toBe(0);
  expect(player().m_wpIcon.icon).toBe('');
});

test('the discard button shows how many items the player will throw away', () => {
  addSouls(40);

  click('DouLuoGameWnd/bagBtn');
  click('DlBagWnd/h1');
  runUntilPressable('DlPropTipsWnd/noBtn');

  expect(WindowMgr.Instance.getOpenWindow(DlPropTipsWnd)?.view.m_noBtn.text).toBe('丢弃×40');
});

/** Fills the bag with so many clubs that the first item can be scrolled out of view. Holds one of them. */
function addBetterWeaponAndClubs(): void {
  addWeapon(STAR_HAMMER);
  for (let i = 0; i < 14; i++) addWeapon(CLUB);
  selectProp(propsInBag().at(-1));
}

test("the tutorial's hand scrolls back to a better weapon when it was out of view for a while", () => {
  addBetterWeaponAndClubs();
  runFor(500);
  expect(ui().m_hand.visible).toBe(true);

  ui().m_bagList.scrollTo(14);
  runFor(500);
  expect(ui().m_hand.visible).toBe(false);

  runFor(9000);
  expect(ui().m_hand.visible).toBe(true);
});

test("the tutorial's hand scrolls at once to a weapon that the player has selected before", () => {
  addBetterWeaponAndClubs();
  runFor(500);
  click('DouLuoGameWnd/wq12');
  runFor(500);

  selectProp(propsInBag().at(-1));
  ui().m_bagList.scrollTo(14);
  runFor(500);

  expect(ui().m_hand.visible).toBe(true);
});

test('the bag keeps its scroll position when the player picks up an item', () => {
  holdWeapon();
  addSouls(1);
  for (let i = 0; i < 12; i++) addWeapon(CLUB);
  addMeat(1);
  runFor(500);
  ui().m_bagList.scrollTo(14);

  const monster = monsters()[0]!;
  player().position.copyFrom(monster.position);
  hitMonster(monster, slime.Hp);
  runFor(500);
  click('DouLuoGameWnd/handBtn');
  runFor(500);

  // The last item can still be pressed.
  click(`DouLuoGameWnd/${meat.Icon}`);
  expect(ui().m_atkBtn.icon).toBe(pictureUrl(meat.Icon));
});

// ---- The map

test("no wall covers the player's start position or the areas where monsters appear", () => {
  const walls = map()
    .childrenOf(Group)
    .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
  const regionsWithMargin = regions().map((region) => region.clone().pad(40));

  const isBlocked = (area: Box) => walls.some((wall) => overlap(wall, area));

  expect([...regionsWithMargin, player().boundsInParent()].filter(isBlocked)).toEqual([]);
});

test('every region has enough space for its monsters', () => {
  expect(regions().filter(({ width, height }) => width < 900 || height < 700)).toEqual([]);
});

test('the parts of the map have the expected order', () => {
  const { children, m_map3 } = map();

  expect(children.indexOf(m_map3)).toBe(49);
  expect(children.length).toBeGreaterThanOrEqual(55);
});

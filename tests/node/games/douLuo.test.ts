/*
 * Plays a monster-hunting game through its buttons, keys and events, and checks the save, the
 * player's display and the map. Helpers set up a situation, such as a weapon in the hand or a
 * monster beside the player, then `runFor` lets attacks, cooldowns and spawns happen. Hits can be
 * sent straight over the event bus, which makes their damage exact and independent of aim and
 * weapons. Expected numbers are worked out from the game's own tables, so changed prices or hit
 * points usually need no change here.
 */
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
const MONSTER_ATTACK_INTERVAL_MS = 2000;
/** A dead monster is replaced within this time. */
const SPAWN_INTERVAL_MS = 5000;
/**
 * These tables exist before the first test runs, because the constants below read their rows while
 * the module is loading.
 */
const { sys_DLguai, sys_DLhun, sys_DLweapon } = TableMgr.inst;
const slime = sys_DLguai.getData(1)!;
const club = sys_DLweapon.getData(CLUB)!;
const dagger = sys_DLweapon.getData(2)!;
const axe = sys_DLweapon.getData(AXE)!;
const jadeSabre = sys_DLweapon.getData(9)!;
const meat = sys_DLweapon.getData(MEAT)!;
const starHammer = sys_DLweapon.getData(STAR_HAMMER)!;
const slimeSoul = sys_DLhun.getData(SOUL)!;
/** Damage of an attack by a new player. */
const damageWith = (weapon: DLweapon) => FIRST_ATK * (1 + weapon.Result);

beforeEach(() => {
  startGame('DouLuo', content, figures);
  // Both boosts are off at the start. A boost that was still running would double the damage or
  // the coins that the tests calculate.
  GameData.inst.dbAtkTime = 0;
  GameData.inst.dbCoinTime = 0;
});

const ui = () => game().m_gameUI;
const hpBar = () => player().m_hpBar;
const bagSize = () => GameData.inst.DlBag.length;

/**
 * Weapons get a bag entry each, while healing items and souls of one kind share an entry with a
 * count. That's why 14 clubs fill the bag list, but 40 souls take up one place.
 */
const addWeapon = (id: number) => GameData.inst.addDlBag(id, GoodsType.Weapon, 1);
const addMeat = (count: number) => GameData.inst.addDlBag(MEAT, GoodsType.Potion, count);
const addSouls = (count: number) => GameData.inst.addDlBag(SOUL, GoodsType.Soul, count);

/** Gives the player a weapon, and puts it in their hand. */
function holdWeapon(id = CLUB): void {
  addWeapon(id);
  // Selects the first item in the bag, so the new weapon lands in the hand only if nothing comes
  // before it. The tests call this while the bag is empty.
  selectFirstProp();
}

/** The attack button uses whatever the player holds. */
const useHeldItem = attack;

/** Attacks once and waits until the weapon has hit. */
function attackAndWait(): void {
  attack();
  runFor(300);
}

/**
 * The blow comes from a point 100 px to the right of the player, so it knocks them to the left.
 */
const hitPlayer = (damage: number) =>
  EventBus.Send(EventNames.MVC_MONSTOR_ATK, [damage, player().x + 100, player().y]);
/**
 * The hit covers the box of the monster, so others that overlap with it are hurt too. It needs
 * neither a weapon nor a player nearby.
 */
const hitMonster = (monster: DisplayObject, damage: number) =>
  EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [damage, monster.boundsInParent()]);

/** Places the player next to a monster, at the edge of the attack range. */
function standNearMonster() {
  const monster = monsters()[0]!;
  const { x, y, width, height } = regions()[0]!;
  // Puts the monster in the middle of its region, away from the edges that would limit its
  // movement.
  monster.moveTo(x + width / 2, y + height / 2);
  // Stops the movement that is already under way, which would otherwise carry the monster out of
  // reach.
  Tween.stop(monster);
  player().moveTo(monster.x - 170, monster.y);
  // The monster is to the right of the player. Steering and stopping directly after each other,
  // with no time in between, turns the player without moving them away from the chosen distance.
  steer(0);
  stopWalking();
  return monster;
}

function openShop(): void {
  player().position.copyFrom(SHOP_POSITION);
  click('DouLuoGameWnd/handBtn');
}

/**
 * An item has either a video button or a coin button, depending on its row in the table. The name
 * of the item is part of the path to the button.
 */
const buy = ({ Name, Video }: DLweapon) =>
  click(`DouLuoWeaponShopWindow/${Name}/${Video ? 'videoBtn' : 'coinBtn'}`);

// ---- First steps

test('a new player gets a free weapon and kills a monster with it', () => {
  openShop();
  expect(GameData.inst.DlCoin).toBe(0);
  buy(club);
  click('DouLuoWeaponShopWindow/closeBtn');
  runFor(600);
  click(`DouLuoGameWnd/${club.Icon}`);
  const monster = standNearMonster();

  // Rounded up, because a monster with any health left is still alive. For example, 50 hit points
  // and 15 damage would need 4 hits, as 3 make just 45.
  const hitsToKill = Math.ceil(slime.Hp / damageWith(club));
  // The cooldown is in seconds, the time to hold the key in milliseconds. The extra 100 ms give
  // the last hit time to land.
  holdKeys(hitsToKill * club.CD * 1000 + 100, J);

  expect(monster.disposed).toBe(true);
});

test('a killed monster leaves coins, and a soul that makes the player stronger', () => {
  hitMonster(monsters()[0]!, slime.Hp);
  const [soulOnGround] = game().m_game.childrenOf(HunComp);
  // Standing on the soul collects the coins by itself after a moment. The soul stays on the ground
  // until the hand button is pressed.
  player().position.copyFrom(soulOnGround!.position);
  runFor(50);
  expect(GameData.inst.DlCoin).toBe(slime.Coin);

  const pickUpSoul = () => click('DouLuoGameWnd/handBtn');
  const holdSoul = () => click(`DouLuoGameWnd/${slimeSoul.Icon}`);
  const useSoul = () => click('DouLuoGameWnd/atkBtn');
  pickUpSoul();
  holdSoul();
  useSoul();

  const { Hp, Atk, Hun: soulPower } = slimeSoul;
  // The soul raises health and attack on top of the first values 200 and 10, while the soul power
  // starts from zero.
  expect(GameData.inst.DlRoleSX).toEqual({ Hp: FIRST_HP + Hp, ATK: FIRST_ATK + Atk, HL: soulPower });
  expect(hpBar().max).toBe(FIRST_HP + Hp);
  expect(ui().m_power.text).toBe(`${soulPower}`);
  // The player had one soul. After it is used, the hand is empty, and the button must show that.
  expect(ui().m_atkBtn.icon).toBe(pictureUrl('emptyHand'));
});

test('a new player who follows the hints for a minute gets a second weapon and uses several souls', () => {
  // A fixed seed makes the run repeatable, since chance plays a part in it.
  seedRandom(7);
  const coinsOfFiveSlimes = 5 * slime.Coin;
  // Five killed slimes bring exactly the coins that are still missing for the dagger, so it is
  // within reach in a minute.
  GameData.inst.DlCoin = dagger.Price - coinsOfFiveSlimes;

  // 300 decisions with 200 ms between them make 60 seconds of play.
  for (let decision = 0; decision < 300; decision++) {
    followHints();
    runFor(200);
  }

  const weapons = GameData.inst.DlBag.filter(({ type }) => type === GoodsType.Weapon);
  expect(weapons).toHaveLength(2);
  // More than the gain of four souls, so at least five must have been used.
  expect(GameData.inst.DlRoleSX.ATK).toBeGreaterThan(FIRST_ATK + 4 * slimeSoul.Atk);
});

/** Leaves the game with the home button and opens it again. */
function reopenGame(): void {
  click('DouLuoGameWnd/pauseBtn');
  click('DouLuoPauseWindow/homeBtn');
  runFor(500);
  // Makes sure that the old window is really gone. Otherwise, the tests could pass by looking at
  // the game from before.
  expect(WindowMgr.Instance.getOpenWindow(DouLuoGameWnd)).toBeUndefined();
  WindowMgr.Instance.openWindow(DouLuoGameWnd);
  runFor(100);
}

test('the player holds the best weapon when the game is reopened', () => {
  const bestWeapon = axe;
  // The best weapon is in the middle, so a game that simply took the first or the last item would
  // fail.
  for (const { ID } of [club, bestWeapon, dagger]) addWeapon(ID);

  reopenGame();

  expect(ui().m_atkBtn.icon).toBe(pictureUrl(bestWeapon.Icon));
});

test('each region has one monster when the game is reopened', () => {
  reopenGame();

  expect(monsters()).toHaveLength(regions().length);
});

// ---- Attacks

test("selecting another item during an attack does not change the attack's damage", () => {
  holdWeapon(AXE);
  addSouls(1);
  const monster = standNearMonster();

  attack();
  // The item changes before any time is given for the blow to land. The damage must therefore come
  // from the axe that started the attack, not from the soul that is in the hand when it hits.
  selectProp(propsInBag()[1]);
  runFor(300);

  expect(monster.m_hpBar.value).toBe(slime.Hp - damageWith(axe));
});

/** Records the damage of each attack while `action` runs. */
function attackDamagesDuring(action: () => void): number[] {
  const damages: number[] = [];
  // The array also serves as the owner of the listener. Since it is new for each call,
  // `offAllCaller` removes this listener and no other.
  EventBus.On(EventNames.MVC_DL_PLAYER_ATK, damages, (damage: number) => damages.push(damage));
  action();
  EventBus.offAllCaller(damages);
  return damages;
}

test('weapon cooldowns stop during a pause', () => {
  holdWeapon();
  attack();
  // Leaves about 300 ms of the cooldown. The 3000 ms of the pause would be more than enough to end
  // it if they counted.
  runFor(club.CD * 1000 - 300);
  click('DouLuoGameWnd/pauseBtn');
  runFor(3000);
  click('DouLuoPauseWindow/goOnBtn');

  // The first attempt falls into the rest of the cooldown and does nothing, but its wait of 300 ms
  // uses up that rest. The second attempt then hits.
  const damagesDuringCooldown = attackDamagesDuring(attackAndWait);
  const damagesAfterCooldown = attackDamagesDuring(attackAndWait);

  expect(damagesDuringCooldown).toEqual([]);
  expect(damagesAfterCooldown).toEqual([damageWith(club)]);
});

test("the attack boost doubles the player's damage", () => {
  holdWeapon();
  GameData.inst.dbAtkTime = 9;

  const damages = attackDamagesDuring(attackAndWait);

  expect(damages).toEqual([2 * damageWith(club)]);
});

// ---- Healing

test('each press of the attack key uses one healing item, no matter how long the key is held', () => {
  addMeat(3);
  selectFirstProp();
  hpBar().value = 10;

  // Unlike weapons, healing items have no cooldown.
  useHeldItem();
  // Holding the key for 1500 ms counts as one press. Together with the use before it, two of the
  // three items are gone, so one must be left.
  holdKeys(1500, J);

  expect(hpBar().value).toBe(10 + 2 * FIRST_HP * meat.Result);
  expect(GameData.inst.getDlBagNum(MEAT, GoodsType.Potion)).toBe(1);
});

test('the last healing item heals up to the full health and leaves the hand empty', () => {
  addMeat(1);
  selectFirstProp();
  // Just 10 hit points are missing, so the healing has to stop at 200 and must not go beyond it.
  hpBar().value = FIRST_HP - 10;

  useHeldItem();

  expect(hpBar().value).toBe(FIRST_HP);
  expect(GameData.inst.DlBag).toEqual([]);
  expect(player().m_wpIcon.icon).toBe('');
});

// ---- Monsters

test('the player keeps walking after a knockback if the direction key is still held', () => {
  holdKeys(100, D);
  const xBefore = player().x;
  // The key goes down before the hit and isn't pressed again. The player is first pushed back
  // behind `xBefore`, and must then walk past it with no new input.
  input.keyDown(D);

  hitPlayer(10);
  runFor(100);
  expect(player().x).toBeLessThan(xBefore);

  runFor(500);
  input.keyUp(D);
  expect(player().x).toBeGreaterThan(xBefore + 40);
});

test('a monster ignores the player until it is hurt, then chases them and attacks every two seconds', () => {
  const monster = standNearMonster();
  // So close that an angry monster would attack. The full health after 1500 ms shows that nearness
  // alone doesn't provoke it.
  player().moveTo(monster.x - 20, monster.y);
  runFor(1500);
  expect(hpBar().value).toBe(FIRST_HP);

  hitMonster(monster, 1);
  player().moveTo(monster.x - 120, monster.y);
  // 3900 ms include two attacks that are 2000 ms apart, provided that the first comes within 1900
  // ms. There is no time for a third one.
  runFor(2 * MONSTER_ATTACK_INTERVAL_MS - 100);
  expect(hpBar().value).toBe(FIRST_HP - 2 * slime.Atk);
});

test('a hit pushes a monster to the edge of its region, but not beyond', () => {
  const { right, y } = regions()[0]!;
  const monster = monsters()[0]!;
  monster.moveTo(right - 5, y + 300);
  // The player stands 55 px to the left of the monster, so the hit pushes it to the right. The
  // edge is 5 px away, and the monster must stop exactly there.
  player().moveTo(right - 60, y + 300);

  hitMonster(monster, 1);

  expect(monster.x).toBe(right);
});

const MAX_MONSTERS = 45;

function runUntilMapIsFull(): void {
  // The map starts with one monster in each of nine regions. Four rounds of new ones bring five to
  // each region: 9 + 4 * 9 = 45.
  runFor(4 * SPAWN_INTERVAL_MS);
  expect(monsters()).toHaveLength(MAX_MONSTERS);
}

test('a new monster replaces a dead monster within five seconds', () => {
  runUntilMapIsFull();

  // The hit is so weak that it doesn't also kill the monsters beside this one.
  const weakMonster = monsters()[0]!;
  weakMonster.m_hpBar.value = 1;
  hitMonster(weakMonster, 1);
  expect(monsters()).toHaveLength(MAX_MONSTERS - 1);

  runFor(SPAWN_INTERVAL_MS);
  expect(monsters()).toHaveLength(MAX_MONSTERS);
});

test('the game stays fast with the largest number of monsters', () => {
  runUntilMapIsFull();

  // Measured on the full map, where a step has the most monsters to move. The limit is in real
  // milliseconds, unlike the game time used elsewhere.
  expect(measureStepMs()).toBeLessThan(1);
});

// ---- Death and revival

const VILLAGE = { x: 480, y: 1000 } as const;
/**
 * About 465 px from the village, far more than the 60 px that the test allows for a knockback. So
 * one place can't be mistaken for the other.
 */
const PLACE_OF_DEATH = { x: 900, y: 1200 } as const;

/**
 * Kills the player with the second of three hits, which takes more than they have left.
 * The third must change nothing.
 */
function killPlayer(): void {
  // Each hit takes 150 of 200 hit points. The first leaves 50, and the second kills.
  for (let hit = 0; hit < 3; hit++) hitPlayer(0.75 * FIRST_HP);
}

test.each([
  ['in the village', { button: 'noBtn', place: VILLAGE }],
  ['where they have died, after a video', { button: 'videoBtn', place: PLACE_OF_DEATH }],
])('the player revives %s, and is invulnerable for five seconds', (_place, { button, place }) => {
  endVideosAtOnce();
  player().position.copyFrom(PLACE_OF_DEATH);
  killPlayer();

  click(`DouLuoReliveWindow/${button}`);
  const maxKnockBackDistance = 60;
  const distance = Math.hypot(player().x - place.x, player().y - place.y);
  expect(distance).toBeLessThan(maxKnockBackDistance);

  // This hit comes right after the revival and must have no effect. The same hit after 5100 ms
  // takes the full 150 again.
  hitPlayer(150);
  expect(hpBar().value).toBe(FIRST_HP);

  runFor(5100);
  hitPlayer(150);
  expect(hpBar().value).toBe(FIRST_HP - 150);
});

test('the game pauses at once when the pause window or the revival window opens', () => {
  // Unlike `click`, this lets no time pass.
  press('DouLuoGameWnd/pauseBtn');
  liftFinger();
  expect(gameClock.paused).toBe(true);
  click('DouLuoPauseWindow/goOnBtn');

  // The revival window must stop the clock in the same way, again with no time passing between the
  // hits and the check.
  killPlayer();
  expect(gameClock.paused).toBe(true);
});

// ---- Shop and coins

test('the shop sells the same weapon again only after a while, but healing items at once', () => {
  // Enough for everything, so the second dagger can't be refused for lack of coins. The price of
  // one dagger must be left over after the four presses.
  GameData.inst.DlCoin = 2 * dagger.Price + 2 * meat.Price;
  openShop();
  const coinsAndBag = () => ({ coins: GameData.inst.DlCoin, bag: GameData.inst.DlBag });
  const twoMeat = { id: MEAT, type: GoodsType.Potion, num: 2 };
  const oneDagger = { id: dagger.ID, type: GoodsType.Weapon, num: 1 };

  for (const item of [meat, meat, dagger, dagger]) buy(item);
  expect(coinsAndBag()).toEqual({ coins: dagger.Price, bag: [twoMeat, oneDagger] });

  runFor(DOUBLE_PRESS_MS);
  buy(dagger);
  expect(coinsAndBag()).toEqual({ coins: 0, bag: [twoMeat, oneDagger, oneDagger] });
});

test('a player without coins can only get a weapon that is sold for a video', () => {
  const [weaponForCoins, weaponForVideo] = [axe, jadeSabre];
  endVideosAtOnce();
  openShop();

  buy(weaponForCoins);
  buy(weaponForVideo);

  // Matching against a list with one entry also rules out a second item, so the weapon for coins
  // has not been handed over.
  expect(GameData.inst.DlBag).toMatchObject([{ id: weaponForVideo.ID }]);
  expect(GameData.inst.DlCoin).toBe(0);
});

test('the player gets ten thousand coins for a video', () => {
  endVideosAtOnce();

  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');

  expect(GameData.inst.DlCoin).toBe(10_000);
});

test('after two videos, monsters drop twice as many coins for an hour', () => {
  const secondsPerVideo = 1800;
  endVideosAtOnce();
  click('DouLuoGameWnd/coinDbBtn');
  runFor(600);
  click('DouLuoGameWnd/coinDbBtn');
  // Two videos add up to 3600 seconds. The margin of 5 allows for the time that passes between the
  // presses and the check.
  expect(GameData.inst.dbCoinTime).toBeGreaterThan(2 * secondsPerVideo - 5);

  hitMonster(monsters()[0]!, slime.Hp);

  const [coin] = game().m_game.childrenOf(CoinComp);
  expect(coin?.text).toBe(`${2 * slime.Coin}`);
});

// ---- The bag

function throwAwayDagger(): void {
  // Throws away a single dagger for each call. The waits let one window close before the next
  // press, which would otherwise find it in the way.
  click('DouLuoGameWnd/bagBtn');
  click(`DlBagWnd/${dagger.Icon}`);
  click('DlPropTipsWnd/noBtn');
  runFor(400);
  click('DlBagWnd/closeBtn');
  runFor(600);
}

test('the hand becomes empty when the player throws away the last weapon of the kind that they hold', () => {
  // With two daggers, the first one thrown away leaves another of its kind, so the hand stays
  // full. After the second, the club must not take its place by itself.
  for (const { ID } of [dagger, dagger, club]) addWeapon(ID);
  selectFirstProp();

  throwAwayDagger();
  expect(bagSize()).toBe(2);
  expect(player().m_wpIcon.icon).not.toBe('');

  throwAwayDagger();
  expect(bagSize(), 'only the club is left').toBe(1);
  expect(player().m_wpIcon.icon).toBe('');
});

test('the discard button shows how many items the player will throw away', () => {
  addSouls(40);

  click('DouLuoGameWnd/bagBtn');
  click(`DlBagWnd/${slimeSoul.Icon}`);
  // The details window needs a moment to open. Waiting for the button makes sure that the text
  // below belongs to a finished window.
  runUntilPressable('DlPropTipsWnd/noBtn');

  expect(WindowMgr.Instance.getOpenWindow(DlPropTipsWnd)?.view.m_noBtn.text).toBe('丢弃×40');
});

const holdLastItem = () => selectProp(propsInBag().at(-1));
const scrollToLastItem = () => ui().m_bagList.scrollTo(bagSize() - 1);
/** The guide's hand points at the better weapon, and is visible only while this weapon is in view. */
const isBetterWeaponInView = () => ui().m_hand.visible;

/** The better weapon comes first. Behind it are so many clubs that it can be scrolled out of view. */
function addBetterWeaponAndClubs(): void {
  addWeapon(starHammer.ID);
  for (let i = 0; i < 14; i++) addWeapon(CLUB);
  // Holding a club is what makes the guide recommend the better weapon. With the hammer in the
  // hand, there would be nothing to point at.
  holdLastItem();
  runFor(500);
}

test('after a while, the guide scrolls the bag back to a better weapon that the player should hold', () => {
  addBetterWeaponAndClubs();
  // Shows that the hand was visible before the scrolling, so that its later absence really means
  // that the weapon is out of view.
  expect(isBetterWeaponInView()).toBe(true);

  scrollToLastItem();
  runFor(500);
  expect(isBetterWeaponInView()).toBe(false);

  const scrollBackDelayMs = 8000;
  runFor(scrollBackDelayMs + 1000);
  expect(isBetterWeaponInView()).toBe(true);
});

test('the guide scrolls the bag to the best weapon as soon as the player swaps it for another one', () => {
  addBetterWeaponAndClubs();
  click(`DouLuoGameWnd/${starHammer.Icon}`);
  runFor(500);

  // The player goes from the best weapon back to a club. This has to bring the list back within
  // 500 ms, without the delay of 8 seconds in the test above.
  holdLastItem();
  scrollToLastItem();
  const scrollingMs = 500;
  runFor(scrollingMs);

  expect(isBetterWeaponInView()).toBe(true);
});

test('the last item in the bag stays in view when the player picks up another item', () => {
  const pickUpSoulOf = (monster: DisplayObject) => {
    // The player moves first, so that the soul drops at their feet and the hand button can pick it
    // up.
    player().position.copyFrom(monster.position);
    hitMonster(monster, slime.Hp);
    runFor(500);
    click('DouLuoGameWnd/handBtn');
    runFor(500);
  };
  holdWeapon();
  addSouls(1);
  for (let i = 0; i < 12; i++) addWeapon(CLUB);
  // The meat is added last and appears once in the bag, so its icon identifies the end of the
  // list.
  addMeat(1);
  runFor(500);
  scrollToLastItem();

  pickUpSoulOf(monsters()[0]!);

  // Only an item in view can be pressed.
  click(`DouLuoGameWnd/${meat.Icon}`);
  expect(ui().m_atkBtn.icon).toBe(pictureUrl(meat.Icon));
});

// ---- The map

test("no wall covers the player's start position or the areas where monsters appear", () => {
  const walls = map()
    .childrenOf(Group)
    .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
  // Pads a copy, so the region itself keeps its size. The 40 px keep walls away from monsters that
  // stand at the very edge of a region.
  const regionsWithMargin = regions().map((region) => region.clone().pad(40));

  // The whole box of the player or region counts, so a wall that reaches just a corner is a
  // failure too.
  const isBlocked = (area: Box) => walls.some((wall) => overlap(wall, area));

  expect([...regionsWithMargin, player().boundsInParent()].filter(isBlocked)).toEqual([]);
});

test('every region has enough space for five monsters', () => {
  // 900 x 700 px is 630,000 square pixels, or 126,000 for each of the five monsters. A region
  // fails if either side is too short, even if its area would be large enough.
  const [minWidth, minHeight] = [900, 700];
  const smallRegions = regions().filter(({ width, height }) => width < minWidth || height < minHeight);

  expect(smallRegions).toEqual([]);
});

test('the properties m_map0 to m_map8 of the map are the regions called map0 to map8', () => {
  // The names are compared in order, so two swapped regions are noticed even though all nine
  // exist.
  const { m_map0, m_map1, m_map2, m_map3, m_map4, m_map5, m_map6, m_map7, m_map8 } = map();
  const regionsInOrder = [m_map0, m_map1, m_map2, m_map3, m_map4, m_map5, m_map6, m_map7, m_map8];

  const expectedNames = ['map0', 'map1', 'map2', 'map3', 'map4', 'map5', 'map6', 'map7', 'map8'];
  expect(regionsInOrder.map(({ name }) => name)).toEqual(expectedNames);
});

/*
 * Plays the card battle with simulated fingers, keys and events, and checks its fights, levels,
 * maps, hints, cards, defeats, pauses and ads. Each test starts on map 0 and gets the hero, the
 * enemies and the display from currentBattle. As a change of the map replaces the hero and the
 * enemies, helpers look them up again at each call. Effects need game time, so the tests let it
 * run on before they check a result.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FogEnemy } from '#core/rows/cardBattle';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, gameClock, input, runFor, STEP_MS, stage } from '#engine';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { SkeletonLoader } from '#shell/SkeletonLoader';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import type { TextField } from '#toolkit';
import { Component } from '#toolkit';
import { CardBattleWnd } from '../../../src/games/cardsAndDuel/cardBattle/CardBattleWnd.ts';
import { CARD_TIERS, RARE_TIER } from '../../../src/games/cardsAndDuel/cardBattle/cards.ts';
import { EnemyScript } from '../../../src/games/cardsAndDuel/cardBattle/EnemyScript.ts';
import { HeroScript } from '../../../src/games/cardsAndDuel/cardBattle/HeroScript.ts';
import figures from '../../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../../src/games/cardsAndDuel/content/game.ts';
import { GameResultWnd } from '../../../src/games/cardsAndDuel/shared/GameResultWnd.ts';
import {
  CardHero,
  CardWay,
  EnemyD,
  EnemyMark,
  MapEntrance,
} from '../../../src/games/cardsAndDuel/ui/Game.gen.ts';
import '../../../src/games/cardsAndDuel/launch.ts';

const MAP_IDS = [0, 1, 2, 3, 4];
/** A fight takes place if the hero and an enemy are this far apart. */
const FIGHT_DISTANCE_PX = 90;
/** A corner of the first map without enemies. The hero starts far away from it. */
const EMPTY_CORNER = { x: 100, y: 1000 };
const DEADLY_DAMAGE = 10_000;
/** Time from the press of the button until the attack has hit. */
const HIT_MS = 550;
/**
 * An attack can follow another after this time. The tests use it both for timing and to estimate
 * how long a fight lasts.
 */
const MIN_ATTACK_INTERVAL_MS = 750;
const ENEMY_ATTACK_INTERVAL_MS = { normal: 1000, fast: 750 } as const;
/** Damage per hit of the cards that a player typically has on each of the maps. */
const TYPICAL_DAMAGE_BY_MAP = [1, 10, 35, 45, 48];

beforeEach(() => {
  startGame('CardBattle', content, ...figures);
  enterMap(0);
});

// Otherwise, a replaced platform or ad function would still be in place in the next test.
afterEach(() => vi.restoreAllMocks());

function enterMap(mapId: number): void {
  // The id has to be set before the event, which starts the battle on the map with this id.
  GameData.inst.mapId = mapId;
  EventBus.Send(EventNames.MVC_REGAME);
}

/** Returns the current map and its objects. Every exit replaces them. */
function currentBattle() {
  // The window must be open, or this line throws. Tests that leave the game can't call this
  // afterwards.
  const { view } = WindowMgr.Instance.getOpenWindow(CardBattleWnd)!;
  const map = view.m_map.childAt(0, Component);
  const hero = map.childrenOf(CardHero)[0]!;
  const enemies = map.childrenOf(EnemyD).map((enemy) => enemy.getScript(EnemyScript)!);
  return { hud: view.m_gameUI, map, hero, script: hero.getScript(HeroScript)!, enemies };
}

/** Moves an enemy next to the hero, to the right if the distance is positive. */
function placeNextToHero({ owner }: EnemyScript, dx = FIGHT_DISTANCE_PX): void {
  const { hero } = currentBattle();
  // Both get the same y, so the distance between them is exactly the absolute value of dx.
  owner.moveTo(hero.x + dx, hero.y);
}

function attack(): void {
  EventBus.Send(EventNames.MVC_ATK_DOWN);
  // On return, the damage has been done, so tests can check hit points at once.
  runFor(HIT_MS);
}

/**
 * Together with the 550 ms of attack, this makes 850 ms, which is more than the minimum interval
 * of 750 ms. So the next attack isn't lost.
 */
const waitForNextAttack = () => runFor(300);

/** Attacks until an enemy with full health is dead. With the first card, each hit takes one hit point. */
function defeat({ owner }: EnemyScript): void {
  // An enemy with 4 hit points takes four attacks, which last 3.4 seconds with the pauses.
  const hits = Math.ceil(owner.m_hpBar.max);
  for (let hit = 0; hit < hits; hit++) {
    attack();
    waitForNextAttack();
  }
}

/**
 * Hits the hero directly, so that no enemy has to be near.
 */
const killHero = () => currentBattle().script.beAtk(DEADLY_DAMAGE);

test('the player gets experience and coins for defeating an enemy', () => {
  const enemy = currentBattle().enemies[0]!;
  placeNextToHero(enemy);

  defeat(enemy);

  // The player gets the coins before the coin on the map reaches the counter.
  const { cardRoleExp: exp, cardCoin: coins } = GameData.inst;
  // An enemy of level 3 is worth 30 coins.
  expect({ exp, coins }).toEqual({ exp: enemy.Exp, coins: enemy.Level * 10 });
});

test('an attack hits only the first living enemy in range', () => {
  const [first, second] = currentBattle().enemies;
  const { m_hpBar: secondHpBar } = second!.owner;
  // Both enemies stand at the same place, so the distance can't decide which one is hit.
  placeNextToHero(first!);
  placeNextToHero(second!);

  defeat(first!);
  expect(first!.isDead).toBe(true);
  expect(secondHpBar.value).toBe(secondHpBar.max);

  // The second enemy becomes the target now that the first one is dead.
  attack();
  expect(secondHpBar.value).toBe(secondHpBar.max - 1);
});

test('within a minute, the hero regains health and a dead enemy comes back', () => {
  const { hero, hud, enemies } = currentBattle();
  const enemy = enemies[0]!;
  // Away from all enemies, the hero loses no health during the minute, which would spoil the sum
  // below.
  hero.moveTo(EMPTY_CORNER.x, EMPTY_CORNER.y);
  hud.m_hpBar.value = 1;
  // The enemy dies at the start, so that it has the whole minute to come back.
  enemy.beAtk(DEADLY_DAMAGE);
  expect({ isDead: enemy.isDead, isVisible: enemy.owner.visible }).toEqual({
    isDead: true,
    isVisible: false,
  });

  runFor(60_000);

  // The hero regains one percent of its maximum every five seconds, rounded up. With a maximum of
  // 150, that is 2, so the value rises from 1 to 25 in a minute.
  const hpPerFiveSeconds = Math.ceil(hud.m_hpBar.max * 0.01);
  expect(hud.m_hpBar.value).toBe(1 + (60 / 5) * hpPerFiveSeconds);
  expect({ isDead: enemy.isDead, isVisible: enemy.owner.visible }).toEqual({
    isDead: false,
    isVisible: true,
  });
});

/** Kills enemies until the hero has at least this much experience. Returns how much it is. */
function gainExp(neededExp: number): number {
  let gainedExp = 0;
  for (const enemy of currentBattle().enemies) {
    // If 10 points are needed and each enemy gives 4, three enemies die and the result is 12. If
    // all enemies together give too little, the result is below the needed number.
    if (gainedExp >= neededExp) break;
    enemy.beAtk(DEADLY_DAMAGE);
    gainedExp += enemy.Exp;
  }
  return gainedExp;
}

test('a new level raises the maximum health, and the remaining experience counts for the next one', () => {
  const { hud } = currentBattle();
  const { sys_roleLevelCard: levels } = TableMgr.inst;
  const neededExp = levels.getData(1)!.Exp;

  const gainedExp = gainExp(neededExp);

  const { cardRoleLevel: level, cardRoleExp: remainingExp } = GameData.inst;
  // The level costs the needed experience, and what was gained beyond it remains: 12 points minus
  // 10 leave 2.
  expect({ level, remainingExp }).toEqual({ level: 2, remainingExp: gainedExp - neededExp });
  expect(hud.m_hpBar.max).toBe(levels.getData(2)!.Hp);
});

test('every enemy has the level that the map specifies for its position', () => {
  for (const mapId of MAP_IDS) {
    enterMap(mapId);
    const { map, enemies } = currentBattle();

    const specifiedLevels = map.childrenOf(EnemyMark).map(({ name, m_lv }) => {
      // Only the name of the mark tells whether its enemy is a boss.
      const prefix = name.includes('boss') ? 'Boss ' : '';
      return `${prefix}Lv.${m_lv.selectedIndex}`;
    });

    // Without this check, a map without any marks and enemies would pass, as two empty lists are
    // equal.
    expect(specifiedLevels.length, `enemies on map ${mapId}`).toBeGreaterThan(7);
    expect(enemies.map(({ owner }) => owner.m_lvTF.text)).toEqual(specifiedLevels);
  }
});

test('the hero attacks repeatedly while the player holds the button', () => {
  // Each attack starts one step after the last one has ended.
  const FOUR_HITS_MS = HIT_MS + 3 * (MIN_ATTACK_INTERVAL_MS + STEP_MS);
  const enemy = currentBattle().enemies[0]!;
  const { m_hpBar } = enemy.owner;
  placeNextToHero(enemy);
  // The enemy must survive all hits, or the count would end early.
  m_hpBar.max = m_hpBar.value = 1000;

  press('CardBattleWnd/gameUI/atkBtn');
  runFor(FOUR_HITS_MS);
  liftFinger();
  // With the first card, each hit takes one hit point.
  const hpAfterFourHits = 1000 - 4;
  expect(m_hpBar.value).toBe(hpAfterFourHits);

  // This is longer than an attack interval, so a hero that kept attacking after the release would
  // be noticed.
  runFor(1000);
  expect(m_hpBar.value).toBe(hpAfterFourHits);
});

test('the hero turns towards the enemy when attacking', () => {
  const { hero, enemies } = currentBattle();
  // The numbers serve as the direction in which the enemy is placed and as the expected horizontal
  // scale of the figure.
  const [LEFT, RIGHT] = [-1, 1];
  const facingSide = () => hero.childrenOf(Figure)[0]?.scaleX;

  for (const side of [LEFT, RIGHT]) {
    placeNextToHero(enemies[0]!, side * FIGHT_DISTANCE_PX);
    attack();
    expect(facingSide()).toBe(side);
    waitForNextAttack();
  }
});

test.each(MAP_IDS)('the joystick covers no exit of map %i when the hero is close to the exit', (mapId) => {
  const RADIUS_OF_JOYSTICK_AND_EXIT_PX = 170;
  enterMap(mapId);
  const { hero, hud, map } = currentBattle();
  const joystick = hud.m_ctrl.m_wheel.middleIn(stage);

  for (const exit of map.childrenOf(MapEntrance)) {
    // This is about 108 px away from the exit. The hero is close to it, but outside of its radius
    // of 80 px, and so stays on the map.
    hero.moveTo(exit.x + 90, exit.y - 60);
    // The map scrolls to the hero.
    runFor(20);

    // The exit is measured on the stage, like the joystick, because positions on the scrolled map
    // can't be compared with it.
    const { x, y } = exit.middleIn(stage);
    const distance = Math.hypot(x - joystick.x, y - joystick.y);
    expect(distance, `exit to map ${exit.m_ID.selectedIndex}`).toBeGreaterThan(
      RADIUS_OF_JOYSTICK_AND_EXIT_PX,
    );
  }
});

test('the player can defeat an enemy and reach another map with the keyboard', () => {
  const [A, D, J, W] = [65, 68, 74, 87];
  // Coins prove the victory, since the player has none at the beginning.
  const hasDefeatedEnemy = () => GameData.inst.cardCoin > 0;

  // Walks to the enemy on the right.
  holdKeys(1100, D);
  // Each round lasts a little longer than an attack interval. The limit of 12 rounds ends the loop
  // if the hero never reaches the enemy.
  for (let attacks = 0; attacks < 12 && !hasDefeatedEnemy(); attacks++) holdKeys(800, J);
  expect(hasDefeatedEnemy()).toBe(true);

  // Walks to the exit at the upper left.
  holdKeys(1200, A);
  holdKeys(1200, A, W);
  expect(GameData.inst.mapId).toBeGreaterThan(0);
});

test('by the numbers in the tables, the hero survives a fight against any enemy of the same level', () => {
  const { sys_fogEnemy, sys_roleLevelCard } = TableMgr.inst;
  // Estimates the damage that the hero takes until the enemy is dead. On map 0, an enemy with 5
  // hit points needs 5 hits, thus 3750 ms. At one attack per second, it strikes 4 times, rounded
  // up, and with an attack of 3 it does 12 damage.
  const damageDuringFight = ({ Map: mapId, Hp, Atk, FastAtk }: FogEnemy) => {
    const hitsToDefeatEnemy = Math.ceil(Hp / TYPICAL_DAMAGE_BY_MAP[mapId]!);
    const fightMs = hitsToDefeatEnemy * MIN_ATTACK_INTERVAL_MS;
    const enemyAttackIntervalMs = ENEMY_ATTACK_INTERVAL_MS[FastAtk ? 'fast' : 'normal'];
    return Atk * Math.ceil(fightMs / enemyAttackIntervalMs);
  };

  const deadlyEnemies = sys_fogEnemy.getArr().filter((enemy) => {
    const heroHp = sys_roleLevelCard.getData(enemy.lv)!.Hp;
    // Damage equal to the hero's health is deadly, too.
    return damageDuringFight(enemy) >= heroHp;
  });

  // Comparing with an empty list shows the rows of the enemies in question if the test fails.
  expect(deadlyEnemies).toEqual([]);
});

/** Returns the smallest distance between the drawn positions of any two of these objects. */
function smallestDrawnDistance(objects: readonly DisplayObject[]): number {
  // Each object is compared only with those after it, so every pair counts once: four objects give
  // six distances.
  const distances = objects.flatMap((object, i) =>
    objects
      .slice(i + 1)
      .map((other) => Math.hypot(object.drawnX - other.drawnX, object.drawnY - other.drawnY)),
  );
  return Math.min(...distances);
}

test('enemies at the same position are drawn apart from each other and from the hero, but not far away', () => {
  const { hero, enemies } = currentBattle();
  const group = enemies.slice(0, 4);
  // All four enemies share one position, only 30 px from the hero. Without separate drawing
  // positions, they would cover each other.
  for (const enemy of group) placeNextToHero(enemy, 30);

  runFor(3000);

  expect(smallestDrawnDistance([hero, ...group.map(({ owner }) => owner)])).toBeGreaterThan(60);
  // The offset is the way from the real position of an enemy to the place where it is drawn.
  const drawOffsets = group.map(({ owner }) => Math.hypot(owner.drawOffsetX, owner.drawOffsetY));
  expect(Math.max(...drawOffsets)).toBeLessThanOrEqual(121);
});

test('an enemy walks up to the hero and attacks about once per second', () => {
  const { hero, script, enemies } = currentBattle();
  const [enemy, ...others] = enemies;
  // The other enemies are sent away, since their hits on the hero would be counted as well.
  for (const { owner } of others) owner.moveTo(EMPTY_CORNER.x, EMPTY_CORNER.y);
  const [startDistance, closeDistance] = [FIGHT_DISTANCE_PX, 40];
  placeNextToHero(enemy!, startDistance);
  // The first enemy on this map is a slime.
  const { Atk: slimeDamage } = TableMgr.inst.sys_fogEnemy.getData(1)!;
  // The spy only records the calls. The hero still takes the damage.
  const hits = vi.spyOn(script, 'beAtk');

  runFor(10_000);

  expect(Math.hypot(enemy!.X - hero.x, enemy!.Y - hero.y)).toBeLessThan(closeDistance);
  expect(hits).toHaveBeenLastCalledWith(slimeDamage);
  // While the enemy walks up to the hero, it can't attack, so there may be one hit less.
  expect(hits.mock.calls.length).toBeGreaterThanOrEqual(9);
  // At one attack per second, ten seconds leave room for ten hits at most.
  expect(hits.mock.calls.length).toBeLessThanOrEqual(10);
});

/** Whether two names would be hard to read if both were visible. */
function doNamesOverlap(name: TextField, other: TextField): boolean {
  const NAME_HEIGHT_PX = 22;
  const { map } = currentBattle();
  const [a, b] = [name.middleIn(map), other.middleIn(map)];
  // Names that are 60 and 100 px wide overlap horizontally if their middles are less than 80 px
  // apart. They only collide if they are also too close vertically.
  const minDistanceX = (name.textWidth + other.textWidth) / 2;
  return Math.abs(a.x - b.x) < minDistanceX && Math.abs(a.y - b.y) < NAME_HEIGHT_PX;
}

test('overlapping names of enemies are hidden until the enemies move apart', () => {
  const { hero, enemies } = currentBattle();
  const group = enemies.slice(0, 5);
  const names = group.map(({ owner }) => owner.m_lvTF);

  for (const enemy of group) placeNextToHero(enemy);
  runFor(3000);
  // A name counts as hidden even if it is still faintly drawn.
  const visibleNames = names.filter(({ alpha }) => alpha > 0.1);
  // Each name is compared with the ones before it, so a colliding pair is reported once.
  const overlappingNames = visibleNames.filter((name, i) =>
    visibleNames.slice(0, i).some((other) => doNamesOverlap(name, other)),
  );
  // If all names were hidden, none would overlap, and the next check would prove nothing.
  expect(visibleNames).not.toEqual([]);
  expect(overlappingNames).toEqual([]);

  group.forEach(({ owner }, i) => {
    // The enemies end up 200 px apart from each other, the nearest one 600 px from the hero.
    owner.moveTo(hero.x + 600 + i * 200, hero.y);
  });
  runFor(1000);
  // The filter keeps the order, so the lists are equal only if every name is visible again.
  const fullyVisibleNames = names.filter(({ alpha }) => alpha > 0.9);
  expect(fullyVisibleNames).toEqual(names);
});

test('names of enemies stay on the map when the hero fights at the upper edge', () => {
  const DRAGON_CAVE = 4;
  enterMap(DRAGON_CAVE);
  const { hero, map, enemies } = currentBattle();
  // The heights are measured on the map, whose upper edge is at 0. The smallest one belongs to the
  // highest name.
  const nameHeights = () => enemies.map(({ owner }) => owner.m_lvTF.middleIn(map).y);
  expect(Math.min(...nameHeights()), 'at the start').toBeGreaterThan(0);

  hero.moveTo(map.width / 2, 0);
  runFor(20);
  for (const enemy of enemies) placeNextToHero(enemy);
  runFor(3000);

  expect(Math.min(...nameHeights()), 'during the fight').toBeGreaterThan(0);
});

// ---- Moving to other maps

const exitTo = (mapId: number): MapEntrance =>
  currentBattle()
    .map.childrenOf(MapEntrance)
    .find(({ m_ID }) => m_ID.selectedIndex === mapId)!;

function walkIntoExitTo(mapId: number): void {
  const EXIT_RADIUS_PX = 80;
  const { x, y } = exitTo(mapId);
  // The hero is put 79 px from the middle of the exit, just inside its radius.
  currentBattle().hero.moveTo(x + EXIT_RADIUS_PX - 1, y);
  // Gives the game time to change the map, so that currentBattle returns the new one afterwards.
  runFor(100);
}

test.each([1, 2, 3, 4])('map 0 has an exit to map %i, which has an exit back to map 0', (mapId) => {
  walkIntoExitTo(mapId);
  const { map, enemies } = currentBattle();
  expect({ id: GameData.inst.mapId, name: map.name }).toEqual({ id: mapId, name: `cardMap${mapId}` });
  expect(enemies.length, 'enemies on the new map').toBeGreaterThan(7);

  // The exit is now looked up on the new map, so this is the way back.
  walkIntoExitTo(0);
  expect(GameData.inst.mapId).toBe(0);
});

/** Places the hero so that steering to the left leads to this exit. */
function placeNextToExitTo(mapId: number): void {
  const { x, y } = exitTo(mapId);
  // At 100 px, the hero is still outside of the exit and has to walk to reach it.
  currentBattle().hero.moveTo(x + 100, y);
}

const LEFT_KEY = 65;

test.each([
  {
    by: 'finger',
    steerLeft: () => {
      press('CardBattleWnd/gameUI/ctrl');
      drag(-80, 0);
    },
    release: () => liftFinger(),
  },
  { by: 'key', steerLeft: () => input.keyDown(LEFT_KEY), release: () => input.keyUp(LEFT_KEY) },
])(
  'on a new map, the hero stands still until the player steers again with a $by',
  ({ steerLeft, release }) => {
    // On map 0, the hero walks to the left into the exit to map 1.
    placeNextToExitTo(1);
    steerLeft();
    runFor(500);
    // This is already map 1. The player is still steering towards the exit to map 0, but the hero
    // must not move.
    placeNextToExitTo(0);
    runFor(500);
    expect(GameData.inst.mapId, 'while the player keeps steering').toBe(1);

    // Only a release followed by a new press or touch lets the hero walk again.
    release();
    steerLeft();
    runFor(500);
    release();
    expect(GameData.inst.mapId, 'after steering again').toBe(0);
  },
);

/** Whether the hint tells the player to leave the map through a "circle of light", as the game calls an exit. */
function isToldToLeaveMap(): boolean {
  runFor(300);
  const { m_hint } = currentBattle().hud;
  return m_hint.visible && m_hint.m_title.text.includes('光圈');
}

const MUCH_TOO_HARD_MAP = 4;

test('after a death, a hint sends the player away from a map only if all enemies are much stronger', () => {
  const [EASY_MAP, HARDER_MAP] = [0, 1];
  GameData.inst.cardRoleLevel = 2;

  // The filter plays through a defeat on each map, and keeps those where the hint appears after
  // the restart.
  const mapsWithHint = [EASY_MAP, HARDER_MAP, MUCH_TOO_HARD_MAP].filter((mapId) => {
    enterMap(mapId);
    killHero();
    click('GameResultWnd/reGameBtn');
    return isToldToLeaveMap();
  });

  expect(mapsWithHint).toEqual([MUCH_TOO_HARD_MAP]);
});

test('a text, a hand and an arrow lead a new hero from a map that is too hard back to the first map', () => {
  enterMap(MUCH_TOO_HARD_MAP);
  const { map, hud } = currentBattle();
  const [arrowToExit] = map.childrenOf(CardWay);

  // The text must be checked first, because isToldToLeaveMap also lets the time pass after which
  // the hand and the arrow are read. A missing arrow gives undefined, which fails the comparison
  // instead of throwing.
  const hint = { text: isToldToLeaveMap(), hand: hud.m_hand.visible, arrow: arrowToExit?.visible };
  expect(hint).toEqual({ text: true, hand: true, arrow: true });

  walkIntoExitTo(0);
  expect(GameData.inst.mapId).toBe(0);
  expect(isToldToLeaveMap()).toBe(false);
});

// ---- Cards

/** Buys a common card. The random number decides which one the player gets. */
function buyCommonCard(randomNumber: number): void {
  // The player gets exactly the price, so nothing is left after the purchase.
  GameData.inst.cardCoin = CARD_TIERS[0]!.price;
  // Only the next call of Math.random returns this number, so no other random choice may come
  // between here and the purchase.
  vi.spyOn(Math, 'random').mockReturnValueOnce(randomNumber);
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardGetWnd');
  click('CardShopWnd/closeBtn');
}

/** Equips a card from the list of the player's cards. */
function equipCard(index: number): void {
  const { m_cardList } = currentBattle().hud;
  // Calls the list's own handler for a click on a row, with the row and its index.
  m_cardList.onClickRow!(m_cardList.rowAt(index)!, index);
}

/** Attacks an enemy once, and returns how many hit points it has lost. */
function measureDamage(): number {
  const enemy = currentBattle().enemies[0]!;
  const { m_hpBar } = enemy.owner;
  // The enemy gets enough health to survive the hit. If 993 points are left, the damage was 7.
  m_hpBar.value = 1000;
  placeNextToHero(enemy);
  attack();
  // Lets the next measurement attack without delay.
  waitForNextAttack();
  return 1000 - m_hpBar.value;
}

test('the player can buy a better card and equip it, which raises the damage of an attack', () => {
  const { maxCardId: bestCommonCard } = CARD_TIERS[0]!;
  // A random number close to 1 selects the card with the highest number in the tier.
  const numberForBestCard = 0.99;
  buyCommonCard(numberForBestCard);
  expect(GameData.inst.cardCoin).toBe(0);
  expect(GameData.inst.getCard(bestCommonCard)?.num).toBe(1);

  const damageOfFirstCard = measureDamage();
  // The first card stays at index 0, and the new one comes after it.
  const newCardIndex = 1;
  equipCard(newCardIndex);
  const damageOfNewCard = measureDamage();

  // The damage of a card is its number.
  expect({ damageOfFirstCard, damageOfNewCard }).toEqual({
    damageOfFirstCard: 1,
    damageOfNewCard: bestCommonCard,
  });
});

test('a player without coins can watch a video to get a rare card', () => {
  GameData.inst.cardCoin = 0;
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');

  // The shop offers a video instead, which ends at once in tests.
  click('CardVideoOfferWnd/buyBtn');

  // The card from the video is the last one in the list.
  expect(GameData.inst.cards.at(-1)!.id).toBeGreaterThanOrEqual(RARE_TIER.minCardId);
});

// ---- Defeat, pause and ads

test('the result window shows the enemy that killed the hero', () => {
  const { hud, enemies } = currentBattle();
  const killer = enemies.find(({ Level }) => Level === 3)!;
  const loadFigure = vi.spyOn(SkeletonLoader.instance, 'loadTemplet');
  placeNextToHero(killer, 20);
  // With one hit point left, the next hit of the enemy kills the hero.
  hud.m_hpBar.value = 1;

  // The enemy attacks.
  runFor(2000);

  const { view } = WindowMgr.Instance.getOpenWindow(GameResultWnd)!;
  expect(view.m_victor.children).toHaveLength(1);
  // The figure loaded last must be that of the killer, not of another enemy nearby.
  expect(loadFigure).toHaveBeenLastCalledWith(killer.figureName, expect.anything());
});

test('after a defeat, the player can revive the hero or start again with a new one', () => {
  const { hero, hud } = currentBattle();
  // The result window must also appear in front of the shop.
  click('CardBattleWnd/shopBtn');

  // This happens while the shop is open, so the result window has to come on top of it.
  killHero();
  runFor(300);
  expect({ window: driver.windows().at(-1), isPaused: gameClock.paused }).toEqual({
    window: 'GameResultWnd',
    isPaused: true,
  });

  click('GameResultWnd/relifeBtn');
  // Reviving fills up the health of the same hero and lets the game clock run again.
  expect({ hp: hud.m_hpBar.value, isSameHero: !hero.disposed, isPaused: gameClock.paused }).toEqual({
    hp: hud.m_hpBar.max,
    isSameHero: true,
    isPaused: false,
  });

  killHero();
  click('GameResultWnd/reGameBtn');
  // Starting again disposes the old hero. The display stays the same, so its health bar now shows
  // the new one.
  expect({ hp: hud.m_hpBar.value, isSameHero: !hero.disposed }).toEqual({
    hp: hud.m_hpBar.max,
    isSameHero: false,
  });
  expect(driver.windows(), 'without the shop').toEqual(['CardBattleWnd']);
});

test('the player can continue or leave the game in the pause window', () => {
  click('CardBattleWnd/pauseBtn');
  click('GamePauseWnd/goOnBtn');
  expect(gameClock.paused).toBe(false);

  click('CardBattleWnd/pauseBtn');
  click('GamePauseWnd/homeBtn');
  // The window is gone only some time after the click.
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(CardBattleWnd)).toBeUndefined();
});

/** Returns a list to which each ad is added when the game shows it. */
function recordAds(): readonly string[] {
  const ads: string[] = [];
  // The replacements show no ads and only note them. The caller holds the same list, so it sees
  // ads that are added later.
  vi.spyOn(PlatMgr.AdSdk, 'showInsert').mockImplementation(() => void ads.push('insert'));
  vi.spyOn(PlatMgr.AdSdk, 'showNative').mockImplementation((kind) => void ads.push(`native ${kind}`));
  return ads;
}

test.each([
  { app: 'Xiaomi', platform: PlatformType.XmApk, expectedAd: 'insert' },
  { app: 'Vivo', platform: PlatformType.VivoApk, expectedAd: 'native 1' },
])('in the $app app, the pause window shows an ad of type $expectedAd', ({ platform, expectedAd }) => {
  // The platform has to be replaced before the pause button is pressed, since it decides which ad
  // appears.
  vi.spyOn(PlatMgr, 'PLATFORM', 'get').mockReturnValue(platform);
  const shownAds = recordAds();

  click('CardBattleWnd/pauseBtn');

  // The whole list is compared, so a second ad or one of another type fails the test.
  expect(shownAds).toEqual([expectedAd]);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { FogEnemy } from '#core/rows/cardBattle';
import { TableMgr } from '#core/TableMgr';
import { driver, gameClock, runFor, stage } from '#engine';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, liftFinger, press } from '#tests/harness/fingers';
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
const FAR_FROM_HERO = { x: 100, y: 1000 };
const DEADLY_DAMAGE = 10_000;
/** Time from the press of the button until the attack has hit. */
const HIT_MS = 550;
const MIN_ATTACK_INTERVAL_MS = 750;
const ENEMY_ATTACK_INTERVAL_MS = { normal: 1000, fast: 750 } as const;
/** Damage per hit that a player typically has on each map. */
const TYPICAL_DAMAGE = [1, 10, 35, 45, 48];

beforeEach(() => {
  startGame('CardBattle', content, ...figures);
  enterMap(0);
});

afterEach(() => vi.restoreAllMocks());

function enterMap(mapId: number): void {
  GameData.inst.mapId = mapId;
  EventBus.Send(EventNames.MVC_REGAME);
}

/** Returns the current map and its objects. Every exit replaces them. */
function currentBattle() {
  const { view } = WindowMgr.Instance.getOpenWindow(CardBattleWnd)!;
  const map = view.m_map.childAt(0, Component);
  const hero = map.childrenOf(CardHero)[0]!;
  const enemies = map.childrenOf(EnemyD).map((enemy) => enemy.getScript(EnemyScript)!);
  return { hud: view.m_gameUI, map, hero, script: hero.getScript(HeroScript)!, enemies };
}

/** Moves an enemy next to the hero, to the right if the distance is positive. */
function placeNextToHero({ owner }: EnemyScript, dx = FIGHT_DISTANCE_PX): void {
  const { hero } = currentBattle();
  owner.moveTo(hero.x + dx, hero.y);
}

function attack(): void {
  EventBus.Send(EventNames.MVC_ATK_DOWN);
  runFor(HIT_MS);
}

/** Attacks until an enemy with full health is dead. With the first card, each hit takes one hit point. */
function defeat({ owner }: EnemyScript): void {
  const hits = Math.ceil(owner.m_hpBar.max);
  for (let hit = 0; hit < hits; hit++) {
    attack();
    runFor(300);
  }
}

const killHero = () => currentBattle().script.beAtk(DEADLY_DAMAGE);

test('the player gets experience and coins for defeating an enemy', () => {
  const enemy = currentBattle().enemies[0]!;
  placeNextToHero(enemy);

  defeat(enemy);

  // The player gets the coins before the coin on the map reaches the counter.
  const { cardRoleExp: exp, cardCoin: coins } = GameData.inst;
  expect({ exp, coins }).toEqual({ exp: enemy.Exp, coins: enemy.Level * 10 });
});

test('an attack hits only the first living enemy in range', () => {
  const [first, second] = currentBattle().enemies;
  const { m_hpBar: secondHpBar } = second!.owner;
  placeNextToHero(first!);
  placeNextToHero(second!);

  defeat(first!);
  expect(first!.isDead).toBe(true);
  expect(secondHpBar.value).toBe(secondHpBar.max);

  attack();
  expect(secondHpBar.value).toBe(secondHpBar.max - 1);
});

test('within a minute, the hero regains health and a dead enemy comes back', () => {
  const { hero, hud, enemies } = currentBattle();
  const enemy = enemies[0]!;
  hero.moveTo(FAR_FROM_HERO.x, FAR_FROM_HERO.y);
  hud.m_hpBar.value = 1;
  enemy.beAtk(DEADLY_DAMAGE);
  expect({ isDead: enemy.isDead, isVisible: enemy.owner.visible }).toEqual({
    isDead: true,
    isVisible: false,
  });

  runFor(60_000);

  const hpPerFiveSeconds = Math.ceil(hud.m_hpBar.max * 0.01);
  expect(hud.m_hpBar.value).toBe(1 + 12 * hpPerFiveSeconds);
  expect({ isDead: enemy.isDead, isVisible: enemy.owner.visible }).toEqual({
    isDead: false,
    isVisible: true,
  });
});

test("the hero's maximum health rises with each new level", () => {
  const { enemies, hud } = currentBattle();
  const { sys_roleLevelCard: levels } = TableMgr.inst;
  const neededExp = levels.getData(1)!.Exp;

  let gainedExp = 0;
  for (const enemy of enemies) {
    if (gainedExp >= neededExp) break;
    enemy.beAtk(DEADLY_DAMAGE);
    gainedExp += enemy.Exp;
  }

  const { cardRoleLevel: level, cardRoleExp: remainingExp } = GameData.inst;
  expect({ level, remainingExp }).toEqual({ level: 2, remainingExp: gainedExp - neededExp });
  expect(hud.m_hpBar.max).toBe(levels.getData(2)!.Hp);
});

test('every enemy has the level that the map specifies for its position', () => {
  for (const mapId of MAP_IDS) {
    enterMap(mapId);
    const { map, enemies } = currentBattle();

    const specifiedLevels = map.childrenOf(EnemyMark).map(({ name, m_lv }) => {
      const prefix = name.includes('boss') ? 'Boss ' : '';
      return `${prefix}Lv.${m_lv.selectedIndex}`;
    });

    expect(specifiedLevels.length).toBeGreaterThan(7);
    expect(enemies.map(({ owner }) => owner.m_lvTF.text)).toEqual(specifiedLevels);
  }
});

test('the hero attacks repeatedly while the player holds the button', () => {
  const enemy = currentBattle().enemies[0]!;
  const { m_hpBar } = enemy.owner;
  placeNextToHero(enemy);
  m_hpBar.max = m_hpBar.value = 1000;

  press('CardBattleWnd/gameUI/atkBtn');
  runFor(HIT_MS + 3 * (MIN_ATTACK_INTERVAL_MS + 20));
  liftFinger();
  const hpAfterFourHits = 1000 - 4;
  expect(m_hpBar.value).toBe(hpAfterFourHits);

  runFor(1000);
  expect(m_hpBar.value).toBe(hpAfterFourHits);
});

test('the hero turns towards the enemy when attacking', () => {
  const { hero, enemies } = currentBattle();
  const [LEFT, RIGHT] = [-1, 1];

  for (const side of [LEFT, RIGHT]) {
    placeNextToHero(enemies[0]!, side * FIGHT_DISTANCE_PX);
    attack();
    expect(hero.childrenOf(Figure)[0]?.scaleX).toBe(side);
    runFor(300);
  }
});

test('the joystick never covers an exit that the hero is approaching', () => {
  const coveredExits = MAP_IDS.flatMap((mapId) => {
    enterMap(mapId);
    const { hero, hud, map } = currentBattle();
    const joystick = hud.m_ctrl.m_wheel.middleIn(stage);
    const isCovered = (exit: MapEntrance) => {
      hero.moveTo(exit.x + 90, exit.y - 60);
      runFor(20);
      const { x, y } = exit.middleIn(stage);
      return Math.hypot(x - joystick.x, y - joystick.y) <= 170;
    };
    return map
      .childrenOf(MapEntrance)
      .filter(isCovered)
      .map(({ m_ID }) => `from map ${mapId} to map ${m_ID.selectedIndex}`);
  });

  expect(coveredExits).toEqual([]);
});

test('the player can defeat an enemy and reach another map with the keyboard', () => {
  const [A, D, J, W] = [65, 68, 74, 87];

  // Walks to the enemy on the right.
  holdKeys(1100, D);
  for (let attacks = 0; attacks < 12 && GameData.inst.cardCoin === 0; attacks++) holdKeys(800, J);
  expect(GameData.inst.cardCoin).toBeGreaterThan(0);

  // Walks to the exit at the upper left.
  holdKeys(1200, A);
  holdKeys(1200, A, W);
  expect(GameData.inst.mapId).toBeGreaterThan(0);
});

test('the hero survives a fight against any enemy of the same level', () => {
  const { sys_fogEnemy, sys_roleLevelCard } = TableMgr.inst;
  const damageDuringFight = ({ Map: mapId, Hp, Atk, FastAtk }: FogEnemy) => {
    const hitsToDefeatEnemy = Math.ceil(Hp / TYPICAL_DAMAGE[mapId]!);
    const fightMs = hitsToDefeatEnemy * MIN_ATTACK_INTERVAL_MS;
    const enemyAttackIntervalMs = ENEMY_ATTACK_INTERVAL_MS[FastAtk ? 'fast' : 'normal'];
    return Atk * Math.ceil(fightMs / enemyAttackIntervalMs);
  };

  const deadlyEnemies = sys_fogEnemy.getArr().filter((enemy) => {
    const heroHp = sys_roleLevelCard.getData(enemy.lv)!.Hp;
    return damageDuringFight(enemy) >= heroHp;
  });

  expect(deadlyEnemies).toEqual([]);
});

test('enemies at the same position are drawn apart from each other and from the hero', () => {
  const { hero, enemies } = currentBattle();
  const group = enemies.slice(0, 4);
  for (const enemy of group) placeNextToHero(enemy, 30);

  runFor(3000);

  const drawnPositions = group.map(({ owner }) => ({
    x: owner.x + owner.drawOffsetX,
    y: owner.y + owner.drawOffsetY,
  }));
  const distances = drawnPositions.flatMap((position, i) =>
    [hero, ...drawnPositions.slice(0, i)].map((other) =>
      Math.hypot(position.x - other.x, position.y - other.y),
    ),
  );
  expect(Math.min(...distances)).toBeGreaterThan(60);
  const drawOffsets = group.map(({ owner }) => Math.hypot(owner.drawOffsetX, owner.drawOffsetY));
  expect(Math.max(...drawOffsets)).toBeLessThanOrEqual(121);
});

test('an enemy walks up to the hero and attacks about once per second', () => {
  const { hero, script, enemies } = currentBattle();
  const [enemy, ...others] = enemies;
  for (const { owner } of others) owner.moveTo(FAR_FROM_HERO.x, FAR_FROM_HERO.y);
  placeNextToHero(enemy!);
  const beAtk = vi.spyOn(script, 'beAtk');

  runFor(10_000);

  expect(beAtk.mock.calls.length).toBeGreaterThan(8);
  expect(beAtk).toHaveBeenLastCalledWith(TableMgr.inst.sys_fogEnemy.getData(1)!.Atk);
  expect(Math.hypot(enemy!.X - hero.x, enemy!.Y - hero.y)).toBeLessThan(40);
});

test('overlapping names of enemies are hidden until the enemies move apart', () => {
  const { map, hero, enemies } = currentBattle();
  const group = enemies.slice(0, 5);
  const names = group.map(({ owner }) => owner.m_lvTF);
  const doOverlap = (name: TextField, other: TextField) => {
    const [a, b] = [name.middleIn(map), other.middleIn(map)];
    return Math.abs(a.x - b.x) < (name.textWidth + other.textWidth) / 2 && Math.abs(a.y - b.y) < 22;
  };

  for (const enemy of group) placeNextToHero(enemy);
  runFor(3000);
  const visibleNames = names.filter(({ alpha }) => alpha > 0.1);
  const overlappingNames = visibleNames.filter((name, i) =>
    visibleNames.slice(0, i).some((other) => doOverlap(name, other)),
  );
  expect(visibleNames).not.toEqual([]);
  expect(overlappingNames).toEqual([]);

  group.forEach(({ owner }, i) => {
    owner.moveTo(hero.x + 600 + i * 200, hero.y);
  });
  runFor(1000);
  expect(names.every(({ alpha }) => alpha > 0.9)).toBe(true);
});

test('every exit of the first map leads to a map with a way back', () => {
  const walkIntoExit = (exit: MapEntrance | undefined) => {
    currentBattle().hero.moveTo(exit!.x + 79, exit!.y);
    runFor(100);
  };
  const exits = () => currentBattle().map.childrenOf(MapEntrance);
  expect(exits().map(({ m_ID }) => m_ID.selectedIndex)).toEqual([1, 2, 3, 4]);

  for (const targetMapId of [1, 2, 3, 4]) {
    walkIntoExit(exits().find(({ m_ID }) => m_ID.selectedIndex === targetMapId));
    const { map, enemies } = currentBattle();
    expect({ id: GameData.inst.mapId, name: map.name }).toEqual({
      id: targetMapId,
      name: `cardMap${targetMapId}`,
    });
    expect(enemies.length).toBeGreaterThan(7);

    walkIntoExit(exits()[0]);
    expect(GameData.inst.mapId).toBe(0);
  }
});

test('after a death among much stronger enemies, a hint sends the player to the first map', () => {
  const isSentBack = () => {
    runFor(300);
    const { m_hint } = currentBattle().hud;
    return m_hint.visible && m_hint.m_title.text.includes('光圈');
  };
  GameData.inst.cardRoleLevel = 2;

  const mapsWithHint = [0, 1, 4].filter((mapId) => {
    enterMap(mapId);
    killHero();
    click('GameResultWnd/reGameBtn');
    return isSentBack();
  });
  expect(mapsWithHint).toEqual([4]);

  const { hero, map, hud } = currentBattle();
  const [arrowToExit] = map.childrenOf(CardWay);
  hero.moveTo(1500, 600);
  runFor(50);
  expect({ hand: hud.m_hand.visible, arrow: arrowToExit?.visible }).toEqual({ hand: true, arrow: true });

  const exit = map.childrenOf(MapEntrance)[0]!;
  hero.moveTo(exit.x, exit.y);
  expect(isSentBack()).toBe(false);
  expect(GameData.inst.mapId).toBe(0);
});

test('the hero does more damage after the player has bought and equipped a better card', () => {
  const { price, maxCardId: bestCommonCard } = CARD_TIERS[0]!;
  GameData.inst.cardCoin = price;
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.99);

  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardGetWnd');
  click('CardShopWnd/closeBtn');
  expect(GameData.inst.cardCoin).toBe(0);
  expect(GameData.inst.getCard(bestCommonCard)?.num).toBe(1);

  const { hud, enemies } = currentBattle();
  hud.m_cardList.onClickRow!(hud.m_cardList.rowAt(1)!, 1);
  expect(GameData.inst.handCardId).toBe(bestCommonCard);

  const strongEnemy = enemies.find(({ Level }) => Level === 3)!;
  placeNextToHero(strongEnemy);
  attack();
  expect(strongEnemy.isDead).toBe(true);
});

test('a player without coins can watch a video to get a rare card', () => {
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardVideoOfferWnd/buyBtn');

  expect(GameData.inst.cards.at(-1)!.id).toBeGreaterThanOrEqual(RARE_TIER.minCardId);
});

test('the result window shows the enemy that killed the hero', () => {
  const { hud, enemies } = currentBattle();
  placeNextToHero(enemies[0]!, 20);
  hud.m_hpBar.value = 1;

  runFor(2000);

  const { view } = WindowMgr.Instance.getOpenWindow(GameResultWnd)!;
  expect(view.m_victor.children).toHaveLength(1);
});

test('after a defeat, the player can revive the hero or start again with a new one', () => {
  const { hero, hud } = currentBattle();
  // The result window must also appear in front of the shop.
  click('CardBattleWnd/shopBtn');

  killHero();
  runFor(300);
  expect({ window: driver.windows().at(-1), isPaused: gameClock.paused }).toEqual({
    window: 'GameResultWnd',
    isPaused: true,
  });

  click('GameResultWnd/relifeBtn');
  expect({ hp: hud.m_hpBar.value, isSameHero: !hero.disposed, isPaused: gameClock.paused }).toEqual({
    hp: hud.m_hpBar.max,
    isSameHero: true,
    isPaused: false,
  });

  killHero();
  click('GameResultWnd/reGameBtn');
  expect({ hp: hud.m_hpBar.value, isSameHero: !hero.disposed }).toEqual({
    hp: hud.m_hpBar.max,
    isSameHero: false,
  });
});

test('the player can leave the game through the pause window', () => {
  click('CardBattleWnd/pauseBtn');
  click('GamePauseWnd/homeBtn');
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(CardBattleWnd)).toBeUndefined();
});

test.each([
  { app: 'Xiaomi', platform: PlatformType.XmApk, expectedAd: 'insert' },
  { app: 'Vivo', platform: PlatformType.VivoApk, expectedAd: 'native 1' },
])(
  'in the $app app, opening the pause window shows an ad of type "$expectedAd"',
  ({ platform, expectedAd }) => {
    vi.spyOn(PlatMgr, 'PLATFORM', 'get').mockReturnValue(platform);
    const ads: string[] = [];
    vi.spyOn(PlatMgr.AdSdk, 'showInsert').mockImplementation(() => void ads.push('insert'));
    vi.spyOn(PlatMgr.AdSdk, 'showNative').mockImplementation((kind) => void ads.push(`native ${kind}`));

    click('CardBattleWnd/pauseBtn');

    expect(ads).toEqual([expectedAd]);
    click('GamePauseWnd/goOnBtn');
  },
);

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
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
import { Component } from '#toolkit';
import { CardBattleWnd } from '../../../src/games/cardsAndDuel/cardBattle/CardBattleWnd.ts';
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

beforeEach(() => {
  startGame('CardBattle', content, ...figures);
  GameData.inst.mapId = 0;
  EventBus.Send(EventNames.MVC_REGAME);
});

afterEach(() => vi.restoreAllMocks());

/** Returns the current map and its objects. Every exit replaces them. */
function currentBattle() {
  const { view } = WindowMgr.Instance.getOpenWindow(CardBattleWnd)!;
  const map = view.m_map.childAt(0, Component);
  const hero = map.childrenOf(CardHero)[0]!;
  const enemies = map.childrenOf(EnemyD).map((enemy) => enemy.getScript(EnemyScript)!);
  return { hud: view.m_gameUI, map, hero, script: hero.getScript(HeroScript)!, enemies };
}

const HIT_MS = 550;
/** Damage per hit that a player typically has on each map. */
const TYPICAL_DAMAGE = [1, 10, 35, 45, 48];
function attack(): void {
  EventBus.Send(EventNames.MVC_ATK_DOWN);
  runFor(HIT_MS);
}

test('the player gets experience and coins for defeating an enemy', () => {
  const { hero, hud, enemies } = currentBattle();
  const [first, second] = enemies;
  for (const enemy of [first!, second!]) enemy.owner.moveTo(hero.x + 90, hero.y);
  const hits = Math.ceil(first!.owner.m_hpBar.max);
  for (let i = 0; i < hits; i++) {
    attack();
    runFor(300);
  }
  expect([first!.isDead, second!.owner.m_hpBar.value]).toEqual([true, second!.owner.m_hpBar.max]);
  // The player gets the coins before the coin on the map reaches the counter.
  expect([GameData.inst.cardRoleExp, GameData.inst.cardCoin]).toEqual([first!.Exp, first!.Level * 10]);
  // The dead enemy doesn't protect the one behind it.
  attack();
  expect(second!.owner.m_hpBar.value).toBe(second!.owner.m_hpBar.max - 1);
  hero.moveTo(100, 1000);
  hud.m_hpBar.value = 1;
  runFor(60_000);
  // Every 5 seconds, the hero regains 1 % of full health.
  expect(hud.m_hpBar.value).toBe(1 + 12 * Math.ceil(hud.m_hpBar.max * 0.01));
  expect([first!.isDead, first!.owner.visible]).toEqual([false, true]);
});

test("the hero's maximum health rises with each new level", () => {
  const { enemies, hud } = currentBattle();
  const { sys_roleLevelCard: levels } = TableMgr.inst;
  const needed = levels.getData(1)!.Exp;
  let exp = 0;
  for (const enemy of enemies) {
    if (exp >= needed) break;
    enemy.beAtk(100);
    exp += enemy.Exp;
  }
  expect([GameData.inst.cardRoleLevel, GameData.inst.cardRoleExp]).toEqual([2, exp - needed]);
  expect(hud.m_hpBar.max).toBe(levels.getData(2)!.Hp);
});

test('every enemy has the level that the map specifies for its position', () => {
  for (let map = 0; map < 5; map++) {
    GameData.inst.mapId = map;
    EventBus.Send(EventNames.MVC_REGAME);
    const { map: mapView, enemies } = currentBattle();
    const labels = mapView.childrenOf(EnemyMark).map(({ name, m_lv }) => {
      const prefix = name.includes('boss') ? 'Boss ' : '';
      return `${prefix}Lv.${m_lv.selectedIndex}`;
    });
    expect(labels.length).toBeGreaterThan(7);
    expect(enemies.map(({ owner }) => owner.m_lvTF.text)).toEqual(labels);
  }
});

test('the hero attacks repeatedly while the player holds the button', () => {
  const { hero, enemies } = currentBattle();
  const { m_hpBar } = enemies[0]!.owner;
  enemies[0]!.owner.moveTo(hero.x + 90, hero.y);
  m_hpBar.max = m_hpBar.value = 1000;
  press('CardBattleWnd/gameUI/atkBtn');
  runFor(HIT_MS + 3 * 770);
  liftFinger();
  expect(m_hpBar.value).toBe(996);
  runFor(1000);
  expect(m_hpBar.value).toBe(996);
});

test('the hero turns towards the enemy when attacking', () => {
  const { hero, enemies } = currentBattle();
  for (const side of [-1, 1]) {
    enemies[0]!.owner.moveTo(hero.x + side * 90, hero.y);
    attack();
    expect(hero.childrenOf(Figure)[0]?.scaleX).toBe(side);
    runFor(300);
  }
});

test('the joystick never covers an exit that the hero is approaching', () => {
  for (let map = 0; map < 5; map++) {
    GameData.inst.mapId = map;
    EventBus.Send(EventNames.MVC_REGAME);
    const { hero, hud, map: mapView } = currentBattle();
    const joystick = hud.m_ctrl.m_wheel.middleIn(stage);
    for (const exit of mapView.childrenOf(MapEntrance)) {
      hero.moveTo(exit.x + 90, exit.y - 60);
      runFor(20);
      const { x, y } = exit.middleIn(stage);
      expect([map, Math.hypot(x - joystick.x, y - joystick.y) > 170]).toEqual([map, true]);
    }
  }
});

test('the player can defeat an enemy and reach another map with the keyboard', () => {
  const [A, D, J, W] = [65, 68, 74, 87];
  holdKeys(1100, D);
  for (let attacks = 0; attacks < 12 && GameData.inst.cardCoin === 0; attacks++) holdKeys(800, J);
  expect(GameData.inst.cardCoin).toBeGreaterThan(0);
  holdKeys(1200, A);
  holdKeys(1200, A, W);
  expect(GameData.inst.mapId).toBeGreaterThan(0);
});

test('the hero can defeat every enemy of the same level', () => {
  const { sys_fogEnemy, sys_roleLevelCard } = TableMgr.inst;
  const unbeatable = sys_fogEnemy.getArr().filter(({ Map: map, lv, Hp, Atk, FastAtk }) => {
    const fightMs = Math.ceil(Hp / TYPICAL_DAMAGE[map]!) * 750;
    return Math.ceil(fightMs / (FastAtk ? 750 : 1000)) * Atk >= sys_roleLevelCard.getData(lv)!.Hp;
  });
  expect(unbeatable).toEqual([]);
});

test('enemies at the same position are drawn apart from each other and from the hero', () => {
  const { hero, script, enemies } = currentBattle();
  const group = enemies.slice(0, 4);
  for (const { owner } of group) owner.moveTo(hero.x + 30, hero.y);
  runFor(3000);
  const drawnPositions = group.map(({ owner }) => ({
    x: owner.x + owner.drawOffsetX,
    y: owner.y + owner.drawOffsetY,
  }));
  const distances = drawnPositions.flatMap((one, i) =>
    [hero, ...drawnPositions.slice(0, i)].map((other) => Math.hypot(one.x - other.x, one.y - other.y)),
  );
  expect(Math.min(...distances)).toBeGreaterThan(60);
  expect(group.filter(({ owner }) => Math.hypot(owner.drawOffsetX, owner.drawOffsetY) > 121)).toEqual([]);
  // The hero doesn't push enemies away. A single enemy hits the hero every second.
  const [one, ...others] = group;
  for (const { owner } of others) owner.moveTo(100, 1000);
  one!.owner.moveTo(hero.x + 90, hero.y);
  const beAtk = vi.spyOn(script, 'beAtk');
  runFor(10_000);
  expect(beAtk.mock.calls.length).toBeGreaterThan(8);
  expect(beAtk.mock.lastCall).toEqual([TableMgr.inst.sys_fogEnemy.getData(1)!.Atk]);
  expect(Math.hypot(one!.X - hero.x, one!.Y - hero.y)).toBeLessThan(40);
});

test('the names of enemies that stand close together never overlap', () => {
  const { map, hero, enemies } = currentBattle();
  const group = enemies.slice(0, 5);
  for (const { owner } of group) owner.moveTo(hero.x + 90, hero.y);
  runFor(3000);
  const names = group.map(({ owner }) => owner.m_lvTF);
  const visibleNames = names.filter(({ alpha }) => alpha > 0.1);
  const overlappingNames = visibleNames.filter((name, i) =>
    visibleNames.slice(0, i).some((other) => {
      const [a, b] = [name.middleIn(map), other.middleIn(map)];
      return Math.abs(a.x - b.x) < (name.textWidth + other.textWidth) / 2 && Math.abs(a.y - b.y) < 22;
    }),
  );
  expect(overlappingNames).toEqual([]);
  expect(visibleNames).not.toEqual([]);
  group.forEach(({ owner }, i) => {
    owner.moveTo(hero.x + 600 + i * 200, hero.y);
  });
  runFor(1000);
  expect(names.every(({ alpha }) => alpha > 0.9)).toBe(true);
});

test('every exit of the first map leads to a map with a way back', () => {
  const { map } = currentBattle();
  const targetMaps = map.childrenOf(MapEntrance).map(({ m_ID }) => m_ID.selectedIndex);
  expect(targetMaps).toEqual([1, 2, 3, 4]);
  for (const targetMap of targetMaps) {
    const battle = currentBattle();
    const entrance = battle.map.childrenOf(MapEntrance).find(({ m_ID }) => m_ID.selectedIndex === targetMap)!;
    battle.hero.moveTo(entrance.x + 79, entrance.y);
    runFor(100);
    expect([targetMap, GameData.inst.mapId, currentBattle().map.name]).toEqual([
      targetMap,
      targetMap,
      `cardMap${targetMap}`,
    ]);
    expect(currentBattle().enemies.length).toBeGreaterThan(7);
    const exitBack = currentBattle().map.childrenOf(MapEntrance)[0]!;
    currentBattle().hero.moveTo(exitBack.x, exitBack.y);
    runFor(100);
    expect(GameData.inst.mapId).toBe(0);
  }
});

test('a hint sends the player to an easier map after a death among much stronger enemies', () => {
  const isSentBack = () => {
    runFor(300);
    const { m_hint } = currentBattle().hud;
    return m_hint.visible && m_hint.m_title.text.includes('光圈');
  };
  const isSentBackAfterDeathOn = (map: number) => {
    GameData.inst.mapId = map;
    EventBus.Send(EventNames.MVC_REGAME);
    currentBattle().script.beAtk(10_000);
    click('GameResultWnd/reGameBtn');
    return isSentBack();
  };
  GameData.inst.cardRoleLevel = 2;
  expect([isSentBackAfterDeathOn(0), isSentBackAfterDeathOn(1), isSentBackAfterDeathOn(4)]).toEqual([
    false,
    false,
    true,
  ]);
  const { hero, map, hud } = currentBattle();
  const exit = map.childrenOf(MapEntrance)[0]!;
  const [arrow] = map.childrenOf(CardWay);
  hero.moveTo(1500, 600);
  runFor(50);
  expect([hud.m_hand.visible, arrow?.visible]).toEqual([true, true]);
  hero.moveTo(exit.x, exit.y);
  expect([isSentBack(), GameData.inst.mapId]).toEqual([false, 0]);
});

test('the hero does more damage after the player equips a better card', () => {
  GameData.inst.cardCoin = 100;
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.99);
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardGetWnd');
  expect([GameData.inst.cardCoin, GameData.inst.getCard(20)?.num]).toEqual([0, 1]);
  // Without coins, the player can get a rare card for a video.
  click('CardShopWnd/buyBtn');
  click('CardVideoOfferWnd/buyBtn');
  expect(GameData.inst.cards.at(-1)!.id).toBeGreaterThan(20);
  click('CardGetWnd');
  click('CardShopWnd/closeBtn');
  const { hud, enemies, hero } = currentBattle();
  hud.m_cardList.onClickRow!(hud.m_cardList.rowAt(1)!, 1);
  const [enemy] = enemies.filter(({ Level }) => Level === 3);
  enemy!.owner.moveTo(hero.x + 90, hero.y);
  attack();
  expect([GameData.inst.handCardId, enemy!.isDead]).toEqual([20, true]);
});

test('the result window shows the enemy that killed the hero', () => {
  const { hero, hud, enemies } = currentBattle();
  enemies[0]!.owner.moveTo(hero.x + 20, hero.y);
  hud.m_hpBar.value = 1;
  runFor(2000);
  const { view } = WindowMgr.Instance.getOpenWindow(GameResultWnd)!;
  expect(view.m_victor.children).toHaveLength(1);
});

test('after a defeat, the player can revive, start again or go home', () => {
  const killHero = () => currentBattle().script.beAtk(10_000);
  const { hero, hud } = currentBattle();
  click('CardBattleWnd/shopBtn');
  killHero();
  runFor(300);
  expect([driver.windows().at(-1), gameClock.paused]).toEqual(['GameResultWnd', true]);
  click('GameResultWnd/relifeBtn');
  expect([hud.m_hpBar.value, hero.disposed, gameClock.paused]).toEqual([hud.m_hpBar.max, false, false]);
  killHero();
  click('GameResultWnd/reGameBtn');
  expect([hud.m_hpBar.value, hero.disposed]).toEqual([hud.m_hpBar.max, true]);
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

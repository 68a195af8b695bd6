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

/** The map as it is now: another takes its place at every way out. */
function battle() {
  const { view } = WindowMgr.Instance.getOpenWindow(CardBattleWnd)!;
  const map = view.m_map.childAt(0, Component);
  const hero = map.childrenOf(CardHero)[0]!;
  const enemies = map.childrenOf(EnemyD).map((enemy) => enemy.getScript(EnemyScript)!);
  return { hud: view.m_gameUI, map, hero, script: hero.getScript(HeroScript)!, enemies };
}

const LANDED_MS = 550;
/** How strong a player is who comes to each map. */
const USUAL_ATTACK = [1, 10, 35, 45, 48];
function strike(): void {
  EventBus.Send(EventNames.MVC_ATK_DOWN);
  runFor(LANDED_MS);
}

test('an enemy falls, pays with experience and coins, and is back after a minute, in which the hero gets better', () => {
  const { hero, hud, enemies } = battle();
  const [first, second] = enemies;
  for (const enemy of [first!, second!]) enemy.owner.moveTo(hero.x + 90, hero.y);
  const hits = Math.ceil(first!.owner.m_hpBar.max);
  for (let i = 0; i < hits; i++) {
    strike();
    runFor(300);
  }
  expect([first!.isDead, second!.owner.m_hpBar.value]).toEqual([true, second!.owner.m_hpBar.max]);
  // Before its coin has flown.
  expect([GameData.inst.cardRoleExp, GameData.inst.cardCoin]).toEqual([first!.Exp, first!.Level * 10]);
  // Who lies there covers nobody.
  strike();
  expect(second!.owner.m_hpBar.value).toBe(second!.owner.m_hpBar.max - 1);
  hero.moveTo(100, 1000);
  hud.m_hpBar.value = 1;
  runFor(60_000);
  expect(hud.m_hpBar.value).toBe(13);
  expect([first!.isDead, first!.owner.visible]).toEqual([false, true]);
});

test('a level takes the experience that it costs, leaves the rest, and lets the hero bear more at once', () => {
  const { enemies, hud } = battle();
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

test('on every map somebody waits at each mark, with its level, and bosses where they should', () => {
  for (let map = 0; map < 5; map++) {
    GameData.inst.mapId = map;
    EventBus.Send(EventNames.MVC_REGAME);
    const { map: land, enemies } = battle();
    const marks = land.childrenOf(EnemyMark).map(({ name, m_lv }) => {
      const rank = name.includes('boss') ? 'Boss ' : '';
      return `${rank}Lv.${m_lv.selectedIndex}`;
    });
    expect(marks.length).toBeGreaterThan(7);
    expect(enemies.map(({ owner }) => owner.m_lvTF.text)).toEqual(marks);
  }
});

test('who holds the button strikes at once, and again as soon as a blow is over', () => {
  const { hero, enemies } = battle();
  const { m_hpBar } = enemies[0]!.owner;
  enemies[0]!.owner.moveTo(hero.x + 90, hero.y);
  m_hpBar.max = m_hpBar.value = 1000;
  press('CardBattleWnd/gameUI/atkBtn');
  runFor(LANDED_MS + 3 * 770);
  liftFinger();
  expect(m_hpBar.value).toBe(996);
  runFor(1000);
  expect(m_hpBar.value).toBe(996);
});

test('the hero turns to whom he strikes', () => {
  const { hero, enemies } = battle();
  for (const side of [-1, 1]) {
    enemies[0]!.owner.moveTo(hero.x + side * 90, hero.y);
    strike();
    expect(hero.childrenOf(Figure)[0]?.scaleX).toBe(side);
    runFor(300);
  }
});

test('no way out lies beneath the stick when the hero is near it', () => {
  for (let map = 0; map < 5; map++) {
    GameData.inst.mapId = map;
    EventBus.Send(EventNames.MVC_REGAME);
    const { hero, hud, map: land } = battle();
    const stick = hud.m_ctrl.m_wheel.middleIn(stage);
    for (const way of land.childrenOf(MapEntrance)) {
      hero.moveTo(way.x + 90, way.y - 60);
      runFor(20);
      const { x, y } = way.middleIn(stage);
      expect([map, Math.hypot(x - stick.x, y - stick.y) > 170]).toEqual([map, true]);
    }
  }
});

test('keys lead to the first enemy and strike it down, and then through the forest to another map', () => {
  const [A, D, J, W] = [65, 68, 74, 87];
  holdKeys(1100, D);
  for (let blows = 0; blows < 12 && GameData.inst.cardCoin === 0; blows++) holdKeys(800, J);
  expect(GameData.inst.cardCoin).toBeGreaterThan(0);
  holdKeys(1200, A);
  holdKeys(1200, A, W);
  expect(GameData.inst.mapId).toBeGreaterThan(0);
});

test('whoever has the level of an enemy can beat it', () => {
  const { sys_fogEnemy, sys_roleLevelCard } = TableMgr.inst;
  const unbeaten = sys_fogEnemy.getArr().filter(({ Map: map, lv, Hp, Atk, FastAtk }) => {
    const ms = Math.ceil(Hp / USUAL_ATTACK[map]!) * 750;
    return Math.ceil(ms / (FastAtk ? 750 : 1000)) * Atk >= sys_roleLevelCard.getData(lv)!.Hp;
  });
  expect(unbeaten).toEqual([]);
});

test('a crowd is seen around the hero, but strikes from where it stands', () => {
  const { hero, script, enemies } = battle();
  const crowd = enemies.slice(0, 4);
  for (const { owner } of crowd) owner.moveTo(hero.x + 90, hero.y);
  runFor(3000);
  const seen = crowd.map(({ owner }) => ({ x: owner.x + owner.drawOffsetX, y: owner.y + owner.drawOffsetY }));
  const gaps = seen.flatMap((one, i) =>
    [hero, ...seen.slice(0, i)].map((other) => Math.hypot(one.x - other.x, one.y - other.y)),
  );
  expect(Math.min(...gaps)).toBeGreaterThan(60);
  expect(crowd.filter(({ owner }) => Math.hypot(owner.drawOffsetX, owner.drawOffsetY) > 121)).toEqual([]);
  // The hero keeps nobody away: whoever is alone with him strikes him in every second.
  const [one, ...others] = crowd;
  for (const { owner } of others) owner.moveTo(100, 1000);
  const struck = vi.spyOn(script, 'beAtk');
  runFor(10_000);
  expect(struck.mock.calls.length).toBeGreaterThan(8);
  expect(struck.mock.lastCall).toEqual([TableMgr.inst.sys_fogEnemy.getData(1)!.Atk]);
  expect(Math.hypot(one!.X - hero.x, one!.Y - hero.y)).toBeLessThan(40);
});

test('names in a crowd never run into each other, and all are seen again when it parts', () => {
  const { map, hero, enemies } = battle();
  const crowd = enemies.slice(0, 5);
  for (const { owner } of crowd) owner.moveTo(hero.x + 90, hero.y);
  runFor(3000);
  const names = crowd.map(({ owner }) => owner.m_lvTF);
  const seen = names.filter(({ alpha }) => alpha > 0.1);
  const runInto = seen.filter((name, i) =>
    seen.slice(0, i).some((other) => {
      const [a, b] = [name.middleIn(map), other.middleIn(map)];
      return Math.abs(a.x - b.x) < (name.textWidth + other.textWidth) / 2 && Math.abs(a.y - b.y) < 22;
    }),
  );
  expect(runInto).toEqual([]);
  expect(seen).not.toEqual([]);
  crowd.forEach(({ owner }, i) => {
    owner.moveTo(hero.x + 600 + i * 200, hero.y);
  });
  runFor(1000);
  expect(names.every(({ alpha }) => alpha > 0.9)).toBe(true);
});

test('every way out leads to a map that leads back', () => {
  const { map } = battle();
  const ways = map.childrenOf(MapEntrance).map(({ m_ID }) => m_ID.selectedIndex);
  expect(ways).toEqual([1, 2, 3, 4]);
  for (const way of ways) {
    const there = battle();
    const entrance = there.map.childrenOf(MapEntrance).find(({ m_ID }) => m_ID.selectedIndex === way)!;
    there.hero.moveTo(entrance.x + 79, entrance.y);
    runFor(100);
    expect([way, GameData.inst.mapId, battle().map.name]).toEqual([way, way, `cardMap${way}`]);
    expect(battle().enemies.length).toBeGreaterThan(7);
    const back = battle().map.childrenOf(MapEntrance)[0]!;
    battle().hero.moveTo(back.x, back.y);
    runFor(100);
    expect(GameData.inst.mapId).toBe(0);
  }
});

test('who falls among enemies far above him is sent back through the ring, and nobody else', () => {
  const advice = () => {
    runFor(300);
    const { m_hint } = battle().hud;
    return m_hint.visible && m_hint.m_title.text.includes('光圈');
  };
  const fallOn = (map: number) => {
    GameData.inst.mapId = map;
    EventBus.Send(EventNames.MVC_REGAME);
    battle().script.beAtk(10_000);
    click('GameResultWnd/reGameBtn');
    return advice();
  };
  GameData.inst.cardRoleLevel = 2;
  expect([fallOn(0), fallOn(1), fallOn(4)]).toEqual([false, false, true]);
  const { hero, map, hud } = battle();
  const ring = map.childrenOf(MapEntrance)[0]!;
  const [arrow] = map.childrenOf(CardWay);
  hero.moveTo(1500, 600);
  runFor(50);
  expect([hud.m_hand.visible, arrow?.visible]).toEqual([true, true]);
  hero.moveTo(ring.x, ring.y);
  expect([advice(), GameData.inst.mapId]).toEqual([false, 0]);
});

test('a drawn card is skin and strength', () => {
  GameData.inst.cardCoin = 100;
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.99);
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardGetWnd');
  expect([GameData.inst.cardCoin, GameData.inst.getCard(20)?.num]).toEqual([0, 1]);
  // Without coins a video brings a rare one.
  click('CardShopWnd/buyBtn');
  click('CardVideoOfferWnd/buyBtn');
  expect(GameData.inst.cards.at(-1)!.id).toBeGreaterThan(20);
  click('CardGetWnd');
  click('CardShopWnd/closeBtn');
  const { hud, enemies, hero } = battle();
  hud.m_cardList.onClickRow!(hud.m_cardList.rowAt(1)!, 1);
  const [enemy] = enemies.filter(({ Level }) => Level === 3);
  enemy!.owner.moveTo(hero.x + 90, hero.y);
  strike();
  expect([GameData.inst.handCardId, enemy!.isDead]).toEqual([20, true]);
});

test('whoever has struck the hero down stands over him', () => {
  const { hero, hud, enemies } = battle();
  enemies[0]!.owner.moveTo(hero.x + 20, hero.y);
  hud.m_hpBar.value = 1;
  runFor(2000);
  const { view } = WindowMgr.Instance.getOpenWindow(GameResultWnd)!;
  expect(view.m_victor.children).toHaveLength(1);
});

test('whoever falls is revived where he stood, begins anew or goes home', () => {
  const fall = () => battle().script.beAtk(10_000);
  const { hero, hud } = battle();
  click('CardBattleWnd/shopBtn');
  fall();
  runFor(300);
  expect([driver.windows().at(-1), gameClock.paused]).toEqual(['GameResultWnd', true]);
  click('GameResultWnd/relifeBtn');
  expect([hud.m_hpBar.value, hero.disposed, gameClock.paused]).toEqual([hud.m_hpBar.max, false, false]);
  fall();
  click('GameResultWnd/reGameBtn');
  expect([hud.m_hpBar.value, hero.disposed]).toEqual([hud.m_hpBar.max, true]);
  click('CardBattleWnd/pauseBtn');
  click('GamePauseWnd/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(CardBattleWnd)).toBeUndefined();
});

test.each([
  [PlatformType.XmApk, ['insert']],
  [PlatformType.VivoApk, ['native 1']],
])('the pause on platform %i shows %j', (platform, shown) => {
  vi.spyOn(PlatMgr, 'PLATFORM', 'get').mockReturnValue(platform);
  const ads: string[] = [];
  vi.spyOn(PlatMgr.AdSdk, 'showInsert').mockImplementation(() => void ads.push('insert'));
  vi.spyOn(PlatMgr.AdSdk, 'showNative').mockImplementation((kind) => void ads.push(`native ${kind}`));
  click('CardBattleWnd/pauseBtn');
  expect(ads).toEqual(shown);
  click('GamePauseWnd/goOnBtn');
});

import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { input, runFor } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, reach } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/darevoriReziv/content/darevoriReziv.ts';
import figures from '../../../src/games/darevoriReziv/content/figures.ts';
import { DarevoriRezivGameWnd } from '../../../src/games/darevoriReziv/DarevoriRezivGameWnd.ts';
import { BOSS, UwCamp } from '../../../src/games/darevoriReziv/kinds.ts';
import { Battle } from '../../../src/games/darevoriReziv/scene/Battle.ts';
import { UwPlayerScript } from '../../../src/games/darevoriReziv/scene/UwPlayerScript.ts';
import { Component } from '../../../src/toolkit/index.ts';
import '../../../src/games/darevoriReziv/launch.ts';

const [A, D, J, K, L] = [65, 68, 74, 75, 76];

beforeEach(() => startGame('DarevoriReziv', content, ...figures));

const { inst: tables } = TableMgr;
const view = () => WindowMgr.Instance.getOpenWindow(DarevoriRezivGameWnd)!.view;
const hp = () => view().m_gameUI.m_hpBar;

function inGame<T>(type: new (...args: never[]) => T): T {
  const scripts = view()
    .m_game.childrenOf(Component)
    .map((child) => child.getScript(type as never) as T | null);
  const found = scripts.find((script) => script !== null);
  if (!found) throw new Error(`there is no ${type.name}`);
  return found;
}

/** Enters a level; the player has come down to the ground. */
function fightIn(level: number): Battle {
  EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [tables.sys_UiWorldLevelWnd.getData(level)]);
  runFor(1500);
  return inGame(Battle);
}

function hold(key: number, ms: number): void {
  input.keyDown(key);
  runFor(ms);
  input.keyUp(key);
}

function watchesVideos(code = 0): void {
  vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementation((_caller, onEnd) => onEnd?.({ code }));
}

/** A blow from nowhere, onto the player or onto a monster. */
function blow(victim: { x: number; y: number; height: number }, atk: number, camp: UwCamp): void {
  const area = [victim.x, victim.y + victim.height, 60, 60, 1, 1, atk, camp];
  EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, area);
}

test('all that the tables name is there, and each level ends with its one boss', () => {
  const pictures = new Set(Object.keys(content.pictures ?? {}));
  const player = figures.find(({ path }) => path === 'DarevoriReziv/nanhai')!;
  const has = (list: readonly (readonly [string, ...unknown[]])[], name?: string) =>
    name === undefined || list.some(([other]) => other === name);
  const missing = tables.sys_UiWorldWp
    .getArr()
    .filter(
      ({ Res, Skin, Act }) =>
        !pictures.has(Res) ||
        !has(player.skins, Skin) ||
        !has(player.actions, Act && `gongji_${Act}`) ||
        (Act && !player.extras.some(([name, slot]) => name === Res && slot === Act)),
    );
  expect(missing).toEqual([]);

  const isBoss = (cell: string) =>
    tables.sys_UiWorldMonster.getData(Number(cell.split('&')[0]))?.Type === BOSS;
  for (const { ID } of tables.sys_UiWorldLevelWnd.getArr()) {
    const waves = tables.sys_UiWorldLevel.getArr().filter(({ Level }) => Level === ID);
    const bosses = waves.map(({ Monster }) => Monster.filter(isBoss).map((cell) => cell.split('&')[1]));
    expect(bosses).toEqual([...waves.slice(1).map(() => []), ['1']]);
    expect(pictures.has(`guanqia${ID}`)).toBe(true);
  }
});

test('a newcomer walks to the gate, holds the wall, is paid once and is back at the fort', () => {
  hold(D, 3200);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  click('LevelWnd/list/LevelItem');
  runFor(500);
  const battle = inGame(Battle);
  input.keyDown(J);
  for (let ms = 0; ms < 120_000 && !battle.isOver; ms += 100) runFor(100);
  input.keyUp(J);
  const left = hp().value;
  expect([left > 20, left < 90]).toEqual([true, true]);

  // The boss lies on the ground: nobody is hurt any more.
  blow(inGame(UwPlayerScript).owner, 500, UwCamp.Other);
  const before = GameData.inst.UIWordCoin;
  reach('UwRewardWnd/closeBtn');
  expect([hp().value, GameData.inst.UIWordCoin - before]).toEqual([left, 150]);
  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect([hp().value, GameData.inst.UIWordCoin - before]).toEqual([100, 150]);
  expect(() => inGame(Battle)).toThrow();
});

import type { PointData } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver, input, runFor } from '#engine';
import { RELEASED } from '#shell/controls/stick';
import { WayFinder } from '#shell/map/WayFinder';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import { ofOne } from '../../../src/games/rivivuZivo/Belongings.ts';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import { dangerOf } from '../../../src/games/rivivuZivo/home/danger.ts';
import '../../../src/games/rivivuZivo/launch.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { Run } from '../../../src/games/rivivuZivo/run/Run.ts';
import { RivivuZivoReviveWnd } from '../../../src/games/rivivuZivo/run/windows/RivivuZivoReviveWnd.ts';
import { Player, WayArrow } from '../../../src/games/rivivuZivo/ui/GameRivivuZivo.gen.ts';

const K = 75;
/** How often somebody looks at the screen, and how long he plays at most. */
const LOOK_MS = 100;
const LONGEST_MS = 300_000;
/** Nearer than this a guard is fought; nearer than that he is in reach. */
const [NEAR, IN_REACH] = [200, 140];

interface Habits {
  /** Of ten looks he acts on so many. */
  readonly quickness: number;
  /** Fights, and goes where the arrows point; otherwise he runs past everybody, to so many boxes and home. */
  readonly runsTo?: number;
}
const clumsy: Habits = { quickness: 5 };
const sly: Habits = { quickness: 10, runsTo: 5 };

const distance = (a: PointData, b: PointData) => Math.hypot(a.x - b.x, a.y - b.y);
const angleTo = (from: PointData, to: PointData) => Math.atan2(to.y - from.y, to.x - from.x);
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
const pressHand = () => {
  input.keyDown(K);
  input.keyUp(K);
};
const strike = () => EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK);

/** Whether somebody gets home from a map. */
function getsHome(mapId: number, { quickness, runsTo }: Habits): boolean {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, { mapId, difficulty: 1 });
  const { m_gameUI: hud } = view;
  runFor(LOOK_MS);
  const map = view.m_game.childAt(0, Component);
  const [player, run] = [map.childrenOf(Player)[0]!, map.getScript(Run)!];
  const ways = new WayFinder(map, run.map.walls);
  const boxes = run.boxes.length;

  const way = (): number => {
    if (runsTo === undefined) {
      const arrows = map.childrenOf(WayArrow).filter(({ visible }) => visible);
      const arrow = arrows.find(({ m_to }) => m_to.selectedPage === 'box') ?? arrows[0];
      return arrow?.rotation ?? RELEASED;
    }
    const full = run.boxes.filter(({ isLocked }) => !isLocked).map(({ rect }) => rect);
    const to = ways.lead(player, boxes - run.boxes.length < runsTo ? full : [run.map.home]);
    return to ? angleTo(player, to) : RELEASED;
  };
  const act = (): void => {
    const guard = run.enemies.find((enemy) => distance(enemy, player) < NEAR);
    const canOpen = hud.m_handBtn.visible && !hud.m_handBtn.m_video.visible;
    if (guard && distance(guard, player) < IN_REACH) strike();
    if (guard && runsTo === undefined)
      steer(distance(guard, player) < IN_REACH ? RELEASED : angleTo(player, guard));
    else if (hud.m_showBox.selectedPage === 'open' || canOpen) pressHand();
    else steer(hud.m_home.selectedPage === 'inside' ? RELEASED : way());
  };

  const windows = WindowMgr.Instance;
  for (let look = 0; look * LOOK_MS < LONGEST_MS; look++) {
    if (look % 10 < quickness) act();
    else steer(RELEASED);
    runFor(LOOK_MS);
    if (!windows.getOpenWindow(RivivuZivoBattleWnd)) return true;
    if (windows.getOpenWindow(RivivuZivoReviveWnd)) break;
  }
  windows.closeWindow(windows.getOpenWindow(RivivuZivoBattleWnd)!);
  runFor(500);
  return false;
}

beforeEach(() => {
  startGame('RivivuZivo', content);
  driver.seed(1);
});

test.each([1, 4, 8])('where map %i is said to be easy, somebody clumsy gets home', (mapId) => {
  const weapons = TableMgr.inst.sys_RivivuZivoEq.getArr();
  for (const { ID } of weapons) {
    if (dangerOf({ mapId, difficulty: 1 }, [ofOne]) === 'easy') break;
    ofOne.weapon = ID;
  }
  expect(getsHome(mapId, clumsy)).toBe(true);
});

test('who runs past the guards of the last map without a weapon hardly ever gets home', () => {
  const runs = Array.from({ length: 4 }, () => getsHome(8, sly));
  expect(runs.filter(Boolean).length).toBeLessThanOrEqual(1);
});

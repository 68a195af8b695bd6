import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input, Rectangle } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { PathFinder } from '#shell/map/PathFinder';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { List } from '#toolkit';
import { Component } from '#toolkit';
import { isWeapon } from '../../../src/games/rivivuZivo/items.ts';
import { RivivuZivoBoxType } from '../../../src/games/rivivuZivo/kinds.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { Run } from '../../../src/games/rivivuZivo/run/Run.ts';
import { singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import { Player, WayArrow } from '../../../src/games/rivivuZivo/ui/GameRivivuZivo.gen.ts';

const K = 75;
/** Nearer than this a guard is fought; nearer than that he is in reach. */
const [NEAR, IN_REACH] = [200, 140];
/** Whoever is so near to a guard has come up to him. */
const REACHED = 40;

export interface PlayStyle {
  /** So often he acts when he looks; otherwise he stands. */
  readonly quickness: number;
  /** Runs past everybody, to so many boxes and home. Others fight, and go where the arrows point. */
  readonly runsTo?: number;
}
export const steady: PlayStyle = { quickness: 1 };
export const clumsy: PlayStyle = { quickness: 0.5 };
export const sly: PlayStyle = { quickness: 1, runsTo: 5 };

const distance = (a: PointData, b: PointData) => Math.hypot(a.x - b.x, a.y - b.y);
const angleTo = (from: PointData, to: PointData) => Math.atan2(to.y - from.y, to.x - from.x);
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
const pressHand = () => {
  input.keyDown(K);
  input.keyUp(K);
};

let ways: { readonly run: Run; readonly finder: PathFinder } | undefined;
/** The ways between the walls, as the arrows know them. */
function waysOf(run: Run): PathFinder {
  if (ways?.run !== run) ways = { run, finder: new PathFinder(run.map.view, run.map.walls) };
  return ways.finder;
}

/** Walks to the way out and waits there, alone or with a friend. */
export function leaveSchool(player: DisplayObject): void {
  const run = player.parent?.getScript(Run);
  const to =
    run &&
    !run.map.exitArea.contains(player.x, player.y) &&
    waysOf(run).nextWaypoint(player, [run.map.exitArea]);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [to ? angleTo(player, to) : RELEASED, 0]);
}

function takeBoughtWeapon(bag: List): void {
  const row = singlePlayer.bag.findLastIndex(({ type }) => isWeapon(type));
  bag.onClickRow?.(bag.rowAt(row)!, row);
}

/** Looks once at the run that is on, and does what has to be done now. */
export function playRun({ quickness, runsTo }: PlayStyle): void {
  const { m_game, m_gameUI: hud } = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view;
  const map = m_game.childAt(0, Component);
  const [player, run] = [map.childrenOf(Player)[0]!, map.getScript(Run)!];
  const isRunner = runsTo !== undefined;

  const alongArrow = (): number => {
    const arrows = map.childrenOf(WayArrow).filter(({ visible }) => visible);
    const arrow = arrows.find(({ m_to }) => m_to.selectedPage === 'box') ?? arrows[0];
    return arrow?.rotation ?? RELEASED;
  };
  const pastAll = (boxes: number): number => {
    const looted = map
      .childrenNamed('mbx')
      .filter(
        (box) =>
          box instanceof Component && box.getController('type')?.selectedIndex === RivivuZivoBoxType.Looted,
      );
    const full = run.boxes.filter(({ isLocked }) => !isLocked).map(({ rect }) => rect);
    const to = waysOf(run).nextWaypoint(player, looted.length < boxes ? full : [run.map.exitArea]);
    return to ? angleTo(player, to) : RELEASED;
  };

  /** Around the walls, if one stands between. */
  const towards = ({ x, y }: PointData): number => {
    const to = waysOf(run).nextWaypoint(player, [new Rectangle(x, y).pad(REACHED)]);
    return to ? angleTo(player, to) : alongArrow();
  };

  if (Math.random() >= quickness) {
    steer(RELEASED);
    return;
  }
  const guard = run.enemies.find((enemy) => distance(enemy, player) < NEAR);
  const isInReach = guard !== undefined && distance(guard, player) < IN_REACH;
  const canOpen = hud.m_handBtn.visible && !hud.m_handBtn.m_video.visible;
  if (hud.m_hint.text.includes('武器')) takeBoughtWeapon(hud.m_bagList);
  if (isInReach) EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK);
  if (guard && !isRunner) steer(isInReach ? RELEASED : towards(guard));
  else if (hud.m_showBox.selectedPage === 'open' || canOpen) {
    // Whoever walks on closes it.
    steer(RELEASED);
    pressHand();
  } else if (hud.m_home.selectedPage === 'inside') steer(RELEASED);
  else steer(isRunner ? pastAll(runsTo) : alongArrow());
}

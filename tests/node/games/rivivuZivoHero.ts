import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input, Rectangle } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { List } from '#toolkit';
import { Component } from '#toolkit';
import { isWeaponType } from '../../../src/games/rivivuZivo/items.ts';
import { RivivuZivoBoxType } from '../../../src/games/rivivuZivo/kinds.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { Run } from '../../../src/games/rivivuZivo/run/Run.ts';
import { singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import { Player, WayArrow } from '../../../src/games/rivivuZivo/ui/GameRivivuZivo.gen.ts';

const K = 75;
/** The player fights enemies within the first distance and attacks within the second one. */
const [FIGHT_DISTANCE_PX, ATTACK_DISTANCE_PX] = [200, 140];
/** The player stops walking towards an enemy at this distance. */
const ARRIVAL_DISTANCE_PX = 40;

export interface PlayStyle {
  /** Share of decisions at which the player acts. Otherwise the player stands still. */
  readonly actShare: number;
  /**
   * For evasive players only: the number of boxes that they loot on the way to the exit, without fighting. Other
   * players fight and follow the arrows.
   */
  readonly boxesBeforeExit?: number;
}
export const steady: PlayStyle = { actShare: 1 };
export const clumsy: PlayStyle = { actShare: 0.5 };
export const evasive: PlayStyle = { actShare: 1, boxesBeforeExit: 5 };

const distance = (a: PointData, b: PointData) => Math.hypot(a.x - b.x, a.y - b.y);
const angleTo = (from: PointData, to: PointData) => Math.atan2(to.y - from.y, to.x - from.x);
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
const pressBoxKey = () => {
  input.keyDown(K);
  input.keyUp(K);
};

let cachedPaths: { readonly run: Run; readonly pathFinder: PathFinder } | undefined;
/** Returns a path finder for the map of a run. It finds the same paths as the arrows in the game. */
function pathFinderOf(run: Run): PathFinder {
  if (cachedPaths?.run !== run)
    cachedPaths = { run, pathFinder: new PathFinder(run.map.view, run.map.walls) };
  return cachedPaths.pathFinder;
}

/** Walks to the exit and waits there. Works in both modes. */
export function walkToExit(player: DisplayObject): void {
  const run = player.parent?.getScript(Run);
  const waypoint =
    run &&
    !run.map.exitArea.contains(player.x, player.y) &&
    pathFinderOf(run).nextWaypoint(player, [run.map.exitArea]);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [waypoint ? angleTo(player, waypoint) : RELEASED, 0]);
}

function equipNewestWeapon(bag: List): void {
  const row = singlePlayer.bag.findLastIndex(({ type }) => isWeaponType(type));
  bag.onClickRow?.(bag.rowAt(row)!, row);
}

/** Makes one decision in the current run. */
export function playRun({ actShare, boxesBeforeExit }: PlayStyle): void {
  const { m_game, m_gameUI: hud } = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view;
  const map = m_game.childAt(0, Component);
  const [player, run] = [map.childrenOf(Player)[0]!, map.getScript(Run)!];
  const isEvasive = boxesBeforeExit !== undefined;

  const arrowAngle = (): number => {
    const arrows = map.childrenOf(WayArrow).filter(({ visible }) => visible);
    const arrow = arrows.find(({ m_to }) => m_to.selectedPage === 'box') ?? arrows[0];
    return arrow?.getScript(PathPointer)?.direction ?? RELEASED;
  };
  const angleToGoal = (boxes: number): number => {
    const lootedBoxes = map
      .childrenNamedLike('mbx')
      .filter(
        (box) =>
          box instanceof Component && box.getController('type')?.selectedIndex === RivivuZivoBoxType.Looted,
      );
    const closedBoxAreas = run.boxes.filter(({ isLocked }) => !isLocked).map(({ rect }) => rect);
    const waypoint = pathFinderOf(run).nextWaypoint(
      player,
      lootedBoxes.length < boxes ? closedBoxAreas : [run.map.exitArea],
    );
    return waypoint ? angleTo(player, waypoint) : RELEASED;
  };

  /** Returns the direction to a point, around walls if necessary. */
  const angleAroundWalls = ({ x, y }: PointData): number => {
    const waypoint = pathFinderOf(run).nextWaypoint(player, [new Rectangle(x, y).pad(ARRIVAL_DISTANCE_PX)]);
    return waypoint ? angleTo(player, waypoint) : arrowAngle();
  };

  if (Math.random() >= actShare) {
    steer(RELEASED);
    return;
  }
  const guard = run.enemies.find((enemy) => distance(enemy, player) < FIGHT_DISTANCE_PX);
  const isInRange = guard !== undefined && distance(guard, player) < ATTACK_DISTANCE_PX;
  const canOpen = hud.m_handBtn.visible && !hud.m_handBtn.m_video.visible;
  if (hud.m_hint.text.includes('武器')) equipNewestWeapon(hud.m_bagList);
  if (isInRange) EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK);
  if (guard && !isEvasive) steer(isInRange ? RELEASED : angleAroundWalls(guard));
  else if (hud.m_showBox.selectedPage === 'open' || canOpen) {
    // Walking away would close the box.
    steer(RELEASED);
    pressBoxKey();
  } else if (hud.m_home.selectedPage === 'inside') steer(RELEASED);
  else steer(isEvasive ? angleToGoal(boxesBeforeExit) : arrowAngle());
}

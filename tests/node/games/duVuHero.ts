import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Rectangle, runFor } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { PathFinder } from '#shell/map/PathFinder';
import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import type { Component } from '#toolkit';
import { DuVuGameWnd } from '../../../src/games/duVu/DuVuGameWnd.ts';
import { layoutOf } from '../../../src/games/duVu/maps.ts';
import type { DuVuPlayer } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';

/** The player turns to enemies within the first distance. Enemies can hit the player within the second one. */
const [FIGHT_DISTANCE_PX, ATTACK_RANGE_PX] = [420, 52];
/** Share of full health below which the player drinks. */
const LOW_HP_SHARE = 0.4;
/**
 * Players with a longer decision interval only tap the joystick to turn. If they held it, they would run past the enemy
 * again and again.
 */
const MAX_STEERING_INTERVAL_MS = 400;
const FLIGHT_DURATION_MS = 500;

export const isOpen = (type: new () => BaseWindow) => WindowMgr.Instance.getOpenWindow(type) !== undefined;
export const game = () => WindowMgr.Instance.getOpenWindow(DuVuGameWnd)!.view;
export const player = () => game().m_game.m_gameR.children[0] as DuVuPlayer;
export const enemies = () => {
  const { m_gameE } = game().m_game;
  return [...m_gameE.childrenOf(DuVuEnemy), ...m_gameE.childrenOf(DuVuBoss)];
};
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

const distanceBetween = (a: PointData, b: PointData) => Math.hypot(a.x - b.x, a.y - b.y);

const isInAttackRange = (hero: PointData, { x, y, width }: DisplayObject) =>
  Math.abs(x - hero.x) < width / 2 + 90 && Math.abs(y - hero.y) < 60;

/** How a simulated player plays. */
export interface PlayStyle {
  readonly decisionIntervalMs: number;
  /** How long an enemy must be in range before the player dodges. */
  readonly dodgeDelayMs: number;
  /** Probability that the player attacks when it is possible. */
  readonly actShare: number;
  /** Whether the player runs past all other enemies to the boss. */
  readonly skipsMinions: boolean;
}

/** A simulated player in a fight. */
export class Hero {
  private map: DisplayObject | undefined;
  private pathFinder!: PathFinder;
  private dangerMs = 0;
  private remainingFlightMs = 0;
  private flightDirection = 1;
  private previousX = 0;

  constructor(private readonly style: PlayStyle) {}

  actOnce(): void {
    const hero = player();
    const { m_barH: hpBar } = game().m_gameUI.m_SXComp;
    const enemiesByDistance = enemies().sort((a, b) => distanceBetween(hero, a) - distanceBetween(hero, b));
    const [nearestEnemy] = enemiesByDistance;
    const reachableEnemy = enemiesByDistance.find((enemy) => isInAttackRange(hero, enemy));

    if (hpBar.filledShare < LOW_HP_SHARE) EventBus.Send(EventNames.MVC_USE_HULU);
    if (!nearestEnemy) steer(RELEASED);
    else if (this.isThreatened(distanceBetween(hero, nearestEnemy))) this.fleeFrom(nearestEnemy);
    else if (reachableEnemy) this.fight(reachableEnemy);
    else this.goTo(this.chooseTarget(nearestEnemy));
  }

  /** The player walks to an enemy in sight, otherwise to the boss. */
  private chooseTarget(nearestEnemy: DisplayObject): DisplayObject {
    const isInSight = distanceBetween(player(), nearestEnemy) < FIGHT_DISTANCE_PX;
    if (isInSight && !this.style.skipsMinions) return nearestEnemy;
    return enemies().find((enemy) => enemy instanceof DuVuBoss) ?? nearestEnemy;
  }

  /** Whether to run away. An enemy that has been in range for some time is about to attack. */
  private isThreatened(distance: number): boolean {
    const { decisionIntervalMs, dodgeDelayMs } = this.style;
    this.remainingFlightMs -= decisionIntervalMs;
    this.dangerMs =
      distance <= ATTACK_RANGE_PX && this.remainingFlightMs <= 0 ? this.dangerMs + decisionIntervalMs : 0;
    if (this.dangerMs > dodgeDelayMs) {
      this.dangerMs = 0;
      this.remainingFlightMs = FLIGHT_DURATION_MS;
    }
    return this.remainingFlightMs > 0;
  }

  /** Runs away from the enemy. If a wall is in the way, runs past the enemy instead. Dashes away from the boss. */
  private fleeFrom(enemy: DisplayObject): void {
    const { x } = player();
    if (this.remainingFlightMs === FLIGHT_DURATION_MS) this.flightDirection = x < enemy.x ? -1 : 1;
    else if (x === this.previousX) this.flightDirection *= -1;
    this.previousX = x;
    steer(this.flightDirection > 0 ? 0 : Math.PI);
    if (enemy instanceof DuVuBoss) EventBus.Send(EventNames.MVC_ATK_TUIJIN);
  }

  private fight(enemy: DisplayObject): void {
    const hero = player();
    // An enemy at the player's position is hit in either direction.
    if (Math.abs(enemy.x - hero.x) > enemy.width / 3 && enemy.x > hero.x !== hero.scaleX > 0) {
      steer(enemy.x > hero.x ? 0 : Math.PI);
      if (this.style.decisionIntervalMs > MAX_STEERING_INTERVAL_MS) steer(RELEASED);
      return;
    }
    steer(RELEASED);
    if (Math.random() > this.style.actShare) return;
    if (game().m_gameUI.m_gunBtn.m_pn.selectedIndex === 0) EventBus.Send(EventNames.MVC_ATK_NORMAL);
    else for (const isPressed of [true, false]) EventBus.Send(EventNames.MVC_ATK_SKILL, [isPressed]);
  }

  /** Walks to a position, and around the walls on the way. */
  goTo({ x, y }: PointData): void {
    const hero = player();
    const pathFinder = this.pathFinderFor(game().m_game.m_gameMap.children[0] as Component);
    const waypoint = pathFinder.nextWaypoint(hero, [new Rectangle(x - 60, y - 50, 120, 100)]) ?? { x, y };
    steer(Math.atan2(waypoint.y - hero.y, waypoint.x - hero.x));
  }

  /**
   * Finds paths for the player's feet. The walls are enlarged by the size of the player, so that the whole body fits.
   */
  private pathFinderFor(map: Component): PathFinder {
    if (this.map !== map) {
      const { width, height } = player();
      const walls = layoutOf(map).walls.map(
        (wall) => new Rectangle(wall.x - width / 2, wall.y, wall.width + width, wall.height + height),
      );
      this.pathFinder = new PathFinder(map, walls);
      this.map = map;
    }
    return this.pathFinder;
  }
}

/** Fights until a window ends the run. Buys the recommended upgrades on the way. */
export function fightUntilWindowOpens(style: PlayStyle, maxSeconds: number): void {
  const hero = new Hero(style);
  for (let ms = 0; ms < maxSeconds * 1000; ms += style.decisionIntervalMs) {
    const attributeWindow = WindowMgr.Instance.getOpenWindow(DuVuAttributeWnd);
    if (attributeWindow) tapWhereHandPoints() || attributeWindow.close();
    else if (WindowMgr.Instance.stack.at(-1) instanceof DuVuGameWnd) hero.actOnce();
    else return;
    runFor(style.decisionIntervalMs);
  }
}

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
import { partsOf } from '../../../src/games/duVu/maps.ts';
import type { DuVuPlayer } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';

/** So near a foe is fought, and so near one can strike. */
const [NEAR_PX, MELEE_PX] = [420, 52];
/** With less life than this part he drinks. */
const THIRSTY = 0.4;
/** Who looks up later than that only taps the stick to turn: he would run past his foe, to and fro for ever. */
const RUNS_PAST_MS = 400;
/** How long he runs from a blow. */
const FLIGHT_MS = 500;

export const isOpen = (type: new () => BaseWindow) => WindowMgr.Instance.getOpenWindow(type) !== undefined;
export const game = () => WindowMgr.Instance.getOpenWindow(DuVuGameWnd)!.view;
export const fighter = () => game().m_game.m_gameR.children[0] as DuVuPlayer;
export const foes = () => {
  const { m_gameE } = game().m_game;
  return [...m_gameE.childrenOf(DuVuEnemy), ...m_gameE.childrenOf(DuVuBoss)];
};
export const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** Who fights. */
export interface PlayStyle {
  /** How often he looks at the screen. */
  readonly decisionIntervalMs: number;
  /** How long he sees a blow coming before he steps aside. */
  readonly dodgesAfterMs: number;
  /** How often he strikes when he could. */
  readonly actShare: number;
  /** Whether he runs past whoever does not pay well. */
  readonly hurries: boolean;
}

/** The fighter's head: what he does at each look at the scene. */
export class Hero {
  private map: DisplayObject | undefined;
  private ways!: PathFinder;
  private danger = 0;
  private flees = 0;
  private flight = 1;
  private stood = 0;

  constructor(private readonly style: PlayStyle) {}

  actOnce(): void {
    const hero = fighter();
    const far = ({ x, y }: DisplayObject) => Math.hypot(x - hero.x, y - hero.y);
    const all = foes().sort((a, b) => far(a) - far(b));
    const [foe] = all;
    if (game().m_gameUI.m_SXComp.m_barH.share < THIRSTY) EventBus.Send(EventNames.MVC_USE_HULU);
    if (!foe) steer(RELEASED);
    else if (this.isThreatened(far(foe))) this.flee(foe);
    else {
      const ahead = all.find(
        ({ x, y, width }) => Math.abs(x - hero.x) < width / 2 + 90 && Math.abs(y - hero.y) < 60,
      );
      const isNear = far(foe) < NEAR_PX && !this.style.hurries;
      if (ahead) this.fight(ahead);
      else this.goTo(isNear ? foe : (all.find((one) => one instanceof DuVuBoss) ?? foe));
    }
  }

  /** Somebody has stood before him for so long that a blow must be on its way. */
  private isThreatened(distance: number): boolean {
    const { decisionIntervalMs, dodgesAfterMs } = this.style;
    this.flees -= decisionIntervalMs;
    this.danger = distance <= MELEE_PX && this.flees <= 0 ? this.danger + decisionIntervalMs : 0;
    if (this.danger > dodgesAfterMs) {
      this.danger = 0;
      this.flees = FLIGHT_MS;
    }
    return this.flees > 0;
  }

  /** To the side on which he is, or through the foe where a wall is in the way. From the boss he dashes. */
  private flee(foe: DisplayObject): void {
    const { x } = fighter();
    if (this.flees === FLIGHT_MS) this.flight = x < foe.x ? -1 : 1;
    else if (x === this.stood) this.flight *= -1;
    this.stood = x;
    steer(this.flight > 0 ? 0 : Math.PI);
    if (foe instanceof DuVuBoss) EventBus.Send(EventNames.MVC_ATK_TUIJIN);
  }

  private fight(foe: DisplayObject): void {
    const hero = fighter();
    // Whoever stands beneath the staff is hit on either side.
    if (Math.abs(foe.x - hero.x) > foe.width / 3 && foe.x > hero.x !== hero.scaleX > 0) {
      steer(foe.x > hero.x ? 0 : Math.PI);
      if (this.style.decisionIntervalMs > RUNS_PAST_MS) steer(RELEASED);
      return;
    }
    steer(RELEASED);
    if (Math.random() > this.style.actShare) return;
    if (game().m_gameUI.m_gunBtn.m_pn.selectedIndex === 0) EventBus.Send(EventNames.MVC_ATK_NORMAL);
    else for (const held of [true, false]) EventBus.Send(EventNames.MVC_ATK_SKILL, [held]);
  }

  /** Around the walls. */
  goTo({ x, y }: PointData): void {
    const hero = fighter();
    const ways = this.waysOf(game().m_game.m_gameMap.children[0] as Component);
    const next = ways.nextWaypoint(hero, [new Rectangle(x - 60, y - 50, 120, 100)]) ?? { x, y };
    steer(Math.atan2(next.y - hero.y, next.x - hero.x));
  }

  /** For his feet a wall is larger by all of his body. */
  private waysOf(map: Component): PathFinder {
    if (this.map !== map) {
      const { width, height } = fighter();
      const walls = partsOf(map).walls.map(
        (wall) => new Rectangle(wall.x - width / 2, wall.y, wall.width + width, wall.height + height),
      );
      this.ways = new PathFinder(map, walls);
      this.map = map;
    }
    return this.ways;
  }
}

/** Fights until some window ends the run, and learns on the way what the hand shows. */
export function climb(style: PlayStyle, mostSeconds: number): void {
  const hero = new Hero(style);
  for (let ms = 0; ms < mostSeconds * 1000; ms += style.decisionIntervalMs) {
    const lessons = WindowMgr.Instance.getOpenWindow(DuVuAttributeWnd);
    if (lessons) tapWhereHandPoints() || lessons.close();
    else if (WindowMgr.Instance.stack.at(-1) instanceof DuVuGameWnd) hero.actOnce();
    else return;
    runFor(style.decisionIntervalMs);
  }
}

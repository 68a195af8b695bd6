import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { Point, Script, Tween } from '#engine';
import { Figure } from '#shell/Figure';
import { UIHelper } from '#shell/UIHelper';
import { DivaZaveDirection, HOOK_SPEED } from '../data/constants.ts';
import type { DivaZaveHookRecord } from '../data/DivaZaveHookLevels.ts';
import { DivaZaveHookLevels } from '../data/DivaZaveHookLevels.ts';
import { hookLevel } from '../toolLevels.ts';
import type { HookComp } from '../ui/GameDivaZave.gen.ts';
import type { Rocks } from './Rocks.ts';

/** How far the hook turns per step while the player holds an arrow button. */
const TURN_DEGREES_PER_STEP = 3;
const RADIANS_PER_DEGREE = Math.PI / 180;
/** Scale of the lightning ball's figure. */
const LIGHTNING_BALL_SCALE = 2;
/** A hook that is stuck for this number of steps gets a hint. */
const MIN_STUCK_STEPS_FOR_HINT = 70;
/** Below this y position of the scene, an obstacle is the sea floor. */
const MIN_SEA_FLOOR_Y = 8900;

/**
 * Moves the hook: it sinks, can be steered around rocks, and returns in a straight line. The fish
 * check whether it hits them.
 */
export class HookScript extends Script<HookComp> {
  /** Position of the hook's tip in the scene. */
  readonly tipPosition = new Point();
  private _isRetract = true;
  private direction: DivaZaveDirection = DivaZaveDirection.None;
  /** Extra levels of the hook for this dive. */
  private bonusHookLevels = 0;
  private _hasLightningBall = false;
  private lightningBallFigure: Figure | null = null;
  private stuckSteps = 0;

  constructor(
    private readonly mapId: number,
    private readonly rocks: Rocks,
  ) {
    super();
  }

  /** Whether the hook is not fishing: on board or on its way back. */
  get isRetract(): boolean {
    return this._isRetract;
  }

  /** Whether a lightning ball around the hook hits the fish instead of the tip. */
  get hasLightningBall(): boolean {
    return this._hasLightningBall;
  }

  /**
   * Direction in which a stuck hook has to turn to get free, or `None` if it isn't stuck. The goal is the free
   * angle closest to straight down.
   */
  get escapeDirection(): DivaZaveDirection {
    const isStuck = !this.isRetract && this.stuckSteps >= MIN_STUCK_STEPS_FOR_HINT;
    if (!isStuck) return DivaZaveDirection.None;
    const { rotation } = this.owner;
    // Between -180 and 180 degrees, even if the hook has turned around more than once.
    const currentAngle = Math.atan2(Math.sin(rotation), Math.cos(rotation)) / RADIANS_PER_DEGREE;
    const freeAngle = this.findFreeAngle(currentAngle);
    if (freeAngle === null) return DivaZaveDirection.None;
    // The hook hangs down, so a larger angle is further to the left.
    return freeAngle > currentAngle ? DivaZaveDirection.Left : DivaZaveDirection.Right;
  }

  /**
   * Returns the angle closest to straight down at which no rock is in the way, or null. Of two such angles, returns the
   * one on the side to which the hook already points.
   */
  private findFreeAngle(currentAngle: number): number | null {
    const preferredSide = currentAngle < 0 ? -1 : 1;
    for (let turn = 0; turn <= 180; turn += TURN_DEGREES_PER_STEP) {
      for (const angle of [turn * preferredSide, -turn * preferredSide]) {
        if (!this.isBlockedAt(angle)) return angle;
      }
    }
    return null;
  }

  get record(): DivaZaveHookRecord {
    return DivaZaveHookLevels[hookLevel(this.mapId) + this.bonusHookLevels]!;
  }

  override awake(): void {
    this.hideHook();
    EventBus.On(EventNames.MVC_DIRECTION, this, this.onDirection);
    EventBus.On(EventNames.MVC_FISHING, this, this.onFishing);
    EventBus.On(EventNames.MVC_HOOK_RETRACT, this, this.onHookRetract);
    EventBus.On(EventNames.MVC_FISH_VIDEO_PROPERTY, this, this.onFishVideoProperty);
  }

  override destroy(): void {
    Tween.stop(this.owner);
    Tween.stop(this.owner.m_line);
    this.lightningBallFigure?.dispose();
    this.hideHook();
  }

  /**
   * Turns and sinks by one step. If the hook gets stuck at the sea floor, a message tells the player to steer sideways.
   */
  override update(): void {
    if (this.isRetract) return;
    const { owner } = this;
    this.turnHook();
    this.sinkUnlessBlocked();
    this.tipPosition.copyFrom(owner.m_hookTip.convertPointTo(owner.parent!, { x: 0, y: 0 }));

    const isAtSeaFloor = owner.y > MIN_SEA_FLOOR_Y;
    const hasJustGotStuck = this.stuckSteps === MIN_STUCK_STEPS_FOR_HINT;
    if (isAtSeaFloor && hasJustGotStuck) Tips.showTips('到海底了！往左右两边走！');
  }

  private turnHook(): void {
    const { owner, direction } = this;
    if (direction === DivaZaveDirection.Left) owner.angle += TURN_DEGREES_PER_STEP;
    if (direction === DivaZaveDirection.Right) owner.angle -= TURN_DEGREES_PER_STEP;
  }

  /** A blocked hook stays where it is until the player turns it. */
  private sinkUnlessBlocked(): void {
    const { owner } = this;
    if (this.isBlockedAt(owner.angle)) {
      this.stuckSteps++;
      return;
    }
    const { x, y } = this.nextPositionAt(owner.angle);
    owner.moveTo(x, y);
    this.stuckSteps = 0;
  }

  private isBlockedAt(angle: number): boolean {
    const { x, y } = this.nextPositionAt(angle);
    return this.rocks.isInsideRock(x, y);
  }

  /** Returns the position after one step. The angle is in degrees from straight down. */
  private nextPositionAt(angle: number): PointData {
    const { x, y } = this.owner;
    const radians = angle * RADIANS_PER_DEGREE;
    return { x: x - HOOK_SPEED * Math.sin(radians), y: y + HOOK_SPEED * Math.cos(radians) };
  }

  /** The player has pressed or released an arrow button. */
  private onDirection(direction: DivaZaveDirection): void {
    this.direction = direction;
  }

  /** The player has closed the window that offers boosts for videos. They count for the next dive. */
  private onFishVideoProperty(_bonusRodLevels: number, bonusHookLevels: number, ballCount: number): void {
    this.bonusHookLevels = bonusHookLevels;
    this._hasLightningBall = ballCount > 0;
  }

  /** The player has started a dive. */
  private onFishing(): void {
    const { owner } = this;
    this._isRetract = false;
    this.direction = DivaZaveDirection.None;
    owner.visible = true;
    owner.icon = UIHelper.getItemURL('GameDivaZave', this.record.res);
    if (!this.hasLightningBall) this.removeLightningBall();
    else if (!this.lightningBallFigure) this.addLightningBall();
  }

  private addLightningBall(): void {
    this.lightningBallFigure = new Figure('DivaZave/ball');
    this.lightningBallFigure.scale.set(LIGHTNING_BALL_SCALE);
    this.owner.m_ballPoint.addChild(this.lightningBallFigure);
  }

  private removeLightningBall(): void {
    this.lightningBallFigure?.dispose();
    this.lightningBallFigure = null;
  }

  /** The fishing has ended: pulls the hook to a point of the scene at 1 px per ms. */
  private onHookRetract({ x, y }: Point): void {
    const { owner } = this;
    this._isRetract = true;
    const distance = Utils.GetDistance(owner.x, owner.y, x, y);
    const durationMs = distance;
    owner.rotation = Utils.GetAngle(x, y, owner.x, owner.y) + Math.PI / 2;
    owner.m_line.height = distance;
    Tween.to(owner.m_line, { height: 0 }, durationMs, { ease: 'quadInOut' });
    Tween.to(owner, { x, y }, durationMs, { ease: 'quadInOut', done: () => this.finishRetract() });
  }

  private finishRetract(): void {
    this.hideHook();
    EventBus.Send(EventNames.MVC_HOOK_RETRACT_END);
  }

  private hideHook(): void {
    this.owner.visible = false;
    this.owner.angle = 0;
    this.owner.m_line.height = 0;
  }
}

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
const BALL_SCALE = 2;
/** A hook that is stuck for this number of steps gets a hint. */
const STUCK_HINT_STEPS = 70;
/** Below this y position of the scene, an obstacle is the sea floor. */
const MIN_SEA_FLOOR_Y = 8900;

/**
 * Moves the hook: it sinks, can be steered around rocks, and returns in a straight line. The fish
 * check whether it hits them.
 */
export class HookScript extends Script<HookComp> {
  /** Position of the hook's tip in the scene. */
  readonly tip = new Point();
  private _isRetract = true;
  private direction: DivaZaveDirection = DivaZaveDirection.None;
  /** Extra levels of the hook for this dive. */
  private bonusLevels = 0;
  private _hasBall = false;
  private ball: Figure | null = null;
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
  get hasBall(): boolean {
    return this._hasBall;
  }

  /**
   * Direction in which a stuck hook has to turn to get free, or `None` if it isn't stuck. The goal is the free
   * angle closest to straight down.
   */
  get escapeDirection(): DivaZaveDirection {
    if (this.isRetract || this.stuckSteps < STUCK_HINT_STEPS) return DivaZaveDirection.None;
    const { rotation } = this.owner;
    const angle = Math.atan2(Math.sin(rotation), Math.cos(rotation)) / RADIANS_PER_DEGREE;
    const turnSign = angle < 0 ? -1 : 1;
    for (let turn = 0; turn <= 180; turn += TURN_DEGREES_PER_STEP) {
      const freeAngle = [turn * turnSign, -turn * turnSign].find(
        (candidate) => !this.rocks.contains(...this.nextPositionAt(candidate)),
      );
      if (freeAngle !== undefined)
        return freeAngle > angle ? DivaZaveDirection.Left : DivaZaveDirection.Right;
    }
    return DivaZaveDirection.None;
  }

  get record(): DivaZaveHookRecord {
    return DivaZaveHookLevels[hookLevel(this.mapId) + this.bonusLevels]!;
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
    this.ball?.dispose();
    this.hideHook();
  }

  override update(): void {
    if (this.isRetract) return;
    const { owner, direction } = this;
    if (direction === DivaZaveDirection.Left) owner.angle += TURN_DEGREES_PER_STEP;
    if (direction === DivaZaveDirection.Right) owner.angle -= TURN_DEGREES_PER_STEP;
    const [x, y] = this.nextPositionAt(owner.angle);
    const isFree = !this.rocks.contains(x, y);
    if (isFree) owner.moveTo(x, y);
    this.stuckSteps = isFree ? 0 : this.stuckSteps + 1;
    if (this.stuckSteps === STUCK_HINT_STEPS && owner.y > MIN_SEA_FLOOR_Y)
      Tips.showTips('到海底了！往左右两边走！');
    this.tip.copyFrom(owner.m_hookTip.convertPointTo(owner.parent!, { x: 0, y: 0 }));
  }

  /** Returns the position after one step. The angle is in degrees from straight down. */
  private nextPositionAt(angle: number): [x: number, y: number] {
    const { x, y } = this.owner;
    const radians = angle * RADIANS_PER_DEGREE;
    return [x - HOOK_SPEED * Math.sin(radians), y + HOOK_SPEED * Math.cos(radians)];
  }

  /** The player has pressed or released an arrow button. */
  private onDirection(direction: DivaZaveDirection): void {
    this.direction = direction;
  }

  /**
   * The player has closed the window that offers boosts for videos. For the next dive, `hook` is the number of extra
   * hook levels, and `ball` is 1 if the player has got the lightning ball.
   */
  private onFishVideoProperty(_rod: number, hook: number, ball: number): void {
    this.bonusLevels = hook;
    this._hasBall = ball > 0;
  }

  /** The player has started a dive. */
  private onFishing(): void {
    const { owner } = this;
    this._isRetract = false;
    this.direction = DivaZaveDirection.None;
    owner.visible = true;
    owner.icon = UIHelper.getItemURL('GameDivaZave', this.record.res);
    if (this.hasBall && !this.ball) {
      this.ball = new Figure('DivaZave/ball');
      this.ball.scale.set(BALL_SCALE);
      owner.m_ballPoint.addChild(this.ball);
    } else if (!this.hasBall) {
      this.ball?.dispose();
      this.ball = null;
    }
  }

  /** The fishing has ended: pulls the hook to a point of the scene at 1 px per ms. */
  private onHookRetract({ x, y }: Point): void {
    const { owner } = this;
    this._isRetract = true;
    const distance = Utils.GetDistance(owner.x, owner.y, x, y);
    owner.rotation = Utils.GetAngle(x, y, owner.x, owner.y) + Math.PI / 2;
    owner.m_line.height = distance;
    Tween.to(owner.m_line, { height: 0 }, distance, { ease: 'quadInOut' });
    Tween.to(owner, { x, y }, distance, { ease: 'quadInOut', done: () => this.finishRetract() });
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

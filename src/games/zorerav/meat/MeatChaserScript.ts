import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { clamp, Script, stage } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import { WALK_SPEED } from '../game/ZoreravMoverScript.ts';

export const PERSON_FIGURE = 'ZoreravMeat/person';
/** Each skin has different clothes. */
const SKIN_COUNT = 5;
/** People are so light that they don't slow the player down. */
const PERSON_DENSITY = 0.01;
const [MIN_RUN_DURATION_MS, MAX_RUN_DURATION_MS] = [1000, 3000];
/** A person at a wall is drawn this far away from it, because heads are wider than the physics body. */
const HEAD_DISTANCE_FROM_WALL_PX = 10;
/** A figure moves away from a wall by at most this distance per step. */
const MAX_HEAD_SHIFT_PX_PER_STEP = 3;

/** A person to rescue. They run to and fro until the player grabs them with a long arm. */
export class MeatChaserScript extends Script {
  /** -1 is left, 1 is right, 0 is standing. */
  m_move = 0;
  /** Time until the person turns back, ms. */
  m_moveTime = 0;
  m_body!: Body;
  m_sk!: Figure;
  private lastX = 0;

  override awake(): void {
    const { owner } = this;
    EventBus.On(EventNames.MVC_Get_Ren, this, this.onGetRen);
    this.m_body = owner.addScript(
      new Body({
        type: 'dynamic',
        fixedRotation: true,
        friction: 0,
        gravityScale: 10,
        density: PERSON_DENSITY,
      }),
    );
    this.m_sk = owner.addChild(new Figure(PERSON_FIGURE).moveTo(owner.width / 2, owner.height));
    this.m_sk.skin = Utils.MakeRandomInt(SKIN_COUNT);
    this.m_sk.play('paodong');
    // The person waits until the figure has loaded, then runs to the right.
    this.m_sk.listen('appear', this, () => this.startRunning(1));
  }

  /** Runs in one direction for a while, then turns back. Waits while the person is far from the screen. */
  override update(ms: number): void {
    if (this.m_move === 0) return;
    const { isNearScreen } = this;
    this.m_body.type = isNearScreen ? 'dynamic' : 'static';
    if (!isNearScreen) return;
    this.m_body.velocity.x = WALK_SPEED * this.m_move;
    this.m_sk.scaleX = this.m_move;
    this.keepHeadOutOfWall();
    this.m_moveTime -= ms;
    if (this.m_moveTime <= 0) this.startRunning(-this.m_move);
  }

  /** Moving 60 people at once is too slow on cheap phones, so only those near the screen move. */
  private get isNearScreen(): boolean {
    return Math.abs(this.owner.middleIn(stage).x - stage.width / 2) < stage.width;
  }

  /** A person who has not moved since the last step is at a wall. */
  private keepHeadOutOfWall(): void {
    const { owner, m_sk } = this;
    const isAtWall = Math.abs(owner.x - this.lastX) < 1;
    this.lastX = owner.x;
    const targetX = owner.width / 2 - (isAtWall ? HEAD_DISTANCE_FROM_WALL_PX * this.m_move : 0);
    m_sk.x += clamp(targetX - m_sk.x, -MAX_HEAD_SHIFT_PX_PER_STEP, MAX_HEAD_SHIFT_PX_PER_STEP);
  }

  private startRunning(direction: number): void {
    this.m_move = direction;
    this.m_moveTime = Utils.MakeRandomInt(MIN_RUN_DURATION_MS, MAX_RUN_DURATION_MS);
  }

  /** The player has grabbed a person: this one or another. */
  onGetRen(person: DisplayObject): void {
    if (person === this.owner) this.owner.dispose();
  }
}

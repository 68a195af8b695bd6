import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { clamp, Script, stage } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import { WALK_SPEED } from '../game/ZoreravMoverScript.ts';

export const PERSON_FIGURE = 'ZoreravMeat/person';
/** How many of them there are, each in other clothes. */
const SKIN_COUNT = 5;
/** Light as a feather: nobody who runs into them is held up. */
const PERSON_DENSITY = 0.01;
const [MIN_RUN_MS, MAX_RUN_MS] = [1000, 3000];
/** So far their heads reach over their bodies: at a wall they are drawn back from it, by some px a step. */
const HEAD_OVERHANG_PX = 10;
const HEAD_SPEED = 3;

/** Somebody who runs to and fro until an arm fetches him. */
export class MeatChaserScript extends Script {
  m_move = 0;
  /** Until it turns, in milliseconds. */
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
    this.m_sk.play(1);
    this.m_sk.listen('appear', this, () => this.run(1));
  }

  override update(ms: number): void {
    if (this.m_move === 0) return;
    const { isNearScreen } = this;
    this.m_body.type = isNearScreen ? 'dynamic' : 'static';
    if (!isNearScreen) return;
    this.m_body.velocity.x = WALK_SPEED * this.m_move;
    this.m_sk.scaleX = this.m_move;
    this.keepHeadOutOfWall();
    this.m_moveTime -= ms;
    if (this.m_moveTime <= 0) this.run(-this.m_move);
  }

  /** Sixty who run all the time are too much for a cheap phone: those whom nobody sees stand. */
  private get isNearScreen(): boolean {
    return Math.abs(this.owner.middleIn(stage).x - stage.width / 2) < stage.width;
  }

  /** Whoever gets no further stands at a wall. */
  private keepHeadOutOfWall(): void {
    const { owner, m_sk } = this;
    const isAtWall = Math.abs(owner.x - this.lastX) < 1;
    this.lastX = owner.x;
    const targetX = owner.width / 2 - (isAtWall ? HEAD_OVERHANG_PX * this.m_move : 0);
    m_sk.x += clamp(targetX - m_sk.x, -HEAD_SPEED, HEAD_SPEED);
  }

  private run(direction: number): void {
    this.m_move = direction;
    this.m_moveTime = Utils.MakeRandomInt(MIN_RUN_MS, MAX_RUN_MS);
  }

  onGetRen(person: DisplayObject): void {
    if (person === this.owner) this.owner.dispose();
  }
}

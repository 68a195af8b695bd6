import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { clamp, Script, stage } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import { WALK_SPEED } from '../game/ZoreravMoverScript.ts';

export const PERSON = 'ZoreravMeat/person';
/** How many of them there are, each in other clothes. */
const SKINS = 5;
/** Light as a feather: nobody who runs into them is held up. */
const DENSITY = 0.01;
const [SHORTEST_WAY_MS, LONGEST_WAY_MS] = [1000, 3000];
/** So far their heads reach over their bodies: at a wall they are drawn back from it, by some px a step. */
const HEAD_PX = 10;
const BACK_PX = 3;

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
      new Body({ type: 'dynamic', fixedRotation: true, friction: 0, gravityScale: 10, density: DENSITY }),
    );
    this.m_sk = owner.addChild(new Figure(PERSON).moveTo(owner.width / 2, owner.height));
    this.m_sk.skin = Utils.MakeRandomInt(SKINS);
    this.m_sk.play(1);
    this.m_sk.listen('appear', this, () => this.turn(1));
  }

  override update(ms: number): void {
    if (this.m_move === 0) return;
    const { isNear } = this;
    this.m_body.type = isNear ? 'dynamic' : 'static';
    if (!isNear) return;
    this.m_body.velocity.x = WALK_SPEED * this.m_move;
    this.m_sk.scaleX = this.m_move;
    this.keepHeadOut();
    this.m_moveTime -= ms;
    if (this.m_moveTime <= 0) this.turn(-this.m_move);
  }

  /** Sixty who run all the time are too much for a cheap phone: those whom nobody sees stand. */
  private get isNear(): boolean {
    return Math.abs(this.owner.middleIn(stage).x - stage.width / 2) < stage.width;
  }

  /** Whoever gets no further stands at a wall. */
  private keepHeadOut(): void {
    const { owner, m_sk } = this;
    const isAtWall = Math.abs(owner.x - this.lastX) < 1;
    this.lastX = owner.x;
    const x = owner.width / 2 - (isAtWall ? HEAD_PX * this.m_move : 0);
    m_sk.x += clamp(x - m_sk.x, -BACK_PX, BACK_PX);
  }

  private turn(way: number): void {
    this.m_move = way;
    this.m_moveTime = Utils.MakeRandomInt(SHORTEST_WAY_MS, LONGEST_WAY_MS);
  }

  onGetRen(person: DisplayObject): void {
    if (person === this.owner) this.owner.dispose();
  }
}

import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import { player } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';

export enum ZuriDevoAction {
  Idle = 'daiji',
  Move = 'yidong',
  /** With nothing underfoot: in a jump, or on the rope. */
  Air = 'tengkong',
}

/** Pixels that the rope drags somebody in a step at the most. Who is farther away was put there. */
const MAX_DRAG_PX = 60;

/** One of the two friends: walks, jumps, and says what it has touched. */
export class ZuriDevoPlayer extends Script<player> {
  /** -1 to the left, 1 to the right, 0 stands. */
  direction = 0;
  /** Walking, in metres a second. */
  speed = 8;
  /** Of a jump, in metres a second; up is negative. */
  jumpSpeed = -25;
  /** Whether it may jump: once for each new thing that it touches, a wall or its friend too. */
  isJump = true;
  /** Whether its figure is there. It doesn't walk before. */
  isMove = false;
  /** Whether the door lets it through. */
  isGetKey = false;
  /** Whether it has gone through. */
  isPass = false;
  /** What holds its end of the rope: its own figure, then the door behind which it waits. */
  ropeEnd!: DisplayObject;
  curAction: ZuriDevoAction | null = null;
  body!: Body;
  private m_sk!: Figure;
  /** Where it has come to rest on the ground. */
  private standingX: number | null = null;

  constructor(readonly playerIndex: 1 | 2) {
    super();
  }

  get sprite(): player {
    return this.owner;
  }

  override awake(): void {
    EventBus.On(ZuriDevoEvents.MVC_JUMP, this, this.onJump);
    EventBus.On(ZuriDevoEvents.MVC_LEFT, this, this.onLeft);
    EventBus.On(ZuriDevoEvents.MVC_RIGHT, this, this.onRight);
    this.ropeEnd = this.owner;
    this.body = this.owner.addScript(
      new Body({ type: 'dynamic', fixedRotation: true, friction: 0, gravityScale: 10 }),
    );
    this.m_sk = new Figure(`zuriDevo/${this.playerIndex}`);
    this.m_sk.listen('appear', this, () => {
      this.isMove = true;
    });
    this.owner.m_Templet.addChild(this.m_sk);
    this.playAction(ZuriDevoAction.Idle);
  }

  // ---- What the players press

  onJump(player: number): void {
    if (player !== this.playerIndex || !this.isJump || this.isPass) return;
    this.isJump = false;
    this.body.velocity.y = this.jumpSpeed;
    SoundMgr.instance.playSound(`zuriDevo/jump${player}`);
  }

  onLeft(pressed: boolean, player: number): void {
    if (player === this.playerIndex) this.direction = pressed ? -1 : 0;
  }

  onRight(pressed: boolean, player: number): void {
    if (player === this.playerIndex) this.direction = pressed ? 1 : 0;
  }

  // ---- Moving

  /** Walking starts and stops at once; the figure keeps looking where it went. */
  updateMove(): void {
    if (!this.isMove) return;
    const { direction, body } = this;
    body.velocity.x = this.speed * direction;
    if (direction !== 0) this.m_sk.scaleX = direction;
    if (!body.grounded) this.playAction(ZuriDevoAction.Air);
    else this.playAction(direction === 0 ? ZuriDevoAction.Idle : ZuriDevoAction.Move);
  }

  /** After each step of the world: the rope drags nobody who stands, or short steps would lead nowhere. A friend can push him. */
  override update(): void {
    const { owner, body } = this;
    const isTouchedByPlayer = [...body.touching].some((other) => other instanceof player);
    const shouldStayInPlace = this.direction === 0 && body.grounded && !this.isPass && !isTouchedByPlayer;
    if (!shouldStayInPlace) this.standingX = null;
    else if (this.standingX === null || Math.abs(owner.x - this.standingX) > MAX_DRAG_PX)
      this.standingX = owner.x;
    else owner.x = this.standingX;
  }

  playAction(action: ZuriDevoAction): void {
    if (action === this.curAction) return;
    this.curAction = action;
    this.m_sk.play(action);
  }

  // ---- What it touches

  override contactBegin(other: DisplayObject): void {
    this.isJump = true;
    const { name, x, width } = other;
    if (name.includes('key')) this.pickUpKey(other);
    else if (name.includes('door')) this.tryDoor(other);
    else if (name.includes('revive')) EventBus.Send(ZuriDevoEvents.MVC_REVIVE_POINT, [x + width / 2]);
  }

  /** Nobody touches it again. */
  private pickUpKey(key: DisplayObject): void {
    const body = key.getScript(Body);
    if (body) body.shape = 'none';
    EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);
  }

  private tryDoor(door: DisplayObject): void {
    if (this.isGetKey) this.goThrough(door);
    else EventBus.Send(ZuriDevoEvents.MVC_LOCKED);
  }

  /** Out of sight, but still holding the rope. */
  private goThrough(door: DisplayObject): void {
    this.owner.visible = false;
    this.body.shape = 'none';
    this.body.type = 'static';
    this.isPass = true;
    this.ropeEnd = door;
    EventBus.Send(ZuriDevoEvents.MVC_PASS);
  }
}

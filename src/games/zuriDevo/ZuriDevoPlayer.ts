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
  /** Without ground below the feet: during a jump, or hanging on the rope. */
  Air = 'tengkong',
}

/** Maximum distance that the rope can drag a player in one step. */
const MAX_ROPE_DRAG_PX = 60;

/** One of the two players. Moves, jumps, and reacts to keys, doors and revive points. */
export class ZuriDevoPlayer extends Script<player> {
  /** -1 walks left, 1 walks right, 0 stands. */
  direction = 0;
  /** Walking speed in metres per second. */
  speed = 8;
  /** Vertical speed at the start of a jump, in metres per second. Negative is up. */
  jumpSpeed = -25;
  /** Whether the player can jump. After touching another object (ground, wall or player), they can jump once. */
  isJump = true;
  /** Whether the figure has loaded. The player can't walk earlier. */
  isMove = false;
  /** Whether the players have the key. */
  isGetKey = false;
  /** Whether this player has gone through the door. */
  isPass = false;
  /** The object at this end of the rope: the player, or the door after the player has gone through. */
  ropeEnd!: DisplayObject;
  curAction: ZuriDevoAction | null = null;
  body!: Body;
  private m_sk!: Figure;
  /** Position of a player who stands on the ground, otherwise null. */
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
    this.addFigure();
    this.playAction(ZuriDevoAction.Idle);
  }

  /** The player can move when the figure has appeared. */
  private addFigure(): void {
    this.m_sk = new Figure(`zuriDevo/${this.playerIndex}`);
    this.m_sk.listen('appear', this, () => {
      this.isMove = true;
    });
    this.owner.m_Templet.addChild(this.m_sk);
  }

  // ---- Input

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

  // ---- Movement

  /** Sets the walking speed without acceleration, and plays the matching animation. */
  updateMove(): void {
    const { direction, body, isMove: hasFigureLoaded } = this;
    if (!hasFigureLoaded) return;
    body.velocity.x = this.speed * direction;
    if (direction !== 0) this.m_sk.scaleX = direction;
    const actionOnGround = direction === 0 ? ZuriDevoAction.Idle : ZuriDevoAction.Move;
    this.playAction(body.grounded ? actionOnGround : ZuriDevoAction.Air);
  }

  /**
   * Runs after each physics step. Keeps a standing player in place, because the rope would otherwise pull them back
   * after every short step.
   */
  override update(): void {
    const { owner, standingX } = this;
    if (!this.isStandingStill) {
      this.standingX = null;
      return;
    }
    const wasDraggedByRope = standingX !== null && Math.abs(owner.x - standingX) <= MAX_ROPE_DRAG_PX;
    // After a larger change, the player was moved on purpose, for example by a revive.
    if (wasDraggedByRope) owner.x = standingX;
    else this.standingX = owner.x;
  }

  /** A player who touches the other one is not held in place, so that they can push each other. */
  private get isStandingStill(): boolean {
    const { body } = this;
    const isTouchingPlayer = [...body.touching].some((other) => other instanceof player);
    return this.direction === 0 && body.grounded && !this.isPass && !isTouchingPlayer;
  }

  playAction(action: ZuriDevoAction): void {
    if (action === this.curAction) return;
    this.curAction = action;
    this.m_sk.play(action);
  }

  // ---- Contacts

  override contactBegin(other: DisplayObject): void {
    this.isJump = true;
    const { name, x, width } = other;
    if (name.includes('key')) this.pickUpKey(other);
    else if (name.includes('door')) this.tryDoor(other);
    else if (name.includes('revive')) EventBus.Send(ZuriDevoEvents.MVC_REVIVE_POINT, [x + width / 2]);
  }

  /** The key can only be picked up once. */
  private pickUpKey(key: DisplayObject): void {
    const body = key.getScript(Body);
    if (body) body.shape = 'none';
    EventBus.Send(ZuriDevoEvents.MVC_GET_KEY);
  }

  private tryDoor(door: DisplayObject): void {
    if (this.isGetKey) this.goThrough(door);
    else EventBus.Send(ZuriDevoEvents.MVC_LOCKED);
  }

  /** Hides the player and attaches the rope to the door. */
  private goThrough(door: DisplayObject): void {
    this.owner.visible = false;
    this.body.shape = 'none';
    this.body.type = 'static';
    this.isPass = true;
    this.ropeEnd = door;
    EventBus.Send(ZuriDevoEvents.MVC_PASS);
  }
}

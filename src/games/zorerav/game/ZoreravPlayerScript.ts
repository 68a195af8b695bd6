import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Body } from '#physics';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { Figure } from '#shell/Figure';
import type { Component } from '#toolkit';
import type { Acts, Twin } from '../Twin.ts';
import { isHazard } from './markers.ts';
import { JUMP_SPEED, Tumble } from './Tumble.ts';

/** In metres a second. */
const MOVE_SPEED = 13;
const AD_PAUSE_MS = 30_000;
/** How far above a checkpoint he comes back. */
const ABOVE_SAVE = 100;

/** Runs and jumps, is thrown back by what burns or walks, and tells what else it has touched. */
export class ZoreravPlayerScript extends Script<Component> {
  /** Where keys and buttons want it to go, also while it cannot. */
  private wanted: -1 | 0 | 1 = 0;
  /** -1 runs to the left, 1 to the right, 0 stands. */
  m_move: -1 | 0 | 1 = 0;
  /** Once for each new thing that it touches. */
  canJump = true;
  tumble!: Tumble;
  private adShownAt = 0;
  private act: keyof Acts | null = null;
  /** The checkpoint that it has touched last, and the one that it has bought. */
  private m_touchSave: DisplayObject | null = null;
  private m_savePoint: DisplayObject | null = null;
  private m_body!: Body;
  private m_sk!: Figure;

  constructor(protected readonly twin: Twin) {
    super();
  }

  override awake(): void {
    const { owner, twin } = this;
    EventBus.On(twin.jumpEvent, this, this.onJump);
    EventBus.On(EventNames.MVC_LEFT, this, this.onLeft);
    EventBus.On(EventNames.MVC_RIGHT, this, this.onRight);
    EventBus.On(EventNames.MVC_Save_Success, this, this.onSaveSuccess);
    EventBus.On(EventNames.MVC_Go_Save, this, this.onGoSave);
    const traits = { type: 'dynamic', fixedRotation: true, friction: 0, gravityScale: 10 } as const;
    this.m_body = owner.addScript(new Body(traits));
    this.m_sk = owner.addChild(new Figure(twin.figures.body).moveTo(owner.width / 2, owner.height));
    this.m_sk.scale.set(twin.bodyScale);
    this.tumble = owner.addScript(new Tumble(this.m_body, twin));
    this.playAct('Idle');
  }

  // ---- What the player presses

  /** Unlike the button, the key cannot save whoever is thrown, nor cut a jump short. */
  onJumpKey(): void {
    if (!this.tumble.isDown) this.onJump(true);
  }

  private onLeft(pressed: boolean): void {
    this.go(pressed ? -1 : 0);
  }

  private onRight(pressed: boolean): void {
    this.go(pressed ? 1 : 0);
  }

  /** Whoever is thrown or dizzy can only let go; what is held then counts when he stands up. */
  private go(way: -1 | 0 | 1): void {
    this.wanted = way;
    if (way === 0 || !this.tumble.isDown) this.m_move = way;
  }

  /** Goes as high as the button is held for. */
  private onJump(pressed: boolean): void {
    const { velocity } = this.m_body;
    if (!pressed) velocity.y = Math.max(velocity.y, 0);
    else if (this.canJump) {
      this.playAct('Jump');
      SoundMgr.instance.playSound(this.twin.sounds.jump);
      velocity.y = -JUMP_SPEED;
      this.canJump = false;
    }
  }

  // ---- Moving

  override update(ms: number): void {
    const { m_body, tumble, owner } = this;
    // Under a low roof a jump never parts from the ground, and touches nothing new.
    if (m_body.grounded && m_body.velocity.y >= 0) this.canJump = true;
    if (tumble.isDown && tumble.recover(ms)) this.standUp();
    const { m_move } = this;
    if (!tumble.isDown) {
      m_body.velocity.x = MOVE_SPEED * m_move;
      this.playAct(m_move === 0 ? 'Idle' : 'Move');
    }
    if (m_move !== 0) this.m_sk.scaleX = m_move * this.twin.bodyScale;
    EventBus.Send(EventNames.MVC_Player_Position, [owner.x, owner.y]);
  }

  private playAct(act: keyof Acts): void {
    const { acts } = this.twin;
    if (act === 'Fall') {
      this.act = act;
      this.m_sk.play(acts.FallDown1, false);
    } else if (act !== this.act && this.canJump) {
      this.act = act;
      this.m_sk.play(acts[act], act !== 'Jump');
    }
  }

  // ---- What it touches

  override contactBegin(other: DisplayObject): void {
    const { name } = other;
    this.canJump = true;
    if (isHazard(name)) this.beThrown();
    else if (name.includes('boss')) {
      SoundMgr.instance.playSound(this.twin.sounds.boss);
      EventBus.Send(EventNames.MVC_Show_Result, [false]);
    } else if (name.includes('end')) EventBus.Send(EventNames.MVC_Show_Result, [true]);
    else if (name.includes('save')) this.touchSave(other);
    else if (this.tumble.isDown) {
      this.m_sk.play(this.twin.acts.Fall, false);
      this.tumble.land();
    }
  }

  private beThrown(): void {
    SoundMgr.instance.playSound(this.twin.sounds.hit);
    this.playAct('Fall');
    this.tumble.begin();
  }

  private standUp(): void {
    this.tumble.end();
    this.m_move = this.wanted;
    this.showAd();
  }

  private showAd(): void {
    const now = DateUtil.getCrtTime();
    if (now - this.adShownAt < AD_PAUSE_MS) return;
    this.adShownAt = now;
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  // ---- Checkpoints

  private touchSave(point: DisplayObject): void {
    if (point === this.m_savePoint || this.tumble.isDown) return;
    this.m_touchSave = point;
    EventBus.Send(EventNames.MVC_Save_Window);
  }

  private onSaveSuccess(): void {
    this.m_savePoint = this.m_touchSave;
  }

  private onGoSave(): void {
    const { m_savePoint, m_body } = this;
    if (!m_savePoint) return;
    this.standUp();
    m_body.velocity.x = 0;
    m_body.velocity.y = 0;
    this.playAct('Idle');
    this.owner.moveTo(m_savePoint.x, m_savePoint.y - ABOVE_SAVE);
  }
}

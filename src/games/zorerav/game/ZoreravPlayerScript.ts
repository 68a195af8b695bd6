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
import type { AnimationNames, PlatformerConfig } from '../PlatformerConfig.ts';
import { JUMP_SPEED, KnockBack } from './KnockBack.ts';
import { isHazard } from './markers.ts';

/** In m/s. */
const MOVE_SPEED = 13;
/** An ad is shown after a knockback, but not more often than this. */
const MIN_AD_INTERVAL_MS = 30_000;
/** The player returns this far above the checkpoint and falls down to it. */
const CHECKPOINT_DROP_HEIGHT_PX = 100;

/**
 * The player's character: runs, jumps, is knocked back by hazards, and reports contacts with the goal, hunters and
 * checkpoints.
 */
export class ZoreravPlayerScript extends Script<Component> {
  /** The direction that the player holds, even during a knockback. */
  private heldDirection: -1 | 0 | 1 = 0;
  /** -1 is left, 1 is right, 0 is standing. */
  m_move: -1 | 0 | 1 = 0;
  /** False after a jump, until the player touches the ground or another object. */
  canJump = true;
  knockBack!: KnockBack;
  private lastAdTime = 0;
  private animation: keyof AnimationNames | null = null;
  /** The last checkpoint that the player has touched, which may not be bought yet. */
  private m_touchSave: DisplayObject | null = null;
  /** The last checkpoint that the player has bought. */
  private m_savePoint: DisplayObject | null = null;
  private m_body!: Body;
  private m_sk!: Figure;

  constructor(protected readonly config: PlatformerConfig) {
    super();
  }

  override awake(): void {
    const { owner, config } = this;
    this.listenToEvents();
    const bodyOptions = { type: 'dynamic', fixedRotation: true, friction: 0, gravityScale: 10 } as const;
    this.m_body = owner.addScript(new Body(bodyOptions));
    this.m_sk = owner.addChild(new Figure(config.figures.body).moveTo(owner.width / 2, owner.height));
    this.m_sk.scale.set(config.playerFigureScale);
    this.knockBack = owner.addScript(new KnockBack(this.m_body, config));
    this.playAct('Idle');
  }

  private listenToEvents(): void {
    EventBus.On(this.config.jumpEvent, this, this.onJump);
    EventBus.On(EventNames.MVC_LEFT, this, this.onLeft);
    EventBus.On(EventNames.MVC_RIGHT, this, this.onRight);
    EventBus.On(EventNames.MVC_Save_Success, this, this.onSaveSuccess);
    EventBus.On(EventNames.MVC_Go_Save, this, this.onGoSave);
  }

  // ---- Keys and buttons

  /** Unlike the button, the key does nothing during a knockback, and releasing it doesn't end the jump. */
  onJumpKey(): void {
    if (!this.knockBack.isActive) this.onJump(true);
  }

  private onLeft(pressed: boolean): void {
    this.setDirection(pressed ? -1 : 0);
  }

  private onRight(pressed: boolean): void {
    this.setDirection(pressed ? 1 : 0);
  }

  /**
   * During a knockback, pressing an arrow has no effect until the player stands up again. Releasing an arrow works at
   * once.
   */
  private setDirection(direction: -1 | 0 | 1): void {
    this.heldDirection = direction;
    if (direction === 0 || !this.knockBack.isActive) this.m_move = direction;
  }

  /** The longer the button is held, the higher the jump. */
  private onJump(pressed: boolean): void {
    if (!pressed) this.stopRising();
    else if (this.canJump) this.jump();
  }

  private stopRising(): void {
    const { velocity } = this.m_body;
    velocity.y = Math.max(velocity.y, 0);
  }

  private jump(): void {
    // First, because animations don't change in the air.
    this.playAct('Jump');
    SoundMgr.instance.playSound(this.config.sounds.jump);
    this.m_body.velocity.y = -JUMP_SPEED;
    this.canJump = false;
  }

  // ---- Movement

  override update(ms: number): void {
    this.allowNextJumpOnGround();
    this.standUpAfterKnockBack(ms);
    if (!this.knockBack.isActive) this.runOrStand();
    if (this.m_move !== 0) this.m_sk.scaleX = this.m_move * this.config.playerFigureScale;
    EventBus.Send(EventNames.MVC_Player_Position, [this.owner.x, this.owner.y]);
  }

  /** Ends a knockback as soon as the player has recovered. */
  private standUpAfterKnockBack(ms: number): void {
    if (!this.knockBack.isActive) return;
    const hasRecovered = this.knockBack.updateRecovery(ms);
    if (hasRecovered) this.standUp();
  }

  /**
   * Usually, touching the ground after a jump allows the next one (`contactBegin`). But under a low roof, the player
   * may not leave the ground at all, and so doesn't touch it again.
   */
  private allowNextJumpOnGround(): void {
    if (this.m_body.grounded && this.m_body.velocity.y >= 0) this.canJump = true;
  }

  private runOrStand(): void {
    this.m_body.velocity.x = MOVE_SPEED * this.m_move;
    this.playAct(this.m_move === 0 ? 'Idle' : 'Move');
  }

  /** Starts an animation, unless it is already playing or the player is in the air. */
  private playAct(animation: 'Idle' | 'Move' | 'Jump'): void {
    if (animation === this.animation || !this.canJump) return;
    this.animation = animation;
    this.m_sk.play(this.config.animations[animation], animation !== 'Jump');
  }

  // ---- Contacts

  /**
   * The player has touched an object. Its name says what it is, for example "boss" for a hunter; `markers.ts` lists the
   * words.
   */
  override contactBegin(other: DisplayObject): void {
    const { name } = other;
    // After touching anything, even a wall, the player can jump again.
    this.canJump = true;
    if (isHazard(name)) this.startKnockBack();
    else if (name.includes('boss')) this.loseToHunter();
    else if (name.includes('end')) EventBus.Send(EventNames.MVC_Show_Result, [true]);
    else if (name.includes('save')) this.offerCheckpoint(other);
    else if (this.knockBack.isActive) this.landAfterKnockBack();
  }

  private loseToHunter(): void {
    SoundMgr.instance.playSound(this.config.sounds.boss);
    EventBus.Send(EventNames.MVC_Show_Result, [false]);
  }

  private landAfterKnockBack(): void {
    this.m_sk.play(this.config.animations.Fall, false);
    this.knockBack.stopAfterimages();
  }

  private startKnockBack(): void {
    SoundMgr.instance.playSound(this.config.sounds.hit);
    this.animation = 'FallDown1';
    this.m_sk.play(this.config.animations.FallDown1, false);
    this.knockBack.start();
  }

  private standUp(): void {
    this.knockBack.end();
    this.m_move = this.heldDirection;
    this.showAdSometimes();
  }

  private showAdSometimes(): void {
    const now = DateUtil.getCrtTime();
    if (now - this.lastAdTime < MIN_AD_INTERVAL_MS) return;
    this.lastAdTime = now;
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  // ---- Checkpoints

  private offerCheckpoint(checkpoint: DisplayObject): void {
    if (checkpoint === this.m_savePoint || this.knockBack.isActive) return;
    this.m_touchSave = checkpoint;
    EventBus.Send(EventNames.MVC_Save_Window);
  }

  /** The player has bought the checkpoint that they have touched. */
  private onSaveSuccess(): void {
    this.m_savePoint = this.m_touchSave;
  }

  /** Moves the player back to the checkpoint. */
  private onGoSave(): void {
    const { m_savePoint, m_body } = this;
    if (!m_savePoint) return;
    this.standUp();
    m_body.velocity.x = 0;
    m_body.velocity.y = 0;
    this.playAct('Idle');
    this.owner.moveTo(m_savePoint.x, m_savePoint.y - CHECKPOINT_DROP_HEIGHT_PX);
  }
}

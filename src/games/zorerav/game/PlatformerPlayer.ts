import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { Body } from '#physics';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { Figure } from '#shell/Figure';
import type { Component } from '#toolkit';
import type { Acts, Twin } from '../Twin.ts';
import { BlowShow } from './BlowShow.ts';
import { isHazard } from './markers.ts';

// Speeds are metres a second.
const JUMP_SPEED = 25;
const MOVE_SPEED = 13;
/** Always to the left, whatever the side of the thing that throws. */
const BOUNCE_SPEED = -20;
/** First it goes up, so much later back. */
const BOUNCE_AFTER_MS = 35;
/** A runner has no friction, or walls would hold him; whoever was thrown slides to a halt. */
const SLIDING_FRICTION = 0.2;
/** Slower than this is at rest. */
const REST_SPEED = 0.05;

/** How long whoever was thrown sees stars, from when he lies still. */
const VERTIGO_TIME = 1000;
/** In place of a time: he flies or slides. */
const THROWN = -100;
const AD_PAUSE_MS = 30_000;
/** So high, in pixels, goes even the shortest jump: it carries over three fires in a row, and up every step. */
const LOWEST_JUMP = 130;
/** How far above a checkpoint he comes back. */
const ABOVE_SAVE = 100;

/** Runs and jumps, is thrown back by what burns or walks, and tells what else it has touched. */
export class PlatformerPlayer extends Script<Component> {
  /** Where keys and buttons want it to go, also while it cannot. */
  private wanted: -1 | 0 | 1 = 0;
  /** -1 runs to the left, 1 to the right, 0 stands. */
  m_move: -1 | 0 | 1 = 0;
  /** Whether it may jump: once for each new thing that it touches. */
  m_isTirgger = true;
  /** Whether it flies, slides or is dizzy after a blow. */
  m_beFire = false;
  m_vertigoTime = 0;
  m_showAdTime = 0;
  m_actNow: keyof Acts | null = null;
  /** The checkpoint that it has touched last, and the one that it has bought. */
  m_touchSave: DisplayObject | null = null;
  m_savePoint: DisplayObject | null = null;
  m_body!: Body;
  m_sk!: Figure;
  private blow!: BlowShow;
  /** The height at which the jump began, and whether the button was let go since. */
  private jumpedAt = 0;
  private isLetGo = false;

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
    this.blow = owner.addScript(new BlowShow(twin));
    this.playAct('Idle');
  }

  // ---- What the player presses

  /** Unlike the button, the key cannot save whoever is thrown, nor cut a jump short. */
  onJumpKey(): void {
    if (!this.m_beFire) this.onJump(true);
  }

  onLeft(pressed: boolean): void {
    this.go(pressed ? -1 : 0);
  }

  onRight(pressed: boolean): void {
    this.go(pressed ? 1 : 0);
  }

  /** Whoever is thrown or dizzy can only let go; what is held then counts when he stands up. */
  private go(way: -1 | 0 | 1): void {
    this.wanted = way;
    if (way === 0 || !this.m_beFire) this.m_move = way;
  }

  /** Held for the whole jump, let go for a lower one. */
  onJump(pressed: boolean): void {
    if (!pressed) {
      this.isLetGo = this.m_body.velocity.y < 0;
      this.endRise();
    } else if (this.m_isTirgger) {
      this.playAct('Jump');
      SoundMgr.instance.playSound(this.twin.sounds.jump);
      this.m_body.velocity.y = -JUMP_SPEED;
      this.m_isTirgger = false;
      this.isLetGo = false;
      this.jumpedAt = this.owner.y;
    }
  }

  /** Thumbs that only tap get over everything, too. */
  private endRise(): void {
    const { velocity } = this.m_body;
    if (velocity.y >= 0) this.isLetGo = false;
    if (!this.isLetGo || this.jumpedAt - this.owner.y < LOWEST_JUMP) return;
    this.isLetGo = false;
    velocity.y = 0;
  }

  // ---- Moving

  override update(ms: number): void {
    const { m_body, m_move, owner } = this;
    this.endRise();
    // Under a low roof a jump never parts from the ground, and touches nothing new.
    if (m_body.grounded && m_body.velocity.y >= 0) this.m_isTirgger = true;
    if (this.m_beFire) this.recover(ms);
    if (!this.m_beFire) {
      m_body.velocity.x = MOVE_SPEED * m_move;
      this.playAct(m_move === 0 ? 'Idle' : 'Move');
    }
    if (m_move !== 0) this.m_sk.scaleX = m_move * this.twin.bodyScale;
    EventBus.Send(EventNames.MVC_Player_Position, [owner.x, owner.y]);
  }

  playAct(action: keyof Acts): void {
    const { acts } = this.twin;
    if (action === 'Fall') {
      this.m_actNow = action;
      this.m_sk.play(acts.FallDown1, false);
    } else if (action !== this.m_actNow && this.m_isTirgger) {
      this.m_actNow = action;
      this.m_sk.play(acts[action], action !== 'Jump');
    }
  }

  // ---- What it touches

  override contactBegin(other: DisplayObject): void {
    const { name } = other;
    this.m_isTirgger = true;
    if (isHazard(name)) this.beThrown();
    else if (name.includes('boss')) {
      SoundMgr.instance.playSound(this.twin.sounds.boss);
      EventBus.Send(EventNames.MVC_Show_Result, [false]);
    } else if (name.includes('end')) EventBus.Send(EventNames.MVC_Show_Result, [true]);
    else if (name.includes('save')) this.touchSave(other);
    else if (this.m_beFire) {
      this.m_sk.play(this.twin.acts.Fall, false);
      this.blow.land();
    }
  }

  private touchSave(point: DisplayObject): void {
    if (point === this.m_savePoint || this.m_beFire) return;
    this.m_touchSave = point;
    EventBus.Send(EventNames.MVC_Save_Window);
  }

  onSaveSuccess(): void {
    this.m_savePoint = this.m_touchSave;
  }

  onGoSave(): void {
    const { m_savePoint, m_body } = this;
    if (!m_savePoint) return;
    gameClock.clear(this, this.flyBack);
    this.standUp();
    m_body.velocity.x = 0;
    m_body.velocity.y = 0;
    this.playAct('Idle');
    this.owner.moveTo(m_savePoint.x, m_savePoint.y - ABOVE_SAVE);
  }

  // ---- After a blow

  private beThrown(): void {
    const { velocity } = this.m_body;
    this.isLetGo = false;
    SoundMgr.instance.playSound(this.twin.sounds.hit);
    this.playAct('Fall');
    this.m_beFire = true;
    velocity.x = 0;
    velocity.y = -JUMP_SPEED;
    gameClock.once(BOUNCE_AFTER_MS, this, this.flyBack);
    this.m_vertigoTime = THROWN;
    this.m_body.friction = SLIDING_FRICTION;
    this.blow.begin();
  }

  private flyBack(): void {
    this.m_body.velocity.x = BOUNCE_SPEED;
  }

  /** Its dizziness passes only while it lies still. */
  private recover(ms: number): void {
    const { x, y } = this.m_body.velocity;
    if (Math.hypot(x, y) > REST_SPEED || !this.m_body.grounded) return;
    if (this.m_vertigoTime === THROWN) this.m_vertigoTime = VERTIGO_TIME;
    else {
      this.m_vertigoTime -= ms;
      if (this.m_vertigoTime <= 0) this.standUp();
    }
  }

  private standUp(): void {
    this.m_vertigoTime = 0;
    this.m_beFire = false;
    this.m_move = this.wanted;
    this.m_body.friction = 0;
    this.blow.end();
    this.showAd();
  }

  private showAd(): void {
    const now = DateUtil.getCrtTime();
    if (now - this.m_showAdTime < AD_PAUSE_MS) return;
    this.m_showAdTime = now;
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }
}

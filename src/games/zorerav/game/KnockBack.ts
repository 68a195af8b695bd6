import { gameClock, Script } from '#engine';
import type { Body } from '#physics';
import type { Component } from '#toolkit';
import type { PlatformerConfig } from '../PlatformerConfig.ts';
import { KnockBackEffects } from './KnockBackEffects.ts';

/** In metres a second; also of whoever jumps by himself. */
export const JUMP_SPEED = 25;
/** In metres a second; always to the left, whatever the side of the thing that throws. */
const BOUNCE_SPEED = -20;
/** First he goes up, so much later back. */
const BOUNCE_DELAY_MS = 35;
/** A runner has no friction, or walls would hold him; whoever was thrown slides to a halt. */
const SLIDING_FRICTION = 0.2;
/** Slower than this is at rest, in metres a second. */
const MAX_REST_SPEED = 0.05;
/** So long he sees stars, from when he lies still. */
const VERTIGO_TIME = 1000;

/** What a fire or a walker does to a runner: he flies back, slides to a halt, and is dizzy until he can stand up. */
export class KnockBack extends Script<Component> {
  /** As long as he is down: what is left of his dizziness, and before he lies still all of it. */
  private remainingMs = 0;
  private effects!: KnockBackEffects;

  constructor(
    private readonly body: Body,
    private readonly config: PlatformerConfig,
  ) {
    super();
  }

  override awake(): void {
    this.effects = this.owner.addScript(new KnockBackEffects(this.config));
  }

  get isActive(): boolean {
    return this.remainingMs > 0;
  }

  start(): void {
    const { velocity } = this.body;
    velocity.x = 0;
    velocity.y = -JUMP_SPEED;
    gameClock.once(BOUNCE_DELAY_MS, this, this.bounceBack);
    this.body.friction = SLIDING_FRICTION;
    this.remainingMs = VERTIGO_TIME;
    this.effects.start();
  }

  private bounceBack(): void {
    this.body.velocity.x = BOUNCE_SPEED;
  }

  /** He has met the ground, and flies no longer. */
  land(): void {
    this.effects.stopAfterimages();
  }

  /** His dizziness passes only while he lies still. Tells whether it has. */
  recover(ms: number): boolean {
    const { velocity, grounded } = this.body;
    if (grounded && Math.hypot(velocity.x, velocity.y) <= MAX_REST_SPEED) this.remainingMs -= ms;
    return !this.isActive;
  }

  end(): void {
    gameClock.clear(this, this.bounceBack);
    this.remainingMs = 0;
    this.body.friction = 0;
    this.effects.stop();
  }
}

import { gameClock, Script } from '#engine';
import type { Body } from '#physics';
import type { Component } from '#toolkit';
import type { PlatformerConfig } from '../PlatformerConfig.ts';
import { KnockBackEffects } from './KnockBackEffects.ts';

/** In m/s. The player also jumps at this speed. */
export const JUMP_SPEED = 25;
/** In m/s. The player always flies to the left, on whichever side the hazard is. */
const BOUNCE_SPEED = -20;
/** The player first flies up, and after this time also back. */
const BOUNCE_DELAY_MS = 35;
/** Stops a player who slides along the ground. Usually the player has no friction, so as not to stick to walls. */
const KNOCK_BACK_FRICTION = 0.2;
/** In m/s. A slower player counts as lying still. */
const MAX_SPEED_LYING_STILL = 0.05;
/** Duration of the dizziness in ms, from the moment when the player lies still. */
const VERTIGO_TIME = 1000;

/**
 * Knocks the player back after touching a fire or a walker: the player flies back, slides to a halt, and is dizzy for a
 * while.
 */
export class KnockBack extends Script<Component> {
  /** Remaining dizziness. It starts to count down when the player lies still, and is 0 outside a knockback. */
  private remainingDizzyMs = 0;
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
    return this.remainingDizzyMs > 0;
  }

  /** Starts a knockback: throws the player up, a moment later also back, and makes them dizzy. */
  start(): void {
    const { velocity } = this.body;
    velocity.x = 0;
    velocity.y = -JUMP_SPEED;
    gameClock.once(BOUNCE_DELAY_MS, this, this.bounceBack);
    this.body.friction = KNOCK_BACK_FRICTION;
    this.remainingDizzyMs = VERTIGO_TIME;
    this.effects.start();
  }

  private bounceBack(): void {
    this.body.velocity.x = BOUNCE_SPEED;
  }

  /** The player has hit the ground, so the afterimages stop. */
  stopAfterimages(): void {
    this.effects.stopAfterimages();
  }

  /** Call this in every step. Returns whether the player has recovered. */
  updateRecovery(ms: number): boolean {
    const { velocity, grounded } = this.body;
    const isLyingStill = grounded && Math.hypot(velocity.x, velocity.y) <= MAX_SPEED_LYING_STILL;
    if (isLyingStill) this.remainingDizzyMs -= ms;
    return !this.isActive;
  }

  end(): void {
    gameClock.clear(this, this.bounceBack);
    this.remainingDizzyMs = 0;
    this.body.friction = 0;
    this.effects.stop();
  }
}

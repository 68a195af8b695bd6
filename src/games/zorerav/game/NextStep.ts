import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { isHazard, isObstacle } from './markers.ts';

/** Whoever gets no further for so long is shown what to press. */
const PATIENCE_MS = 2500;
/** Shorter than this an arrow is only tapped. So often in a row says that nobody knows it can be held. */
const TAP_MS = 350;
const MOST_TAPS = 4;
/** So near, in pixels, something is in the way. */
const NEAR = 220;

/** Watches somebody run, and knows what he should press when he gets no further. */
export class NextStep extends Script<Component> {
  private standsFor = 0;
  private lastX = 0;
  private isHeld = false;
  private heldFor = 0;
  private taps = 0;

  override awake(): void {
    for (const way of [EventNames.MVC_LEFT, EventNames.MVC_RIGHT]) EventBus.On(way, this, this.onArrow);
  }

  /** Hears of a held arrow in every step. */
  private onArrow(pressed: boolean): void {
    if (this.isHeld && !pressed && this.heldFor < TAP_MS) this.taps++;
    if (pressed && !this.isHeld) this.heldFor = 0;
    this.isHeld = pressed;
  }

  override update(ms: number): void {
    if (this.isHeld) this.heldFor += ms;
    if (this.heldFor >= TAP_MS) this.taps = 0;
    const { x } = this.owner;
    this.standsFor = Math.abs(x - this.lastX) < 1 ? this.standsFor + ms : 0;
    this.lastX = x;
  }

  get button(): 'run' | 'jump' | null {
    if (this.taps >= MOST_TAPS) return 'run';
    if (this.standsFor < PATIENCE_MS) return null;
    return this.owner.parent?.children.some((thing) => this.isInTheWay(thing)) ? 'jump' : 'run';
  }

  private isInTheWay({ name, x, y, height }: DisplayObject): boolean {
    const { owner } = this;
    const gap = x - owner.x - owner.width;
    // What he stands on only touches his soles, and what burns in a pit lies below them.
    const isBeside = (isHazard(name) || y < owner.y + owner.height - 3) && y + height > owner.y;
    return isObstacle(name) && isBeside && gap > -3 && gap < NEAR;
  }
}

import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { isObstacle } from './markers.ts';

/** Whoever gets no further for so long is shown what to press. */
const PATIENCE_MS = 2500;
/** So near, in pixels, something is in the way. */
const NEAR = 220;

/** Watches somebody run, and knows what he should press when he gets no further. */
export class Advisor extends Script<Component> {
  private standsFor = 0;
  private lastX = 0;

  override update(ms: number): void {
    const { x } = this.owner;
    this.standsFor = Math.abs(x - this.lastX) < 1 ? this.standsFor + ms : 0;
    this.lastX = x;
  }

  get advice(): 'run' | 'jump' | null {
    if (this.standsFor < PATIENCE_MS) return null;
    return this.owner.parent?.children.some((thing) => this.isInTheWay(thing)) ? 'jump' : 'run';
  }

  private isInTheWay({ name, x, y, height }: DisplayObject): boolean {
    const { owner } = this;
    const gap = x - owner.x - owner.width;
    // What he stands on only touches his soles.
    const isBeside = y < owner.y + owner.height - 3 && y + height > owner.y;
    return isObstacle(name) && isBeside && gap > -3 && gap < NEAR;
  }
}

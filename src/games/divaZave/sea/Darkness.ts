import type { DisplayObject } from '#engine';
import { Script } from '#engine';

/** It begins to get dark here, and is as dark as it gets there, px of the scene. */
const [DUSK, NIGHT] = [2200, 7600];
const DARKEST = 0.92;

/** The deeper the hook is, the less can be seen beyond its own light. */
export class Darkness extends Script {
  constructor(private readonly hook: DisplayObject) {
    super();
  }

  override update(): void {
    const { owner, hook } = this;
    const depth = hook.visible ? (hook.y - DUSK) / (NIGHT - DUSK) : 0;
    owner.alpha = DARKEST * Math.min(Math.max(depth, 0), 1);
    owner.position.copyFrom(hook);
  }
}

import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { Shape } from '#toolkit';

/** It begins to get dark here, and is as dark as it gets there, px of the scene. */
const [DUSK, NIGHT] = [2200, 7600];
const DARKEST = 0.9;
const COLOR = 0x050b1c;

/** Around the hook there is light; from there on it fades in rings, px. */
const LIGHT = 210;
const RING = 18;
const RINGS = 34;
/** Beyond the farther corners of the widest screen when the hook is at its edge. */
const FARTHEST = 1800;

/** The deeper the hook is, the less can be seen beyond its own light. */
export class Darkness extends Script<Shape> {
  constructor(private readonly hook: DisplayObject) {
    super();
  }

  override awake(): void {
    const { pen } = this.owner;
    for (let ring = 0; ring < RINGS; ring++) {
      pen
        .circle(0, 0, LIGHT + (ring + 0.5) * RING)
        .stroke({ width: RING, color: COLOR, alpha: ring / RINGS });
    }
    const end = LIGHT + RINGS * RING;
    pen.circle(0, 0, (end + FARTHEST) / 2).stroke({ width: FARTHEST - end, color: COLOR });
  }

  override update(): void {
    const { owner, hook } = this;
    const depth = hook.visible ? (hook.y - DUSK) / (NIGHT - DUSK) : 0;
    owner.alpha = DARKEST * clamp(depth, 0, 1);
    owner.position.copyFrom(hook);
  }
}

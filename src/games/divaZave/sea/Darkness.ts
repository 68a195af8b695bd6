import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { Shape } from '#toolkit';

/** The water gets darker between these y positions of the scene. */
const [DARKENING_START_Y, FULL_DARKNESS_Y] = [2200, 7600];
const MAX_DARKNESS_OPACITY = 0.9;
const DARKNESS_COLOR = 0x050b1c;

/** Radius of the light around the hook, px. */
const HOOK_LIGHT_RADIUS_PX = 210;
/** Around the light, the darkness increases from ring to ring. Width of a ring in px. */
const DARKNESS_RING_WIDTH_PX = 18;
const DARKNESS_RING_COUNT = 34;
/** Radius of the whole darkness, px. It covers the corners of the widest screen, even if the hook is at its edge. */
const DARKNESS_RADIUS_PX = 1800;

/** Darkens the water beyond the hook's light. The effect grows with the depth. */
export class Darkness extends Script<Shape> {
  constructor(private readonly hook: DisplayObject) {
    super();
  }

  /** Draws rings that get darker from the light outwards, and a very wide one that covers the rest of the screen. */
  override awake(): void {
    let innerRadius = HOOK_LIGHT_RADIUS_PX;
    for (let ring = 0; ring < DARKNESS_RING_COUNT; ring++) {
      this.drawRing(innerRadius, DARKNESS_RING_WIDTH_PX, ring / DARKNESS_RING_COUNT);
      innerRadius += DARKNESS_RING_WIDTH_PX;
    }
    this.drawRing(innerRadius, DARKNESS_RADIUS_PX - innerRadius, 1);
  }

  private drawRing(innerRadius: number, width: number, alpha: number): void {
    const { pen } = this.owner;
    pen.circle(0, 0, innerRadius + width / 2).stroke({ width, color: DARKNESS_COLOR, alpha });
  }

  override update(): void {
    const { owner, hook } = this;
    const darkness = (hook.y - DARKENING_START_Y) / (FULL_DARKNESS_Y - DARKENING_START_Y);
    owner.alpha = hook.visible ? MAX_DARKNESS_OPACITY * clamp(darkness, 0, 1) : 0;
    owner.position.copyFrom(hook);
  }
}

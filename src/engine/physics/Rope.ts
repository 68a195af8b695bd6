import { RopeJoint } from 'planck';
import { Script } from '#engine';
import type { Body } from './Body.ts';
import { PIXELS_PER_METRE } from './units.ts';

/**
 * Ties two bodies together at their middles: slack up to its length, taut beyond. It ends with the object that
 * it is attached to, and holds whatever becomes of the bodies' types and shapes.
 *
 * `hero.addScript(new Rope(heroBody, friendBody, 300))`
 */
export class Rope extends Script {
  private joint: RopeJoint | null = null;

  constructor(
    private readonly from: Body,
    private readonly to: Body,
    /** In pixels; may change at any time. */
    public length: number,
  ) {
    super();
  }

  override awake(): void {
    this.update();
  }

  override update(): void {
    if (!this.holds()) this.joint = this.tie();
    const { joint } = this;
    const length = this.length / PIXELS_PER_METRE;
    if (!joint || joint.getMaxLength() === length) return;
    joint.setMaxLength(length);
    joint.getBodyA().setAwake(true);
    joint.getBodyB().setAwake(true);
  }

  override destroy(): void {
    if (this.joint && this.holds()) this.from.rigid?.world.destroyJoint(this.joint);
  }

  /** A body that leaves its world takes its joints along, and is a new one when it comes back. */
  private holds(): boolean {
    const { joint, from, to } = this;
    return !!joint && joint.getBodyA() === from.rigid?.planck && joint.getBodyB() === to.rigid?.planck;
  }

  private tie(): RopeJoint | null {
    const [a, b] = [this.from.rigid, this.to.rigid];
    if (!a || !b || a.world !== b.world) return null;
    const joint = new RopeJoint({
      bodyA: a.planck,
      bodyB: b.planck,
      localAnchorA: { x: a.centerX, y: a.centerY },
      localAnchorB: { x: b.centerX, y: b.centerY },
      collideConnected: true,
    });
    return a.world.createJoint(joint);
  }
}

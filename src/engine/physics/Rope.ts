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
    if (!this.isConnected()) this.joint = this.createJoint();
    const { joint } = this;
    const length = this.length / PIXELS_PER_METRE;
    if (!joint || joint.getMaxLength() === length) return;
    joint.setMaxLength(length);
    joint.getBodyA().setAwake(true);
    joint.getBodyB().setAwake(true);
  }

  override destroy(): void {
    if (this.joint && this.isConnected()) this.from.rigidBody?.planckWorld.destroyJoint(this.joint);
  }

  /** A body that leaves its world takes its joints along, and is a new one when it comes back. */
  private isConnected(): boolean {
    const { joint, from, to } = this;
    return (
      !!joint &&
      joint.getBodyA() === from.rigidBody?.planckBody &&
      joint.getBodyB() === to.rigidBody?.planckBody
    );
  }

  private createJoint(): RopeJoint | null {
    const [rigidA, rigidB] = [this.from.rigidBody, this.to.rigidBody];
    if (!rigidA || !rigidB || rigidA.planckWorld !== rigidB.planckWorld) return null;
    const joint = new RopeJoint({
      bodyA: rigidA.planckBody,
      bodyB: rigidB.planckBody,
      localAnchorA: { x: rigidA.centerX, y: rigidA.centerY },
      localAnchorB: { x: rigidB.centerX, y: rigidB.centerY },
      collideConnected: true,
    });
    return rigidA.planckWorld.createJoint(joint);
  }
}

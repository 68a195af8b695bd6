import { RopeJoint } from 'planck';
import { Script } from '#engine';
import type { Body } from './Body.ts';
import { PIXELS_PER_METRE } from './units.ts';

/**
 * Connects the centres of two bodies with a rope. The rope is loose until the bodies are `length` apart. It is removed
 * together with the object that has this script, but stays when the type or shape of a body changes.
 *
 * `hero.addScript(new Rope(heroBody, friendBody, 300))`
 */
export class Rope extends Script {
  private joint: RopeJoint | null = null;

  constructor(
    private readonly from: Body,
    private readonly to: Body,
    /** In pixels. Can be changed at any time. */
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
    // There is no joint while one of the bodies is not in a world.
    if (!joint) return;
    const length = this.length / PIXELS_PER_METRE;
    if (joint.getMaxLength() === length) return;
    joint.setMaxLength(length);
    // Sleeping bodies would not notice the new length.
    joint.getBodyA().setAwake(true);
    joint.getBodyB().setAwake(true);
  }

  override destroy(): void {
    if (this.joint && this.isConnected()) this.from.rigidBody?.planckWorld.destroyJoint(this.joint);
  }

  /** Whether the joint still connects both bodies. */
  private isConnected(): boolean {
    const { joint, from, to } = this;
    if (!joint) return false;
    // A body that has left the world and returned has a new `planckBody`, without the joint.
    return joint.getBodyA() === from.rigidBody?.planckBody && joint.getBodyB() === to.rigidBody?.planckBody;
  }

  /** Returns null if the bodies are not in the same world. */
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

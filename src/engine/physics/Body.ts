import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { RigidBody } from './RigidBody.ts';

export interface BodyOptions {
  /** Static bodies don't move by themselves. Dynamic bodies fall, push others and are pushed. */
  type: 'static' | 'dynamic';
  /** The shape has the size of the object, including its scale. A body without a shape touches nothing. */
  shape: 'box' | 'circle' | 'none';
  fixedRotation: boolean;
  gravityScale: number;
  /** 0 means no friction at all, even along walls. In a contact, the lower value of both bodies has more influence. */
  friction: number;
  /** At 1, a body bounces back to the height from which it fell. */
  restitution: number;
  density: number;
  /** A sensor detects contacts, but doesn't stop other bodies. */
  sensor: boolean;
}

/**
 * Adds a display object to the physics of its parent, which needs a `PhysicsWorld`.
 *
 * `const body = hero.addScript(new Body({ type: 'dynamic', fixedRotation: true })); body.velocity.y = -8`
 *
 * All properties can be changed at any time and apply from the next step. The object follows its body, and the body
 * follows when the object is moved, scaled or resized. Hidden objects keep their bodies.
 */
export class Body extends Script implements BodyOptions {
  type: BodyOptions['type'] = 'static';
  shape: BodyOptions['shape'] = 'box';
  fixedRotation = false;
  gravityScale = 1;
  friction = 0.2;
  restitution = 0;
  density = 1;
  sensor = false;

  /** In metres per second; y points down. Always 0 for static bodies. */
  readonly velocity = { x: 0, y: 0 };

  /** The objects whose bodies touch this one. */
  readonly touching = new Set<DisplayObject>();

  /** The body in the physics library, or null outside of a `PhysicsWorld`. Only for `PhysicsWorld` and `Rope`. */
  rigidBody: RigidBody | null = null;

  constructor(options: Partial<BodyOptions> = {}) {
    super();
    Object.assign(this, options);
  }

  /** Whether the body is on the ground or on another body. */
  get grounded(): boolean {
    return this.rigidBody?.isOnGround() ?? false;
  }

  override awake(): void {
    this.owner.parent?.send('body', this);
  }

  override destroy(): void {
    this.rigidBody?.remove();
  }
}

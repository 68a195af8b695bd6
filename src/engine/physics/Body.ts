import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { RigidBody } from './RigidBody.ts';

export interface BodyOptions {
  /** A static body stays where it is put; a dynamic one falls, is pushed and pushes. */
  type: 'static' | 'dynamic';
  /** As large as the object, through its scale and anchor. A body without a shape touches nothing. */
  shape: 'box' | 'circle' | 'none';
  fixedRotation: boolean;
  gravityScale: number;
  /** 0 slides for ever, also along walls. Of two bodies that touch, the smoother one counts more. */
  friction: number;
  /** 1 bounces back as high as it fell. */
  restitution: number;
  density: number;
  /** Whether it notices what it touches without holding it up. */
  sensor: boolean;
}

/**
 * Makes its display object a thing in the `World` of the object's parent.
 *
 * `const body = hero.addScript(new Body({ type: 'dynamic', fixedRotation: true })); body.velocity.y = -8`
 *
 * Everything here can be changed at any moment and holds from the next step on. The object follows its body,
 * and the body follows when the object is moved, scaled or resized. Hiding the object changes nothing.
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

  /** Metres a second; y points down. A static body has none. */
  readonly velocity = { x: 0, y: 0 };

  /** The objects whose bodies touch this one. */
  readonly touching = new Set<DisplayObject>();

  /** The counterpart in the world where it stands. Only for the world and its joints. */
  rigidBody: RigidBody | null = null;

  constructor(options: Partial<BodyOptions> = {}) {
    super();
    Object.assign(this, options);
  }

  /** Whether something beneath holds it up. */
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

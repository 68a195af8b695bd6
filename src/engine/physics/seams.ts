import type { Contact } from 'planck';
import { WorldManifold } from 'planck';
import { Rigid } from './Rigid.ts';

/** Two bodies that could pass each other after giving way by so many metres (3 px) don't stop each other. */
const GRAZE = 0.06;

const manifold = new WorldManifold();

/**
 * Whether a body only grazes the edge of a box. Moving over a row of boxes, it sinks a hair's breadth into the
 * one beneath and would bump against the corner of the next.
 */
export function isGrazing(contact: Contact): boolean {
  const a = contact.getFixtureA().getBody().getUserData();
  const b = contact.getFixtureB().getBody().getUserData();
  if (!(a instanceof Rigid && b instanceof Rigid)) return false;
  if (a.body.shape === 'circle') return b.body.shape === 'box' && isCornerUnder(a, b);
  if (b.body.shape === 'circle') return isCornerUnder(b, a);
  if (!contact.getWorldManifold(manifold)) return false;
  // Along the surface at which they touch.
  const x = -manifold.normal.y;
  const y = manifold.normal.x;
  const from = a.middle();
  const to = b.middle();
  const apart = Math.abs((to.x - from.x) * x + (to.y - from.y) * y);
  return reach(a, x, y) + reach(b, x, y) - apart < GRAZE;
}

/** How far a box reaches from its middle in a direction. */
function reach({ planck, halfWidth, halfHeight }: Rigid, x: number, y: number): number {
  const { c, s } = planck.getTransform().q;
  return Math.abs(c * x + s * y) * halfWidth + Math.abs(c * y - s * x) * halfHeight;
}

/** Whether a ball is beside both sides of a box's corner and hardly reaches past one of them. */
function isCornerUnder(ball: Rigid, box: Rigid): boolean {
  const at = box.planck.getLocalPoint(ball.middle());
  const besideX = Math.abs(at.x - box.centerX) - box.halfWidth;
  const besideY = Math.abs(at.y - box.centerY) - box.halfHeight;
  const radius = Math.min(ball.halfWidth, ball.halfHeight);
  return besideX > 0 && besideY > 0 && radius - Math.max(besideX, besideY) < GRAZE;
}

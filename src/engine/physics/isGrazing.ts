import type { Contact } from 'planck';
import { WorldManifold } from 'planck';
import { RigidBody } from './RigidBody.ts';

/** Two bodies that could pass each other after giving way by so many metres (3 px) don't stop each other. */
const MAX_GRAZE_METRES = 0.06;

const manifold = new WorldManifold();

/**
 * Whether a body only grazes the edge of a box. Moving over a row of boxes, it sinks a hair's breadth into the
 * one beneath and would bump against the corner of the next.
 */
export function isGrazing(contact: Contact): boolean {
  const a = contact.getFixtureA().getBody().getUserData();
  const b = contact.getFixtureB().getBody().getUserData();
  if (!(a instanceof RigidBody && b instanceof RigidBody)) return false;
  if (a.body.shape === 'circle') return b.body.shape === 'box' && isGrazingCorner(a, b);
  if (b.body.shape === 'circle') return isGrazingCorner(b, a);
  if (!contact.getWorldManifold(manifold)) return false;
  // Along the surface at which they touch.
  const directionX = -manifold.normal.y;
  const directionY = manifold.normal.x;
  const centerA = a.center();
  const centerB = b.center();
  const distance = Math.abs((centerB.x - centerA.x) * directionX + (centerB.y - centerA.y) * directionY);
  return (
    halfExtent(a, directionX, directionY) + halfExtent(b, directionX, directionY) - distance <
    MAX_GRAZE_METRES
  );
}

/** How far a box reaches from its middle in a direction. */
function halfExtent(
  { planckBody, halfWidth, halfHeight }: RigidBody,
  directionX: number,
  directionY: number,
): number {
  const { c, s } = planckBody.getTransform().q;
  return (
    Math.abs(c * directionX + s * directionY) * halfWidth +
    Math.abs(c * directionY - s * directionX) * halfHeight
  );
}

/** Whether a ball is beside both sides of a box's corner and hardly reaches past one of them. */
function isGrazingCorner(ball: RigidBody, box: RigidBody): boolean {
  const ballCenter = box.planckBody.getLocalPoint(ball.center());
  const distanceX = Math.abs(ballCenter.x - box.centerX) - box.halfWidth;
  const distanceY = Math.abs(ballCenter.y - box.centerY) - box.halfHeight;
  const radius = Math.min(ball.halfWidth, ball.halfHeight);
  return distanceX > 0 && distanceY > 0 && radius - Math.max(distanceX, distanceY) < MAX_GRAZE_METRES;
}

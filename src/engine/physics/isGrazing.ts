import type { Contact } from 'planck';
import { WorldManifold } from 'planck';
import { RigidBody } from './RigidBody.ts';

/** Bodies whose overlap is smaller than this (3 px) slide past each other. */
const MAX_GRAZE_METRES = 0.06;

const manifold = new WorldManifold();

/**
 * Whether two bodies only touch at the edge of a box, so that the contact should be ignored. A body that moves over a
 * row of boxes sinks slightly into one box and would otherwise get stuck at the corner of the next.
 */
export function isGrazing(contact: Contact): boolean {
  const a = contact.getFixtureA().getBody().getUserData();
  const b = contact.getFixtureB().getBody().getUserData();
  if (!(a instanceof RigidBody && b instanceof RigidBody)) return false;
  const isBallA = a.body.shape === 'circle';
  const isBallB = b.body.shape === 'circle';
  // Two balls have no edges.
  if (isBallA && isBallB) return false;
  if (isBallA) return isGrazingCorner(a, b);
  if (isBallB) return isGrazingCorner(b, a);
  return isGrazingEdge(contact, a, b);
}

/** Whether two boxes hardly overlap in the direction of the surface at which they touch. */
function isGrazingEdge(contact: Contact, a: RigidBody, b: RigidBody): boolean {
  if (!contact.getWorldManifold(manifold)) return false;
  // The direction along the surface at which the bodies touch.
  const directionX = -manifold.normal.y;
  const directionY = manifold.normal.x;
  const centerA = a.center();
  const centerB = b.center();
  const distance = Math.abs((centerB.x - centerA.x) * directionX + (centerB.y - centerA.y) * directionY);
  // With this distance between their centres, the boxes would just touch.
  const touchingDistance = halfExtent(a, directionX, directionY) + halfExtent(b, directionX, directionY);
  const overlap = touchingDistance - distance;
  return overlap < MAX_GRAZE_METRES;
}

/** Returns the distance from the centre of a box to its outermost point in a direction. */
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

/** Whether a ball touches only the corner of a box and hardly overlaps it. */
function isGrazingCorner(ball: RigidBody, box: RigidBody): boolean {
  const ballCenter = box.planckBody.getLocalPoint(ball.center());
  // Distances from the edges of the box to the centre of the ball. Both are positive if it is next to a corner.
  const distanceX = Math.abs(ballCenter.x - box.centerX) - box.halfWidth;
  const distanceY = Math.abs(ballCenter.y - box.centerY) - box.halfHeight;
  const isNextToCorner = distanceX > 0 && distanceY > 0;
  if (!isNextToCorner) return false;
  const radius = Math.min(ball.halfWidth, ball.halfHeight);
  // The ball rolls on the side from which its centre is further away.
  const distanceToSide = Math.max(distanceX, distanceY);
  // Not the overlap with the corner itself: that begins at 0 in every collision, so every ball would sink in.
  const sunkDepth = radius - distanceToSide;
  return sunkDepth < MAX_GRAZE_METRES;
}

import type { Contact } from 'planck';
import { WorldManifold } from 'planck';
import { RigidBody } from './RigidBody.ts';

/** Bodies whose overlap is smaller than this (3 px) slide past each other. */
const MAX_GRAZING_OVERLAP_METRES = 0.06;

/** Receives the normal of each contact. The same object is used for all contacts, to save memory. */
const reusedManifold = new WorldManifold();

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
  if (isBallA) return isBallGrazingCorner(a, b);
  if (isBallB) return isBallGrazingCorner(b, a);
  return isGrazingBoxEdge(contact, a, b);
}

/** Whether two boxes hardly overlap along the surface at which they touch. */
function isGrazingBoxEdge(contact: Contact, a: RigidBody, b: RigidBody): boolean {
  const normal = contact.getWorldManifold(reusedManifold)?.normal;
  if (!normal) return false;
  // The surface runs at a right angle to its normal.
  const surfaceX = -normal.y;
  const surfaceY = normal.x;
  const reach = halfBoxExtentAlong(a, surfaceX, surfaceY) + halfBoxExtentAlong(b, surfaceX, surfaceY);
  const overlap = reach - centerDistanceAlong(a, b, surfaceX, surfaceY);
  return overlap < MAX_GRAZING_OVERLAP_METRES;
}

/** Returns the distance between the centres of two boxes, measured only in one direction. */
function centerDistanceAlong(a: RigidBody, b: RigidBody, directionX: number, directionY: number): number {
  const centerA = a.shapeCenterInWorld();
  const centerB = b.shapeCenterInWorld();
  return Math.abs((centerB.x - centerA.x) * directionX + (centerB.y - centerA.y) * directionY);
}

/** Returns the distance from the centre of a box to its outermost point in a direction. */
function halfBoxExtentAlong(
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

/** Whether a ball touches only the corner of a box, and hardly overlaps the box in one direction. */
function isBallGrazingCorner(ball: RigidBody, box: RigidBody): boolean {
  const ballCenter = box.planckBody.getLocalPoint(ball.shapeCenterInWorld());
  const distanceX = Math.abs(ballCenter.x - box.centerX) - box.halfWidth;
  const distanceY = Math.abs(ballCenter.y - box.centerY) - box.halfHeight;
  const isNextToCorner = distanceX > 0 && distanceY > 0;
  if (!isNextToCorner) return false;
  const radius = Math.min(ball.halfWidth, ball.halfHeight);
  const overlapX = radius - distanceX;
  const overlapY = radius - distanceY;
  return overlapX < MAX_GRAZING_OVERLAP_METRES || overlapY < MAX_GRAZING_OVERLAP_METRES;
}

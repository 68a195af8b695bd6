/** Sent in place of an angle when a stick is let go. */
export const RELEASED = Number.MAX_VALUE;

/** The cosine of straight up is not quite 0. */
const ROUNDING_TOLERANCE = 1e-9;

/**
 * How much of a step along an angle goes to the side, from -1 for left to 1 for right: exactly 0 straight up and
 * down, and for a stick that was let go. Seen from the side a walker goes `Math.sign(horizontalPartOf(angle)) * SPEED`.
 */
export function horizontalPartOf(angle: number): number {
  const horizontalPart = angle === RELEASED ? 0 : Math.cos(angle);
  return Math.abs(horizontalPart) < ROUNDING_TOLERANCE ? 0 : horizontalPart;
}

/** Sent instead of an angle when the joystick is released. */
export const RELEASED = Number.MAX_VALUE;

/** The cosine of straight up is not exactly 0. */
const ROUNDING_TOLERANCE = 1e-9;

/**
 * Returns the horizontal part of a movement, from -1 for left to 1 for right. It is exactly 0 for straight up, straight
 * down and `RELEASED`. In a game seen from the side, the hero's speed is `Math.sign(horizontalPartOf(angle)) * SPEED`.
 */
export function horizontalPartOf(angle: number): number {
  const horizontalPart = angle === RELEASED ? 0 : Math.cos(angle);
  return Math.abs(horizontalPart) < ROUNDING_TOLERANCE ? 0 : horizontalPart;
}

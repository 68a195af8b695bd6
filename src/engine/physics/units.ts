import { STEP_MS } from '#engine';

/** Places and sizes are pixels; speeds are metres a second and gravity metres a second squared. */
export const PIXELS_PER_METRE = 50;

export const STEP_SECONDS = STEP_MS / 1000;

/** How far up a jump leads, in pixels. `gravity` is the world's times the body's gravity scale. */
export function jumpHeight(speed: number, gravity: number): number {
  // Gravity pulls before each step's move, so half a step's way is lost against the smooth curve.
  return (speed ** 2 / (2 * gravity) - (speed * STEP_SECONDS) / 2) * PIXELS_PER_METRE;
}

/** The speed that a jump of so many pixels needs. */
export function jumpSpeed(height: number, gravity: number): number {
  const lostSpeed = (gravity * STEP_SECONDS) / 2;
  return lostSpeed + Math.sqrt(lostSpeed ** 2 + (2 * gravity * height) / PIXELS_PER_METRE);
}

import { STEP_MS } from '#engine';

/** Positions and sizes are in pixels, speeds in metres per second, gravity in metres per second squared. */
export const PIXELS_PER_METRE = 50;

export const STEP_SECONDS = STEP_MS / 1000;

/**
 * Returns the height of a jump in pixels. `gravity` is the gravity of the world times the gravity scale of the body.
 */
export function jumpHeight(speed: number, gravity: number): number {
  // Gravity is applied before each step's movement, so the body moves half a step less than the formula says.
  return (speed ** 2 / (2 * gravity) - (speed * STEP_SECONDS) / 2) * PIXELS_PER_METRE;
}

/** Returns the start speed for a jump of this height in pixels. */
export function jumpSpeed(height: number, gravity: number): number {
  const lostSpeed = (gravity * STEP_SECONDS) / 2;
  return lostSpeed + Math.sqrt(lostSpeed ** 2 + (2 * gravity * height) / PIXELS_PER_METRE);
}

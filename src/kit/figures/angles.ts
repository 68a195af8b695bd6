export const RADIANS_PER_DEGREE = Math.PI / 180;

/** Returns the same rotation without full turns, from -180 to 180 degrees. */
export const shortestTurn = (degrees: number): number => degrees - 360 * Math.round(degrees / 360);

/**
 * Loops must repeat without a gap, but some file formats add a little silence at both ends, and browsers differ in how
 * much. So the file of a loop continues with its own beginning, and the player jumps back between two positions that
 * sound the same.
 *
 * A file is a loop if its duration is a multiple of `LOOP_DURATION_UNIT_SECONDS` plus `LOOP_OVERLAP_SECONDS`. The
 * duration of every other file is such a multiple without the overlap.
 */
export const LOOP_DURATION_UNIT_SECONDS = 0.25;
/** How far the file of a loop continues with its own beginning. */
export const LOOP_OVERLAP_SECONDS = 0.12;

/** Maximum silence that a file format adds. */
const MAX_ADDED_SILENCE_SECONDS = 0.1;

/**
 * Returns the part of a sound to repeat, in seconds. This is the whole sound, unless its duration shows that it is a
 * loop.
 */
export function loopRangeOf(duration: number): { start: number; end: number } {
  const secondsBeyondUnits = duration % LOOP_DURATION_UNIT_SECONDS;
  if (secondsBeyondUnits < MAX_ADDED_SILENCE_SECONDS) return { start: 0, end: duration };
  // Both positions are in the middle of an overlap, so neither is in the silence at the ends of the file.
  const start = LOOP_OVERLAP_SECONDS / 2;
  return { start, end: start + duration - secondsBeyondUnits };
}

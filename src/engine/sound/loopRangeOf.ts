/**
 * Sounds that are made to go round must do so without a gap, but some file types gain a little silence at
 * both ends, and not the same in every browser. So the file of such a sound runs on into its own beginning,
 * and the player jumps back between two places that sound alike. The length tells which files are meant: a
 * loop takes whole beats of `LOOP_GRID_SECONDS` and that overlap, any other sound is filled up to the grid.
 */
export const LOOP_GRID_SECONDS = 0.25;
export const LOOP_OVERLAP_SECONDS = 0.12;

/** The silence that a file may have gained, in seconds. */
const MAX_ADDED_SILENCE_SECONDS = 0.1;

/** The part to repeat of a sound that lasts `duration` seconds: all of it, unless it was made to go round. */
export function loopRangeOf(duration: number): { start: number; end: number } {
  const secondsPastGrid = duration % LOOP_GRID_SECONDS;
  if (secondsPastGrid < MAX_ADDED_SILENCE_SECONDS) return { start: 0, end: duration };
  const start = LOOP_OVERLAP_SECONDS / 2;
  return { start, end: start + duration - secondsPastGrid };
}

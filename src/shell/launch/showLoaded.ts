import { Handler } from '#engine';
import type { ProgressBar } from '#toolkit';

const FULL = 100;
/** Something moves from the beginning. */
const AT_LEAST = 0.1;

/**
 * Tells a bar which part of the files has come, as a progress handler for the package loader. The value of the bar
 * runs by time, up to 100; on a slow network the end of the bar moves away, so that it is full when all is there.
 */
export function showLoaded(bar: ProgressBar): Handler {
  const tell = (part: number) => {
    bar.max = FULL / Math.max(part, AT_LEAST);
  };
  tell(0);
  return Handler.create(bar, tell, [], false);
}

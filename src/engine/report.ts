/**
 * Reports an error without stopping the caller, so that one broken script doesn't freeze all others. In Node, throws the
 * error, so that the test fails.
 */
export function report(error: unknown): void {
  if ('reportError' in globalThis) reportError(error);
  else if (isNode()) throw error;
  else throwInTimer(error);
}

/** Web pages and mini-game runtimes draw frames, but Node doesn't. */
const isNode = () => !('requestAnimationFrame' in globalThis);

/** Mini-game runtimes have no `reportError`, but they report errors that are thrown in a timer. */
function throwInTimer(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}

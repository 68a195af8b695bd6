/**
 * Reports an error without stopping the caller, so that one broken script doesn't freeze all others. Only in Node, the
 * error is thrown at once, so that the test fails.
 */
export function report(error: unknown): void {
  if ('reportError' in globalThis) {
    reportError(error);
    return;
  }
  // Pages and mini-game runtimes draw frames, Node doesn't.
  const isNode = !('requestAnimationFrame' in globalThis);
  if (isNode) throw error;
  // Mini-game runtimes have no `reportError`, but they also report errors that are thrown in a timer.
  setTimeout(() => {
    throw error;
  });
}

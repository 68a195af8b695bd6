/**
 * Reports an error without stopping the caller, so that one broken script doesn't freeze all others. Only in Node, the
 * error is thrown at once, so that the test fails.
 */
export function report(error: unknown): void {
  const isPage = 'reportError' in globalThis;
  // Mini-game runtimes draw frames, too, but Node doesn't.
  const isMiniGame = !isPage && 'requestAnimationFrame' in globalThis;
  if (isPage) reportError(error);
  else if (isMiniGame) throwLater(error);
  else throw error;
}

/** Runtimes without `reportError` report errors that are thrown in a timer. */
function throwLater(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}

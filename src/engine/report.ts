/**
 * Tells of an error without stopping what goes on: one broken script must not freeze all others. A page
 * gets it as its 'error' event; where nobody collects errors, as in a test, it ends the run at once.
 */
export function report(error: unknown): void {
  if ('reportError' in globalThis) reportError(error);
  else throw error;
}

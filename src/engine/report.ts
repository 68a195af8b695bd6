/**
 * Tells of an error without stopping what goes on: one broken script must not freeze all others. It becomes
 * an error event of the page or the runtime. In a test, where nothing is drawn, it ends the run at once.
 */
export function report(error: unknown): void {
  if ('reportError' in globalThis) reportError(error);
  else if ('requestAnimationFrame' in globalThis) {
    setTimeout(() => {
      throw error;
    });
  } else throw error;
}

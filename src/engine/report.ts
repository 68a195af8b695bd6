/**
 * Reports an error without stopping the caller, so that one broken script doesn't freeze all others. The error becomes
 * an error event of the page or the runtime. In Node, the error is thrown at once, so that the test fails.
 */
export function report(error: unknown): void {
  if ('reportError' in globalThis) {
    reportError(error);
    return;
  }
  const isNode = !('requestAnimationFrame' in globalThis);
  if (isNode) throw error;
  setTimeout(() => {
    throw error;
  });
}

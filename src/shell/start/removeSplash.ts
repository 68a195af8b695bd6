declare global {
  /** Left by the page: its sign takes a press then that loads everything anew. */
  var offerReload: (() => void) | undefined;
}

/** The page shows a sign of its own while the scripts are on their way; the loading screen takes its place. */
export function removeSplash(): void {
  if ('location' in globalThis) document.getElementById('opening')?.remove();
}

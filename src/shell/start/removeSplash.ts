declare global {
  /** Defined by the page. After this call, a click on the splash screen reloads the page. */
  var offerReload: (() => void) | undefined;
}

/** Removes the splash screen that the page shows while the scripts are loading. */
export function removeSplash(): void {
  if ('location' in globalThis) document.getElementById('opening')?.remove();
}

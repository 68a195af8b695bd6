import { loadFont, Screen } from '#engine';
import { bannerSpace } from '#platform/bannerSpace';
import { uncoveredArea } from '#platform/uncoveredArea';
import { uiSettings, useFont } from '#toolkit';
import { openDebugPanel } from './debugPanel.ts';

const FONT_FILE = 'res/font.woff2';

declare global {
  /** The area that the game fills, on mini-game runtimes. On web pages, it fills the body. */
  var gameArea: HTMLElement | undefined;
}

/** Opens the screen in the page. Without a page, nothing is drawn. */
export async function startEngine(): Promise<void> {
  const hasPage = 'document' in globalThis;
  if (!hasPage) return;
  showErrors();
  openDebugPanel();
  // Until the font has loaded, texts use another one.
  loadFont(uiSettings.font, FONT_FILE).then(useFont);
  await Screen.open(globalThis.gameArea ?? document.body, uncoveredArea).then(
    leaveRoomForBanners,
    reportAsUncaught,
  );
}

/** Adapts the size of the stage when banners appear or disappear. */
function leaveRoomForBanners(screen: Screen): void {
  bannerSpace.onResize = () => screen.updateAndDraw();
}

/** Throws an error outside of all calls, so that it reaches the 'error' listeners of the page. */
function reportAsUncaught(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}

declare global {
  /** Defined by the page. Whether the address belongs to a script of this package. */
  var isOurScript: ((address: string) => boolean) | undefined;
}

/** Shows every error of the package to the player, but each message only once. */
function showErrors(): void {
  const shownMessages = new Set<string>();
  addEventListener('error', ({ filename, message }) => {
    if (!isFromPackage(filename) || shownMessages.has(message)) return;
    shownMessages.add(message);
    // After the current step, because an alert would block it.
    setTimeout(() => alert(message));
  });
}

/** Whether a script belongs to this package. Browsers may add others to a web page. */
function isFromPackage(filename: string): boolean {
  // Mini-game runtimes run only our scripts.
  if (!globalThis.isOurScript) return true;
  return globalThis.isOurScript(filename);
}

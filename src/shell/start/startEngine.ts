import { loadFont, Screen } from '#engine';
import { uiSettings, useFont } from '#toolkit';
import { openDebugPanel } from './debugPanel.ts';
import { leaveRoomForMenu } from './leaveRoomForMenu.ts';

const FONT_FILE = 'res/font.woff2';

/** Opens the screen on the page. Where there is no page nothing is drawn. */
export async function startEngine(): Promise<void> {
  if (!('document' in globalThis)) return;
  showErrors();
  if ('location' in globalThis) openDebugPanel();
  loadFont(uiSettings.font, FONT_FILE).then(useFont);
  const screen = await Screen.open(document.body).catch((error: unknown) => {
    // A device that cannot draw says so like any other uncaught error.
    setTimeout(() => {
      throw error;
    });
  });
  if (screen) leaveRoomForMenu(screen);
}

declare global {
  /** Left by the page: whether this address is that of one of the package's scripts. */
  var isOurScript: ((address: string) => boolean) | undefined;
}

/** Every error of the package is shown to the player, the same one only once. */
function showErrors(): void {
  const shownMessages = new Set<string>();
  addEventListener('error', ({ filename, message }) => {
    // Mini-game runtimes name no file, and run nothing else.
    if (shownMessages.has(message) || globalThis.isOurScript?.(filename) === false) return;
    shownMessages.add(message);
    // Behind the current step: an alert inside it would hold the game up.
    setTimeout(() => alert(message));
  });
}

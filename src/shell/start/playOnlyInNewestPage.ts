import { gameClock, interfaceClock, soundPlayer, storage } from '#engine';
import { uiSettings } from '#toolkit';

/** Every page stores its own id under this key when it opens. Pages that are already open are notified. */
const NEWEST_PAGE_KEY = 'gamePark.page';

/** Also works without the style sheet, which may have failed to load. */
const FULL_SCREEN_STYLE =
  'position: fixed; z-index: 1; top: 0; left: 0; width: 100%; height: 100%; color: #fff; background: #0f1b2a';

/**
 * Stops this page when the game is opened in another one. Otherwise the two pages would overwrite each other's save.
 */
export function playOnlyInNewestPage(): void {
  // Mini-game runtimes have only one page.
  if (!('location' in globalThis)) return;
  const ownId = createPageId();
  // Stops the pages that are already open.
  storage.write(NEWEST_PAGE_KEY, ownId);
  stopWhenReplaced(ownId);
  restoreSaveWhenOverwritten();
}

/** Returns a random id. All ids have the same length, so that a full storage accepts a new one in place of the last. */
function createPageId(): string {
  return Math.random().toString(36).slice(-4);
}

/** Stores this page's data again whenever an older page changes them because it has not stopped yet. */
function restoreSaveWhenOverwritten(): void {
  addEventListener('storage', ({ key }) => {
    // There is no key if the whole storage has been cleared.
    if (key !== null) storage.restoreOverwrittenText(key);
  });
}

/** Stops this page as soon as another one has stored its id. */
function stopWhenReplaced(ownId: string): void {
  const stopIfReplaced = () => {
    const newestId = storage.reload(NEWEST_PAGE_KEY);
    if (newestId === null || newestId === ownId) return;
    removeEventListener('storage', stopIfReplaced);
    removeEventListener('pageshow', stopIfReplaced);
    stopPage();
  };
  addEventListener('storage', stopIfReplaced);
  // While a page is in the browser's back/forward cache, it gets no storage events.
  addEventListener('pageshow', stopIfReplaced);
}

/** Stops time, sound and saving. A click reloads the page. */
function stopPage(): void {
  storage.stopSaving();
  // A paused clock continues when the owner of the pause calls `resume`. This owner never does.
  const pauseOwner = {};
  for (const clock of [gameClock, interfaceClock]) clock.pause(pauseOwner);
  soundPlayer.muted = true;
  const cover = document.createElement('div');
  cover.className = 'opening';
  cover.style.cssText = `${FULL_SCREEN_STYLE}; font-family: "${uiSettings.font}", sans-serif`;
  cover.textContent = '游戏已在另一个页面打开，点这里继续玩';
  cover.onclick = () => location.reload();
  document.body.append(cover);
}

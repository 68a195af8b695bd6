import { gameClock, interfaceClock, soundPlayer, storage } from '#engine';
import { uiSettings } from '#toolkit';

/** Each page that opens leaves a text of its own here, which those before it hear of. */
const NEWEST_PAGE_KEY = 'gamePark.page';

/** The style sheet, which may be lost, only makes it look better. */
const FULL_SCREEN_STYLE =
  'position: fixed; z-index: 1; top: 0; left: 0; width: 100%; height: 100%; color: #fff; background: #0f1b2a';

/** Two open pages would overwrite each other's save: the one opened last plays, and those before it stop. */
export function playOnlyInNewestPage(): void {
  // A mini-game runtime has one page only.
  if (!('location' in globalThis)) return;
  // Short, and always of one length: a full storage takes it in place of the last one.
  const ownId = Math.random().toString(36).slice(-4);
  storage.write(NEWEST_PAGE_KEY, ownId);
  const stopIfReplaced = () => {
    const newestId = storage.reload(NEWEST_PAGE_KEY);
    if (newestId === null || newestId === ownId) return;
    removeEventListener('storage', stopIfReplaced);
    removeEventListener('pageshow', stopIfReplaced);
    stopPage();
  };
  addEventListener('storage', stopIfReplaced);
  // A page that rests behind the back button hears nothing meanwhile.
  addEventListener('pageshow', stopIfReplaced);
  // One that has slept may store something before it hears of this page.
  addEventListener('storage', ({ key }) => {
    if (key !== null) storage.rewrite(key);
  });
}

/** Nothing moves, sounds or is stored any more; a press begins anew. */
function stopPage(): void {
  storage.stopSaving();
  for (const clock of [gameClock, interfaceClock]) clock.pause(stopPage);
  soundPlayer.muted = true;
  const cover = document.createElement('div');
  cover.className = 'opening';
  cover.style.cssText = `${FULL_SCREEN_STYLE}; font-family: "${uiSettings.font}", sans-serif`;
  cover.textContent = '游戏已在另一个页面打开，点这里继续玩';
  cover.onclick = () => location.reload();
  document.body.append(cover);
}

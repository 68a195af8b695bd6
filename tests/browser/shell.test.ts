import type { BrowserContextOptions } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** Limit for all downloads until the launcher opens. */
const MAX_DOWNLOAD_BYTES = 1_500_000;
/** Time after which a toast has disappeared. */
const TOAST_MS = 3000;

/**
 * Opens the package as a new player, visits the launcher's windows and turns the music off. Fails if this causes errors, large
 * downloads or requests to other servers.
 */
async function visitLauncherAndTurnMusicOff(options: BrowserContextOptions = {}): Promise<GamePage> {
  const game = await GamePage.open(`${inject('site')}?driver`, options);
  const press = (path: string) => (options.hasTouch ? game.tap(path) : game.click(path));
  await press('PrivacyWnd/Btnyes');
  await press('LoadingScreenWnd/startBtn');
  await game.waitFor('LauncherWnd/gamesBtn');
  expect(await downloadedBytes(game)).toBeLessThan(MAX_DOWNLOAD_BYTES);

  await press('LauncherWnd/gamesBtn');
  await press('GameListWnd/closeBtn');
  await press('LauncherWnd/setBtn');
  await press('SettingWnd/music');
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: false, soundOnOff: true });
  expect(game.errors).toEqual([]);
  expect(await foreignRequests(game)).toEqual([]);
  return game;
}

test('settings are kept when the page is reloaded', async () => {
  const game = await visitLauncherAndTurnMusicOff();

  await game.reload();
  await game.click('LoadingScreenWnd/startBtn');
  await game.waitFor('LauncherWnd/setBtn');

  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: false, soundOnOff: true });
  expect(game.errors).toEqual([]);
});

test.each<[screen: string, options: BrowserContextOptions]>([
  ['wide screen', { viewport: { width: 1680, height: 720 } }],
  [
    'phone in portrait orientation, by touch',
    { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true },
  ],
])('the player can visit the windows of the launcher on a %s', async (_screen, options) => {
  await visitLauncherAndTurnMusicOff(options);
});

/** Returns the short messages that are visible now. They are texts without a window. */
function toasts({ page }: GamePage): Promise<string[]> {
  return page.evaluate("libs['#toolkit'].uiRoot.children.map(({ text }) => text).filter(Boolean)");
}

test('the player is warned once when the storage is full', async () => {
  const game = await GamePage.open(`${inject('site')}?driver`);
  await game.page.addInitScript(`Storage.prototype.setItem = () => { throw new Error('full'); }`);
  await game.reload();

  await game.click('PrivacyWnd/Btnyes');
  await game.click('LoadingScreenWnd/startBtn');
  await game.click('LauncherWnd/setBtn');
  expect(await toasts(game)).toEqual(['进度无法保存，退出后将会丢失']);

  // The next change can't be saved either, but there is no second warning.
  await game.waitFor('SettingWnd/music');
  await game.advance(TOAST_MS);
  await game.click('SettingWnd/music');
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: false });
  expect(await toasts(game)).toEqual([]);
});

/** Turns the music on or off in the launcher's settings, which changes the save. */
async function toggleMusic(game: GamePage): Promise<void> {
  await game.click('LauncherWnd/setBtn');
  await game.click('SettingWnd/music');
}

/** Condition in the page: whether the music is off in the stored save. */
const IS_MUSIC_OFF = 'JSON.parse(localStorage.gamePark).musicOnOff === false';
const isMusicOffInSave = ({ page }: GamePage) => page.evaluate(IS_MUSIC_OFF);

/** The message that covers a page when the game was opened in another one. */
const stoppedMessage = ({ page }: GamePage) => page.getByText('游戏已在另一个页面打开');

async function startInSecondPage(first: GamePage): Promise<GamePage> {
  const second = await first.openSecondPage();
  await second.click('LoadingScreenWnd/startBtn');
  return second;
}

/**
 * A page that was suspended may overwrite the save before it notices the newer page, which then restores the save. Data that
 * another game has stored on the same site must stay as they are.
 */
async function expectNewerPageToRestoreSave(older: GamePage, newer: GamePage): Promise<void> {
  await older.page.evaluate("localStorage.gamePark = '{}'; localStorage.gameData = 'changed by its game'");

  await newer.waitUntil(IS_MUSIC_OFF);
  const dataOfOtherGame = await newer.page.evaluate('localStorage.gameData');
  expect(dataOfOtherGame).toBe('changed by its game');
}

/** Reloads a stopped page by pressing its message, and starts the game there. The other page then stops. */
async function returnTo(stopped: GamePage): Promise<void> {
  await stoppedMessage(stopped).click();
  await stoppedMessage(stopped).waitFor({ state: 'detached' });
  await stopped.waitUntil('window.driver');
  await stopped.click('LoadingScreenWnd/startBtn');
}

test('when the game is open in two pages, only the page that was loaded last can save', async () => {
  const first = await GamePage.openAndStart(inject('site'));
  // The second page knows these data when it opens, but must not restore them later.
  await first.page.evaluate("localStorage.gameData = 'of another game'");

  const second = await startInSecondPage(first);
  await toggleMusic(second);
  await stoppedMessage(first).waitFor();
  await first.page.evaluate("libs['#engine'].storage.write('gamePark', '{}')");
  expect(await isMusicOffInSave(second), 'after the first page has tried to save').toBe(true);

  await expectNewerPageToRestoreSave(first, second);

  await returnTo(first);
  await stoppedMessage(second).waitFor();
  await toggleMusic(first);
  expect(await isMusicOffInSave(first)).toBe(false);
  expect(await stoppedMessage(first).count()).toBe(0);
  expect(first.errors).toEqual([]);
});

/** Makes a page store its present save in every step and at every key press. A key is pressed as soon as the page resumes. */
async function keepStoringPresentSave({ page }: GamePage): Promise<void> {
  await page.evaluate(`(() => {
    const { interfaceClock, Script, stage, storage } = libs['#engine'];
    const presentSave = storage.read('gamePark');
    const storePresentSave = () => storage.write('gamePark', presentSave);
    interfaceClock.frameLoop(1, {}, storePresentSave);
    stage.addScript(Object.assign(new Script(), { keyDown: storePresentSave }));
    let lastTick = performance.now();
    setInterval(() => {
      const hasSlept = performance.now() - lastTick > 1000;
      if (hasSlept) dispatchEvent(new KeyboardEvent('keydown'));
      lastTick = performance.now();
    }, 10);
    driver.live();
  })()`);
  // Some frames must run first. Otherwise the page can't notice later that it has slept.
  await page.waitForTimeout(200);
}

/** Delays the frames of a page for a second, because browsers stop them before they suspend a page. */
async function stopFrames({ page }: GamePage): Promise<void> {
  await page.evaluate(`(() => {
    const nextFrame = requestAnimationFrame;
    const delayEnd = performance.now() + 1000;
    window.requestAnimationFrame = (run) =>
      nextFrame(() => (performance.now() < delayEnd ? requestAnimationFrame(run) : run(performance.now())));
  })()`);
  // The browser needs a moment to store the latest save. After the suspension, it would replace the newer one.
  await page.waitForTimeout(100);
}

test('a page that was suspended does not overwrite the settings from a newer page', async () => {
  const first = await GamePage.openAndStart(inject('site'));
  // The first page tries to store this save, with the music on, as soon as it resumes.
  await keepStoringPresentSave(first);
  await stopFrames(first);

  await first.suspendPagesWhile(async () => {
    const second = await startInSecondPage(first);
    await toggleMusic(second);
    await second.page.close();
  });

  // The first page notices that there was a newer one, and stops before it can save.
  await stoppedMessage(first).waitFor();
  expect(await isMusicOffInSave(first)).toBe(true);
});

/** Returns the size of everything that the page has downloaded, as measured by the browser. */
function downloadedBytes({ page }: GamePage): Promise<number> {
  return page.evaluate(() => {
    const entries = [
      ...performance.getEntriesByType('navigation'),
      ...performance.getEntriesByType('resource'),
    ];
    return entries.reduce(
      (sum, entry) => sum + ('transferSize' in entry ? Number(entry.transferSize) : 0),
      0,
    );
  });
}

/** Returns the URLs that the page has requested from other servers. */
function foreignRequests({ page }: GamePage): Promise<string[]> {
  return page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .flatMap(({ name }) => (name.startsWith(location.origin) ? [] : name)),
  );
}

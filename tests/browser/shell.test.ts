import type { BrowserContextOptions } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** Limit for all downloads until the launcher opens. */
const MAX_DOWNLOAD_BYTES = 1_500_000;

let game: GamePage;

/** Turns the music on or off in the launcher's settings. This changes the save. */
async function toggleMusic(page: GamePage): Promise<void> {
  await page.click('LauncherWnd/setBtn');
  await page.click('SettingWnd/music');
}

/**
 * Opens the package as a new player, visits the launcher's windows and turns the music off. Fails if this causes errors, large
 * downloads or requests to other servers.
 */
async function visitLauncherAndTurnMusicOff(options: BrowserContextOptions): Promise<void> {
  game = await GamePage.open(`${inject('site')}?driver`, options);
  const press = (path: string) => (options.hasTouch ? game.tap(path) : game.click(path));
  await press('PrivacyWnd/Btnyes');
  await press('LoadingScreenWnd/startBtn');
  await game.waitFor('LauncherWnd/gamesBtn');
  expect(await downloadedBytes()).toBeLessThan(MAX_DOWNLOAD_BYTES);

  await press('LauncherWnd/gamesBtn');
  await press('GameListWnd/closeBtn');
  await press('LauncherWnd/setBtn');
  await press('SettingWnd/music');
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: false, soundOnOff: true });
  expect(game.errors).toEqual([]);
  expect(await foreignRequests()).toEqual([]);
}

test('settings are kept when the page is reloaded', async () => {
  await visitLauncherAndTurnMusicOff({});

  await game.reload();
  await game.click('LoadingScreenWnd/startBtn');
  // The music was off, so this turns it on.
  await toggleMusic(game);
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: true, soundOnOff: true });
  expect(game.errors).toEqual([]);
});

test('the launcher works by touch on a phone in portrait orientation', () =>
  visitLauncherAndTurnMusicOff({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }));

test('the launcher works on a wide screen', () =>
  visitLauncherAndTurnMusicOff({ viewport: { width: 1680, height: 720 } }));

test('the player is warned once when the storage is full', async () => {
  game = await GamePage.open(`${inject('site')}?driver`);
  await game.page.addInitScript(`Storage.prototype.setItem = () => { throw new Error('full'); }`);
  await game.reload();
  const toasts = () =>
    game.page.evaluate("libs['#toolkit'].uiRoot.children.map(({ text }) => text).filter(Boolean)");

  await game.click('PrivacyWnd/Btnyes');
  await game.click('LoadingScreenWnd/startBtn');
  await game.click('LauncherWnd/setBtn');
  expect(await toasts()).toEqual(['进度无法保存，退出后将会丢失']);

  await game.waitFor('SettingWnd/music');
  await game.advance(3000);
  await game.click('SettingWnd/music');
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: false });
  expect(await toasts()).toEqual([]);
});

test('a second page takes over saving until the player returns to the first one', async () => {
  const first = await GamePage.openAndStart(inject('site'));
  await first.page.evaluate("localStorage.gameData = 'of another game'");
  const second = await first.openSecondPage();
  const stoppedMessage = (page: GamePage) => page.page.getByText('游戏已在另一个页面打开');
  const isMusicOn = (page: GamePage) => page.page.evaluate(`JSON.parse(localStorage.gamePark).musicOnOff`);

  await second.click('LoadingScreenWnd/startBtn');
  await toggleMusic(second);
  await stoppedMessage(first).waitFor();
  // The first page can no longer save.
  await first.page.evaluate("libs['#engine'].storage.write('gamePark', '{}')");
  expect(await isMusicOn(second)).toBe(false);

  // A page that was suspended may store something before it notices the other page.
  await first.page.evaluate("localStorage.gameData = 'that game goes on'; localStorage.gamePark = '{}'");
  await second.waitUntil('JSON.parse(localStorage.gamePark).musicOnOff === false');
  expect(await second.page.evaluate('localStorage.gameData')).toBe('that game goes on');

  // A press on its message makes the first page active again.
  await stoppedMessage(first).click();
  await stoppedMessage(first).waitFor({ state: 'detached' });
  await first.waitUntil('window.driver');
  await first.click('LoadingScreenWnd/startBtn');
  await stoppedMessage(second).waitFor();
  await toggleMusic(first);
  expect(await isMusicOn(first)).toBe(true);
  expect(await stoppedMessage(first).count()).toBe(0);
  expect(first.errors).toEqual([]);
});

test('a suspended page does not overwrite progress made in a newer page', async () => {
  const first = await GamePage.openAndStart(inject('site'));
  // The first page stores its old save in every step and at every key press. A key is pressed as soon as the page resumes.
  await first.page.evaluate(`(() => {
    const { interfaceClock, Script, stage, storage } = libs['#engine'];
    const oldSave = storage.read('gamePark');
    const storeOldSave = () => storage.write('gamePark', oldSave);
    interfaceClock.frameLoop(1, {}, storeOldSave);
    stage.addScript(Object.assign(new Script(), { keyDown: storeOldSave }));
    let lastTick = performance.now();
    setInterval(() => {
      if (performance.now() - lastTick > 1000) dispatchEvent(new KeyboardEvent('keydown'));
      lastTick = performance.now();
    }, 10);
    driver.live();
  })()`);
  // Some frames must run first. Otherwise the page can't notice later that it has slept.
  await first.page.waitForTimeout(200);
  await first.page.evaluate(`(() => {
    // Delays the page's frames, because browsers stop them before they suspend a page.
    const nextFrame = requestAnimationFrame;
    const delayEnd = performance.now() + 1000;
    window.requestAnimationFrame = (run) =>
      nextFrame(() => (performance.now() < delayEnd ? requestAnimationFrame(run) : run(performance.now())));
  })()`);
  // The browser needs a moment to store the latest save. After the suspension, it would replace the newer one.
  await first.page.waitForTimeout(100);

  await first.suspendPagesWhile(async () => {
    const second = await first.openSecondPage();
    await second.click('LoadingScreenWnd/startBtn');
    await toggleMusic(second);
    await second.page.close();
  });

  await first.page.getByText('游戏已在另一个页面打开').waitFor();
  expect(await first.page.evaluate('JSON.parse(localStorage.gamePark).musicOnOff')).toBe(false);
});

/** Returns the size of everything that the page has downloaded, as measured by the browser. */
function downloadedBytes(): Promise<number> {
  return game.page.evaluate(() => {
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
function foreignRequests(): Promise<string[]> {
  return game.page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .flatMap(({ name }) => (name.startsWith(location.origin) ? [] : name)),
  );
}

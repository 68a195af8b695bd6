/*
 * Walks from the first page into the settings on several screens, and checks what is kept when
 * storing fails or two pages share one storage. The music setting serves as the mark: a press
 * flips it, and the save or localStorage.gamePark then shows whose write came through. Pages of
 * one origin share localStorage, which is why the last tests can let them write against each
 * other.
 */
import type { BrowserContextOptions } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** What may have come over the network when the launcher shows: as it is shipped, twice as much. */
const MOST_BYTES = 1_500_000;

/**
 * The helpers at the end read this one, so it must be set before they are called; the tests with
 * two pages keep their own.
 */
let game: GamePage;

/** From the page to the settings, as a new player goes. */
async function walk(options: BrowserContextOptions): Promise<void> {
  game = await GamePage.open(`${inject('site')}?driver`, options);
  const press = (path: string) => (options.hasTouch ? game.tap(path) : game.click(path));
  await press('PrivacyWnd/Btnyes');
  await press('LoadingScreenWnd/startBtn');
  await game.waitFor('LauncherWnd/gamesBtn');
  // Measured before the game list is pressed, since what comes after that is no part of the start.
  expect(await bytesSoFar()).toBeLessThan(MOST_BYTES);
  await press('LauncherWnd/gamesBtn');
  await press('GameListWnd/closeBtn');
  await press('LauncherWnd/setBtn');
  await press('SettingWnd/music');
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: false, soundOnOff: true });
  expect([game.errors, await foreignRequests()]).toEqual([[], []]);
}

test('with a mouse; a reload keeps what was set', async () => {
  await walk({});
  await game.reload();
  await game.click('LoadingScreenWnd/startBtn');
  await game.click('LauncherWnd/setBtn');
  // Flips the false that the walk left to true; had the reload lost it, this press would give
  // false.
  await game.click('SettingWnd/music');
  expect(await game.callDriver('save')).toMatchObject({ musicOnOff: true, soundOnOff: true });
  expect(game.errors).toEqual([]);
});

test('with a finger on an upright phone', () =>
  walk({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }));

test('on a wide screen', () => walk({ viewport: { width: 1680, height: 720 } }));

test('a storage that keeps nothing is told once, and the game opens', async () => {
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
  // Lets the first toast go, so that any found after the next press would be a second one. An
  // empty array below matches only an empty one.
  await game.advance(3000);
  await game.click('SettingWnd/music');
  expect([await game.callDriver('save'), await toasts()]).toMatchObject([{ musicOnOff: false }, []]);
});

test('of two pages the one opened last plays; the other stores nothing, and takes over at a press', async () => {
  const first = await GamePage.openAndStart(inject('site'));
  // A key beside the game's own, to show that a page that puts its save back leaves other keys
  // alone.
  await first.page.evaluate("localStorage.gameData = 'of another game'");
  const second = await first.openSecondPage();
  const cover = (page: GamePage) => page.page.getByText('游戏已在另一个页面打开');
  const plays = (page: GamePage) => page.page.evaluate(`JSON.parse(localStorage.gamePark).musicOnOff`);
  await second.click('LoadingScreenWnd/startBtn');
  await second.click('LauncherWnd/setBtn');
  await second.click('SettingWnd/music');
  await cover(first).waitFor();
  // Goes through the engine, which must hold back what a covered page writes.
  await first.page.evaluate("libs['#engine'].storage.write('gamePark', '{}')");
  expect(await plays(second)).toBe(false);
  // One that has slept may store something before it hears of the other.
  await first.page.evaluate("localStorage.gameData = 'that game goes on'; localStorage.gamePark = '{}'");
  // Written past the engine, the empty save does reach the storage; the playing page has to put
  // its own back.
  await second.waitUntil('JSON.parse(localStorage.gamePark).musicOnOff === false');
  expect(await second.page.evaluate('localStorage.gameData')).toBe('that game goes on');

  await cover(first).click();
  await cover(first).waitFor({ state: 'detached' });
  await first.waitUntil('window.driver');
  await first.click('LoadingScreenWnd/startBtn');
  await cover(second).waitFor();
  await first.click('LauncherWnd/setBtn');
  await first.click('SettingWnd/music');
  // The press turned false into true, so the first page had taken over what the second stored.
  expect([await plays(first), await cover(first).count(), first.errors]).toEqual([true, 0, []]);
});

test('a page that has slept stores nothing over what was earned in a later one', async () => {
  const first = await GamePage.openAndStart(inject('site'));
  // Whatever it has, it stores again in each step, and for a key that is pressed as soon as it wakes.
  await first.page.evaluate(`(() => {
    const { interfaceClock, Script, stage, storage } = libs['#engine'];
    const old = storage.read('gamePark');
    const storeOld = () => storage.write('gamePark', old);
    interfaceClock.frameLoop(1, {}, storeOld);
    stage.addScript(Object.assign(new Script(), { keyDown: storeOld }));
    let last = performance.now();
    setInterval(() => {
      if (performance.now() - last > 1000) dispatchEvent(new KeyboardEvent('keydown'));
      last = performance.now();
    }, 10);
    // Its frames rest for a moment: a page that nobody looks at falls asleep between two steps.
    const nextFrame = requestAnimationFrame;
    const end = performance.now() + 1000;
    window.requestAnimationFrame = (run) =>
      nextFrame(() => (performance.now() < end ? requestAnimationFrame(run) : run(performance.now())));
    driver.live();
  })()`);
  // On waking, the interval set above finds a gap of more than 1000 ms and sends a key press, so
  // the old save is written as early as possible.
  await first.suspendPagesWhile(async () => {
    const second = await first.openSecondPage();
    await second.click('LoadingScreenWnd/startBtn');
    await second.click('LauncherWnd/setBtn');
    await second.click('SettingWnd/music');
    // Closed, so it can't put its save back once the first page wakes.
    await second.page.close();
  });
  await first.page.getByText('游戏已在另一个页面打开').waitFor();
  expect(await first.page.evaluate('JSON.parse(localStorage.gamePark).musicOnOff')).toBe(false);
});

/** The page's own records of what it has loaded. */
function bytesSoFar(): Promise<number> {
  // The page itself is not among the resources, so its navigation entry is added.
  return game.page.evaluate(() => {
    const entries = [
      ...performance.getEntriesByType('navigation'),
      ...performance.getEntriesByType('resource'),
    ];
    // What came from the browser's cache has a transferSize of 0, so it adds nothing.
    return entries.reduce(
      (sum, entry) => sum + ('transferSize' in entry ? Number(entry.transferSize) : 0),
      0,
    );
  });
}

function foreignRequests(): Promise<string[]> {
  // The empty arrays vanish in flatMap, which leaves the addresses of other origins.
  return game.page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .flatMap(({ name }) => (name.startsWith(location.origin) ? [] : name)),
  );
}

import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import type { Dialog } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { testPackageFolder } from '#build/cache';
import type { Server } from '#build/serve';
import { serve } from '#build/serve';
import { GamePage } from '#tests/harness/GamePage';

/** No part of the package waits longer than this for a file that has stopped loading. */
const LOADING_TIMEOUT_S = 20;

/** Faults of the server, by a part of the URL. Each one happens only once, but browsers may cache it. */
const faults = new Map<string, (response: ServerResponse) => void>();
const sendNotFound = (response: ServerResponse) => void response.writeHead(404).end();
const sendIncompleteFile = (response: ServerResponse) => void response.write('{ "box": [');
/** Some networks answer every request with a login page. */
const sendLoginPage = (response: ServerResponse) => void response.end('<!doctype html>');

let server: Server;
let game: GamePage;

beforeAll(async () => {
  server = await serve(testPackageFolder, {
    handleRequest({ url = '' }, response) {
      const urlPart = [...faults.keys()].find((part) => url.includes(part));
      if (urlPart === undefined) return false;
      response.setHeader('cache-control', 'max-age=1000');
      faults.get(urlPart)?.(response);
      faults.delete(urlPart);
      return true;
    },
  });
});
afterEach(() => faults.clear());
afterAll(() => server.close());

/** Makes the next request for a file fail. Later requests succeed. */
function failOnce(urlPart: string, sendFault: (response: ServerResponse) => void): void {
  faults.set(urlPart, sendFault);
}

/** Waits until the page has requested the file that fails. */
const waitForFault = () => expect.poll(() => faults.size).toBe(0);

/** Opens the package before anything fails, because `GamePage.open` waits until it runs. Tests reload it with a fault. */
const openWithoutFaults = () => GamePage.open(`${server.url}?driver`);

/** Lets the loading timeout pass in a visible page, whose clock moves forward in small steps. */
async function waitForLoadingTimeout(): Promise<void> {
  for (let second = 0; second < LOADING_TIMEOUT_S; second++) await game.page.clock.fastForward(1000);
}

/** Lets the same time pass in the background. When the page is visible again, its clock has jumped. */
const spendLoadingTimeoutInBackground = () => game.page.clock.fastForward(LOADING_TIMEOUT_S * 1000);

// One test for both faults, because opening a page takes long.
test('the player can retry when files of a game are missing or stop loading', async () => {
  game = await GamePage.openAndStart(server.url);
  await game.waitFor('LauncherWnd/zuriDevo');

  // A file is missing.
  failOnce('sk/zuriDevo/1.json', sendNotFound);
  await game.click('LauncherWnd/zuriDevo');
  await game.click('PackageLoadingWnd/againBtn');
  await game.waitFor('ZuriDevoGameWnd/pauseBtn');

  // A file stops loading. This needs another game, because the files of the first one are already loaded.
  await game.callDriver('goHome');
  await game.waitFor('LauncherWnd/Superman');
  await game.page.clock.install();
  failOnce('sk/Superman/hero.json', sendIncompleteFile);
  await game.click('LauncherWnd/Superman');
  await waitForFault();

  // The player can't retry yet, because time in the background doesn't count.
  await spendLoadingTimeoutInBackground();
  await game.advance(100);
  expect(
    await game.callDriver('find', 'PackageLoadingWnd/againBtn'),
    'after time in the background',
  ).toBeNull();

  await waitForLoadingTimeout();
  await game.click('PackageLoadingWnd/againBtn');
  await game.waitFor('SupermanGameWnd/pauseBtn');
});

test('the server is asked again for music that arrived damaged', async () => {
  const playUntilRequested = async () => {
    const countFaultsAfterSecond = async () => {
      await game.advance(1000);
      return faults.size;
    };
    await expect.poll(countFaultsAfterSecond, { timeout: 20_000 }).toBe(0);
  };
  failOnce('sound/launcher.mp3', sendLoginPage);
  game = await GamePage.openAndStart(server.url);
  await playUntilRequested();

  failOnce('sound/launcher.mp3', sendNotFound);
  await playUntilRequested();
});

test.each([
  { problem: 'a script is missing', file: 'tables.js', sendFault: sendNotFound },
  { problem: 'a script is replaced by a login page', file: 'tables.js', sendFault: sendLoginPage },
  {
    problem: 'the first screen is replaced by a login page',
    file: 'res/fgui/Loading.json',
    sendFault: sendLoginPage,
  },
])('the player can retry with a tap when $problem', async ({ file, sendFault }) => {
  game = await openWithoutFaults();
  failOnce(file, sendFault);
  await game.page.reload();

  const reload = game.page.waitForEvent('domcontentloaded');
  await game.page.getByText('点这里重试').click();
  await reload;
  game.errors.length = 0;

  await game.waitUntil('window.driver');
  await game.waitFor('PrivacyWnd/Btnyes');
  expect(await game.page.getByText('加载失败').count()).toBe(0);
  expect(game.errors).toEqual([]);
});

test('the page requests its own script again if the first answer is wrong', async () => {
  game = await openWithoutFaults();
  failOnce('page.js', sendLoginPage);

  await game.page.reload();

  await game.waitUntil('window.driver');
});

test('the page shows a retry link after some time when both requests for its own script fail', async () => {
  game = await openWithoutFaults();
  const sendNotFoundWithoutCache = (response: ServerResponse) => {
    response.setHeader('cache-control', 'no-store');
    sendNotFound(response);
  };
  for (const address of ['page.js?retry', 'page.js']) failOnce(address, sendNotFoundWithoutCache);
  await game.page.reload();
  const retryLink = game.page.getByText('点这里重试');
  expect(await retryLink.isVisible()).toBe(false);

  // A CSS animation shows the link. This skips the wait.
  await game.page.evaluate('document.getAnimations().at(-1).finish()');
  await retryLink.click();

  await game.waitUntil('window.driver');
});

/** Adds a script to the page when it is loaded the next time, as some browsers do. */
async function injectScriptOnce(code: string): Promise<void> {
  const html = await readFile(path.join(testPackageFolder, 'index.html'), 'utf8');
  const changedPage = html.replace('<meta', `<script>${code}</script><meta`);
  failOnce('?driver', (response) => response.end(changedPage));
}

test('a dialog reports errors of the page, but not of scripts injected by the browser', async () => {
  game = await openWithoutFaults();
  const onDialog = vi.fn((dialog: Dialog) => dialog.dismiss());
  game.page.on('dialog', onDialog);

  await injectScriptOnce('setInterval(() => { throw new Error("not ours"); })');
  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  expect(onDialog).not.toHaveBeenCalled();
  expect(await game.page.getByText('加载失败').count()).toBe(0);

  // The engine calls a function that is null, so the error comes from one of our own scripts.
  await game.page.evaluate("libs['#engine'].interfaceClock.once(0, null, null)");
  await game.advance(100);
  await expect.poll(() => onDialog.mock.calls.length).toBe(1);
});

test('the page reports a failure after the loading timeout, but time in the background does not count', async () => {
  game = await openWithoutFaults();
  await game.page.clock.install();
  failOnce('tables.js', sendIncompleteFile);
  await game.page.reload({ waitUntil: 'commit' });
  await waitForFault();
  const failureMessage = game.page.getByText('加载失败');

  await spendLoadingTimeoutInBackground();
  expect(await failureMessage.count()).toBe(0);

  await waitForLoadingTimeout();
  await failureMessage.waitFor();
});

test('the game starts without the style sheet, and the page can still show a message over it', async () => {
  game = await openWithoutFaults();
  failOnce('page.css', sendNotFound);
  await game.reload();

  await game.click('PrivacyWnd/Btnyes');
  await game.waitFor('LoadingScreenWnd/startBtn');

  await game.openSecondPage();
  const stoppedMessage = game.page.getByText('游戏已在另一个页面打开');
  // The click fails if the game covers the message. Otherwise, it reloads the page, and the message disappears.
  await stoppedMessage.click();
  await stoppedMessage.waitFor({ state: 'detached' });
});

test('a game opens even if its font never arrives and the browser has no sound', async () => {
  game = await GamePage.open(`${server.url}?driver&launch=ZuriDevo`);
  await game.page.addInitScript(() => {
    globalThis.AudioContext = class {
      constructor() {
        throw new Error('no sound here');
      }
    } as never;
  });
  const sendNothing = () => {};
  failOnce('font', sendNothing);

  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  await game.click('LoadingScreenWnd/startBtn');
  await game.waitFor('ZuriDevoGameWnd/pauseBtn');

  expect(game.errors).toEqual([]);
  const isFontRequested = !faults.has('font');
  expect(isFontRequested).toBe(true);
});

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

/** How the server answers requests for a file, by a part of its URL. Each entry is used once. */
const faultyResponses = new Map<string, (response: ServerResponse) => void>();
const sendNotFound = (response: ServerResponse) => void response.writeHead(404).end();
const sendIncompleteFile = (response: ServerResponse) => void response.write('{ "box": [');
/** Some networks answer every request with a login page. */
const sendLoginPage = (response: ServerResponse) => void response.end('<!doctype html>');

let server: Server;
let game: GamePage;

beforeAll(async () => {
  server = await serve(testPackageFolder, {
    answer({ url = '' }, response) {
      const urlPart = [...faultyResponses.keys()].find((part) => url.includes(part));
      if (urlPart === undefined) return false;
      faultyResponses.get(urlPart)?.(response);
      faultyResponses.delete(urlPart);
      return true;
    },
  });
});
afterEach(() => faultyResponses.clear());
afterAll(() => server.close());

/** Moves the installed clock of the page forward second by second, as in a page that is visible. */
async function waitForLoadingTimeout(): Promise<void> {
  for (let second = 0; second < LOADING_TIMEOUT_S; second++) await game.page.clock.fastForward(1000);
}

test('the player can retry when the figures of a game fail to load', async () => {
  game = await GamePage.openAndStart(server.url);
  await game.waitFor('LauncherWnd/zuriDevo');

  faultyResponses.set('sk/zuriDevo/1.json', sendNotFound);
  await game.click('LauncherWnd/zuriDevo');
  await game.waitFor('PackageLoadingWnd/againBtn');

  // The second attempt starts to load, but never finishes.
  await game.page.clock.install();
  faultyResponses.set('sk/zuriDevo/1.json', sendIncompleteFile);
  await game.click('PackageLoadingWnd/againBtn');
  await expect.poll(() => faultyResponses.size).toBe(0);

  // A single jump of the clock means that the page was suspended. This time doesn't count as waiting.
  await game.page.clock.fastForward(LOADING_TIMEOUT_S * 1000);
  await game.advance(100);
  expect(await game.callDriver('find', 'PackageLoadingWnd/againBtn')).toBeNull();

  await waitForLoadingTimeout();
  await game.click('PackageLoadingWnd/againBtn');
  await game.waitFor('ZuriDevoGameWnd/pauseBtn');
});

test.each([
  ['is missing', sendNotFound],
  ['is replaced by a login page', sendLoginPage],
])('the player can retry with a tap when a script %s', async (_, fault) => {
  game = await GamePage.open(`${server.url}?driver`);
  faultyResponses.set('tables.js', fault);
  await game.page.reload();

  await game.page.getByText('点这里重试').click();

  await game.waitUntil('window.driver');
  await game.waitFor('PrivacyWnd/Btnyes');
});

test('the page shows a retry link when its own script is missing', async () => {
  game = await GamePage.open(`${server.url}?driver`);
  faultyResponses.set('page.js', sendNotFound);
  await game.page.reload();
  const retryLink = game.page.getByText('点这里重试');
  expect(await retryLink.isVisible()).toBe(false);

  // A CSS animation shows the link after some time. This skips the wait.
  await game.page.evaluate('document.getAnimations().at(-1).finish()');
  await retryLink.click();

  await game.waitUntil('window.driver');
});

test('the page reports its own errors, but not those of scripts injected by the browser', async () => {
  const html = await readFile(path.join(testPackageFolder, 'index.html'), 'utf8');
  const injectedScript = '<script>setInterval(() => { throw new Error("not ours"); })</script>';
  game = await GamePage.open(`${server.url}?driver`);
  const onDialog = vi.fn((dialog: Dialog) => dialog.dismiss());
  game.page.on('dialog', onDialog);
  faultyResponses.set('?driver', (response) => response.end(html.replace('<meta', `${injectedScript}$&`)));

  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  expect(onDialog).not.toHaveBeenCalled();
  expect(await game.page.getByText('加载失败').count()).toBe(0);

  // The engine calls a function that is null.
  await game.page.evaluate("libs['#engine'].interfaceClock.once(0, null, null)");
  await game.advance(100);
  await expect.poll(() => onDialog.mock.calls.length).toBe(1);
});

test('time in the background does not count towards the loading timeout', async () => {
  game = await GamePage.open(`${server.url}?driver`);
  await game.page.clock.install();
  faultyResponses.set('tables.js', sendIncompleteFile);
  await game.page.reload({ waitUntil: 'commit' });
  await expect.poll(() => faultyResponses.size).toBe(0);

  const failureMessage = game.page.getByText('加载失败');
  await game.page.clock.fastForward(LOADING_TIMEOUT_S * 1000);
  expect(await failureMessage.count()).toBe(0);

  await waitForLoadingTimeout();
  await failureMessage.waitFor();
});

test('the game can be used when its style sheet is missing', async () => {
  game = await GamePage.open(`${server.url}?driver`);
  faultyResponses.set('page.css', sendNotFound);
  await game.reload();

  await game.click('PrivacyWnd/Btnyes');
  await game.waitFor('LoadingScreenWnd/startBtn');

  // Without styles, the message about the second page must still cover the game.
  await game.openSecondPage();
  const stoppedMessage = game.page.getByText('游戏已在另一个页面打开');
  await stoppedMessage.click();
  await stoppedMessage.waitFor({ state: 'detached' });
});

test('a game opens when its font is missing and the browser has no sound', async () => {
  game = await GamePage.open(`${server.url}?driver&launch=ZuriDevo`);
  await game.page.addInitScript(() => {
    globalThis.AudioContext = class {
      constructor() {
        throw new Error('no sound here');
      }
    } as never;
  });
  faultyResponses.set('font', () => {});

  // The font never arrives. `reload` doesn't wait for it, and the game must not wait either.
  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  await game.click('LoadingScreenWnd/startBtn');
  await game.waitFor('ZuriDevoGameWnd/pauseBtn');

  expect(game.errors).toEqual([]);
  const isFontRequested = !faultyResponses.has('font');
  expect(isFontRequested).toBe(true);
});

/*
 * Serves the test package and spoils chosen answers, to see that a failed load is told and can be
 * got over. A test puts a part of a URL into the shared map and then makes the page ask, by a
 * click or a reload. The server's answer hook takes the first entry that fits, runs it and removes
 * it, so the next request for the same file gets the real one. An entry left unused would spoil a
 * later test, so the map is cleared after each.
 */
import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import type { Dialog } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { testPackageFolder } from '#build/cache';
import type { Server } from '#build/serve';
import { serve } from '#build/serve';
import { GamePage } from '#tests/harness/GamePage';

/** Longer than anybody waits for more bytes. */
const LONG_S = 20;

/** What becomes of files, by a part of their names; each one only once. */
const faults = new Map<string, (response: ServerResponse) => void>();
const missing = (response: ServerResponse) => void response.writeHead(404).end();
/**
 * Begins an answer and never ends it, so the page gets neither the whole file nor an error.
 */
const stalled = (response: ServerResponse) => void response.write('{ "box": [');
/** As a network answers that wants its users to sign in first. */
const broken = (response: ServerResponse) => void response.end('<!doctype html>');

let server: Server;
let game: GamePage;

beforeAll(async () => {
  server = await serve(testPackageFolder, {
    answer({ url = '' }, response) {
      const name = [...faults.keys()].find((part) => url.includes(part));
      if (name === undefined) return false;
      faults.get(name)?.(response);
      // Once used it is gone, so a second try succeeds; an empty map also tells a test that the
      // request has arrived.
      faults.delete(name);
      return true;
    },
  });
});
afterEach(() => faults.clear());
afterAll(() => server.close());

test('a first figure that is lost, or stops on its way, is told, and the next try brings it', async () => {
  game = await GamePage.openAndStart(server.url);
  await game.waitFor('LauncherWnd/zuriDevo');
  faults.set('sk/zuriDevo/1.json', missing);
  await game.click('LauncherWnd/zuriDevo');
  await game.waitFor('PackageLoadingWnd/againBtn');

  await game.page.clock.install();
  faults.set('sk/zuriDevo/1.json', stalled);
  await game.click('PackageLoadingWnd/againBtn');
  // Time may be moved only once the stalled request is under way, or its wait would not have
  // begun.
  await expect.poll(() => faults.size).toBe(0);
  // The page slept while another app was looked at: nothing could come, and nothing is given up.
  await game.page.clock.fastForward(LONG_S * 1000);
  await game.advance(100);
  expect(await game.callDriver('find', 'PackageLoadingWnd/againBtn')).toBeNull();
  // A jump runs each due timer at most once, so the 20 seconds in one go above are like sleep; 20
  // jumps of 1 second are time that the page has lived through.
  for (let second = 0; second < LONG_S; second++) await game.page.clock.fastForward(1000);
  await game.click('PackageLoadingWnd/againBtn');
  await game.waitFor('ZuriDevoGameWnd/pauseBtn');
});

test.each([
  ['does not come', missing],
  ['arrives broken', broken],
])('a script that %s is told, and a tap tries again', async (_, fault) => {
  game = await GamePage.open(`${server.url}?driver`);
  faults.set('tables.js', fault);
  await game.page.reload();
  await game.page.getByText('点这里重试').click();
  await game.waitUntil('window.driver');
  await game.waitFor('PrivacyWnd/Btnyes');
});

test('without the page’s own script, a link tries again', async () => {
  game = await GamePage.open(`${server.url}?driver`);
  faults.set('page.js', missing);
  await game.page.reload();
  const link = game.page.getByText('点这里重试');
  // Hidden until an animation has run; finish() below jumps to its end instead of waiting.
  expect(await link.isVisible()).toBe(false);
  // As after its time.
  await game.page.evaluate('document.getAnimations().at(-1).finish()');
  await link.click();
  await game.waitUntil('window.driver');
});

test('lines that a browser runs in every page may fail', async () => {
  const page = await readFile(path.join(testPackageFolder, 'index.html'), 'utf8');
  const lines = '<script>setInterval(() => { throw new Error("not ours"); })</script>';
  game = await GamePage.open(`${server.url}?driver`);
  // With a listener in place Playwright no longer closes dialogs by itself, and an open one would
  // hold up the page.
  const told = vi.fn((dialog: Dialog) => dialog.dismiss());
  game.page.on('dialog', told);
  // This key fits the address of the page itself. The $& puts the matched text back behind the
  // inserted script, so nothing of the page is lost.
  faults.set('?driver', (response) => response.end(page.replace('<meta', `${lines}$&`)));
  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  expect([told.mock.calls.length, await game.page.getByText('加载失败').count()]).toEqual([0, 0]);
  // No function: the engine's own line fails.
  await game.page.evaluate("libs['#engine'].interfaceClock.once(0, null, null)");
  await game.advance(100);
  await expect.poll(() => told.mock.calls.length).toBe(1);
});

test('whoever looks at another app while the scripts come finds no failure', async () => {
  game = await GamePage.open(`${server.url}?driver`);
  await game.page.clock.install();
  faults.set('tables.js', stalled);
  // The stalled script can keep the load event away, so the reload waits only until the page's
  // answer begins.
  await game.page.reload({ waitUntil: 'commit' });
  await expect.poll(() => faults.size).toBe(0);
  const failure = game.page.getByText('加载失败');
  await game.page.clock.fastForward(LONG_S * 1000);
  expect(await failure.count()).toBe(0);
  for (let second = 0; second < LONG_S; second++) await game.page.clock.fastForward(1000);
  await failure.waitFor();
});

test('without its style sheet a game has its size, and can be pressed, also when it was stopped', async () => {
  game = await GamePage.open(`${server.url}?driver`);
  faults.set('page.css', missing);
  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  await game.waitFor('LoadingScreenWnd/startBtn');
  await game.openSecondPage();
  const cover = game.page.getByText('游戏已在另一个页面打开');
  await cover.click();
  await cover.waitFor({ state: 'detached' });
});

test('without its letters, and where the page refuses sound, a game is open all the same', async () => {
  game = await GamePage.open(`${server.url}?driver&launch=ZuriDevo`);
  await game.page.addInitScript(() => {
    globalThis.AudioContext = class {
      constructor() {
        throw new Error('no sound here');
      }
    } as never;
  });
  // Neither writes nor ends, so the request for the font hangs.
  faults.set('font', () => {});
  // The font belongs to what the page waits for; the game does not.
  await game.reload();
  await game.click('PrivacyWnd/Btnyes');
  await game.click('LoadingScreenWnd/startBtn');
  await game.waitFor('ZuriDevoGameWnd/pauseBtn');
  // The empty map proves that the font was really asked for.
  expect([game.errors, faults.size]).toEqual([[], 0]);
});

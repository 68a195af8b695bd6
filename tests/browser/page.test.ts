import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Page } from 'playwright-core';
import { expect, inject, test, vi } from 'vitest';
import { testPackageFolder } from '#build/cache';
import type { Server } from '#build/serve';
import { serve } from '#build/serve';
import { GamePage } from '#tests/harness/GamePage';

const PAGE_FILE = path.join(testPackageFolder, 'index.html');

/** Opens the package in a browser that tests can then change. `GamePage.open` only returns when the game runs. */
const openUnchangedPage = () => GamePage.open(`${inject('site')}?driver`);

/** While the game isn't loaded, the page contains no other scripts than its own, which it names twice. */
const PAGE_SCRIPT_COUNT = 2;
const scriptCountOf = (page: Page) => page.locator('script').count();

test.each([
  { problem: 'the browser is too old', setup: 'delete Promise.allSettled', message: '版本太旧' },
  {
    problem: 'there is no WebGL',
    setup: 'HTMLCanvasElement.prototype.getContext = () => null',
    message: '硬件加速',
  },
  { problem: 'it was opened from a file', url: pathToFileURL(PAGE_FILE).href, message: '通过网址访问' },
])('the page shows a message instead of the game when $problem', async ({ setup, url, message }) => {
  const { page } = await openUnchangedPage();
  if (setup) await page.addInitScript(setup);

  await page.goto(url ?? inject('site'));

  await page.getByText(message).waitFor();
  expect(await scriptCountOf(page)).toBe(PAGE_SCRIPT_COUNT);
});

/** Serves the package as an old release until `update` is called. Browsers may cache everything for 1000 seconds. */
async function serveOldRelease(): Promise<{ server: Server; update: () => void }> {
  const html = await readFile(PAGE_FILE, 'utf8');
  const [, releaseFolder = ''] = /src="(\w+)\/page.js"/.exec(html)!;
  let version = 'old';
  const server = await serve(testPackageFolder, {
    handleRequest(request, response) {
      response.setHeader('cache-control', 'max-age=1000');
      // Both releases have the same files.
      request.url = request.url?.replace(/^\/(old|new)\//, `/${releaseFolder}/`);
      if (request.url !== '/?driver') return false;
      response.setHeader('content-type', 'text/html');
      response.end(html.replaceAll(releaseFolder, version));
      return true;
    },
  });
  const update = () => {
    version = 'new';
  };
  return { server, update };
}

test('after an update, the page loads no old files from the browser cache', async () => {
  const { server, update } = await serveOldRelease();
  const game = await GamePage.open(`${server.url}?driver`);

  update();
  // Browsers treat opening the same address again as a reload, for which they ask the server.
  await game.page.goto('about:blank');
  await game.page.goto(`${server.url}?driver`);
  await game.waitUntil('window.driver?.windows().length');

  const loadedUrls = await game.page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name }) => name),
  );
  const oldUrls = loadedUrls.filter((url) => !url.includes('/new/'));
  expect(oldUrls).toEqual([]);
  await server.close();
});

/**
 * Serves the package. When the page requests itself to compare versions, it gets a login page. Calls `onVisit` when a browser
 * opens the page.
 */
async function serveWithoutVersionCheck(onVisit: () => void): Promise<Server> {
  const html = await readFile(PAGE_FILE, 'utf8');
  return serve(testPackageFolder, {
    handleRequest({ url, headers }, response) {
      if (url !== '/?driver') return false;
      const isVisit = headers['sec-fetch-mode'] === 'navigate';
      if (isVisit) onVisit();
      response.setHeader('content-type', 'text/html');
      response.end(isVisit ? html : 'Please sign in');
      return true;
    },
  });
}

test('the game starts after one reload when the page cannot check whether it is up to date', async () => {
  const onVisit = vi.fn();
  const server = await serveWithoutVersionCheck(onVisit);
  const game = await openUnchangedPage();
  // Without this property, the page can't see that it came from the server and not from the browser cache.
  await game.page.addInitScript('delete PerformanceResourceTiming.prototype.transferSize');

  await game.page.goto(`${server.url}?driver`);
  await game.waitUntil('window.driver');
  await game.waitFor('PrivacyWnd/Btnyes');

  const reloadCount = onVisit.mock.calls.length - 1;
  expect(reloadCount).toBe(1);
  await server.close();
});

test('a prerendered page loads the game only when it is shown', async () => {
  const { page } = await openUnchangedPage();
  await page.addInitScript("Object.defineProperty(document, 'prerendering', { value: true })");

  await page.reload({ waitUntil: 'networkidle' });
  expect(await scriptCountOf(page)).toBe(PAGE_SCRIPT_COUNT);

  await page.evaluate("document.dispatchEvent(new Event('prerenderingchange'))");
  await page.waitForFunction(() => 'driver' in window);
});

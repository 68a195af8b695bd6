/*
 * Checks whether, when and in which version the start page loads the game. Some cases change the
 * browser by an init script, which runs before the page's own scripts at each later load. Others
 * start a server that answers for the page itself and leaves the other files to the package; the
 * test that starts it also closes it.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, inject, test } from 'vitest';
import { testPackageFolder } from '#build/cache';
import { serve } from '#build/serve';
import { GamePage } from '#tests/harness/GamePage';

const PAGE = path.join(testPackageFolder, 'index.html');

test.each([
  { what: 'an old browser', lacks: 'delete Promise.allSettled', told: '版本太旧' },
  { what: 'no WebGL', lacks: 'HTMLCanvasElement.prototype.getContext = () => null', told: '硬件加速' },
  { what: 'a page from the disk', url: pathToFileURL(PAGE).href, told: '通过网址访问' },
])('with $what, the page tells what helps, and asks for no script in vain', async ({ lacks, url, told }) => {
  const { page } = await GamePage.open(`${inject('site')}?driver`);
  if (lacks) await page.addInitScript(lacks);
  await page.goto(url ?? inject('site'));
  await page.getByText(told).waitFor();
  // The one script element is the page's own; a second would mean that it had begun to load the
  // game.
  expect(await page.locator('script').count()).toBe(1);
});

test('whoever comes back after an update gets all of the new package, whatever the browser has kept', async () => {
  const latest = await readFile(PAGE, 'utf8');
  let version = 'first';
  const server = await serve(testPackageFolder, {
    answer({ url }, response) {
      // Set ahead of the check, so not for the page alone: the browser may use the first visit's
      // answers again for 1000 seconds.
      response.setHeader('cache-control', 'max-age=1000');
      if (url !== '/?driver') return false;
      response.setHeader('content-type', 'text/html');
      // An ending such as ?abc before a quotation mark becomes ?first or ?second, so each address
      // shows its version.
      response.end(latest.replace(/\?\w+"/g, `?${version}"`));
      return true;
    },
  });
  const game = await GamePage.open(`${server.url}?driver`);
  version = 'second';
  await game.page.goto('about:blank');
  await game.page.goto(`${server.url}?driver`);
  await game.waitUntil('window.driver?.windows().length');
  const files = await game.page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name }) => name),
  );
  // The browser may still hold the page that names ?first; a single such file here would mix two
  // versions.
  expect(files.filter((file) => !file.endsWith('?second'))).toEqual([]);
  await server.close();
});

test('whoever is shown another page than the one that can be asked for plays it, after one more look', async () => {
  const latest = await readFile(PAGE, 'utf8');
  let visits = 0;
  const server = await serve(testPackageFolder, {
    answer({ url, headers }, response) {
      if (url !== '/?driver') return false;
      // Tells a visit from a request by the page's script, which gets a text that is no page.
      const isVisit = headers['sec-fetch-mode'] === 'navigate';
      if (isVisit) visits++;
      response.setHeader('content-type', 'text/html');
      response.end(isVisit ? latest : 'Who are you?');
      return true;
    },
  });
  const game = await GamePage.open(`${inject('site')}?driver`);
  // As in a browser that doesn't tell what came over the net.
  await game.page.addInitScript('delete PerformanceResourceTiming.prototype.transferSize');
  await game.page.goto(`${server.url}?driver`);
  await game.waitUntil('window.driver');
  // The goto is one and the further look the other; a third would mean that the page keeps loading
  // itself again.
  expect(visits).toBe(2);
  await server.close();
});

test('a page that a browser prepares before anybody goes there begins once it is shown', async () => {
  const { page } = await GamePage.open(`${inject('site')}?driver`);
  await page.addInitScript("Object.defineProperty(document, 'prerendering', { value: true })");
  await page.reload({ waitUntil: 'networkidle' });
  expect(await page.locator('script').count()).toBe(1);
  // The property stays true even now, so it is the event that the page must go by.
  await page.evaluate("document.dispatchEvent(new Event('prerenderingchange'))");
  await page.waitForFunction(() => 'driver' in window);
});

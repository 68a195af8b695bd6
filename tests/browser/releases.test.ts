/*
 * Checks that a player can still open games while the release on the server is replaced, rolled
 * back or deleted. Two incompatible releases are made from one tested package, and a server offers
 * a site folder into which the tests copy them. That folder is shared and isn't emptied between
 * tests, so each test first publishes the old release to put its page back in front.
 */
import { cp, mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { testSiteFolder } from '#build/cache';
import type { Server } from '#build/serve';
import { serve } from '#build/serve';
import { createRelease } from '#build/site/createRelease';
import { GamePage } from '#tests/harness/GamePage';

interface Release {
  readonly folder: string;
  readonly version: string;
}

/**
 * Holds the site and both releases, so that deleting this one folder removes everything.
 */
let temporaryFolder: string;
/** The folder on the server. */
let siteFolder: string;
let server: Server;
let oldRelease: Release;
let newRelease: Release;

beforeAll(async () => {
  temporaryFolder = await mkdtemp(path.join(tmpdir(), 'releases-'));
  siteFolder = path.join(temporaryFolder, 'site');
  oldRelease = await releaseWith((text) => text);
  // Neither scripts nor screens of the two releases fit together.
  newRelease = await releaseWith((text) =>
    text.replaceAll('globalThis.libs', 'globalThis.modules').replace(/\bitems\b/g, 'elements'),
  );
  // Only addresses such as `/?driver` count as the page and are checked with the server again.
  // Everything else stays in the browser cache for a year, so a release that reused the addresses
  // of another one would get its old files.
  server = await serve(siteFolder, {
    handleRequest({ url = '' }, response) {
      const isPage = url.startsWith('/?');
      response.setHeader('cache-control', isPage ? 'no-cache' : 'max-age=31536000, immutable');
      return false;
    },
  });
});
afterAll(async () => {
  await server.close();
  await rm(temporaryFolder, { recursive: true });
});

/** Creates a release of the tested package in which scripts and screens are changed. */
async function releaseWith(change: (text: string) => string): Promise<Release> {
  const folder = await mkdtemp(path.join(temporaryFolder, 'release-'));
  await cp(testSiteFolder, folder, { recursive: true });
  for (const file of await readdir(folder, { recursive: true })) {
    const filePath = path.join(folder, file);
    if (/\.js$|fgui\/.*\.json$/.test(file))
      await writeFile(filePath, change(await readFile(filePath, 'utf8')));
  }
  // Comes after the changes, so that the release is made from the changed files.
  return { folder, version: await createRelease(folder) };
}

/** Copies a release over everything that is on the server. */
const publish = ({ folder }: Release) => cp(folder, siteFolder, { recursive: true });

/**
 * Replaces only the start page, with a copy from the release's own folder. The release must
 * therefore have been published before and still be on the server.
 */
const rollBackTo = ({ version }: Release) =>
  cp(path.join(siteFolder, version, 'rollback.html'), path.join(siteFolder, 'index.html'));

const versionOf = async ({ page }: GamePage) => path.basename(await page.evaluate<string>('packageFolder'));

/** Visits the page again, with everything that the browser has cached, and opens a game. */
async function returnAndPlay(player: GamePage): Promise<void> {
  // Browsers treat opening the same address again as a reload, for which they ask the server.
  await player.page.goto('about:blank');
  await player.page.goto(`${server.url}?driver`);
  await player.waitUntil('window.driver');
  await player.click('LoadingScreenWnd/startBtn');
  await openGame(player);
}

async function openGame(player: GamePage): Promise<void> {
  await player.click('LauncherWnd/zuriDevo');
  await player.waitFor('ZuriDevoGameWnd/pauseBtn');
}

test('games open before and after an update, after a rollback, and after the next update', async () => {
  await publish(oldRelease);
  const player = await GamePage.openAndStart(server.url);
  await player.waitFor('LauncherWnd/zuriDevo');

  await publish(newRelease);
  // The start page is already the new one, but the open page still gets the game from the old
  // release's folder, which publishing doesn't remove.
  await openGame(player);
  expect(await versionOf(player), 'page from before the update').toBe(oldRelease.version);

  await returnAndPlay(player);
  expect(await versionOf(player), 'page after the update').toBe(newRelease.version);

  await rollBackTo(oldRelease);
  await returnAndPlay(player);
  expect(await versionOf(player), 'page after the rollback').toBe(oldRelease.version);

  await publish(newRelease);
  await returnAndPlay(player);
  expect(await versionOf(player), 'page after the second update').toBe(newRelease.version);
  expect(player.errors).toEqual([]);
});

test('when the release of an open page has been deleted, retrying loads the new page', async () => {
  await publish(oldRelease);
  const player = await GamePage.openAndStart(server.url);
  await player.waitFor('LauncherWnd/zuriDevo');

  await publish(newRelease);
  // Without this folder the open page can't load the game, so it offers to try again.
  await rm(path.join(siteFolder, oldRelease.version), { recursive: true });
  await player.click('LauncherWnd/zuriDevo');
  await player.click('PackageLoadingWnd/againBtn');

  // The old page has a driver too, so only the version shows that the new page has replaced it.
  await player.waitUntil(`window.driver && packageFolder.includes('${newRelease.version}')`);
  await player.click('LoadingScreenWnd/startBtn');
  await openGame(player);
});

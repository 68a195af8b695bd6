import { writeFile } from 'node:fs/promises';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { parseArgs } from 'node:util';
import type { BrowserContextOptions } from 'playwright-core';
import { cacheFolder } from '#build/cache';
import { progressLogger } from '#build/progressLogger';
import { serve } from '#build/serve';
import { Site } from '#build/site/Site';
import { closeBrowser, GamePage } from './GamePage.ts';
import { initialStorage } from './initialStorage.ts';
import { StepRunner } from './StepRunner.ts';

// Plays a game as it stands in the sources and takes a picture after each step. `StepRunner` tells what a step can be. What the
// player has at the end lies beside the pictures, for `--save`:
//
//     npm run play -- ZuriDevo ZuriDevoGameWnd/right1:1500 d+w:300 2000 ZuriDevoGameWnd/pauseBtn
//     npm run play -- ZuriDevo --size phone --set zuriDevo.level=3 ZuriDevoGameWnd/right1+ZuriDevoGameWnd/jump1:500
//     npm run play -- ZuriDevo --on

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    /** "phone", "desktop", or the page's width and height, as "1024x768"; phones have fingers. */
    size: { type: 'string', default: 'desktop' },
    /** What a player had stored, as `npm run hours` leaves it, or as a page's `JSON.stringify(localStorage)` tells it. */
    save: { type: 'string' },
    set: { type: 'string', multiple: true, default: [] },
    /** What the game is launched with, as by the page's address: 0 for two players of HjmWorld. */
    with: { type: 'string' },
    /** Goes on with steps from the terminal until that ends. */
    on: { type: 'boolean', default: false },
  },
});
const [name, ...steps] = positionals;
if (!name)
  throw new Error('Which game? For example: npm run play -- ZuriDevo d:1500 ZuriDevoGameWnd/pauseBtn');

/** In place of a game's name: begins where all of them are chosen. */
const LAUNCHER = 'Launcher';
const FIGURES_MS = 500;
const BEGINNING = '400';

const screen = screenOf(values.size);
const folder = path.join(cacheFolder, 'play');
const site = await Site.open(folder, { dev: false });
const problems = await site.refresh();
// The page gives up files that take as long as the launcher's music does at first.
problems.push(...(await site.content.buildAll(site.shellEntries, progressLogger(site.shellEntries.length))));
const server = await serve(folder, { prepare: (file) => site.content.buildFile(file) });

try {
  const save = await initialStorage(server.url, values.save, values.set);
  const isLauncher = name === LAUNCHER;
  const game = await GamePage.enter(server.url, isLauncher ? '' : name, { ...screen, ...save }, values.with);
  await (isLauncher ? game.waitFor('LauncherWnd/gamesBtn') : game.waitForGame());
  // Its figures come after it.
  await game.page.waitForTimeout(FIGURES_MS);
  const stepRunner = new StepRunner(game, screen.hasTouch ?? false);
  let count = 0;
  const play = async (step: string) => {
    await stepRunner.run(step);
    const picture = path.join(folder, `${name}-${count++}.png`);
    await game.takeScreenshot(picture);
    console.log(`${path.relative('.', picture)}  ${step}  ${(await game.callDriver('windows')).at(-1)}`);
  };
  for (const step of [BEGINNING, ...steps]) await play(step);
  if (values.on)
    for await (const line of createInterface(process.stdin))
      for (const step of line.split(' ').filter(Boolean)) await play(step).catch(console.error);
  const stored = await game.page.evaluate('({ ...localStorage })');
  await writeFile(path.join(folder, `${name}.json`), JSON.stringify(stored, null, 2));
  problems.push(...game.errors);
} catch (reason) {
  problems.push(reason instanceof Error ? reason.message : String(reason));
} finally {
  await closeBrowser();
  await server.close();
  await site.close();
}
for (const problem of problems) console.error(problem);
if (problems.length) process.exitCode = 1;

function screenOf(size: string): BrowserContextOptions {
  if (size === 'phone')
    return { viewport: { width: 740, height: 360 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true };
  if (size === 'desktop') return {};
  const [width, height] = size.split('x').map(Number);
  if (!width || !height) throw new Error(`--size is phone, desktop or as 1024x768, not ${size}`);
  return { viewport: { width, height } };
}

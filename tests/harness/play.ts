import { writeFile } from 'node:fs/promises';
import path from 'node:path';
import { createInterface } from 'node:readline';
import { parseArgs } from 'node:util';
import type { BrowserContextOptions } from 'playwright-core';
import { cacheFolder } from '#build/cache';
import { exitWithError } from '#build/exitWithError';
import { progressLogger } from '#build/progressLogger';
import { serve } from '#build/serve';
import { Site } from '#build/site/Site';
import { closeBrowser, GamePage } from './GamePage.ts';
import { initialStorage } from './initialStorage.ts';
import { StepRunner } from './StepRunner.ts';

// Builds a game from the sources, plays it in a browser and takes a screenshot after each step. `StepRunner` describes the
// steps. At the end, the player's storage is written next to the screenshots; `--save` starts from such a file.
//
//     npm run play -- ZuriDevo ZuriDevoGameWnd/right1:1500 d+w:300 2000 ZuriDevoGameWnd/pauseBtn
//     npm run play -- ZuriDevo --size phone --set zuriDevo.level=3 ZuriDevoGameWnd/right1+ZuriDevoGameWnd/jump1:500
//     npm run play -- ZuriDevo --on

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    /** "phone" (with touch input), "desktop", or the size of the page, such as "1024x768". */
    size: { type: 'string', default: 'desktop' },
    /** A file with a player's storage, written by `npm run hours` or copied from `JSON.stringify(localStorage)`. */
    save: { type: 'string' },
    /** Changes single stored values, such as "miningCoin=5000". */
    set: { type: 'string', multiple: true, default: [] },
    /** Launch argument, as in the page's URL: 0 starts HjmWorld for two players. */
    with: { type: 'string' },
    /** Keeps the game open and reads more steps from the terminal. */
    on: { type: 'boolean', default: false },
  },
});
const [name, ...steps] = positionals;
if (!name)
  throw new Error('Name a game, for example: npm run play -- ZuriDevo d:1500 ZuriDevoGameWnd/pauseBtn');

/** Opens the launcher if it is given instead of a game's name. */
const LAUNCHER = 'Launcher';
const FIGURE_LOADING_MS = 500;
/** Shows how the game starts: waits a moment, and then a screenshot is taken. */
const INITIAL_WAIT_STEP = '400';

const screen = screenOf(values.size);
const folder = path.join(cacheFolder, 'play');
const site = await Site.open(folder, { isDevelopment: false });
const problems = await site.refresh();
// Builds slow files, such as the launcher's music, in advance. Otherwise the page would give up waiting for them.
if (problems.length === 0)
  problems.push(
    ...(await site.content.buildAll(site.shellEntries, progressLogger(site.shellEntries.length))),
  );
// The page would show the game as it was before the mistake.
if (problems.length > 0) exitWithError(problems.join('\n'));
const server = await serve(folder, { prepareFile: (file) => site.content.buildFile(file) });

try {
  const save = await initialStorage(server.url, values.save, values.set);
  const isLauncher = name === LAUNCHER;
  const game = await GamePage.openAndStart(
    server.url,
    isLauncher ? '' : name,
    { ...screen, ...save },
    values.with,
  );
  await (isLauncher ? game.waitFor('LauncherWnd/gamesBtn') : game.waitForGame());
  // Figures are loaded after the game has opened.
  await game.page.waitForTimeout(FIGURE_LOADING_MS);
  const stepRunner = new StepRunner(game, screen.hasTouch ?? false);
  let screenshotCount = 0;
  const runAndShow = async (step: string) => {
    await stepRunner.run(step);
    const screenshot = path.join(folder, `${name}-${screenshotCount++}.png`);
    await game.takeScreenshot(screenshot);
    console.log(`${path.relative('.', screenshot)}  ${step}  ${(await game.callDriver('windows')).at(-1)}`);
  };
  for (const step of [INITIAL_WAIT_STEP, ...steps]) await runAndShow(step);
  if (values.on) {
    const lines = createInterface(process.stdin);
    // Ctrl+C only ends the input, so that the player's storage is still written.
    process.once('SIGINT', () => lines.close());
    for await (const line of lines)
      for (const step of line.split(' ').filter(Boolean)) await runAndShow(step).catch(console.error);
  }
  const stored = await game.page.evaluate('({ ...localStorage })');
  await writeFile(path.join(folder, `${name}.json`), JSON.stringify(stored, null, 2));
  problems.push(...game.errors);
} catch (error) {
  problems.push(error instanceof Error ? error.message : String(error));
} finally {
  await closeBrowser();
  await server.close();
  await site.close();
}
for (const problem of problems) console.error(problem);
if (problems.length) process.exitCode = 1;

/** Returns browser options for the `--size` option. */
function screenOf(size: string): BrowserContextOptions {
  if (size === 'phone')
    return { viewport: { width: 740, height: 360 }, deviceScaleFactor: 2, hasTouch: true, isMobile: true };
  if (size === 'desktop') return {};
  const [width, height] = size.split('x').map(Number);
  if (!width || !height)
    throw new Error(`--size must be phone, desktop or a size such as 1024x768, not ${size}`);
  return { viewport: { width, height } };
}

import path from 'node:path';
import { cacheFolder } from '#build/cache';
import { serve } from '#build/serve';
import { Site } from '#build/site/Site';
import { closeBrowser, GamePage } from './GamePage.ts';

// Plays a game as it stands in the sources and takes a picture after each step:
//
//     npm run play -- ZuriDevo ZuriDevoGameWnd/right1:1500 w:100 2000 ZuriDevoGameWnd/pauseBtn

const [name, ...steps] = process.argv.slice(2);
if (!name)
  throw new Error('Which game? For example: npm run play -- ZuriDevo d:1500 ZuriDevoGameWnd/pauseBtn');

/** So long a click's effects take: a window pops in, a page turns. */
const AFTER_CLICK_MS = 400;
const FIGURES_MS = 500;
const LONGEST_LOADING_MS = 60_000;
/** What stands beneath every game or before it. */
const SHELL = ['LoadingScreenWnd', 'LauncherWnd', 'PackageLoadingWnd', 'PrivacyWnd'];

const folder = path.join(cacheFolder, 'play');
const site = await Site.open(folder, { dev: false });
const problems = await site.refresh();
const server = await serve(folder, { prepare: (file) => site.content.prepare(file) });

try {
  const game = await GamePage.enter(server.url, name);
  await arrive(game);
  for (const [i, step] of [String(AFTER_CLICK_MS), ...steps].entries()) {
    await take(game, step);
    const picture = path.join(folder, `${name}-${i}.png`);
    await game.picture(picture);
    console.log(`${path.relative('.', picture)}  ${i ? step : (await game.call('windows')).join(' ')}`);
  }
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

async function arrive(game: GamePage): Promise<void> {
  for (const end = Date.now() + LONGEST_LOADING_MS; Date.now() < end; ) {
    await game.call('advance', 100);
    const top = (await game.call('windows')).at(-1);
    // Its figures come after it.
    if (top && !SHELL.includes(top)) return game.page.waitForTimeout(FIGURES_MS);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  throw new Error(`${name} does not open; open are ${await game.call('windows')}`);
}

/** `500` waits, `d:500` holds a key, `GameWnd/part` clicks a part, `GameWnd/part:500` holds it. */
async function take(game: GamePage, step: string): Promise<void> {
  const { keyboard, mouse } = game.page;
  const [what = '', ms] = /^\d+$/.test(step) ? ['', step] : step.split(':');
  const isPart = what.includes('/');
  if (isPart && ms === undefined) {
    await game.click(what);
  } else if (isPart) {
    const { x, y, width, height } = await game.reach(what);
    await mouse.move(x + width / 2, y + height / 2);
    await mouse.down();
  } else if (what) {
    await keyboard.down(what);
  }
  await game.call('advance', Number(ms ?? AFTER_CLICK_MS));
  if (isPart && ms !== undefined) await mouse.up();
  else if (what && !isPart) await keyboard.up(what);
}

// `npm run bench`: how much script the engine costs, beside the drawing library's own in the same run, what games
// leave in the memory, and how long the builder lets people wait.
import path from 'node:path';
import { build } from 'esbuild';
import { timeBuilding } from './bench/building.ts';
import { tourGames } from './bench/memory.ts';
import type { SceneName } from './bench/page.ts';
import { openBrowser } from './browser.ts';
import { cacheFolder } from './cache.ts';
import { buildPackage } from './site/buildPackage.ts';
import { targets } from './site/targets.ts';
import { tellWeights } from './site/weight.ts';

/** Small, because no graphics card draws here and only the script is timed. */
const VIEWPORT = { width: 320, height: 180 };
/** What an object of the toolkit may cost, in costs of a bare sprite. */
const MOST_OF_A_SPRITE = 1.3;
const ROUNDS = 3;
const MB = 1_000_000;

const { outputFiles } = await build({
  entryPoints: ['build/bench/page.ts'],
  bundle: true,
  format: 'iife',
  globalName: 'bench',
  write: false,
});
const script = outputFiles[0]?.text ?? '';
const browser = await openBrowser();

async function time(scene: SceneName): Promise<number> {
  const page = await browser.newPage({ viewport: VIEWPORT });
  page.on('pageerror', (error) => console.error(error));
  await page.setContent('<body style="margin:0;height:100vh"></body>');
  await page.addScriptTag({ content: script });
  const ms = await page.evaluate<number>(`bench.run('${scene}')`);
  await page.close();
  return ms;
}

function print(what: string, time: number, limit: number, unit = 'ms'): void {
  const verdict = time <= limit ? 'ok      ' : 'TOO MUCH';
  console.log(`${verdict} ${time.toFixed(2)} ${unit} of ${limit.toFixed(2)}  ${what}`);
}

try {
  let [sprites, pictures] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  // In turns, so that what else the machine does at a time falls on both.
  for (let round = 0; round < ROUNDS; round++) {
    sprites = Math.min(sprites, await time('bareSprites'));
    pictures = Math.min(pictures, await time('movingPictures'));
  }
  const reference = `bare sprites: ${sprites.toFixed(2)}`;
  print(`2,000 moving pictures (${reference})`, pictures, sprites * MOST_OF_A_SPRITE);
  print('a world of 1,700 blocks', await time('blockWorld'), 2);
  print('200 playing figures of 14 parts', await time('figures'), 4);
} finally {
  await browser.close();
}

const { before, after, games } = await tourGames('dist');
for (const [name, bytes] of games) console.log(`${(bytes / MB).toFixed(1)} MB of pictures in ${name}`);
print('of pictures at the launcher after a tour through all games', after / MB, before / MB, 'MB');

// What is too heavy for the runtime fails its build.
const { weights } = await buildPackage(path.join(cacheFolder, 'bench'), targets.wechat);
console.log(tellWeights(weights));

const { playable, everything, change } = await timeBuilding();
print('from `npm ci` to a start page that can be played', playable / 1000, 60, 's');
print('all content from nothing', everything / 1000, 180, 's');
print('a changed layout in the page', change / 1000, 2, 's');

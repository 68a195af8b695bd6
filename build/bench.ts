// `npm run bench`: how much script the engine costs, beside the drawing library's own in the same run, what games
// send to the graphics card and leave in the memory, and how long the builder lets people wait.
import { availableParallelism, loadavg } from 'node:os';
import path from 'node:path';
import { timeBuild } from './bench/building.ts';
import { timeScenes } from './bench/scenes.ts';
import { tourGames } from './bench/tour.ts';
import { cacheFolder } from './cache.ts';
import { buildPackage } from './site/buildPackage.ts';
import { targets } from './site/targets.ts';
import { formatWeights } from './site/weight.ts';

/** What an object of the toolkit may cost, in costs of a bare sprite. */
const MOST_OF_A_SPRITE = 1.3;
/** Corners of triangles that a cheap phone's graphics unit may get with each frame. */
const MOST_INDICES = 60_000;
const MB = 1_000_000;

function print(what: string, found: number, limit: number, unit = 'ms'): void {
  const verdict = found <= limit ? 'ok      ' : 'TOO MUCH';
  console.log(`${verdict} ${found.toFixed(2)} ${unit} of ${limit.toFixed(2)}  ${what}`);
}

const [load = 0] = loadavg();
if (load > availableParallelism() / 2) console.log('This machine does much else: no time below means much.');

const { bareSprites, movingPictures, blockWorld, figures } = await timeScenes();
const reference = `bare sprites: ${bareSprites.toFixed(2)}`;
print(`2,000 moving pictures (${reference})`, movingPictures, bareSprites * MOST_OF_A_SPRITE);
print('a world of 1,700 blocks', blockWorld, 2);
print('200 playing figures of 14 parts', figures, 4);

const { before, after, games } = await tourGames('dist');
for (const [name, { bytes, indices }] of games) {
  const pictures = `${(bytes / MB).toFixed(1)} MB of pictures`;
  print(`corners in a frame of ${name}, with ${pictures}`, indices / 1000, MOST_INDICES / 1000, 'thousand');
}
print('of pictures at the launcher after a tour through all games', after / MB, before / MB, 'MB');

// What is too heavy for the runtime fails its build.
const { weights } = await buildPackage(path.join(cacheFolder, 'bench'), targets.wechat);
console.log(formatWeights(weights, targets.wechat.limits));

const { playable, everything, change } = await timeBuild();
print('from `npm ci` to a start page that can be played', playable / 1000, 60, 's');
print('all content from nothing', everything / 1000, 180, 's');
print('a changed layout in the page', change / 1000, 2, 's');

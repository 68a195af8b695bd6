// `npm run bench` measures the script time of the engine in comparison with the bare drawing library, the graphics
// and memory costs of each game, and the waiting times of the builder.
import { availableParallelism, loadavg } from 'node:os';
import path from 'node:path';
import { timeBuild } from './bench/timeBuild.ts';
import { timeScenes } from './bench/timeScenes.ts';
import { tourGames } from './bench/tourGames.ts';
import { cacheFolder } from './cache.ts';
import { buildPackage } from './site/buildPackage.ts';
import { formatSizes } from './site/packageSizes.ts';
import { targets } from './site/targets.ts';

/** Maximum cost of a picture of the toolkit, as a multiple of a bare sprite. */
const MAX_RELATIVE_COST = 1.3;
/** Triangle corners per frame that the graphics chip of a cheap phone can draw. */
const MAX_INDICES_PER_FRAME = 60_000;
const MB = 1_000_000;

function printResult(label: string, value: number, limit: number, unit = 'ms'): void {
  const verdict = value <= limit ? 'ok      ' : 'TOO MUCH';
  console.log(`${verdict} ${value.toFixed(2)} ${unit} of ${limit.toFixed(2)}  ${label}`);
}

const [machineLoad = 0] = loadavg();
if (machineLoad > availableParallelism() / 2)
  console.log('This machine does much else: no time below means much.');

const { bareSprites, movingPictures, blockWorld, animatedFigures } = await timeScenes();
const reference = `bare sprites: ${bareSprites.toFixed(2)}`;
printResult(`2,000 moving pictures (${reference})`, movingPictures, bareSprites * MAX_RELATIVE_COST);
printResult('a world of 1,700 blocks', blockWorld, 2);
printResult('200 playing figures of 14 parts', animatedFigures, 4);

const { bytesBefore, bytesAfter, games } = await tourGames('dist');
for (const [name, { decodedBytes, indicesPerFrame }] of games) {
  const pictureSize = `${(decodedBytes / MB).toFixed(1)} MB of pictures`;
  printResult(
    `corners in a frame of ${name}, with ${pictureSize}`,
    indicesPerFrame / 1000,
    MAX_INDICES_PER_FRAME / 1000,
    'thousand',
  );
}
printResult(
  'of pictures at the launcher after a tour through all games',
  bytesAfter / MB,
  bytesBefore / MB,
  'MB',
);

// Only shows the sizes: `npm run build -- wechat` fails if a limit is exceeded.
const { sizes } = await buildPackage(path.join(cacheFolder, 'bench'), targets.wechat);
console.log(formatSizes(sizes, targets.wechat.limits));

const { untilPlayableMs, allContentMs, layoutChangeMs } = await timeBuild();
printResult('from `npm ci` to a start page that can be played', untilPlayableMs / 1000, 60, 's');
printResult('all content from nothing', allContentMs / 1000, 180, 's');
printResult('a changed layout in the page', layoutChangeMs / 1000, 2, 's');

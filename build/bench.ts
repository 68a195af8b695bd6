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
const MAX_PICTURE_COST_RATIO = 1.3;
/** Triangle corners per frame that the graphics chip of a cheap phone can draw. */
const MAX_INDICES_PER_FRAME = 60_000;
const BYTES_PER_MB = 1_000_000;

function printResult(label: string, value: number, limit: number, unit = 'ms'): void {
  const verdict = value <= limit ? 'ok      ' : 'TOO MUCH';
  console.log(`${verdict} ${value.toFixed(2)} ${unit} (limit ${limit.toFixed(2)})  ${label}`);
}

const [machineLoad = 0] = loadavg();
if (machineLoad > availableParallelism() / 2)
  console.log('Other programs keep this machine busy, so the times below are not reliable.');

const { bareSprites, movingPictures, blockWorld, animatedFigures } = await timeScenes();
const bareSpriteTimeText = `bare sprites take ${bareSprites.toFixed(2)} ms`;
printResult(
  `script per step with 2,000 moving pictures; ${bareSpriteTimeText}`,
  movingPictures,
  bareSprites * MAX_PICTURE_COST_RATIO,
);
printResult('script per step with 1,700 blocks', blockWorld, 2);
printResult('script per step with 200 animated figures of 14 parts', animatedFigures, 4);

const { pictureBytesBeforeTour, pictureBytesAfterTour, costsByGame } = await tourGames('dist');
for (const [name, { decodedPictureBytes, indicesPerFrame }] of costsByGame) {
  const pictureSize = `${(decodedPictureBytes / BYTES_PER_MB).toFixed(1)} MB of decoded pictures`;
  printResult(
    `triangle corners per frame in ${name}; ${pictureSize}`,
    indicesPerFrame / 1000,
    MAX_INDICES_PER_FRAME / 1000,
    'thousand',
  );
}
printResult(
  'decoded pictures at the launcher after all games were played; the limit is the size before',
  pictureBytesAfterTour / BYTES_PER_MB,
  pictureBytesBeforeTour / BYTES_PER_MB,
  'MB',
);

// Only shows the sizes: `npm run build -- wechat` fails if a limit is exceeded.
const { sizes } = await buildPackage(path.join(cacheFolder, 'bench'), targets.wechat);
console.log(formatSizes(sizes, targets.wechat.limits));

const { untilPlayableMs, contentBuildMs, layoutChangeMs } = await timeBuild();
printResult('from `npm ci` until the start page can be played', untilPlayableMs / 1000, 60, 's');
printResult('to build all content without a cache', contentBuildMs / 1000, 180, 's');
printResult('from saving a layout until the page has it', layoutChangeMs / 1000, 2, 's');

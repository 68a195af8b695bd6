import path from 'node:path';
import { cacheFolder } from './cache.ts';
import { exitWithError } from './exitWithError.ts';
import { runExclusively } from './runExclusively.ts';
import { buildPackage } from './site/buildPackage.ts';
import { formatSizes } from './site/packageSizes.ts';
import type { Target } from './site/targets.ts';
import { defaultTarget, targets } from './site/targets.ts';

// Builds the package for players: `npm run build` for web pages, `npm run build -- wechat` for another target.
// Pictures and sounds that haven't changed come from the cache.
const targetName = process.argv[2];
const targetsByName = new Map<string | undefined, Target>([
  [undefined, defaultTarget],
  ...Object.entries(targets),
]);
const target = targetsByName.get(targetName);
if (!target) exitWithError(`Unknown target "${targetName}". Available: ${Object.keys(targets).join(', ')}`);

const folder = targetName === undefined ? 'dist' : `dist-${targetName}`;
const { problems, notices, sizes } = await runExclusively(path.join(cacheFolder, 'builds', folder), () =>
  buildPackage(folder, target),
);
for (const problem of problems) console.error(problem);
if (problems.length) {
  console.error(`The build has failed, and ${folder}/ has not been changed.`);
  process.exitCode = 1;
} else {
  console.log(`${formatSizes(sizes, target.limits)}\nThe build is ready in ${folder}/`);
  for (const notice of notices) console.log(notice);
}

import { buildPackage } from './site/buildPackage.ts';
import type { Target } from './site/targets.ts';
import { defaultTarget, targets } from './site/targets.ts';
import { formatWeights } from './site/weight.ts';

// Writes the package as it is shipped: `npm run build` for a page, `npm run build -- wechat` for a runtime. What was
// drawn and played before comes from the cache.
const name = process.argv[2];
const byName = new Map<string | undefined, Target>([[undefined, defaultTarget], ...Object.entries(targets)]);
const target = byName.get(name);
if (!target) throw new Error(`Nothing is known of ${name}; there are ${Object.keys(targets).join(', ')}`);

const folder = name === undefined ? 'dist' : `dist-${name}`;
const { problems, weights } = await buildPackage(folder, target);
for (const problem of problems) console.error(problem);
if (problems.length) process.exitCode = 1;
else console.log(`${formatWeights(weights, target.limits)}\nThe whole package is in ${folder}/`);

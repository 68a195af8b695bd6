import { rm } from 'node:fs/promises';
import { progress } from './progress.ts';
import { writeCredits } from './site/credits.ts';
import { Site } from './site/Site.ts';

// Writes the package as it is shipped. What was drawn and played before comes from the cache.
await rm('dist', { recursive: true, force: true });
const site = await Site.open('dist', { dev: false });
const problems = await site.refresh();
const { all } = site.content;
problems.push(...(await site.content.makeAll(all, progress(all.length))));
await writeCredits(site.folder, await site.content.credits());
await site.close();
for (const problem of problems) console.error(problem);
if (problems.length) process.exitCode = 1;
else console.log('The whole package is in dist/');

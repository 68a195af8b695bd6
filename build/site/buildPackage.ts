import { mkdir, readdir, rm } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import type { ContentEntry } from '../content/worker.ts';
import { progress } from '../progress.ts';
import { addVersionToLinks } from './addVersionToLinks.ts';
import { credits } from './credits.ts';
import { Site } from './Site.ts';
import { declareSubpackages, gameOf } from './subpackages.ts';
import type { Target } from './targets.ts';
import type { Weights } from './weight.ts';
import { beyond, weigh } from './weight.ts';

export interface BuiltPackage {
  /** What authors have to mend. */
  readonly problems: readonly string[];
  readonly weights: Weights;
}

/** Writes the package of a target as it is shipped; for a trial, with only some of its content. */
export async function buildPackage(
  folder: string,
  target: Target,
  isTried?: (entry: ContentEntry) => boolean,
): Promise<BuiltPackage> {
  await clear(folder);
  const site = await Site.open(folder, { dev: false, target });
  const problems = await site.refresh();
  const entries = isTried ? site.all.filter(isTried) : site.all;
  problems.push(...(await site.content.makeAll(entries, progress(entries.length))));

  const { limits } = target;
  if (!isTried) {
    const text = await credits(await site.content.credits());
    // Not every runtime takes texts.
    const [file, content] = limits
      ? ['credits.json', JSON.stringify(text.split('\n'))]
      : ['credits.txt', text];
    await writeFileAtomically(path.join(folder, file), content);
  }
  await site.close();

  if (target.isCachedByBrowsers) await addVersionToLinks(folder);
  if (limits) await declareSubpackages(folder, [...new Set(entries.flatMap((entry) => gameOf(entry) ?? []))]);
  const weights = await weigh(folder);
  if (limits) problems.push(...(await beyond(limits, folder, weights)));
  return { problems, weights };
}

/** All but what the platforms' own tools keep there: `project.config.json` and the like. */
async function clear(folder: string): Promise<void> {
  await mkdir(folder, { recursive: true });
  const old = (await readdir(folder)).filter((file) => !/^project\..*json$/.test(file));
  await Promise.all(old.map((file) => rm(path.join(folder, file), { recursive: true })));
}

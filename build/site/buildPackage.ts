import { rm } from 'node:fs/promises';
import path from 'node:path';
import { writeWhole } from '../cache.ts';
import type { Entry } from '../content/worker.ts';
import { progress } from '../progress.ts';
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
  isTried?: (entry: Entry) => boolean,
): Promise<BuiltPackage> {
  await rm(folder, { recursive: true, force: true });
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
    await writeWhole(path.join(folder, file), content);
  }
  await site.close();

  if (limits) await declareSubpackages(folder, [...new Set(entries.flatMap((entry) => gameOf(entry) ?? []))]);
  const weights = await weigh(folder);
  if (limits) problems.push(...(await beyond(limits, folder, weights)));
  return { problems, weights };
}

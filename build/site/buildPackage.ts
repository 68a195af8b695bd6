import { mkdir, readdir, rm } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import type { ContentEntry } from '../content/worker.ts';
import { progressLogger } from '../progressLogger.ts';
import { addVersionToLinks } from './addVersionToLinks.ts';
import { creditsText } from './creditsText.ts';
import type { PackageSizes } from './packageSizes.ts';
import { findLimitProblems, measureSizes } from './packageSizes.ts';
import { Site } from './Site.ts';
import { createSubpackages, gameOfEntry } from './subpackages.ts';
import type { Target } from './targets.ts';

export interface BuiltPackage {
  /** Mistakes in the sources, or files that the platform doesn't accept. */
  readonly problems: readonly string[];
  readonly sizes: PackageSizes;
}

/** Builds the package for a target. Tests can include only some of the content. */
export async function buildPackage(
  folder: string,
  target: Target,
  isIncluded?: (entry: ContentEntry) => boolean,
): Promise<BuiltPackage> {
  await clearFolder(folder);
  const site = await Site.open(folder, { isDevelopment: false, target });
  const problems = await site.refresh();
  const entries = isIncluded ? site.entriesForTarget.filter(isIncluded) : site.entriesForTarget;
  problems.push(...(await site.content.buildAll(entries, progressLogger(entries.length))));

  // The credits need all modules, so tests with only some of the content do without them.
  if (!isIncluded) await writeCredits(site, target);
  await site.close();

  const { limits } = target;
  if (target.isCachedByBrowsers) await addVersionToLinks(folder);
  if (limits)
    await createSubpackages(folder, [...new Set(entries.flatMap((entry) => gameOfEntry(entry) ?? []))]);
  const sizes = await measureSizes(folder);
  if (limits) problems.push(...(await findLimitProblems(limits, folder, sizes)));
  return { problems, sizes };
}

async function writeCredits({ content, folder }: Site, { limits }: Target): Promise<void> {
  const text = await creditsText(await content.credits());
  // Some mini-game platforms don't accept text files.
  if (limits) await writeFileAtomically(path.join(folder, 'credits.json'), JSON.stringify(text.split('\n')));
  else await writeFileAtomically(path.join(folder, 'credits.txt'), text);
}

/** Deletes everything except the settings of the platforms' own tools, such as `project.config.json`. */
async function clearFolder(folder: string): Promise<void> {
  await mkdir(folder, { recursive: true });
  const oldFiles = (await readdir(folder)).filter((file) => !/^project\..*json$/.test(file));
  await Promise.all(oldFiles.map((file) => rm(path.join(folder, file), { recursive: true })));
}

import { rm } from 'node:fs/promises';
import path from 'node:path';
import { cacheFolder, writeFileAtomically } from '../cache.ts';
import type { ContentEntry } from '../content/worker.ts';
import { progressLogger } from '../progressLogger.ts';
import { createRelease } from './createRelease.ts';
import { creditsText } from './creditsText.ts';
import { findManifestProblems, updateManifest } from './manifest.ts';
import type { PackageSizes } from './packageSizes.ts';
import { findLimitProblems, measureSizes } from './packageSizes.ts';
import { addFileList, replaceBuild } from './replaceBuild.ts';
import { Site } from './Site.ts';
import { createSubpackages, gameOfEntry, subpackagesFor } from './subpackages.ts';
import type { Target } from './targets.ts';

export interface BuiltPackage {
  /** Mistakes in the sources, or files that the platform doesn't accept. */
  readonly problems: readonly string[];
  /** What the operator should know about the files in the folder. */
  readonly notices: readonly string[];
  readonly sizes: PackageSizes;
}

/**
 * Builds the package for a target. If there are problems, the folder keeps the previous build. Tests can include only
 * some of the content.
 */
export async function buildPackage(
  folder: string,
  target: Target,
  isIncluded?: (entry: ContentEntry) => boolean,
): Promise<BuiltPackage> {
  const newFolder = path.join(cacheFolder, 'builds', path.basename(folder));
  await rm(newFolder, { recursive: true, force: true });
  const { problems, games } = await buildInEmptyFolder(newFolder, target, isIncluded);
  const sizes = await measureSizes(newFolder);
  // After a mistake, the package is incomplete, and its size says nothing.
  if (target.limits && problems.length === 0)
    problems.push(...(await findLimitProblems(target.limits, newFolder, sizes)));
  if (target.isQuickGame) problems.push(...(await findManifestProblems(folder)));

  const notices: string[] = [];
  if (problems.length === 0) {
    notices.push(...(await replaceBuild(newFolder, folder)));
    if (target.isQuickGame) notices.push(...(await updateManifest(folder, subpackagesFor(games))));
  }
  await rm(newFolder, { recursive: true });
  return { problems, notices, sizes };
}

/** Returns the mistakes in the sources, and the games in the package. */
async function buildInEmptyFolder(
  folder: string,
  target: Target,
  isIncluded?: (entry: ContentEntry) => boolean,
): Promise<{ problems: string[]; games: readonly string[] }> {
  const site = await Site.open(folder, { isDevelopment: false, target });
  const problems = await site.refresh();
  const entries = isIncluded ? site.entriesForTarget.filter(isIncluded) : site.entriesForTarget;
  const games = [...new Set(entries.flatMap((entry) => gameOfEntry(entry) ?? []))];
  problems.push(...(await site.content.buildAll(entries, progressLogger(entries.length))));

  // The credits need all modules, so tests with only some of the content do without them.
  if (!isIncluded && problems.length === 0) await writeCredits(site, target);
  await site.close();
  if (problems.length > 0) return { problems, games };

  if (target.limits) await createSubpackages(folder, games, target);
  const releaseFolder = target.startedBy.includes('page') ? await createRelease(folder) : '';
  await addFileList(folder, releaseFolder);
  return { problems, games };
}

async function writeCredits({ content, folder, npmPackages }: Site, { limits }: Target): Promise<void> {
  const text = await creditsText(await content.credits(), npmPackages);
  // Some mini-game platforms don't accept text files.
  if (limits) await writeFileAtomically(path.join(folder, 'credits.json'), JSON.stringify(text.split('\n')));
  else await writeFileAtomically(path.join(folder, 'credits.txt'), text);
}

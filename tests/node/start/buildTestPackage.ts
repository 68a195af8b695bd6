import { expect } from 'vitest';
import type { ContentEntry } from '#build/content/worker';
import { buildPackage } from '#build/site/buildPackage';
import type { Target } from '#build/site/targets';
import { testTarget } from '#build/site/targets';

/** Without the results of `npm test`, all pictures and sounds have to be built, possibly on a busy machine. */
export const BUILD_TIMEOUT_MS = 600_000;

/**
 * Builds a mini-game package with some of the content. Pictures and sounds have the same format as in other tests,
 * because `npm test` has already built these.
 */
export async function buildTestPackage(
  folder: string,
  target: Target,
  isIncluded: (entry: ContentEntry) => boolean,
): Promise<void> {
  const { contentFormat } = testTarget;
  const limits = target.limits && {
    ...target.limits,
    fileTypes: [...target.limits.fileTypes, contentFormat.sheetFormat.type],
  };
  const result = await buildPackage(folder, { ...target, contentFormat, limits }, isIncluded);
  expect(result.problems).toEqual([]);
}

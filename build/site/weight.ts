import { stat } from 'node:fs/promises';
import path from 'node:path';
import { filesIn } from './subpackages.ts';
import type { Limits } from './targets.ts';

const MEGABYTE = 1024 ** 2;
const FIRST = 'the first package';

/** What the parts of a package weigh, in bytes: each subpackage, and what lies outside them. */
export async function weigh(folder: string): Promise<Map<string, number>> {
  const weights = new Map([[FIRST, 0]]);
  for (const file of await filesIn(folder)) {
    const part = /^games\/([^/]+)|^subpack2/.exec(file);
    const name = part?.[1] ?? part?.[0] ?? FIRST;
    const { size } = await stat(path.join(folder, file));
    weights.set(name, (weights.get(name) ?? 0) + size);
  }
  return weights;
}

/** A line for each part, and one for the whole. */
export function tellWeights(weights: ReadonlyMap<string, number>): string {
  const lines = [...weights, ['in all', sum(weights)] as const];
  return lines.map(([name, bytes]) => `${megabytes(bytes).padStart(6)} MB  ${name}`).join('\n');
}

/** What the runtime would refuse. */
export async function beyond(
  { types, first, whole }: Limits,
  folder: string,
  weights: ReadonlyMap<string, number>,
): Promise<string[]> {
  const strange = (await filesIn(folder)).filter((file) => !types.includes(path.extname(file).slice(1)));
  const parts = [
    { what: FIRST, bytes: weights.get(FIRST) ?? 0, most: first },
    { what: 'the whole package', bytes: sum(weights), most: whole },
  ];
  return [
    ...strange.map((file) => `${file}: the runtime takes no such files, only ${types.join(', ')}`),
    ...parts
      .filter(({ bytes, most }) => bytes > most * MEGABYTE)
      .map(({ what, bytes, most }) => `${what} weighs ${megabytes(bytes)} MB; the runtime takes ${most}`),
  ];
}

const sum = (weights: ReadonlyMap<string, number>) => [...weights.values()].reduce((a, b) => a + b, 0);
const megabytes = (bytes: number) => (bytes / MEGABYTE).toFixed(2);

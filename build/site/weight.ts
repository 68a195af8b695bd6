import { stat } from 'node:fs/promises';
import path from 'node:path';
import { filesIn } from './subpackages.ts';
import type { Limits } from './targets.ts';

const MEGABYTE = 1024 ** 2;
const FIRST = 'the first package';
const SHARED = 'subpack2';

/** Megabytes that a game should weigh at most: all of them have to fit into one package. */
const GAME = 0.6;

/** What the folders of content hold. */
const KINDS = new Map([
  ['fgui', 'screens'],
  ['sk', 'figures'],
  ['sound', 'music and sounds'],
]);

const SCRIPTS = 'scripts';

/** The bytes of each part of a package, by kinds: each subpackage, and what lies outside them. */
export type Weights = ReadonlyMap<string, ReadonlyMap<string, number>>;

export async function weigh(folder: string): Promise<Weights> {
  const weights = new Map([[FIRST, new Map<string, number>()]]);
  for (const file of await filesIn(folder)) {
    const folders = file.split('/').slice(0, -1);
    const part = folders[0] === 'games' ? folders[1]! : folders[0] === SHARED ? SHARED : FIRST;
    const kind = KINDS.get(folders.find((name) => KINDS.has(name)) ?? '') ?? SCRIPTS;
    const { size } = await stat(path.join(folder, file));
    const kinds = weights.get(part) ?? new Map<string, number>();
    weights.set(part, kinds.set(kind, (kinds.get(kind) ?? 0) + size));
  }
  return weights;
}

/** First the games that weigh too much, and what weighs most in them; then a line for each part, and one for the whole. */
export function tellWeights(weights: Weights): string {
  const heavy = [...weights]
    .filter(([name, kinds]) => name !== FIRST && name !== SHARED && sum(kinds) > GAME * MEGABYTE)
    .sort(([, one], [, other]) => sum(other) - sum(one))
    .map(
      ([name, kinds]) =>
        `TOO HEAVY: ${name} weighs ${megabytes(sum(kinds))} MB instead of ${GAME}: ${tellKinds(kinds)}`,
    );
  const parts = [...weights].map(([name, kinds]) => [name, sum(kinds)] as const);
  const lines = [...parts, ['in all', whole(weights)] as const];
  return [...heavy, ...lines.map(([name, bytes]) => `${megabytes(bytes).padStart(6)} MB  ${name}`)].join(
    '\n',
  );
}

function tellKinds(kinds: ReadonlyMap<string, number>): string {
  const heaviest = [...kinds].filter(([kind]) => kind !== SCRIPTS).sort(([, one], [, other]) => other - one);
  return heaviest.map(([kind, bytes]) => `${kind} ${megabytes(bytes)}`).join(', ');
}

/** What the runtime would refuse. */
export async function beyond(
  { types, first, whole: most }: Limits,
  folder: string,
  weights: Weights,
): Promise<string[]> {
  const strange = (await filesIn(folder)).filter((file) => !types.includes(path.extname(file).slice(1)));
  const parts = [
    { what: FIRST, bytes: sum(weights.get(FIRST) ?? new Map()), most: first },
    { what: 'the whole package', bytes: whole(weights), most },
  ];
  return [
    ...strange.map((file) => `${file}: the runtime takes no such files, only ${types.join(', ')}`),
    ...parts
      .filter(({ bytes, most }) => bytes > most * MEGABYTE)
      .map(({ what, bytes, most }) => `${what} weighs ${megabytes(bytes)} MB; the runtime takes ${most}`),
  ];
}

const sum = (kinds: ReadonlyMap<string, number>) => [...kinds.values()].reduce((a, b) => a + b, 0);
const whole = (weights: Weights) => [...weights.values()].reduce((bytes, kinds) => bytes + sum(kinds), 0);
const megabytes = (bytes: number) => (bytes / MEGABYTE).toFixed(2);

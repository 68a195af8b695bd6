import { stat } from 'node:fs/promises';
import path from 'node:path';
import { filesIn } from './subpackages.ts';
import type { Limits } from './targets.ts';

const MEGABYTE = 1024 ** 2;
const FIRST = 'the first package';
const SHARED = 'subpack2';

/** From this share of a limit on there is little room left. */
const NEARLY = 0.95;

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

/** A line for each part, the heaviest first, and one for the whole; then what has little room left. */
export function formatWeights(weights: Weights, limits?: Limits): string {
  const parts = [...weights].sort(([, one], [, other]) => sum(other) - sum(one));
  const lines = parts.map(([name, kinds]) => formatWeight(sum(kinds), `${name}: ${formatKinds(kinds)}`));
  const near = limits ? limited(limits, weights).filter(({ bytes, most }) => bytes > NEARLY * most) : [];
  return [
    ...lines,
    formatWeight(whole(weights), 'in all'),
    ...near.map(({ what, bytes, most }) => `NEARLY FULL: ${what} weighs ${formatShare(bytes, most)}`),
  ].join('\n');
}

const formatWeight = (bytes: number, what: string) => `${megabytes(bytes).padStart(6)} MB  ${what}`;

const formatShare = (bytes: number, most: number) => `${megabytes(bytes)} of ${most / MEGABYTE} MB`;

function formatKinds(kinds: ReadonlyMap<string, number>): string {
  const heaviest = [...kinds].sort(([, one], [, other]) => other - one);
  const shares = heaviest.map(([kind, bytes]) => [kind, megabytes(bytes)] as const);
  return shares.flatMap(([kind, share]) => (Number(share) ? `${kind} ${share}` : [])).join(', ');
}

/** What the runtime sets limits to, in bytes. */
const limited = ({ firstPackageMb, totalMb }: Limits, weights: Weights) => [
  { what: FIRST, bytes: sum(weights.get(FIRST) ?? new Map()), most: firstPackageMb * MEGABYTE },
  { what: 'the whole package', bytes: whole(weights), most: totalMb * MEGABYTE },
];

/** What the runtime would refuse. */
export async function beyond(limits: Limits, folder: string, weights: Weights): Promise<string[]> {
  const { fileTypes } = limits;
  const strange = (await filesIn(folder)).filter((file) => !fileTypes.includes(path.extname(file).slice(1)));
  return [
    ...strange.map((file) => `${file}: the runtime takes no such files, only ${fileTypes.join(', ')}`),
    ...limited(limits, weights)
      .filter(({ bytes, most }) => bytes > most)
      .map(({ what, bytes, most }) => `The runtime refuses ${what}: it weighs ${formatShare(bytes, most)}`),
  ];
}

const sum = (kinds: ReadonlyMap<string, number>) => [...kinds.values()].reduce((a, b) => a + b, 0);
const whole = (weights: Weights) => [...weights.values()].reduce((bytes, kinds) => bytes + sum(kinds), 0);
const megabytes = (bytes: number) => (bytes / MEGABYTE).toFixed(2);

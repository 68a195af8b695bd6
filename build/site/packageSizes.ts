import { stat } from 'node:fs/promises';
import path from 'node:path';
import { filesIn } from './subpackages.ts';
import type { Limits } from './targets.ts';

const BYTES_PER_MB = 1024 ** 2;
const MAIN_PACKAGE = 'main package';
const SHARED_FOLDER = 'subpack2';

/** The build prints a warning above this share of a limit. */
const WARNING_SHARE = 0.95;

/** Kinds of content, by folder. */
const KINDS_BY_FOLDER = new Map([
  ['fgui', 'screens'],
  ['sk', 'figures'],
  ['sound', 'music and sounds'],
]);

const SCRIPTS = 'scripts';

/** Bytes by kind of content, for each subpackage and for the main package. */
export type PackageSizes = ReadonlyMap<string, ReadonlyMap<string, number>>;

export async function measureSizes(folder: string): Promise<PackageSizes> {
  const sizes = new Map([[MAIN_PACKAGE, new Map<string, number>()]]);
  for (const file of await filesIn(folder)) {
    const folders = file.split('/').slice(0, -1);
    const part =
      folders[0] === 'games' ? folders[1]! : folders[0] === SHARED_FOLDER ? SHARED_FOLDER : MAIN_PACKAGE;
    const kind = KINDS_BY_FOLDER.get(folders.find((name) => KINDS_BY_FOLDER.has(name)) ?? '') ?? SCRIPTS;
    const { size } = await stat(path.join(folder, file));
    const kinds = sizes.get(part) ?? new Map<string, number>();
    sizes.set(part, kinds.set(kind, (kinds.get(kind) ?? 0) + size));
  }
  return sizes;
}

/** Returns a line for each part, the largest first, then the total and warnings about limits. */
export function formatSizes(sizes: PackageSizes, limits?: Limits): string {
  const parts = [...sizes].sort(([, one], [, other]) => sumOfKinds(other) - sumOfKinds(one));
  const lines = parts.map(([name, kinds]) => formatLine(sumOfKinds(kinds), `${name}: ${formatKinds(kinds)}`));
  const nearlyFull = limits
    ? limitedParts(limits, sizes).filter(({ bytes, maxBytes }) => bytes > WARNING_SHARE * maxBytes)
    : [];
  return [
    ...lines,
    formatLine(totalBytes(sizes), 'total'),
    ...nearlyFull.map(
      ({ name, bytes, maxBytes }) =>
        `Warning: the ${name} is almost full, with ${formatUsage(bytes, maxBytes)}`,
    ),
  ].join('\n');
}

const formatLine = (bytes: number, name: string) => `${megabytes(bytes).padStart(6)} MB  ${name}`;

const formatUsage = (bytes: number, maxBytes: number) =>
  `${megabytes(bytes)} of at most ${maxBytes / BYTES_PER_MB} MB`;

function formatKinds(kinds: ReadonlyMap<string, number>): string {
  const heaviest = [...kinds].sort(([, one], [, other]) => other - one);
  const shares = heaviest.map(([kind, bytes]) => [kind, megabytes(bytes)] as const);
  return shares.flatMap(([kind, share]) => (Number(share) ? `${kind} ${share}` : [])).join(', ');
}

/** Sizes that the platform limits. */
const limitedParts = ({ mainPackageMb, totalMb }: Limits, sizes: PackageSizes) => [
  {
    name: MAIN_PACKAGE,
    bytes: sumOfKinds(sizes.get(MAIN_PACKAGE) ?? new Map()),
    maxBytes: mainPackageMb * BYTES_PER_MB,
  },
  { name: 'whole package', bytes: totalBytes(sizes), maxBytes: totalMb * BYTES_PER_MB },
];

/** Returns the files and sizes that the platform would reject. */
export async function findLimitProblems(
  limits: Limits,
  folder: string,
  sizes: PackageSizes,
): Promise<string[]> {
  const { fileTypes } = limits;
  const unsupportedFiles = (await filesIn(folder)).filter(
    (file) => !fileTypes.includes(path.extname(file).slice(1)),
  );
  return [
    ...unsupportedFiles.map(
      (file) => `${file}: the platform only accepts these file types: ${fileTypes.join(', ')}`,
    ),
    ...limitedParts(limits, sizes)
      .filter(({ bytes, maxBytes }) => bytes > maxBytes)
      .map(
        ({ name, bytes, maxBytes }) =>
          `The ${name} is too large for the platform: ${formatUsage(bytes, maxBytes)}`,
      ),
  ];
}

const sumOfKinds = (kinds: ReadonlyMap<string, number>) => [...kinds.values()].reduce((a, b) => a + b, 0);
const totalBytes = (sizes: PackageSizes) =>
  [...sizes.values()].reduce((bytes, kinds) => bytes + sumOfKinds(kinds), 0);
const megabytes = (bytes: number) => (bytes / BYTES_PER_MB).toFixed(2);

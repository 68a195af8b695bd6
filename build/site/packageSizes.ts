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

/** Adds up the files of each part (the main package or a subpackage) by their kind of content. */
export async function measureSizes(folder: string): Promise<PackageSizes> {
  const sizes = new Map([[MAIN_PACKAGE, new Map<string, number>()]]);
  for (const file of await filesIn(folder)) {
    const { size } = await stat(path.join(folder, file));
    const folders = file.split('/').slice(0, -1);
    const part = partOf(folders);
    if (!sizes.has(part)) sizes.set(part, new Map());
    const sizesOfPart = sizes.get(part)!;
    const kind = kindOf(folders);
    const sizeSoFar = sizesOfPart.get(kind) ?? 0;
    sizesOfPart.set(kind, sizeSoFar + size);
  }
  return sizes;
}

/** Returns the name of the subpackage that contains these folders. */
function partOf([folder, subfolder]: readonly string[]): string {
  if (folder === 'games') return subfolder!;
  return folder === SHARED_FOLDER ? SHARED_FOLDER : MAIN_PACKAGE;
}

/** Returns the kind of content in these folders. */
function kindOf(folders: readonly string[]): string {
  return folders.map((name) => KINDS_BY_FOLDER.get(name)).find((kind) => kind !== undefined) ?? SCRIPTS;
}

/** Returns a line for each part, the largest first, then the total and warnings about limits. */
export function formatSizes(sizes: PackageSizes, limits?: Limits): string {
  const parts = Array.from(sizes, ([name, kinds]) => ({ name, kinds, bytes: sumOfKinds(kinds) }));
  parts.sort(largestFirst);
  const nearlyFull = limits ? partsAboveLimit(limits, sizes, WARNING_SHARE) : [];
  return [
    ...parts.map(({ name, kinds, bytes }) => formatLine(bytes, `${name}: ${formatKinds(kinds)}`)),
    formatLine(totalBytes(sizes), 'total'),
    ...nearlyFull.map((part) => `Warning: the ${part.name} is almost full, with ${formatUsage(part)}`),
  ].join('\n');
}

const largestFirst = (one: { bytes: number }, other: { bytes: number }) => other.bytes - one.bytes;
const formatLine = (bytes: number, name: string) => `${megabytes(bytes).padStart(6)} MB  ${name}`;

/** Lists the kinds of content and their sizes, except those that would be shown as 0.00 MB. */
function formatKinds(kinds: ReadonlyMap<string, number>): string {
  const sorted = Array.from(kinds, ([name, bytes]) => ({ name, bytes })).sort(largestFirst);
  const shown = sorted.filter(({ bytes }) => Number(megabytes(bytes)) > 0);
  return shown.map(({ name, bytes }) => `${name} ${megabytes(bytes)}`).join(', ');
}

/** A part of the package whose size is limited. */
interface LimitedPart {
  readonly name: string;
  readonly bytes: number;
  readonly maxMb: number;
}

/** Returns the parts that are larger than their limit, or than a share of it. */
function partsAboveLimit(limits: Limits, sizes: PackageSizes, share = 1): LimitedPart[] {
  const mainPackageBytes = sumOfKinds(sizes.get(MAIN_PACKAGE)!);
  const parts = [
    { name: MAIN_PACKAGE, bytes: mainPackageBytes, maxMb: limits.mainPackageMb },
    { name: 'whole package', bytes: totalBytes(sizes), maxMb: limits.totalMb },
  ];
  return parts.filter(({ bytes, maxMb }) => bytes > share * maxMb * BYTES_PER_MB);
}

const formatUsage = ({ bytes, maxMb }: LimitedPart) => `${megabytes(bytes)} of at most ${maxMb} MB`;

/** Returns messages about files and sizes that the platform would reject. */
export async function findLimitProblems(
  limits: Limits,
  folder: string,
  sizes: PackageSizes,
): Promise<string[]> {
  const { fileTypes } = limits;
  const isAccepted = (file: string) => fileTypes.includes(path.extname(file).slice(1));
  const unsupportedFiles = (await filesIn(folder)).filter((file) => !isAccepted(file));
  const accepted = fileTypes.join(', ');
  return [
    ...unsupportedFiles.map((file) => `${file}: the platform only accepts these file types: ${accepted}`),
    ...partsAboveLimit(limits, sizes).map(
      (part) => `The ${part.name} is too large for the platform: ${formatUsage(part)}`,
    ),
  ];
}

const sumOfKinds = (kinds: ReadonlyMap<string, number>) => [...kinds.values()].reduce((a, b) => a + b, 0);
const totalBytes = (sizes: PackageSizes) =>
  [...sizes.values()].reduce((bytes, kinds) => bytes + sumOfKinds(kinds), 0);
const megabytes = (bytes: number) => (bytes / BYTES_PER_MB).toFixed(2);

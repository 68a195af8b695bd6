import { stat } from 'node:fs/promises';
import path from 'node:path';
import { SHARED_SUBPACKAGE_NAME } from '#platform/files/pathInSubpackage';
import { filesIn } from './subpackages.ts';
import type { PackageLimits } from './targets.ts';

const BYTES_PER_MB = 1024 ** 2;
const MAIN_PACKAGE = 'main package';

/** The build prints a warning above this share of a limit. */
const SIZE_WARNING_SHARE = 0.95;

/** Kinds of content, by folder. */
const CONTENT_KINDS_BY_FOLDER = new Map([
  ['fgui', 'screens'],
  ['sk', 'figures'],
  ['sound', 'music and sounds'],
]);

const DEFAULT_CONTENT_KIND = 'scripts';

/** A file of the package. */
interface FileSize {
  /** The main package or the name of a subpackage. */
  readonly part: string;
  /** The kind of content, for example "figures". */
  readonly kind: string;
  readonly bytes: number;
}

export type PackageSizes = readonly FileSize[];

/** Measures all files of a package. */
export async function measureSizes(folder: string): Promise<PackageSizes> {
  const sizes: FileSize[] = [];
  for (const file of await filesIn(folder)) {
    const { size } = await stat(path.join(folder, file));
    const folders = file.split('/').slice(0, -1);
    sizes.push({ part: subpackageOf(folders), kind: contentKindOf(folders), bytes: size });
  }
  return sizes;
}

/** Returns the name of the subpackage that contains these folders. */
function subpackageOf([folder, subfolder]: readonly string[]): string {
  if (folder === 'games') return subfolder!;
  return folder === SHARED_SUBPACKAGE_NAME ? SHARED_SUBPACKAGE_NAME : MAIN_PACKAGE;
}

/** Returns the kind of content in these folders. */
function contentKindOf(folders: readonly string[]): string {
  return (
    folders.map((name) => CONTENT_KINDS_BY_FOLDER.get(name)).find((kind) => kind !== undefined) ??
    DEFAULT_CONTENT_KIND
  );
}

/** Returns a line for each part, the largest first, then the total and warnings about limits. */
export function formatSizes(sizes: PackageSizes, limits?: PackageLimits): string {
  const lines = totalBytesBy('part', sizes).map(({ name, bytes }) => {
    const filesOfPart = sizes.filter(({ part }) => part === name);
    return formatLine(bytes, `${name}: ${formatSizesByKind(filesOfPart)}`);
  });
  lines.push(formatLine(totalBytes(sizes), 'total'));
  const nearlyFull = limits ? partsAboveLimit(limits, sizes, SIZE_WARNING_SHARE) : [];
  for (const part of nearlyFull)
    lines.push(`Warning: the ${part.name} is almost full, with ${formatUsage(part)}`);
  return lines.join('\n');
}

const formatLine = (bytes: number, text: string) => `${megabytes(bytes).padStart(6)} MB  ${text}`;

/** Lists the kinds of content and their sizes, except those that would be shown as 0.00 MB. */
function formatSizesByKind(files: PackageSizes): string {
  const shownKinds = totalBytesBy('kind', files).filter(({ bytes }) => Number(megabytes(bytes)) > 0);
  return shownKinds.map(({ name, bytes }) => `${name} ${megabytes(bytes)}`).join(', ');
}

/** Adds up the files of each part, or those of each kind. The largest sum comes first. */
function totalBytesBy(property: 'part' | 'kind', files: PackageSizes): { name: string; bytes: number }[] {
  const sums = new Map<string, number>();
  for (const file of files) {
    const name = file[property];
    const sumSoFar = sums.get(name) ?? 0;
    sums.set(name, sumSoFar + file.bytes);
  }
  const namedSums = Array.from(sums, ([name, bytes]) => ({ name, bytes }));
  return namedSums.sort((one, other) => other.bytes - one.bytes);
}

/** A part of the package whose size is limited. */
interface LimitedPart {
  readonly name: string;
  readonly bytes: number;
  readonly maxMb: number;
}

/** Returns the parts that are larger than their limit, or than a share of it. */
function partsAboveLimit(limits: PackageLimits, sizes: PackageSizes, share = 1): LimitedPart[] {
  const mainPackage = sizes.filter(({ part }) => part === MAIN_PACKAGE);
  const parts = [
    { name: MAIN_PACKAGE, bytes: totalBytes(mainPackage), maxMb: limits.maxMainPackageMb },
    { name: 'whole package', bytes: totalBytes(sizes), maxMb: limits.maxTotalMb },
  ];
  return parts.filter(({ bytes, maxMb }) => bytes > share * maxMb * BYTES_PER_MB);
}

const formatUsage = ({ bytes, maxMb }: LimitedPart) => `${megabytes(bytes)} of at most ${maxMb} MB`;

/** Returns messages about files and sizes that the platform would reject. */
export async function findLimitProblems(
  limits: PackageLimits,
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

const totalBytes = (files: PackageSizes) => files.reduce((sum, { bytes }) => sum + bytes, 0);
const megabytes = (bytes: number) => (bytes / BYTES_PER_MB).toFixed(2);

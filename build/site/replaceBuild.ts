import { createHash } from 'node:crypto';
import { copyFile, mkdir, readdir, readFile, rm, rmdir } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import { filesIn } from './subpackages.ts';

/** Each build contains a list of its files. All other files belong to the operator. */
const FILE_LIST = 'built-files.json';
const HASH_LENGTH = 10;
/** Limits the length of a message. */
const MAX_NAMED_FILES = 10;
/**
 * Stands for any content of a file: of the list itself, and of files that are being written. After an interruption, these
 * may be incomplete.
 */
const ANY_CONTENT = 'any';

/** The hash of each file, by its path. */
type FileHashes = Readonly<Record<string, string>>;

/** Adds the list of its files to a new build. With releases, the list is in the folder of the release. */
export async function addFileList(newFolder: string, releaseFolder = ''): Promise<void> {
  const list = path.join(releaseFolder, FILE_LIST);
  const hashes: Record<string, string> = { [list]: ANY_CONTENT };
  for (const file of await filesIn(newFolder)) hashes[file] = await hashOf(path.join(newFolder, file));
  await saveFileList(path.join(newFolder, list), hashes);
}

/**
 * Replaces the previous build in the output folder with a new one. The operator's own files stay. If the new build has
 * a file with the same path, the operator's file is copied to another folder first. Returns messages about such files.
 */
export async function replaceBuild(newFolder: string, outputFolder: string): Promise<string[]> {
  const previousFiles = await readFileLists(outputFolder);
  const newFiles = await readFileLists(newFolder);
  const { outdatedFiles, replacedFiles } = await compareFiles(outputFolder, previousFiles, newFiles);
  const notices = await backUpFiles(replacedFiles, outputFolder);

  const newPaths = Object.keys(newFiles);
  const newList = newPaths.find((file) => path.basename(file) === FILE_LIST)!;
  // Until all files are in place, the list also contains the previous ones.
  const unfinishedFiles = Object.fromEntries(newPaths.map((file) => [file, ANY_CONTENT]));
  await saveFileList(path.join(outputFolder, newList), { ...previousFiles, ...unfinishedFiles });
  const otherPaths = newPaths.filter((file) => file !== newList);
  await copyFiles(otherPaths, newFolder, outputFolder);
  for (const file of outdatedFiles) await removeFile(outputFolder, file);
  await saveFileList(path.join(outputFolder, newList), newFiles);

  const newNames = await readdir(newFolder);
  const otherNames = (await readdir(outputFolder)).filter((name) => !newNames.includes(name));
  if (otherNames.length > 0)
    notices.push(`Also in ${outputFolder}/, but not from this build: ${otherNames.join(', ')}`);
  return notices;
}

/** Copies the operator's files to another folder, before a build replaces them. Returns messages about them. */
async function backUpFiles(files: readonly string[], outputFolder: string): Promise<string[]> {
  if (files.length === 0) return [];
  const backupFolder = `${outputFolder}-replaced/${new Date().toISOString().replaceAll(':', '-')}`;
  await copyFiles(files, outputFolder, backupFolder);
  const names = files.slice(0, MAX_NAMED_FILES).join(', ');
  const otherCount = files.length - MAX_NAMED_FILES;
  const others = otherCount > 0 ? ` and ${otherCount} others` : '';
  return [
    `These files in ${outputFolder}/ were not from a build, or had been changed: ${names}${others}`,
    `The new build has replaced them. Their previous versions are in ${backupFolder}/`,
  ];
}

/** Returns the files of the previous build that the new one lacks, and the operator's files that it replaces. */
async function compareFiles(outputFolder: string, previousFiles: FileHashes, newFiles: FileHashes) {
  const outdatedFiles: string[] = [];
  const replacedFiles: string[] = [];
  for (const file of Object.keys({ ...previousFiles, ...newFiles })) {
    const hash = await hashOf(path.join(outputFolder, file)).catch(() => null);
    const isMissing = hash === null;
    if (isMissing || hash === newFiles[file]) continue;
    const isFromBuild = [hash, ANY_CONTENT].includes(previousFiles[file]!);
    if (isFromBuild && !(file in newFiles)) outdatedFiles.push(file);
    if (!isFromBuild && file in newFiles) replacedFiles.push(file);
  }
  return { outdatedFiles, replacedFiles };
}

/** Returns the files of all builds in a folder. A build has its list in the main folder, or in that of its release. */
async function readFileLists(folder: string): Promise<FileHashes> {
  const names = await readdir(folder).catch(() => []);
  const files: Record<string, string> = {};
  for (const list of [FILE_LIST, ...names.map((name) => path.join(name, FILE_LIST))]) {
    const listedFiles = await readFileList(path.join(folder, list));
    // A list that doesn't name itself belongs to a copy of a build, which the operator has made.
    if (list in listedFiles) Object.assign(files, listedFiles);
  }
  return files;
}

/** Returns an empty list if the file is missing or damaged. */
function readFileList(file: string): Promise<FileHashes> {
  return readFile(file, 'utf8')
    .then(JSON.parse)
    .catch(() => ({}));
}

function saveFileList(file: string, files: FileHashes): Promise<void> {
  return writeFileAtomically(file, JSON.stringify(files));
}

async function hashOf(file: string): Promise<string> {
  return createHash('sha256')
    .update(await readFile(file))
    .digest('hex')
    .slice(0, HASH_LENGTH);
}

async function copyFiles(files: readonly string[], from: string, to: string): Promise<void> {
  for (const file of files) {
    const target = path.join(to, file);
    await mkdir(path.dirname(target), { recursive: true });
    await copyFile(path.join(from, file), target);
  }
}

/** Removes a file, and the folders that are empty without it. */
async function removeFile(outputFolder: string, file: string): Promise<void> {
  await rm(path.join(outputFolder, file));
  for (let folder = path.dirname(file); folder !== '.'; folder = path.dirname(folder)) {
    const isRemoved = await rmdir(path.join(outputFolder, folder)).then(
      () => true,
      () => false,
    );
    if (!isRemoved) return;
  }
}

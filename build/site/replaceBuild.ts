import { createHash } from 'node:crypto';
import { copyFile, mkdir, readFile, rm, rmdir } from 'node:fs/promises';
import path from 'node:path';
import { writeFileAtomically } from '../cache.ts';
import { filesIn } from './subpackages.ts';

/** Lists the files of a build, in its folder. All other files belong to the operator. */
const FILE_LIST = 'built-files.json';
const HASH_LENGTH = 10;
/** Replaces the hash of a file while it is being written. After an interruption, the file may be incomplete. */
const UNFINISHED = 'unfinished';

/** The hash of each file, by its path. */
type FileHashes = Readonly<Record<string, string>>;

/** Adds the list of its files to a new build. */
export async function addFileList(newFolder: string): Promise<void> {
  const hashes: Record<string, string> = {};
  for (const file of await filesIn(newFolder)) hashes[file] = await hashOf(path.join(newFolder, file));
  await saveFileList(newFolder, hashes);
}

/**
 * Replaces the previous build in the output folder with a new one. The operator's own files stay. If the new build has
 * a file with the same path, the operator's file is copied to another folder first. Returns a message if that happens.
 */
export async function replaceBuild(newFolder: string, outputFolder: string): Promise<string[]> {
  const previousFiles = await readFileList(outputFolder);
  const newFiles = await readFileList(newFolder);
  const { outdatedFiles, replacedFiles } = await compareFiles(outputFolder, previousFiles, newFiles);
  const backupFolder = `${outputFolder}-replaced/${new Date().toISOString().replaceAll(':', '-')}`;
  await copyFiles(replacedFiles, outputFolder, backupFolder);

  const newPaths = Object.keys(newFiles);
  const unfinishedFiles = Object.fromEntries(newPaths.map((file) => [file, UNFINISHED]));
  await saveFileList(outputFolder, { ...previousFiles, ...unfinishedFiles });
  await copyFiles(newPaths, newFolder, outputFolder);
  for (const file of outdatedFiles) await removeFile(outputFolder, file);
  await saveFileList(outputFolder, newFiles);

  if (replacedFiles.length === 0) return [];
  return [
    `These files in ${outputFolder}/ were not from a build, or had been changed: ${replacedFiles.join(', ')}`,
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
    const isFromBuild = [hash, UNFINISHED].includes(previousFiles[file]!);
    if (isFromBuild && !(file in newFiles)) outdatedFiles.push(file);
    if (!isFromBuild && file in newFiles) replacedFiles.push(file);
  }
  return { outdatedFiles, replacedFiles };
}

/** Returns an empty list if there is none, or if it is damaged. */
function readFileList(folder: string): Promise<FileHashes> {
  return readFile(path.join(folder, FILE_LIST), 'utf8')
    .then(JSON.parse)
    .catch(() => ({}));
}

function saveFileList(folder: string, files: FileHashes): Promise<void> {
  return writeFileAtomically(path.join(folder, FILE_LIST), JSON.stringify(files));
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

/*
 * Runs real builds in a temporary folder and checks which files remain in the output folder and
 * which are copied aside. Tests write the operator's files straight into the output folder, while
 * `build` fills a separate folder, adds its file list and then replaces the previous build, so the
 * hashes in that list tell the two kinds of files apart.
 */
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { writeFileAtomically } from '../cache.ts';
import { addFileList, replaceBuild } from './replaceBuild.ts';
import { filesIn } from './subpackages.ts';

type Files = Readonly<Record<string, string>>;

let temporaryFolder: string;
let outputFolder: string;

beforeEach(async () => {
  temporaryFolder = await mkdtemp(path.join(tmpdir(), 'build-'));
  // Only a path: the folder doesn't exist until the first write, so a test that starts with
  // `build` also covers a missing output folder.
  outputFolder = path.join(temporaryFolder, 'dist');
});
afterEach(() => rm(temporaryFolder, { recursive: true }));

async function writeFiles(folder: string, files: Files): Promise<void> {
  for (const [file, content] of Object.entries(files))
    await writeFileAtomically(path.join(folder, file), content);
}

/** Makes a build with these files, and puts it into the output folder. */
async function build(files: Files, releaseFolder?: string): Promise<void> {
  const newFolder = await mkdtemp(path.join(temporaryFolder, 'new-'));
  await writeFiles(newFolder, files);
  await addFileList(newFolder, releaseFolder);
  await replaceBuild(newFolder, outputFolder);
}

async function contentsOf(folder: string): Promise<Files> {
  // With releases, the list is in a subfolder, as in `old/built-files.json`, so only its base name
  // is compared.
  const files = (await filesIn(folder)).filter((file) => path.basename(file) !== 'built-files.json');
  const contents = files.map(async (file) => [file, await readFile(path.join(folder, file), 'utf8')]);
  return Object.fromEntries(await Promise.all(contents));
}

/** Returns the files that the build has replaced although they were the operator's. */
async function backups(): Promise<Files> {
  const contents = await contentsOf(temporaryFolder);
  const copies = Object.entries(contents).filter(([file]) => file.startsWith('dist-replaced/'));
  // Drops the first two parts, the backup folder and the time: only `game.json` is left of its
  // path. Backups of several builds are merged.
  return Object.fromEntries(copies.map(([file, content]) => [file.split('/').slice(2).join('/'), content]));
}

test('a new build replaces the previous one, but keeps the files of the operator', async () => {
  const operatorFiles = { 'sign/private.pem': 'key', 'games/notes.txt': 'mine' };
  await writeFiles(outputFolder, operatorFiles);
  await build({ 'game.js': 'old', 'games/frog/main.js': 'old', 'logo.png': 'default' });
  // This content doesn't match the listed hash, so the logo now counts as the operator's. The next
  // build has no logo, so it stays without a backup.
  await writeFiles(outputFolder, { 'logo.png': 'the logo of the operator' });

  await build({ 'game.js': 'new' });

  const files = { ...operatorFiles, 'game.js': 'new', 'logo.png': 'the logo of the operator' };
  expect(await contentsOf(outputFolder)).toEqual(files);
  expect(await backups()).toEqual({});
});

test('a new release replaces the previous one, which has another folder', async () => {
  await build({ 'index.html': 'old', 'old/page.js': '' }, 'old');
  await build({ 'index.html': 'new', 'new/page.js': '' }, 'new');

  expect(await contentsOf(outputFolder)).toEqual({ 'index.html': 'new', 'new/page.js': '' });
});

test('a file of the operator is copied to another folder before a build replaces it', async () => {
  await writeFiles(outputFolder, { 'game.json': 'written by the operator' });
  await build({ 'game.json': 'old', 'game.js': 'old' });
  expect(await backups()).toEqual({ 'game.json': 'written by the operator' });

  await writeFiles(outputFolder, { 'game.js': 'changed by the operator' });
  await build({ 'game.json': 'new', 'game.js': 'new' });

  expect(await contentsOf(outputFolder)).toEqual({ 'game.json': 'new', 'game.js': 'new' });
  // The backup of `game.json` from the first build is still there, so only part of the result is
  // compared.
  expect(await backups()).toMatchObject({ 'game.js': 'changed by the operator' });
});

test('a build after an interrupted one leaves no files of either earlier build', async () => {
  await build({ 'index.html': 'first', 'first/page.js': '' }, 'first');
  const interruptedFolder = path.join(temporaryFolder, 'interrupted');
  await writeFiles(interruptedFolder, {
    'index.html': 'second',
    'second/page.js': '',
    'second/tables.js': '',
  });
  await addFileList(interruptedFolder, 'second');
  // The list still names this file, so copying fails when `index.html` and `second/page.js` are in
  // place, but before the first build's files are removed.
  await rm(path.join(interruptedFolder, 'second/tables.js'));
  await expect(replaceBuild(interruptedFolder, outputFolder)).rejects.toThrow('tables.js');
  // Imitates a file that was cut off while being written. The unfinished list has `any` instead of
  // its hash, so the third build replaces it without a backup.
  await writeFiles(outputFolder, { 'index.html': 'sec' });

  await build({ 'index.html': 'third', 'third/page.js': '' }, 'third');

  expect(await contentsOf(outputFolder)).toEqual({ 'index.html': 'third', 'third/page.js': '' });
  expect(await backups()).toEqual({});
});

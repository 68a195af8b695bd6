import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { loader, runFor } from '#engine';
import { environment } from '../environment.ts';
import { FakeFiles } from '../fakes/FakeFiles.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { startOnPlatform } from '../fakes/startOnPlatform.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { FileSysMgr } from './FileSysMgr.ts';
import { ResLoader } from './ResLoader.ts';
import { ZipPack } from './ZipPack.ts';
import type { ResourcePackState } from './ZipPackLoader.ts';
import { ZipPackLoader } from './ZipPackLoader.ts';

const SERVER_URL = 'https://cdn.test';
const MAIN_PACK = '';
/** The result if no pack can be used: files are read from the package itself. */
const OWN_FILES: ResourcePackState = { isUpToDate: true, root: '' };
let folder: string;
let files: FakeFiles;

const createZip = (contents: Record<string, string>): Uint8Array =>
  zipSync(Object.fromEntries(Object.entries(contents).map(([name, text]) => [name, strToU8(text)])));

const loadPack = (ver: string, name = MAIN_PACK): Promise<ResourcePackState> =>
  new Promise((done) => ZipPackLoader.checkVersion(SERVER_URL, name, ver, done));

/** Returns the content of a file in the pack. */
const readPackFile = ({ root }: ResourcePackState, file = 'a.txt'): string | null =>
  root === null ? null : fs.readFileSync(`${root}${file}`, 'utf8');

/** Loads the pack, and returns the reported progress. */
async function loadPackWithProgress(ver: string): Promise<{ pack: ResourcePackState; progress: number[] }> {
  const progress: number[] = [];
  const pack = await new Promise<ResourcePackState>((done) =>
    ZipPackLoader.checkVersion(SERVER_URL, MAIN_PACK, ver, done, (share) => progress.push(share)),
  );
  return { pack, progress };
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  folder = fs.mkdtempSync(path.join(tmpdir(), 'packs-'));
  files = new FakeFiles(path.join(folder, 'user'));
  fs.mkdirSync(files.env.USER_DATA_PATH);
  environment.runtime = files;
  files.serverFiles.set(`${SERVER_URL}/1.0/res.zip`, createZip({ 'a.txt': 'main 1.0', 'fgui/b.txt': '' }));
});

afterEach(() => fs.rmSync(folder, { recursive: true }));

test('a pack is downloaded only once', async () => {
  await loadPack('1.0');

  const pack = await loadPack('1.0');

  expect(readPackFile(pack)).toBe('main 1.0');
  expect(files.downloadedUrls).toHaveLength(1);
});

test('installing another version of a resource pack deletes the old one, but no other files', async () => {
  await loadPack('1.0');
  const { USER_DATA_PATH: userFolder } = files.env;
  fs.writeFileSync(`${userFolder}/save.json`, 'mine');
  // The server can also go back to an older version.
  const olderVersion = '0.9';
  files.serverFiles.set(`${SERVER_URL}/${olderVersion}/res.zip`, createZip({ 'a.txt': 'main 0.9' }));

  const pack = await loadPack(olderVersion);

  expect(pack.isUpToDate).toBe(true);
  expect(readPackFile(pack)).toBe('main 0.9');
  expect(fs.existsSync(`${userFolder}/1.0`)).toBe(false);
  expect(fs.readFileSync(`${userFolder}/save.json`, 'utf8')).toBe('mine');
});

test('two requests for the same pack share one download and its progress', async () => {
  files.downloadMs = 5 * 60_000;

  const requests = [loadPackWithProgress('1.0'), loadPackWithProgress('1.0')];

  for (const { pack, progress } of await Promise.all(requests)) {
    expect(readPackFile(pack)).toBe('main 1.0');
    expect(progress).toEqual([0, 0.5, 1]);
  }
  expect(files.downloadedUrls).toHaveLength(1);
});

/** Loads a pack until a part of it is unpacked, as if the app was closed then. */
function loadPartOfPack(ver: string): Promise<void> {
  return new Promise((stop) => {
    const manager = files.getFileSystemManager();
    manager.unzip = ({ targetPath }) => {
      fs.writeFileSync(`${targetPath}/a.txt`, 'half');
      stop();
    };
    files.getFileSystemManager = () => manager;
    void loadPack(ver);
  });
}

test('a resource pack is not used if its unpacking was interrupted', async () => {
  const { USER_DATA_PATH: userFolder } = files.env;
  // The same version was installed before, but its files have been deleted.
  fs.writeFileSync(`${userFolder}/versions.json`, '{"ver": "1.0"}');

  await loadPartOfPack('1.0');

  expect(fs.readdirSync(`${userFolder}/1.0`)).toEqual(['a.txt']);
  expect(new ZipPack(FileSysMgr.getInstance()!, MAIN_PACK).currentVersionFolder).toBeNull();
});

test.each([
  ['is missing on the server', null],
  ['is not an archive', strToU8('<html>')],
  ['contains a path out of its folder', createZip({ 'a.txt': 'new', '../../evil.txt': 'x' })],
  ['contains an absolute path', createZip({ 'a.txt': 'new', '/evil.txt': 'x' })],
])('the old version of a resource pack stays in use when an update %s', async (_what, update) => {
  await loadPack('1.0');
  if (update) files.serverFiles.set(`${SERVER_URL}/2.0/res.zip`, update);

  const pack = await loadPack('2.0');

  expect(pack.isUpToDate).toBe(false);
  expect(readPackFile(pack)).toBe('main 1.0');
  const allFiles = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });
  expect(allFiles.filter((file) => file.endsWith('evil.txt'))).toEqual([]);
  expect(readPackFile(await loadPack('1.0'))).toBe('main 1.0');
});

test.each([
  { ver: '1.0', name: '../other' },
  { ver: '../1.0', name: 'a' },
  { ver: '/1.0', name: 'a' },
])('version $ver of the pack $name is refused because its path is unsafe', async ({ ver, name }) => {
  expect(await loadPack(ver, name)).toEqual({ isUpToDate: false, root: null });
  expect(files.downloadedUrls).toEqual([]);
});

test('two resource packs with the same version keep their own files', async () => {
  // The server also has version 1.0 of the main pack.
  files.serverFiles.set(`${SERVER_URL}/packs/sea/1.0/res.zip`, createZip({ 'a.txt': 'sea 1.0' }));

  const mainPack = await loadPack('1.0');
  const seaPack = await loadPack('1.0', 'sea');

  expect(readPackFile(mainPack)).toBe('main 1.0');
  expect(readPackFile(seaPack)).toBe('sea 1.0');

  // After a failed update, both packs still have their own files.
  const seaPackAfterFailure = await loadPack('3.0', 'sea');
  expect(seaPackAfterFailure.isUpToDate).toBe(false);
  expect(readPackFile(seaPackAfterFailure)).toBe('sea 1.0');
  expect(readPackFile(mainPack)).toBe('main 1.0');
});

test("the package's own files are used if the runtime can't unpack archives", async () => {
  files.canUnzip = false;

  expect(await loadPack('1.0')).toEqual(OWN_FILES);
});

/** Starts Douyin, which loads all files except the first ones from a resource pack. */
function startDouyin(): void {
  const tt = Object.assign(new FakeRuntime(), {
    env: files.env,
    downloadFile: files.downloadFile.bind(files),
    getFileSystemManager: () => files.getFileSystemManager(),
  });
  startOnPlatform({ tt, adConfig: { cdn: SERVER_URL } });
}

/** Downloads the resource pack, which contains everything from the launcher on. */
const loadResourcePack = () =>
  new Promise((done) =>
    PlatMgr.loadSubpackage({}, ({ code }) => done(code === 0 ? 'loaded' : `error ${code}`)),
  );

test('Douyin reports an error if the resource pack is missing', async () => {
  files.serverFiles.clear();
  startDouyin();

  expect(await loadResourcePack()).toBe('error 1');
});

/** Makes the loader read local files until the test ends. */
function readLocalFiles(): void {
  const { root, source } = loader;
  onTestFinished(() => void Object.assign(loader, { root, source }));
  loader.source = { ...source, readBytes: (file, answer) => answer(fs.readFileSync(file)) };
}

test('on Douyin, all files come from the downloaded pack', async () => {
  const paths = ['res/fgui/Home.json', 'subpack2/fgui/Game.json', 'subpack2/sk/hero.json'];
  const packedFiles = Object.fromEntries(paths.map((name) => [name, '"from the pack"']));
  files.serverFiles.set(`${SERVER_URL}/1.0.0/res.zip`, createZip(packedFiles));
  startDouyin();
  readLocalFiles();

  expect(await loadResourcePack()).toBe('loaded');
  loader.load(paths.map((url) => ({ url, type: 'json' })));
  runFor(50);

  expect(paths.map((url) => loader.get(url))).toEqual(paths.map(() => 'from the pack'));
});

test('loading a list of files fails if one of them is missing or outside of the folder', async () => {
  ZipPackLoader.BATH_PATH = SERVER_URL;
  files.serverFiles.set(`${SERVER_URL}/deep/er/a.txt`, strToU8('a'));
  const loadList = (names: string[]) => new Promise((done) => ResLoader.Inst.loadList(names, false, done));

  expect(await loadList(['deep/er/a.txt'])).toBe(true);
  expect(await loadList(['deep/er/a.txt', 'gone.txt'])).toBe(false);
  expect(await loadList(['../evil.txt'])).toBe(false);

  expect(files.downloadedUrls).toEqual([`${SERVER_URL}/deep/er/a.txt`, `${SERVER_URL}/gone.txt`]);
});

/** Calls a file method, and returns what its callback receives. */
function replyOf(callMethod: (onReply: (hasSucceeded: boolean, result: unknown) => void) => void) {
  const replies: { hasSucceeded: boolean; result: unknown }[] = [];
  callMethod((hasSucceeded, result) => replies.push({ hasSucceeded, result }));
  expect(replies).toHaveLength(1);
  return replies[0];
}

test('file methods pass their result to a callback', () => {
  const fileSys = FileSysMgr.getInstance()!;
  const newFolder = `${fileSys.GetUserData()}a/b/c`;
  const newFile = `${newFolder}/d.txt`;

  const folderReply = replyOf((onReply) => fileSys.MkDir(newFolder, onReply));
  const fileReply = replyOf((onReply) => fileSys.WriteFile(newFile, 'four', 'utf8', onReply));
  const sizeReply = replyOf((onReply) => fileSys.GetSize(newFile, onReply));

  // Methods without a result of their own pass `true`.
  expect(folderReply).toEqual({ hasSucceeded: true, result: true });
  expect(fileReply).toEqual({ hasSucceeded: true, result: true });
  expect(sizeReply).toEqual({ hasSucceeded: true, result: 'four'.length });
});

test('file methods pass details about an error to a callback', () => {
  const fileSys = FileSysMgr.getInstance()!;
  const file = `${fileSys.GetUserData()}d.txt`;
  const missingFile = `${fileSys.GetUserData()}gone`;
  fileSys.WriteFileSync(file, 'four');

  const expectedSize = 5;
  const sizeReply = replyOf((onReply) => fileSys.CheckFileSize(file, expectedSize, onReply));
  const missingFileReply = replyOf((onReply) => fileSys.ReadFile(missingFile, 'utf8', onReply));

  const errMsg = `wrong file size: ${expectedSize} ${'four'.length}`;
  expect(sizeReply).toEqual({ hasSucceeded: false, result: { url: file, errMsg } });
  expect(missingFileReply).toMatchObject({ hasSucceeded: false, result: { url: missingFile } });
});

/*
 * Tests how resource packs and single files get from a content server into a temporary folder, and
 * which copy the game then reads. A fake runtime with a real folder on disk serves the uploaded
 * archives, so the tests look at real files and at the list of downloaded URLs. Before each test,
 * that fake becomes the environment's runtime, and version 1.0 of the main pack is put on its
 * server. Time is simulated: requests are sent first, then the engine's clock is advanced until
 * they answer. The Douyin tests go through the platform start and tell the two copies of a file
 * apart by an `origin` field.
 */
import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { FileCallback } from '#engine';
import { loader, runFor } from '#engine';
import { environment } from '../environment.ts';
import { FakeFiles } from '../fakes/FakeFiles.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { startOnPlatform } from '../fakes/startOnPlatform.ts';
import { PlatMgr } from '../PlatMgr.ts';
import type { RequestOutcome } from '../requestOutcome.ts';
import { FileSysMgr } from './FileSysMgr.ts';
import { ResLoader } from './ResLoader.ts';
import { ZipPack } from './ZipPack.ts';
import { ZipPackLoader } from './ZipPackLoader.ts';

const SERVER_URL = 'https://cdn.test';
const MAIN_PACK = '';
/** Replaces the folder of a pack that can't be used. */
const NO_FOLDER = '';
/**
 * Upper limit of simulated time for one request. It must exceed the slowest download of the tests,
 * 20 minutes, which takes 1200 of the 3600 steps.
 */
const HOUR_SECONDS = 3600;
let folder: string;
/**
 * Replaced before each test, so a test may change its server files, delays or methods without
 * affecting the next one.
 */
let files: FakeFiles;

const createZip = (contents: Record<string, string>): Uint8Array =>
  zipSync(Object.fromEntries(Object.entries(contents).map(([name, text]) => [name, strToU8(text)])));

/** Sends a request, and lets time pass until it is answered. */
async function answerOf<Answer>(send: (answer: (value: Answer) => void) => void): Promise<Answer> {
  const answers: Answer[] = [];
  send((answer) => answers.push(answer));
  // Is skipped entirely if the request was answered synchronously. Otherwise each pass advances
  // the clock by one second, so the 30-second limit for unpacking costs about 30 passes and no
  // real waiting.
  for (let second = 0; second < HOUR_SECONDS && answers.length === 0; second++) {
    // Other requests can start in between.
    await null;
    runFor(1000);
  }
  // Fails both for a request without an answer after an hour and for one that has called back
  // twice by now.
  expect(answers).toHaveLength(1);
  return answers[0]!;
}

/** Returns the folder of the pack. */
const loadPack = (ver: string, name = MAIN_PACK): Promise<string> =>
  answerOf((done) => ZipPackLoader.checkVersion(SERVER_URL, name, ver, done));

/** Returns the content of a file in the pack. */
const readPackFile = (root: string): string => fs.readFileSync(`${root}a.txt`, 'utf8');

/** Loads the pack, and returns the latest progress. */
async function loadPackWithProgress(ver: string): Promise<{ pack: string; progress: number }> {
  let progress = 0;
  const pack = await answerOf<string>((done) =>
    ZipPackLoader.checkVersion(SERVER_URL, MAIN_PACK, ver, done, (share) => {
      // `ZipPack` divides the percentage of the runtime by 100, so a finished download gives 1.
      // The value stays 0 if the pack is already on the device, because then nothing is reported.
      progress = share;
    }),
  );
  return { pack, progress };
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  folder = fs.mkdtempSync(path.join(tmpdir(), 'packs-'));
  // The user folder is one level below the temporary folder. A file that escapes by two levels
  // from `user/2.0` thus still lands in the temporary folder, where a test can find it and
  // `afterEach` removes it.
  files = new FakeFiles(path.join(folder, 'user'));
  fs.mkdirSync(files.env.USER_DATA_PATH);
  // `FileSysMgr` reads this field in each call, so the new fake takes effect without resetting
  // anything else.
  environment.runtime = files;
  files.serverFiles.set(`${SERVER_URL}/1.0/res.zip`, createZip({ 'a.txt': 'main 1.0', 'fgui/b.txt': '' }));
});

afterEach(() => fs.rmSync(folder, { recursive: true }));

test('a pack is downloaded only once', async () => {
  await loadPack('1.0');

  // The version file now names 1.0 and its folder has files, so `checkVersion` answers without
  // calling `update`.
  const pack = await loadPack('1.0');

  expect(readPackFile(pack)).toBe('main 1.0');
  expect(files.downloadedUrls).toHaveLength(1);
});

test('installing another version of a resource pack deletes the old one, but no other files', async () => {
  await loadPack('1.0');
  const { USER_DATA_PATH: userFolder } = files.env;
  // The versions of the main pack lie directly in the user folder, next to files like this one.
  // Removing an old version must therefore delete its folder only, not the folder around it.
  fs.writeFileSync(`${userFolder}/save.json`, 'mine');
  // The server can also go back to an older version.
  const olderVersion = '0.9';
  files.serverFiles.set(`${SERVER_URL}/${olderVersion}/res.zip`, createZip({ 'a.txt': 'main 0.9' }));

  const pack = await loadPack(olderVersion);

  expect(readPackFile(pack)).toBe('main 0.9');
  expect(fs.existsSync(`${userFolder}/1.0`)).toBe(false);
  expect(fs.readFileSync(`${userFolder}/save.json`, 'utf8')).toBe('mine');
});

test('two requests for the same pack share one download and its progress', async () => {
  // Both calls register before either of them lets time pass. The second finds the listeners of
  // the first under the same version folder and joins them, instead of emptying the folder and
  // downloading again.
  const requests = [loadPackWithProgress('1.0'), loadPackWithProgress('1.0')];

  for (const { pack, progress } of await Promise.all(requests)) {
    expect(readPackFile(pack)).toBe('main 1.0');
    expect(progress).toBe(1);
  }
  expect(files.downloadedUrls).toHaveLength(1);
});

/** Makes the runtime stop after the first file of an archive, as if the app was closed then. */
function interruptUnpacking(): void {
  // The changed manager is kept and returned from then on, so that later calls also get the
  // replaced `unzip`. It calls neither `success` nor `fail`, which means that only the timeout of
  // `ZipPack` can end the update.
  const manager = files.getFileSystemManager();
  manager.unzip = ({ targetPath }) => fs.writeFileSync(`${targetPath}/a.txt`, 'half');
  files.getFileSystemManager = () => manager;
}

test('a resource pack is not used if its unpacking was interrupted', async () => {
  const { USER_DATA_PATH: userFolder } = files.env;
  // The same version was installed before, but its files have been deleted.
  fs.writeFileSync(`${userFolder}/versions.json`, '{"ver": "1.0"}');

  interruptUnpacking();
  await loadPack('1.0');

  // The folder isn't empty, so the next check can't pass just because of that. What rules the
  // version out is that `createEmptyFolder` deleted the version file before unpacking. Otherwise
  // the file would still name 1.0, and the half-written folder would count as complete.
  expect(fs.readdirSync(`${userFolder}/1.0`)).toEqual(['a.txt']);
  expect(new ZipPack(FileSysMgr.getInstance()!, MAIN_PACK).currentVersionFolder).toBeNull();
});

test.each([
  ['is missing on the server', null],
  ['is not an archive', strToU8('<html>')],
  ['contains a path out of its folder', createZip({ 'a.txt': 'new', '../../evil.txt': 'x' })],
  ['contains an absolute path', createZip({ 'a.txt': 'new', '/evil.txt': 'x' })],
])('an older version of a resource pack is not used when an update %s', async (_what, update) => {
  await loadPack('1.0');
  if (update) files.serverFiles.set(`${SERVER_URL}/2.0/res.zip`, update);

  // The folder of 1.0 would be a wrong answer here although that version is intact, because the
  // scripts asked for 2.0.
  expect(await loadPack('2.0')).toBe(NO_FOLDER);

  const allFiles = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });
  expect(allFiles.filter((file) => file.endsWith('evil.txt'))).toEqual([]);
  expect(readPackFile(await loadPack('1.0'))).toBe('main 1.0');
});

test.each([
  { ver: '1.0', name: '../other' },
  { ver: '../1.0', name: 'a' },
  { ver: '/1.0', name: 'a' },
])('version $ver of the pack $name is refused because its path is unsafe', async ({ ver, name }) => {
  expect(await loadPack(ver, name)).toBe(NO_FOLDER);
  // The names are checked before the download starts, so the server gets no request.
  expect(files.downloadedUrls).toEqual([]);
});

test('two resource packs with the same version keep their own files', async () => {
  // The server also has version 1.0 of the main pack.
  files.serverFiles.set(`${SERVER_URL}/packs/sea/1.0/res.zip`, createZip({ 'a.txt': 'sea 1.0' }));

  const mainPack = await loadPack('1.0');
  const seaPack = await loadPack('1.0', 'sea');

  // Read only after both installations, so a pack that overwrote or removed the other's files
  // would be noticed. The folders are `1.0` and `packs/sea/1.0`.
  expect(readPackFile(mainPack)).toBe('main 1.0');
  expect(readPackFile(seaPack)).toBe('sea 1.0');
});

/** Adds a resource pack to the server, in the version that the scripts of the package need. */
const uploadPack = (contents: Record<string, string>): void =>
  void files.serverFiles.set(`${SERVER_URL}/1.0.0/res.zip`, createZip(contents));

/**
 * The two descriptions cover both ways to name sheets: a list in `sheets` and a single name in
 * `sheet`. The names are relative to the folder of the description, so this one needs
 * `res/fgui/Home_0.webp`.
 */
const HOME = 'res/fgui/Home.json';
const FIGURE = 'subpack2/sk/hero.json';
const completePack: Readonly<Record<string, string>> = {
  [HOME]: '{"origin": "pack", "sheets": ["Home_0.webp"]}',
  'res/fgui/Home_0.webp': '',
  [FIGURE]: '{"origin": "pack", "sheet": "hero.webp"}',
  'subpack2/sk/hero.webp': '',
};

/** Starts Douyin and loads the launcher and a figure. Returns whether they come from the pack or the package itself. */
async function startDouyin(): Promise<{ home: unknown; figure: unknown }> {
  const { root, source } = loader;
  // Registered before the loader is changed, so it is also restored when an expectation fails.
  // Releasing both files keeps a later test from getting the copy that this one loaded.
  onTestFinished(() => {
    Object.assign(loader, { root, source });
    for (const url of [HOME, FIGURE]) loader.release(url);
  });
  const tt = Object.assign(new FakeRuntime(), {
    env: files.env,
    downloadFile: files.downloadFile.bind(files),
    // Looks up the method at the time of the call, so a replacement by `interruptUnpacking`
    // applies here too.
    getFileSystemManager: () => files.getFileSystemManager(),
  });
  startOnPlatform({ tt, adConfig: { cdn: SERVER_URL } });
  loader.root = '';
  loader.source = { ...source, readBytes: readFromDevice };

  const { code } = await answerOf<RequestOutcome>((done) => PlatMgr.loadSubpackage({}, done));
  // The start must succeed even if the pack can't be used, because the package has its own files.
  expect(code).toBe(0);
  loader.load([HOME, FIGURE].map((url) => ({ url, type: 'json' })));
  runFor(50);
  // Gives undefined if a file wasn't loaded at all, which matches neither `pack` nor `package`.
  const originOf = (url: string) => loader.get<{ origin: string }>(url)?.origin;
  return { home: originOf(HOME), figure: originOf(FIGURE) };
}

/** Reads a file of the package itself, or one with an absolute path. */
function readFromDevice(file: string, answer: FileCallback<Uint8Array>): void {
  // Paths in the pack are absolute, because they begin with the temporary folder. If one doesn't
  // exist, the null makes `PackFiles` ask again without the pack's folder, and that relative path
  // gets the answer of the package.
  if (!path.isAbsolute(file)) answer(strToU8('{"origin": "package"}'));
  else answer(fs.existsSync(file) ? fs.readFileSync(file) : null);
}

test.each([
  { speed: 'fast', downloadMs: 0, knowsTimeout: true },
  { speed: 'slow', downloadMs: 20 * 60_000, knowsTimeout: true },
  { speed: 'slow, on older versions of Douyin,', downloadMs: 20 * 60_000, knowsTimeout: false },
])(
  'on Douyin, all files come from the pack after a $speed download',
  async ({ downloadMs, knowsTimeout }) => {
    Object.assign(files, { downloadMs, knowsTimeout });
    uploadPack(completePack);

    expect(await startDouyin()).toEqual({ home: 'pack', figure: 'pack' });
  },
);

// `breakPack` is a function because this table is built before `beforeEach` has created `files`.
test.each([
  { problem: 'is missing on the server', breakPack: () => files.serverFiles.clear() },
  { problem: 'cannot be unpacked', breakPack: () => Object.assign(files, { canUnzip: false }) },
  { problem: 'is never unpacked', breakPack: interruptUnpacking },
])("on Douyin, the package's own files are used if the pack $problem", async ({ breakPack }) => {
  // Uploaded first, because clearing the server must also remove this pack.
  uploadPack(completePack);
  breakPack();

  expect(await startDouyin()).toEqual({ home: 'package', figure: 'package' });
});

test("on Douyin, a download without progress is aborted, and the package's own files are used", async () => {
  uploadPack(completePack);
  files.downloadMs = Number.POSITIVE_INFINITY;

  expect(await startDouyin()).toEqual({ home: 'package', figure: 'package' });
  expect(files.latestDownload?.isAborted).toBe(true);
});

// The replacement is decided for each description. Without `hero.webp`, for example, the figure's
// description is present in the pack but rejected, while the launcher still comes from the pack.
test.each([
  { missingFile: HOME, home: 'package', figure: 'pack' },
  { missingFile: 'res/fgui/Home_0.webp', home: 'package', figure: 'pack' },
  { missingFile: 'subpack2/sk/hero.webp', home: 'pack', figure: 'package' },
])('on Douyin, the package itself replaces $missingFile if the pack lacks it', async (row) => {
  const { [row.missingFile]: _missing, ...incompletePack } = completePack;
  uploadPack(incompletePack);

  expect(await startDouyin()).toEqual({ home: row.home, figure: row.figure });
});

test('loading a list of files fails if one of them is missing or outside of the folder', async () => {
  ZipPackLoader.BATH_PATH = SERVER_URL;
  files.serverFiles.set(`${SERVER_URL}/deep/er/a.txt`, strToU8('a'));
  const loadList = (names: string[]) =>
    answerOf<boolean>((done) => ResLoader.Inst.loadList(names, false, done));

  expect(await loadList(['deep/er/a.txt'])).toBe(true);
  expect(await loadList(['deep/er/a.txt', 'gone.txt'])).toBe(false);
  expect(await loadList(['../evil.txt'])).toBe(false);

  // The second list finds `a.txt` on the device and requests only `gone.txt`. The path with `..`
  // is refused before any request.
  expect(files.downloadedUrls).toEqual([`${SERVER_URL}/deep/er/a.txt`, `${SERVER_URL}/gone.txt`]);
});

/** Calls a file method, and returns what its callback receives. */
function replyOf(callMethod: (onReply: (hasSucceeded: boolean, result: unknown) => void) => void) {
  const replies: { hasSucceeded: boolean; result: unknown }[] = [];
  callMethod((hasSucceeded, result) => replies.push({ hasSucceeded, result }));
  // Checked right after the call, so the method must reply synchronously and exactly once.
  expect(replies).toHaveLength(1);
  return replies[0];
}

test('file methods pass their result to a callback', () => {
  const fileSys = FileSysMgr.getInstance()!;
  const newFolder = `${fileSys.GetUserData()}a/b/c`;
  const newFile = `${newFolder}/d.txt`;

  // Creates three levels at once. The order matters: the file needs this folder, and its size can
  // only be read once it is written.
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

  // The expected size comes first, then the actual one: `wrong file size: 5 4`.
  const errMsg = `wrong file size: ${expectedSize} ${'four'.length}`;
  expect(sizeReply).toEqual({ hasSucceeded: false, result: { url: file, errMsg } });
  // Compares only the path, because the message for a missing file isn't fixed here.
  expect(missingFileReply).toMatchObject({ hasSucceeded: false, result: { url: missingFile } });
});

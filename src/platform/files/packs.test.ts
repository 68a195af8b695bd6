import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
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
let folder: string;
let files: FakeFiles;

const createZip = (contents: Record<string, string>): Uint8Array =>
  zipSync(Object.fromEntries(Object.entries(contents).map(([name, text]) => [name, strToU8(text)])));

const loadPack = (ver: string, name = ''): Promise<ResourcePackState> =>
  new Promise((done) => ZipPackLoader.checkVersion(SERVER_URL, name, ver, done));

/** Returns the content of a file in the pack. */
const readPackFile = ({ root }: ResourcePackState, file = 'a.txt'): string | null =>
  root === null ? null : fs.readFileSync(`${root}${file}`, 'utf8');

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  folder = fs.mkdtempSync(path.join(tmpdir(), 'packs-'));
  files = new FakeFiles(path.join(folder, 'user'));
  fs.mkdirSync(files.env.USER_DATA_PATH);
  environment.runtime = files;
  files.serverFiles.set(`${SERVER_URL}/1.0/res.zip`, createZip({ 'a.txt': 'old', 'fgui/b.txt': '' }));
});

afterEach(() => fs.rmSync(folder, { recursive: true }));

test('a pack is downloaded once, and a new version replaces only the old one', async () => {
  const parts: number[] = [];
  await new Promise((done) =>
    ZipPackLoader.checkVersion(SERVER_URL, '', '1.0', done, (part) => parts.push(part)),
  );
  expect(parts).toEqual([0, 0.5, 1]);
  expect(readPackFile(await loadPack('1.0'))).toBe('old');
  expect(files.downloadedUrls).toHaveLength(1);

  const save = path.join(files.env.USER_DATA_PATH, 'save.json');
  fs.writeFileSync(save, 'mine');
  files.serverFiles.set(`${SERVER_URL}/0.9/res.zip`, createZip({ 'a.txt': 'new' }));
  const packState = await loadPack('0.9');
  expect([packState.isUpToDate, readPackFile(packState)]).toEqual([true, 'new']);
  expect(fs.existsSync(path.join(files.env.USER_DATA_PATH, '1.0'))).toBe(false);
  expect(fs.readFileSync(save, 'utf8')).toBe('mine');
});

test('two requests for the same pack share one download', async () => {
  files.downloadMs = 5 * 60_000;
  const parts: number[] = [];
  const secondCall = new Promise<ResourcePackState>((done) => {
    void loadPack('1.0');
    ZipPackLoader.checkVersion(SERVER_URL, '', '1.0', done, (part) => parts.push(part));
  });
  expect([readPackFile(await secondCall), parts]).toEqual(['old', [0, 0.5, 1]]);
  expect(files.downloadedUrls).toHaveLength(1);
});

test('a partly unpacked pack is not used', async () => {
  const { USER_DATA_PATH: user } = files.env;
  fs.writeFileSync(`${user}/versions.json`, '{"ver": "1.0"}');
  const manager = files.getFileSystemManager();
  manager.unzip = ({ targetPath }) => fs.writeFileSync(`${targetPath}/a.txt`, 'half');
  files.getFileSystemManager = () => manager;
  void loadPack('1.0');
  await new Promise(setImmediate);
  expect(fs.readdirSync(`${user}/1.0`)).toEqual(['a.txt']);
  expect(new ZipPack(FileSysMgr.getInstance()!, '').folder).toBeNull();
});

test.each([
  ['is missing', null],
  ['is not an archive', strToU8('<html>')],
  ['contains a path out of its folder', createZip({ 'a.txt': 'new', '../../evil.txt': 'x' })],
  ['contains an absolute path', createZip({ 'a.txt': 'new', '/evil.txt': 'x' })],
])('the old version stays in use when an update %s', async (_what, update) => {
  await loadPack('1.0');
  if (update) files.serverFiles.set(`${SERVER_URL}/2.0/res.zip`, update);
  const packState = await loadPack('2.0');
  expect([packState.isUpToDate, readPackFile(packState)]).toEqual([false, 'old']);
  expect(fs.existsSync(path.join(folder, 'evil.txt'))).toBe(false);
  expect(readPackFile(await loadPack('1.0'))).toBe('old');
});

test.each([
  ['1.0', '../other'],
  ['../1.0', 'a'],
  ['/1.0', 'a'],
])('version %s of pack %s is refused because of its unsafe name', async (ver, name) => {
  expect(await loadPack(ver, name)).toEqual({ isUpToDate: false, root: null });
  expect(files.downloadedUrls).toEqual([]);
});

test('each pack has its own versions', async () => {
  files.serverFiles.set(`${SERVER_URL}/packs/sea/1.0/res.zip`, createZip({ 'a.txt': 'sea' }));
  expect(readPackFile(await loadPack('1.0'))).toBe('old');
  expect(readPackFile(await loadPack('1.0', 'sea'))).toBe('sea');
  expect((await loadPack('3.0', 'sea')).isUpToDate).toBe(false);
});

test("the package's own files are used if the runtime can't unpack archives", async () => {
  files.canUnzip = false;
  expect(await loadPack('1.0')).toEqual({ isUpToDate: true, root: '' });
});

test('on Douyin, all files come from the downloaded pack', async () => {
  const tt = Object.assign(new FakeRuntime(), {
    env: files.env,
    downloadFile: files.downloadFile.bind(files),
    getFileSystemManager: () => files.getFileSystemManager(),
  });
  startOnPlatform({ tt, config: { cdn: SERVER_URL } });
  const load = () => new Promise((done) => PlatMgr.loadSubpackage({}, ({ code }) => done(code)));
  expect(await load()).toBe(1);
  const { root, source } = loader;
  const paths = ['res/fgui/Home.json', 'subpack2/fgui/Game.json', 'subpack2/sk/hero.json'];
  files.serverFiles.set(
    `${SERVER_URL}/1.0.0/res.zip`,
    createZip(Object.fromEntries(paths.map((name) => [name, '"pack"']))),
  );
  expect(await load()).toBe(0);
  loader.source = { ...source, bytes: (file, answer) => answer(fs.readFileSync(file)) };
  loader.load(paths.map((url) => ({ url, type: 'json' })));
  runFor(50);
  expect(paths.map((url) => loader.get(url))).toEqual(['pack', 'pack', 'pack']);
  Object.assign(loader, { root, source });
});

test('loading a list of files fails if one of them is missing', async () => {
  ZipPackLoader.BATH_PATH = SERVER_URL;
  files.serverFiles.set(`${SERVER_URL}/deep/er/a.txt`, strToU8('a'));
  const load = (names: string[]) => new Promise((done) => ResLoader.Inst.loadList(names, false, done));
  expect(await load(['deep/er/a.txt'])).toBe(true);
  expect(await load(['deep/er/a.txt', 'gone.txt'])).toBe(false);
  expect(await load(['../evil.txt'])).toBe(false);
  expect(files.downloadedUrls).toHaveLength(2);
});

test('asynchronous file methods call back with a result, or with the path and the error', async () => {
  const sys = FileSysMgr.getInstance();
  const folderPath = `${sys?.GetUserData()}a/b/c`;
  const results: unknown[] = [];
  const recordResult = (...result: unknown[]): number => results.push(result);
  sys?.MkDir(folderPath, recordResult);
  sys?.WriteFile(`${folderPath}/d.txt`, 'four', 'utf8', recordResult);
  sys?.GetSize(`${folderPath}/d.txt`, recordResult);
  sys?.CheckFileSize(`${folderPath}/d.txt`, 5, recordResult);
  sys?.ReadFile(`${folderPath}/gone`, 'utf8', recordResult);
  expect(results).toMatchObject([
    [true, true],
    [true, true],
    [true, 4],
    [false, { errMsg: expect.stringMatching(/5 4$/) }],
    [false, { url: `${folderPath}/gone` }],
  ]);
});

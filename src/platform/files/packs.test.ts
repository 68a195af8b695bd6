import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loader, runFor } from '#engine';
import { environment } from '../environment.ts';
import { FakeFiles } from '../fakes/FakeFiles.ts';
import { FakeRuntime } from '../fakes/FakeRuntime.ts';
import { startOn } from '../fakes/startOn.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { FileSysMgr } from './FileSysMgr.ts';
import { ResLoader } from './ResLoader.ts';
import { ZipPack } from './ZipPack.ts';
import type { PackState } from './ZipPackLoader.ts';
import { ZipPackLoader } from './ZipPackLoader.ts';

const BASE = 'https://cdn.test';
let folder: string;
let files: FakeFiles;

const zip = (contents: Record<string, string>): Uint8Array =>
  zipSync(Object.fromEntries(Object.entries(contents).map(([name, text]) => [name, strToU8(text)])));

const check = (ver: string, name = ''): Promise<PackState> =>
  new Promise((done) => ZipPackLoader.checkVersion(BASE, name, ver, done));

/** What a pack's file holds, for whoever puts the pack's root before its path. */
const read = ({ root }: PackState, file = 'a.txt'): string | null =>
  root === null ? null : fs.readFileSync(`${root}${file}`, 'utf8');

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  folder = fs.mkdtempSync(path.join(tmpdir(), 'packs-'));
  files = new FakeFiles(path.join(folder, 'user'));
  fs.mkdirSync(files.env.USER_DATA_PATH);
  environment.runtime = files;
  files.serverFiles.set(`${BASE}/1.0/res.zip`, zip({ 'a.txt': 'old', 'fgui/b.txt': '' }));
});

afterEach(() => fs.rmSync(folder, { recursive: true }));

test('a pack is fetched once; a new version takes the place of the old one, and of nothing else', async () => {
  const parts: number[] = [];
  await new Promise((done) => ZipPackLoader.checkVersion(BASE, '', '1.0', done, (part) => parts.push(part)));
  expect(parts).toEqual([0, 0.5, 1]);
  expect(read(await check('1.0'))).toBe('old');
  expect(files.downloads).toHaveLength(1);

  const save = path.join(files.env.USER_DATA_PATH, 'save.json');
  fs.writeFileSync(save, 'mine');
  files.serverFiles.set(`${BASE}/0.9/res.zip`, zip({ 'a.txt': 'new' }));
  const state = await check('0.9');
  expect([state.ready, read(state)]).toEqual([true, 'new']);
  expect(fs.existsSync(path.join(files.env.USER_DATA_PATH, '1.0'))).toBe(false);
  expect(fs.readFileSync(save, 'utf8')).toBe('mine');
});

test('who asks for a pack that is on its way gets that one, however long it takes', async () => {
  files.downloadMs = 5 * 60_000;
  const parts: number[] = [];
  const again = new Promise<PackState>((done) => {
    void check('1.0');
    ZipPackLoader.checkVersion(BASE, '', '1.0', done, (part) => parts.push(part));
  });
  expect([read(await again), parts]).toEqual(['old', [0, 0.5, 1]]);
  expect(files.downloads).toHaveLength(1);
});

test('a pack that was left half unpacked counts as none, also where one was before', async () => {
  const { USER_DATA_PATH: user } = files.env;
  fs.writeFileSync(`${user}/versions.json`, '{"ver": "1.0"}');
  const manager = files.getFileSystemManager();
  manager.unzip = ({ targetPath }) => fs.writeFileSync(`${targetPath}/a.txt`, 'half');
  files.getFileSystemManager = () => manager;
  void check('1.0');
  await new Promise(setImmediate);
  expect(fs.readdirSync(`${user}/1.0`)).toEqual(['a.txt']);
  expect(new ZipPack(FileSysMgr.getInstance()!, '').folder).toBeNull();
});

test.each([
  ['is not there', null],
  ['is no archive', strToU8('<html>')],
  ['leads out of its folder', zip({ 'a.txt': 'new', '../../evil.txt': 'x' })],
  ['names an absolute path', zip({ 'a.txt': 'new', '/evil.txt': 'x' })],
])('an update that %s leaves the old version in use', async (_what, update) => {
  await check('1.0');
  if (update) files.serverFiles.set(`${BASE}/2.0/res.zip`, update);
  const state = await check('2.0');
  expect([state.ready, read(state)]).toEqual([false, 'old']);
  expect(fs.existsSync(path.join(folder, 'evil.txt'))).toBe(false);
  expect(read(await check('1.0'))).toBe('old');
});

test.each([
  ['1.0', '../other'],
  ['../1.0', 'a'],
  ['/1.0', 'a'],
])('version %s of pack %s is refused', async (ver, name) => {
  expect(await check(ver, name)).toEqual({ ready: false, root: null });
  expect(files.downloads).toEqual([]);
});

test('packs and versions are told apart', async () => {
  files.serverFiles.set(`${BASE}/packs/sea/1.0/res.zip`, zip({ 'a.txt': 'sea' }));
  expect(read(await check('1.0'))).toBe('old');
  expect(read(await check('1.0', 'sea'))).toBe('sea');
  expect((await check('3.0', 'sea')).ready).toBe(false);
});

test('where nothing can be unpacked the shipped package serves', async () => {
  files.canUnzip = false;
  expect(await check('1.0')).toEqual({ ready: true, root: '' });
});

test('on Douyin the start waits for the pack, which then serves all files; it hears when there is none', async () => {
  const tt = Object.assign(new FakeRuntime(), {
    env: files.env,
    downloadFile: files.downloadFile.bind(files),
    getFileSystemManager: () => files.getFileSystemManager(),
  });
  startOn({ tt, config: { cdn: BASE } });
  const load = () => new Promise((done) => PlatMgr.loadSubpackage({}, ({ code }) => done(code)));
  expect(await load()).toBe(1);
  const { root, source } = loader;
  const paths = ['res/fgui/Home.json', 'subpack2/fgui/Game.json', 'subpack2/sk/hero.json'];
  files.serverFiles.set(
    `${BASE}/1.0.0/res.zip`,
    zip(Object.fromEntries(paths.map((name) => [name, '"pack"']))),
  );
  expect(await load()).toBe(0);
  loader.source = { ...source, bytes: (file, answer) => answer(fs.readFileSync(file)) };
  loader.load(paths.map((url) => ({ url, type: 'json' })));
  runFor(50);
  expect(paths.map((url) => loader.get(url))).toEqual(['pack', 'pack', 'pack']);
  Object.assign(loader, { root, source });
});

test('a list of files ends also when one of them fails, and says so', async () => {
  ZipPackLoader.BATH_PATH = BASE;
  files.serverFiles.set(`${BASE}/deep/er/a.txt`, strToU8('a'));
  const load = (names: string[]) => new Promise((done) => ResLoader.Inst.loadList(names, false, done));
  expect(await load(['deep/er/a.txt'])).toBe(true);
  expect(await load(['deep/er/a.txt', 'gone.txt'])).toBe(false);
  expect(await load(['../evil.txt'])).toBe(false);
  expect(files.downloads).toHaveLength(2);
});

test('files answer later in one form: what came, or for which path it failed', async () => {
  const sys = FileSysMgr.getInstance();
  const home = `${sys?.GetUserData()}a/b/c`;
  const heard: unknown[] = [];
  const note = (...result: unknown[]): number => heard.push(result);
  sys?.MkDir(home, note);
  sys?.WriteFile(`${home}/d.txt`, 'four', 'utf8', note);
  sys?.GetSize(`${home}/d.txt`, note);
  sys?.CheckFileSize(`${home}/d.txt`, 5, note);
  sys?.ReadFile(`${home}/gone`, 'utf8', note);
  expect(heard).toMatchObject([
    [true, true],
    [true, true],
    [true, 4],
    [false, { errMsg: expect.stringMatching(/5 4$/) }],
    [false, { url: `${home}/gone` }],
  ]);
});

import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { cacheFolder, writeWhole } from '#build/cache';
import type { Entry } from '#build/content/worker';
import { buildPackage } from '#build/site/buildPackage';
import { filesIn, gameOf } from '#build/site/subpackages';
import { targets } from '#build/site/targets';
import { FakeVideo } from '#platform/fakes/FakeRuntime';
import { FakeShell } from '#platform/fakes/FakeShell';
import { SubpackageFiles } from '#platform/files/SubpackageFiles';
import { PlatformType } from '#platform/PlatformType';
import type { DownloadProgress } from '#platform/runtime/FileRuntime';
import type { MiniGameRuntime } from '#platform/runtime/MiniGameRuntime';
import type { ShellOs } from '#platform/shell/ShellRuntime';
import { tableFiles } from '../../../src/table/order.ts';
import { FakeMiniGame } from './FakeMiniGame.ts';
import { fakePage } from './fakePage.ts';
import { Place } from './Place.ts';

interface Device {
  /** What the runtime brings along of a page. */
  readonly page?: Readonly<Record<string, unknown>>;
  readonly stored?: Map<string, string>;
  /** Files that do not come. */
  readonly missing?: readonly string[];
  readonly silentAbout?: FakeMiniGame['silentAbout'];
  readonly size?: FakeMiniGame['size'];
  /** What the runtime does wrong. */
  readonly faults?: object;
  /** With the methods of 2019 and no newer ones. */
  readonly old?: boolean;
}

const NEWER_METHODS = [
  'at',
  'findLast',
  'findLastIndex',
  'toReversed',
  'toSorted',
  'toSpliced',
  'with',
  'replaceAll',
];

/** A package as the mini-game platforms get it, with the launcher and one game. */
const folder = path.join(cacheFolder, 'start');
/** In it WeChat's own tool keeps its settings for the folder. */
const SETTINGS = 'project.config.json';

beforeAll(async () => {
  const target = { ...targets.wechat, adapters: ['wechat', 'baidu'] };
  const isTried = (entry: Entry) =>
    [undefined, 'zuriDevo'].includes(gameOf(entry)) || entry.stem === 'subpack2/sound/Zorerav/lose';
  await writeWhole(path.join(folder, SETTINGS), '{}');
  await writeWhole(path.join(folder, 'left.js'), '');
  expect(await buildPackage(folder, target, isTried)).toMatchObject({ problems: [] });
}, 180_000);

/** Runs the package from its first script on, where these global objects are. */
function start(
  globals: readonly string[],
  { page = {}, stored, missing = [], silentAbout = null, size, faults, old }: Device = {},
) {
  const host = new FakeMiniGame(folder, (file) => place.run(file), stored);
  const place: Place = new Place(folder, {
    ...page,
    ...Object.fromEntries(globals.map((name) => [name, host])),
  });
  for (const what of missing) host.missing.add(what);
  host.silentAbout = silentAbout;
  if (size) host.size = size;
  Object.assign(host, faults);
  if (old)
    for (const kind of ['Array', 'String', 'Uint8Array.__proto__'])
      for (const method of NEWER_METHODS) place.read(`delete ${kind}.prototype.${method}`);
  place.run('game.js');
  return {
    host,
    place,
    tap: async (name: string) => {
      const { x, y } = await place.reach(name);
      host.tap(x, y);
    },
  };
}

test('a build clears the folder, but for the settings of the platform’s own tool', async () => {
  const files = await filesIn(folder);
  expect([files.includes(SETTINGS), files.includes('left.js')]).toEqual([true, false]);
});

const adapters = (name: string) => [`adapters/${name}-game.js`, `adapters/${name}-engine.js`];

test.each([
  { globals: ['wx'], loads: adapters('wechat') },
  { globals: ['swan', 'swanGlobal'], loads: adapters('baidu') },
  { globals: ['swan', 'swanGlobal', 'wx'], loads: adapters('baidu') },
  { globals: ['swan', 'wx'], loads: adapters('wechat') },
  { globals: ['qg'], loads: [] },
])('$globals: the adapters, then the loader with everything in its order', ({ globals, loads }) => {
  const { place } = start(globals, loads.length ? {} : { page: fakePage(folder, 'oppo') });
  const libraries = ['engine', 'physics', 'animation', 'toolkit', 'richtext'];
  expect(place.scripts).toEqual([
    'game.js',
    ...loads,
    'index.js',
    ...libraries.map((name) => `libs/${name}.js`),
    ...tableFiles.map((name) => `table/${name}.js`),
    'js/bundle.js',
  ]);
  expect(place.read('[typeof loadLib, screenOrientation]')).toEqual(['function', 'landscape']);
  // Only an address that asks for it brings the driver, and with it the engine, into reach.
  expect(place.read('[typeof driver, typeof libs]')).toEqual(['undefined', 'undefined']);
  expect(place.read('Object.keys(sdata)')).toEqual(
    tableFiles.map((name) => (name === 'weapon' ? 'Weapon' : name)),
  );
});

test('WeChat goes straight to the launcher, with its own letters, sounds and touches', async () => {
  const { host, place, tap } = start(['wx']);
  await tap('LauncherWnd/gamesBtn');
  await place.reach('GameListWnd/closeBtn');
  expect(place.scripts).toContain('subpack2/game.js');
  expect(host.fonts).toEqual(['res/font.ttf']);
  expect(host.video.loads).toBe(1);
  const music = host.sounds.find(({ loop }) => loop);
  expect(music).toMatchObject({ src: 'subpack2/sound/launcher.mp3', playing: true });
  host.comeBack();
  expect(music).toMatchObject({ playing: true });
  expect(place.errors).toEqual([]);
});

test('a tablet shows the stage in its own proportions, between two rims', async () => {
  const { host, tap, place } = start(['wx'], { size: { windowWidth: 1024, windowHeight: 768 } });
  await tap('LauncherWnd/gamesBtn');
  await place.reach('GameListWnd/closeBtn');
  const [screen] = host.canvases;
  expect(screen!.width / screen!.height).toBeCloseTo(1024 / 768, 2);
});

test('the turned stage begins beside the menu of the platform', async () => {
  const { place } = start(['wx']);
  await place.reach('LauncherWnd/gamesBtn');
  expect(place.driver.find('LauncherWnd')).toMatchObject({ y: 44, height: 640 - 44 });
});

test('nothing lies beneath the menu of the platform', async () => {
  const { place, tap } = start(['wx'], { size: { windowWidth: 812, windowHeight: 375 } });
  const rightEdgeOf = (path: string) => {
    const { x, width } = place.driver.find(path)!;
    return x + width;
  };
  await place.reach('LauncherWnd/setBtn');
  expect(rightEdgeOf('LauncherWnd/setBtn')).toBeLessThan(812 - 100);
  await tap('LauncherWnd/zuriDevo');
  await place.reach('ZuriDevoGameWnd/pauseBtn');
  expect(rightEdgeOf('ZuriDevoGameWnd/pauseBtn')).toBeLessThan(812 - 100);
});

test('a game comes with its subpackage, at the next try if it has to', async () => {
  const { host, place, tap } = start(['wx'], { missing: ['zuriDevo'] });
  await tap('LauncherWnd/zuriDevo');
  await place.reach('PackageLoadingWnd/againBtn');
  expect(place.errors.splice(0)).toContain('cannot load subpack2/fgui/zuriDevo.json no network');
  host.missing.clear();
  await tap('PackageLoadingWnd/againBtn');
  await place.reach('ZuriDevoGameWnd/pauseBtn');
  expect(place.scripts.at(-1)).toBe('games/zuriDevo/game.js');
  // The launcher's music has made room for that of the game.
  expect(host.sounds.flatMap(({ loop, playing }) => (loop ? playing : []))).toEqual([false, true]);
  expect(place.errors).toEqual([]);
});

test('a thumb that slides from one arrow to the other steers that way', async () => {
  const { host, place, tap } = start(['wx']);
  await tap('LauncherWnd/zuriDevo');
  const left = await place.reach('ZuriDevoGameWnd/left1');
  const right = await place.reach('ZuriDevoGameWnd/right1');
  // On an upright phone the way to the right leads down.
  const walked = () => place.driver.find('ZuriDevoGameWnd/Player1')!.y;
  const before = walked();
  host.slide(left, right);
  for (let i = 0; i < 10; i++) await place.frame();
  expect(walked()).toBeGreaterThan(before);
});

test('a jingle that two games have lies once in the package, where both find it', async () => {
  const { host, place } = start(['wx']);
  const twins = place.read('twins') as Record<string, string>;
  const unread = { bytes: () => {}, picture: () => {} };
  const files = new SubpackageFiles(unread, host, {}, twins);
  const find = (game: string) =>
    new Promise((resolve) => files.place(`subpack2/sound/${game}/lose.mp3`, resolve));
  const jingles = (await filesIn(folder)).filter((file) => file.endsWith('lose.mp3'));
  expect(jingles).toHaveLength(1);
  expect([await find('zuriDevo'), await find('Zorerav')]).toEqual([jingles[0], jingles[0]]);
});

test.each([{ silentAbout: 'subpackages' }, { silentAbout: 'files' }, { damages: true }])(
  'a game that does not come whole is asked for anew: %o',
  async (trouble) => {
    const { host, place, tap } = start(['wx']);
    await place.reach('LauncherWnd/zuriDevo');
    Object.assign(host, trouble);
    await tap('LauncherWnd/zuriDevo');
    await place.reach('PackageLoadingWnd/againBtn');
    Object.assign(host, { silentAbout: null, damages: false });
    await tap('PackageLoadingWnd/againBtn');
    await place.reach('ZuriDevoGameWnd/pauseBtn');
  },
);

test('an older engine first gets the methods that it lacks', async () => {
  const { place, tap } = start(['wx'], { old: true });
  expect(place.scripts.slice(3, 6)).toEqual(['index.js', 'libs/methods.js', 'libs/engine.js']);
  // Nothing can bring it newer syntax.
  for (const script of place.scripts)
    expect(await readFile(path.join(folder, script), 'utf8')).not.toMatch(/\?\.[a-z[(]/i);
  await tap('LauncherWnd/zuriDevo');
  await place.reach('ZuriDevoGameWnd/pauseBtn');
  expect(place.errors).toEqual([]);
});

const refuse = () => {
  throw new Error('not today');
};
const nothing = () => ({});
const ads = ['createRewardedVideoAd', 'createBannerAd', 'createInterstitialAd', 'createCustomAd'];
const listeners = ['onShow', 'onHide', 'onError', 'onTouchMove', 'onTouchCancel'];
const all = (names: readonly string[], fault: unknown) =>
  Object.fromEntries(names.map((name) => [name, fault]));

test.each([
  { what: 'ads have no methods', faults: all(ads, nothing) },
  {
    what: 'the video has no offError',
    faults: { video: Object.assign(new FakeVideo(), { offError: undefined }) },
  },
  { what: 'most listeners throw', faults: all(listeners, refuse) },
  { what: 'most listeners are missing', faults: all(listeners, undefined) },
  {
    what: 'the system tells nothing',
    faults: all(['getSystemInfoSync', 'getMenuButtonBoundingClientRect'], refuse),
  },
  { what: 'sounds and letters throw', faults: all(['createInnerAudioContext', 'loadFont'], refuse) },
  { what: 'sounds have no methods', faults: { createInnerAudioContext: nothing } },
])('where $what, the player still gets into a game', async ({ faults }) => {
  const { place, tap } = start(['wx'], { faults });
  await tap('LauncherWnd/zuriDevo');
  await place.reach('ZuriDevoGameWnd/pauseBtn');
});

test('a slow download tells its per cent, and no other try is offered while it goes on', async () => {
  let report = (_report: DownloadProgress): void => {};
  let arrive = (): void => {};
  const loadSubpackage: MiniGameRuntime['loadSubpackage'] = (request) => {
    arrive = () => FakeMiniGame.prototype.loadSubpackage.call(host, request);
    return {
      onProgressUpdate: (listener) => {
        report = listener;
      },
    };
  };
  const { host, place } = start(['wx'], { faults: { loadSubpackage } });
  const wait = async (seconds: number) => {
    for (const end = place.now + seconds * 1000; place.now < end; ) await place.frame();
  };
  for (const progress of [10, 20.5]) {
    await wait(40);
    report({ progress });
  }
  await wait(40);
  expect([place.driver.find('bar')?.text, place.driver.find('retryBtn')]).toEqual([
    '正在下载游戏资源 20%',
    null,
  ]);
  // A line that was silent for too long may still go on.
  await place.reach('retryBtn');
  report({ progress: 90 });
  await wait(1);
  expect(place.driver.find('retryBtn')).toBeNull();
  Reflect.deleteProperty(host, 'loadSubpackage');
  arrive();
  await place.reach('LauncherWnd/gamesBtn');
});

test('Baidu asks for consent once', async () => {
  const { host, place, tap } = start(['swan', 'swanGlobal']);
  await tap('PrivacyWnd/Btnyes');
  await tap('LoadingScreenWnd/startBtn');
  await place.reach('LauncherWnd/gamesBtn');
  expect(place.errors).toEqual([]);
  const again = start(['swan', 'swanGlobal'], { stored: host.stored });
  expect(await again.place.firstWindow()).toBe('LoadingScreenWnd');
});

const shell = (os: ShellOs, platform?: PlatformType) => ({ gameShell: new FakeShell(os, platform) });

test.each([
  { on: 'a web page', first: 'PrivacyWnd' },
  { on: 'an OPPO quick game', qg: 'oppo', first: 'PrivacyWnd' },
  { on: 'a Huawei quick game', qg: 'huawei', first: 'PrivacyWnd' },
  { on: 'a vivo quick game', qg: 'vivo', first: 'LoadingScreenWnd' },
  { on: 'Douyin', globals: ['tt'], first: 'PrivacyWnd' },
  { on: 'an Android shell', more: shell('android', PlatformType.OppoApk), first: 'LoadingScreenWnd' },
  { on: 'the HarmonyOS shell', more: shell('ohos'), first: 'LoadingScreenWnd' },
])('$on brings a page of its own and shows $first after 3 s', async ({ qg, globals, more, first }) => {
  const page = { ...fakePage(folder, qg ?? ''), ...more };
  const { place } = start(qg ? ['qg'] : (globals ?? []), { page });
  expect(await place.firstWindow()).toBe(first);
  expect(place.now).toBeGreaterThanOrEqual(3000);
  expect(place.errors).toEqual([]);
});

test('the loading screen comes as soon as its own package can be had', async () => {
  const { host, place } = start(['wx'], { missing: ['res/fgui/Loading.json'] });
  for (let i = 0; i < 10; i++) await place.frame();
  host.missing.clear();
  await place.reach('LauncherWnd/gamesBtn');
});

test.each([
  { missing: ['subpack2'] },
  { missing: ['res/fgui/Home.json'] },
  { silentAbout: 'subpackages' } as const,
])(
  'with $missing missing, or no answer about $silentAbout, the loading screen offers another try',
  async (device) => {
    const { host, place, tap } = start(['wx'], device);
    await place.reach('retryBtn');
    expect(place.driver.windows()).toEqual([]);
    host.missing.clear();
    host.silentAbout = null;
    await tap('retryBtn');
    await place.reach('LauncherWnd/gamesBtn');
  },
);

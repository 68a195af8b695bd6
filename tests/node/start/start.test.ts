import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { cacheFolder, writeFileAtomically } from '#build/cache';
import type { ContentEntry } from '#build/content/worker';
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
import { ScriptSandbox } from './ScriptSandbox.ts';

interface Device {
  /** What the runtime brings along of a page. */
  readonly page?: Readonly<Record<string, unknown>>;
  readonly stored?: Map<string, string>;
  /** Files that do not come. */
  readonly missing?: readonly string[];
  readonly unansweredRequests?: FakeMiniGame['unansweredRequests'];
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
  const isTried = (entry: ContentEntry) =>
    [undefined, 'zuriDevo'].includes(gameOf(entry)) || entry.basePath === 'subpack2/sound/Zorerav/lose';
  await writeFileAtomically(path.join(folder, SETTINGS), '{}');
  await writeFileAtomically(path.join(folder, 'left.js'), '');
  expect(await buildPackage(folder, target, isTried)).toMatchObject({ problems: [] });
}, 180_000);

/** Runs the package from its first script on, where these global objects are. */
function start(
  globals: readonly string[],
  { page = {}, stored, missing = [], unansweredRequests = null, size, faults, old }: Device = {},
) {
  const host = new FakeMiniGame(folder, (file) => sandbox.run(file), stored);
  const sandbox: ScriptSandbox = new ScriptSandbox(folder, {
    ...page,
    ...Object.fromEntries(globals.map((name) => [name, host])),
  });
  for (const what of missing) host.missing.add(what);
  host.unansweredRequests = unansweredRequests;
  if (size) host.size = size;
  Object.assign(host, faults);
  if (old)
    for (const kind of ['Array', 'String', 'Uint8Array.__proto__'])
      for (const method of NEWER_METHODS) sandbox.evaluate(`delete ${kind}.prototype.${method}`);
  sandbox.run('game.js');
  return {
    host,
    sandbox,
    tap: async (name: string) => {
      const { x, y } = await sandbox.waitFor(name);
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
  const { sandbox } = start(globals, loads.length ? {} : { page: fakePage(folder, 'oppo') });
  const libraries = ['engine', 'physics', 'animation', 'toolkit', 'richtext'];
  expect(sandbox.scripts).toEqual([
    'game.js',
    ...loads,
    'index.js',
    ...libraries.map((name) => `libs/${name}.js`),
    ...tableFiles.map((name) => `table/${name}.js`),
    'js/bundle.js',
  ]);
  expect(sandbox.evaluate('[typeof loadLib, screenOrientation]')).toEqual(['function', 'landscape']);
  // Only an address that asks for it brings the driver, and with it the engine, into reach.
  expect(sandbox.evaluate('[typeof driver, typeof libs]')).toEqual(['undefined', 'undefined']);
  expect(sandbox.evaluate('Object.keys(sdata)')).toEqual(
    tableFiles.map((name) => (name === 'weapon' ? 'Weapon' : name)),
  );
});

test('WeChat goes straight to the launcher, with its own letters, sounds and touches', async () => {
  const { host, sandbox, tap } = start(['wx']);
  await tap('LauncherWnd/gamesBtn');
  await sandbox.waitFor('GameListWnd/closeBtn');
  expect(sandbox.scripts).toContain('subpack2/game.js');
  expect(host.fonts).toEqual(['res/font.ttf']);
  expect(host.video.loadCount).toBe(1);
  const music = host.sounds.find(({ loop }) => loop);
  expect(music).toMatchObject({ src: 'subpack2/sound/launcher.mp3', playing: true });
  host.returnToForeground();
  expect(music).toMatchObject({ playing: true });
  expect(sandbox.errors).toEqual([]);
});

test('a tablet shows the stage in its own proportions, between two rims', async () => {
  const { host, tap, sandbox } = start(['wx'], { size: { windowWidth: 1024, windowHeight: 768 } });
  await tap('LauncherWnd/gamesBtn');
  await sandbox.waitFor('GameListWnd/closeBtn');
  const [screen] = host.canvases;
  expect(screen!.width / screen!.height).toBeCloseTo(1024 / 768, 2);
});

test('the turned stage begins beside the menu of the platform', async () => {
  const { sandbox } = start(['wx']);
  await sandbox.waitFor('LauncherWnd/gamesBtn');
  expect(sandbox.driver.find('LauncherWnd')).toMatchObject({ y: 44, height: 640 - 44 });
});

test('nothing lies beneath the menu of the platform', async () => {
  const { sandbox, tap } = start(['wx'], { size: { windowWidth: 812, windowHeight: 375 } });
  const rightEdgeOf = (path: string) => {
    const { x, width } = sandbox.driver.find(path)!;
    return x + width;
  };
  await sandbox.waitFor('LauncherWnd/setBtn');
  expect(rightEdgeOf('LauncherWnd/setBtn')).toBeLessThan(812 - 100);
  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
  expect(rightEdgeOf('ZuriDevoGameWnd/pauseBtn')).toBeLessThan(812 - 100);
});

test('a game comes with its subpackage, at the next try if it has to', async () => {
  const { host, sandbox, tap } = start(['wx'], { missing: ['zuriDevo'] });
  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('PackageLoadingWnd/againBtn');
  expect(sandbox.errors.splice(0)).toContain('cannot load subpack2/fgui/zuriDevo.json no network');
  host.missing.clear();
  await tap('PackageLoadingWnd/againBtn');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
  expect(sandbox.scripts.at(-1)).toBe('games/zuriDevo/game.js');
  // The launcher's music has made room for that of the game.
  expect(host.sounds.flatMap(({ loop, playing }) => (loop ? playing : []))).toEqual([false, true]);
  expect(sandbox.errors).toEqual([]);
});

test('a thumb that slides from one arrow to the other steers that way', async () => {
  const { host, sandbox, tap } = start(['wx']);
  await tap('LauncherWnd/zuriDevo');
  const left = await sandbox.waitFor('ZuriDevoGameWnd/left1');
  const right = await sandbox.waitFor('ZuriDevoGameWnd/right1');
  // On an upright phone the way to the right leads down.
  const walked = () => sandbox.driver.find('ZuriDevoGameWnd/Player1')!.y;
  const before = walked();
  host.drag(left, right);
  for (let i = 0; i < 10; i++) await sandbox.runFrame();
  expect(walked()).toBeGreaterThan(before);
});

test('a jingle that two games have lies once in the package, where both find it', async () => {
  const { host, sandbox } = start(['wx']);
  const twins = sandbox.evaluate('twins') as Record<string, string>;
  const unread = { bytes: () => {}, picture: () => {} };
  const files = new SubpackageFiles(unread, host, {}, twins);
  const find = (game: string) =>
    new Promise((resolve) => files.locate(`subpack2/sound/${game}/lose.mp3`, resolve));
  const jingles = (await filesIn(folder)).filter((file) => file.endsWith('lose.mp3'));
  expect(jingles).toHaveLength(1);
  expect([await find('zuriDevo'), await find('Zorerav')]).toEqual([jingles[0], jingles[0]]);
});

test.each([{ unansweredRequests: 'subpackages' }, { unansweredRequests: 'files' }, { corruptsFiles: true }])(
  'a game that does not come whole is asked for anew: %o',
  async (trouble) => {
    const { host, sandbox, tap } = start(['wx']);
    await sandbox.waitFor('LauncherWnd/zuriDevo');
    Object.assign(host, trouble);
    await tap('LauncherWnd/zuriDevo');
    await sandbox.waitFor('PackageLoadingWnd/againBtn');
    Object.assign(host, { unansweredRequests: null, corruptsFiles: false });
    await tap('PackageLoadingWnd/againBtn');
    await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
  },
);

test('an older engine first gets the methods that it lacks', async () => {
  const { sandbox, tap } = start(['wx'], { old: true });
  expect(sandbox.scripts.slice(3, 6)).toEqual(['index.js', 'libs/methods.js', 'libs/engine.js']);
  // Nothing can bring it newer syntax.
  for (const script of sandbox.scripts)
    expect(await readFile(path.join(folder, script), 'utf8')).not.toMatch(/\?\.[a-z[(]/i);
  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
  expect(sandbox.errors).toEqual([]);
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
  const { sandbox, tap } = start(['wx'], { faults });
  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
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
  const { host, sandbox } = start(['wx'], { faults: { loadSubpackage } });
  const wait = async (seconds: number) => {
    for (const end = sandbox.now + seconds * 1000; sandbox.now < end; ) await sandbox.runFrame();
  };
  for (const progress of [10, 20.5]) {
    await wait(40);
    report({ progress });
  }
  await wait(40);
  expect([sandbox.driver.find('bar')?.text, sandbox.driver.find('retryBtn')]).toEqual([
    '正在下载游戏资源 20%',
    null,
  ]);
  // A line that was silent for too long may still go on.
  await sandbox.waitFor('retryBtn');
  report({ progress: 90 });
  await wait(1);
  expect(sandbox.driver.find('retryBtn')).toBeNull();
  Reflect.deleteProperty(host, 'loadSubpackage');
  arrive();
  await sandbox.waitFor('LauncherWnd/gamesBtn');
});

test('Baidu asks for consent once', async () => {
  const { host, sandbox, tap } = start(['swan', 'swanGlobal']);
  await tap('PrivacyWnd/Btnyes');
  await tap('LoadingScreenWnd/startBtn');
  await sandbox.waitFor('LauncherWnd/gamesBtn');
  expect(sandbox.errors).toEqual([]);
  const again = start(['swan', 'swanGlobal'], { stored: host.stored });
  expect(await again.sandbox.waitForFirstWindow()).toBe('LoadingScreenWnd');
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
  const { sandbox } = start(qg ? ['qg'] : (globals ?? []), { page });
  expect(await sandbox.waitForFirstWindow()).toBe(first);
  expect(sandbox.now).toBeGreaterThanOrEqual(3000);
  expect(sandbox.errors).toEqual([]);
});

test('the loading screen comes as soon as its own package can be had', async () => {
  const { host, sandbox } = start(['wx'], { missing: ['res/fgui/Loading.json'] });
  for (let i = 0; i < 10; i++) await sandbox.runFrame();
  host.missing.clear();
  await sandbox.waitFor('LauncherWnd/gamesBtn');
});

test.each([
  { missing: ['subpack2'] },
  { missing: ['res/fgui/Home.json'] },
  { unansweredRequests: 'subpackages' } as const,
])(
  'with $missing missing, or no answer about $unansweredRequests, the loading screen offers another try',
  async (device) => {
    const { host, sandbox, tap } = start(['wx'], device);
    await sandbox.waitFor('retryBtn');
    expect(sandbox.driver.windows()).toEqual([]);
    host.missing.clear();
    host.unansweredRequests = null;
    await tap('retryBtn');
    await sandbox.waitFor('LauncherWnd/gamesBtn');
  },
);

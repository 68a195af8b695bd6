/*
 * Builds one package with the adapters of WeChat and Baidu, then starts it many times in a script
 * sandbox whose global objects are a fake mini-game host. `start` connects the two: the scripts
 * call the host, and the host runs further scripts in the same sandbox. The tests wait for named
 * nodes, tap them, run frames, and then compare what the host and the sandbox have recorded. They
 * share the built folder, so it must be complete before the first start, while each start has a
 * host and a sandbox of its own.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { beforeAll, describe, expect, test } from 'vitest';
import { cacheFolder, writeFileAtomically } from '#build/cache';
import type { ContentEntry } from '#build/content/worker';
import { filesIn, gameOfEntry } from '#build/site/subpackages';
import { targets } from '#build/site/targets';
import { FakeVideo } from '#platform/fakes/FakeRuntime';
import { FakeShell } from '#platform/fakes/FakeShell';
import { SubpackageFiles } from '#platform/files/SubpackageFiles';
import { PlatformType } from '#platform/PlatformType';
import type { DownloadProgress } from '#platform/runtime/FileRuntime';
import type { MiniGameRuntime } from '#platform/runtime/MiniGameRuntime';
import type { ShellOs } from '#platform/shell/ShellRuntime';
import { tableFiles } from '../../../src/table/order.ts';
import { BUILD_TIMEOUT_MS, buildTestPackage } from './buildTestPackage.ts';
import { FakeMiniGame } from './FakeMiniGame.ts';
import { fakePage } from './fakePage.ts';
import { ScriptSandbox } from './ScriptSandbox.ts';

interface DeviceOptions {
  /** The functions of a web page. */
  readonly page?: Readonly<Record<string, unknown>>;
  /**
   * What an earlier start has stored. With the map of another host, the package starts as on a
   * device that was used before.
   */
  readonly stored?: Map<string, string>;
  /** Files that can't be loaded. */
  readonly missing?: readonly string[];
  /**
   * The kind of request that gets no reply, neither success nor failure. By default this is null
   * and nothing is held back.
   */
  readonly unansweredRequests?: FakeMiniGame['unansweredRequests'];
  /**
   * Size of the window; if it is left out, the host keeps its own.
   */
  readonly size?: FakeMiniGame['size'];
  /** Replaces methods of the runtime by faulty ones. */
  readonly faults?: object;
  /** Removes all methods that were added to JavaScript after 2019. */
  readonly isOldEngine?: boolean;
}

/**
 * One list serves several prototypes, although not all of them have each method: deleting a
 * property that doesn't exist does nothing.
 */
const METHODS_SINCE_2019 = [
  'at',
  'findLast',
  'findLastIndex',
  'toReversed',
  'toSorted',
  'toSpliced',
  'with',
  'replaceAll',
];

/** A package for mini-game platforms with the launcher and one game. */
const folder = path.join(cacheFolder, 'start');
/** WeChat's developer tool stores its settings in this file. */
const WECHAT_SETTINGS = 'project.config.json';

// The settings must be written before the build, because a later test checks that the build leaves
// them in place.
beforeAll(async () => {
  // With both adapters in one package, the same build can start with the global objects of either
  // platform.
  const target = { ...targets.wechat, adapterNames: ['wechat', 'baidu'] };
  // Entries that belong to no game are kept, and so is all of one game. The single sound of a
  // second game is here only because both games have it, which the test of shared sounds needs.
  const isIncluded = (entry: ContentEntry) =>
    [undefined, 'zuriDevo'].includes(gameOfEntry(entry)) || entry.basePath === 'subpack2/sound/Zorerav/lose';
  await writeFileAtomically(path.join(folder, WECHAT_SETTINGS), '{}');
  await buildTestPackage(folder, target, isIncluded);
}, BUILD_TIMEOUT_MS);

/** Starts the package in a runtime with these global objects. */
function start(
  globals: readonly string[],
  { page, stored, missing = [], unansweredRequests = null, size, faults, isOldEngine }: DeviceOptions = {},
) {
  // Host and sandbox need each other. The callback may name `sandbox` before its declaration
  // because it is called only after both exist; a call during the construction of the host would
  // throw.
  const host = new FakeMiniGame(folder, (file) => sandbox.run(file), stored);
  // All names refer to the same object, so a runtime with both `swan` and `wx` still has one host
  // to inspect.
  const runtimeObjects = Object.fromEntries(globals.map((name) => [name, host]));
  const isWebPage = page !== undefined;
  // The runtime objects are spread last and therefore win over functions of the page with the same
  // name.
  const sandbox: ScriptSandbox = new ScriptSandbox(folder, { ...page, ...runtimeObjects }, isWebPage);
  for (const name of missing) host.missingFiles.add(name);
  host.unansweredRequests = unansweredRequests;
  if (size) host.size = size;
  // The faults become properties of the object itself and hide the methods of its class. Without
  // faults, `Object.assign` gets undefined and changes nothing.
  Object.assign(host, faults);
  // The methods have to vanish from the sandbox's own built-ins before any script of the package
  // runs. `Uint8Array.__proto__` is the common parent of all typed arrays, whose prototype holds
  // their shared methods.
  if (isOldEngine)
    for (const kind of ['Array', 'String', 'Uint8Array.__proto__'])
      for (const method of METHODS_SINCE_2019) sandbox.evaluate(`delete ${kind}.prototype.${method}`);
  // This comes last, so that the first script already meets the size, the faults and the missing
  // files.
  sandbox.run('game.js');
  return {
    host,
    sandbox,
    // Waits until the node is there, so a test can tap without a separate wait.
    tap: async (name: string) => {
      const { x, y } = await sandbox.waitFor(name);
      host.tap(x, y);
    },
  };
}

test('a build keeps the settings of WeChat’s developer tool', async () => {
  expect(await filesIn(folder)).toContain(WECHAT_SETTINGS);
});

const adapterScripts = (name: string) => [`adapters/${name}-game.js`, `adapters/${name}-engine.js`];

/**
 * `swanGlobal` decides for Baidu, even next to `wx`. With `swan` and `wx` alone, the WeChat
 * adapter is expected, and a runtime with neither gets no adapter at all.
 */
const runtimes = [
  { globals: ['wx'], adapters: adapterScripts('wechat') },
  { globals: ['swan', 'swanGlobal'], adapters: adapterScripts('baidu') },
  { globals: ['swan', 'swanGlobal', 'wx'], adapters: adapterScripts('baidu') },
  { globals: ['swan', 'wx'], adapters: adapterScripts('wechat') },
  { globals: ['qg'], adapters: [] },
];

describe.each(runtimes)('scripts in a runtime with the global objects $globals', ({ globals, adapters }) => {
  // The tests of one case share this sandbox, so they should only read from it.
  let sandbox: ScriptSandbox;

  beforeAll(() => {
    // Without an adapter, this package needs the functions of a web page.
    const page = adapters.length === 0 ? fakePage(folder) : undefined;
    sandbox = start(globals, { page }).sandbox;
  });

  test('the adapters run first, then the engine, the tables and the game code', () => {
    const libraries = ['engine', 'physics', 'animation', 'toolkit', 'richtext'];

    // The whole list is compared, so an additional script fails as well as a wrong order. Without
    // adapters, `index.js` follows `game.js` directly.
    expect(sandbox.scripts).toEqual([
      'game.js',
      ...adapters,
      'index.js',
      ...libraries.map((name) => `libs/${name}.js`),
      ...tableFiles.map((name) => `table/${name}.js`),
      'js/bundle.js',
    ]);
  });

  test('all data tables are available globally, but the engine and the driver for tests are not', () => {
    // One table has a capital letter that the name of its file lacks.
    const tableNames = tableFiles.map((name) => (name === 'weapon' ? 'Weapon' : name));
    // Keys come in the order in which they were added, so this also checks the order of the
    // tables.
    expect(sandbox.evaluate('Object.keys(sdata)')).toEqual(tableNames);

    // `libs` contains the engine while the scripts start.
    expect(sandbox.evaluate('[typeof driver, typeof libs]')).toEqual(['undefined', 'undefined']);
  });

  test('the screen orientation and the function that loads scripts are available globally', () => {
    // `screenOrientation` is read directly: if it were not global, the evaluation would throw
    // instead of returning undefined.
    expect(sandbox.evaluate('[typeof loadLib, screenOrientation]')).toEqual(['function', 'landscape']);
  });
});

test('in WeChat, the launcher loads its font and a rewarded video, and reacts to touches', async () => {
  const { host, sandbox, tap } = start(['wx']);

  await tap('LauncherWnd/gamesBtn');
  await sandbox.waitFor('GameListWnd/closeBtn');

  expect(sandbox.scripts).toContain('subpack2/game.js');
  expect(host.fonts).toEqual(['res/font.ttf']);
  expect(host.video.loadCount).toBe(1);
  expect(sandbox.errors).toEqual([]);
});

// `as const` keeps the method names as literal types, without which `host[interrupt]` would not
// compile.
test.each([
  { interruption: 'another app', interrupt: 'returnToForeground' },
  { interruption: 'an alarm', interrupt: 'ringAlarm' },
] as const)('in WeChat, the music of the launcher continues after $interruption', async ({ interrupt }) => {
  const { host, sandbox } = start(['wx']);
  await sandbox.waitFor('LauncherWnd/gamesBtn');
  // Only music loops, which tells it apart from the other sounds.
  const music = host.sounds.find(({ loop }) => loop);
  expect(music).toMatchObject({ src: 'subpack2/sound/launcher.mp3', isPlaying: true });

  // WeChat stops all sounds.
  host[interrupt]();

  // This is still the object from before the interruption, so a second sound that plays instead of
  // it would not pass.
  expect(music).toMatchObject({ isPlaying: true });
  expect(sandbox.errors).toEqual([]);
});

test('the canvas has the proportions of the screen on a tablet', async () => {
  const tablet = { windowWidth: 1024, windowHeight: 768 };
  const { host, tap, sandbox } = start(['wx'], { size: tablet });

  await tap('LauncherWnd/gamesBtn');
  await sandbox.waitFor('GameListWnd/closeBtn');

  const [screen] = host.canvases;
  // The tablet has 1024 / 768 ≈ 1.333. Two digits allow a difference below 0.005, which leaves
  // room for canvas sizes that are rounded to whole pixels.
  expect(screen!.width / screen!.height).toBeCloseTo(tablet.windowWidth / tablet.windowHeight, 2);
});

test('on a phone in portrait mode, the rotated stage lies between the menu of the platform and the banner', async () => {
  const phone = { windowWidth: 360, windowHeight: 640 };
  const { host, sandbox } = start(['wx'], { size: phone });

  await sandbox.waitFor('LauncherWnd/gamesBtn');

  const menuBottom = host.getMenuButtonBoundingClientRect().bottom;
  const bannerTop = host.ads[0]!.style.top!;
  // If the menu ended at 80 and the banner began at 580, the launcher would have to start at 80
  // and be 500 high.
  const launcherArea = { y: menuBottom, height: bannerTop - menuBottom };
  expect(sandbox.driver.find('LauncherWnd')).toMatchObject(launcherArea);
});

test('on a phone in landscape mode, the menu of the platform covers no buttons', async () => {
  const phone = { windowWidth: 812, windowHeight: 375 };
  const { host, sandbox, tap } = start(['wx'], { size: phone });
  const menuLeft = host.getMenuButtonBoundingClientRect().left;
  // Looks the node up at the time of the call. It must already exist, because `find` returns null
  // for a missing one; hence the wait before each use.
  const rightEdgeOf = (path: string) => {
    const { x, width } = sandbox.driver.find(path)!;
    return x + width;
  };

  await sandbox.waitFor('LauncherWnd/setBtn');
  expect(rightEdgeOf('LauncherWnd/setBtn')).toBeLessThan(menuLeft);

  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
  expect(rightEdgeOf('ZuriDevoGameWnd/pauseBtn')).toBeLessThan(menuLeft);
});

test('the music of a game replaces that of the launcher', async () => {
  const { host, sandbox, tap } = start(['wx']);

  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');

  const music = host.sounds.filter(({ loop }) => loop);
  // The host keeps stopped sounds in its list in the order of their creation, so the launcher's
  // music is still there and comes first.
  expect(music).toHaveLength(2);
  const [launcherMusic, gameMusic] = music;
  expect(launcherMusic!.isPlaying).toBe(false);
  expect(gameMusic!.isPlaying).toBe(true);
});

test('a finger that slides from the left arrow button to the right one moves the player to the right', async () => {
  const { host, sandbox, tap } = start(['wx']);
  await tap('LauncherWnd/zuriDevo');
  const leftButton = await sandbox.waitFor('ZuriDevoGameWnd/left1');
  const rightButton = await sandbox.waitFor('ZuriDevoGameWnd/right1');
  // The phone is in portrait mode, where the rotated game has its right side at the bottom.
  const distanceToTheRight = () => sandbox.driver.find('ZuriDevoGameWnd/Player1')!.y;
  // Measured before the drag, because only the change counts and not the position itself.
  const distanceAtStart = distanceToTheRight();

  // The finger isn't lifted between the buttons, so the right one has to react to a touch that
  // began elsewhere.
  host.drag(leftButton, rightButton);
  // The player moves only while frames run; a comparison straight after the drag would find the
  // old position.
  for (let frame = 0; frame < 10; frame++) await sandbox.runFrame();

  expect(distanceToTheRight()).toBeGreaterThan(distanceAtStart);
});

/** Returns the stored file of a sound. The package contains a list of sounds that are stored for several games. */
function locateSound({ host, sandbox }: ReturnType<typeof start>, game: string, name: string) {
  // Maps sounds to the files that are stored in their place; the scripts of the package provide it
  // as a global.
  const storedPaths = sandbox.evaluate('twins') as Record<string, string>;
  // Finding a path reads no content, so these functions do nothing and exist only to satisfy the
  // constructor.
  const unusedSource = { readBytes: () => {}, readPicture: () => {} };
  const files = new SubpackageFiles(unusedSource, host, {}, storedPaths);
  return new Promise((resolve) => files.locate(`subpack2/sound/${game}/${name}`, resolve));
}

test('a sound that two games share is in the package only once', async () => {
  const device = start(['wx']);

  // Both games contribute a `lose.mp3` to this build, so two files would remain if duplicates were
  // stored separately.
  const storedJingles = (await filesIn(folder)).filter((file) => file.endsWith('lose.mp3'));

  expect(storedJingles).toHaveLength(1);
  expect(await locateSound(device, 'zuriDevo', 'lose.mp3')).toBe(storedJingles[0]);
  expect(await locateSound(device, 'Zorerav', 'lose.mp3')).toBe(storedJingles[0]);
});

/**
 * Part of a regular expression: the `$` demands that the message ends here.
 */
const NO_ANSWER = 'the runtime does not answer$';

test.each([
  { problem: 'the network fails', fault: { missingFiles: new Set(['zuriDevo']) }, reason: 'no network$' },
  { problem: 'a subpackage never arrives', fault: { unansweredRequests: 'subpackages' }, reason: NO_ANSWER },
  { problem: 'a file never arrives', fault: { unansweredRequests: 'files' }, reason: NO_ANSWER },
  { problem: 'files are damaged', fault: { corruptsFiles: true }, reason: 'Error' },
])('the player can load a game again if $problem', async ({ fault, reason }) => {
  const { host, sandbox, tap } = start(['wx']);
  // The launcher must be open before the fault is set. Otherwise its own loading would fail, and
  // not that of the game.
  await sandbox.waitFor('LauncherWnd/zuriDevo');

  Object.assign(host, fault);
  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('PackageLoadingWnd/againBtn');
  // The reason brings its own `$` where the message must end. 'Error' has none, so any details may
  // follow it.
  const error = `^cannot load subpack2/fgui/zuriDevo\\.json ${reason}`;
  // Takes the expected errors out of the list, so that the check at the end of the test sees only
  // what went wrong after the retry.
  expect(sandbox.takeErrors()).toContainEqual(expect.stringMatching(error));

  // Resets all three faults whichever was set, and before the tap, since the tap starts the new
  // attempt.
  Object.assign(host, { missingFiles: new Set(), unansweredRequests: null, corruptsFiles: false });
  await tap('PackageLoadingWnd/againBtn');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');

  expect(sandbox.scripts.at(-1)).toBe('games/zuriDevo/game.js');
  expect(sandbox.errors).toEqual([]);
});

test('built-in methods that an old JavaScript engine lacks are added before our engine runs', async () => {
  const { sandbox, tap } = start(['wx'], { isOldEngine: true });
  // `libs/methods.js` is missing from the exact list of scripts for a current engine, so it is
  // loaded only where methods are lacking.
  const libraries = sandbox.scripts.filter((script) => script.startsWith('libs/'));
  expect(libraries.slice(0, 2)).toEqual(['libs/methods.js', 'libs/engine.js']);

  await tap('LauncherWnd/zuriDevo');
  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');

  expect(sandbox.errors).toEqual([]);
});

test('no script contains optional chaining, which old JavaScript engines do not know', async () => {
  // A letter, bracket or parenthesis has to follow. A condition with a short decimal, such as
  // `a?.5:1`, therefore doesn't match.
  const optionalChaining = /\?\.[a-z[(]/i;
  const scripts = (await filesIn(folder)).filter((file) => file.endsWith('.js'));
  // Without this, an empty list of scripts would let the loop below pass without checking
  // anything.
  expect(scripts).toContain('js/bundle.js');

  // The name of the script is passed as the message, so a failure tells which file contains the
  // operator.
  for (const script of scripts)
    expect(await readFile(path.join(folder, script), 'utf8'), script).not.toMatch(optionalChaining);
});

const throwError = () => {
  throw new Error('not available');
};
const returnEmptyObject = () => ({});
const adMethods = ['createRewardedVideoAd', 'createBannerAd', 'createInterstitialAd', 'createCustomAd'];
const listenerMethods = ['onShow', 'onHide', 'onError', 'onTouchMove', 'onTouchCancel'];
/**
 * Gives every name the same fault. With undefined, `onShow` becomes `{ onShow: undefined }`, which
 * hides the method of the class and so looks like a missing one.
 */
const withFault = (names: readonly string[], fault: unknown) =>
  Object.fromEntries(names.map((name) => [name, fault]));

test.each([
  { fault: 'ads have no methods', faults: withFault(adMethods, returnEmptyObject) },
  {
    fault: 'the video has no offError',
    faults: { video: Object.assign(new FakeVideo(), { offError: undefined }) },
  },
  { fault: 'most listeners throw', faults: withFault(listenerMethods, throwError) },
  { fault: 'most listeners are missing', faults: withFault(listenerMethods, undefined) },
  {
    fault: 'there is no system information',
    faults: withFault(['getSystemInfoSync', 'getMenuButtonBoundingClientRect'], throwError),
  },
  {
    fault: 'sounds and fonts throw',
    faults: withFault(['createInnerAudioContext', 'loadFont'], throwError),
  },
  { fault: 'sounds have no methods', faults: { createInnerAudioContext: returnEmptyObject } },
])('a game can be started when $fault', async ({ faults }) => {
  // Recorded errors aren't compared here; what counts is that the game still opens.
  const { sandbox, tap } = start(['wx'], { faults });

  await tap('LauncherWnd/zuriDevo');

  await sandbox.waitFor('ZuriDevoGameWnd/pauseBtn');
});

/** Starts a game whose subpackage reports its progress and finishes loading when the test says so. */
function startWithSlowDownload() {
  // Both functions do nothing until the package has asked for a subpackage, and are then replaced.
  let reportProgress = (_report: DownloadProgress): void => {};
  let finishLoading = (): void => {};
  const loadSubpackage: MiniGameRuntime['loadSubpackage'] = (request) => {
    // Only remembers the request. The method is taken from the prototype because the host's own
    // property is this very replacement.
    finishLoading = () => FakeMiniGame.prototype.loadSubpackage.call(host, request);
    return {
      onProgressUpdate: (listener) => {
        reportProgress = listener;
      },
    };
  };
  const { host, sandbox } = start(['wx'], { faults: { loadSubpackage } });
  return {
    sandbox,
    // Looks up `reportProgress` at each call, since the listener is registered only after this
    // object's function could have been created.
    reportPercent: (progress: number) => reportProgress({ progress }),
    finishLoading() {
      // Later subpackages load normally.
      Reflect.deleteProperty(host, 'loadSubpackage');
      // Means the variable outside, not this method, as a method's name is not a binding within
      // its body. The override is deleted first because finishing may trigger the next request.
      finishLoading();
    },
    async waitSeconds(seconds: number) {
      // Time is that of the sandbox: 40 seconds run frames until `now` has grown by at least
      // 40,000 ms.
      for (const end = sandbox.now + seconds * 1000; sandbox.now < end; ) await sandbox.runFrame();
    },
  };
}

test('a slow download shows its progress, and no retry button until it stops', async () => {
  const { sandbox, reportPercent, finishLoading, waitSeconds } = startWithSlowDownload();
  const isRetryOffered = () => sandbox.driver.find('retryBtn') !== null;

  // The download lasts 120 s in total, but it is never silent for much longer than 40 s, so the
  // retry button must not appear.
  for (const percent of [10, 20.5]) {
    await waitSeconds(40);
    reportPercent(percent);
  }
  await waitSeconds(40);
  // The last report was 20.5, which is shown without its fraction.
  expect(sandbox.driver.find('bar')?.text).toBe('正在下载游戏资源 20%');
  expect(isRetryOffered()).toBe(false);

  // After a long pause, the download may still continue.
  await sandbox.waitFor('retryBtn');
  // A sign of life after the button has appeared must remove it again.
  reportPercent(90);
  await waitSeconds(1);
  expect(isRetryOffered()).toBe(false);

  finishLoading();
  await sandbox.waitFor('LauncherWnd/gamesBtn');
});

test('Baidu asks for consent only at the first start', async () => {
  const baidu = ['swan', 'swanGlobal'];
  const firstStart = start(baidu);
  await firstStart.tap('PrivacyWnd/Btnyes');
  await firstStart.tap('LoadingScreenWnd/startBtn');
  await firstStart.sandbox.waitFor('LauncherWnd/gamesBtn');
  expect(firstStart.sandbox.errors).toEqual([]);

  // Only the stored data carries over; host and sandbox are new, as after closing the app.
  const secondStart = start(baidu, { stored: firstStart.host.stored });

  expect(await secondStart.sandbox.waitForFirstWindow()).toBe('LoadingScreenWnd');
});

const appShell = (os: ShellOs, platform?: PlatformType) => ({
  ...fakePage(folder),
  gameShell: new FakeShell(os, platform),
});

test.each([
  { on: 'a web page', page: fakePage(folder), first: 'PrivacyWnd' },
  { on: 'an Android shell', page: appShell('android', PlatformType.OppoApk), first: 'LoadingScreenWnd' },
  { on: 'the HarmonyOS shell', page: appShell('ohos'), first: 'LoadingScreenWnd' },
])('the first window on $on is $first, which opens after at least 3 s', async ({ page, first }) => {
  const { sandbox } = start([], { page });

  expect(await sandbox.waitForFirstWindow()).toBe(first);
  // The sandbox counts simulated milliseconds, so this wait costs no real seconds.
  expect(sandbox.now).toBeGreaterThanOrEqual(3000);
  expect(sandbox.errors).toEqual([]);
});

test('the start continues by itself when a missing UI package can be loaded', async () => {
  const { host, sandbox } = start(['wx'], { missing: ['res/fgui/Loading.json'] });
  for (let frame = 0; frame < 10; frame++) await sandbox.runFrame();
  // The ten frames give a window the chance to open, so an empty list shows that the start is
  // really held up.
  expect(sandbox.driver.windows()).toEqual([]);

  // Nothing is tapped after this, so the start has to try again on its own.
  host.missingFiles.clear();

  await sandbox.waitFor('LauncherWnd/gamesBtn');
});

test.each<{ problem: string; device: DeviceOptions }>([
  { problem: 'the subpackage is missing', device: { missing: ['subpack2'] } },
  { problem: 'the UI package is missing', device: { missing: ['res/fgui/Home.json'] } },
  { problem: 'the subpackage never arrives', device: { unansweredRequests: 'subpackages' } },
])('the loading screen offers a retry if $problem', async ({ device }) => {
  const { host, sandbox, tap } = start(['wx'], device);
  await sandbox.waitFor('retryBtn');
  expect(sandbox.driver.windows()).toEqual([]);

  // Both kinds of fault are cleared for every case, before the tap that starts the new attempt.
  host.missingFiles.clear();
  host.unansweredRequests = null;
  await tap('retryBtn');
  await sandbox.waitFor('LauncherWnd/gamesBtn');
});

/*
 * Starts built mini-game packages on simulated devices and plays them by tapping. The packages are
 * built once, before the tests, and each start then reads one of them from the cache folder. A
 * fake device supplies the global functions and receives the taps, while a sandbox runs the
 * scripts and passes frames. The engine's driver tells where objects are and what is saved.
 * Handing the stored texts of one device to the next start simulates a restart.
 */
import path from 'node:path';
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { adSections } from '#build/adSections';
import { cacheFolder } from '#build/cache';
import type { ContentEntry } from '#build/content/worker';
import { gameOfEntry } from '#build/site/subpackages';
import type { Target } from '#build/site/targets';
import { targets } from '#build/site/targets';
import { BUILD_TIMEOUT_MS, buildTestPackage } from './buildTestPackage.ts';
import { FakeMiniGame } from './FakeMiniGame.ts';
import { CONSENT_BUTTON, runtimes } from './runtimes.ts';
import { ScriptSandbox } from './ScriptSandbox.ts';

type Runtime = (typeof runtimes)[number];

interface TestPackage {
  readonly target: Target;
  /** Where the runtimes look for the subpackages. */
  readonly subpackageList: { readonly configFile: string; readonly listName: string };
}

/**
 * Keyed by every package name that a runtime can have, so a new name doesn't compile until its
 * package is described here.
 */
const packages: Readonly<Record<Runtime['packageName'], TestPackage>> = {
  /** WeChat and Baidu have the same package, apart from their adapters. */
  withAdapters: {
    target: { ...targets.wechat, adapterNames: ['wechat', 'baidu'] },
    subpackageList: { configFile: 'game.json', listName: 'subpackages' },
  },
  douyin: {
    target: targets.douyin,
    subpackageList: { configFile: 'game.json', listName: 'subPackages' },
  },
  quickgame: {
    target: targets.quickgame,
    subpackageList: { configFile: 'manifest.json', listName: 'subpackages' },
  },
};

/** Gives coins for a video. */
const GIFT_BUTTON = 'RirUzavGameWnd/flBtn';

const folderOf = (packageName: string) => path.join(cacheFolder, `start-${packageName}`);

/** Builds packages with the launcher and two games. */
beforeAll(async () => {
  const isIncluded = (entry: ContentEntry) => [undefined, 'zuriDevo', 'rirUzav'].includes(gameOfEntry(entry));
  for (const [name, { target }] of Object.entries(packages))
    await buildTestPackage(folderOf(name), target, isIncluded);
}, BUILD_TIMEOUT_MS);

/** Starts the package on a device, which may contain a save, and opens the launcher. */
async function openLauncher({ packageName, globalsOn, startButtons }: Runtime, stored?: Map<string, string>) {
  const folder = folderOf(packageName);
  const { subpackageList } = packages[packageName];
  // The device and the sandbox need each other. The arrow function reads `sandbox` only when it is
  // called, which must not happen inside this constructor, because the constant isn't initialised
  // yet.
  const device = new FakeMiniGame(folder, (file) => sandbox.run(file), stored, subpackageList);
  const sandbox: ScriptSandbox = new ScriptSandbox(folder, globalsOn(device));
  sandbox.run('game.js');
  const tap = async (name: string) => {
    // `waitFor` passes at least one frame before it looks, so the previous tap can take effect
    // first. It gives up after 60,000 simulated milliseconds, which is 1200 frames of 50.
    const { x, y } = await sandbox.waitFor(name);
    device.tap(x, y);
  };
  // The runtime has stored the player's consent.
  const pressedButtons = stored ? startButtons.filter((name) => name !== CONSENT_BUTTON) : startButtons;
  // Strictly in the order of the list, because each tap waits until its button can be pressed. On
  // a second start, the usual two buttons shrink to the start button alone.
  for (const name of pressedButtons) await tap(name);
  await sandbox.waitFor('LauncherWnd/setBtn');
  return { device, sandbox, tap };
}

describe.each(runtimes)('on $name', (runtime) => {
  test('a game opens with music and sounds, and each touch counts once', async () => {
    const { device, sandbox, tap } = await openLauncher(runtime);
    const onPress = vi.fn();
    // Listens only now, so that the start buttons don't count. The two taps below make two
    // presses; if the page and the runtime both reported each touch to the stage, there would be
    // four.
    sandbox.engine.stage.listen('pointerDown', null, onPress);

    await tap('LauncherWnd/zuriDevo');
    await tap('ZuriDevoGameWnd/pauseBtn');
    await sandbox.waitFor('ZuriDevoPauseWnd/continueBtn');

    const playingSounds = device.sounds.filter(({ isPlaying }) => isPlaying).map(({ src }) => src);
    expect(playingSounds).toContain('subpack2/sound/Zorerav/zoreravBgm.mp3');
    expect(playingSounds).toContain('subpack2/sound/click.mp3');
    expect(onPress).toHaveBeenCalledTimes(2);
    expect(sandbox.errors).toEqual([]);
  });

  test('a video of the platform gives coins, which are still there after a restart', async () => {
    const { device, sandbox, tap } = await openLauncher(runtime);
    // Reads the save anew at each call. `Object` turns a missing save into an empty object,
    // because `Reflect.get` throws on null.
    const coins = () => Reflect.get(Object(sandbox.driver.save()), 'rirUzavCoin');
    const coinsAtStart = coins();
    device.video.finishLoading();
    sandbox.driver.launch('launchRirUzav');
    await tap(GIFT_BUTTON);
    device.video.close({ isEnded: true });
    // No frame passes after the video closes, so the reward has to be in the save as soon as
    // `close` returns.
    const coinsAfterVideo = coins();

    const restarted = await openLauncher(runtime, device.stored);

    expect(coinsAfterVideo).toBeGreaterThan(coinsAtStart);
    expect(restarted.sandbox.driver.save()).toMatchObject({ rirUzavCoin: coinsAfterVideo });
    expect(device.videoOptions).toEqual(
      runtime.adSection ? { adUnitId: adSections[runtime.adSection]?.video } : {},
    );
  });

  test('a finger that is down when the player leaves the app is released', async () => {
    const { device, sandbox } = await openLauncher(runtime);
    const onRelease = vi.fn();
    sandbox.engine.stage.listen('pointerUp', null, onRelease);
    const button = await sandbox.waitFor('LauncherWnd/setBtn');

    device.drag(button, button);
    // Shows that the drag leaves the finger down; otherwise its release could be mistaken for the
    // one that `goToBackground` has to cause.
    expect(onRelease).not.toHaveBeenCalled();
    device.goToBackground();

    expect(onRelease).toHaveBeenCalledOnce();
  });
});

const weChatAndItsDeveloperTool = runtimes.filter(({ adSection }) => adSection === 'wx');

test.each(weChatAndItsDeveloperTool)(
  'on $name, the game is rotated to fill an upright phone',
  async (runtime) => {
    const { sandbox } = await openLauncher(runtime);
    const { width, height } = sandbox.driver.find('LauncherWnd')!;

    expect(height).toBeGreaterThan(width);
  },
);

test.each(weChatAndItsDeveloperTool)(
  'on $name, the game grows when the phone is unfolded',
  async (runtime) => {
    const { device, sandbox, tap } = await openLauncher(runtime);
    const launcherHeight = () => sandbox.driver.find('LauncherWnd')!.height;
    const heightOnFoldedPhone = launcherHeight();

    device.resize({ windowWidth: 660, windowHeight: 825 });

    const [screen] = device.canvases;
    // Compares proportions, not pixels: 660 / 825 is 0.8, and two digits allow a difference below
    // 0.005.
    expect(screen!.width / screen!.height).toBeCloseTo(660 / 825, 2);
    expect(launcherHeight()).toBeGreaterThan(heightOnFoldedPhone);
    await tap('LauncherWnd/gamesBtn');
    await sandbox.waitFor('GameListWnd/closeBtn');
  },
);

test('Huawei plays only five sounds at a time, and the music is always one of them', async () => {
  const huawei = runtimes.find(({ adSection }) => adSection === 'hwRpk')!;
  const { device, sandbox } = await openLauncher(huawei);

  // Eight clicks and the music make nine sounds for five places.
  for (let i = 0; i < 8; i++) {
    sandbox.engine.soundPlayer.playSound('subpack2/sound/click.mp3');
    await sandbox.runFrame();
  }

  const playingSounds = device.sounds.filter(({ isPlaying }) => isPlaying);
  expect(playingSounds).toHaveLength(5);
  expect(playingSounds).toContainEqual(expect.objectContaining({ src: 'subpack2/sound/launcher.mp3' }));
});

test('a save in the storage of the page is still found after an update has given the runtime its own storage', async () => {
  const xiaomi = runtimes.find(({ adSection }) => adSection === 'xmRpk')!;
  const beforeUpdate = await openLauncher(xiaomi);
  // The runtime's new storage starts empty, so the old save can only come from the page's
  // `localStorage`, which reads `beforeUpdate.device.stored`.
  const texts = new Map<string, string>();
  const updatedXiaomi: Runtime = {
    ...xiaomi,
    globalsOn(device) {
      const globals = xiaomi.globalsOn(device);
      // `Object` returns the same `qg`, only with a type that `Object.assign` accepts, so the
      // functions are added to the object that the scripts get.
      Object.assign(Object(globals.qg), {
        getStorageSync: (key: string) => texts.get(key) ?? '',
        setStorageSync: (key: string, text: string) => void texts.set(key, text),
        removeStorageSync: (key: string) => void texts.delete(key),
      });
      return globals;
    },
  };

  const afterUpdate = await openLauncher(updatedXiaomi, beforeUpdate.device.stored);

  expect(afterUpdate.sandbox.driver.save()).toEqual(beforeUpdate.sandbox.driver.save());
});

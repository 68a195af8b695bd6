/*
 * Tests the way from a launch name to an open game: finding the game, loading its package, showing
 * a loading screen or a toast, and on vivo phones waiting for a box to be tapped open. The `serve`
 * functions decide what the loader finds, `launch` starts the work, and `runFor` lets simulated
 * time pass. The names in the window stack and the calls of `openGame` then show the result.
 * Windows, toasts and the platform are shared state, so the setup before each test resets them,
 * and packages have to be served before a game is launched.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { Tips } from '#core/Tips';
import { gameClock, Handler, loader, PointerEvent, runFor, runStep, stage } from '#engine';
import type { PackageSource } from '#kit';
import { component, pack } from '#kit';
import { AdGate } from '#platform/AdGate';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoGate } from '#platform/VideoGate';
import type { Launch } from '#shell/launch/launch';
import { addLaunch, launch, switchToGame } from '#shell/launch/launch';
import { VideoBoxGate } from '#shell/launch/VideoBoxGate';
import { UiPackageLoader } from '#shell/UiPackageLoader';
import '#shell/launch/openGameList';
import { GameListWnd } from '#shell/launcher/GameListWnd';
import { LauncherWnd } from '#shell/launcher/LauncherWnd';
import { showPrivacy } from '#shell/start/showPrivacy';
import { HomeUiBinder } from '#shell/ui/Home.gen';
import { LoadingUiBinder } from '#shell/ui/Loading.gen';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { servePackages } from '#tests/harness/servePackages';
import { Component, UiPackage, uiRoot } from '#toolkit';
import home from '../../../src/shell/content/Home.ts';
import loading from '../../../src/shell/content/Loading.ts';
import videoBoxPackage from '../../../src/shell/content/VideoBox.ts';

const ID = 'somegame';
const gamePackage = pack({
  id: ID,
  name: 'SomeGame',
  folder: 'subpack2/fgui',
  components: [component('hero', 10, 10, { id: 'hero0', parts: [] })],
});

const PACKAGE_PATH = 'subpack2/fgui/SomeGame';

class GeneratedComponent extends Component {
  static readonly URL = `ui://${ID}hero0`;
}
/**
 * The tests look for this class: `bindAll` registers its parent for the same URL, so a component
 * of this class shows that the custom one took precedence.
 */
class CustomComponent extends GeneratedComponent {}

class SomeWnd extends BaseWindow {
  constructor() {
    super({
      URL: GeneratedComponent.URL,
      createInstance: () => UiPackage.create('SomeGame', 'hero', Component),
    });
    this.isFullWindow = true;
  }
}

/** Launch names of the same game. It opens with a loading screen, or behind the current screen. */
const WITH_LOADING_SCREEN = 'launchWithLoadingScreen';
const WITHOUT_LOADING_SCREEN = 'launchWithoutLoadingScreen';
/** Longer than a game needs to load. */
const LOAD_MS = 500;
const LOAD_FAILED_MESSAGE = '加载失败，请检查网络后重试';
const windows = WindowMgr.Instance;
/**
 * The names run from the back window to the front one, so the last name belongs to the window on
 * top.
 */
const openNames = () => windows.stack.map(({ constructor: { name } }) => name);
const toasts = () => Tips.tipsList.map(({ text }) => text);
const clickPart = (name: string) => {
  // Looks in the front window at the time of the call. Without a window or a child of that name
  // nothing happens, so a click on a screen that has closed passes silently, and the checks that
  // follow have to notice it.
  const button = windows.stack.at(-1)?.view.getChild(name);
  button?.receive(new PointerEvent('click', 1, 0, 0, button, null));
};
/** Starts the game. Returns one of its components, so that its class can be checked. */
const openGame = vi.fn((..._args: readonly unknown[]) => UiPackage.createObject('SomeGame', 'hero'));

/** Makes only the packages of the shell available, and loads them. Requests for a game get this reply. */
function serveNoGame(reply: Uint8Array | null = null): void {
  serve();
  // Replaced only after the shell's own packages have loaded, or they would get this reply, too. A
  // later `serve` makes the loader find packages again.
  loader.source.readBytes = (_path, answer) => answer(reply);
}

/** Makes packages available in addition to those of the shell, which are also loaded. */
function serve(...packages: readonly PackageSource[]): void {
  servePackages(home, loading, ...packages);
  for (const { folder, name } of [home, loading]) UiPackageLoader.Instance.Load(`${folder}/${name}`);
  runFor(50);
  HomeUiBinder.bindAll();
  LoadingUiBinder.bindAll();
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  stage.addChild(uiRoot);
  startOnPlatform();
  windows.clearAll();
  // Wait until the toasts of the last test have gone.
  runFor(3000);
  openGame.mockClear();
  const common = {
    path: PACKAGE_PATH,
    bindAll: () => UiPackage.register(GeneratedComponent.URL, GeneratedComponent),
    customClasses: [CustomComponent],
    open: openGame,
  };
  addLaunch(WITH_LOADING_SCREEN, common);
  // Both names share the package and `openGame`, so a difference between their results comes from
  // the loading screen alone.
  addLaunch(WITHOUT_LOADING_SCREEN, { ...common, skipsLoadingScreen: true });
});

/** Adds another game. By default, it uses the package of the games above. */
function addGame(name: string, open: Launch['open'], path = PACKAGE_PATH): void {
  addLaunch(name, { path, bindAll() {}, open });
}

function launchAndWait(name: string, ...args: readonly unknown[]): void {
  launch(name, ...args);
  runFor(LOAD_MS);
}

test.each([
  { problem: 'is missing', reply: null },
  { problem: 'is an error message of the server', reply: new TextEncoder().encode('{"code":404}') },
])('the player can go back or retry if the package of a game $problem', ({ reply }) => {
  serveNoGame(reply);
  launchAndWait(WITH_LOADING_SCREEN, 'first visit');
  clickPart('backBtn');
  expect(toasts(), 'toasts in addition to the loading screen').toEqual([]);

  // The retry has to continue this launch: its argument reaches the game, while that of the
  // abandoned first visit must not.
  launchAndWait(WITH_LOADING_SCREEN, 'second visit');
  serve(gamePackage);
  clickPart('againBtn');
  runFor(LOAD_MS);

  // The game opens only now, and the loading screen has closed.
  expect(openGame.mock.calls).toEqual([['second visit']]);
  expect(openNames()).toEqual([]);
});

test('a game without a loading screen shows a message if its package is missing', () => {
  serveNoGame();

  launchAndWait(WITHOUT_LOADING_SCREEN);

  expect(toasts()).toEqual([LOAD_FAILED_MESSAGE]);
  expect(openNames()).toEqual([]);
});

test.each([
  { name: WITH_LOADING_SCREEN, windowsWhileLoading: ['PackageLoadingWnd'] },
  { name: WITHOUT_LOADING_SCREEN, windowsWhileLoading: [] },
])('a second launch is ignored while a game is loading ($name)', ({ name, windowsWhileLoading }) => {
  serve(gamePackage);

  launch(name, 'first');
  // Comes before any simulated time has passed, so the first launch is still loading. Its argument
  // must be dropped, not queued. After the load, the same name can be launched again.
  launch(name, 'ignored');
  expect(openNames()).toEqual(windowsWhileLoading);
  runFor(LOAD_MS);
  launchAndWait(name, 'after loading');

  expect(openGame.mock.calls).toEqual([['first'], ['after loading']]);
  expect(openNames()).toEqual([]);
});

test.each([WITH_LOADING_SCREEN, WITHOUT_LOADING_SCREEN])(
  'a game uses its custom classes at every start (%s)',
  (name) => {
    serve(gamePackage);

    launchAndWait(name);
    launchAndWait(name);

    const componentClasses = openGame.mock.results.map(({ value: component }) => component.constructor);
    expect(componentClasses).toEqual([CustomComponent, CustomComponent]);
  },
);

test('a pop-up opened while a game is loading closes when the game starts', () => {
  serve(gamePackage);
  launch(WITHOUT_LOADING_SCREEN);

  const openPopUp = showPrivacy;
  openPopUp();
  runFor(LOAD_MS);

  expect(openGame).toHaveBeenCalledOnce();
  expect(openNames()).toEqual([]);
  // An open pop-up would pause the game.
  expect(gameClock.paused).toBe(false);
});

test('launching an unknown game shows a message', () => {
  serveNoGame();

  launch('launchNothing');

  expect(toasts()).toEqual(['敬请期待！']);
});

test('openGameList brings a list that is already open to the front', () => {
  serveNoGame();
  windows.openWindow(GameListWnd);
  // Covers the list, so the stack has to change from list, launcher to launcher, list. A second
  // copy of the list would show up as a third name.
  windows.openWindow(LauncherWnd);

  launchAndWait('openGameList');

  expect(openNames()).toEqual(['LauncherWnd', 'GameListWnd']);
});

class CurrentGameWnd extends SomeWnd {}
class NextGameWnd extends SomeWnd {}

/** Starts a game from the launcher, and opens the game list above it. */
function openGameListInGame(): void {
  serve(gamePackage);
  windows.openWindow(LauncherWnd);
  addGame('launchCurrent', () => windows.openWindow(CurrentGameWnd));
  addGame('launchNext', () => windows.openWindow(NextGameWnd));
  // The prefix "launch" can be left out.
  launchAndWait('Current');
  launchAndWait('openGameList');
  expect(openNames()).toEqual(['LauncherWnd', 'CurrentGameWnd', 'GameListWnd']);
}

test.each([
  { nextGame: 'another game', name: 'launchNext', nextWindow: 'NextGameWnd' },
  { nextGame: 'the same game again', name: 'launchCurrent', nextWindow: 'CurrentGameWnd' },
])('switchToGame closes the current game and opens $nextGame', ({ name, nextWindow }) => {
  openGameListInGame();

  switchToGame(name);
  runFor(LOAD_MS);

  // The stack was launcher, current game, list. The current game is removed from the middle and
  // the next one goes on top. Even the same game comes after the list now, which shows that it was
  // closed and opened anew.
  expect(openNames()).toEqual(['LauncherWnd', 'GameListWnd', nextWindow]);
});

test('switchToGame keeps the current game open if the next one is unknown or has no package', () => {
  openGameListInGame();
  const windowsBefore = openNames();

  // An unknown name must be noticed before the current game is closed. If the package is missing,
  // the loading screen is added on top, and its back button restores the same three windows.
  switchToGame('launchUnknown');
  runFor(LOAD_MS);
  expect(openNames()).toEqual(windowsBefore);

  addGame('launchWithoutPackage', openGame, 'subpack2/fgui/LostGame');
  switchToGame('launchWithoutPackage');
  runFor(LOAD_MS);
  expect(openNames()).toEqual([...windowsBefore, 'PackageLoadingWnd']);
  clickPart('backBtn');
  expect(openNames()).toEqual(windowsBefore);
});

test('a game can launch another one while it opens', () => {
  serve(gamePackage);
  const openSecondGame = vi.fn();
  addGame('launchSecondGame', openSecondGame);
  // The second launch happens inside the `open` call of the first. By then, the first must no
  // longer count as loading, or the second would be ignored.
  addGame('launchFirstGame', () => launch('launchSecondGame', 'from the first game'));

  launchAndWait('launchFirstGame');

  expect(openSecondGame.mock.calls).toEqual([['from the first game']]);
  // The loading screens of both games have closed.
  expect(openNames()).toEqual([]);
});

test('a window whose package fails to load can be opened again', () => {
  class LoadingWnd extends SomeWnd {
    override packageURL = PACKAGE_PATH;
  }
  serveNoGame();
  windows.openWindow(LoadingWnd);
  runFor(LOAD_MS);
  expect(toasts()).toEqual([LOAD_FAILED_MESSAGE]);
  expect(windows.hasWindow(LoadingWnd)).toBeNull();

  serve(gamePackage);
  windows.openWindow(LoadingWnd);
  runFor(LOAD_MS);

  expect(openNames()).toEqual(['LoadingWnd']);
});

test('a window opens even if a file that it does not need fails to load at the same time', () => {
  class LoadingWnd extends SomeWnd {
    override packageURL = PACKAGE_PATH;
  }
  serve(gamePackage);

  windows.openWindow(LoadingWnd);
  // Requested before any time has passed, so both loads are under way together. The failure of the
  // sound must not be taken for a failure of the window's package.
  loader.load([{ url: 'subpack2/sound/missing.mp3', type: 'sound' }]);
  runFor(LOAD_MS);

  expect(openNames()).toEqual(['LoadingWnd']);
});

test('the loading screen closes even if the game throws an error', () => {
  serve(gamePackage);
  openGame.mockImplementationOnce(() => {
    throw new Error('no such map');
  });

  launch(WITH_LOADING_SCREEN);

  // The game opens while time is simulated, so its error comes out of `runFor`, not out of
  // `launch`.
  expect(() => runFor(LOAD_MS)).toThrow('no such map');
  expect(openNames()).toEqual([]);
});

/** Number of fast taps that open the box. */
const TAPS_TO_OPEN_BOX = 5;
/** The box closes this long after it has started the game. */
const BOX_CLOSE_DELAY_MS = 1000;

/** Starts a vivo phone, which shows a box to tap open before each game. By default, the video for it is ready. */
function startOnVivoPhone({ isVideoReady = true } = {}) {
  const runtime = new FakeRuntime();
  startOnPlatform({ userAgent: 'vivo', qg: runtime });
  AdGate.GGType = [3];
  PlatMgr.AdSdk.createRewardVideo();
  if (isVideoReady) runtime.video.finishLoading();
  // A test may end while the video is still showing. The gate is shared, so without this the next
  // test could begin with a blocked game.
  onTestFinished(() => VideoGate.unblockGame());
  return { video: runtime.video, showVideo: vi.spyOn(runtime.video, 'show') };
}

function tapVideoBox(taps: number): void {
  for (let tap = 0; tap < taps; tap++) {
    clickPart('openBtn');
    // A single step between the taps keeps them fast, so that they count together.
    runStep();
  }
}

test('on vivo phones, a box appears before each game, and five taps on it start the game and a video', () => {
  const { showVideo } = startOnVivoPhone();
  serve(gamePackage, videoBoxPackage);
  launchAndWait(WITH_LOADING_SCREEN);
  expect(openNames()).toEqual(['BoxVideoWnd']);

  // Four taps are not enough. The two taps below are the fifth, which opens the box, and a sixth,
  // which arrives while the box is closing.
  tapVideoBox(TAPS_TO_OPEN_BOX - 1);
  expect(openGame).not.toHaveBeenCalled();

  // The last tap is one too many, and must not start the game twice.
  tapVideoBox(2);
  expect(openGame).toHaveBeenCalledOnce();
  expect(showVideo).toHaveBeenCalledOnce();
});

test('on vivo phones, each game needs a new box to tap open, even while the previous box is closing', () => {
  const { video, showVideo } = startOnVivoPhone();
  serve(gamePackage, videoBoxPackage);
  const tapBoxOpen = () => {
    tapVideoBox(TAPS_TO_OPEN_BOX);
    // The player may close the video early. The next game needs another one.
    video.close({ isEnded: false });
    video.finishLoading();
  };

  launchAndWait(WITH_LOADING_SCREEN);
  tapBoxOpen();
  // Half of the closing delay, 500 ms, passes here. The next launch waits 500 ms more, and then
  // the old box must have made way for the new one. If its five taps were still counted, four more
  // would start the next game too early.
  runFor(BOX_CLOSE_DELAY_MS / 2);
  expect(openNames(), 'the box is still closing').toEqual(['BoxVideoWnd']);

  launchAndWait(WITH_LOADING_SCREEN);
  expect(openNames(), 'only the new box').toEqual(['BoxVideoWnd']);
  // The taps on the previous box don't count.
  tapVideoBox(TAPS_TO_OPEN_BOX - 1);
  expect(openGame, 'the next game waits').toHaveBeenCalledTimes(1);

  // Five taps follow the four before, which is more than the new box needs. The extra ones must
  // not start the game a third time.
  tapBoxOpen();
  runFor(BOX_CLOSE_DELAY_MS + 500);
  expect(openGame).toHaveBeenCalledTimes(2);
  expect(showVideo).toHaveBeenCalledTimes(2);
  expect(openNames()).toEqual([]);
});

test('the box that the player taps open starts the game even if no video has loaded', () => {
  startOnVivoPhone({ isVideoReady: false });
  serve(gamePackage, videoBoxPackage);
  launchAndWait(WITH_LOADING_SCREEN);

  tapVideoBox(TAPS_TO_OPEN_BOX);

  expect(openGame).toHaveBeenCalledOnce();
});

test('the box that the player taps before a game also opens after many slow taps', () => {
  startOnVivoPhone();
  serve(gamePackage, videoBoxPackage);
  launchAndWait(WITH_LOADING_SCREEN);

  const manyTaps = 3 * TAPS_TO_OPEN_BOX;
  for (let tap = 0; tap < manyTaps; tap++) {
    clickPart('openBtn');
    // Fifteen taps spread over 7.5 seconds have to suffice. Once the box has opened and closed,
    // the remaining clicks find no button and do nothing.
    runFor(500);
  }

  expect(openGame).toHaveBeenCalledOnce();
});

test.each([
  {
    reason: 'the platform has no such box',
    startPlatform: () => startOnPlatform(),
    packages: [videoBoxPackage],
    startsWithinMs: 0,
  },
  {
    reason: 'the package of the box is missing',
    startPlatform: () => startOnVivoPhone(),
    packages: [],
    startsWithinMs: LOAD_MS,
  },
])('a game starts without a box to tap open if $reason', ({ startPlatform, packages, startsWithinMs }) => {
  startPlatform();
  serve(...packages);
  const startGame = vi.fn();

  // Asks the gate directly, without a launch, so the package of a game isn't needed. On a platform
  // without the box, the game must start after 0 ms. A missing box package is noticed only when
  // its load has failed, so that case gets 500 ms.
  VideoBoxGate.Instance.showWnd(Handler.create(null, startGame));
  runFor(startsWithinMs);

  expect(startGame).toHaveBeenCalledOnce();
  expect(openNames()).toEqual([]);
});

import { beforeEach, expect, test, vi } from 'vitest';
import { Tips } from '#core/Tips';
import { gameClock, Handler, loader, PointerEvent, runFor, runStep, stage } from '#engine';
import type { PackageSource } from '#kit';
import { component, pack } from '#kit';
import { AdGate } from '#platform/AdGate';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatMgr } from '#platform/PlatMgr';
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
import videoBox from '../../../src/shell/content/VideoBox.ts';

const ID = 'somegame';
const game = pack({
  id: ID,
  name: 'SomeGame',
  folder: 'subpack2/fgui',
  components: [component('hero', 10, 10, { id: 'hero0', parts: [] })],
});

class GeneratedComponent extends Component {
  static readonly URL = `ui://${ID}hero0`;
}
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

const LOAD_FAILED_MESSAGE = '加载失败，请检查网络后重试';
const windows = WindowMgr.Instance;
const openNames = () => windows.stack.map(({ constructor: { name } }) => name);
const toasts = () => Tips.tipsList.map(({ text }) => text);
const clickPart = (name: string) => {
  const button = windows.stack.at(-1)?.view.getChild(name);
  button?.receive(new PointerEvent('click', 1, 0, 0, button, null));
};
/** Stands for the game: returns a component, so that its class can be checked. */
const openFirstWindow = vi.fn((..._args: readonly unknown[]) => UiPackage.createObject('SomeGame', 'hero'));

/** Makes packages available. Those of the shell are also loaded. */
function serve(...more: readonly PackageSource[]): void {
  servePackages(home, loading, ...more);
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
  openFirstWindow.mockClear();
  const common = {
    path: 'subpack2/fgui/SomeGame',
    bindAll: () => UiPackage.register(GeneratedComponent.URL, GeneratedComponent),
    customClasses: [CustomComponent],
    open: openFirstWindow,
  };
  addLaunch('launchSome', common);
  // Starts the same game without a loading screen.
  addLaunch('launchWithoutScreen', { ...common, skipsLoadingScreen: true });
});

/** Starts a platform on which the player taps a video box open before each game. */
function startWithVideoBox(): FakeRuntime {
  const runtime = new FakeRuntime();
  startOnPlatform({ userAgent: 'vivo', qg: runtime });
  AdGate.GGType = [3];
  return runtime;
}

function tapVideoBox(taps: number): void {
  for (let tap = 0; tap < taps; tap++) {
    clickPart('openBtn');
    runStep();
  }
}

test.each([
  { problem: 'is missing', reply: null },
  { problem: 'is an error message of the server', reply: new TextEncoder().encode('{"code":404}') },
])('the player can go back, and later retry, if the package of a game $problem', ({ reply }) => {
  serve();
  loader.source.bytes = (_path, answer) => answer(reply);
  launch('launchSome', 'first visit');
  runFor(500);
  clickPart('backBtn');

  launch('launchSome', 'second visit');
  runFor(500);
  serve(game);
  clickPart('againBtn');
  runFor(500);

  expect(openFirstWindow.mock.calls).toEqual([['second visit']]);
  expect(openNames()).toEqual([]);
});

test('a game without a loading screen shows a message if its package is missing', () => {
  serve();

  launch('launchWithoutScreen');
  runFor(500);

  expect(toasts()).toEqual([LOAD_FAILED_MESSAGE]);
  expect(openNames()).toEqual([]);
});

test.each([
  { name: 'launchSome', windowsWhileLoading: ['PackageLoadingWnd'] },
  { name: 'launchWithoutScreen', windowsWhileLoading: [] },
])('a second launch is ignored while a game is loading ($name)', ({ name, windowsWhileLoading }) => {
  serve(game);

  launch(name, 'first');
  launch(name, 'ignored');
  expect(openNames()).toEqual(windowsWhileLoading);
  runFor(500);
  launch(name, 'after loading');
  runFor(500);

  expect(openFirstWindow.mock.calls).toEqual([['first'], ['after loading']]);
  expect(openNames()).toEqual([]);
});

test.each(['launchSome', 'launchWithoutScreen'])(
  'a game uses its custom classes at every start (%s)',
  (name) => {
    serve(game);

    for (let visit = 0; visit < 2; visit++) {
      launch(name);
      runFor(500);
    }

    // The game is a mock that returns a component of its package.
    const componentClasses = openFirstWindow.mock.results.map(({ value }) => value.constructor);
    expect(componentClasses).toEqual([CustomComponent, CustomComponent]);
  },
);

test('a pop-up opened while a game is loading closes when the game starts', () => {
  serve(game);
  launch('launchWithoutScreen');

  showPrivacy();
  runFor(500);

  expect(openFirstWindow).toHaveBeenCalledOnce();
  expect(openNames()).toEqual([]);
  expect(gameClock.paused).toBe(false);
});

test('launching a missing game shows a message', () => {
  serve();

  launch('launchNothing');

  expect(toasts()).toEqual(['敬请期待！']);
});

test('openGameList brings a list that is already open to the front', () => {
  serve();
  windows.openWindow(GameListWnd);
  windows.openWindow(LauncherWnd);

  launch('openGameList');
  runFor(500);

  expect(openNames()).toEqual(['LauncherWnd', 'GameListWnd']);
});

/** Starts a game from the launcher, and opens the game list above it. */
function openGameListInGame(): void {
  serve(game);
  windows.openWindow(LauncherWnd);
  const open = () => windows.openWindow(SomeWnd);
  addLaunch('launchSome', { path: 'subpack2/fgui/SomeGame', bindAll() {}, open });
  addLaunch('launchLost', { path: 'subpack2/fgui/LostGame', bindAll() {}, open });
  for (const name of ['launchSome', 'openGameList']) {
    launch(name);
    runFor(500);
  }
}

test('switchToGame closes the current game when the next one has loaded', () => {
  openGameListInGame();

  switchToGame('launchSome');
  runFor(500);

  expect(openNames()).toEqual(['LauncherWnd', 'GameListWnd', 'SomeWnd']);
});

test('switchToGame keeps the current game open if the next one is unknown or has no package', () => {
  openGameListInGame();
  const windowsBefore = ['LauncherWnd', 'SomeWnd', 'GameListWnd'];

  switchToGame('launchNothing');
  runFor(500);
  expect(openNames()).toEqual(windowsBefore);

  switchToGame('launchLost');
  runFor(500);
  clickPart('backBtn');
  expect(openNames()).toEqual(windowsBefore);
});

test('a game can launch another one while it opens', () => {
  serve(game);
  const open = () => launch('launchSome', 'from within');
  addLaunch('launchFirst', { path: 'subpack2/fgui/SomeGame', bindAll() {}, open });

  launch('launchFirst');
  runFor(500);

  expect(openFirstWindow.mock.calls).toEqual([['from within']]);
  expect(openNames()).toEqual([]);
});

test('a window whose package fails to load can be opened again', () => {
  class LoadingWnd extends SomeWnd {
    override packageURL = 'subpack2/fgui/SomeGame';
  }
  serve();
  windows.openWindow(LoadingWnd);
  runFor(500);
  expect(toasts()).toEqual([LOAD_FAILED_MESSAGE]);
  expect(windows.hasWindow(LoadingWnd)).toBeNull();

  serve(game);
  windows.openWindow(LoadingWnd);
  runFor(500);

  expect(openNames()).toEqual(['LoadingWnd']);
});

test('the loading screen closes even if the game throws an error', () => {
  serve(game);
  openFirstWindow.mockImplementationOnce(() => {
    throw new Error('no such map');
  });

  launch('launchSome');

  expect(() => runFor(500)).toThrow('no such map');
  expect(openNames()).toEqual([]);
});

test('on some platforms, a game and a video start when the player has tapped a box five times', () => {
  const { video } = startWithVideoBox();
  serve(game, videoBox);
  PlatMgr.AdSdk.createRewardVideo();
  video.finishLoading();
  const showVideo = vi.spyOn(video, 'show');
  launch('Some');
  runFor(500);
  expect(openNames()).toEqual(['BoxVideoWnd']);

  tapVideoBox(4);
  expect(openFirstWindow).not.toHaveBeenCalled();

  tapVideoBox(1);
  expect(openFirstWindow).toHaveBeenCalledOnce();
  expect(showVideo).toHaveBeenCalledOnce();
  video.close({ isEnded: false });
});

test('the next game gets its own video box, even while the previous box is closing', () => {
  const { video } = startWithVideoBox();
  serve(game, videoBox);
  PlatMgr.AdSdk.createRewardVideo();
  const showVideo = vi.spyOn(video, 'show');
  const launchAndOpenBox = (): void => {
    video.finishLoading();
    launch('Some');
    runFor(500);
    expect(openNames()).toEqual(['BoxVideoWnd']);
    // One tap more than necessary, which must not start the game twice.
    tapVideoBox(6);
    video.close({ isEnded: false });
  };

  launchAndOpenBox();
  runFor(500);
  // The box of the first game is still closing.
  expect(openNames()).toEqual(['BoxVideoWnd']);
  launchAndOpenBox();
  runFor(1500);

  expect(openFirstWindow).toHaveBeenCalledTimes(2);
  expect(showVideo).toHaveBeenCalledTimes(2);
  expect(openNames()).toEqual([]);
});

test('the video box opens after many slow taps, too', () => {
  startWithVideoBox();
  serve(game, videoBox);
  launch('Some');

  for (let tap = 0; tap < 15; tap++) {
    runFor(500);
    clickPart('openBtn');
  }

  expect(openFirstWindow).toHaveBeenCalledOnce();
});

test('a game starts at once on platforms without a video box', () => {
  serve();
  const startGame = vi.fn();

  VideoBoxGate.Instance.showWnd(Handler.create(null, startGame));

  expect(startGame).toHaveBeenCalledOnce();
});

test('a game starts without the video box if the package of the box is missing', () => {
  startWithVideoBox();
  serve();
  const startGame = vi.fn();

  VideoBoxGate.Instance.showWnd(Handler.create(null, startGame));
  runFor(500);

  expect(startGame).toHaveBeenCalledOnce();
  expect(openNames()).toEqual([]);
});

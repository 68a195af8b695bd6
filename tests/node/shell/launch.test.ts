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
  addLaunch('launchUncovered', { ...common, skipsLoadingScreen: true });
});

test.each([
  ['is missing', null],
  ['is an error message of the server', '{"code":404}'],
])('if a package %s, the player can go back or retry', (_what, text) => {
  serve();
  loader.source.bytes = (_path, answer) => answer(text === null ? null : new TextEncoder().encode(text));
  launch('launchSome');
  runFor(500);
  clickPart('backBtn');
  launch('launchSome', 1);
  runFor(500);
  serve(game);
  clickPart('againBtn');
  runFor(500);
  expect([openFirstWindow.mock.calls, openNames()]).toEqual([[[1]], []]);

  serve();
  launch('launchUncovered');
  runFor(500);
  expect([toasts(), openNames()]).toEqual([['加载失败，请检查网络后重试'], []]);
});

test.each(['launchSome', 'launchUncovered'])('%s starts only one game at a time', (name) => {
  serve(game);
  launch(name, 1);
  launch(name, 2);
  expect(openNames()).toEqual(name === 'launchSome' ? ['PackageLoadingWnd'] : []);
  runFor(500);
  launch(name, 3);
  runFor(500);
  expect([openFirstWindow.mock.calls, openNames()]).toEqual([[[1], [3]], []]);
  // Every launch registers the generated classes first, so the custom ones have to follow each time.
  expect(openFirstWindow.mock.results.map(({ value }) => value.constructor)).toEqual([
    CustomComponent,
    CustomComponent,
  ]);
});

test('a pop-up opened while a game is loading closes when the game starts', () => {
  serve(game);
  launch('launchUncovered');
  showPrivacy();
  runFor(500);
  expect([openFirstWindow.mock.calls.length, openNames(), gameClock.paused]).toEqual([1, [], false]);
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

test('switchToGame closes the current game when the next one has loaded', () => {
  serve(game);
  windows.openWindow(LauncherWnd);
  const open = () => windows.openWindow(SomeWnd);
  addLaunch('launchSome', { path: 'subpack2/fgui/SomeGame', bindAll() {}, open });
  addLaunch('launchLost', { path: 'subpack2/fgui/LostGame', bindAll() {}, open });
  for (const name of ['launchSome', 'openGameList']) {
    launch(name);
    runFor(500);
  }
  for (const name of ['launchNothing', 'launchLost']) {
    switchToGame(name);
    runFor(500);
    clickPart('backBtn');
    expect(openNames()).toEqual(['LauncherWnd', 'SomeWnd', 'GameListWnd']);
  }
  switchToGame('launchSome');
  runFor(500);
  expect(openNames()).toEqual(['LauncherWnd', 'GameListWnd', 'SomeWnd']);
});

test('a game can launch another one while it opens', () => {
  serve(game);
  const path = 'subpack2/fgui/SomeGame';
  addLaunch('launchFirst', { path, bindAll() {}, open: () => launch('launchSome', 'from within') });
  launch('launchFirst');
  runFor(500);
  expect([openFirstWindow.mock.calls, openNames()]).toEqual([[['from within']], []]);
});

test('a window whose package fails to load can be opened again', () => {
  class LoadingWnd extends SomeWnd {
    override packageURL = 'subpack2/fgui/SomeGame';
  }
  serve();
  windows.openWindow(LoadingWnd);
  runFor(500);
  expect([toasts(), windows.hasWindow(LoadingWnd)]).toEqual([['加载失败，请检查网络后重试'], null]);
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

test('on some platforms, the player taps a box open before every game', () => {
  const runtime = new FakeRuntime();
  startOnPlatform({ userAgent: 'vivo', qg: runtime });
  AdGate.GGType = [3];
  serve(game, videoBox);
  PlatMgr.AdSdk.createRewardVideo();
  const show = vi.spyOn(runtime.video, 'show');
  for (let visit = 1; visit <= 2; visit++) {
    runtime.video.finishLoading();
    launch('Some');
    runFor(500);
    expect(openNames()).toEqual(['BoxVideoWnd']);
    for (let tap = 1; tap <= 6; tap++) {
      // Fewer taps are not enough.
      expect(openFirstWindow).toHaveBeenCalledTimes(tap < 6 ? visit - 1 : visit);
      clickPart('openBtn');
      runStep();
    }
    runtime.video.close({ isEnded: false });
    // The second launch begins while the first box is still open.
    runFor(visit === 1 ? 500 : 1500);
    const left = visit === 1 ? ['BoxVideoWnd'] : [];
    expect([openFirstWindow.mock.calls.length, show.mock.calls.length, openNames()]).toEqual([
      visit,
      visit,
      left,
    ]);
  }
});

test('the video box opens after many slow taps, too', () => {
  startOnPlatform({ userAgent: 'vivo', qg: new FakeRuntime() });
  AdGate.GGType = [3];
  serve(game, videoBox);
  launch('Some');
  for (let tap = 0; tap < 15; tap++) {
    runFor(500);
    clickPart('openBtn');
  }
  expect(openFirstWindow).toHaveBeenCalledTimes(1);
});

test('the game starts at once if the video box is disabled or missing', () => {
  serve();
  const startGame = vi.fn();
  VideoBoxGate.Instance.showWnd(Handler.create(null, startGame));
  expect(startGame).toHaveBeenCalledTimes(1);
  startOnPlatform({ userAgent: 'vivo', qg: new FakeRuntime() });
  AdGate.GGType = [3];
  serve();
  VideoBoxGate.Instance.showWnd(Handler.create(null, startGame));
  runFor(500);
  expect([startGame.mock.calls.length, openNames()]).toEqual([2, []]);
});

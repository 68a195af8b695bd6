import { beforeEach, expect, test, vi } from 'vitest';
import { Tips } from '#core/Tips';
import { gameClock, Handler, loader, PointerEvent, runFor, runStep, stage } from '#engine';
import type { PackageSource } from '#kit';
import { component, pack } from '#kit';
import { AdGate } from '#platform/AdGate';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { startOn } from '#platform/fakes/startOn';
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

class Plain extends Component {
  static readonly URL = `ui://${ID}hero0`;
}
class Special extends Plain {}

class SomeWnd extends BaseWindow {
  constructor() {
    super({ URL: Plain.URL, createInstance: () => UiPackage.create('SomeGame', 'hero', Component) });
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
/** What each start of the game has built. */
const started = vi.fn((..._args: readonly unknown[]) => UiPackage.createObject('SomeGame', 'hero'));

/** Serves packages, the shell's own among them, which are there already. */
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
  startOn();
  windows.clearAll();
  // The toasts of the test before.
  runFor(3000);
  started.mockClear();
  const common = {
    path: 'subpack2/fgui/SomeGame',
    bindAll: () => UiPackage.register(Plain.URL, Plain),
    customClasses: [Special],
    open: started,
  };
  addLaunch('launchSome', common);
  addLaunch('launchUncovered', { ...common, skipsLoadingScreen: true });
});

test.each([
  ['does not come', null],
  ['is an answer of the server’s own', '{"code":404}'],
])('a package that %s is told; the player goes back or tries again', (_what, text) => {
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
  expect([started.mock.calls, openNames()]).toEqual([[[1]], []]);

  serve();
  launch('launchUncovered');
  runFor(500);
  expect([toasts(), openNames()]).toEqual([['加载失败，请检查网络后重试'], []]);
});

test.each(['launchSome', 'launchUncovered'])(
  '%s starts one game at a time, and each time all of it',
  (name) => {
    serve(game);
    launch(name, 1);
    launch(name, 2);
    expect(openNames()).toEqual(name === 'launchSome' ? ['PackageLoadingWnd'] : []);
    runFor(500);
    launch(name, 3);
    runFor(500);
    expect([started.mock.calls, openNames()]).toEqual([[[1], [3]], []]);
    // Behaviour of its own after every launch, although each puts the plain classes back.
    expect(started.mock.results.map(({ value }) => value.constructor)).toEqual([Special, Special]);
  },
);

test('what was opened while a game was on its way gives way to it', () => {
  serve(game);
  launch('launchUncovered');
  showPrivacy();
  runFor(500);
  expect([started.mock.calls.length, openNames(), gameClock.paused]).toEqual([1, [], false]);
});

test('a game that is not there yet is announced', () => {
  serve();
  launch('launchNothing');
  expect(toasts()).toEqual(['敬请期待！']);
});

test('the list that still stands open beneath a game comes to the front', () => {
  serve();
  windows.openWindow(GameListWnd);
  windows.openWindow(LauncherWnd);
  launch('openGameList');
  runFor(500);
  expect(openNames()).toEqual(['LauncherWnd', 'GameListWnd']);
});

test('a game that has asked for the list gives way to the next one, or to itself, once that has loaded', () => {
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

test('a game may start another one while it opens', () => {
  serve(game);
  const path = 'subpack2/fgui/SomeGame';
  addLaunch('launchFirst', { path, bindAll() {}, open: () => launch('launchSome', 'from within') });
  launch('launchFirst');
  runFor(500);
  expect([started.mock.calls, openNames()]).toEqual([[['from within']], []]);
});

test('a window whose own package fails is told and forgotten, and the next try works', () => {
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

test('a game that cannot begin leaves nobody behind the loading screen', () => {
  serve(game);
  started.mockImplementationOnce(() => {
    throw new Error('no such map');
  });
  launch('launchSome');
  expect(() => runFor(500)).toThrow('no such map');
  expect(openNames()).toEqual([]);
});

test('where the gate is open a box is tapped open before the game, and again the next time', () => {
  const runtime = new FakeRuntime();
  startOn({ maker: 'vivo', qg: runtime });
  AdGate.GGType = [3];
  serve(game, videoBox);
  PlatMgr.AdSdk.createRewardVideo();
  const show = vi.spyOn(runtime.video, 'show');
  for (let times = 1; times <= 2; times++) {
    runtime.video.finishLoading();
    launch('Some');
    runFor(500);
    expect(openNames()).toEqual(['BoxVideoWnd']);
    for (let tap = 1; tap <= 6; tap++) {
      // Four taps, one in each step, are not enough.
      expect(started).toHaveBeenCalledTimes(tap < 6 ? times - 1 : times);
      clickPart('openBtn');
      runStep();
    }
    runtime.video.close({ isEnded: false });
    // The second time comes while the first box still stands there.
    runFor(times === 1 ? 500 : 1500);
    const left = times === 1 ? ['BoxVideoWnd'] : [];
    expect([started.mock.calls.length, show.mock.calls.length, openNames()]).toEqual([times, times, left]);
  }
});

test('the box opens for slow fingers, too', () => {
  startOn({ maker: 'vivo', qg: new FakeRuntime() });
  AdGate.GGType = [3];
  serve(game, videoBox);
  launch('Some');
  for (let tap = 0; tap < 15; tap++) {
    runFor(500);
    clickPart('openBtn');
  }
  expect(started).toHaveBeenCalledTimes(1);
});

test('nobody misses a game for a shut gate or a box that does not come', () => {
  serve();
  const play = vi.fn();
  VideoBoxGate.Instance.showWnd(Handler.create(null, play));
  expect(play).toHaveBeenCalledTimes(1);
  startOn({ maker: 'vivo', qg: new FakeRuntime() });
  AdGate.GGType = [3];
  serve();
  VideoBoxGate.Instance.showWnd(Handler.create(null, play));
  runFor(500);
  expect([play.mock.calls.length, openNames()]).toEqual([2, []]);
});

/*
 * Tests the launcher, its game list, settings and secret panel as real windows on the real
 * packages, with only the launch module mocked. Tests open windows through the shared window
 * manager, press buttons with synthetic clicks and advance engine time with runFor. They then look
 * at the views, the current music, the recorded launches or the save. Storage, save data and
 * platform are renewed before each test, and the windows are cleared after it.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { MemoryStorage, PointerEvent, runFor, soundPlayer, useStorage } from '#engine';
import { AdGate } from '#platform/AdGate';
import { environment } from '#platform/environment';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatformType } from '#platform/PlatformType';
import { settings } from '#platform/settings';
import { GameData } from '#savedata/GameData';
import { loadPackages } from '#tests/harness/loadPackages';
import { launch, switchToGame } from '../launch/launch.ts';
import { GameListWnd } from '../launcher/GameListWnd.ts';
import { HiddenPanelWnd } from '../launcher/HiddenPanelWnd.ts';
import { LauncherWnd } from '../launcher/LauncherWnd.ts';
import { SettingWnd } from '../launcher/SettingWnd.ts';
import { HomeUiBinder, launcherComp } from '../ui/Home.gen.ts';
import { LoadingUiBinder } from '../ui/Loading.gen.ts';
import { SettingUiBinder } from '../ui/Setting.gen.ts';
import { BaseWindow } from '../window/BaseWindow.ts';
import { askToClearAll, ClearAllWnd } from '../window/ClearAllWnd.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import home from './Home.ts';
import loading from './Loading.ts';
import setting from './Setting.ts';

// Launches are only recorded, so pressing a game button starts no game and the tests can compare
// the arguments.
vi.mock('../launch/launch.ts', () => ({
  launch: vi.fn(),
  switchToGame: vi.fn(),
  addLaunch: vi.fn(),
  // The one available game; the test of the game list order relies on exactly this name.
  isGameAvailable: (name: string) => name === 'launchZuriDevo',
}));

/**
 * Plays when the launcher first opens. As it differs from the music after a return, a test can
 * tell whether the launcher was merely left running or was returned to.
 */
const LAUNCHER_MUSIC = 'launcher';
/** Music of the launcher when the player returns to it. */
const MUSIC_AFTER_RETURN = 'bgm';
/**
 * Written in the form that playingMusic gives, without the path up to "sound/" and without the
 * extension: "a/sound/game/fight.mp3" would become "game/fight".
 */
const GAME_MUSIC = 'game/fight';

/** A full window with its own music, like a game. */
class TestGame extends BaseWindow<launcherComp> {
  /**
   * Borrows the launcher's component as its view, because only the behaviour as a full window with
   * music matters here.
   */
  constructor() {
    super(launcherComp);
    this.isFullWindow = true;
  }
  protected override onShow(): void {
    SoundMgr.instance.playMusic(GAME_MUSIC);
  }
}

const windows = WindowMgr.Instance;
/** Returns the name of the current music. */
const playingMusic = () => soundPlayer.music?.replace(/^.*sound\/|\.\w+$/g, '') ?? null;
/**
 * Delivers the click straight to the object, so no test has to work out screen coordinates.
 */
const press = (object: DisplayObject) => object.receive(new PointerEvent('click', 1, 0, 0, object, null));

// Packages and bindings are set up once for all tests, unlike the state that beforeEach renews.
beforeAll(() => {
  loadPackages([home, loading, setting]);
  HomeUiBinder.bindAll();
  LoadingUiBinder.bindAll();
  SettingUiBinder.bindAll();
});

// The new storage must be in place before init, which reads the save; otherwise settings switched
// off in one test would leak into the next. The platform is reset because a test below changes it.
beforeEach(() => {
  useStorage(new MemoryStorage());
  GameData.inst.init();
  environment.platform = PlatformType.PC;
});

// The window manager is shared, so windows left open would still be there in the next test.
afterEach(() => windows.clearAll());

test.each([
  ['PC', 'ysBtn TouchGold ZovaraZuz gamesBtn'],
  ['VivoRpk', 'tableBtn TouchGold'],
  ['OppoApk', 'ysBtn moreBtn TouchGold ZovaraZuz gamesBtn'],
  ['HwApk', 'ysBtn zxBtn TouchGold ZovaraZuz gamesBtn'],
  ['Ohos', 'ysBtn ZovaraZuz'],
] as const)('on the platform %s, the launcher shows the buttons %s', (platform, expectedNames) => {
  environment.platform = PlatformType[platform];

  const { view } = windows.openWindow(LauncherWnd);

  // The order of this list is the order of the joined names, so the strings in the table above
  // must follow it. A button that the view lacks counts as hidden.
  const platformButtons = ['ysBtn', 'tableBtn', 'moreBtn', 'zxBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'];
  const visibleNames = platformButtons.filter((name) => view.getChild(name)?.visible);
  expect(visibleNames.join(' ')).toBe(expectedNames);
});

test('when the ad-type code arrives, the open launcher shows the game list and a banner', async () => {
  const runtime = new FakeRuntime();
  startOnPlatform({ userAgent: 'vivo', qg: runtime, adConfig: { packages: ['a'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  vi.stubGlobal('fetch', async () => new Response('GG2'));
  AdGate.requestAdParams();

  const { view } = windows.openWindow(LauncherWnd);
  // The answer to the request cannot be handled before this test first awaits, so the launcher is
  // seen here in its state without ad parameters.
  expect(view.m_gamesBtn.visible).toBe(false);
  expect(runtime.ads).toEqual([]);

  await vi.waitFor(() => expect(view.m_gamesBtn.visible).toBe(true));
  expect(runtime.ads).toMatchObject([{ kind: 'banner' }]);
});

test('each game button of the launcher starts its game', () => {
  const { view } = windows.openWindow(LauncherWnd);
  // The insertion order matters: the buttons are pressed in it, and the recorded calls are
  // compared in it. Two buttons start the same game with the same arguments.
  const launchArguments = new Map<DisplayObject, readonly unknown[]>([
    [view.m_startBtn, ['launchRivivuZivo', 1]],
    [view.m_TouchGold, ['launchRivivuZivo', 1]],
    [view.m_shootBtn, ['launchRivivuZivo', 0]],
    [view.m_zuriDevo, ['launchZuriDevo']],
    [view.m_Superman, ['launchSuperman']],
    [view.m_UpVadidUzira, ['launchVadidUzira']],
    [view.m_ZovaraZuz, ['launchZovaraZuz']],
  ]);

  for (const button of launchArguments.keys()) press(button);

  expect(vi.mocked(launch).mock.calls).toEqual([...launchArguments.values()]);
});

test('twenty taps on the mascot within a minute open the secret panel', () => {
  const { view } = windows.openWindow(LauncherWnd);
  const tapMascot = (times: number) => {
    for (let i = 0; i < times; i++) press(view.m_cdBtn);
  };

  // Makes 38 taps in total, but with a minute between the two groups of 19, so the first group
  // must no longer count. The single tap that follows is the twentieth of the second group.
  tapMascot(19);
  runFor(60_000);
  tapMascot(19);
  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeUndefined();

  tapMascot(1);
  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeDefined();
});

test("a tap closes the secret panel without stopping the launcher's music", () => {
  windows.openWindow(LauncherWnd);
  const { view } = windows.openWindow(HiddenPanelWnd);

  press(view);

  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeUndefined();
  // Still the first track and not MUSIC_AFTER_RETURN, so closing the panel was not treated as a
  // return to the launcher.
  expect(playingMusic()).toBe(LAUNCHER_MUSIC);
});

test('when a game is closed, the launcher or the game list behind it replaces the music', () => {
  windows.openWindow(LauncherWnd);
  windows.openWindow(TestGame).close();
  runFor(200);
  expect(playingMusic()).toBe(MUSIC_AFTER_RETURN);

  windows.openWindow(GameListWnd);
  const game = windows.openWindow(TestGame);
  // Proves that the game replaced the track left over from the first half; without this, the last
  // check could pass although nothing had changed.
  expect(playingMusic()).toBe(GAME_MUSIC);
  game.close();
  runFor(200);
  expect(playingMusic()).toBe(MUSIC_AFTER_RETURN);
});

test('when the player goes home, the launcher replaces the music of the game', () => {
  windows.openWindow(LauncherWnd);
  // The game covers the launcher.
  windows.openWindow(TestGame);
  expect(playingMusic()).toBe(GAME_MUSIC);

  // No engine time runs after this, so the music must have changed by the time Send returns.
  EventBus.Send(EventNames.MVC_GO_HOME);

  expect(playingMusic()).toBe(MUSIC_AFTER_RETURN);
});

test('the game list shows available games before those that are coming soon', () => {
  const { m_zuriDevo: availableGame, m_godWpBtn: missingGame } = windows.openWindow(GameListWnd).view.m_menu;

  expect(availableGame.m_lock.selectedPage).toBe('ready');
  expect({ x: availableGame.x, y: availableGame.y }).toEqual({ x: 0, y: 0 });

  expect(missingGame.m_lock.selectedPage).toBe('coming');
  expect(missingGame.x).toBeGreaterThan(0);
});

test('each button of the game list starts a different game', () => {
  const buttons = windows.openWindow(GameListWnd).view.m_menu.children;

  for (const button of buttons) press(button);

  const startedGames = vi.mocked(switchToGame).mock.calls.map(([name]) => name);
  // The length shows that no press went without a launch, and the set shows that no two buttons
  // share a game.
  expect(startedGames).toHaveLength(buttons.length);
  expect(new Set(startedGames).size).toBe(buttons.length);
});

test('the settings do not open if a game starts right after the settings button was pressed', () => {
  const { view } = windows.openWindow(LauncherWnd);

  press(view.m_setBtn);
  // Opens before any engine time has passed since the press, so the game gets ahead of the
  // settings.
  const game = windows.openWindow(TestGame);
  runFor(100);
  expect(windows.getOpenWindow(SettingWnd)).toBeUndefined();

  // The same press and the same 100 ms do open the settings once the game is gone, so the wait
  // above was long enough to prove something.
  game.close();
  press(view.m_setBtn);
  runFor(100);
  expect(windows.getOpenWindow(SettingWnd)).toBeDefined();
});

test('the music and sound switches are applied and saved at once', () => {
  windows.openWindow(LauncherWnd);
  const settingWindow = windows.openWindow(SettingWnd);
  press(settingWindow.view.m_music);
  press(settingWindow.view.m_soundBtn);
  expect(playingMusic()).toBeNull();

  // Reads the save again.
  GameData.inst.init();
  // The settings window is still open, so the save cannot depend on closing it.
  expect(GameData.inst).toMatchObject({ music: false, sound: false });

  settingWindow.close();
  runFor(200);
  const { m_music, m_soundBtn } = windows.openWindow(SettingWnd).view;
  expect(m_music.m_switch.selectedPage).toBe('off');
  expect(m_soundBtn.m_switch.selectedPage).toBe('off');

  // A second press switches back, and the launcher's track is heard again without reopening a
  // window.
  press(m_music);
  expect(playingMusic()).toBe(LAUNCHER_MUSIC);
});

test('music that was switched off plays again when the player clears all data', () => {
  const launcher = windows.openWindow(LauncherWnd);
  press(windows.openWindow(SettingWnd).view.m_music);

  expect(playingMusic()).toBeNull();

  askToClearAll(launcher);
  press(windows.getOpenWindow(ClearAllWnd)!.view.m_yesBtn);

  // The cleared save has music on again, and the track is the one for a return to the launcher.
  expect(GameData.inst.music).toBe(true);
  expect(playingMusic()).toBe(MUSIC_AFTER_RETURN);
});

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { MemoryStorage, PointerEvent, runFor, soundPlayer, useStorage } from '#engine';
import { environment } from '#platform/environment';
import { PlatformType } from '#platform/PlatformType';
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

vi.mock('../launch/launch.ts', () => ({
  launch: vi.fn(),
  switchToGame: vi.fn(),
  addLaunch: vi.fn(),
  isGameAvailable: (name: string) => name === 'launchZuriDevo',
}));

/** A full window with its own music, like a game. */
class TestGame extends BaseWindow<launcherComp> {
  constructor() {
    super(launcherComp);
    this.isFullWindow = true;
  }
  protected override onShow(): void {
    SoundMgr.instance.playMusic('game/fight');
  }
}

const windows = WindowMgr.Instance;
/** Returns the name of the current music. */
const playingMusic = () => soundPlayer.music?.replace(/^.*sound\/|\.\w+$/g, '') ?? null;
const press = (object: DisplayObject) => object.receive(new PointerEvent('click', 1, 0, 0, object, null));

beforeAll(() => {
  loadPackages([home, loading, setting]);
  HomeUiBinder.bindAll();
  LoadingUiBinder.bindAll();
  SettingUiBinder.bindAll();
});

beforeEach(() => {
  useStorage(new MemoryStorage());
  GameData.inst.init();
  environment.platform = PlatformType.PC;
});

afterEach(() => windows.clearAll());

const PLATFORM_BUTTONS = ['ysBtn', 'tableBtn', 'moreBtn', 'zxBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'];

test.each([
  { platform: PlatformType.PC, buttons: ['ysBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'] },
  { platform: PlatformType.VivoRpk, buttons: ['tableBtn', 'TouchGold'] },
  { platform: PlatformType.OppoApk, buttons: ['ysBtn', 'moreBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'] },
  { platform: PlatformType.HwApk, buttons: ['ysBtn', 'zxBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'] },
  { platform: PlatformType.Ohos, buttons: ['ysBtn', 'ZovaraZuz'] },
])('the launcher shows the buttons of platform $platform', ({ platform, buttons }) => {
  environment.platform = platform;

  const { view } = windows.openWindow(LauncherWnd);

  expect(PLATFORM_BUTTONS.filter((name) => view.getChild(name)?.visible)).toEqual(buttons);
});

test('each game button of the launcher starts its game', () => {
  const { view } = windows.openWindow(LauncherWnd);
  const games = new Map<DisplayObject, readonly unknown[]>([
    [view.m_startBtn, ['launchRivivuZivo', 1]],
    [view.m_TouchGold, ['launchRivivuZivo', 1]],
    [view.m_shootBtn, ['launchRivivuZivo', 0]],
    [view.m_zuriDevo, ['launchZuriDevo']],
    [view.m_Superman, ['launchSuperman']],
    [view.m_UpVadidUzira, ['launchVadidUzira']],
    [view.m_ZovaraZuz, ['launchZovaraZuz']],
  ]);

  for (const button of games.keys()) press(button);

  expect(vi.mocked(launch).mock.calls).toEqual([...games.values()]);
});

const isHiddenPanelOpen = () => windows.getOpenWindow(HiddenPanelWnd) !== undefined;

test('twenty taps within a minute open the hidden panel', () => {
  const { view } = windows.openWindow(LauncherWnd);
  const tap = (times: number) => {
    for (let i = 0; i < times; i++) press(view.m_cdBtn);
  };

  tap(19);
  runFor(60_000);
  tap(19);
  expect(isHiddenPanelOpen()).toBe(false);

  tap(1);
  expect(isHiddenPanelOpen()).toBe(true);
});

test('a press closes the hidden panel, and the launcher music continues', () => {
  windows.openWindow(LauncherWnd);
  const { view } = windows.openWindow(HiddenPanelWnd);

  press(view);

  expect(isHiddenPanelOpen()).toBe(false);
  expect(playingMusic()).toBe('launcher');
});

test.each<{ place: string; open: () => void }>([
  { place: 'the launcher', open: () => windows.openWindow(LauncherWnd) },
  { place: 'the game list', open: () => windows.openWindow(GameListWnd) },
])('the music of the launcher plays again when a game above $place is closed', ({ open }) => {
  open();
  const game = windows.openWindow(TestGame);
  expect(playingMusic()).toBe('game/fight');

  game.close();
  runFor(200);

  expect(playingMusic()).toBe('bgm');
});

test('the music of the launcher plays again when the player goes home', () => {
  windows.openWindow(LauncherWnd);
  SoundMgr.instance.playMusic('game/fight');

  EventBus.Send(EventNames.MVC_GO_HOME);

  expect(playingMusic()).toBe('bgm');
});

test('the game list shows available games first, and marks the others', () => {
  const { m_zuriDevo: availableGame, m_godWpBtn: missingGame } = windows.openWindow(GameListWnd).view.m_menu;

  expect(availableGame.m_lock.selectedPage).toBe('ready');
  expect(missingGame.m_lock.selectedPage).toBe('coming');
  expect(availableGame).toMatchObject({ x: 0, y: 0 });
  expect(missingGame.x).toBeGreaterThan(0);
});

test('each button of the game list starts a different game', () => {
  const { m_menu } = windows.openWindow(GameListWnd).view;

  for (const button of m_menu.children) press(button);

  const startedGames = vi.mocked(switchToGame).mock.calls.map(([name]) => name);
  expect(startedGames).toHaveLength(m_menu.children.length);
  expect(new Set(startedGames).size).toBe(m_menu.children.length);
});

test('the settings open only when the launcher is in front', () => {
  const { view } = windows.openWindow(LauncherWnd);

  press(view.m_setBtn);
  const game = windows.openWindow(TestGame);
  runFor(100);
  expect(windows.getOpenWindow(SettingWnd)).toBeUndefined();

  game.close();
  press(view.m_setBtn);
  runFor(100);
  expect(windows.getOpenWindow(SettingWnd)).toBeDefined();
});

test('the music and sound switches are applied and saved at once', () => {
  windows.openWindow(LauncherWnd);
  const { m_music, m_soundBtn } = windows.openWindow(SettingWnd).view;

  press(m_music);
  press(m_soundBtn);

  expect(playingMusic()).toBeNull();
  GameData.inst.init();
  expect(GameData.inst).toMatchObject({ music: false, sound: false });
});

test('the switches show the saved settings, and music can be turned on again', () => {
  windows.openWindow(LauncherWnd);
  const settingWindow = windows.openWindow(SettingWnd);
  press(settingWindow.view.m_music);
  press(settingWindow.view.m_soundBtn);
  settingWindow.close();
  runFor(200);

  const { m_music, m_soundBtn } = windows.openWindow(SettingWnd).view;
  expect(m_music.m_switch.selectedPage).toBe('off');
  expect(m_soundBtn.m_switch.selectedPage).toBe('off');

  press(m_music);
  expect(playingMusic()).toBe('launcher');
});

test('the music plays again when the player clears all data', () => {
  const launcher = windows.openWindow(LauncherWnd);
  press(windows.openWindow(SettingWnd).view.m_music);

  askToClearAll(launcher);
  press(windows.getOpenWindow(ClearAllWnd)!.view.m_yesBtn);

  expect(GameData.inst.music).toBe(true);
  expect(playingMusic()).toBe('bgm');
});

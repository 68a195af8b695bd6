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

test.each([
  [PlatformType.PC, 'ysBtn TouchGold ZovaraZuz gamesBtn'],
  [PlatformType.VivoRpk, 'tableBtn TouchGold'],
  [PlatformType.OppoApk, 'ysBtn moreBtn TouchGold ZovaraZuz gamesBtn'],
  [PlatformType.HwApk, 'ysBtn zxBtn TouchGold ZovaraZuz gamesBtn'],
  [PlatformType.Ohos, 'ysBtn ZovaraZuz'],
])('the launcher shows the buttons of platform %i', (platform, names) => {
  environment.platform = platform;
  const { view } = windows.openWindow(LauncherWnd);
  const platformButtons = ['ysBtn', 'tableBtn', 'moreBtn', 'zxBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'];
  expect(platformButtons.filter((name) => view.getChild(name)?.visible).join(' ')).toBe(
    platformButtons.filter((name) => names.split(' ').includes(name)).join(' '),
  );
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

test('twenty taps within a minute open the hidden panel', () => {
  const { view } = windows.openWindow(LauncherWnd);
  const tap = (times: number) => {
    for (let i = 0; i < times; i++) press(view.m_cdBtn);
  };
  tap(19);
  runFor(60_000);
  tap(19);
  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeUndefined();
  tap(1);
  press(windows.getOpenWindow(HiddenPanelWnd)!.view);
  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeUndefined();
  expect(playingMusic()).toBe('launcher');
});

test('the launcher music plays again when a game is closed', () => {
  windows.openWindow(LauncherWnd);
  windows.openWindow(TestGame).close();
  runFor(200);
  expect(playingMusic()).toBe('bgm');

  windows.openWindow(GameListWnd);
  const game = windows.openWindow(TestGame);
  expect(playingMusic()).toBe('game/fight');
  game.close();
  runFor(200);
  expect(playingMusic()).toBe('bgm');

  SoundMgr.instance.playMusic('game/fight');
  EventBus.Send(EventNames.MVC_GO_HOME);
  expect(playingMusic()).toBe('bgm');
});

test('each button of the game list starts a different game', () => {
  const { m_menu } = windows.openWindow(GameListWnd).view;
  const { m_zuriDevo, m_godWpBtn } = m_menu;
  expect([m_zuriDevo, m_godWpBtn].map(({ m_lock }) => m_lock.selectedPage)).toEqual(['ready', 'coming']);
  expect([m_zuriDevo.x, m_zuriDevo.y]).toEqual([0, 0]);
  expect(m_godWpBtn.x).toBeGreaterThan(0);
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
  windows.openWindow(SettingWnd).close();
  runFor(200);
  const reopenedView = windows.openWindow(SettingWnd).view;
  expect(
    [reopenedView.m_music, reopenedView.m_soundBtn].map(({ m_switch }) => m_switch.selectedPage),
  ).toEqual(['off', 'off']);

  press(reopenedView.m_music);
  expect(playingMusic()).toBe('launcher');
});

test('the music plays again when the player clears all data', () => {
  const launcher = windows.openWindow(LauncherWnd);
  press(windows.openWindow(SettingWnd).view.m_music);
  askToClearAll(launcher);
  press(windows.getOpenWindow(ClearAllWnd)!.view.m_yesBtn);
  expect([GameData.inst.music, playingMusic()]).toEqual([true, 'bgm']);
});

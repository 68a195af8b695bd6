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

/** A game as the launcher sees it: a full window with music of its own. */
class SomeGame extends BaseWindow<launcherComp> {
  constructor() {
    super(launcherComp);
    this.isFullWindow = true;
  }
  protected override onShow(): void {
    SoundMgr.instance.playMusic('game/fight');
  }
}

const windows = WindowMgr.Instance;
/** The track that plays, by its name. */
const music = () => soundPlayer.music?.replace(/^.*sound\/|\.\w+$/g, '') ?? null;
const click = (object: DisplayObject) => object.receive(new PointerEvent('click', 1, 0, 0, object, null));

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
])('platform %i gets its own buttons', (platform, names) => {
  environment.platform = platform;
  const { view } = windows.openWindow(LauncherWnd);
  const all = ['ysBtn', 'tableBtn', 'moreBtn', 'zxBtn', 'TouchGold', 'ZovaraZuz', 'gamesBtn'];
  expect(all.filter((name) => view.getChild(name)?.visible).join(' ')).toBe(
    all.filter((name) => names.split(' ').includes(name)).join(' '),
  );
});

test('each button of the launcher starts its own game', () => {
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
  for (const button of games.keys()) click(button);
  expect(vi.mocked(launch).mock.calls).toEqual([...games.values()]);
});

test('twenty taps within a minute find the hidden panel, and one more leaves it', () => {
  const { view } = windows.openWindow(LauncherWnd);
  const tap = (times: number) => {
    for (let i = 0; i < times; i++) click(view.m_cdBtn);
  };
  tap(19);
  runFor(60_000);
  tap(19);
  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeUndefined();
  tap(1);
  click(windows.getOpenWindow(HiddenPanelWnd)!.view);
  expect(windows.getOpenWindow(HiddenPanelWnd)).toBeUndefined();
  expect(music()).toBe('launcher');
});

test('the music of the screens outside is back however a game is left', () => {
  windows.openWindow(LauncherWnd);
  windows.openWindow(SomeGame).close();
  runFor(200);
  expect(music()).toBe('bgm');

  windows.openWindow(GameListWnd);
  const game = windows.openWindow(SomeGame);
  expect(music()).toBe('game/fight');
  game.close();
  runFor(200);
  expect(music()).toBe('bgm');

  SoundMgr.instance.playMusic('game/fight');
  EventBus.Send(EventNames.MVC_GO_HOME);
  expect(music()).toBe('bgm');
});

test('each picture of the list starts a game of its own; those still to come say so and stand behind the others', () => {
  const { m_menu } = windows.openWindow(GameListWnd).view;
  const { m_zuriDevo, m_godWpBtn } = m_menu;
  expect([m_zuriDevo, m_godWpBtn].map(({ m_lock }) => m_lock.selectedPage)).toEqual(['ready', 'coming']);
  expect([m_zuriDevo.x, m_zuriDevo.y]).toEqual([0, 0]);
  expect(m_godWpBtn.x).toBeGreaterThan(0);
  for (const picture of m_menu.children) click(picture);
  const started = vi.mocked(switchToGame).mock.calls.map(([name]) => name);
  expect(started).toHaveLength(20);
  expect(new Set(started).size).toBe(20);
});

test('the settings come up only while the launcher is in front', () => {
  const { view } = windows.openWindow(LauncherWnd);
  click(view.m_setBtn);
  const game = windows.openWindow(SomeGame);
  runFor(100);
  expect(windows.getOpenWindow(SettingWnd)).toBeUndefined();
  game.close();
  click(view.m_setBtn);
  runFor(100);
  expect(windows.getOpenWindow(SettingWnd)).toBeDefined();
});

test('the switches are applied and stored at once', () => {
  windows.openWindow(LauncherWnd);
  const { m_music, m_soundBtn } = windows.openWindow(SettingWnd).view;
  click(m_music);
  click(m_soundBtn);
  expect(music()).toBeNull();

  GameData.inst.init();
  expect(GameData.inst).toMatchObject({ music: false, sound: false });
  windows.openWindow(SettingWnd).close();
  runFor(200);
  const again = windows.openWindow(SettingWnd).view;
  expect([again.m_music, again.m_soundBtn].map(({ m_switch }) => m_switch.selectedPage)).toEqual([
    'off',
    'off',
  ]);

  click(again.m_music);
  expect(music()).toBe('launcher');
});

test('whoever clears all data has the music on again, and hears it', () => {
  const launcher = windows.openWindow(LauncherWnd);
  click(windows.openWindow(SettingWnd).view.m_music);
  askToClearAll(launcher);
  click(windows.getOpenWindow(ClearAllWnd)!.view.m_yesBtn);
  expect([GameData.inst.music, music()]).toEqual([true, 'bgm']);
});

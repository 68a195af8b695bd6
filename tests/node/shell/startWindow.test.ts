import { beforeEach, expect, test, vi } from 'vitest';
import { targets } from '#build/site/targets';
import { SoundMgr } from '#core/SoundMgr';
import { PointerEvent, runFor, stage, wallClock } from '#engine';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { FakeShell } from '#platform/fakes/FakeShell';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatformType } from '#platform/PlatformType';
import type { MiniGameRuntime } from '#platform/runtime/MiniGameRuntime';
import { NativeMsgType as Message, NativeAdStatus as Status } from '#platform/shell/NativeMessage';
import { LoadingScreenWnd } from '#shell/start/LoadingScreenWnd';
import { PrivacyWnd } from '#shell/start/PrivacyWnd';
import { UiPackageLoader } from '#shell/UiPackageLoader';
import { LoadingUiBinder } from '#shell/ui/Loading.gen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { servePackages } from '#tests/harness/servePackages';
import type { Component } from '#toolkit';
import { uiRoot } from '#toolkit';
import loading from '../../../src/shell/content/Loading.ts';

const onStart = vi.fn();

const click = (button: Component) => button.receive(new PointerEvent('click', 1, 0, 0, button, null));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  stage.addChild(uiRoot);
  onStart.mockClear();
});

/** Opens the start window on a platform. */
function openStartWindow(platform: Parameters<typeof startOnPlatform>[0]) {
  WindowMgr.Instance.clearAll();
  startOnPlatform(platform);
  servePackages(loading);
  UiPackageLoader.Instance.Load('res/fgui/Loading');
  runFor(50);
  LoadingUiBinder.bindAll();
  return WindowMgr.Instance.openWindow(LoadingScreenWnd, { cb: onStart }).view;
}

/** Creates the runtime of a Huawei quick game. */
function createHuaweiRuntime(networkType: string, isAdult: boolean): MiniGameRuntime {
  return Object.assign(new FakeRuntime(), {
    getNetworkType: ({ success }) => success?.({ networkType }),
    gameLoginWithReal: ({ success }) => success?.({}),
    submitPlayerEvent: ({ success }) => success?.({ transactionId: '1' }),
    getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName: true }),
  } satisfies Partial<MiniGameRuntime>);
}

test.each([
  { player: 'an adult can play', qg: createHuaweiRuntime('wifi', true), canPlay: true },
  { player: 'nobody can play without a network', qg: createHuaweiRuntime('none', true), canPlay: false },
  {
    player: 'a child can play on a Friday evening',
    qg: createHuaweiRuntime('wifi', false),
    hour: 20,
    canPlay: true,
  },
  {
    player: 'a child cannot play at other times',
    qg: createHuaweiRuntime('wifi', false),
    hour: 15,
    canPlay: false,
    showsAgeNotice: true,
  },
])('in a Huawei quick game, $player', ({ qg, hour = 12, canPlay, showsAgeNotice = false }) => {
  vi.spyOn(wallClock, 'now').mockReturnValue(new Date(2026, 2, 6, hour, 30).getTime());
  const view = openStartWindow({ userAgent: 'huawei', qg });
  click(view.m_startBtn);
  expect([onStart.mock.calls.length > 0, view.m_underAge.selectedIndex === 1]).toEqual([
    canPlay,
    showsAgeNotice,
  ]);
});

test('the Huawei shell logs in when its service is ready, and retries after a failure', () => {
  const gameShell = new FakeShell('android', PlatformType.HwApk);
  const view = openStartWindow({ gameShell });
  gameShell.calls = [];
  click(view.m_startBtn);
  gameShell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  gameShell.sendMessage(Message.HWLogin, Status.HWloginfail);
  expect([view.m_type.selectedPage, onStart.mock.calls.length]).toEqual(['loginFailed', 0]);
  click(view.m_hwLogin.m_loginBtn);
  gameShell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  expect(onStart).toHaveBeenCalledTimes(1);
  expect(gameShell.calledMethods).toEqual(['initSDK', 'hwLogin', 'hwLogin']);
});

test('pressing start twice in the Huawei shell logs in only once', () => {
  const gameShell = new FakeShell('android', PlatformType.HwApk);
  const { m_startBtn, m_type } = openStartWindow({ gameShell });
  const reportServiceReady = () => gameShell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  const loginCount = () => gameShell.calledMethods.filter((method) => method === 'hwLogin').length;
  click(m_startBtn);
  click(m_startBtn);
  reportServiceReady();
  reportServiceReady();
  expect([loginCount(), m_type.selectedPage]).toEqual([1, 'start']);
  click(m_startBtn);
  reportServiceReady();
  expect([loginCount(), m_type.selectedPage]).toEqual([2, 'start']);
  click(m_startBtn);
  gameShell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  reportServiceReady();
  expect([loginCount(), onStart.mock.calls.length]).toEqual([2, 1]);
});

test('the package for app shells contains sounds in the right format', () => {
  startOnPlatform({ gameShell: new FakeShell('ohos') });
  expect(targets.shell.content.sounds).toContain(SoundMgr.type);
});

test('on HarmonyOS, the game starts after a successful login', () => {
  const gameShell = new FakeShell('ohos');
  click(openStartWindow({ gameShell }).m_startBtn);
  expect(onStart).not.toHaveBeenCalled();
  gameShell.sendOhosMessage(2001, 0);
  expect(onStart).toHaveBeenCalledTimes(1);
});

test("the privacy text contains the company's name", () => {
  openStartWindow({ config: { company: '某公司' } });
  const { m_ys, m_mode } = WindowMgr.Instance.openWindow(PrivacyWnd).view;
  expect(m_ys.m_content.text).toContain('某公司');
  expect(m_ys.m_content.text).not.toContain('XXX');
  expect(m_mode.selectedPage).toBe('reads');
});

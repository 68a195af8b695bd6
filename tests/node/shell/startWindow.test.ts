import { beforeEach, expect, test, vi } from 'vitest';
import { targets } from '#build/site/targets';
import { SoundMgr } from '#core/SoundMgr';
import { PointerEvent, runFor, stage, wallClock } from '#engine';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { FakeShell } from '#platform/fakes/FakeShell';
import { startOn } from '#platform/fakes/startOn';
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

const cb = vi.fn();

const click = (button: Component) => button.receive(new PointerEvent('click', 1, 0, 0, button, null));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  stage.addChild(uiRoot);
  cb.mockClear();
});

/** The start window in a place. */
function open(place: Parameters<typeof startOn>[0]) {
  WindowMgr.Instance.clearAll();
  startOn(place);
  servePackages(loading);
  UiPackageLoader.Instance.Load('res/fgui/Loading');
  runFor(50);
  LoadingUiBinder.bindAll();
  return WindowMgr.Instance.openWindow(LoadingScreenWnd, { cb }).view;
}

/** A Huawei quick game with a player. */
function huawei(networkType: string, isAdult: boolean): MiniGameRuntime {
  return Object.assign(new FakeRuntime(), {
    getNetworkType: ({ success }) => success?.({ networkType }),
    gameLoginWithReal: ({ success }) => success?.({}),
    submitPlayerEvent: ({ success }) => success?.({ transactionId: '1' }),
    getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName: true }),
  } satisfies Partial<MiniGameRuntime>);
}

test.each([
  { who: 'a grown-up', qg: huawei('wifi', true), plays: true },
  { who: 'nobody without a network', qg: huawei('none', true), plays: false },
  { who: 'a child on a Friday evening', qg: huawei('wifi', false), hour: 20, plays: true },
  { who: 'no child at other times', qg: huawei('wifi', false), hour: 15, plays: false, told: true },
])('a Huawei quick game lets in $who', ({ qg, hour = 12, plays, told = false }) => {
  vi.spyOn(wallClock, 'now').mockReturnValue(new Date(2026, 2, 6, hour, 30).getTime());
  const view = open({ maker: 'huawei', qg });
  click(view.m_startBtn);
  expect([cb.mock.calls.length > 0, view.m_underAge.selectedIndex === 1]).toEqual([plays, told]);
});

test('the Huawei shell logs in once its service runs, and again after a failure', () => {
  const gameShell = new FakeShell('android', PlatformType.HwApk);
  const view = open({ gameShell });
  gameShell.calls = [];
  click(view.m_startBtn);
  gameShell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  gameShell.sendMessage(Message.HWLogin, Status.HWloginfail);
  expect([view.m_type.selectedPage, cb.mock.calls.length]).toEqual(['loginFailed', 0]);
  click(view.m_hwLogin.m_loginBtn);
  gameShell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  expect(cb).toHaveBeenCalledTimes(1);
  expect(gameShell.methods).toEqual(['initSDK', 'hwLogin', 'hwLogin']);
});

test('an impatient player of the Huawei shell reads of no failure while he is logged in, and is not asked again', () => {
  const gameShell = new FakeShell('android', PlatformType.HwApk);
  const { m_startBtn, m_type } = open({ gameShell });
  const serviceRuns = () => gameShell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess);
  const logins = () => gameShell.methods.filter((method) => method === 'hwLogin').length;
  click(m_startBtn);
  click(m_startBtn);
  serviceRuns();
  serviceRuns();
  expect([logins(), m_type.selectedPage]).toEqual([1, 'start']);
  click(m_startBtn);
  serviceRuns();
  expect([logins(), m_type.selectedPage]).toEqual([2, 'start']);
  click(m_startBtn);
  gameShell.sendMessage(Message.HWLogin, Status.HWloginsuccess);
  serviceRuns();
  expect([logins(), cb.mock.calls.length]).toEqual([2, 1]);
});

test('the package of the app shells has the sounds that are asked for there', () => {
  startOn({ gameShell: new FakeShell('ohos') });
  expect(targets.shell.content.sounds).toContain(SoundMgr.type);
});

test('HarmonyOS plays on when its login has gone well', () => {
  const gameShell = new FakeShell('ohos');
  click(open({ gameShell }).m_startBtn);
  expect(cb).not.toHaveBeenCalled();
  gameShell.sendOhosMessage(2001, 0);
  expect(cb).toHaveBeenCalledTimes(1);
});

test('the privacy text names the maker, and can be read without being asked', () => {
  open({ config: { company: '某公司' } });
  const { m_ys, m_mode } = WindowMgr.Instance.openWindow(PrivacyWnd).view;
  expect(m_ys.m_content.text).toContain('某公司');
  expect(m_ys.m_content.text).not.toContain('XXX');
  expect(m_mode.selectedPage).toBe('reads');
});

/*
 * Checks what happens between opening the start window and the start of the game on several
 * platforms: the age rules in Huawei quick games, the login in app shells, and the privacy text.
 * `openStartWindow` starts a fake platform and returns the view, whose buttons the tests click.
 * For app shells, the tests also send the platform's replies, so they control the order of
 * presses, service reports and login results. `onStart` is called when the game may start. It is
 * shared, so its calls are cleared before each test.
 */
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

/** Page of `m_underAge` with the notice that minors can't play now. */
const AGE_NOTICE_PAGE = 1;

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
  // The classes have to be registered before the window creates its view, because the tests use
  // their fields, such as `m_startBtn`.
  LoadingUiBinder.bindAll();
  return WindowMgr.Instance.openWindow(LoadingScreenWnd, { cb: onStart }).view;
}

/** Creates the runtime of a Huawei quick game. */
function createHuaweiRuntime(networkType: string, isAdult: boolean): MiniGameRuntime {
  // These methods answer during the call, so a test can check the result right after its click.
  // `satisfies` checks their names and types against the runtime, which `Object.assign` alone
  // would not do.
  return Object.assign(new FakeRuntime(), {
    getNetworkType: ({ success }) => success?.({ networkType }),
    gameLoginWithReal: ({ success }) => success?.({}),
    submitPlayerEvent: ({ success }) => success?.({ transactionId: '1' }),
    getPlayerExtraInfo: ({ success }) => success?.({ isAdult, isRealName: true }),
  } satisfies Partial<MiniGameRuntime>);
}

/** A Friday, on which minors may play from 20:00 to 21:00. */
const setTimeOnFriday = (hour: number) =>
  vi.spyOn(wallClock, 'now').mockReturnValue(new Date(2026, 2, 6, hour, 30).getTime());

const adult = createHuaweiRuntime('wifi', true);
const child = createHuaweiRuntime('wifi', false);
const adultWithoutNetwork = createHuaweiRuntime('none', true);

test.each([
  { what: 'an adult can play', qg: adult, hour: 12, canPlay: true, showsAgeNotice: false },
  {
    what: 'nobody can play without a network',
    qg: adultWithoutNetwork,
    hour: 12,
    canPlay: false,
    showsAgeNotice: false,
  },
  {
    what: 'a child can play on a Friday evening',
    qg: child,
    hour: 20,
    canPlay: true,
    showsAgeNotice: false,
  },
  {
    what: 'a child cannot play on a Friday afternoon',
    qg: child,
    hour: 15,
    canPlay: false,
    showsAgeNotice: true,
  },
])('in a Huawei quick game, $what', ({ qg, hour, canPlay, showsAgeNotice }) => {
  // The clock shows half past the hour: 20 gives 20:30, when minors may play, and 15 gives 15:30,
  // when they may not. It is set before the window opens, so that no step there sees the real
  // time.
  setTimeOnFriday(hour);
  const { m_startBtn, m_underAge } = openStartWindow({ userAgent: 'huawei', qg });

  click(m_startBtn);

  // A child at the wrong time and a missing network both prevent the start, but just the child
  // gets the age notice, so the two results are checked separately.
  expect(onStart).toHaveBeenCalledTimes(canPlay ? 1 : 0);
  expect(m_underAge.selectedIndex === AGE_NOTICE_PAGE).toBe(showsAgeNotice);
});

/** Opens the start window in the Huawei shell, whose replies are sent by the test. */
function openInHuaweiShell() {
  const gameShell = new FakeShell('android', PlatformType.HwApk);
  const view = openStartWindow({ gameShell });
  // Drops the calls made during startup, so that the lists below begin with the first press.
  gameShell.calls = [];
  return {
    view,
    reportServiceReady: () => gameShell.sendMessage(Message.HWSDKinit, Status.HWSDKinitsuccess),
    acceptLogin: () => gameShell.sendMessage(Message.HWLogin, Status.HWloginsuccess),
    refuseLogin: () => gameShell.sendMessage(Message.HWLogin, Status.HWloginfail),
    calledMethods: () => gameShell.calledMethods,
    // Counts when it is called, so a test can compare the number before and after a press.
    loginCount: () => gameShell.calledMethods.filter((method) => method === 'hwLogin').length,
  };
}

test('the player can log in again after a failed login in the Huawei shell', () => {
  const { view, calledMethods, reportServiceReady, acceptLogin, refuseLogin } = openInHuaweiShell();

  click(view.m_startBtn);
  // The press only initializes the service, and the login follows this report. After the refusal,
  // the button on the login page logs in directly, which is why `initSDK` appears once and
  // `hwLogin` twice.
  reportServiceReady();
  refuseLogin();
  expect(view.m_type.selectedPage).toBe('loginFailed');
  expect(onStart).not.toHaveBeenCalled();
  click(view.m_hwLogin.m_loginBtn);
  acceptLogin();

  expect(onStart).toHaveBeenCalledOnce();
  expect(calledMethods()).toEqual(['initSDK', 'hwLogin', 'hwLogin']);
});

test('in the Huawei shell, pressing start twice before the login causes only one login', () => {
  const { view, reportServiceReady, loginCount } = openInHuaweiShell();

  click(view.m_startBtn);
  click(view.m_startBtn);
  // The service reports once for each press.
  reportServiceReady();
  reportServiceReady();

  // The first report begins the login. The second arrives while that login is running, and must
  // neither begin another one nor end it as failed.
  expect(loginCount()).toBe(1);
  // The player sees no message about a failed login.
  expect(view.m_type.selectedPage).toBe('start');
});

test('in the Huawei shell, pressing start while a login is running begins another login', () => {
  const { view, reportServiceReady, loginCount } = openInHuaweiShell();
  const pressStartAndLogIn = (): void => {
    click(view.m_startBtn);
    reportServiceReady();
  };

  pressStartAndLogIn();
  expect(loginCount()).toBe(1);
  // Unlike two presses in a row, this press comes when the login has already begun, so its report
  // must begin a second one.
  pressStartAndLogIn();

  expect(loginCount()).toBe(2);
  // The player sees no message about the first login, which counts as failed then.
  expect(view.m_type.selectedPage).toBe('start');
});

test('in the Huawei shell, pressing start twice logs in only once if the first login succeeds meanwhile', () => {
  const { view, reportServiceReady, acceptLogin, loginCount } = openInHuaweiShell();
  click(view.m_startBtn);
  reportServiceReady();
  expect(loginCount()).toBe(1);

  click(view.m_startBtn);
  // The login succeeds between the second press and its report, so the game starts here, and the
  // late report must cause neither a login nor another start.
  acceptLogin();
  // This report belongs to the second press. It would begin another login if the first one were still running.
  reportServiceReady();

  expect(loginCount()).toBe(1);
  expect(onStart).toHaveBeenCalledOnce();
});

test('the package for app shells contains sounds in the format that the game loads there', () => {
  startOnPlatform({ gameShell: new FakeShell('ohos') });

  // Read after the platform has started, because the format depends on it.
  const { type: loadedFormat } = SoundMgr;
  const { soundFormats: packagedFormats } = targets.shell.contentFormat;
  expect(packagedFormats).toContain(loadedFormat);
});

test('on HarmonyOS, the game starts after a successful login', () => {
  const gameShell = new FakeShell('ohos');
  const [loginReply, success] = [2001, 0];
  const { m_startBtn } = openStartWindow({ gameShell });

  click(m_startBtn);
  expect(onStart).not.toHaveBeenCalled();
  gameShell.sendOhosMessage(loginReply, success);

  expect(onStart).toHaveBeenCalledOnce();
});

test("the privacy text contains the company's name", () => {
  openStartWindow({ adConfig: { company: '某公司' } });

  const { m_ys: privacyPanel, m_mode: mode } = WindowMgr.Instance.openWindow(PrivacyWnd).view;

  // Without a callback, the window doesn't ask for consent.
  expect(mode.selectedPage).toBe('reads');
  // The name has to replace the placeholder, so the next check looks for leftovers of it.
  expect(privacyPanel.m_content.text).toContain('某公司');
  expect(privacyPanel.m_content.text).not.toContain('XXX');
});

// On WeChat, the game starts without asking for consent.
test.each([
  { on: 'Douyin', platform: { tt: new FakeRuntime() }, mentionsConsent: true },
  { on: 'WeChat', platform: { wx: new FakeRuntime() }, mentionsConsent: false },
])(
  'on $on, the privacy text says that ads wait for consent: $mentionsConsent',
  ({ platform, mentionsConsent }) => {
    openStartWindow(platform);

    const { m_ys: privacyPanel } = WindowMgr.Instance.openWindow(PrivacyWnd).view;

    // The searched words mean "you agree". They belong to the sentence that makes ads wait for
    // consent.
    expect(privacyPanel.m_content.text.includes('您同意')).toBe(mentionsConsent);
  },
);

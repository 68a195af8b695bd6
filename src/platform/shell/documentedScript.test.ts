/*
 * Runs the first JavaScript example of the app shell documentation as real code, and checks that
 * an app built around it can show ads. `startInApp` installs a `nativeApp` object, runs the script
 * and then starts the game, whose calls end up in a `FakeShell`. The tests then play the app's
 * part: they send messages back and expect one reply per video.
 */
import { readFileSync } from 'node:fs';
import { runInThisContext } from 'node:vm';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { FakeShell } from '../fakes/FakeShell.ts';
import { startOnPlatform } from '../fakes/startOnPlatform.ts';
import { PlatformType } from '../PlatformType.ts';
import { PlatMgr } from '../PlatMgr.ts';
import { VideoOutcome } from '../VideoGate.ts';
import { NativeMsgType as Message, NativeAdStatus as Status } from './NativeMessage.ts';

const documentation = readFileSync('docs/app-shells.md', 'utf8');
/**
 * The lazy match stops at the first closing fence, so later examples are not run.
 */
const [, documentedScript = ''] = /```js\n(.*?)```/s.exec(documentation) ?? [];

const onVideoEnd = vi.fn();

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  onVideoEnd.mockClear();
});

/** Starts the game in an app whose only connection to the page is a method that receives two texts. */
function startInApp(call: (method: string, text: string) => void, script: string): void {
  Object.assign(globalThis, { nativeApp: { call } });
  onTestFinished(() => {
    // The globals go away even if the test fails, so the next test starts without them.
    for (const name of ['nativeApp', 'gameShell', 'sendToGame']) Reflect.deleteProperty(globalThis, name);
  });
  // The script has to run first, so that what it defines exists when the game starts.
  runInThisContext(script);
  startOnPlatform();
}

test('with the documented script, an Android app can show banners and rewarded videos', () => {
  const shell = new FakeShell('android', PlatformType.OppoApk);
  // `JSON.stringify` turns the message into a string literal, so the quotes inside it survive in
  // the generated code.
  const sendToGame = (text: string) => runInThisContext(`sendToGame(${JSON.stringify(text)})`);
  startInApp((method, text) => {
    if (method === 'NativeCallback') {
      shell.callWithBack(sendToGame);
      shell.sendMessage(Message.NativeSize, 0, { width: 2400, height: 1080 });
    } else shell.call(method, JSON.parse(text));
  }, documentedScript);

  PlatMgr.AdSdk.showBanner();
  PlatMgr.AdSdk.showRewardVideo({}, onVideoEnd);
  // Only the last three calls count, because the start of the game makes calls of its own.
  expect(shell.calledMethods.slice(-3)).toEqual(['loadBannerAd', 'loadRewardVideoAd', 'showRewardvideoAd']);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowRewardSuccess);
  shell.sendMessage(Message.RewardAd, Status.ADStatusShowClosed);

  expect(onVideoEnd).toHaveBeenCalledExactlyOnceWith({ code: VideoOutcome.Watched });
});

test('with the documented script, a HarmonyOS app can show rewarded videos', () => {
  const shell = new FakeShell('ohos');
  const [videoLoaded, videoEnded] = [1001, 1002];
  startInApp((message, text) => shell.sendSync(message, text), documentedScript.replace('android', 'ohos'));

  PlatMgr.AdSdk.createRewardVideo();
  shell.sendOhosMessage(videoLoaded);
  PlatMgr.AdSdk.showRewardVideo({}, onVideoEnd);
  expect(shell.calledMethods).toEqual(['GameServiceInit', 'createRewardVideo', 'showRewardVideo']);
  shell.sendOhosMessage(videoEnded, VideoOutcome.Watched);

  expect(onVideoEnd).toHaveBeenCalledExactlyOnceWith({ code: VideoOutcome.Watched });
});

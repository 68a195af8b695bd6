import { beforeEach, expect, test, vi } from 'vitest';
import { FakeShell } from '../../fakes/FakeShell.ts';
import { startOnPlatform } from '../../fakes/startOnPlatform.ts';
import { PlatMgr } from '../../PlatMgr.ts';
import { VideoOutcome } from '../../VideoGate.ts';

/** Messages of the shell. */
const [VIDEO_LOADED, VIDEO_ENDED] = [1001, 1002];

let shell: FakeShell;
let outcomes: number[];

/** Starts a video. Its outcome will be added to `outcomes`. */
function playVideo(): void {
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }) => outcomes.push(code));
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  shell = new FakeShell('ohos');
  outcomes = [];
  startOnPlatform({ gameShell: shell });
  PlatMgr.AdSdk.createRewardVideo();
  shell.sendOhosMessage(VIDEO_LOADED);
});

test('a video gives no reward if the shell reports its end without an outcome', () => {
  playVideo();

  const outcome = undefined;
  shell.sendOhosMessage(VIDEO_ENDED, outcome);

  expect(outcomes).toEqual([VideoOutcome.Failed]);
});

test('a watched video gives its reward even if the shell cannot load the next one', () => {
  playVideo();
  // At the end of a video, the game requests the next one. The shell answers at once with a failure.
  const rejectRequest = () => shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.Failed);
  vi.spyOn(shell, 'sendSync').mockImplementationOnce(rejectRequest);

  shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.Watched);

  expect(outcomes).toEqual([VideoOutcome.Watched]);
});

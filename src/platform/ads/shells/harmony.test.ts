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

test('a video that ends without a code gives no reward', () => {
  playVideo();

  shell.sendOhosMessage(VIDEO_ENDED);

  expect(outcomes).toEqual([VideoOutcome.Failed]);
});

test('a watched video is paid even if the shell immediately rejects the request for the next one', () => {
  playVideo();
  const rejectRequest = () => shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.Failed);
  vi.spyOn(shell, 'sendSync').mockImplementationOnce(rejectRequest);

  shell.sendOhosMessage(VIDEO_ENDED, VideoOutcome.Watched);

  expect(outcomes).toEqual([VideoOutcome.Watched]);
});

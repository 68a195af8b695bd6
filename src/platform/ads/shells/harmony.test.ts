import { expect, test, vi } from 'vitest';
import { FakeShell } from '../../fakes/FakeShell.ts';
import { startOn } from '../../fakes/startOn.ts';
import { PlatMgr } from '../../PlatMgr.ts';

test('a video that ends without a code gives no reward', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const shell = new FakeShell('ohos');
  startOn({ gameShell: shell });
  PlatMgr.AdSdk.createRewardVideo();
  shell.sendOhosMessage(1001);
  const codes: number[] = [];
  PlatMgr.AdSdk.showRewardVideo({}, ({ code }) => codes.push(code));
  shell.sendOhosMessage(1002);
  expect(codes).toEqual([2]);
});

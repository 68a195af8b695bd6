import { beforeEach, expect, test, vi } from 'vitest';
import { AdGate } from './AdGate.ts';
import { FakeRuntime } from './fakes/FakeRuntime.ts';
import { FakeShell } from './fakes/FakeShell.ts';
import { startOn } from './fakes/startOn.ts';
import { canShowAds, canShowMoreGames, canShowVideoBox } from './gates.ts';
import { PlatformType } from './PlatformType.ts';
import { settings } from './settings.ts';
import { NativeMsgType } from './shell/NativeMessage.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  settings.adParamsServer = '';
  settings.regionUrl = '';
});

const gates = () => [canShowMoreGames(), canShowVideoBox(), canShowAds()];

/** A service that gives the same text to every question. */
function serve(reply: string) {
  const asked = vi.fn(async (_url: string) => new Response(reply));
  vi.stubGlobal('fetch', asked);
  return asked;
}

test.each([
  ['the browser', () => startOn(), 0, [true, false, true]],
  ['WeChat', () => startOn({ wx: new FakeRuntime() }), 3, [true, false, true]],
  ['Huawei', () => startOn({ maker: 'huawei', qg: new FakeRuntime() }), 3, [true, false, false]],
  ['OPPO', () => startOn({ maker: 'oppo', qg: new FakeRuntime() }), 0, [true, false, false]],
  ['OPPO', () => startOn({ maker: 'oppo', qg: new FakeRuntime() }), 2, [true, false, true]],
  ['vivo', () => startOn({ maker: 'vivo', qg: new FakeRuntime() }), 1, [false, false, false]],
  ['vivo', () => startOn({ maker: 'vivo', qg: new FakeRuntime() }), 3, [true, true, true]],
])('on %s', (_place, start, code, open) => {
  start();
  AdGate.GGType = [code];
  expect(gates()).toEqual(open);
});

test('dates that lie ahead shut the gates that go by them; a broken one has never passed', () => {
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
  startOn({ config: { showMore: tomorrow } });
  expect(gates()).toEqual([false, false, true]);
  startOn({ config: { showTime: tomorrow } });
  expect(gates()).toEqual([true, false, false]);
  startOn({ config: { showMore: 'soon', showTime: 'soon' } });
  expect(gates()).toEqual([false, false, true]);
});

test.each([
  ['GG3', 3],
  ['GG1#GG3&1', 3],
  ['GG2GD5', 2],
  ['GG1&7', 0],
  ['<html>', 0],
])('the reply %s gives code %i', async (reply, code) => {
  startOn({ config: { packages: ['a&b'], channels: ['c'] } });
  settings.adParamsServer = 'https://data.test';
  const asked = serve(reply);
  AdGate.requestAdParams();
  await vi.waitFor(() => expect(asked.mock.results).toHaveLength(1));
  await new Promise((done) => setTimeout(done));
  expect(asked.mock.calls[0]?.[0]).toBe('https://data.test:15855/api/index/params?pkm=a%26b&canshu=c');
  expect(AdGate.GGType).toEqual([code]);
});

test('the region is asked once the shell has told what it is, and the answer holds from then on', async () => {
  const shell = new FakeShell('android', undefined);
  shell.silent = true;
  startOn({ gameShell: shell, config: { regions: ['广东'] } });
  settings.regionUrl = 'https://region.test';
  const asked = serve('{"data": {"country": "中国", "prov": "广东省", "city": "深圳市"}}');
  AdGate.SetTreasure();
  expect(asked).not.toHaveBeenCalled();
  shell.sends(NativeMsgType.PlatformId, 0, { id: PlatformType.VivoApk });
  await vi.waitFor(() => expect(asked).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(canShowAds()).toBe(false));
});

test('without service addresses nobody is asked', () => {
  startOn({ config: { packages: ['a'], channels: ['c'], regions: ['广东'] } });
  const asked = serve('');
  AdGate.requestAdParams();
  AdGate.SetTreasure();
  expect(asked).not.toHaveBeenCalled();
});

test.each([
  ['2025-05-02T12:00', true],
  ['2025-06-21T12:00', true],
  ['2025-06-18T10:00', false],
  ['2025-06-18T20:00', true],
])('off hours at %s: %s', (now, off) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  expect(AdGate.isOffHours()).toBe(off);
  vi.useRealTimers();
});

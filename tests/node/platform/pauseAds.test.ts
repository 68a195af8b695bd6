import { expect, test } from 'vitest';
import { gameClock, runFor } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatMgr } from '#platform/PlatMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import game from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import '../../../src/games/zuriDevo/launch.ts';

const quickGames = [
  { maker: 'oppo', brand: '' },
  { maker: 'oppo', brand: 'honor' },
  { maker: 'vivo', brand: '' },
  { maker: 'xiaomi', brand: '' },
  { maker: 'huawei', brand: '' },
];

function startQuickGame(maker: string, brand: string): FakeRuntime {
  const runtime = Object.assign(new FakeRuntime({ brand }), { createNativeAd: () => undefined });
  startOnPlatform({ userAgent: maker, qg: runtime });
  return runtime;
}

const visibleAds = ({ ads }: FakeRuntime) => ads.filter(({ isDestroyed }) => !isDestroyed);

test.each(quickGames)(
  'the ad of a pause window disappears with the window ($maker $brand)',
  ({ maker, brand }) => {
    startGame('ZuriDevo', game, figures);
    const runtime = startQuickGame(maker, brand);
    click('ZuriDevoGameWnd/pauseBtn');
    runFor(1000);
    expect(visibleAds(runtime)).not.toEqual([]);

    click('ZuriDevoPauseWnd/continueBtn');
    runFor(1000);

    expect(visibleAds(runtime)).toEqual([]);
    expect(gameClock.paused).toBe(false);
  },
);

test.each(quickGames)(
  'closing a window does not remove the ad of the next window ($maker $brand)',
  ({ maker, brand }) => {
    const runtime = startQuickGame(maker, brand);
    const [closedWindow, nextWindow] = [{}, {}];
    PlatMgr.AdSdk.showNative(NativeAdType.Pause, closedWindow);
    PlatMgr.AdSdk.showNative(NativeAdType.Pause, nextWindow);
    const adsOfNextWindow = visibleAds(runtime);
    expect(adsOfNextWindow).not.toEqual([]);

    PlatMgr.AdSdk.hideNative(closedWindow);
    expect(visibleAds(runtime)).toEqual(adsOfNextWindow);

    PlatMgr.AdSdk.hideNative(nextWindow);
    expect(visibleAds(runtime)).toEqual([]);
  },
);

/*
 * Checks on several makes of phone that the ads of a pause window come and go with that window.
 * The first test clicks through the real game, while the second talks to the ad SDK directly with
 * two owners. Both judge by the ads that the fake runtime has created and not yet destroyed.
 */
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

const phones = [
  { phone: 'OPPO', maker: 'oppo', brand: '' },
  // Honor phones use OPPO's runtime.
  { phone: 'Honor', maker: 'oppo', brand: 'honor' },
  { phone: 'vivo', maker: 'vivo', brand: '' },
  { phone: 'Xiaomi', maker: 'xiaomi', brand: '' },
  { phone: 'Huawei', maker: 'huawei', brand: '' },
];

function startQuickGame(maker: string, brand: string): FakeRuntime {
  // Creating a native ad yields nothing here, so the tests look at the ads that the runtime itself
  // keeps in its list.
  const runtime = Object.assign(new FakeRuntime({ brand }), { createNativeAd: () => undefined });
  startOnPlatform({ userAgent: maker, qg: runtime });
  return runtime;
}

/**
 * Destroyed ads stay in the list and are only marked, so they have to be filtered out.
 */
const visibleAds = ({ ads }: FakeRuntime) => ads.filter(({ isDestroyed }) => !isDestroyed);

test.each(phones)(
  'on $phone phones, the ad of a pause window disappears with the window',
  ({ maker, brand }) => {
    startGame('ZuriDevo', game, figures);
    const runtime = startQuickGame(maker, brand);
    click('ZuriDevoGameWnd/pauseBtn');
    runFor(1000);
    // Without this check, the test would also pass if no ad had ever appeared.
    expect(visibleAds(runtime)).not.toEqual([]);

    click('ZuriDevoPauseWnd/continueBtn');
    runFor(1000);

    expect(visibleAds(runtime)).toEqual([]);
    expect(gameClock.paused).toBe(false);
  },
);

test.each(phones)(
  'on $phone phones, closing a window does not remove the ad of the next window',
  ({ maker, brand }) => {
    const runtime = startQuickGame(maker, brand);
    const [closedWindow, nextWindow] = [{}, {}];
    PlatMgr.AdSdk.showNative(NativeAdType.Pause, closedWindow);
    PlatMgr.AdSdk.showNative(NativeAdType.Pause, nextWindow);
    // Filtering makes a new array, so this list keeps its members when ads are destroyed later.
    const adsOfNextWindow = visibleAds(runtime);
    expect(adsOfNextWindow).not.toEqual([]);

    PlatMgr.AdSdk.hideNative(closedWindow);
    expect(visibleAds(runtime)).toEqual(adsOfNextWindow);

    PlatMgr.AdSdk.hideNative(nextWindow);
    expect(visibleAds(runtime)).toEqual([]);
  },
);

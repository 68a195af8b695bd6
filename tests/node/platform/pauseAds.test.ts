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

/** Manufacturer and brand. */
const quickGames = [
  ['oppo', ''],
  ['oppo', 'honor'],
  ['vivo', ''],
  ['xiaomi', ''],
  ['huawei', ''],
] as const;

test.each(quickGames)(
  'on %s %s, the ad of a pause window disappears with the window',
  async (maker, brand) => {
    startGame('ZuriDevo', game, figures);
    const qg = Object.assign(new FakeRuntime({ brand }), { createNativeAd: () => undefined });
    startOnPlatform({ userAgent: maker, qg });
    const shownAds = () => qg.ads.filter(({ isDestroyed }) => !isDestroyed);
    click('ZuriDevoGameWnd/pauseBtn');
    runFor(1000);
    expect(shownAds()).not.toEqual([]);
    click('ZuriDevoPauseWnd/continueBtn');
    runFor(1000);
    expect([shownAds(), gameClock.paused]).toEqual([[], false]);

    // Closing the pause window doesn't remove the ad of the next window.
    const [pause, result] = [{}, {}];
    PlatMgr.AdSdk.showNative(NativeAdType.Pause, pause);
    PlatMgr.AdSdk.showNative(NativeAdType.Pause, result);
    PlatMgr.AdSdk.hideNative(pause);
    expect(shownAds()).not.toEqual([]);
    PlatMgr.AdSdk.hideNative(result);
    expect(shownAds()).toEqual([]);
  },
);

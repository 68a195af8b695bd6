import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { screenSize } from '../../screenSize.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';
import { TtAdSdk } from './TtAdSdk.ts';

const BANNER_HEIGHT_PX = 100;

/** Ads of WeChat. They work like Douyin's, but are shown without waiting until they have loaded. */
export class WxAdSdk extends TtAdSdk {
  protected override readonly bannerInitialAction = 'show';
  protected override readonly interstitialInitialAction = 'show';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'wx');
  }

  /**
   * The banner is at the top until its size is known. It is only as wide as the shorter side of the screen, so that it
   * doesn't cover the buttons to its left and right.
   */
  protected override bannerOptions(id: string): BannerOptions {
    const { width, height } = screenSize();
    return {
      adUnitId: id,
      style: { left: 0, top: 0, width: Math.min(width, height), height: BANNER_HEIGHT_PX },
    };
  }
}

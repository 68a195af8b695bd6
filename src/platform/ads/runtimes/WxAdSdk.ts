/*
 * Adapts the Douyin ads to config section `wx`, with a fixed banner size and no refresh interval
 * in the banner options.
 */
import type { BannerSize } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';
import { MIN_BANNER_WIDTH_PX, TtAdSdk } from './TtAdSdk.ts';

const BANNER_HEIGHT_PX = 100;

/** Ads of WeChat. They work like Douyin's, but are shown without waiting until they have loaded. */
export class WxAdSdk extends TtAdSdk {
  protected override readonly bannerInitialAction = 'show';
  protected override readonly interstitialInitialAction = 'show';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'wx');
  }

  protected override get expectedBannerSize(): Required<BannerSize> {
    // Used until the runtime reports a size. With a fully safe 400 × 800 screen, the banner starts
    // at left 50, top 700.
    return { width: MIN_BANNER_WIDTH_PX, height: BANNER_HEIGHT_PX };
  }

  protected override bannerOptions(id: string): BannerOptions {
    return { adUnitId: id, style: this.bannerStyle };
  }
}

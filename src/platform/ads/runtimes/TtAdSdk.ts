import type { AdIdOptions, BannerSize } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { NativeAdType } from '../NativeAdType.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';
import type { InitialAdAction } from './showAd.ts';

/** The smallest width that Douyin and WeChat allow on upright phones. */
export const MIN_BANNER_WIDTH_PX = 300;
const BANNER_REFRESH_SECONDS = 60;

/** Ads of Douyin. */
export class TtAdSdk extends RuntimeAdSdk {
  protected override readonly bannerInitialAction: InitialAdAction = 'wait';
  protected override readonly interstitialInitialAction: InitialAdAction = 'load';

  constructor(runtime: MiniGameRuntime, sectionKey = 'tt') {
    super(runtime, sectionKey);
  }

  /** Douyin uses the same field name in all versions. */
  protected override adId(id: string): AdIdOptions {
    return { adUnitId: id };
  }

  protected override get expectedBannerSize(): Required<BannerSize> {
    return { width: MIN_BANNER_WIDTH_PX, height: (MIN_BANNER_WIDTH_PX * 9) / 16 };
  }

  protected override bannerOptions(id: string): BannerOptions {
    return { adUnitId: id, adIntervals: BANNER_REFRESH_SECONDS, style: this.bannerStyle };
  }

  /** Douyin has no native ads. */
  override showNative(_kind: NativeAdType): void {
    console.log('显示原生:', this.adData.nativeOther);
  }

  /** Never called, because `showNative` only writes to the log. The base class requires this method. */
  protected override showNativeAd(): void {}

  override showLoopNative(): void {
    this.showNative(NativeAdType.Other);
  }
}

import type { AdIdOptions, BannerAd } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { screenSize } from '../../screenSize.ts';
import { NativeAdType } from '../NativeAdType.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';
import type { InitialAdAction } from './showAd.ts';

const BANNER_HEIGHT_PX = 57;
const BANNER_BOTTOM_OFFSET_PX = 100;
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

  protected override bannerOptions(id: string): BannerOptions {
    const { width, height } = screenSize();
    const style = { left: 0, top: height - BANNER_BOTTOM_OFFSET_PX, width, height: BANNER_HEIGHT_PX };
    return { adUnitId: id, adIntervals: BANNER_REFRESH_SECONDS, style };
  }

  /** Centres the banner at the bottom of the screen. */
  protected override placeBanner({ style }: BannerAd, width: number, height: number): void {
    if (!style) return;
    const screen = screenSize();
    style.top = screen.height - height;
    style.left = (screen.width - width) / 2;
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

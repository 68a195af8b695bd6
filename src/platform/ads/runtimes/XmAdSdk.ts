/*
 * Sets up the ads of config section `xmRpk`, with a banner loop that has a default interval and
 * interstitials picked by random index.
 */
import { Utils } from '#core/Utils';
import type { AdIdOptions, AdStyle } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { screenSize } from '../../screenSize.ts';
import { NativeAdType } from '../NativeAdType.ts';
import { CustomNativeAdSdk } from './CustomNativeAdSdk.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';

const INTERSTITIAL_WIDTH_PX = 200;
const DEFAULT_BANNER_INTERVAL_MS = 60_000;

export class XmAdSdk extends CustomNativeAdSdk {
  /**
   * With `wait`, `showAd` calls neither `load` nor `show` at first; the interstitial appears once
   * its `onLoad` listener fires.
   */
  protected override readonly interstitialInitialAction = 'wait';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'xmRpk', 'xiaomiRpk');
  }

  /** Checks the gate for every single banner, so that the interval can start while ads are blocked. */
  override showBanner(): void {
    // Passes no owner, so `hideNative` leaves this banner in place.
    if (!this.areAdsBlocked()) super.showBanner();
  }

  override showLoopBanner(): void {
    this.showBanner();
    this.startBannerLoop();
  }

  protected override get bannerIntervalMs(): number {
    // Uses `||` rather than `??`, so that an interval of 0 also becomes 60,000 ms.
    return super.bannerIntervalMs || DEFAULT_BANNER_INTERVAL_MS;
  }

  protected override bannerOptions(id: string): BannerOptions {
    return { adUnitId: id, style: this.bannerPosition(this.expectedBannerSize) };
  }

  protected override chooseInterstitialId(ids: readonly string[]): string | undefined {
    // An empty list gives undefined, and `showInsert` then returns without creating an ad.
    return ids[Utils.MakeRandomInt(ids.length)];
  }

  protected override interstitialOptions(id: string): AdIdOptions & { style: AdStyle } {
    return { adUnitId: id, style: { width: INTERSTITIAL_WIDTH_PX } };
  }

  /** Pause screens get an interstitial instead. */
  override showNative(kind: NativeAdType, owner?: object): void {
    // The owner goes along so that `hideNative` can later remove this interstitial.
    if (kind === NativeAdType.Pause) this.showInsert(owner);
    else super.showNative(kind, owner);
  }

  /** Centred, and half as wide and high as the screen. */
  protected override get nativeAdStyle(): AdStyle {
    const { width, height } = screenSize();
    // An 800 × 400 screen gives left 200, top 100, width 400 and height 200.
    return { left: width / 4, top: height / 4, width: width / 2, height: height / 2 };
  }
}

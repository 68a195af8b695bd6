import { gameClock } from '#engine';
import { canShowAds } from '../gates.ts';
import { BaseAdSdk } from './BaseAdSdk.ts';
import { NativeAdType } from './NativeAdType.ts';

const SECOND_MS = 1000;
const NATIVE_AD_INTERVAL_MS = 30_000;

/** What the mini-game runtimes and the app shells have in common: loops, and ads that the gates can shut off. */
export abstract class GatedAdSdk extends BaseAdSdk {
  /** Without a configured time there is no loop. Once it runs it rests only while the game is paused. */
  override showLoopBanner(): void {
    if (!this.bannerIntervalMs || this.areAdsBlocked()) return;
    this.showBanner();
    this.startBannerLoop();
  }

  override showLoopNative(): void {
    this.startNativeAdLoop(NATIVE_AD_INTERVAL_MS);
  }

  override showNative(kind: NativeAdType, owner?: object): void {
    if (kind === NativeAdType.Other && this.areAdsBlocked()) return;
    this.showNativeAd(this.nativeAdIdsFor(kind), owner);
  }

  /** Shows one native ad out of a list of ids. */
  protected abstract showNativeAd(ids: readonly string[], owner?: object): void;

  protected startBannerLoop(): void {
    gameClock.loop(this.bannerIntervalMs, this, this.showBanner);
  }

  protected get bannerIntervalMs(): number {
    return (this.adData.bannerLoopTime ?? 0) * SECOND_MS;
  }

  protected areAdsBlocked(): boolean {
    const areBlocked = !canShowAds();
    if (areBlocked) console.log('屏蔽');
    return areBlocked;
  }

  private nativeAdIdsFor(kind: NativeAdType): readonly string[] {
    const { nativeOther, nativePause, nativeResult } = this.adData;
    const idsByType = {
      [NativeAdType.Other]: nativeOther,
      [NativeAdType.Pause]: nativePause,
      [NativeAdType.Result]: nativeResult,
    };
    return idsByType[kind] ?? [];
  }
}

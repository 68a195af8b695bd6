import { gameClock } from '#engine';
import { canShowAds } from '../gates.ts';
import { BaseAdSdk } from './BaseAdSdk.ts';
import { NativeAdType } from './NativeAdType.ts';

const SECOND_MS = 1000;
const NATIVE_AD_INTERVAL_MS = 30_000;

/** Shared by mini-game runtimes and app shells: ads at regular intervals, and ads that `gates.ts` can block. */
export abstract class GatedAdSdk extends BaseAdSdk {
  /** Does nothing if no interval is configured. Once started, the interval only pauses with the game. */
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

  /** Shows one native ad. `ids` lists the available ones. */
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

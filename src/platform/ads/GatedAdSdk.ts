import { gameClock } from '#engine';
import { canShowAds } from '../gates.ts';
import { BaseAdSdk } from './BaseAdSdk.ts';
import { NativeAdType } from './NativeAdType.ts';

const SECOND_MS = 1000;
const NATIVE_LOOP_MS = 30_000;

/** What the mini-game runtimes and the app shells have in common: loops, and ads that the gates can shut off. */
export abstract class GatedAdSdk extends BaseAdSdk {
  /** Without a configured time there is no loop. Once it runs it rests only while the game is paused. */
  override showLoopBanner(): void {
    if (!this.bannerLoopMs || this.areAdsBlocked()) return;
    this.showBanner();
    this.loopBanner();
  }

  override showLoopNative(): void {
    this.loopNativeEvery(NATIVE_LOOP_MS);
  }

  override showNative(kind: NativeAdType, owner?: object): void {
    if (kind === NativeAdType.Other && this.areAdsBlocked()) return;
    this.showNativeAd(this.nativeIds(kind), owner);
  }

  /** Shows one native ad out of a list of ids. */
  protected abstract showNativeAd(ids: readonly string[], owner?: object): void;

  protected loopBanner(): void {
    gameClock.loop(this.bannerLoopMs, this, this.showBanner);
  }

  protected get bannerLoopMs(): number {
    return (this.adData.bannerLoopTime ?? 0) * SECOND_MS;
  }

  protected areAdsBlocked(): boolean {
    const shut = !canShowAds();
    if (shut) console.log('屏蔽');
    return shut;
  }

  private nativeIds(kind: NativeAdType): readonly string[] {
    const { nativeOther, nativePause, nativeResult } = this.adData;
    const ids = {
      [NativeAdType.Other]: nativeOther,
      [NativeAdType.Pause]: nativePause,
      [NativeAdType.Result]: nativeResult,
    };
    return ids[kind] ?? [];
  }
}

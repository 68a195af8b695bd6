import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { CustomNativeAdSdk } from './CustomNativeAdSdk.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';

export class HonorAdSdk extends CustomNativeAdSdk {
  protected override readonly interstitialInitialAction = 'load';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'honorRpk', 'RyRpk');
  }

  /** The music continues unless the video failed. */
  protected override shouldResumeMusicAfterVideo(outcome: VideoOutcome, wasRequested: boolean): boolean {
    return wasRequested || outcome !== VideoOutcome.Failed;
  }

  protected override bannerOptions(id: string): BannerOptions {
    return this.adId(id);
  }

  protected override chooseInterstitialId([first]: readonly string[]): string | undefined {
    return first;
  }

  /** Shows an interstitial with every native ad, even if the native ad fails. */
  protected override showNativeAd(ids: readonly string[], owner?: object): void {
    if (this.runtime.createCustomAd) this.showInsert(owner);
    super.showNativeAd(ids, owner);
  }

  /** Native ads use the interval of the banners. */
  override showLoopNative(): void {
    if (this.bannerIntervalMs) this.startNativeAdLoop(this.bannerIntervalMs);
  }
}

import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { CustomNativeAdSdk } from './CustomNativeAdSdk.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';

export class HonorAdSdk extends CustomNativeAdSdk {
  protected override readonly insertStart = 'load';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'honorRpk', 'RyRpk');
  }

  /** The music is back whenever a video closes. */
  protected override musicComesBack(end: VideoOutcome, resumeAfter: boolean): boolean {
    return resumeAfter || end !== VideoOutcome.Failed;
  }

  protected override bannerOptions(id: string): BannerOptions {
    return this.adId(id);
  }

  protected override chooseInsert([first]: readonly string[]): string | undefined {
    return first;
  }

  /** An interstitial goes with every native ad, also with one that fails. */
  protected override showNativeAd(ids: readonly string[], owner?: object): void {
    if (this.runtime.createCustomAd) this.showInsert(owner);
    super.showNativeAd(ids, owner);
  }

  /** Native ads follow each other at the pace of the banners. */
  override showLoopNative(): void {
    if (this.bannerLoopMs) this.loopNativeEvery(this.bannerLoopMs);
  }
}

import type { NativeAd, NativeAdContent } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';

/** Loads one native ad at a time for us to draw, and reports when it is shown or pressed. */
export class NativeAdList {
  /** The content of the current ad, not a list. Null if there is none. */
  AdList: NativeAdContent | null = null;
  private nativeAd: NativeAd | null = null;
  private isLoading = false;

  constructor(private readonly runtime: MiniGameRuntime) {}

  /** Loads an ad in place of the current one. */
  CreateNativeAd(id: string, onLoaded: (loaded: boolean) => void): void {
    this.closeNativeAd();
    const ad = this.runtime.createNativeAd?.({ adUnitId: id });
    if (!ad) return;
    this.nativeAd = ad;
    this.isLoading = true;
    ad.onLoad((result) => {
      const content = result?.adList?.at(-1) ?? null;
      this.finishLoadingAd(ad, content, onLoaded);
    });
    ad.onError((error) => {
      console.log('native ad error', JSON.stringify(error));
      this.finishLoadingAd(ad, null, onLoaded);
    });
    ad.load();
  }

  /**
   * Stores the content of an ad, or null if it has failed, and calls `onLoaded`. Only the first answer of the current ad
   * counts.
   */
  private finishLoadingAd(
    ad: NativeAd,
    content: NativeAdContent | null,
    onLoaded: (loaded: boolean) => void,
  ): void {
    const isAwaited = ad === this.nativeAd && this.isLoading;
    if (!isAwaited) return;
    this.isLoading = false;
    this.AdList = content;
    onLoaded(content !== null);
  }

  ReportAdShow(): void {
    if (this.AdList) this.nativeAd?.reportAdShow({ adId: String(this.AdList.adId) });
  }

  /** Reports the press and removes the ad. */
  ReportAdClick(): void {
    if (this.AdList) this.nativeAd?.reportAdClick({ adId: String(this.AdList.adId) });
    this.closeNativeAd();
  }

  /** Removes the current ad and its content. */
  closeNativeAd(): void {
    const ad = this.nativeAd;
    this.nativeAd = null;
    this.AdList = null;
    ad?.offError();
    ad?.destroy();
  }
}

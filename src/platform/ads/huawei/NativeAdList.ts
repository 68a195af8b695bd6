import type { AdRecord, NativeAd } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';

/** Loads one native ad at a time for us to draw, and reports when it is shown or pressed. */
export class NativeAdList {
  /** The current ad, not a list. Null if there is none. */
  AdList: AdRecord | null = null;
  private nativeAd: NativeAd | null = null;

  constructor(private readonly runtime: MiniGameRuntime) {}

  /**
   * Loads an ad and removes the previous one. `onLoaded` gets true if there is an ad. It is called at most once, and not
   * at all if the runtime has no native ads, or if the ad is closed or replaced while it loads.
   */
  CreateNativeAd(id: string, onLoaded: (loaded: boolean) => void): void {
    this.closeNativeAd();
    const ad = this.runtime.createNativeAd?.({ adUnitId: id });
    if (!ad) return;
    this.nativeAd = ad;
    let isAnswered = false;
    const finish = (record: AdRecord | null): void => {
      const isClosedOrReplaced = ad !== this.nativeAd;
      if (isAnswered || isClosedOrReplaced) return;
      isAnswered = true;
      this.AdList = record;
      onLoaded(record !== null);
    };
    ad.onLoad((result) => finish(result?.adList?.at(-1) ?? null));
    ad.onError((error) => {
      console.log('native ad error', JSON.stringify(error));
      finish(null);
    });
    ad.load();
  }

  ReportAdShow(): void {
    if (this.AdList) this.nativeAd?.reportAdShow({ adId: String(this.AdList.adId) });
  }

  /** Reports the press and removes the ad. */
  ReportAdClick(): void {
    if (this.AdList) this.nativeAd?.reportAdClick({ adId: String(this.AdList.adId) });
    this.closeNativeAd();
  }

  closeNativeAd(): void {
    const ad = this.nativeAd;
    this.nativeAd = null;
    this.AdList = null;
    ad?.offError();
    ad?.destroy();
  }
}

import type { AdStyle, CustomAd } from '../../runtime/AdRuntime.ts';
import { AdPlacement } from './AdPlacement.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';
import { showAd } from './showAd.ts';

/** Base class for the ads of quick games whose runtime draws native ads itself. */
export abstract class CustomNativeAdSdk extends RuntimeAdSdk {
  private readonly m_nativeAd = new AdPlacement<CustomAd>();

  /** Shows a native ad with the first id, in place of the current one. */
  protected showNativeAd(ids: readonly string[], owner?: object): void {
    const [id, ...remainingIds] = ids;
    if (!id || !this.runtime.createCustomAd) return;
    this.m_nativeAd.clear();
    console.log('当前原生id：', id);
    const ad = this.runtime.createCustomAd({ adUnitId: id, style: this.nativeStyle });
    if (ad) this.showOrTryNext(ad, remainingIds, owner);
    else console.log(`${this.label} native error: the runtime returned no ad`);
  }

  /** Shows an ad. If that fails, shows one with the next id instead. */
  private showOrTryNext(ad: CustomAd, remainingIds: readonly string[], owner?: object): void {
    showAd(ad, {
      placement: this.m_nativeAd,
      owner,
      onError: (error) => {
        console.log(`${this.label} native error:`, JSON.stringify(error));
        const isStillCurrent = this.m_nativeAd.holds(ad);
        if (isStillCurrent) this.showNativeAd(remainingIds, owner);
      },
    });
  }

  override hideNative(owner: object): void {
    super.hideNative(owner);
    this.m_nativeAd.clearIfOwnedBy(owner);
  }

  protected get nativeStyle(): AdStyle {
    return {};
  }
}

import type { AdStyle, CustomAd } from '../../runtime/AdRuntime.ts';
import { AdPlacement } from './AdPlacement.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';
import { showAd } from './showAd.ts';

/** Base class for the ads of quick games whose runtime draws native ads itself. */
export abstract class CustomNativeAdSdk extends RuntimeAdSdk {
  private readonly m_nativeAd = new AdPlacement<CustomAd>();

  /** Tries one id after the other until an ad is shown. Removes the previous ad. */
  protected showNativeAd(ids: readonly string[], owner?: object): void {
    const [id, ...remainingIds] = ids;
    if (!id || !this.runtime.createCustomAd) return;
    this.m_nativeAd.clear();
    console.log('当前原生id：', id);
    const ad = this.runtime.createCustomAd({ adUnitId: id, style: this.nativeStyle });
    if (!ad) {
      console.log(`${this.label} native error: none was made`);
      return;
    }
    this.m_nativeAd.replaceWith(ad, owner);
    showAd(ad, this.m_nativeAd, 'show', (error) => {
      console.log(`${this.label} native error:`, JSON.stringify(error));
      const isReplaced = !this.m_nativeAd.holds(ad);
      if (!isReplaced) this.showNativeAd(remainingIds, owner);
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

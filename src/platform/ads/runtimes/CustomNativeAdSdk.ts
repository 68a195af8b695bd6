import type { AdStyle, CustomAd } from '../../runtime/AdRuntime.ts';
import { AdPlacement } from './AdPlacement.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';
import { showAd } from './showAd.ts';

/** Base class for the ads of quick games whose runtime draws native ads itself. */
export abstract class CustomNativeAdSdk extends RuntimeAdSdk {
  private readonly m_nativeAd = new AdPlacement<CustomAd>();

  /** Tries one id after the other until an ad is shown. Removes the previous ad. */
  protected showNativeAd([id, ...remainingIds]: readonly string[], owner?: object): void {
    if (!id || !this.runtime.createCustomAd) return;
    this.m_nativeAd.clear();
    console.log('当前原生id：', id);
    const ad = this.runtime.createCustomAd({ adUnitId: id, style: this.nativeStyle });
    this.m_nativeAd.replaceWith(ad, owner);
    // `showAd` needs the placement to check whether the ad has been replaced.
    showAd(ad, this.m_nativeAd, 'show', (error) => {
      console.log(`${this.label} native error:`, JSON.stringify(error));
      if (this.m_nativeAd.holds(ad)) this.showNativeAd(remainingIds, owner);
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

import type { AdStyle, CustomAd } from '../../runtime/AdRuntime.ts';
import { AdPlacement } from './AdPlacement.ts';
import { present } from './present.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';

/** A quick game whose runtime draws the native ads. */
export abstract class CustomNativeAdSdk extends RuntimeAdSdk {
  private readonly m_nativeAd = new AdPlacement<CustomAd>();

  /** Tries the ids in turn until one shows, and takes the ad before it away. */
  protected showNativeAd([id, ...others]: readonly string[], owner?: object): void {
    if (!id || !this.runtime.createCustomAd) return;
    this.m_nativeAd.clear();
    console.log('当前原生id：', id);
    const ad = this.runtime.createCustomAd({ adUnitId: id, style: this.nativeStyle });
    this.m_nativeAd.put(ad, owner);
    present(ad, this.m_nativeAd, 'show', (error) => {
      console.log(`${this.label} native error:`, JSON.stringify(error));
      if (this.m_nativeAd.holds(ad)) this.showNativeAd(others, owner);
    });
  }

  override hideNative(owner: object): void {
    super.hideNative(owner);
    this.m_nativeAd.clearOf(owner);
  }

  protected get nativeStyle(): AdStyle {
    return {};
  }
}

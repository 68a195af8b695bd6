import type { AdStyle, CustomAd } from '../../runtime/AdRuntime.ts';
import { present } from './present.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';

/** A quick game whose runtime draws the native ads. */
export abstract class CustomNativeAdSdk extends RuntimeAdSdk {
  private m_nativeAd: CustomAd | undefined;

  /** Tries the ids in turn until one shows, and takes the ad before it away. */
  protected showNativeAd(ids: readonly string[], index = 0): void {
    const id = ids[index];
    if (!id || !this.runtime.createCustomAd) return;
    this.m_nativeAd?.destroy();
    console.log('当前原生id：', id);
    const ad = this.runtime.createCustomAd({ adUnitId: id, style: this.nativeStyle });
    this.m_nativeAd = ad;
    present(ad, 'show', (error) => {
      console.log(`${this.label} native error:`, JSON.stringify(error));
      if (ad === this.m_nativeAd) this.showNativeAd(ids, index + 1);
    });
  }

  protected get nativeStyle(): AdStyle {
    return {};
  }
}

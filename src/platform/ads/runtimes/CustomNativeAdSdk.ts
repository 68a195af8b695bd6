import type { AdStyle, CustomAd } from '../../runtime/AdRuntime.ts';
import { AdPlacement } from './AdPlacement.ts';
import { RuntimeAdSdk } from './RuntimeAdSdk.ts';
import { showAd } from './showAd.ts';

/** Base class for the ads of quick games whose runtime draws native ads itself. */
export abstract class CustomNativeAdSdk extends RuntimeAdSdk {
  private readonly m_nativeAd = new AdPlacement<CustomAd>();

  /** Replaces the current native ad. If the ad with the first id fails, shows one with the next id. */
  protected showNativeAd(ids: readonly string[], owner?: object): void {
    const [id, ...remainingIds] = ids;
    const ad = id ? this.createNativeAd(id) : undefined;
    if (!ad) return;
    const placement = this.m_nativeAd;
    showAd(ad, {
      placement,
      owner,
      onError: (error) => {
        console.log(`${this.logLabel} native error:`, JSON.stringify(error));
        const isStillCurrent = placement.isCurrentAd(ad);
        if (isStillCurrent) this.showNativeAd(remainingIds, owner);
      },
    });
  }

  /** Removes the current ad before it creates the new one. */
  private createNativeAd(id: string): CustomAd | undefined {
    if (!this.runtime.createCustomAd) return undefined;
    this.m_nativeAd.removeCurrentAd();
    console.log('当前原生id：', id);
    const ad = this.runtime.createCustomAd({ adUnitId: id, style: this.nativeAdStyle });
    if (!ad) console.log(`${this.logLabel} native error: the runtime returned no ad`);
    return ad;
  }

  override hideNative(owner: object): void {
    super.hideNative(owner);
    this.m_nativeAd.removeIfOwnedBy(owner);
  }

  protected get nativeAdStyle(): AdStyle {
    return {};
  }
}

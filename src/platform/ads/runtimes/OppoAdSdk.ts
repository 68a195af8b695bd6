/*
 * Sets up the ads of config section `oppoRpk`: banners pass an id without a style, which leaves
 * their position to the runtime.
 */
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { CustomNativeAdSdk } from './CustomNativeAdSdk.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';

export class OppoAdSdk extends CustomNativeAdSdk {
  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'oppoRpk');
  }

  protected override bannerOptions(id: string): BannerOptions {
    return this.adId(id);
  }

  /** This runtime has no interstitials. */
  override showInsert(): void {}
}

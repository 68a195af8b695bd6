/*
 * Sets up the ads of config section `vivoRpk`, where banner and interstitial ids go under `posId`
 * whatever the runtime version.
 */
import type { AdIdOptions } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { CustomNativeAdSdk } from './CustomNativeAdSdk.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';

export class VivoAdSdk extends CustomNativeAdSdk {
  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'vivoRpk');
  }

  /** This runtime loads the first video by itself. */
  protected override loadFirstVideo(): void {}

  protected override bannerOptions(id: string): BannerOptions {
    return { posId: id, style: this.bannerPosition(this.expectedBannerSize) };
  }

  /**
   * Ignores the index that the base class advances after an error, so a failed interstitial is
   * tried again with the same id.
   */
  protected override chooseInterstitialId([first]: readonly string[]): string | undefined {
    return first;
  }

  protected override interstitialOptions(id: string): AdIdOptions {
    return { posId: id };
  }
}

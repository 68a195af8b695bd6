import { Utils } from '#core/Utils';
import type { AdId, AdStyle } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { screenSize } from '../../screenSize.ts';
import { NativeAdType } from '../NativeAdType.ts';
import { CustomNativeAdSdk } from './CustomNativeAdSdk.ts';
import type { BannerOptions } from './RuntimeAdSdk.ts';

const BANNER_HEIGHT = 100;
const INSERT_WIDTH = 200;
const USUAL_LOOP_MS = 60_000;

export class XmAdSdk extends CustomNativeAdSdk {
  protected override readonly insertStart = 'wait';

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'xmRpk', 'xiaomiRpk');
  }

  /** Here every single banner asks the gate, so that the loop also starts while it is shut. */
  override showBanner(): void {
    if (!this.areAdsBlocked()) super.showBanner();
  }

  override showLoopBanner(): void {
    this.showBanner();
    this.loopBanner();
  }

  protected override get bannerLoopMs(): number {
    return super.bannerLoopMs || USUAL_LOOP_MS;
  }

  protected override bannerOptions(id: string): BannerOptions {
    return { adUnitId: id, style: { left: this.quarterLeft, top: screenSize().height - BANNER_HEIGHT } };
  }

  protected override chooseInsert(ids: readonly string[]): string | undefined {
    return ids[Utils.MakeRandomInt(ids.length)];
  }

  protected override insertOptions(id: string): AdId & { style: AdStyle } {
    return { adUnitId: id, style: { width: INSERT_WIDTH } };
  }

  /** An interstitial serves the pause screens. */
  override showNative(kind: NativeAdType, owner?: object): void {
    if (kind === NativeAdType.Pause) this.showInsert(owner);
    else super.showNative(kind, owner);
  }

  /** A box of half the screen's size in its middle. */
  protected override get nativeStyle(): AdStyle {
    const { width, height } = screenSize();
    return { left: this.quarterLeft, top: height / 4, width: width / 2, height: height / 2 };
  }
}

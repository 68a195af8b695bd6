import { UiPackage } from '#toolkit';
import type { OnOutcome } from '../../outcome.ts';
import { notify } from '../../outcome.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { NativeAdType } from '../NativeAdType.ts';
import { AdPlacement } from '../runtimes/AdPlacement.ts';
import type { BannerOptions } from '../runtimes/RuntimeAdSdk.ts';
import { RuntimeAdSdk } from '../runtimes/RuntimeAdSdk.ts';
import { AdReport } from './AdReport.ts';
import { NativeAdList } from './NativeAdList.ts';
import { NativeAdWindow } from './NativeAdWindow.ts';

const BANNER = { width: 360, height: 57 };
const BANNER_REFRESH_SECONDS = 30;

/** The Huawei quick game: the package draws the native ads itself, and reports whom paid media brought. */
export class HwAdSdk extends RuntimeAdSdk {
  private readonly nativeAds: NativeAdList;
  private readonly report: AdReport;
  private readonly m_nativeAd = new AdPlacement<{ destroy(): void }>();
  private window: NativeAdWindow | null = null;

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'hwRpk');
    this.nativeAds = new NativeAdList(runtime);
    this.report = new AdReport(runtime);
  }

  /** The end of the start-up: by now the player has been asked for consent. */
  override createRewardVideo(): void {
    super.createRewardVideo();
    this.whenConfigured(() => this.report.init(this.AppId));
  }

  override showRewardVideo(caller?: object | null, callback?: OnOutcome | null, resumeAfter?: boolean): void {
    const counted: OnOutcome = ({ code }) => {
      notify(caller, callback, code);
      if (code === VideoOutcome.Watched) this.report.videoUpdate();
    };
    super.showRewardVideo(caller, callback && counted, resumeAfter);
  }

  protected override bannerOptions(id: string): BannerOptions | null {
    const height = this.runtime.getSystemInfoSync?.()?.safeArea?.height;
    if (!height) return null;
    const style = { left: 0, top: height - BANNER.height, ...BANNER };
    return { adUnitId: id, adIntervals: BANNER_REFRESH_SECONDS, style };
  }

  /** This runtime has none. */
  override showInsert(): void {}
  override showLoopNative(): void {}

  override showNative(kind: NativeAdType, owner?: object): void {
    if (kind === NativeAdType.Pause && this.runtime.createNativeAd) this.showBanner(owner);
    super.showNative(kind, owner);
  }

  override hideNative(owner: object): void {
    super.hideNative(owner);
    this.m_nativeAd.clearOf(owner);
  }

  /** Tries the ids in turn until one has an ad. */
  protected showNativeAd([id, ...others]: readonly string[], owner?: object): void {
    if (!id || !UiPackage.get('NativeAd')) return;
    this.m_nativeAd.put({ destroy: () => this.endNativeAd() }, owner);
    this.nativeAds.CreateNativeAd(id, (loaded) => {
      if (loaded) this.openWindow();
      else this.showNativeAd(others, owner);
    });
  }

  /** Also one that is still on its way. */
  private endNativeAd(): void {
    this.window?.close();
    this.nativeAds.closeNativeAd();
  }

  private openWindow(): void {
    this.window = new NativeAdWindow({
      current: () => this.nativeAds.AdList,
      closed: () => this.nativeAds.closeNativeAd(),
      clicked: () => {
        this.nativeAds.ReportAdClick();
        this.report.clickUpdate();
      },
    });
    this.nativeAds.ReportAdShow();
    this.report.screenUpdate();
  }
}

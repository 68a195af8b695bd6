import { UiPackage } from '#toolkit';
import type { OnRequestOutcome } from '../../requestOutcome.ts';
import { notifyCaller } from '../../requestOutcome.ts';
import type { BannerSize } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { NativeAdType } from '../NativeAdType.ts';
import type { BannerOptions } from '../runtimes/RuntimeAdSdk.ts';
import { RuntimeAdSdk } from '../runtimes/RuntimeAdSdk.ts';
import { AdReport } from './AdReport.ts';
import { NativeAdList } from './NativeAdList.ts';
import { NativeAdWindow } from './NativeAdWindow.ts';

const BANNER_SIZE_PX = { width: 360, height: 57 };
const BANNER_REFRESH_SECONDS = 30;

/** Ads of Huawei quick games. We draw the native ads ourselves, and report about players who came through paid ads. */
export class HwAdSdk extends RuntimeAdSdk {
  private readonly nativeAdList: NativeAdList;
  private readonly activityReport: AdReport;
  private nativeAdWindow: NativeAdWindow | null = null;
  /** Owner of the latest native ad, which may still be loading. */
  private currentNativeAdOwner: object | undefined;

  constructor(runtime: MiniGameRuntime) {
    super(runtime, 'hwRpk');
    this.nativeAdList = new NativeAdList(runtime);
    this.activityReport = new AdReport(runtime);
  }

  /** Called at the end of the start, when the player has been asked for consent. */
  override createRewardVideo(): void {
    super.createRewardVideo();
    this.whenConfigured(() => this.activityReport.init(this.AppId));
  }

  /** Also counts watched videos for the report, if there is a callback. */
  override showRewardVideo(
    caller?: object | null,
    callback?: OnRequestOutcome | null,
    resumesMusic?: boolean,
  ): void {
    const notifyAndReport: OnRequestOutcome = ({ code }) => {
      notifyCaller(caller, callback, code);
      if (code === VideoOutcome.Watched) this.activityReport.videoUpdate();
    };
    super.showRewardVideo(caller, callback && notifyAndReport, resumesMusic);
  }

  protected override get expectedBannerSize(): Required<BannerSize> {
    return BANNER_SIZE_PX;
  }

  protected override bannerOptions(id: string): BannerOptions {
    return { adUnitId: id, adIntervals: BANNER_REFRESH_SECONDS, style: this.bannerStyle };
  }

  /** This runtime has no interstitials and no repeated native ads. */
  override showInsert(): void {}
  override showLoopNative(): void {}

  /** Pause screens get a banner in addition to the native ad. */
  override showNative(kind: NativeAdType, owner?: object): void {
    if (kind === NativeAdType.Pause && this.runtime.createNativeAd) this.showBanner(owner);
    super.showNative(kind, owner);
  }

  override hideNative(owner: object): void {
    super.hideNative(owner);
    if (owner === this.currentNativeAdOwner) this.removeNativeAd();
  }

  /** Replaces the current native ad. Tries one id after the other until an ad has loaded, and shows it. */
  protected showNativeAd(ids: readonly string[], owner?: object): void {
    const [id, ...remainingIds] = ids;
    const canCreateWindow = UiPackage.get('NativeAd') !== null;
    if (!id || !canCreateWindow) return;
    this.removeNativeAd();
    this.currentNativeAdOwner = owner;
    this.nativeAdList.CreateNativeAd(id, (isLoaded) => {
      if (isLoaded) this.showNativeAdWindow();
      else this.showNativeAd(remainingIds, owner);
    });
  }

  /** Also cancels an ad that is still loading. */
  private removeNativeAd(): void {
    this.currentNativeAdOwner = undefined;
    this.nativeAdWindow?.close();
    this.nativeAdList.closeNativeAd();
  }

  /** Shows the loaded ad. Views and clicks are reported twice: to the runtime and to our own ad statistics. */
  private showNativeAdWindow(): void {
    this.nativeAdWindow = new NativeAdWindow({
      currentAd: () => this.nativeAdList.AdList,
      onClose: () => this.nativeAdList.closeNativeAd(),
      onClick: () => {
        this.nativeAdList.ReportAdClick();
        this.activityReport.clickUpdate();
      },
    });
    this.nativeAdList.ReportAdShow();
    this.activityReport.screenUpdate();
  }
}

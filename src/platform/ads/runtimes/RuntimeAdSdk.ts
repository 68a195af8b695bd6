import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { BANNER_HEIGHT_RATIO, bannerSpace } from '../../bannerSpace.ts';
import type {
  AdIdOptions,
  AdStyle,
  BannerAd,
  BannerSize,
  InterstitialAd,
  VideoAd,
} from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { safeArea } from '../../safeArea.ts';
import { screenSize } from '../../screenSize.ts';
import { NO_VIDEO_MESSAGE } from '../../texts.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { GatedAdSdk } from '../GatedAdSdk.ts';
import { AdPlacement } from './AdPlacement.ts';
import { RewardedVideo } from './RewardedVideo.ts';
import type { InitialAdAction } from './showAd.ts';
import { showAd } from './showAd.ts';

/** Runtimes of this version or later call the id of an ad `adUnitId`, older ones `posId`. */
const MIN_VERSION_FOR_AD_UNIT_ID = 1051;

export interface BannerOptions extends AdIdOptions {
  /** Seconds after which the runtime replaces the banner by itself. */
  adIntervals?: number;
  style?: AdStyle;
}

/**
 * The ads of a mini-game runtime: one rewarded video, one banner and one interstitial at a time. If a banner or
 * interstitial fails, the next one uses the next id. Subclasses contain the differences between the runtimes.
 */
export abstract class RuntimeAdSdk extends GatedAdSdk {
  /** Whether a new banner or interstitial is shown at once, or has to load first. */
  protected readonly bannerInitialAction: InitialAdAction = 'show';
  protected readonly interstitialInitialAction: InitialAdAction = 'show';

  private m_bannerIndex = 0;
  /** Height of the highest banner so far, or 0 if the runtime has not reported any. */
  private reportedBannerHeight = 0;
  private m_insertIndex = 0;
  private m_rewardedVideoAd: RewardedVideo | null = null;
  private readonly m_bannerAd = new AdPlacement<BannerAd>();
  private readonly m_insertAd = new AdPlacement<InterstitialAd>();

  constructor(
    protected readonly runtime: MiniGameRuntime,
    sectionKey: string,
    label = sectionKey,
  ) {
    super(sectionKey, label);
  }

  // ---- Rewarded video

  override createRewardVideo(): void {
    this.whenConfigured(() => {
      const ad = this.createVideoAd();
      if (!ad) return;
      this.m_rewardedVideoAd = new RewardedVideo(ad, this.logLabel);
      this.loadFirstVideo(this.m_rewardedVideoAd);
    });
  }

  private createVideoAd(): VideoAd | undefined {
    if (!this.runtime.createRewardedVideoAd) {
      console.log(`${this.logLabel} 没有激励视频广告组件`);
      return undefined;
    }
    const id = this.adData.video;
    if (!id) {
      console.log(`${this.logLabel} 没有激励视频广告id`);
      return undefined;
    }
    console.log('创建激励视频:', id);
    return this.runtime.createRewardedVideoAd(this.adId(id));
  }

  /** Shows the loaded video. Tells the gate that a video is coming, when it is visible, and how it has ended. */
  override playVideo(gate: VideoGate, resumesMusic: boolean): void {
    const video = this.m_rewardedVideoAd;
    if (!video?.isReady) {
      Tips.showTips(NO_VIDEO_MESSAGE);
      gate.reportOutcome(VideoOutcome.Failed);
      return;
    }
    SoundMgr.instance.stopMusic();
    SoundMgr.instance.stopAllSound();
    gate.expectVideo({ onMissingOutcome: () => video.endEarly() });
    video.show({
      onVisible: () => gate.reportVideoVisible(),
      onEnded: (outcome) => this.returnToGame(gate, outcome, resumesMusic),
    });
  }

  private returnToGame(gate: VideoGate, outcome: VideoOutcome, resumesMusic: boolean): void {
    gate.reportVideoClosed();
    if (outcome === VideoOutcome.Failed) Tips.showTips(NO_VIDEO_MESSAGE);
    if (this.shouldResumeMusicAfterVideo(outcome, resumesMusic)) SoundMgr.instance.resumeMusic();
    gate.reportOutcome(outcome);
  }

  protected loadFirstVideo(video: RewardedVideo): void {
    video.load();
  }

  /** Whether the music continues after a video. `wasRequested` is the wish of the game that has shown the video. */
  protected shouldResumeMusicAfterVideo(_outcome: VideoOutcome, wasRequested: boolean): boolean {
    return wasRequested;
  }

  // ---- Banner

  /** Replaces the current banner. */
  override showBanner(owner?: object): void {
    const id = this.adData.banner?.[this.m_bannerIndex];
    if (!id || !this.runtime.createBannerAd) return;
    // Doesn't call `hideBanner`, because the next banner needs the space on the screen.
    this.m_bannerAd.removeCurrentAd();
    const options = this.bannerOptions(id);
    console.log('banner createBannerAd:', JSON.stringify(options));
    const banner = this.runtime.createBannerAd(options);
    if (banner) this.startBanner(banner, options, owner);
    else this.handleBannerError('the runtime returned no ad');
  }

  private startBanner(banner: BannerAd, { style }: BannerOptions, owner?: object): void {
    whenSizeIsKnown(banner, (size) => {
      if (style && banner.style) Object.assign(banner.style, this.bannerPosition(size));
      this.reportedBannerHeight = Math.max(this.reportedBannerHeight, size.height);
      const areBannersVisible = bannerSpace.height > 0;
      if (areBannersVisible) this.leaveRoomForBanner();
    });
    showAd(banner, {
      placement: this.m_bannerAd,
      owner,
      initialAction: this.bannerInitialAction,
      onVisible: () => this.leaveRoomForBanner(),
      onError: (error) => this.handleBannerError(error),
    });
  }

  private leaveRoomForBanner(): void {
    bannerSpace.reserve(this.reportedBannerHeight || this.expectedBannerSize.height);
  }

  /** Makes the next banner use another id. */
  private handleBannerError(error: unknown): void {
    console.log(`${this.logLabel} banner error:`, JSON.stringify(error));
    this.m_bannerIndex = nextIdIndex(this.m_bannerIndex, this.adData.banner);
  }

  override hideBanner(): void {
    this.m_bannerAd.removeCurrentAd();
    bannerSpace.release();
  }

  /** Without a style, the runtime puts the banner at the bottom of the screen. */
  protected abstract bannerOptions(id: string): BannerOptions;

  /** Size of a banner until the runtime reports it, in screen pixels. */
  protected get expectedBannerSize(): Required<BannerSize> {
    const screen = screenSize();
    const width = Math.min(screen.width, Math.max(screen.width, screen.height) / 2);
    return { width, height: width * BANNER_HEIGHT_RATIO };
  }

  /** Size and position of a banner for runtimes that can change its size. */
  protected get bannerStyle(): AdStyle {
    const size = this.expectedBannerSize;
    return { ...size, ...this.bannerPosition(size) };
  }

  /** Centres a banner at the bottom of the screen. */
  protected bannerPosition({ width, height }: Required<BannerSize>): AdStyle {
    const area = safeArea({ x: 0, y: 0, ...screenSize() });
    return { left: area.x + (area.width - width) / 2, top: area.y + area.height - height };
  }

  // ---- Interstitial

  /** Replaces the current interstitial. */
  override showInsert(owner?: object): void {
    const id = this.chooseInterstitialId(this.adData.insert ?? []);
    if (!id || !this.runtime.createInterstitialAd) return;
    console.log('显示插屏:', id);
    // Runtimes allow only one interstitial at a time.
    this.m_insertAd.removeCurrentAd();
    const ad = this.runtime.createInterstitialAd(this.interstitialOptions(id));
    if (ad) this.startInterstitial(ad, owner);
    else this.handleInterstitialError('the runtime returned no ad');
  }

  /** Shows an interstitial until it closes or fails. */
  private startInterstitial(interstitial: InterstitialAd, owner?: object): void {
    const remove = (): void => this.m_insertAd.removeIfCurrent(interstitial);
    interstitial.onClose(remove);
    showAd(interstitial, {
      placement: this.m_insertAd,
      owner,
      initialAction: this.interstitialInitialAction,
      onError: (error) => {
        this.handleInterstitialError(error);
        remove();
      },
    });
  }

  /** Makes the next interstitial use another id. */
  private handleInterstitialError(error: unknown): void {
    console.log(`${this.logLabel} 插屏广告展示失败`, JSON.stringify(error));
    this.m_insertIndex = nextIdIndex(this.m_insertIndex, this.adData.insert);
  }

  protected chooseInterstitialId(ids: readonly string[]): string | undefined {
    return ids[this.m_insertIndex];
  }

  protected interstitialOptions(id: string): AdIdOptions & { style?: AdStyle } {
    return { adUnitId: id };
  }

  // ---- Common

  /** Removes banners and interstitials, which `showNative` shows on some platforms. Subclasses also remove native ads. */
  override hideNative(owner: object): void {
    if (this.m_bannerAd.removeIfOwnedBy(owner)) bannerSpace.release();
    this.m_insertAd.removeIfOwnedBy(owner);
  }

  /** Returns the id under the field name that this version of the runtime expects. */
  protected adId(id: string): AdIdOptions {
    const { platformVersionCode, platformVersion } = this.runtime.getSystemInfoSync?.() ?? {};
    const version = platformVersionCode ?? platformVersion ?? MIN_VERSION_FOR_AD_UNIT_ID;
    return version < MIN_VERSION_FOR_AD_UNIT_ID ? { posId: id } : { adUnitId: id };
  }
}

/** Calls back once. The first reports of some runtimes don't contain the size yet. */
function whenSizeIsKnown(banner: BannerAd, callback: (size: Required<BannerSize>) => void): void {
  const onResize = ({ width, height }: BannerSize = {}): void => {
    if (!width || !height) return;
    banner.offResize(onResize);
    callback({ width, height });
  };
  banner.onResize(onResize);
}

/** Returns the next index, and 0 after the last one. */
function nextIdIndex(index: number, ids: readonly string[] = []): number {
  return (index + 1) % Math.max(1, ids.length);
}

import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { AdId, AdStyle, BannerAd, BannerSize, InterstitialAd } from '../../runtime/AdRuntime.ts';
import type { MiniGameRuntime } from '../../runtime/MiniGameRuntime.ts';
import { screenSize } from '../../screenSize.ts';
import { NO_VIDEO } from '../../texts.ts';
import type { VideoGate } from '../../VideoGate.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import { GatedAdSdk } from '../GatedAdSdk.ts';
import { AdPlacement } from './AdPlacement.ts';
import type { Start } from './present.ts';
import { present } from './present.ts';
import { RewardedVideo } from './RewardedVideo.ts';

/** From this version on, an ad's id goes by another name. */
const AD_UNIT_VERSION = 1051;

export interface BannerOptions extends AdId {
  /** Seconds after which the runtime changes the banner by itself. */
  adIntervals?: number;
  style?: AdStyle;
}

/**
 * The ads of a mini-game runtime: one rewarded video, one banner and one interstitial at a time. What a failure
 * costs is one turn of an id: the next ad takes the next id of its list. Each runtime says what is different.
 */
export abstract class RuntimeAdSdk extends GatedAdSdk {
  protected readonly bannerStart: Start = 'show';
  protected readonly insertStart: Start = 'show';

  private m_bannerIndex = 0;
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
      const id = this.adData.video;
      if (!this.runtime.createRewardedVideoAd) console.log(`${this.label} 没有激励视频广告组件`);
      else if (!id) console.log(`${this.label} 没有激励视频广告id`);
      else {
        console.log('创建激励视频:', id);
        const ad = this.runtime.createRewardedVideoAd(this.adId(id));
        if (!ad) return;
        this.m_rewardedVideoAd = new RewardedVideo(ad, this.label);
        this.loadFirstVideo(this.m_rewardedVideoAd);
      }
    });
  }

  override playVideo(gate: VideoGate, resumeAfter: boolean): void {
    const video = this.m_rewardedVideoAd;
    if (!video?.ready) {
      Tips.showTips(NO_VIDEO);
      gate.answer(VideoOutcome.Failed);
      return;
    }
    SoundMgr.instance.stopMusic();
    SoundMgr.instance.stopAllSound();
    gate.begin(() => video.giveUp());
    const ended = (end: VideoOutcome): void => {
      gate.end();
      if (end === VideoOutcome.Failed) Tips.showTips(NO_VIDEO);
      if (this.musicComesBack(end, resumeAfter)) SoundMgr.instance.resumeMusic();
      gate.answer(end);
    };
    video.show(() => gate.show(), ended);
  }

  protected loadFirstVideo(video: RewardedVideo): void {
    video.load();
  }

  protected musicComesBack(_end: VideoOutcome, resumeAfter: boolean): boolean {
    return resumeAfter;
  }

  // ---- Banner

  override showBanner(owner?: object): void {
    const id = this.adData.banner?.[this.m_bannerIndex];
    const options = id ? this.bannerOptions(id) : null;
    if (!options || !this.runtime.createBannerAd) return;
    this.hideBanner();
    console.log('banner createBannerAd:', JSON.stringify(options));
    const banner = this.runtime.createBannerAd(options);
    this.m_bannerAd.put(banner, owner);
    const place = (size: BannerSize = {}): void => {
      if (!banner || !size.width || !size.height) return;
      banner.offResize(place);
      this.placeBanner(banner, size.width, size.height);
    };
    banner?.onResize(place);
    present(banner, this.m_bannerAd, this.bannerStart, (error) => {
      console.log(`${this.label} banner error:`, JSON.stringify(error));
      this.m_bannerIndex = next(this.m_bannerIndex, this.adData.banner);
    });
  }

  override hideBanner(): void {
    this.m_bannerAd.clear();
  }

  /** Null where it cannot be placed. */
  protected abstract bannerOptions(id: string): BannerOptions | null;

  /** The runtime has told the banner's size. */
  protected placeBanner(_banner: BannerAd, _width: number, _height: number): void {}

  // ---- Interstitial

  override showInsert(owner?: object): void {
    const id = this.chooseInsert(this.adData.insert ?? []);
    if (!id) return;
    this.m_insertAd.clear();
    console.log('显示插屏:', id);
    if (!this.runtime.createInterstitialAd) return;
    const insert = this.runtime.createInterstitialAd(this.insertOptions(id));
    this.m_insertAd.put(insert, owner);
    const close = (): void => {
      if (this.m_insertAd.holds(insert)) this.m_insertAd.clear();
    };
    insert?.onClose(close);
    present(insert, this.m_insertAd, this.insertStart, (error) => {
      console.log(`${this.label} 插屏广告展示失败`, JSON.stringify(error));
      close();
      this.m_insertIndex = next(this.m_insertIndex, this.adData.insert);
    });
  }

  protected chooseInsert(ids: readonly string[]): string | undefined {
    return ids[this.m_insertIndex];
  }

  protected insertOptions(id: string): AdId & { style?: AdStyle } {
    return { adUnitId: id };
  }

  // ---- What they share

  override hideNative(owner: object): void {
    this.m_bannerAd.clearOf(owner);
    this.m_insertAd.clearOf(owner);
  }

  /** An ad's id under the name that the runtime's version knows. */
  protected adId(id: string): AdId {
    const { platformVersion = AD_UNIT_VERSION } = this.runtime.getSystemInfoSync?.() ?? {};
    return platformVersion < AD_UNIT_VERSION ? { posId: id } : { adUnitId: id };
  }

  /** The left edge of something of half the screen's width in its middle. */
  protected get quarterLeft(): number {
    return screenSize().width / 4;
  }
}

/** After the last id comes the first. */
function next(index: number, ids: readonly string[] = []): number {
  return (index + 1) % Math.max(1, ids.length);
}

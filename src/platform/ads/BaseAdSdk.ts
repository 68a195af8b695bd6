import { Tips } from '#core/Tips';
import { gameClock, loader, wallClock } from '#engine';
import { Milestone } from '../Milestone.ts';
import type { OnRequestOutcome } from '../requestOutcome.ts';
import { notifyCaller } from '../requestOutcome.ts';
import { NO_VIDEO_MESSAGE } from '../texts.ts';
import { VideoGate, VideoOutcome } from '../VideoGate.ts';
import type { AdConfigSection } from './AdConfigSection.ts';
import { readAdConfigSection } from './AdConfigSection.ts';
import { NativeAdType } from './NativeAdType.ts';

const AD_CONFIG_FILE = 'res/ad.bin';

/** The ads of a platform. Each platform has a subclass; methods that it doesn't override do nothing. */
export abstract class BaseAdSdk {
  /** Whether intrusive ads are blocked in the player's region. Applies to all platforms until the game closes. */
  static m_regionShield = false;

  /** This platform's section of the ad configuration. Empty until the file has loaded. */
  adData: AdConfigSection = {};
  /** Null after a failure, so that the next `whenConfigured` loads the file again. */
  private configLoaded: Milestone | null = this.loadConfig();

  constructor(
    private readonly configSectionKey: string,
    /** Name of the platform in the log. */
    protected readonly logLabel = configSectionKey,
  ) {}

  /**
   * Calls `run` when the configuration has loaded, or immediately if it already has. After a failure, loads it again.
   */
  whenConfigured(run: () => void): void {
    this.configLoaded ??= this.loadConfig();
    this.configLoaded.whenReached(run);
  }

  /** Starts to load the file. Returns a milestone that is reached at the end, even after a failure. */
  private loadConfig(): Milestone {
    const configLoaded = new Milestone();
    loader.load([{ url: AD_CONFIG_FILE, type: 'bytes' }], {
      done: () => {
        this.readConfig();
        configLoaded.reach();
      },
    });
    return configLoaded;
  }

  private readConfig(): void {
    const file = loader.get<Uint8Array>(AD_CONFIG_FILE);
    if (file) this.adData = readAdConfigSection(file, this.configSectionKey);
    else this.configLoaded = null;
    console.log(`${this.logLabel}广告参数：${JSON.stringify(this.adData)}`);
    this.dataLoadComplete();
  }

  /** The id that the platform has given to the game. */
  get AppId(): string {
    return this.adData.appId ?? '';
  }
  /** URL of the content server for resource packs. */
  get cdnUrl(): string {
    return this.adData.cdn ?? '';
  }
  /** The holder of the copyright, for the start window. */
  get author(): string {
    return this.adData.author ?? '';
  }
  /** Registration number of the game, for the start window. */
  get authorId(): string {
    return this.adData.authorId ?? '';
  }
  /** Age rating of the game, such as '8+'. */
  get age(): string {
    return this.adData.age ?? '';
  }
  get company(): string {
    return this.adData.company ?? '';
  }
  /** Names of the app packages whose ad-type codes are requested. */
  get PgName(): readonly string[] | undefined {
    return this.adData.packages;
  }
  /** The distribution channels of the app packages, in the same order. */
  get Changle(): readonly string[] | undefined {
    return this.adData.channels;
  }
  get regionBlockList(): readonly string[] | undefined {
    return this.adData.regions;
  }

  /** Whether the start date of the buttons to more games has passed. */
  isDatePassed(): boolean {
    const { showMore } = this.adData;
    return !showMore || Date.parse(showMore) < wallClock.now();
  }

  /** Whether the video box may be shown in the player's region. */
  get isShowBox(): boolean {
    if (BaseAdSdk.m_regionShield) console.log('地区');
    return !BaseAdSdk.m_regionShield;
  }

  /** Whether region and start date allow intrusive ads. */
  get isShieldOff(): boolean {
    if (!this.isShowBox) return false;
    // False if the date is missing or invalid.
    const isTooEarly = Date.parse(this.adData.showTime ?? '') > wallClock.now();
    if (isTooEarly) console.log('pb 时间未到');
    return !isTooEarly;
  }

  /** Prepares the rewarded video. Called once, at the end of the start. */
  createRewardVideo(): void {}

  /**
   * Shows a rewarded video and calls back once: 0 if it was watched to the end, 1 if it was closed early, other codes
   * if no video was shown. The game is paused until then. The callback may run before this method returns.
   */
  showRewardVideo(
    caller?: object | null,
    callback?: OnRequestOutcome | null,
    /** Whether the music continues afterwards. */
    resumesMusic = false,
  ): void {
    console.log('显示激励视频:', this.adData.video);
    const onOutcome = (outcome: VideoOutcome): void => notifyCaller(caller, callback, outcome);
    const isAccepted = VideoGate.playVideo((gate) => this.playVideo(gate, resumesMusic), onOutcome);
    if (isAccepted) return;
    // Another video is still running.
    Tips.showTips(NO_VIDEO_MESSAGE);
    onOutcome(VideoOutcome.Failed);
  }

  /** Shows a video on this platform. Tells `gate`, which pauses the game meanwhile, when the video starts and ends. */
  abstract playVideo(gate: VideoGate, resumesMusic: boolean): void;

  /** Shows a full-screen ad at the start. */
  showSplash(): void {}
  showBanner(): void {}
  hideBanner(): void {}
  /** Shows a banner now and a new one after each configured interval. */
  showLoopBanner(): void {}
  /** Shows an interstitial. */
  showInsert(): void {}
  /** Shows a small ad that looks like the icon of an app. */
  showIcon(): void {}
  /** If there is an owner, `hideNative` can remove the ad again. */
  showNative(_kind: NativeAdType, _owner?: object): void {}
  /** Removes the ads that `showNative` has shown for this owner, if the platform can do that. Newer ads stay. */
  hideNative(_owner: object): void {}
  /** Shows native ads at regular intervals until `stopLoopNative`. */
  showLoopNative(): void {}

  stopLoopNative(): void {
    gameClock.clear(this, this.showNative);
  }

  /** Starts the interval that `stopLoopNative` ends. It pauses with the game. */
  protected startNativeAdLoop(intervalMs: number): void {
    gameClock.loop(intervalMs, this, this.showNative, [NativeAdType.Other]);
  }

  /** Called when the configuration has loaded. */
  protected dataLoadComplete(): void {}
}

import { Tips } from '#core/Tips';
import { gameClock, loader, wallClock } from '#engine';
import { Milestone } from '../Milestone.ts';
import type { OnOutcome } from '../outcome.ts';
import { notify } from '../outcome.ts';
import { NO_VIDEO } from '../texts.ts';
import { VideoGate, VideoOutcome } from '../VideoGate.ts';
import type { AdSection } from './AdSection.ts';
import { readAdSection } from './AdSection.ts';
import { NativeAdType } from './NativeAdType.ts';

const CONFIG_FILE = 'res/ad.bin';

/**
 * What every screen asks for ads, whatever the place where the package runs. Each place has an implementation;
 * an operation that it lacks does nothing.
 */
export abstract class BaseAdSdk {
  /** Whether the region of the device shuts the insistent ads off. One answer holds for the whole run. */
  static m_regionShield = false;

  /** This place's section of the ad configuration, empty until it has come. */
  adData: AdSection = {};
  /** Null once the file was lost. */
  private configured: Milestone | null = null;

  constructor(
    private readonly sectionKey: string,
    /** The name of this place in the log. */
    protected readonly label = sectionKey,
  ) {
    this.configure();
  }

  /** Runs once the configuration has come, at once if it is there. One that was lost is asked for anew. */
  whenConfigured(run: () => void): void {
    (this.configured ?? this.configure()).after(run);
  }

  private configure(): Milestone {
    const configured = new Milestone();
    this.configured = configured;
    // The loader answers after this call, so that a subclass has set its fields by then.
    const done = (): void => {
      const file = loader.get<Uint8Array>(CONFIG_FILE);
      if (file) this.adData = readAdSection(file, this.sectionKey);
      else this.configured = null;
      console.log(`${this.label}广告参数：${JSON.stringify(this.adData)}`);
      this.dataLoadComplete();
      configured.reach();
    };
    loader.load([{ url: CONFIG_FILE, type: 'bytes' }], { done });
    return configured;
  }

  get AppId(): string {
    return this.adData.appId ?? '';
  }
  get cdnUrl(): string {
    return this.adData.cdn ?? '';
  }
  get author(): string {
    return this.adData.author ?? '';
  }
  get authorId(): string {
    return this.adData.authorId ?? '';
  }
  get age(): string {
    return this.adData.age ?? '';
  }
  get company(): string {
    return this.adData.company ?? '';
  }
  get PgName(): readonly string[] | undefined {
    return this.adData.packages;
  }
  get Changle(): readonly string[] | undefined {
    return this.adData.channels;
  }
  get regionBlockList(): readonly string[] | undefined {
    return this.adData.regions;
  }

  /** Whether the start date of the buttons to more games lies behind us. */
  isDatePassed(): boolean {
    const { showMore } = this.adData;
    return !showMore || Date.parse(showMore) < wallClock.now();
  }

  /** Whether the region lets the video box show. */
  get isShowBox(): boolean {
    if (BaseAdSdk.m_regionShield) console.log('地区');
    return !BaseAdSdk.m_regionShield;
  }

  /** Whether region and start date let the insistent ads show. */
  get isShieldOff(): boolean {
    if (!this.isShowBox) return false;
    // A missing or broken date holds nothing back.
    const early = Date.parse(this.adData.showTime ?? '') > wallClock.now();
    if (early) console.log('pb 时间未到');
    return !early;
  }

  /** Prepares the rewarded video; asked once, at the end of the start-up. */
  createRewardVideo(): void {}

  /**
   * Shows a rewarded video and calls back once: 0 when it was watched to the end, 1 when it was closed early, anything
   * else when there was none. This can happen before the call returns. Until then the game stands still.
   */
  showRewardVideo(
    caller?: object | null,
    callback?: OnOutcome | null,
    /** Whether the music comes back afterwards. */
    resumeAfter = false,
  ): void {
    console.log('显示激励视频:', this.adData.video);
    const answered = (end: VideoOutcome): void => notify(caller, callback, end);
    if (VideoGate.pass((gate) => this.playVideo(gate, resumeAfter), answered)) return;
    Tips.showTips(NO_VIDEO);
    answered(VideoOutcome.Failed);
  }

  /** Shows a video as this place does it, and tells the gate how it goes. */
  abstract playVideo(gate: VideoGate, resumeAfter: boolean): void;

  showSplash(): void {}
  showBanner(): void {}
  hideBanner(): void {}
  /** A banner now, and another one at every turn of the configured time. */
  showLoopBanner(): void {}
  showInsert(): void {}
  showIcon(): void {}
  /** Whoever names an owner can take the ad away again. */
  showNative(_kind: NativeAdType, _owner?: object): void {}
  /** Takes away what `showNative` has brought for an owner, where the place can, and nothing that came after it. */
  hideNative(_owner: object): void {}
  /** A native ad again and again, until `stopLoopNative`. */
  showLoopNative(): void {}

  stopLoopNative(): void {
    gameClock.clear(this, this.showNative);
  }

  /** Starts the loop that `stopLoopNative` ends. It rests while the game is paused. */
  protected loopNativeEvery(ms: number): void {
    gameClock.loop(ms, this, this.showNative, [NativeAdType.Other]);
  }

  /** The configuration has come. */
  protected dataLoadComplete(): void {}
}

/*
 * Simulates the ads of a mini-game runtime without any real loading. One video object serves all
 * requests for videos, and its events come when the test calls `finishLoading`, `fail` or `close`.
 * Each other request creates a new ad, which is kept in `ads` for the test to inspect. Whether
 * such an ad fails is decided at its creation, so its id must be in `failingIds` before that.
 */
import type {
  AdIdOptions,
  AdStyle,
  BannerAd,
  BannerSize,
  CustomAd,
  InterstitialAd,
  VideoAd,
} from '../runtime/AdRuntime.ts';
import type { MiniGameRuntime, SystemInfo } from '../runtime/MiniGameRuntime.ts';

type Listener<Value> = (value: Value) => void;
/**
 * Undefined stands for a runtime that closes a video without any report.
 */
type VideoCloseReport = { isEnded?: boolean } | undefined;

/** A video that the test controls. It can only finish loading after `load()`. */
export class FakeVideo implements VideoAd {
  loadCount = 0;
  /**
   * Allows one loaded event per load: two calls of `load()` before `finishLoading()` count as 2,
   * but are reported once.
   */
  private isLoading = false;
  private readonly loadListeners: (() => void)[] = [];
  private errorListeners: Listener<unknown>[] = [];
  private closeListeners: Listener<VideoCloseReport>[] = [];

  load(): void {
    this.loadCount++;
    this.isLoading = true;
  }
  show(): void {}
  onLoad(listener: () => void): void {
    this.loadListeners.push(listener);
  }
  onError(listener: Listener<unknown>): void {
    this.errorListeners.push(listener);
  }
  /**
   * Without an argument, this removes all error listeners.
   */
  offError(listener?: Listener<unknown>): void {
    this.errorListeners = listener ? this.errorListeners.filter((other) => other !== listener) : [];
  }
  onClose(listener: Listener<VideoCloseReport>): void {
    this.closeListeners.push(listener);
  }
  offClose(listener: Listener<VideoCloseReport>): void {
    this.closeListeners = this.closeListeners.filter((other) => other !== listener);
  }

  finishLoading(): void {
    if (!this.isLoading) return;
    // Reset before the listeners run, so that a listener can call `load()` again and the new
    // request stays pending.
    this.isLoading = false;
    for (const listener of [...this.loadListeners]) listener();
  }
  fail(): void {
    // The copy keeps listeners that are added during the loop from being called for this event.
    for (const listener of [...this.errorListeners]) listener({ code: 1 });
  }
  close(result: VideoCloseReport): void {
    for (const listener of [...this.closeListeners]) listener(result);
  }
}

/** Records its options and whether it was removed. */
class FakeAd implements BannerAd, CustomAd, InterstitialAd {
  readonly style: AdStyle;
  isDestroyed = false;
  private resizeListener: Listener<BannerSize | undefined> | null = null;

  constructor(
    readonly kind: string,
    readonly options: AdIdOptions & { style?: AdStyle },
    private readonly isBroken: boolean,
  ) {
    // A copy, so changes to the ad's style don't alter the recorded options.
    this.style = { ...options.style };
  }
  load(): void {}
  onLoad(listener: () => void): void {
    listener();
  }
  /** A broken ad reports its error to the listener and through the promise. */
  onError(listener: Listener<unknown>): void {
    // Deferred, so the caller can finish its setup before the error arrives.
    if (this.isBroken) queueMicrotask(() => listener('broken'));
  }
  show(): Promise<void> {
    return this.isBroken ? Promise.reject('broken') : Promise.resolve();
  }
  destroy(): void {
    this.isDestroyed = true;
  }
  onClose(): void {}
  onResize(listener: Listener<BannerSize | undefined>): void {
    this.resizeListener = listener;
  }
  offResize(): void {
    this.resizeListener = null;
  }
  resize(size?: BannerSize): void {
    this.resizeListener?.(size);
  }
  /**
   * Some requests name their id `adUnitId`, others `posId`.
   */
  get id(): string | undefined {
    return this.options.adUnitId ?? this.options.posId;
  }
}

/** Simulates a mini-game runtime whose ads the test controls. */
export class FakeRuntime implements MiniGameRuntime {
  readonly video = new FakeVideo();
  videoOptions: AdIdOptions = {};
  /** Banners, interstitials and native ads, in the order in which they were created. */
  readonly ads: FakeAd[] = [];
  /** Ids of ads that fail. */
  readonly failingIds = new Set<string>();

  constructor(private readonly systemInfo: SystemInfo = {}) {}

  getSystemInfoSync(): SystemInfo {
    // The test's values come last and so override the default version.
    return { platformVersion: 1100, ...this.systemInfo };
  }
  createRewardedVideoAd(options: AdIdOptions): VideoAd {
    this.videoOptions = options;
    // vivo's runtime loads the first video by itself.
    if (globalThis.navigator?.userAgent === 'vivo') this.video.load();
    return this.video;
  }
  createBannerAd(options: AdIdOptions): FakeAd {
    return this.createAd('banner', options);
  }
  createInterstitialAd(options: AdIdOptions): FakeAd {
    return this.createAd('interstitial', options);
  }
  createCustomAd(options: AdIdOptions): FakeAd {
    return this.createAd('native', options);
  }

  private createAd(kind: string, options: AdIdOptions): FakeAd {
    // Looks up the id in the same order as `FakeAd.id`. Later changes to `failingIds` don't affect
    // this ad.
    const ad = new FakeAd(kind, options, this.failingIds.has(options.adUnitId ?? options.posId ?? ''));
    this.ads.push(ad);
    return ad;
  }
}

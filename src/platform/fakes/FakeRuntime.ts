import type {
  AdId,
  AdStyle,
  BannerAd,
  BannerSize,
  CustomAd,
  InterstitialAd,
  VideoAd,
} from '../runtime/AdRuntime.ts';
import type { MiniGameRuntime, SystemInfo } from '../runtime/MiniGameRuntime.ts';

type Listener<Value> = (value: Value) => void;
type VideoResult = { isEnded?: boolean } | undefined;

/** Plays a video when the test says so. Only one that was asked for can load. */
export class FakeVideo implements VideoAd {
  loadCount = 0;
  private loading = false;
  private readonly loaded: (() => void)[] = [];
  private errors: Listener<unknown>[] = [];
  private closes: Listener<VideoResult>[] = [];

  load(): void {
    this.loadCount++;
    this.loading = true;
  }
  show(): void {}
  onLoad(listener: () => void): void {
    this.loaded.push(listener);
  }
  onError(listener: Listener<unknown>): void {
    this.errors.push(listener);
  }
  offError(listener?: Listener<unknown>): void {
    this.errors = listener ? this.errors.filter((other) => other !== listener) : [];
  }
  onClose(listener: Listener<VideoResult>): void {
    this.closes.push(listener);
  }
  offClose(listener: Listener<VideoResult>): void {
    this.closes = this.closes.filter((other) => other !== listener);
  }

  finishLoading(): void {
    if (!this.loading) return;
    this.loading = false;
    for (const listener of [...this.loaded]) listener();
  }
  fail(): void {
    for (const listener of [...this.errors]) listener({ code: 1 });
  }
  close(result: VideoResult): void {
    for (const listener of [...this.closes]) listener(result);
  }
}

/** An ad of which only the options matter, and whether it shows. */
class FakeAd implements BannerAd, CustomAd, InterstitialAd {
  readonly style: AdStyle;
  destroyed = false;
  private resized: Listener<BannerSize | undefined> | null = null;

  constructor(
    readonly kind: string,
    readonly options: AdId & { style?: AdStyle },
    private readonly broken: boolean,
  ) {
    this.style = { ...options.style };
  }
  load(): void {}
  onLoad(listener: () => void): void {
    listener();
  }
  /** A broken ad tells it in both ways. */
  onError(listener: Listener<unknown>): void {
    if (this.broken) queueMicrotask(() => listener('broken'));
  }
  show(): Promise<void> {
    return this.broken ? Promise.reject('broken') : Promise.resolve();
  }
  destroy(): void {
    this.destroyed = true;
  }
  onClose(): void {}
  onResize(listener: Listener<BannerSize | undefined>): void {
    this.resized = listener;
  }
  offResize(): void {
    this.resized = null;
  }
  resize(size?: BannerSize): void {
    this.resized?.(size);
  }
  get id(): string | undefined {
    return this.options.adUnitId ?? this.options.posId;
  }
}

/** A mini-game runtime whose ads do what the test says. */
export class FakeRuntime implements MiniGameRuntime {
  readonly video = new FakeVideo();
  videoOptions: AdId = {};
  /** Banners, interstitials and native ads, in the order in which they were asked for. */
  readonly ads: FakeAd[] = [];
  /** Ids whose ads fail. */
  readonly broken = new Set<string>();

  constructor(private readonly info: SystemInfo = {}) {}

  getSystemInfoSync(): SystemInfo {
    return { platformVersion: 1100, safeArea: { height: 720 }, ...this.info };
  }
  createRewardedVideoAd(options: AdId): VideoAd {
    this.videoOptions = options;
    // vivo's runtime loads the first one by itself.
    if (globalThis.navigator?.userAgent === 'vivo') this.video.load();
    return this.video;
  }
  createBannerAd(options: AdId): FakeAd {
    return this.add('banner', options);
  }
  createInterstitialAd(options: AdId): FakeAd {
    return this.add('insert', options);
  }
  createCustomAd(options: AdId): FakeAd {
    return this.add('native', options);
  }

  private add(kind: string, options: AdId): FakeAd {
    const ad = new FakeAd(kind, options, this.broken.has(options.adUnitId ?? options.posId ?? ''));
    this.ads.push(ad);
    return ad;
  }
}

import { interfaceClock } from '#engine';
import { attempt } from '../../guarded.ts';
import type { VideoAd } from '../../runtime/AdRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';
import type { VideoPlaybackCallbacks } from './VideoPlayback.ts';
import { replaceErrorListener, VideoPlayback } from './VideoPlayback.ts';

const LOAD_RETRY_DELAY_MS = 10_000;
/** Some runtimes never report the result of loading. We try again after this time. */
const LOAD_TIMEOUT_MS = 30_000;

/** The rewarded video of a runtime. It is loaded in advance, and again after each time it was shown. */
export class RewardedVideo {
  private isLoaded = false;
  private currentPlayback: VideoPlayback | null = null;

  constructor(
    private readonly ad: VideoAd,
    private readonly label: string,
  ) {
    ad.onLoad(() => {
      console.log(`${label} 激励视频 广告加载成功`);
      this.isLoaded = true;
      this.cancelScheduledLoad();
    });
    ad.onError(this.onLoadError);
    // Some runtimes load the first video by themselves.
    this.startLoadTimeout();
  }

  get isReady(): boolean {
    return this.isLoaded && this.currentPlayback === null;
  }

  load(): void {
    replaceErrorListener(this.ad, this.onLoadError);
    this.startLoadTimeout();
    attempt(() => this.ad.load(), this.onLoadError);
  }

  /** Shows the video. Starts to load the next one before it reports the end. */
  show({ onVisible, onEnded }: VideoPlaybackCallbacks): void {
    // A video must not be loaded again while it is playing.
    this.cancelScheduledLoad();
    this.currentPlayback = new VideoPlayback(this.ad, this.label, {
      onVisible,
      onEnded: (outcome) => {
        this.currentPlayback = null;
        this.load();
        onEnded(outcome);
      },
    });
    this.currentPlayback.start();
  }

  /** Ends the showing without a reward. For runtimes that don't report the end. */
  endEarly(): void {
    this.currentPlayback?.end(VideoOutcome.ClosedEarly);
  }

  private startLoadTimeout(): void {
    interfaceClock.once(LOAD_TIMEOUT_MS, this, this.load);
  }

  private cancelScheduledLoad(): void {
    interfaceClock.clear(this, this.load);
  }

  /** Runtimes report errors to the listener, through the promise, or both. */
  private readonly onLoadError = (error: unknown): void => {
    if (this.currentPlayback) return;
    console.log(`${this.label} 激励视频 广告加载失败${JSON.stringify(error)}`);
    this.isLoaded = false;
    interfaceClock.once(LOAD_RETRY_DELAY_MS, this, this.load);
  };
}

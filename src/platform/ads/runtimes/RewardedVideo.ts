import { interfaceClock } from '#engine';
import { attempt } from '../../guarded.ts';
import type { VideoAd } from '../../runtime/AdRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';

const RETRY_DELAY_MS = 10_000;
/** Some runtimes never report the result of loading. We try again after this time. */
const LOAD_TIMEOUT_MS = 30_000;

/** What runtimes report when a video closes. */
interface VideoResult {
  readonly isEnded?: boolean;
}

/** The time from a call of `show` until the video has closed or failed. */
interface Showing {
  readonly onClose: (result?: VideoResult) => void;
  readonly onError: (error: unknown) => void;
  /** Passes the outcome on to the caller of `show`. */
  readonly onEnded: (outcome: VideoOutcome) => void;
}

/** The rewarded video of a runtime. It is loaded in advance, and again after each time it was shown. */
export class RewardedVideo {
  private isLoaded = false;
  private currentShowing: Showing | null = null;

  constructor(
    private readonly ad: VideoAd,
    private readonly label: string,
  ) {
    ad.onLoad(() => {
      console.log(`${label} 激励视频 广告加载成功`);
      this.isLoaded = true;
      interfaceClock.clear(this, this.load);
    });
    ad.onError(this.onLoadError);
    // Some runtimes load the first video by themselves.
    this.startLoadTimeout();
  }

  get isReady(): boolean {
    return this.isLoaded && this.currentShowing === null;
  }

  load(): void {
    this.ad.offError();
    this.ad.onError(this.onLoadError);
    this.startLoadTimeout();
    attempt(() => this.ad.load(), this.onLoadError);
  }

  /**
   * Shows the video. Calls `onVisible` when it appears, if the runtime reports that. Calls `onEnded` once, after it has
   * started to load the next video.
   */
  show(onVisible: () => void, onEnded: (outcome: VideoOutcome) => void): void {
    const showing = this.createShowing(onEnded);
    this.currentShowing = showing;
    this.listenDuring(showing);
    console.log('ShowVideo show');
    const appearance = this.ad.show();
    // Some runtimes return no promise, so they don't report when the video appears.
    if (!appearance) return;
    const onAppeared = (): void => {
      const isStillShown = this.currentShowing === showing;
      if (isStillShown) onVisible();
    };
    attempt(() => appearance, showing.onError, onAppeared);
  }

  /** Returns the listeners for one showing. It ends when one of them is called. */
  private createShowing(onEnded: (outcome: VideoOutcome) => void): Showing {
    const showing: Showing = {
      onClose: (result) => {
        const isWatched = result?.isEnded === true;
        console.log(`${this.label} ${isWatched ? '视频播放正常结束！！' : '视频播放中途退出！！'}`);
        this.end(showing, isWatched ? VideoOutcome.Watched : VideoOutcome.ClosedEarly);
      },
      onError: (error) => {
        console.log(`激励视频 广告显示失败${JSON.stringify(error)}`);
        this.end(showing, VideoOutcome.Failed);
      },
      onEnded,
    };
    return showing;
  }

  private listenDuring({ onClose, onError }: Showing): void {
    // A retry of `load` would remove the new listeners.
    interfaceClock.clear(this, this.load);
    this.ad.offError();
    this.ad.onError(onError);
    this.ad.onClose(onClose);
  }

  /** Ends a showing and loads the next video. Late reports about an earlier showing are ignored. */
  private end(showing: Showing, outcome: VideoOutcome): void {
    if (showing !== this.currentShowing) return;
    this.currentShowing = null;
    this.ad.offClose(showing.onClose);
    this.load();
    showing.onEnded(outcome);
  }

  /** Ends the showing if the player is back in the game and the runtime has not reported the end. */
  giveUp(): void {
    if (this.currentShowing) this.end(this.currentShowing, VideoOutcome.ClosedEarly);
  }

  private startLoadTimeout(): void {
    interfaceClock.once(LOAD_TIMEOUT_MS, this, this.load);
  }

  /** Runtimes report errors to the listener, through the promise, or both. */
  private readonly onLoadError = (error: unknown): void => {
    if (this.currentShowing) return;
    console.log(`${this.label} 激励视频 广告加载失败${JSON.stringify(error)}`);
    this.isLoaded = false;
    interfaceClock.once(RETRY_DELAY_MS, this, this.load);
  };
}

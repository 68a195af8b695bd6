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

/** The rewarded video of a runtime. It is loaded in advance, and again after each time it was shown. */
export class RewardedVideo {
  private isLoaded = false;
  /** Ends the current showing, or null. Late reports about an earlier showing are ignored. */
  private endShow: ((outcome: VideoOutcome) => void) | null = null;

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
    return this.isLoaded && this.endShow === null;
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
    const finish = (outcome: VideoOutcome): void => {
      // While this showing lasts, `endShow` is this function.
      const isLateReport = this.endShow !== finish;
      if (isLateReport) return;
      this.endShow = null;
      this.ad.offClose(onClose);
      this.load();
      onEnded(outcome);
    };
    const onClose = (result?: VideoResult): void => {
      const isWatched = result?.isEnded === true;
      console.log(`${this.label} ${isWatched ? '视频播放正常结束！！' : '视频播放中途退出！！'}`);
      finish(isWatched ? VideoOutcome.Watched : VideoOutcome.ClosedEarly);
    };
    const onError = (error: unknown): void => {
      console.log(`激励视频 广告显示失败${JSON.stringify(error)}`);
      finish(VideoOutcome.Failed);
    };

    this.endShow = finish;
    this.listenDuringShow(onError, onClose);
    console.log('ShowVideo show');
    const showing = this.ad.show();
    const onShown = (): void => {
      // Some runtimes return nothing. The video may then appear later.
      if (showing && this.endShow === finish) onVisible();
    };
    attempt(() => showing, onError, onShown);
  }

  private listenDuringShow(onError: (error: unknown) => void, onClose: (result?: VideoResult) => void): void {
    // A retry would remove the new listeners.
    interfaceClock.clear(this, this.load);
    this.ad.offError();
    this.ad.onError(onError);
    this.ad.onClose(onClose);
  }

  /** Ends the showing if the player is back in the game and the runtime has not reported the end. */
  giveUp(): void {
    this.endShow?.(VideoOutcome.ClosedEarly);
  }

  private startLoadTimeout(): void {
    interfaceClock.once(LOAD_TIMEOUT_MS, this, this.load);
  }

  /** Runtimes report errors to the listener, through the promise, or both. */
  private readonly onLoadError = (error: unknown): void => {
    if (this.endShow) return;
    console.log(`${this.label} 激励视频 广告加载失败${JSON.stringify(error)}`);
    this.isLoaded = false;
    interfaceClock.once(RETRY_DELAY_MS, this, this.load);
  };
}

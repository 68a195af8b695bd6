import type { VideoAd } from '../../runtime/AdRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';

export interface VideoPlaybackCallbacks {
  /** Called when the video appears, if the runtime reports that. */
  readonly onVisible: () => void;
  /** Called once, when the video has closed or failed. */
  readonly onEnded: (outcome: VideoOutcome) => void;
}

/** What runtimes report when a video closes. */
interface VideoResult {
  readonly isEnded?: boolean;
}

/** Makes this the only listener for errors. Loading and showing a video need different ones. */
export function replaceErrorListener(ad: VideoAd, listener: (error: unknown) => void): void {
  ad.offError();
  ad.onError(listener);
}

/** One showing of a rewarded video. After its end, late reports of the runtime are ignored. */
export class VideoPlayback {
  private hasEnded = false;

  constructor(
    private readonly ad: VideoAd,
    private readonly label: string,
    private readonly callbacks: VideoPlaybackCallbacks,
  ) {}

  start(): void {
    replaceErrorListener(this.ad, this.onError);
    this.ad.onClose(this.onClose);
    console.log('ShowVideo show');
    // Most runtimes return a promise that is fulfilled when the video appears.
    const appearance = this.ad.show();
    if (appearance) Promise.resolve(appearance).then(this.onAppeared, this.onError);
  }

  end(outcome: VideoOutcome): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.ad.offClose(this.onClose);
    this.callbacks.onEnded(outcome);
  }

  private readonly onAppeared = (): void => {
    if (!this.hasEnded) this.callbacks.onVisible();
  };

  private readonly onClose = (result?: VideoResult): void => {
    const isWatched = result?.isEnded === true;
    console.log(`${this.label} ${isWatched ? '视频播放正常结束！！' : '视频播放中途退出！！'}`);
    this.end(isWatched ? VideoOutcome.Watched : VideoOutcome.ClosedEarly);
  };

  private readonly onError = (error: unknown): void => {
    console.log(`激励视频 广告显示失败${JSON.stringify(error)}`);
    this.end(VideoOutcome.Failed);
  };
}

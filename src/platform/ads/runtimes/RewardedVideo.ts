import { interfaceClock } from '#engine';
import { attempt } from '../../guarded.ts';
import type { VideoAd } from '../../runtime/AdRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';

const RETRY_DELAY_MS = 10_000;
/** Some runtimes lose an answer: who has heard nothing for so long asks again. */
const LOAD_TIMEOUT_MS = 30_000;

/** The one rewarded video of a runtime: loaded ahead, shown on demand, then loaded again. */
export class RewardedVideo {
  private isLoaded = false;
  /** Ends the show that is on. Nothing late from an earlier one counts. */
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
    // Some runtimes load the first one by themselves.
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

  /** Tells when it can be seen, if the runtime does, and once how it ended; by then the next one is on its way. */
  show(onVisible: () => void, onEnded: (outcome: VideoOutcome) => void): void {
    const { ad, label } = this;
    const end = (outcome: VideoOutcome): void => {
      if (this.endShow !== end) return;
      this.endShow = null;
      ad.offClose(onClose);
      this.load();
      onEnded(outcome);
    };
    const onClose = (result?: { isEnded?: boolean }): void => {
      const isWatched = result?.isEnded === true;
      console.log(`${label} ${isWatched ? '视频播放正常结束！！' : '视频播放中途退出！！'}`);
      end(isWatched ? VideoOutcome.Watched : VideoOutcome.ClosedEarly);
    };
    const onError = (error: unknown): void => {
      console.log(`激励视频 广告显示失败${JSON.stringify(error)}`);
      end(VideoOutcome.Failed);
    };

    this.endShow = end;
    // A late retry would take the listeners of the show away.
    interfaceClock.clear(this, this.load);
    ad.offError();
    ad.onError(onError);
    ad.onClose(onClose);
    console.log('ShowVideo show');
    const showing = ad.show();
    attempt(
      () => showing,
      onError,
      () => {
        // Some runtimes return nothing, at once.
        if (showing && this.endShow === end) onVisible();
      },
    );
  }

  /** The player is back, and the runtime has not told how it ended. */
  giveUp(): void {
    this.endShow?.(VideoOutcome.ClosedEarly);
  }

  private startLoadTimeout(): void {
    interfaceClock.once(LOAD_TIMEOUT_MS, this, this.load);
  }

  /** Told by a listener, by a promise, or by both. */
  private readonly onLoadError = (error: unknown): void => {
    if (this.endShow) return;
    console.log(`${this.label} 激励视频 广告加载失败${JSON.stringify(error)}`);
    this.isLoaded = false;
    interfaceClock.once(RETRY_DELAY_MS, this, this.load);
  };
}

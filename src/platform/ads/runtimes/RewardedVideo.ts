import { interfaceClock } from '#engine';
import { attempt } from '../../guarded.ts';
import type { VideoAd } from '../../runtime/AdRuntime.ts';
import { VideoOutcome } from '../../VideoGate.ts';

const RETRY_MS = 10_000;
/** Some runtimes lose an answer: who has heard nothing for so long asks again. */
const LONGEST_LOAD_MS = 30_000;

/** The one rewarded video of a runtime: loaded ahead, shown on demand, then loaded again. */
export class RewardedVideo {
  private loaded = false;
  /** Ends the show that is on. Nothing late from an earlier one counts. */
  private showing: ((how: VideoOutcome) => void) | null = null;

  constructor(
    private readonly ad: VideoAd,
    private readonly label: string,
  ) {
    ad.onLoad(() => {
      console.log(`${label} 激励视频 广告加载成功`);
      this.loaded = true;
      interfaceClock.clear(this, this.load);
    });
    ad.onError(this.onLoadError);
    // Some runtimes load the first one by themselves.
    this.awaitAnswer();
  }

  get ready(): boolean {
    return this.loaded && this.showing === null;
  }

  load(): void {
    this.ad.offError();
    this.ad.onError(this.onLoadError);
    this.awaitAnswer();
    attempt(() => this.ad.load(), this.onLoadError);
  }

  /** Tells when it can be seen, if the runtime does, and once how it ended; by then the next one is on its way. */
  show(shown: () => void, ended: (end: VideoOutcome) => void): void {
    const { ad, label } = this;
    const end = (how: VideoOutcome): void => {
      if (this.showing !== end) return;
      this.showing = null;
      ad.offClose(onClose);
      this.load();
      ended(how);
    };
    const onClose = (result?: { isEnded?: boolean }): void => {
      const watched = result?.isEnded === true;
      console.log(`${label} ${watched ? '视频播放正常结束！！' : '视频播放中途退出！！'}`);
      end(watched ? VideoOutcome.Watched : VideoOutcome.ClosedEarly);
    };
    const onError = (error: unknown): void => {
      console.log(`激励视频 广告显示失败${JSON.stringify(error)}`);
      end(VideoOutcome.Failed);
    };

    this.showing = end;
    // A late retry would take the listeners of the show away.
    interfaceClock.clear(this, this.load);
    ad.offError();
    ad.onError(onError);
    ad.onClose(onClose);
    console.log('ShowVideo show');
    const start = ad.show();
    attempt(
      () => start,
      onError,
      () => {
        // Some runtimes return nothing, at once.
        if (start && this.showing === end) shown();
      },
    );
  }

  /** The player is back, and the runtime has not told how it ended. */
  giveUp(): void {
    this.showing?.(VideoOutcome.ClosedEarly);
  }

  private awaitAnswer(): void {
    interfaceClock.once(LONGEST_LOAD_MS, this, this.load);
  }

  /** Told by a listener, by a promise, or by both. */
  private readonly onLoadError = (error: unknown): void => {
    if (this.showing) return;
    console.log(`${this.label} 激励视频 广告加载失败${JSON.stringify(error)}`);
    this.loaded = false;
    interfaceClock.once(RETRY_MS, this, this.load);
  };
}

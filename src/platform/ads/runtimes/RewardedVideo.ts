import { interfaceClock } from '#engine';
import type { VideoAd } from '../../runtime/AdRuntime.ts';
import { attempt } from './present.ts';

const RETRY_MS = 10_000;

export enum VideoEnd {
  Watched = 0,
  ClosedEarly = 1,
  Failed = 2,
}

/** The one rewarded video of a runtime: loaded ahead, shown on demand, then loaded again. */
export class RewardedVideo {
  private loaded = false;
  /** Stands for the show that is on, so that nothing late from an earlier one counts. */
  private showing: object | null = null;

  constructor(
    private readonly ad: VideoAd,
    private readonly label: string,
  ) {
    ad.onLoad(() => {
      console.log(`${label} 激励视频 广告加载成功`);
      this.loaded = true;
      // A late retry would take the listeners of a show away.
      interfaceClock.clear(this, this.load);
    });
    ad.onError(this.onLoadError);
  }

  get ready(): boolean {
    return this.loaded && this.showing === null;
  }

  load(): void {
    this.ad.offError();
    this.ad.onError(this.onLoadError);
    // The listeners tell how it went.
    attempt(() => this.ad.load(), ignore);
  }

  /** Tells once how it ended; by then the next one is on its way. */
  show(ended: (end: VideoEnd) => void): void {
    const { ad, label } = this;
    const show = {};
    const end = (how: VideoEnd): void => {
      if (this.showing !== show) return;
      this.showing = null;
      ad.offClose(onClose);
      this.load();
      ended(how);
    };
    const onClose = (result?: { isEnded?: boolean }): void => {
      const watched = result?.isEnded === true;
      console.log(`${label} ${watched ? '视频播放正常结束！！' : '视频播放中途退出！！'}`);
      end(watched ? VideoEnd.Watched : VideoEnd.ClosedEarly);
    };
    const onError = (error: unknown): void => {
      console.log(`激励视频 广告显示失败${JSON.stringify(error)}`);
      end(VideoEnd.Failed);
    };

    this.showing = show;
    ad.offError();
    ad.onError(onError);
    ad.onClose(onClose);
    console.log('ShowVideo show');
    attempt(() => ad.show(), onError);
  }

  private readonly onLoadError = (error: unknown): void => {
    console.log(`${this.label} 激励视频 广告加载失败${JSON.stringify(error)}`);
    this.loaded = false;
    interfaceClock.once(RETRY_MS, this, this.load);
  };
}

function ignore(): void {}

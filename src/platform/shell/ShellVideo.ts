import { Tips } from '#core/Tips';
import { interfaceClock } from '#engine';
import { NO_VIDEO } from '../texts.ts';
import type { VideoGate } from '../VideoGate.ts';
import { VideoOutcome } from '../VideoGate.ts';
import { answer, bridgeCall } from './bridge.ts';

/** Nobody waits longer for a video. */
const LONGEST_LOAD_MS = 10_000;

/** A video of an Android or iOS shell, as the shell's messages tell of it. */
export class ShellVideo {
  /** Hears of the video that was asked for last. */
  private gate: VideoGate | null = null;
  /** What has become of the last request; null as long as nobody has asked for any. */
  private request: 'waits' | 'late' | 'there' | 'done' | null = null;

  constructor(
    private readonly showMethod: string,
    private readonly closeMethod: string,
  ) {}

  /** This shell has been asked for none yet. */
  forget(): void {
    interfaceClock.clearAll(this);
    this.request = null;
  }

  /** Whether one has come too late for whoever asked last. */
  get isThere(): boolean {
    return this.request === 'there';
  }

  /** Somebody asks for one. Its gate, if it has one, hears how it goes. */
  expect(gate: VideoGate | null): void {
    this.gate = gate;
    this.request = 'waits';
    interfaceClock.once(LONGEST_LOAD_MS, this, this.giveUp);
  }

  /** It has loaded. Some shells load the next one by themselves, or tell it twice: that one nobody has asked for. */
  load(): void {
    if (this.request === 'late') this.request = 'there';
    else if (this.request === 'waits' || this.request === null) this.start();
  }

  start(): void {
    this.settle();
    this.gate?.begin();
    bridgeCall(this.showMethod, {}, () => this.fail(VideoOutcome.Failed));
  }

  /** Its reward is earned, while its last picture may still stand there. */
  earn(): void {
    this.settle();
    answer('video', { code: VideoOutcome.Watched });
  }

  /** It is over without a reward. Whether anybody waited for it. */
  end(code: VideoOutcome): boolean {
    // Once a video is on, what does not load is another one.
    if (code === VideoOutcome.NotLoaded && this.request === 'done') return false;
    this.settle();
    this.gate?.end();
    return answer('video', { code });
  }

  /** Nobody sees a toast for a video that nobody asked for. */
  fail(code: VideoOutcome): void {
    if (this.end(code)) Tips.showTips(NO_VIDEO);
  }

  /** Some shells tell of the reward only now. */
  close(): void {
    this.gate?.end();
    bridgeCall(this.closeMethod);
  }

  private giveUp(): void {
    this.request = 'late';
    if (answer('video', { code: VideoOutcome.NotLoaded })) Tips.showTips(NO_VIDEO);
  }

  /** The request has had its video, or its answer. */
  private settle(): void {
    interfaceClock.clearAll(this);
    if (this.request) this.request = 'done';
  }
}

export const rewardVideo = new ShellVideo('showRewardvideoAd', 'closeRewardVideoAd');
export const fullScreenVideo = new ShellVideo('showFullScreenVideoAd', 'closeFullScreenVideoAd');

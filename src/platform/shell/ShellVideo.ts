import { Tips } from '#core/Tips';
import { interfaceClock } from '#engine';
import { NO_VIDEO_MESSAGE } from '../texts.ts';
import type { VideoGate } from '../VideoGate.ts';
import { VideoOutcome } from '../VideoGate.ts';
import { bridgeCall, deliverShellReply } from './bridge.ts';

/** After this time, the player is told that there is no video. */
const LOAD_TIMEOUT_MS = 10_000;

/** A rewarded or full-screen video of an Android or iOS shell. The shell's messages call these methods. */
export class ShellVideo {
  /** Gate of the latest request. */
  private gate: VideoGate | null = null;
  /**
   * State of the latest request, or null before the first one. If its video loads after the timeout, that video is ready
   * for the next request.
   */
  private request: 'waiting' | 'timed out' | 'ready' | 'finished' | null = null;

  constructor(
    private readonly showMethod: string,
    private readonly closeMethod: string,
  ) {}

  /** Resets the state when a new shell is connected. */
  reset(): void {
    interfaceClock.clearAll(this);
    this.request = null;
  }

  /** Plays a video. Calls `load` if none is ready, and waits for one. `gate` is notified about the video, if given. */
  play(load: () => void, gate: VideoGate | null = null): void {
    this.gate = gate;
    if (this.request === 'ready') {
      this.start();
      return;
    }
    this.request = 'waiting';
    interfaceClock.once(LOAD_TIMEOUT_MS, this, this.handleLoadTimeout);
    load();
  }

  /**
   * A video has loaded. It is ignored if nobody has requested it: some shells load the next video unasked, or report
   * the same one twice.
   */
  load(): void {
    if (this.request === 'timed out') this.request = 'ready';
    else if (this.request === 'waiting' || this.request === null) this.start();
  }

  start(): void {
    this.finishRequest();
    this.gate?.expectVideo();
    bridgeCall(this.showMethod, {}, () => this.fail(VideoOutcome.Failed));
  }

  /** The reward is earned. The last frame of the video may still be visible. */
  handleReward(): void {
    this.finishRequest();
    deliverShellReply('video', { code: VideoOutcome.Watched });
  }

  /** The video ended without a reward. Returns whether a request was waiting for it. */
  handleEndWithoutReward(code: VideoOutcome): boolean {
    // After the requested video has started, this message is about another one that the shell tried to load.
    if (code === VideoOutcome.NotLoaded && this.request === 'finished') return false;
    this.finishRequest();
    this.gate?.reportVideoClosed();
    return deliverShellReply('video', { code });
  }

  /** The video failed. Shows a message if a request was waiting for it. */
  fail(code: VideoOutcome): void {
    if (this.handleEndWithoutReward(code)) Tips.showTips(NO_VIDEO_MESSAGE);
  }

  /** The video has closed. Some shells report the reward only after this. */
  close(): void {
    this.gate?.reportVideoClosed();
    bridgeCall(this.closeMethod);
  }

  private handleLoadTimeout(): void {
    this.request = 'timed out';
    if (deliverShellReply('video', { code: VideoOutcome.NotLoaded })) Tips.showTips(NO_VIDEO_MESSAGE);
  }

  /** Marks the request as finished and stops its timeout. */
  private finishRequest(): void {
    interfaceClock.clearAll(this);
    if (this.request) this.request = 'finished';
  }
}

export const rewardedShellVideo = new ShellVideo('showRewardvideoAd', 'closeRewardVideoAd');
export const fullScreenShellVideo = new ShellVideo('showFullScreenVideoAd', 'closeFullScreenVideoAd');

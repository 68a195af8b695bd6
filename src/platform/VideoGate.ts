import { gameClock, input, interfaceClock, soundPlayer } from '#engine';
import { VideoBackground } from './VideoBackground.ts';

/** How a rewarded video ended, as reported to the caller. */
export enum VideoOutcome {
  /** Only app shells distinguish this from `Failed`. */
  NotLoaded = -1,
  Watched = 0,
  ClosedEarly = 1,
  Failed = 2,
}

/** Presses are ignored for this time after the video appears, because the player may still be tapping the button. */
const IGNORE_PRESSES_AFTER_START_MS = 3000;
/** Some platforms don't report when the video appears. It counts as visible after this time. */
const MAX_VIDEO_START_DELAY_MS = 10_000;
/** Some platforms report that a video was watched only after it has closed. This is how long we wait for that. */
const LATE_OUTCOME_TIMEOUT_MS = 2000;

/**
 * Blocks the game while a rewarded video is requested and shown. The game continues when the video has closed and its
 * outcome is known. The platform's ad code announces the video, then reports when it is visible, how it has ended and
 * when it has closed. The caller gets exactly one outcome.
 */
export class VideoGate {
  /** The gate of the current video, from the request until the game is unblocked. */
  private static currentGate: VideoGate | null = null;

  /** Requests a video and blocks the game until it is over. Returns false if another video is still running. */
  static playVideo(play: (gate: VideoGate) => void, onOutcome: (outcome: VideoOutcome) => void): boolean {
    if (VideoGate.currentGate) return false;
    const gate = new VideoGate(onOutcome);
    VideoGate.currentGate = gate;
    // Ends the gate at once if no video has loaded.
    play(gate);
    if (!gate.hasEnded) gate.blockGame();
    return true;
  }

  /** Unblocks the game, whatever has happened to the video. */
  static unblockGame(): void {
    VideoGate.currentGate?.end();
  }

  /** Exists only while the game is blocked. */
  private background: VideoBackground | null = null;
  /** Time on the interface clock at which the video is visible at the latest. Null while no video covers the game. */
  private videoVisibleFrom: number | null = null;
  private onMissingOutcome = (): void => {};
  private isOutcomeKnown = false;
  private wasMuted = false;

  private constructor(private readonly onOutcome: (outcome: VideoOutcome) => void) {}

  /** Whether the video has closed and its outcome is known. */
  private get hasEnded(): boolean {
    return VideoGate.currentGate !== this;
  }

  /** Whether a video covers the game. */
  private get isVideoOpen(): boolean {
    return this.videoVisibleFrom !== null;
  }

  /**
   * A video will cover the game now. `onMissingOutcome` is called if the platform doesn't report how the video has ended.
   */
  expectVideo({ onMissingOutcome = (): void => {} } = {}): void {
    this.videoVisibleFrom = interfaceClock.now + MAX_VIDEO_START_DELAY_MS;
    this.onMissingOutcome = onMissingOutcome;
  }

  /** The video is visible now. Earlier presses on the background don't mean that it has closed. */
  reportVideoVisible(): void {
    interfaceClock.clear(this, this.handleMissingOutcome);
    this.videoVisibleFrom = interfaceClock.now;
  }

  /** The outcome is known, but the video may still be open. Only the first report counts. */
  reportOutcome(outcome: VideoOutcome): void {
    if (this.isOutcomeKnown) return;
    this.isOutcomeKnown = true;
    if (!this.isVideoOpen) this.end();
    // Called last, because the game may request the next video at once.
    this.onOutcome(outcome);
  }

  /** The video has closed. Its outcome may still follow. */
  reportVideoClosed(): void {
    if (!this.isVideoOpen) return;
    this.videoVisibleFrom = null;
    if (this.isOutcomeKnown) this.end();
    else interfaceClock.once(LATE_OUTCOME_TIMEOUT_MS, this, this.handleMissingOutcome);
  }

  private handleMissingOutcome(): void {
    this.onMissingOutcome();
    this.reportOutcome(VideoOutcome.ClosedEarly);
  }

  private blockGame(): void {
    input.releaseAll();
    gameClock.pause(this);
    this.wasMuted = soundPlayer.muted;
    soundPlayer.muted = true;
    this.background = VideoBackground.show();
    this.background.listen('pointerDown', this, this.onBackgroundPress);
  }

  private unblockGame(): void {
    this.background?.dispose();
    this.background = null;
    gameClock.resume(this);
    soundPlayer.muted = this.wasMuted;
  }

  /** Ends this gate, and unblocks the game if it is blocked. */
  private end(): void {
    interfaceClock.clearAll(this);
    if (VideoGate.currentGate === this) VideoGate.currentGate = null;
    const isGameBlocked = this.background !== null;
    if (isGameBlocked) this.unblockGame();
  }

  /** If a press reaches the background, no video is covering it. */
  private onBackgroundPress(): void {
    if (
      this.videoVisibleFrom !== null &&
      interfaceClock.now - this.videoVisibleFrom >= IGNORE_PRESSES_AFTER_START_MS
    )
      this.reportVideoClosed();
  }
}

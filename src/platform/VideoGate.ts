import { gameClock, input, interfaceClock, soundPlayer } from '#engine';
import { VideoBackground } from './VideoBackground.ts';

/** How a rewarded video ended, as whoever asked for it hears it. */
export enum VideoOutcome {
  /** Only app shells tell it apart from what broke. */
  NotLoaded = -1,
  Watched = 0,
  ClosedEarly = 1,
  Failed = 2,
}

/** The finger that has asked for the video may still be there when it shows. */
const SETTLE_MS = 3000;
/** Where nobody tells when a video shows, it does by then. */
const LONGEST_START_MS = 10_000;
/** Some places tell that a video was watched only after it has gone. */
const LATE_ANSWER_MS = 2000;

/**
 * Keeps the player from the game between the press that asks for a rewarded video and its end: he finds it as he has left
 * it, and whoever asked is answered once. The place that shows the video tells how it goes: it begins, it shows, it
 * has an answer, it ends. The gate opens when there is an answer and nothing lies over the game any more.
 */
export class VideoGate {
  private static current: VideoGate | null = null;

  /** Holds the game until a video is over. Whether it could be asked for: there is one at a time. */
  static pass(play: (gate: VideoGate) => void, answered: (end: VideoOutcome) => void): boolean {
    if (VideoGate.current) return false;
    const gate = new VideoGate(answered);
    VideoGate.current = gate;
    play(gate);
    // Where there is nothing to wait for nobody sees a gate.
    if (VideoGate.current === gate) gate.close();
    return true;
  }

  /** Gives the game back, whatever has become of the video. */
  static open(): void {
    VideoGate.current?.open();
  }

  /** There while the gate is closed. */
  private background: VideoBackground | null = null;
  /** When the video that lies over the game shows at the latest, on the interface clock. */
  private shownBy: number | null = null;
  private leftOpen = (): void => {};
  private wasMuted = false;

  private constructor(private answered: ((end: VideoOutcome) => void) | null) {}

  /** The video lies over the game. Where nobody tells its end, `leftOpen` hears that it must have gone. */
  begin(leftOpen = (): void => {}): void {
    this.shownBy = interfaceClock.now + LONGEST_START_MS;
    this.leftOpen = leftOpen;
  }

  /** The video can be seen: until now a finger only was impatient. */
  show(): void {
    interfaceClock.clear(this, this.giveUp);
    this.shownBy = interfaceClock.now;
  }

  /** Only the first answer counts. The last picture may still stand there. */
  answer(end: VideoOutcome): void {
    const { answered } = this;
    if (!answered) return;
    this.answered = null;
    if (this.shownBy === null) this.open();
    answered(end);
  }

  /** The video has gone. Its answer may come a little later. */
  end(): void {
    if (this.shownBy === null) return;
    this.shownBy = null;
    if (this.answered) interfaceClock.once(LATE_ANSWER_MS, this, this.giveUp);
    else this.open();
  }

  private giveUp(): void {
    this.leftOpen();
    this.answer(VideoOutcome.ClosedEarly);
  }

  private close(): void {
    input.releaseAll();
    gameClock.pause(this);
    this.wasMuted = soundPlayer.muted;
    soundPlayer.muted = true;
    this.background = new VideoBackground();
    this.background.listen('pointerDown', this, this.onFinger);
  }

  private open(): void {
    interfaceClock.clearAll(this);
    if (VideoGate.current !== this) return;
    VideoGate.current = null;
    if (!this.background) return;
    this.background.dispose();
    gameClock.resume(this);
    soundPlayer.muted = this.wasMuted;
  }

  /** Whoever can touch the background sees no video. */
  private onFinger(): void {
    if (this.shownBy !== null && interfaceClock.now - this.shownBy >= SETTLE_MS) this.end();
  }
}

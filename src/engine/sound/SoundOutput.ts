/** A sound that is playing. */
export interface PlayingSound {
  /** From 0 to 1. */
  volume: number;
  stop(): void;
}

/** A sound that has been read and can start at any moment. */
export interface SoundClip {
  /** Plays it `loops` times, 0 without end. `ended` is told at its own end, not when it is stopped. */
  play(loops: number, volume: number, onEnd: () => void): PlayingSound;
}

/** What makes the noise: all that the player asks of the place where it runs. */
export interface SoundOutput {
  /**
   * Whether nothing can be heard now, as before the first gesture or on a hidden page. What starts
   * meanwhile stands still until something can be heard again.
   */
  readonly isSuspended: boolean;
  /** Answers once, at once or later; with null and the reason if the sound cannot be played. */
  read(url: string, callback: (clip: SoundClip | null, reason?: unknown) => void): void;
}

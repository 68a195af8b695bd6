export interface PlayingSound {
  /** From 0 to 1. */
  volume: number;
  stop(): void;
}

/** A loaded sound that can start at any time. */
export interface SoundClip {
  /**
   * Plays the sound `loops` times, or endlessly if 0. Calls `onEnd` when the sound ends by itself, but not after
   * `stop()`.
   */
  play(loops: number, volume: number, onEnd: () => void): PlayingSound;
}

/** Loads and plays sounds in the current environment, such as a web page. */
export interface SoundOutput {
  /**
   * Whether nothing can be heard now: before the first gesture of the player, or on a hidden page. Sounds that start
   * now stay paused until they can be heard.
   */
  readonly isSuspended: boolean;
  /** Loads a sound and calls back once, immediately or later. `clip` is null if the sound can't be played. */
  loadClip(url: string, callback: (clip: SoundClip | null, reason?: unknown) => void): void;
}

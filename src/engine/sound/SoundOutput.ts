export interface PlayingSound {
  /** From 0 to 1. */
  volume: number;
  stop(): void;
}

/** A loaded sound that can start at any time. */
export interface SoundClip {
  /**
   * Plays the sound `loops` times, or endlessly if 0. Calls `onEnd` when it ends by itself, but not when it is stopped.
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
  /** Calls back once, immediately or later. If the sound can't be played, it passes null and the reason. */
  read(url: string, callback: (clip: SoundClip | null, reason?: unknown) => void): void;
}

import { interfaceClock } from '../time/clocks.ts';
import type { PlayingSound, SoundClip, SoundOutput } from './SoundOutput.ts';

/** The real duration is unknown, because no file is read. */
const ASSUMED_SOUND_DURATION_MS = 1000;

/** For environments without audio. Sounds load immediately and end after some time, but can't be heard. */
export class SilentOutput implements SoundOutput {
  readonly isSuspended = false;

  loadClip(_url: string, callback: (clip: SoundClip) => void): void {
    callback(silentClip);
  }
}

/** Plays nothing. Pages without sound use it, because null would count as a damaged file and be loaded again. */
export const silentClip: SoundClip = {
  play(loops, volume, onEnd): PlayingSound {
    const playingSound = { volume, stop: () => interfaceClock.clear(playingSound, onEnd) };
    if (loops > 0) interfaceClock.once(loops * ASSUMED_SOUND_DURATION_MS, playingSound, onEnd);
    return playingSound;
  },
};

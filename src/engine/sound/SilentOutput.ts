import { interfaceClock } from '../time/clocks.ts';
import type { PlayingSound, SoundClip, SoundOutput } from './SoundOutput.ts';

/** How long each round of a sound lasts that nobody hears. */
const LOOP_DURATION_MS = 1000;

/** For runs without audio: every sound is there at once, and time passes while it "plays". */
export class SilentOutput implements SoundOutput {
  readonly isSuspended = false;

  read(_url: string, callback: (clip: SoundClip) => void): void {
    callback(silentClip);
  }
}

export const silentClip: SoundClip = {
  play(loops, volume, onEnd): PlayingSound {
    const playingSound = { volume, stop: () => interfaceClock.clear(playingSound, onEnd) };
    if (loops > 0) interfaceClock.once(loops * LOOP_DURATION_MS, playingSound, onEnd);
    return playingSound;
  },
};

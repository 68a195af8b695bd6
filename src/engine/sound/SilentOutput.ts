import { interfaceClock } from '../time/clocks.ts';
import type { PlayingSound, SoundClip, SoundOutput } from './SoundOutput.ts';

/** How long each round of a sound lasts that nobody hears. */
const ROUND_MS = 1000;

/** For runs without audio: every sound is there at once, and time passes while it "plays". */
export class SilentOutput implements SoundOutput {
  readonly isSuspended = false;

  read(_url: string, answer: (clip: SoundClip) => void): void {
    answer(silence);
  }
}

export const silence: SoundClip = {
  play(loops, volume, ended): PlayingSound {
    const voice = { volume, stop: () => interfaceClock.clear(voice, ended) };
    if (loops > 0) interfaceClock.once(loops * ROUND_MS, voice, ended);
    return voice;
  },
};

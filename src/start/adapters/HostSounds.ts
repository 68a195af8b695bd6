/*
 * Turns the address of a sound into a clip, and each `play` of that clip into a player that is
 * destroyed after its last repeat, an error or `stop`. Endless sounds also stay in a set until
 * then, so that they can be started again after an interruption.
 */
import type { FileCallback, PlayingSound, SoundClip, SoundOutput } from '#engine';
import { loader } from '#engine';
import type { HostSound, MiniGameHost } from './MiniGameHost.ts';

/** Plays sounds through the runtime. Each playing sound has its own player. */
export class HostSounds implements SoundOutput {
  readonly isSuspended = false;
  private readonly loopingSounds = new Set<HostSound>();

  constructor(private readonly host: MiniGameHost) {
    const resumeMusic = () => {
      for (const sound of this.loopingSounds) sound.play();
    };
    // The runtime stops all sounds in the background, and during an alarm or a call. It doesn't start them again.
    host.onShow?.(resumeMusic);
    host.onAudioInterruptionEnd?.(resumeMusic);
  }

  loadClip(url: string, answer: (clip: SoundClip | null, reason?: unknown) => void): void {
    const path = loader.pathOf(url);
    const useFile: FileCallback<string> = (src, reason) =>
      answer(src === null ? null : { play: (...how) => this.play(src, ...how) }, reason);
    // If `locate` answers null, the clip is null too and the reason is passed on.
    if (loader.source.locate) loader.source.locate(path, useFile);
    else useFile(path);
  }

  private play(src: string, loops: number, volume: number, onEnded: () => void): PlayingSound {
    const sound = this.host.createInnerAudioContext?.();
    // Without a player the sound counts as ended at once, so `onEnded` runs before `play` returns.
    if (!sound) {
      onEnded();
      return { volume, stop() {} };
    }
    const isEndless = loops === 0;
    Object.assign(sound, { src, volume, loop: isEndless });
    if (isEndless) this.loopingSounds.add(sound);
    const release = () => {
      this.loopingSounds.delete(sound);
      sound.destroy();
    };
    const finish = () => {
      release();
      onEnded();
    };
    // With `loops` 3, the first two ends leave 2 and 1 and restart the sound; the third leaves 0
    // and finishes.
    let playsLeft = loops;
    sound.onEnded(() => {
      if (isEndless) return;
      playsLeft--;
      if (playsLeft > 0) sound.play();
      else finish();
    });
    sound.onError((reason) => {
      console.error('sound cannot be played', src, reason);
      finish();
    });
    sound.play();
    return {
      get volume() {
        return sound.volume;
      },
      set volume(volume) {
        sound.volume = volume;
      },
      stop() {
        sound.stop();
        // Unlike `finish`, this doesn't call `onEnded` itself.
        release();
      },
    };
  }
}

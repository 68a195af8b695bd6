import type { FileCallback, PlayingSound, SoundClip, SoundOutput } from '#engine';
import { loader } from '#engine';
import type { HostSound, MiniGameHost } from './MiniGameHost.ts';

/** Sounds by the runtime's own players: one for each that is heard. */
export class HostSounds implements SoundOutput {
  readonly isSuspended = false;
  private readonly endless = new Set<HostSound>();

  constructor(private readonly host: MiniGameHost) {
    // In the background the runtime silences everything, and leaves it so.
    host.onShow(() => {
      for (const sound of this.endless) sound.play();
    });
  }

  read(url: string, answer: (clip: SoundClip | null, reason?: unknown) => void): void {
    const path = loader.pathOf(url);
    const use: FileCallback<string> = (src, reason) =>
      answer(src === null ? null : { play: (...how) => this.play(src, ...how) }, reason);
    if (loader.source.locate) loader.source.locate(path, use);
    else use(path);
  }

  private play(src: string, loops: number, volume: number, ended: () => void): PlayingSound {
    const sound = this.host.createInnerAudioContext();
    if (!sound) {
      ended();
      return { volume, stop() {} };
    }
    Object.assign(sound, { src, volume, loop: loops === 0 });
    if (loops === 0) this.endless.add(sound);
    const end = () => {
      this.endless.delete(sound);
      sound.destroy();
    };
    let left = loops;
    sound.onEnded(() => {
      if (--left > 0) sound.play();
      else if (loops > 0) {
        end();
        ended();
      }
    });
    sound.onError((reason) => {
      console.error('sound cannot be played', src, reason);
      end();
      ended();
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
        end();
      },
    };
  }
}

import { interfaceClock } from '../time/clocks.ts';
import type { SoundClip, SoundOutput } from './SoundOutput.ts';

type ClipCallback = (clip: SoundClip | null) => void;

/** Time after which a sound that has failed to load can be requested again. */
export const FAILED_LOAD_COOLDOWN_MS = 5000;

interface CachedClip {
  /** Undefined while loading, null if loading has failed. */
  clip?: SoundClip | null;
  /** Time of the request on `interfaceClock`. */
  readonly requestedAt: number;
  readonly callbacks: ClipCallback[];
}

/** Loads sounds and keeps them. Each sound is loaded only once. */
export class SoundCache {
  private readonly entries = new Map<string, CachedClip>();

  constructor(private readonly output: SoundOutput) {}

  /** Passes a sound to the callback as soon as it has been loaded, or null if it can't be played. */
  getClip(url: string, callback: ClipCallback): void {
    const cachedEntry = this.entries.get(url);
    const entry = cachedEntry && !shouldLoadAgain(cachedEntry) ? cachedEntry : this.startLoading(url);
    if (entry.clip === undefined) entry.callbacks.push(callback);
    else callback(entry.clip);
  }

  remove(url: string): void {
    this.entries.delete(url);
  }

  removeAllExcept(urls: readonly string[]): void {
    for (const url of this.entries.keys()) if (!urls.includes(url)) this.remove(url);
  }

  /** Starts to load a sound. All callbacks in the entry run when that has ended. */
  private startLoading(url: string): CachedClip {
    const entry: CachedClip = { requestedAt: interfaceClock.now, callbacks: [] };
    this.entries.set(url, entry);
    this.output.loadClip(url, (clip, reason) => {
      if (!clip) console.error('sound cannot be played', url, reason);
      entry.clip = clip;
      for (const callback of entry.callbacks.splice(0)) callback(clip);
    });
    return entry;
  }
}

/** Whether a sound has failed to load, long enough ago to request it again. */
function shouldLoadAgain({ clip, requestedAt }: CachedClip): boolean {
  return clip === null && interfaceClock.now - requestedAt >= FAILED_LOAD_COOLDOWN_MS;
}

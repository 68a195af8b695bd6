import { interfaceClock } from '../time/clocks.ts';
import type { SoundClip, SoundOutput } from './SoundOutput.ts';

type Use = (clip: SoundClip | null) => void;

/** A sound that could not be read is asked for again, but not with every shot. */
export const REST_MS = 5000;

interface Entry {
  /** Undefined while it is being read, null if that failed. */
  clip?: SoundClip | null;
  /** When it was asked for, on the interface clock. */
  readonly asked: number;
  readonly waiting: Use[];
}

/** Sounds that were read, each once, however many ask for it. */
export class SoundCache {
  private readonly entries = new Map<string, Entry>();

  constructor(private readonly output: SoundOutput) {}

  take(url: string, use: Use): void {
    const known = this.entries.get(url);
    const isDue = known?.clip === null && interfaceClock.now - known.asked >= REST_MS;
    const entry = !known || isDue ? this.read(url) : known;
    if (entry.clip === undefined) entry.waiting.push(use);
    else use(entry.clip);
  }

  /** Lets go of a sound that is not needed soon. */
  drop(url: string): void {
    this.entries.delete(url);
  }

  dropAllBut(urls: readonly string[]): void {
    for (const url of this.entries.keys()) if (!urls.includes(url)) this.drop(url);
  }

  private read(url: string): Entry {
    const entry: Entry = { asked: interfaceClock.now, waiting: [] };
    this.entries.set(url, entry);
    this.output.read(url, (clip, reason) => {
      if (!clip) console.error('sound cannot be played', url, reason);
      entry.clip = clip;
      for (const use of entry.waiting.splice(0)) use(clip);
    });
    return entry;
  }
}

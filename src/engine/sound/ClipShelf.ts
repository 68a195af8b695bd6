import type { Clip, SoundOutput } from './SoundOutput.ts';

type Use = (clip: Clip | null) => void;

interface Entry {
  /** Undefined while it is being read, null if it cannot be. */
  clip?: Clip | null;
  readonly waiting: Use[];
}

/** Sounds that were read, each once, however many ask for it. What failed is not asked for again. */
export class ClipShelf {
  private readonly entries = new Map<string, Entry>();

  constructor(private readonly output: SoundOutput) {}

  take(url: string, use: Use): void {
    const entry = this.entries.get(url) ?? this.read(url);
    if (entry.clip === undefined) entry.waiting.push(use);
    else use(entry.clip);
  }

  /** Lets go of a sound that is not needed soon. */
  drop(url: string): void {
    if (this.entries.get(url)?.clip !== null) this.entries.delete(url);
  }

  dropAllBut(urls: readonly string[]): void {
    for (const url of this.entries.keys()) if (!urls.includes(url)) this.drop(url);
  }

  private read(url: string): Entry {
    const entry: Entry = { waiting: [] };
    this.entries.set(url, entry);
    this.output.read(url, (clip, reason) => {
      if (!clip) console.error('sound cannot be played', url, reason);
      entry.clip = clip;
      for (const use of entry.waiting.splice(0)) use(clip);
    });
    return entry;
  }
}

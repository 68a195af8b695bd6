import { DuVuAttrKind, levelOf } from '../attributes.ts';

export type Stroke = 'blow' | 'whirl' | 'quake';

const STROKES: readonly Stroke[] = ['blow', 'blow', 'blow', 'whirl', 'quake'];
/** How many of them he knows, by the level of his lightness. */
const KNOWN = [3, 4, 4, 5] as const;
/** So long after a stroke the next one belongs to the same combo. */
const LASTS_MS = 1500;

/** Strokes that follow each other fast enough: each has its turn. */
export class Combo {
  private known: number = KNOWN[0];
  private latest = 0;
  private leftMs = 0;

  learn(): void {
    this.known = KNOWN[levelOf(DuVuAttrKind.GunQing)] ?? STROKES.length;
  }

  next(): Stroke {
    this.leftMs = LASTS_MS;
    this.latest = (this.latest + 1) % this.known;
    return STROKES[this.latest]!;
  }

  update(ms: number): void {
    this.leftMs -= ms;
    if (this.leftMs <= 0) this.latest = 0;
  }
}

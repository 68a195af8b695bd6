import { storage } from '#engine';
import { addOwnStore } from '#savedata/ownStores';
import type { DoubledTag } from './ZaRudEventTag.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';

const SECOND_MS = 1000;
const TEN_MINUTES_MS = 600_000;

const keyOf = (tag: DoubledTag): string => `zaRUD.paid${tag}`;

/**
 * For so long something is doubled, for a video. What is left is kept beside the save: it counts on after a way home, and
 * after a reload.
 */
export class PaidTime {
  private ms: number;

  constructor(private readonly tag: DoubledTag) {
    this.ms = Number(storage.read(keyOf(tag))) || 0;
  }

  get runs(): boolean {
    return this.ms > 0;
  }

  get seconds(): number {
    return Math.floor(this.ms / SECOND_MS);
  }

  begin(): void {
    this.ms = TEN_MINUTES_MS;
    this.keep();
  }

  pass(ms: number): void {
    if (!this.runs) return;
    const { seconds } = this;
    this.ms = Math.max(0, this.ms - ms);
    if (this.seconds !== seconds || !this.runs) this.keep();
  }

  private keep(): void {
    storage.write(keyOf(this.tag), `${Math.round(this.ms)}`);
  }
}

addOwnStore(() => {
  for (const tag of [ZaRudEventTag.Atk, ZaRudEventTag.Hp] as const) storage.remove(keyOf(tag));
});

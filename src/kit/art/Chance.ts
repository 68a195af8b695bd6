import { seededRandom } from '../../engine/random.ts';
import { roundToTenth } from './roundToTenth.ts';

/** Repeatable chance: the same seed draws the same picture. */
export class Chance {
  /** From 0 to below 1. */
  readonly next: () => number;

  constructor(seed: number) {
    // Seeds are small numbers beside each other: their pictures are not to look alike.
    this.next = seededRandom(Math.imul(seed + 1, 0x9e3779b1));
  }

  between(from: number, to: number): number {
    return roundToTenth(from + this.next() * (to - from));
  }

  pick<T>(list: readonly [T, ...T[]] | readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]!;
  }
}

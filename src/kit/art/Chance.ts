import { seededRandom } from '../../engine/random.ts';
import { roundToTenth } from './roundToTenth.ts';

/** A repeatable random generator: the same seed always draws the same picture. */
export class Chance {
  /** Returns a random number from 0 to below 1. */
  readonly next: () => number;

  constructor(seed: number) {
    // Seeds are small consecutive numbers. Spread them, or their pictures would look alike.
    this.next = seededRandom(Math.imul(seed + 1, 0x9e3779b1));
  }

  between(from: number, to: number): number {
    return roundToTenth(from + this.next() * (to - from));
  }

  pick<T>(list: readonly [T, ...T[]] | readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]!;
  }
}

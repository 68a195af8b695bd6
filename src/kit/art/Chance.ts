/** Repeatable chance: the same seed draws the same picture. */
export class Chance {
  private state: number;

  constructor(seed: number) {
    this.state = ((Math.imul(seed + 1, 0x9e3779b1) >>> 0) % 2147483646) + 1;
    this.next();
  }

  /** From 0 to below 1. */
  next(): number {
    this.state = (this.state * 16807) % 2147483647;
    return (this.state - 1) / 2147483646;
  }

  between(from: number, to: number): number {
    return Math.round((from + this.next() * (to - from)) * 10) / 10;
  }

  pick<T>(list: readonly [T, ...T[]] | readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]!;
  }
}

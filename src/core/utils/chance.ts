/** Returns a random whole number from `min` to `max - 1`. */
export function MakeRandomInt(max: number, min = 0): number {
  return Math.floor(Math.random() * (max - min)) + min;
}

/** Returns a random direction in radians. */
export const randomAngle = (): number => Math.random() * 2 * Math.PI;

/** Shuffles a list in place, but not completely: it swaps only half as many pairs as there are entries. */
export function MixArray<T>(list: T[]): T[] {
  for (let swaps = Math.round(list.length / 2); swaps > 0; swaps--) {
    const [a, b] = [MakeRandomInt(list.length), MakeRandomInt(list.length)];
    [list[a], list[b]] = [list[b]!, list[a]!];
  }
  return list;
}

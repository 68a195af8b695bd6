/** A whole number from `min` up to, but not including, `max`. */
export function MakeRandomInt(max: number, min = 0): number {
  return Math.floor(Math.random() * (max - min)) + min;
}

/** Any direction, in radians. */
export const randomAngle = (): number => Math.random() * 2 * Math.PI;

/** Shuffles a list in place, lightly: half as many swaps as it has entries. */
export function MixArray<T>(list: T[]): T[] {
  for (let swaps = Math.round(list.length / 2); swaps > 0; swaps--) {
    const [a, b] = [MakeRandomInt(list.length), MakeRandomInt(list.length)];
    [list[a], list[b]] = [list[b]!, list[a]!];
  }
  return list;
}

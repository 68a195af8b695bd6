/** A smooth way through points: `M…` for an open one, closed with `z` if it goes round. */
export type Point = readonly [x: number, y: number];

const one = (value: number) => Math.round(value * 10) / 10;

export function smooth(points: readonly Point[], round = false): string {
  const count = points.length;
  const at = (i: number): Point =>
    round ? points[(i + count) % count]! : points[Math.min(Math.max(i, 0), count - 1)]!;
  let way = `M${one(at(0)[0])} ${one(at(0)[1])}`;
  for (let i = 0; i < (round ? count : count - 1); i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const leave = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const arrive = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    way += `C${[...leave, ...arrive, ...to].map(one).join(' ')}`;
  }
  return round ? `${way}z` : way;
}

/** A value over an action: its moment from 0 to 1, then the value. */
export type Key = readonly [moment: number, value: number];
/** A fixed value, the values at some moments with smooth ways between them, or any function of the moment. */
export type Curve = number | readonly Key[] | ((moment: number) => number);

export function valueAt(curve: Curve, moment: number): number {
  if (typeof curve === 'number') return curve;
  if (typeof curve === 'function') return curve(moment);
  const next = curve.findIndex(([at]) => at > moment);
  if (next < 0) return curve.at(-1)![1];
  if (next === 0) return curve[0]![1];
  const [[from, a], [to, b]] = [curve[next - 1]!, curve[next]!];
  const part = (moment - from) / (to - from);
  const [leave, arrive] = [slope(curve, next - 1), slope(curve, next)].map((each) => each * (to - from));
  const [square, cube] = [part ** 2, part ** 3];
  return (
    a * (2 * cube - 3 * square + 1) +
    leave! * (cube - 2 * square + part) +
    b * (3 * square - 2 * cube) +
    arrive! * (cube - square)
  );
}

/** How fast a curve passes a key: not at all where it turns back, so that it never swings over. */
function slope(keys: readonly Key[], i: number): number {
  const [before, here, after] = [keys[i - 1], keys[i]!, keys[i + 1]];
  if (!before || !after) return 0;
  const arriving = (here[1] - before[1]) / (here[0] - before[0]);
  const leaving = (after[1] - here[1]) / (after[0] - here[0]);
  return arriving * leaving <= 0 ? 0 : (2 * arriving * leaving) / (arriving + leaving);
}

/** Swings around a middle, so many times in a round; it begins at its highest, later by `delay` of a swing. */
export function wave(middle: number, by: number, times = 1, delay = 0): Curve {
  return (moment) => middle + by * Math.cos((moment * times - delay) * 2 * Math.PI);
}

/** One curve on top of another. */
export function sum(a: Curve, b: Curve): Curve {
  return (moment) => valueAt(a, moment) + valueAt(b, moment);
}

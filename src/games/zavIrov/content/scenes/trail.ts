import type { Point } from '#kit';

export type Way = readonly Point[];

/** A place on a way, and which way is aside from there: to the right of whoever walks on, one pixel long. */
export interface Step {
  readonly x: number;
  readonly y: number;
  readonly aside: readonly [x: number, y: number];
}

const PIECES = 24;

/** Places on a way as `smooth` draws it, so far from each other. */
export function trail(way: Way, apart: number): Step[] {
  const steps: Step[] = [];
  let gone = apart / 2;
  let [lastX, lastY] = way[0]!;
  for (let i = 0; i < (way.length - 1) * PIECES; i++) {
    const [x, y] = placeOn(way, (i + 1) / PIECES);
    const [byX, byY] = [x - lastX, y - lastY];
    const length = Math.hypot(byX, byY);
    gone += length;
    if (gone >= apart) {
      gone -= apart;
      steps.push({ x, y, aside: [-byY / length, byX / length] });
    }
    [lastX, lastY] = [x, y];
  }
  return steps;
}

/** At 1.5 one is half-way from the second point to the third. */
function placeOn(way: Way, at: number): [x: number, y: number] {
  const i = Math.min(Math.floor(at), way.length - 2);
  const t = at - i;
  const [before, from, to, after] = [way[i - 1] ?? way[i]!, way[i]!, way[i + 1]!, way[i + 2] ?? way[i + 1]!];
  const along = (axis: 0 | 1) => {
    const [leave, arrive] = [(to[axis] - before[axis]) / 2, (after[axis] - from[axis]) / 2];
    const rise = to[axis] - from[axis];
    return from[axis] + t * (leave + t * (3 * rise - 2 * leave - arrive + t * (leave + arrive - 2 * rise)));
  };
  return [along(0), along(1)];
}

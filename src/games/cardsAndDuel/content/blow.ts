import type { Body, ByMoment, Move } from '#kit';

interface Timing {
  /** When the rules count it. */
  readonly landsMs: number;
  readonly endsMs: number;
}

/** A body's blow, drawn back for so long that it touches when it counts. */
export function blow<Look>({ moves }: Body<Look>, name: string, { landsMs, endsMs }: Timing): Move {
  const move = moves[name]!;
  const touches = Number(Object.keys(move.events ?? {})[0]);
  const lands = landsMs / endsMs;
  const shifted = (at: number) =>
    at < touches ? (at / touches) * lands : 1 - ((1 - at) / (1 - touches)) * (1 - lands);
  const shiftedKeys = <T>(byMoment: ByMoment<T>): ByMoment<T> =>
    Object.fromEntries(Object.entries(byMoment).map(([at, what]) => [shifted(Number(at)), what]));
  return {
    ...move,
    ms: endsMs,
    poses: move.poses?.map(shifted),
    looks: Object.fromEntries(
      Object.entries(move.looks ?? {}).map(([slot, looks]) => [slot, shiftedKeys(looks)]),
    ),
    events: shiftedKeys(move.events ?? {}),
  };
}

import type { ByMoment, FigureBody, Move } from '#kit';

interface Timing {
  /** When the game counts the hit. */
  readonly hitMs: number;
  readonly durationMs: number;
}

/**
 * Returns an attack animation of a body with a different timing, so that the weapon touches the target when the game
 * counts the hit.
 */
export function attackMove<Look>(
  { moves }: FigureBody<Look>,
  moveName: string,
  { hitMs, durationMs }: Timing,
): Move {
  const move = moves[moveName]!;
  const originalHitAt = Number(Object.keys(move.events ?? {})[0]);
  const hitAt = hitMs / durationMs;
  const shiftTime = (at: number) =>
    at < originalHitAt ? (at / originalHitAt) * hitAt : 1 - ((1 - at) / (1 - originalHitAt)) * (1 - hitAt);
  const shiftKeys = <T>(byMoment: ByMoment<T>): ByMoment<T> =>
    Object.fromEntries(Object.entries(byMoment).map(([at, value]) => [shiftTime(Number(at)), value]));
  return {
    ...move,
    ms: durationMs,
    poseMoments: move.poseMoments?.map(shiftTime),
    lookChanges: Object.fromEntries(
      Object.entries(move.lookChanges ?? {}).map(([slot, changes]) => [slot, shiftKeys(changes)]),
    ),
    events: shiftKeys(move.events ?? {}),
  };
}

import { GameData } from '#savedata/GameData';

/** The boosts that a video gives, in the order of `GodVideoTimes`. */
const boosts = ['attack', 'income'] as const;

/** Twice as much while the boost lasts. */
export function boosted(boost: (typeof boosts)[number], amount: number): number {
  return (GameData.inst.GodVideoTimes[boosts.indexOf(boost)] ?? 0) > 0 ? amount * 2 : amount;
}

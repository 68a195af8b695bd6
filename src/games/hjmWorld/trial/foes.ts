import { HjmwMapItemType } from '../kinds.ts';
import type { Foe, FoeKind } from '../world/foes.ts';
import { oneOrNone } from '../world/foes.ts';

/** Nobody in the arena is out of its sight. */
const SIGHT = 5000;

/** Who comes with a wave, each stronger than the last one; bosses have waves of their own. */
export function foeOfWave(kind: FoeKind, wave: number): Foe {
  const all = { name: '', sight: SIGHT, coins: 0 } as const;
  if (kind === HjmwMapItemType.Monster)
    return {
      ...all,
      icon: `gw_${(wave % 9) + 1}`,
      hp: 10 * wave,
      atk: wave + 1,
      exp: 1,
      diamonds: oneOrNone,
    };
  return {
    ...all,
    icon: `boss_${(wave % 3) + 1}`,
    hp: 500 + 300 * (wave - 1),
    atk: 5 * (wave + 1),
    exp: 20 * wave,
    diamonds: () => 5 * wave,
    triumph: '打败了BOSS！',
  };
}

export const sizeOfWave = (wave: number): number => Math.min(20, 2 * wave + 3);

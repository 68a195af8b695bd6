/*
 * Derives the strength and number of monsters from a wave number alone, without stored state.
 * `Waves` raises its counters before calling, so waves start at 1.
 */
import { HjmwMapItemType } from '../itemTypes.ts';
import type { MonsterKind, MonsterStats } from '../world/monsterStats.ts';
import { DIAMONDS_PER_BOSS_LEVEL, rollOneDiamond } from '../world/monsterStats.ts';

/** Large enough for the whole arena. */
const ARENA_CHASE_RANGE_PX = 5000;
const MONSTER_PICTURE_COUNT = 9;
const BOSS_PICTURE_COUNT = 3;
const MAX_MONSTERS_PER_WAVE = 20;

/** Monsters become stronger with each wave. Waves of bosses are counted separately. */
export function monsterStatsOfWave(kind: MonsterKind, wave: number): MonsterStats {
  const commonStats = { name: '', chaseRange: ARENA_CHASE_RANGE_PX, coins: 0 } as const;
  if (kind === HjmwMapItemType.Monster)
    return {
      ...commonStats,
      pictureName: `gw_${(wave % MONSTER_PICTURE_COUNT) + 1}`,
      hp: 10 * wave,
      attackPower: wave + 1,
      exp: 1,
      rollDiamondCount: rollOneDiamond,
    };
  // The first boss has 500 hp and 10 attack power, the third 1100 and 20. The remainder cycles the
  // pictures: waves 1, 2 and 3 give boss_2, boss_3 and boss_1.
  return {
    ...commonStats,
    pictureName: `boss_${(wave % BOSS_PICTURE_COUNT) + 1}`,
    hp: 500 + 300 * (wave - 1),
    attackPower: 5 * (wave + 1),
    exp: 20 * wave,
    rollDiamondCount: () => DIAMONDS_PER_BOSS_LEVEL * wave,
    victoryMessage: '打败了BOSS！',
  };
}

/**
 * Wave 1 has 5 monsters and wave 8 has 19; from wave 9 on, the limit of 20 applies.
 */
export const monsterCountOfWave = (wave: number): number => Math.min(MAX_MONSTERS_PER_WAVE, 2 * wave + 3);

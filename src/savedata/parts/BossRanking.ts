import { DateUtil } from '#core/DateUtil';
import { Utils } from '#core/Utils';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';

export interface RankingEntry {
  id: number;
  /** Damage dealt to the boss. */
  hurt: number;
  /** 0: the player. 1: a rival with fixed damage. Above 1: damage that a rival adds per minute of the day. */
  type: number;
}

const PLAYER_TYPE = 0;
const FIXED_DAMAGE_TYPE = 1;

class BossRankingFields {
  /** Id of the player in the ranking. */
  userId = 12478658;
  /** Number of attacks on the boss today. Nothing counts them at present. */
  atkBoss = 0;
  /** The ranking. `getTopData` sorts it. */
  topData = records<RankingEntry>();
}

/** A ranking of damage dealt to a boss. All rivals are made up. No screen shows it at present. */
export class BossRanking extends createPartClass(BossRankingFields, {}) {
  /** Id of the player in the ranking. */
  get userId(): number {
    return this.gameData.userId;
  }

  /** Creates a new ranking with random rivals. */
  buildBossRanking(): void {
    // The first number is the minimum number of rivals, the others are the range of their damage.
    this.gameData.topData = [
      ...createRivals(2, growingDamage(100, 5000)),
      ...createRivals(3, fixedDamage(50000, 200000)),
      ...createRivals(3, fixedDamage(10000, 100000)),
      ...createRivals(3, fixedDamage(100, 10000)),
      { id: this.userId, hurt: 0, type: PLAYER_TYPE },
    ];
    this.saveData();
  }

  /** Updates the ranking and returns it, highest damage first. Doesn't store the save. */
  getTopData(): RankingEntry[] {
    const { topData } = this.gameData;
    const now = new Date(DateUtil.getCrtTime());
    const minutesSinceMidnight = now.getHours() * 60 + now.getMinutes();
    for (const entry of topData) {
      const hasGrowingDamage = entry.type > FIXED_DAMAGE_TYPE;
      if (!hasGrowingDamage) continue;
      // Saves have no other field for this.
      const damagePerMinute = entry.type;
      entry.hurt = minutesSinceMidnight * damagePerMinute;
    }
    return topData.sort((a, b) => b.hurt - a.hurt);
  }

  /** Returns the player's entry and its index in the ranking. */
  getUserRank(): { index: number; data: RankingEntry } | undefined {
    const ranking = this.getTopData();
    const index = ranking.findIndex((entry) => entry.id === this.userId);
    const data = ranking[index];
    return data && { index, data };
  }

  /** Adds to the damage that the player has dealt. Doesn't store the save. */
  setUserHurtBoss(damage: number): void {
    for (const entry of this.gameData.topData) if (entry.id === this.userId) entry.hurt += damage;
  }
}

type RivalDamage = Omit<RankingEntry, 'id'>;

/** Returns a function that gives a rival random damage, which then stays the same. */
const fixedDamage = (min: number, limit: number) => (): RivalDamage => ({
  hurt: Utils.MakeRandomInt(limit, min),
  type: FIXED_DAMAGE_TYPE,
});

/** Returns a function that gives a rival random damage per minute of the day. */
const growingDamage = (min: number, limit: number) => (): RivalDamage => ({
  hurt: 0,
  // Above 1, the type is the damage per minute.
  type: Utils.MakeRandomInt(limit, min),
});

/** Creates a random number of rivals, from `minCount` to 5. */
function createRivals(minCount: number, createDamage: () => RivalDamage): RankingEntry[] {
  const count = Utils.MakeRandomInt(6, minCount);
  return Array.from({ length: count }, () => ({
    id: Utils.MakeRandomInt(999999, 100000),
    ...createDamage(),
  }));
}

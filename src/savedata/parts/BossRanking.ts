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
    this.gameData.topData = [
      ...createRivals({ minCount: 2, createDamage: damagePerMinuteBetween(100, 5000) }),
      ...createRivals({ minCount: 3, createDamage: damageBetween(50000, 200000) }),
      ...createRivals({ minCount: 3, createDamage: damageBetween(10000, 100000) }),
      ...createRivals({ minCount: 3, createDamage: damageBetween(100, 10000) }),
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
      const damagePerMinute = damagePerMinuteOf(entry);
      if (damagePerMinute !== null) entry.hurt = minutesSinceMidnight * damagePerMinute;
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

interface RivalOptions {
  readonly minCount: number;
  readonly createDamage: () => RivalDamage;
}

/** Returns the damage that a rival adds per minute of the day, or null if the damage of this entry doesn't grow. */
function damagePerMinuteOf({ type }: RankingEntry): number | null {
  return type > FIXED_DAMAGE_TYPE ? type : null;
}

/** Returns a function that gives a rival random damage, which then stays the same. */
const damageBetween = (min: number, limit: number) => (): RivalDamage => ({
  hurt: Utils.MakeRandomInt(limit, min),
  type: FIXED_DAMAGE_TYPE,
});

/** Returns a function that gives a rival random damage per minute of the day. */
const damagePerMinuteBetween = (min: number, limit: number) => (): RivalDamage => ({
  hurt: 0,
  // Above 1, the type is the damage per minute.
  type: Utils.MakeRandomInt(limit, min),
});

/** Creates a random number of rivals, from `minCount` to 5. */
function createRivals({ minCount, createDamage }: RivalOptions): RankingEntry[] {
  const count = Utils.MakeRandomInt(6, minCount);
  return Array.from({ length: count }, () => ({
    id: Utils.MakeRandomInt(999999, 100000),
    ...createDamage(),
  }));
}

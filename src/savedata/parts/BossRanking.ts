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

interface RivalGroup {
  readonly minCount: number;
  readonly minDamage: number;
  /** Damage is below this number. */
  readonly damageLimit: number;
  /** Whether the damage is dealt in every minute of the day, instead of once. */
  readonly isPerMinute?: boolean;
}

/** Rivals of different strength. */
const RIVAL_GROUPS: readonly RivalGroup[] = [
  { minCount: 2, minDamage: 100, damageLimit: 5000, isPerMinute: true },
  { minCount: 3, minDamage: 50000, damageLimit: 200000 },
  { minCount: 3, minDamage: 10000, damageLimit: 100000 },
  { minCount: 3, minDamage: 100, damageLimit: 10000 },
];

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
    const rivals = RIVAL_GROUPS.flatMap(createRivals);
    const player = { id: this.userId, hurt: 0, type: PLAYER_TYPE };
    this.gameData.topData = [...rivals, player];
    this.saveData();
  }

  /** Updates the ranking and returns it, highest damage first. Doesn't store the save. */
  getTopData(): RankingEntry[] {
    const { topData } = this.gameData;
    const minutes = minutesSinceMidnight();
    for (const entry of topData) updateDamage(entry, minutes);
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

function minutesSinceMidnight(): number {
  const now = new Date(DateUtil.getCrtTime());
  return now.getHours() * 60 + now.getMinutes();
}

/** Updates the damage of a rival who adds some in every minute. The damage of other entries stays. */
function updateDamage(entry: RankingEntry, minutes: number): void {
  const isGrowing = entry.type > FIXED_DAMAGE_TYPE;
  if (!isGrowing) return;
  const damagePerMinute = entry.type;
  entry.hurt = minutes * damagePerMinute;
}

/** Creates a random number of rivals, from `minCount` to 5. */
function createRivals({ minCount, minDamage, damageLimit, isPerMinute }: RivalGroup): RankingEntry[] {
  const count = randomInt({ from: minCount, below: 6 });
  return Array.from({ length: count }, () => {
    const id = randomInt({ from: 100000, below: 999999 });
    const damage = randomInt({ from: minDamage, below: damageLimit });
    return isPerMinute ? growingRival(id, damage) : fixedRival(id, damage);
  });
}

const randomInt = ({ from, below }: { readonly from: number; readonly below: number }) =>
  Utils.MakeRandomInt(below, from);

/** A rival whose damage stays the same. */
const fixedRival = (id: number, damage: number) => ({ id, hurt: damage, type: FIXED_DAMAGE_TYPE });

/** A rival whose damage to the boss is 0 at midnight and grows every minute. */
const growingRival = (id: number, damagePerMinute: number) => ({ id, hurt: 0, type: damagePerMinute });

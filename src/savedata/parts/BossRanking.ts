import { DateUtil } from '#core/DateUtil';
import { Utils } from '#core/Utils';
import { records } from '../fillInDefaults.ts';
import { savePart } from '../SavePart.ts';

export interface RankingEntry {
  id: number;
  /** Damage dealt to the boss. */
  hurt: number;
  /** 0: the player. 1: a rival with fixed damage. Above 1: damage that a rival adds per minute of the day. */
  type: number;
}

class BossRankingFields {
  /** The player's id in the ranking. */
  userId = 12478658;
  /** Number of attacks on the boss today. Nothing counts them at present. */
  atkBoss = 0;
  /** The ranking. Sorted only when it is read. */
  topData = records<RankingEntry>();
}

/** A ranking of damage dealt to a boss. All rivals are made up. No screen shows it at present. */
export class BossRanking extends savePart(BossRankingFields, {}) {
  get userId(): number {
    return this.gameData.userId;
  }

  /** Creates a new ranking with random rivals. */
  buildBossRanking(): void {
    // This function expects the maximum first, then the minimum.
    const { MakeRandomInt } = Utils;
    const createRivals = (count: number, createEntry: () => Omit<RankingEntry, 'id'>) =>
      Array.from({ length: count }, () => ({ id: MakeRandomInt(999999, 100000), ...createEntry() }));
    const active = createRivals(MakeRandomInt(6, 2), () => ({ hurt: 0, type: MakeRandomInt(5000, 100) }));
    const strong = createRivals(MakeRandomInt(6, 3), () => ({ hurt: MakeRandomInt(200000, 50000), type: 1 }));
    const average = createRivals(MakeRandomInt(6, 3), () => ({
      hurt: MakeRandomInt(100000, 10000),
      type: 1,
    }));
    const weak = createRivals(MakeRandomInt(6, 3), () => ({ hurt: MakeRandomInt(10000, 100), type: 1 }));
    const player = { id: this.userId, hurt: 0, type: 0 };
    this.gameData.topData = [...active, ...strong, ...average, ...weak, player];
    this.saveData();
  }

  /** Returns the current ranking, highest damage first. Doesn't store the save. */
  getTopData(): RankingEntry[] {
    const now = new Date(DateUtil.getCrtTime());
    const minutes = now.getHours() * 60 + now.getMinutes();
    for (const entry of this.gameData.topData) if (entry.type > 1) entry.hurt = minutes * entry.type;
    return this.gameData.topData.sort((a, b) => b.hurt - a.hurt);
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

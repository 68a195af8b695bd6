import { DateUtil } from '#core/DateUtil';
import { Utils } from '#core/Utils';
import { records } from '../fillInDefaults.ts';
import { savePart } from '../SavePart.ts';

export interface RankingEntry {
  id: number;
  /** The damage done. */
  hurt: number;
  /** 0 the player, 1 fixed damage, above that the damage that grows with every minute of the day. */
  type: number;
}

class BossRankingFields {
  userId = 12478658;
  atkBoss = 0;
  topData = records<RankingEntry>();
}

/** A made-up ranking of damage done to a boss, with the player in it. */
export class BossRanking extends savePart(BossRankingFields, {}) {
  get userId(): number {
    return this.gameData.userId;
  }

  buildBossRanking(): void {
    const { MakeRandomInt } = Utils;
    const createRivals = (count: number, createEntry: () => Omit<RankingEntry, 'id'>) =>
      Array.from({ length: count }, () => ({ id: MakeRandomInt(999999, 100000), ...createEntry() }));
    this.gameData.topData = [
      ...createRivals(MakeRandomInt(6, 2), () => ({ hurt: 0, type: MakeRandomInt(5000, 100) })),
      ...createRivals(MakeRandomInt(6, 3), () => ({ hurt: MakeRandomInt(200000, 50000), type: 1 })),
      ...createRivals(MakeRandomInt(6, 3), () => ({ hurt: MakeRandomInt(100000, 10000), type: 1 })),
      ...createRivals(MakeRandomInt(6, 3), () => ({ hurt: MakeRandomInt(10000, 100), type: 1 })),
      { id: this.userId, hurt: 0, type: 0 },
    ];
    this.saveData();
  }

  /** The ranking as it stands now, the most damage first. The next save writes it. */
  getTopData(): RankingEntry[] {
    const now = new Date(DateUtil.getCrtTime());
    const minutes = now.getHours() * 60 + now.getMinutes();
    for (const entry of this.gameData.topData) if (entry.type > 1) entry.hurt = minutes * entry.type;
    return this.gameData.topData.sort((a, b) => b.hurt - a.hurt);
  }

  /** The player's place from 0, and entry. */
  getUserRank(): { index: number; data: RankingEntry } | undefined {
    const ranking = this.getTopData();
    const index = ranking.findIndex((entry) => entry.id === this.userId);
    const data = ranking[index];
    return data && { index, data };
  }

  /** The next save writes it. */
  setUserHurtBoss(damage: number): void {
    for (const entry of this.gameData.topData) if (entry.id === this.userId) entry.hurt += damage;
  }
}

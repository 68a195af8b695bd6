import { EventNames } from '#core/EventNames';
import type { Levels } from '../levels.ts';
import { incrementLevel, levelOf } from '../levels.ts';
import { createPartClass } from '../SavePart.ts';

class DuVuFields {
  DuvuCoin = 0;
  duvuLevel = 1;
  duvuExp = 0;
  /** Level of each attribute, by its id. */
  duvuAttrLv: Levels = [];
  duvuSkillPoint = 0;
}

export class DuVu extends createPartClass(DuVuFields, {
  DuvuCoin: { field: 'DuvuCoin', eventAfterSave: EventNames.MVC_MALOCASH_CHANGE },
  duvuLevel: { field: 'duvuLevel' },
  duvuExp: { field: 'duvuExp' },
  duvuSkillPoint: { field: 'duvuSkillPoint' },
}) {
  /** Coins earned in the current battle. */
  gameCoin = 0;

  /** Returns the level of an attribute. */
  getDuvuAttrLv(id: number): number {
    return levelOf(this.gameData.duvuAttrLv, id);
  }

  /** Raises the level of an attribute by one. */
  upDuvuAttrLv(id: number): void {
    incrementLevel(this.gameData.duvuAttrLv, id);
    this.saveData();
  }
}

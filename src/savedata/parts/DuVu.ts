import { EventNames } from '#core/EventNames';
import type { Levels } from '../levels.ts';
import { incrementLevel, levelOf } from '../levels.ts';
import { createPartClass } from '../SavePart.ts';

class DuVuFields {
  /** Coins of the player in this game. */
  DuvuCoin = 0;
  /** Level of the player in this game. */
  duvuLevel = 1;
  /** Experience of the player in this game. */
  duvuExp = 0;
  /** Level of each attribute, by its id. */
  duvuAttrLv: Levels = [];
  /** Points that the player can still spend on attributes. */
  duvuSkillPoint = 0;
}

export class DuVu extends createPartClass(DuVuFields, {
  /** Coins of the player in this game. */
  DuvuCoin: { field: 'DuvuCoin', eventAfterSave: EventNames.MVC_MALOCASH_CHANGE },
  /** Level of the player in this game. */
  duvuLevel: { field: 'duvuLevel' },
  /** Experience of the player in this game. */
  duvuExp: { field: 'duvuExp' },
  /** Points that the player can still spend on attributes. */
  duvuSkillPoint: { field: 'duvuSkillPoint' },
}) {
  /** Coins that the player has earned in the current battle. */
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

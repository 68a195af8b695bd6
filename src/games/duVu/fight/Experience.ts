import { GameData } from '#savedata/GameData';
import { attributeValueOf, DuVuAttrKind, expForNextLevel } from '../attributes.ts';
import type { LvBar } from '../ui/GameDuVu.gen.ts';

/** The player's level and experience. */
export class Experience {
  constructor(private readonly bar: LvBar) {
    this.updateBar();
  }

  /**
   * Returns whether the player has reached a new level. One call adds at most one level; the remaining experience
   * counts towards the next.
   */
  addExperience(exp: number): boolean {
    const save = GameData.inst;
    const neededExp = expForNextLevel(save.duvuLevel);
    const totalExp = save.duvuExp + exp * (1 + attributeValueOf(DuVuAttrKind.ExpAdd));
    const isNewLevel = totalExp >= neededExp;
    if (isNewLevel) {
      save.duvuLevel++;
      save.duvuSkillPoint++;
    }
    save.duvuExp = isNewLevel ? totalExp - neededExp : totalExp;
    this.updateBar();
    return isNewLevel;
  }

  private updateBar(): void {
    const { duvuLevel, duvuExp } = GameData.inst;
    this.bar.m_lv.text = `等级 ${duvuLevel}`;
    this.bar.max = expForNextLevel(duvuLevel);
    this.bar.value = duvuExp;
  }
}

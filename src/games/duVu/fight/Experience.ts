import { GameData } from '#savedata/GameData';
import { attributeValueOf, DuVuAttrKind, expForNextLevel } from '../attributes.ts';
import type { LvBar } from '../ui/GameDuVu.gen.ts';

/** The player's level and experience. */
export class Experience {
  constructor(private readonly bar: LvBar) {
    this.adaptBarToLevel();
    bar.value = GameData.inst.duvuExp;
  }

  /**
   * Returns whether the player has reached a new level. One call adds at most one level; the remaining experience
   * counts towards the next.
   */
  addExperience(exp: number): boolean {
    const { bar } = this;
    const save = GameData.inst;
    bar.value += exp * (1 + attributeValueOf(DuVuAttrKind.ExpAdd));
    const isNewLevel = bar.value >= bar.max;
    if (isNewLevel) {
      bar.value -= bar.max;
      save.duvuLevel++;
      save.duvuSkillPoint++;
      this.adaptBarToLevel();
    }
    save.duvuExp = bar.value;
    return isNewLevel;
  }

  private adaptBarToLevel(): void {
    this.bar.m_lv.text = `等级 ${GameData.inst.duvuLevel}`;
    this.bar.max = expForNextLevel(GameData.inst.duvuLevel);
  }
}

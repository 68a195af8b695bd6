import { GameData } from '#savedata/GameData';
import { attributeValueOf, DuVuAttrKind, expForNextLevel } from '../attributes.ts';
import type { LvBar } from '../ui/GameDuVu.gen.ts';

/** How far the fighter is on his way to the next level. */
export class Experience {
  constructor(private readonly bar: LvBar) {
    this.showLevel();
    bar.value = GameData.inst.duvuExp;
  }

  /** Tells whether it was enough for a level. One gain is worth one at most; what is over counts for the next. */
  add(exp: number): boolean {
    const { bar } = this;
    const save = GameData.inst;
    bar.value += exp * (1 + attributeValueOf(DuVuAttrKind.ExpAdd));
    const isNewLevel = bar.value >= bar.max;
    if (isNewLevel) {
      bar.value -= bar.max;
      save.duvuLevel++;
      save.duvuSkillPoint++;
      this.showLevel();
    }
    save.duvuExp = bar.value;
    return isNewLevel;
  }

  private showLevel(): void {
    this.bar.m_lv.text = `等级 ${GameData.inst.duvuLevel}`;
    this.bar.max = expForNextLevel(GameData.inst.duvuLevel);
  }
}

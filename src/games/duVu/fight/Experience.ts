import { GameData } from '#savedata/GameData';
import { amountOf, DuVuAttrKind, expFor } from '../attributes.ts';
import type { LvBar } from '../ui/GameDuVu.gen.ts';

/** How far the fighter is on his way to the next level. */
export class Experience {
  constructor(private readonly bar: LvBar) {
    this.showLevel();
    bar.value = GameData.inst.duvuExp;
  }

  /** Tells whether it was enough for a level. One gain is worth one at most; what is over counts for the next. */
  gain(exp: number): boolean {
    const { bar } = this;
    const save = GameData.inst;
    bar.value += exp * (1 + amountOf(DuVuAttrKind.ExpAdd));
    const isEnough = bar.value >= bar.max;
    if (isEnough) {
      bar.value -= bar.max;
      save.duvuLevel++;
      save.duvuSkillPoint++;
      this.showLevel();
    }
    save.duvuExp = bar.value;
    return isEnough;
  }

  private showLevel(): void {
    this.bar.m_lv.text = `等级 ${GameData.inst.duvuLevel}`;
    this.bar.max = expFor(GameData.inst.duvuLevel);
  }
}

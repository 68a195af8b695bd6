import { SoundMgr } from '#core/SoundMgr';
import { DuVuAttrKind, learnt } from '../attributes.ts';
import type { BtnSk2 } from '../ui/GameDuVu.gen.ts';
import { DuVuSkillType, DuVuSkillUse, stances } from './acts.ts';

/** What the bar gains in a step, and by a stroke. */
const PER_STEP = 2;
const PER_STROKE = 20;

/**
 * The charge of the staff: a bar that fills level after level while the button is held, and that strokes fill too. The
 * button shows it, and is where it is kept. It moves on from one state to the next when an action of the figure has
 * ended; `moveOn` says which one comes then.
 */
export class Charge {
  stance = DuVuSkillType.SkillPG;
  state = DuVuSkillUse.SkillNo;
  /** Whether the bar fills now. */
  private fills = false;

  constructor(
    private readonly button: BtnSk2,
    /** Hears of each level that is reached. */
    private readonly onRise: () => void,
  ) {
    button.m_bar.value = 0;
    button.m_pn.selectedIndex = 0;
  }

  get level(): number {
    return this.button.m_pn.selectedIndex;
  }

  get isIdle(): boolean {
    return this.state === DuVuSkillUse.SkillNo;
  }

  private get mayRise(): boolean {
    return this.level < this.button.m_lv.selectedIndex;
  }

  learn(): void {
    this.button.m_lv.selectedIndex = learnt(DuVuAttrKind.GunZHong)?.Point ?? 0;
  }

  /** Begins, and tells which action shows it. */
  begin(walks: boolean): string {
    this.state = DuVuSkillUse.SkillXuLiPre;
    return stances[this.stance].raise(walks);
  }

  /** The button is let go: what was charged comes down with the end of the pose. */
  release(): void {
    if (this.state !== DuVuSkillUse.SkillXuLiPre && this.state !== DuVuSkillUse.SkillXuLi) return;
    this.fills = false;
    this.state = DuVuSkillUse.SkillUsing;
  }

  /** An action has ended: the next one, or null when the blow lands now. */
  moveOn(walks: boolean): string | null {
    const { keep, release } = stances[this.stance];
    if (this.state === DuVuSkillUse.SkillUsing) {
      this.state = DuVuSkillUse.SkillEnd;
      return release(this.level);
    }
    if (this.state === DuVuSkillUse.SkillEnd) return null;
    if (this.state === DuVuSkillUse.SkillXuLi) this.fills = this.mayRise;
    this.state = DuVuSkillUse.SkillXuLi;
    return keep(this.level, walks);
  }

  /** After the blow nothing is left. */
  spend(): void {
    this.state = DuVuSkillUse.SkillNo;
    this.fills = false;
    this.button.m_bar.value = 0;
    this.button.m_pn.selectedIndex = 0;
  }

  addStroke(): void {
    if (!this.mayRise) return;
    this.button.m_bar.value += PER_STROKE;
    if (this.isFull) this.rise();
  }

  update(): void {
    if (!this.fills) return;
    if (!this.isFull) {
      this.button.m_bar.value += PER_STEP;
      return;
    }
    this.rise();
    this.fills = false;
    // The next level has a pose of its own, and the bar waits for it.
    if (this.stance === DuVuSkillType.SkillLG && this.mayRise) this.state = DuVuSkillUse.SkillXuLiPre;
  }

  private get isFull(): boolean {
    return this.button.m_bar.value >= this.button.m_bar.max;
  }

  private rise(): void {
    this.button.m_bar.value = 0;
    this.button.m_pn.selectedIndex++;
    SoundMgr.instance.playSound('DuVu/xvli');
    this.onRise();
  }
}

import { SoundMgr } from '#core/SoundMgr';
import { DuVuAttrKind, skillRowOf } from '../attributes.ts';
import type { BtnSk2 } from '../ui/GameDuVu.gen.ts';
import { DuVuSkillType, DuVuSkillUse, stances } from './stances.ts';

/** What the bar gains in a step, and by a stroke. */
const CHARGE_PER_STEP = 2;
const CHARGE_PER_ATTACK = 20;

/**
 * The charge of the staff: a bar that fills level after level while the button is held, and that strokes fill too. The
 * button shows it, and is where it is kept. It moves on from one state to the next when an action of the figure has
 * ended; `moveOn` says which one comes then.
 */
export class Charge {
  stance = DuVuSkillType.SkillPG;
  state = DuVuSkillUse.SkillNo;
  /** Whether the bar fills now. */
  private isFilling = false;

  constructor(
    private readonly button: BtnSk2,
    /** Hears of each level that is reached. */
    private readonly onLevelUp: () => void,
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

  private get canLevelUp(): boolean {
    return this.level < this.button.m_lv.selectedIndex;
  }

  readAttributes(): void {
    this.button.m_lv.selectedIndex = skillRowOf(DuVuAttrKind.GunZHong)?.Point ?? 0;
  }

  /** Begins, and tells which action shows it. */
  begin(isWalking: boolean): string {
    this.state = DuVuSkillUse.SkillXuLiPre;
    return stances[this.stance].chargeStart(isWalking);
  }

  /** The button is let go: what was charged comes down with the end of the pose. */
  release(): void {
    if (this.state !== DuVuSkillUse.SkillXuLiPre && this.state !== DuVuSkillUse.SkillXuLi) return;
    this.isFilling = false;
    this.state = DuVuSkillUse.SkillUsing;
  }

  /** An action has ended: the next one, or null when the blow lands now. */
  nextAction(isWalking: boolean): string | null {
    const { chargeLoop, release } = stances[this.stance];
    if (this.state === DuVuSkillUse.SkillUsing) {
      this.state = DuVuSkillUse.SkillEnd;
      return release(this.level);
    }
    if (this.state === DuVuSkillUse.SkillEnd) return null;
    if (this.state === DuVuSkillUse.SkillXuLi) this.isFilling = this.canLevelUp;
    this.state = DuVuSkillUse.SkillXuLi;
    return chargeLoop(this.level, isWalking);
  }

  /** After the blow nothing is left. */
  reset(): void {
    this.state = DuVuSkillUse.SkillNo;
    this.isFilling = false;
    this.button.m_bar.value = 0;
    this.button.m_pn.selectedIndex = 0;
  }

  addAttack(): void {
    if (!this.canLevelUp) return;
    this.button.m_bar.value += CHARGE_PER_ATTACK;
    if (this.isFull) this.levelUp();
  }

  update(): void {
    if (!this.isFilling) return;
    if (!this.isFull) {
      this.button.m_bar.value += CHARGE_PER_STEP;
      return;
    }
    this.levelUp();
    this.isFilling = false;
    // The next level has a pose of its own, and the bar waits for it.
    if (this.stance === DuVuSkillType.SkillLG && this.canLevelUp) this.state = DuVuSkillUse.SkillXuLiPre;
  }

  private get isFull(): boolean {
    return this.button.m_bar.value >= this.button.m_bar.max;
  }

  private levelUp(): void {
    this.button.m_bar.value = 0;
    this.button.m_pn.selectedIndex++;
    SoundMgr.instance.playSound('DuVu/xvli');
    this.onLevelUp();
  }
}

import { SoundMgr } from '#core/SoundMgr';
import { currentSkillRowOf, DuVuAttrKind } from '../attributes.ts';
import type { BtnSk2 } from '../ui/GameDuVu.gen.ts';
import { DuVuSkillType, DuVuSkillUse, stances } from './stances.ts';

/** How much the charge bar gains per step while the button is held, and with each normal attack. */
const CHARGE_PER_STEP = 2;
const CHARGE_PER_ATTACK = 20;

/**
 * The charge of the staff. While the button is held, a bar fills and raises the charge level each time it is full;
 * normal attacks fill it, too. Bar and level are stored in the stance button that shows them. Each animation plays to
 * its end. Then `beginNextPhase` returns the next one.
 */
export class Charge {
  stance = DuVuSkillType.SkillPG;
  chargeState = DuVuSkillUse.SkillNo;
  /** Whether holding the button fills the bar at the moment. */
  private isFilling = false;

  constructor(
    private readonly button: BtnSk2,
    /** Called each time a charge level is reached. */
    private readonly onLevelUp: () => void,
  ) {
    button.m_bar.value = 0;
    button.m_pn.selectedIndex = 0;
  }

  get level(): number {
    return this.button.m_pn.selectedIndex;
  }

  get isIdle(): boolean {
    return this.chargeState === DuVuSkillUse.SkillNo;
  }

  /** The player's upgrades limit how many levels a charge can reach. */
  private get canAddLevel(): boolean {
    return this.level < this.button.m_lv.selectedIndex;
  }

  applyUpgrades(): void {
    this.button.m_lv.selectedIndex = currentSkillRowOf(DuVuAttrKind.GunZHong)?.Point ?? 0;
  }

  /** Starts charging and returns the animation for it. */
  startCharging(isWalking: boolean): string {
    this.chargeState = DuVuSkillUse.SkillXuLiPre;
    return stances[this.stance].chargeStartAnimation(isWalking);
  }

  /** The charge button was released. The attack starts when the current animation ends. */
  release(): void {
    const { chargeState } = this;
    const isCharging = chargeState === DuVuSkillUse.SkillXuLiPre || chargeState === DuVuSkillUse.SkillXuLi;
    if (!isCharging) return;
    this.isFilling = false;
    this.chargeState = DuVuSkillUse.SkillUsing;
  }

  /** Call this when an animation has ended. Returns the next one, or null if the attack hits now. */
  beginNextPhase(isWalking: boolean): string | null {
    const { chargeLoopAnimation, releaseAnimation } = stances[this.stance];
    if (this.chargeState === DuVuSkillUse.SkillEnd) return null;
    if (this.chargeState === DuVuSkillUse.SkillUsing) {
      this.chargeState = DuVuSkillUse.SkillEnd;
      return releaseAnimation(this.level);
    }
    this.continueCharging();
    return chargeLoopAnimation(this.level, isWalking);
  }

  /** When the charging animation has played once, the bar starts to fill, unless the highest level is reached. */
  private continueCharging(): void {
    const hasAnimationPlayedOnce = this.chargeState === DuVuSkillUse.SkillXuLi;
    if (hasAnimationPlayedOnce) this.isFilling = this.canAddLevel;
    this.chargeState = DuVuSkillUse.SkillXuLi;
  }

  reset(): void {
    this.chargeState = DuVuSkillUse.SkillNo;
    this.isFilling = false;
    this.button.m_bar.value = 0;
    this.button.m_pn.selectedIndex = 0;
  }

  /** Each normal attack charges the staff a little. */
  addChargeForAttack(): void {
    if (!this.canAddLevel) return;
    this.button.m_bar.value += CHARGE_PER_ATTACK;
    if (this.isBarFull) this.addChargeLevel();
  }

  update(): void {
    if (!this.isFilling) return;
    if (this.isBarFull) this.completeLevel();
    else this.button.m_bar.value += CHARGE_PER_STEP;
  }

  /** The bar stops until the current animation ends. Then `beginNextPhase` lets it fill again for the next level. */
  private completeLevel(): void {
    this.addChargeLevel();
    this.isFilling = false;
    // If the new level has its own animation, the bar waits until that has also played once.
    const hasAnimationPerLevel = this.stance === DuVuSkillType.SkillLG;
    if (hasAnimationPerLevel && this.canAddLevel) this.chargeState = DuVuSkillUse.SkillXuLiPre;
  }

  private get isBarFull(): boolean {
    return this.button.m_bar.value >= this.button.m_bar.max;
  }

  private addChargeLevel(): void {
    this.button.m_bar.value = 0;
    this.button.m_pn.selectedIndex++;
    SoundMgr.instance.playSound('DuVu/xvli');
    this.onLevelUp();
  }
}

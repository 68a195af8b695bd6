import { Tips } from '#core/Tips';
import { attributeValueOf, DuVuAttrKind, drinkEffect, levelOf } from '../attributes.ts';
import type { GameUI } from '../ui/GameDuVu.gen.ts';

const STUN = { mana: 20, cooldownMs: 10_000 } as const;
/** `lets` is the part of a hit that comes through. */
const ARMOUR = { cooldownMs: 180_000, damageShare: 0.5 } as const;

type VitalsHud = Pick<GameUI, 'm_SXComp' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'>;

/** What keeps the fighter alive: life, mana and energy, his gourd and his spells. All of it is kept where it is shown. */
export class Vitals {
  /** The part of each hit that is ignored. */
  private defence = 0;
  private energyPerMs = 0;
  private maxDrinks = 0;
  private drinks = 0;
  private remainingArmourMs = 0;
  private remainingProtectionMs = 0;
  private hasDied = false;

  constructor(private readonly hud: VitalsHud) {
    for (const button of [hud.m_langBtn, hud.m_dsBtn]) button.m_zz.fillAmount = 0;
  }

  /** Takes over what he has learnt, and is full again. */
  readAttributes(): void {
    const { m_SXComp, m_langBtn, m_dsBtn } = this.hud;
    const bars = [
      [m_SXComp.m_barH, DuVuAttrKind.HP],
      [m_SXComp.m_barM, DuVuAttrKind.MaNA],
      [m_SXComp.m_barQ, DuVuAttrKind.Energy],
    ] as const;
    for (const [bar, kind] of bars) {
      bar.max = attributeValueOf(kind);
      bar.value = bar.max;
    }
    this.defence = attributeValueOf(DuVuAttrKind.Def);
    this.energyPerMs = attributeValueOf(DuVuAttrKind.EnergySpeed) / 1000;
    this.maxDrinks = attributeValueOf(DuVuAttrKind.HuluNum);
    this.setDrinks(this.maxDrinks);
    m_langBtn.visible = levelOf(DuVuAttrKind.Armor) > 0;
    m_dsBtn.visible = levelOf(DuVuAttrKind.Stun) > 0;
  }

  update(ms: number): void {
    const { m_SXComp, m_langBtn, m_dsBtn } = this.hud;
    const { m_barQ } = m_SXComp;
    m_barQ.value = Math.min(m_barQ.max, m_barQ.value + this.energyPerMs * ms);
    m_langBtn.m_zz.fillAmount = Math.max(0, m_langBtn.m_zz.fillAmount - ms / ARMOUR.cooldownMs);
    m_dsBtn.m_zz.fillAmount = Math.max(0, m_dsBtn.m_zz.fillAmount - ms / STUN.cooldownMs);
    this.remainingArmourMs -= ms;
    this.remainingProtectionMs -= ms;
  }

  /** Whether something stands between him and what hits him. */
  get isShielded(): boolean {
    return this.remainingArmourMs > 0 || this.remainingProtectionMs > 0;
  }

  get isDead(): boolean {
    return this.hasDied;
  }

  /** Takes a hit, and tells what it has cost. */
  takeDamage(damage: number): number {
    if (this.hasDied || this.remainingProtectionMs > 0) return 0;
    const { m_barH } = this.hud.m_SXComp;
    const damageTaken = damage * (1 - this.defence) * (this.remainingArmourMs > 0 ? ARMOUR.damageShare : 1);
    m_barH.value = Math.max(0, m_barH.value - damageTaken);
    this.hasDied = m_barH.value <= 0;
    return damageTaken;
  }

  revive(): void {
    const { m_barH } = this.hud.m_SXComp;
    this.hasDied = false;
    m_barH.value = m_barH.max;
    this.setDrinks(this.maxDrinks);
  }

  /** Nothing hurts him for a while. */
  makeInvulnerable(ms: number): void {
    this.remainingProtectionMs = ms;
  }

  /** Whether there was enough. */
  spendEnergy(energy: number): boolean {
    const { m_barQ } = this.hud.m_SXComp;
    if (m_barQ.value < energy) return false;
    m_barQ.value -= energy;
    return true;
  }

  private setDrinks(drinks: number): void {
    this.drinks = drinks;
    this.hud.m_hlBtn.m_zz.fillAmount = drinks / this.maxDrinks;
  }

  /** Tells how much life a draught has given back; null when the gourd is empty. */
  drink(): number | null {
    if (this.drinks < 1 || this.hasDied) return null;
    this.setDrinks(this.drinks - 1);
    const { m_barH, m_barM } = this.hud.m_SXComp;
    const { hp, mana } = drinkEffect();
    const healed = Math.min(hp, m_barH.max - m_barH.value);
    m_barH.value += healed;
    m_barM.value = Math.min(m_barM.max, m_barM.value + mana);
    return healed;
  }

  /** Whether the armour was ready. */
  castArmour(): boolean {
    const { m_zz } = this.hud.m_langBtn;
    if (m_zz.fillAmount > 0) return false;
    m_zz.fillAmount = 1;
    this.remainingArmourMs = (30 + 5 * levelOf(DuVuAttrKind.Armor)) * 1000;
    return true;
  }

  /** For how many milliseconds the spell holds foes; 0 when it was not ready. */
  castStun(): number {
    const { m_SXComp, m_dsBtn } = this.hud;
    if (m_dsBtn.m_zz.fillAmount > 0) return 0;
    if (m_SXComp.m_barM.value < STUN.mana) {
      Tips.showTips('法力不足，喝葫芦能补');
      return 0;
    }
    m_SXComp.m_barM.value -= STUN.mana;
    m_dsBtn.m_zz.fillAmount = 1;
    return (1 + 0.5 * levelOf(DuVuAttrKind.Stun)) * 1000;
  }
}

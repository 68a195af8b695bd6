import { Tips } from '#core/Tips';
import { amountOf, DuVuAttrKind, draught, levelOf } from '../attributes.ts';
import type { GameUI } from '../ui/GameDuVu.gen.ts';

const STUN = { mana: 20, cooldownMs: 10_000 } as const;
/** `lets` is the part of a hit that comes through. */
const ARMOUR = { cooldownMs: 180_000, lets: 0.5 } as const;

type Shown = Pick<GameUI, 'm_SXComp' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'>;

/** What keeps the fighter alive: life, mana and energy, his gourd and his spells. All of it is kept where it is shown. */
export class Vitals {
  /** The part of each hit that is ignored. */
  private defence = 0;
  private energyPerMs = 0;
  private mostDraughts = 0;
  private draughts = 0;
  private armourMs = 0;
  private safeMs = 0;
  private hasFallen = false;

  constructor(private readonly hud: Shown) {
    for (const button of [hud.m_langBtn, hud.m_dsBtn]) button.m_zz.fillAmount = 0;
  }

  /** Takes over what he has learnt, and is full again. */
  learn(): void {
    const { m_SXComp, m_langBtn, m_dsBtn } = this.hud;
    const bars = [
      [m_SXComp.m_barH, DuVuAttrKind.HP],
      [m_SXComp.m_barM, DuVuAttrKind.MaNA],
      [m_SXComp.m_barQ, DuVuAttrKind.Energy],
    ] as const;
    for (const [bar, kind] of bars) {
      bar.max = amountOf(kind);
      bar.value = bar.max;
    }
    this.defence = amountOf(DuVuAttrKind.Def);
    this.energyPerMs = amountOf(DuVuAttrKind.EnergySpeed) / 1000;
    this.mostDraughts = amountOf(DuVuAttrKind.HuluNum);
    this.fillGourd(this.mostDraughts);
    m_langBtn.visible = levelOf(DuVuAttrKind.Armor) > 0;
    m_dsBtn.visible = levelOf(DuVuAttrKind.Stun) > 0;
  }

  update(ms: number): void {
    const { m_SXComp, m_langBtn, m_dsBtn } = this.hud;
    const { m_barQ } = m_SXComp;
    m_barQ.value = Math.min(m_barQ.max, m_barQ.value + this.energyPerMs * ms);
    m_langBtn.m_zz.fillAmount = Math.max(0, m_langBtn.m_zz.fillAmount - ms / ARMOUR.cooldownMs);
    m_dsBtn.m_zz.fillAmount = Math.max(0, m_dsBtn.m_zz.fillAmount - ms / STUN.cooldownMs);
    this.armourMs -= ms;
    this.safeMs -= ms;
  }

  /** Whether something stands between him and what hits him. */
  get isShielded(): boolean {
    return this.armourMs > 0 || this.safeMs > 0;
  }

  get isDown(): boolean {
    return this.hasFallen;
  }

  /** Takes a hit, and tells what it has cost. */
  hurt(damage: number): number {
    if (this.hasFallen || this.safeMs > 0) return 0;
    const { m_barH } = this.hud.m_SXComp;
    const lost = damage * (1 - this.defence) * (this.armourMs > 0 ? ARMOUR.lets : 1);
    m_barH.value = Math.max(0, m_barH.value - lost);
    this.hasFallen = m_barH.value <= 0;
    return lost;
  }

  revive(): void {
    const { m_barH } = this.hud.m_SXComp;
    this.hasFallen = false;
    m_barH.value = m_barH.max;
    this.fillGourd(this.mostDraughts);
  }

  /** Nothing hurts him for a while. */
  protect(ms: number): void {
    this.safeMs = ms;
  }

  /** Whether there was enough. */
  spendEnergy(energy: number): boolean {
    const { m_barQ } = this.hud.m_SXComp;
    if (m_barQ.value < energy) return false;
    m_barQ.value -= energy;
    return true;
  }

  private fillGourd(draughts: number): void {
    this.draughts = draughts;
    this.hud.m_hlBtn.m_zz.fillAmount = draughts / this.mostDraughts;
  }

  /** Tells how much life a draught has given back; null when the gourd is empty. */
  drink(): number | null {
    if (this.draughts < 1 || this.hasFallen) return null;
    this.fillGourd(this.draughts - 1);
    const { m_barH, m_barM } = this.hud.m_SXComp;
    const { hp, mana } = draught();
    const healed = Math.min(hp, m_barH.max - m_barH.value);
    m_barH.value += healed;
    m_barM.value = Math.min(m_barM.max, m_barM.value + mana);
    return healed;
  }

  /** Whether the armour was ready. */
  putOnArmour(): boolean {
    const { m_zz } = this.hud.m_langBtn;
    if (m_zz.fillAmount > 0) return false;
    m_zz.fillAmount = 1;
    this.armourMs = (30 + 5 * levelOf(DuVuAttrKind.Armor)) * 1000;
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

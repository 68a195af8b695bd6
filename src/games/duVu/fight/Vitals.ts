import { Tips } from '#core/Tips';
import { attributeValueOf, DuVuAttrKind, drinkEffect, upgradeLevelOf } from '../attributes.ts';
import type { GameUI } from '../ui/GameDuVu.gen.ts';

/** The spells, as sent in `MVC_USE_SKILL`. */
export enum Spell {
  Armour = 1,
  Stun = 2,
}

const STUN_SPELL = { mana: 20, cooldownMs: 10_000, baseSeconds: 1, secondsPerLevel: 0.5 } as const;
/** `damageShare` is the share of a hit that still hurts. */
const ARMOUR_SPELL = { cooldownMs: 180_000, damageShare: 0.5, baseSeconds: 30, secondsPerLevel: 5 } as const;

type VitalsHud = Pick<GameUI, 'm_SXComp' | 'm_hlBtn' | 'm_langBtn' | 'm_dsBtn'>;

/**
 * The player's hit points, mana, energy, gourd and spells. Hit points, mana, energy and cooldowns are stored in the
 * bars and buttons that show them.
 */
export class Vitals {
  /** Share of each hit that is ignored. */
  private defence = 0;
  private energyPerMs = 0;
  private maxDrinks = 0;
  private remainingDrinks = 0;
  private remainingArmourMs = 0;
  private remainingInvulnerableMs = 0;
  isDead = false;

  constructor(private readonly hud: VitalsHud) {
    for (const button of [hud.m_langBtn, hud.m_dsBtn]) button.m_zz.fillAmount = 0;
  }

  /** Applies the current upgrades and refills everything. */
  applyUpgrades(): void {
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
    this.setRemainingDrinks(this.maxDrinks);
    m_langBtn.visible = upgradeLevelOf(DuVuAttrKind.Armor) > 0;
    m_dsBtn.visible = upgradeLevelOf(DuVuAttrKind.Stun) > 0;
  }

  update(ms: number): void {
    const { m_SXComp, m_langBtn: armourButton, m_dsBtn: stunButton } = this.hud;
    const { m_barQ: energyBar } = m_SXComp;
    energyBar.value = Math.min(energyBar.max, energyBar.value + this.energyPerMs * ms);
    continueCooldown(armourButton, ms / ARMOUR_SPELL.cooldownMs);
    continueCooldown(stunButton, ms / STUN_SPELL.cooldownMs);
    this.remainingArmourMs -= ms;
    this.remainingInvulnerableMs -= ms;
  }

  /** Whether armour or the protection after a revival is active. */
  get isShielded(): boolean {
    return this.remainingArmourMs > 0 || this.remainingInvulnerableMs > 0;
  }

  /** Returns the damage after defence and armour, or 0 if the player is dead or invulnerable. */
  takeDamage(damage: number): number {
    if (this.isDead || this.remainingInvulnerableMs > 0) return 0;
    const { m_barH: hpBar } = this.hud.m_SXComp;
    const armourFactor = this.remainingArmourMs > 0 ? ARMOUR_SPELL.damageShare : 1;
    const damageTaken = damage * (1 - this.defence) * armourFactor;
    hpBar.value = Math.max(0, hpBar.value - damageTaken);
    this.isDead = hpBar.value <= 0;
    return damageTaken;
  }

  revive(): void {
    const { m_barH: hpBar } = this.hud.m_SXComp;
    this.isDead = false;
    hpBar.value = hpBar.max;
    this.setRemainingDrinks(this.maxDrinks);
  }

  makeInvulnerable(ms: number): void {
    this.remainingInvulnerableMs = ms;
  }

  /** Returns false, and spends nothing, if there is not enough energy. */
  spendEnergy(energy: number): boolean {
    const { m_barQ: energyBar } = this.hud.m_SXComp;
    if (energyBar.value < energy) return false;
    energyBar.value -= energy;
    return true;
  }

  private setRemainingDrinks(drinks: number): void {
    this.remainingDrinks = drinks;
    this.hud.m_hlBtn.m_zz.fillAmount = drinks / this.maxDrinks;
  }

  /** Returns how many hit points the player has got back, or null if they could not drink. */
  drinkFromGourd(): number | null {
    if (this.remainingDrinks < 1 || this.isDead) return null;
    this.setRemainingDrinks(this.remainingDrinks - 1);
    const { m_barH: hpBar, m_barM: manaBar } = this.hud.m_SXComp;
    const { hp, mana } = drinkEffect();
    const healedHp = Math.min(hp, hpBar.max - hpBar.value);
    hpBar.value += healedHp;
    manaBar.value = Math.min(manaBar.max, manaBar.value + mana);
    return healedHp;
  }

  /** Casts the spell if its cooldown has ended. Returns whether it was cast. */
  castArmour(): boolean {
    const { m_zz: cooldown } = this.hud.m_langBtn;
    if (cooldown.fillAmount > 0) return false;
    cooldown.fillAmount = 1;
    const seconds =
      ARMOUR_SPELL.baseSeconds + ARMOUR_SPELL.secondsPerLevel * upgradeLevelOf(DuVuAttrKind.Armor);
    this.remainingArmourMs = seconds * 1000;
    return true;
  }

  /** Casts the spell if possible. Returns how long the enemies are stunned, in ms, or 0 if it was not cast. */
  castStun(): number {
    const { m_barM: manaBar } = this.hud.m_SXComp;
    const { m_zz: cooldown } = this.hud.m_dsBtn;
    if (cooldown.fillAmount > 0) return 0;
    if (manaBar.value < STUN_SPELL.mana) {
      Tips.showTips('法力不足，喝葫芦能补');
      return 0;
    }
    manaBar.value -= STUN_SPELL.mana;
    cooldown.fillAmount = 1;
    const seconds = STUN_SPELL.baseSeconds + STUN_SPELL.secondsPerLevel * upgradeLevelOf(DuVuAttrKind.Stun);
    return seconds * 1000;
  }
}

/** The fill amount of a spell's button is the remaining share of its cooldown. */
function continueCooldown({ m_zz }: VitalsHud['m_langBtn' | 'm_dsBtn'], elapsedShare: number): void {
  m_zz.fillAmount = Math.max(0, m_zz.fillAmount - elapsedShare);
}

import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import type { ProgressBar } from '#toolkit';
import { HP_PLAYER } from '../kinds.ts';
import type { Player } from '../ui/GameDarevoriReziv.gen.ts';

/** Share of the maximum hit points that the heal button restores. */
const HEAL_SHARE = 0.1;
const REGENERATION_INTERVAL_MS = 1000;

/** The player's hit points. They are stored in the life bar. */
export class Health extends Script<Player> {
  private armour: UiWorldWp | undefined;

  constructor(private readonly bar: ProgressBar) {
    super();
  }

  override awake(): void {
    this.bar.max = HP_PLAYER;
    gameClock.loop(REGENERATION_INTERVAL_MS, this, this.regenerate);
  }

  setArmour(armour: UiWorldWp | undefined): void {
    const { bar } = this;
    this.armour = armour;
    if (armour) bar.max = HP_PLAYER + (armour.Hp ?? 0);
    bar.value = Math.min(bar.max, bar.value);
  }

  restoreFullHp(): void {
    this.bar.value = this.bar.max;
  }

  /** Some armours restore hit points every second while the player is alive. */
  private regenerate(): void {
    const { bar, armour } = this;
    const isAlive = bar.value > 0;
    if (isAlive && armour?.AddHp) bar.value = Math.min(bar.max, bar.value + armour.AddHp);
  }

  /** Restores a part of the hit points. With full health, nothing happens. */
  heal(): void {
    const { bar, owner } = this;
    const missingHp = bar.max - bar.value;
    const healedHp = Math.min(bar.max * HEAL_SHARE, missingHp);
    if (healedHp <= 0) return;
    bar.value += healedHp;
    showDamage(owner.parent ?? owner, owner, Math.round(healedHp), 'healed');
    SoundMgr.instance.playSound('DarevoriReziv/heal');
  }

  /** Returns whether the player has died. */
  takeDamage(damage: number): boolean {
    this.bar.value = Math.max(0, this.bar.value - damage);
    return this.bar.value === 0;
  }
}

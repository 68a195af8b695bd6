import { Utils } from '#core/Utils';
import type { EatingBarhp } from '../ui/ZovaraZuz.gen.ts';

/** In each interval, the player recovers this share of the maximum. */
const REGENERATION_INTERVAL_MS = 3000;
const REGENERATED_HP_SHARE = 0.1;

/** The player's hit points and their bar. They never reach 0: `onRevive` is called instead. */
export class Health {
  private _hpCurrent = 0;
  /** Time since the player last recovered. */
  private timerHp = 0;

  constructor(
    private readonly bar: EatingBarhp,
    private readonly onRevive: () => void,
  ) {}

  get maxHp(): number {
    return this.bar.max;
  }
  /** Doesn't change the current hit points. */
  set maxHp(maxHp: number) {
    this.bar.max = maxHp;
    this.updateHealthBar();
  }

  get hpCurrent(): number {
    return this._hpCurrent;
  }
  /** Without hit points, the player is revived at once. */
  set hpCurrent(hp: number) {
    if (hp <= 0) {
      this.onRevive();
      return;
    }
    this._hpCurrent = Math.min(hp, this.maxHp);
    this.updateHealthBar();
  }

  /** Restores all hit points. */
  refill(): void {
    this.hpCurrent = this.maxHp;
  }

  /** Lets the player recover slowly. Call this in every step. */
  regenerate(ms: number): void {
    this.timerHp += ms;
    if (this.timerHp < REGENERATION_INTERVAL_MS) return;
    this.timerHp = 0;
    this.hpCurrent += this.maxHp * REGENERATED_HP_SHARE;
  }

  private updateHealthBar(): void {
    const { bar, hpCurrent, maxHp } = this;
    bar.value = hpCurrent;
    bar.m_text.text = `${formatHp(hpCurrent)}/${formatHp(maxHp)}`;
  }
}

/** Hit points can be fractions. They are shown as whole numbers, and as at least 1. */
const formatHp = (hp: number): string => Utils.FormatCoin(Math.max(1, Math.round(hp)));

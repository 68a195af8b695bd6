import { Utils } from '#core/Utils';
import type { EatingBarhp } from '../ui/ZovaraZuz.gen.ts';

/** So much of all life comes back in each of these spans. */
const REGENERATION_INTERVAL_MS = 3000;
const REGENERATED_HP_SHARE = 0.1;

/** The player's life with its bar. It never ends: what would end it begins the round anew. */
export class Health {
  private _hpCurrent = 0;
  private timerHp = 0;

  constructor(
    private readonly bar: EatingBarhp,
    private readonly onRevive: () => void,
  ) {}

  get max(): number {
    return this.bar.max;
  }
  /** What the player has stays as it is. */
  set max(max: number) {
    this.bar.max = max;
    this.updateBar();
  }

  get hpCurrent(): number {
    return this._hpCurrent;
  }
  set hpCurrent(hp: number) {
    if (hp <= 0) {
      this.onRevive();
      return;
    }
    this._hpCurrent = Math.min(hp, this.max);
    this.updateBar();
  }

  regenerate(ms: number): void {
    this.timerHp += ms;
    if (this.timerHp < REGENERATION_INTERVAL_MS) return;
    this.timerHp = 0;
    this.hpCurrent += this.max * REGENERATED_HP_SHARE;
  }

  private updateBar(): void {
    const { bar, hpCurrent, max } = this;
    bar.value = hpCurrent;
    bar.m_text.text = `${formatHp(hpCurrent)}/${formatHp(max)}`;
  }
}

/** Life comes back in shares, but is told in whole points: whoever lives has one. */
const formatHp = (hp: number): string => Utils.FormatCoin(Math.max(1, Math.round(hp)));

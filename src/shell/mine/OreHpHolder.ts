import type { ProgressBar } from '#toolkit';
import type { OreRow } from './generateOres.ts';

/** The ore in a block, and what is left of it. */
export class OreHpHolder<Ore extends OreRow> {
  constructor(
    public data: Ore,
    readonly hpBar: ProgressBar,
  ) {
    this.reset(data);
  }

  /** Puts another ore there, whole. */
  reset(ore: Ore): void {
    this.data = ore;
    this.hpBar.max = ore.Hp;
    this.hpBar.value = ore.Hp;
  }
}

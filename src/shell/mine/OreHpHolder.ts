import type { ProgressBar } from '#toolkit';
import type { OreRow } from './generateOres.ts';

/** The ore in a block and its remaining hit points. */
export class OreHpHolder<Ore extends OreRow> {
  constructor(
    public data: Ore,
    readonly hpBar: ProgressBar,
  ) {
    this.reset(data);
  }

  /** Fills the block with another ore. */
  reset(ore: Ore): void {
    this.data = ore;
    this.hpBar.max = ore.Hp;
    this.hpBar.value = ore.Hp;
  }
}

import type { Component, Controller, ProgressBar, TextField, Transition } from '#toolkit';
import type { OreRow } from './generateOres.ts';
import { OreHpHolder } from './OreHpHolder.ts';

/** The parts of a block, which have different names in each game. */
export interface BlockParts {
  readonly view: Component;
  /** Has a page for the `Icon` of each ore, and the page "surface". */
  readonly ore: Controller;
  /** The first page shows the whole block, the second one the broken block. */
  readonly brokenState: Controller;
  /** Has a page for each stage of damage. The first one shows no cracks. */
  readonly cracks: Controller;
  readonly hp: ProgressBar;
  /** Shows the damage of the last hit while `damageAnimation` plays. */
  readonly damageText: TextField;
  readonly damageAnimation: Transition;
  /** Plays when the block is hit but doesn't break. */
  readonly shake: Transition;
}

/** Position of a block in a mine. Line 0 is the surface. */
interface BlockPosition {
  readonly line: number;
  readonly column: number;
}

/** One block of a mine. */
export class Block<Ore extends OreRow> {
  readonly data: OreHpHolder<Ore>;

  constructor(
    private readonly parts: BlockParts,
    ore: Ore,
    readonly position: BlockPosition,
    page: string,
  ) {
    this.data = new OreHpHolder(ore, parts.hp);
    parts.ore.selectedPage = page;
  }

  get ore(): Ore {
    return this.data.data;
  }

  get view(): Component {
    return this.parts.view;
  }

  /** Returns whether the block breaks. */
  hit(damage: number): boolean {
    const { brokenState, cracks, hp, damageText, damageAnimation, shake } = this.parts;
    hp.value -= damage;
    damageText.text = `${damage}`;
    damageAnimation.play();
    cracks.selectedIndex = Math.ceil((1 - hp.filledShare) * (cracks.pages.length - 1));
    const isBroken = hp.value <= 0;
    if (isBroken) brokenState.selectedIndex = 1;
    else shake.play();
    return isBroken;
  }
}

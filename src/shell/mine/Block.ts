import type { Component, Controller, ProgressBar, TextField, Transition } from '#toolkit';
import type { OreRow } from './generateOres.ts';
import { OreHpHolder } from './OreHpHolder.ts';

/** What the parts of a game's own blocks are called there. */
export interface BlockParts {
  readonly view: Component;
  /** A page for the `Icon` of each ore, and "surface". */
  readonly ore: Controller;
  /** Whole, then broken. */
  readonly brokenState: Controller;
  /** A page for each stage, from none on. */
  readonly cracks: Controller;
  readonly hp: ProgressBar;
  /** What the latest blow took, and how that is seen. */
  readonly damageText: TextField;
  readonly damageAnimation: Transition;
  /** How it answers to a blow that leaves it whole. */
  readonly shake: Transition;
}

/** One block of a mine. */
export class Block<Ore extends OreRow> {
  readonly data: OreHpHolder<Ore>;

  constructor(
    private readonly parts: BlockParts,
    ore: Ore,
    page: string,
  ) {
    this.data = new OreHpHolder(ore, parts.hp);
    parts.ore.selectedPage = page;
  }

  get view(): Component {
    return this.parts.view;
  }

  /** Tells whether it breaks. */
  hit(damage: number): boolean {
    const { brokenState, cracks, hp, damageText, damageAnimation, shake } = this.parts;
    hp.value -= damage;
    damageText.text = `${damage}`;
    damageAnimation.play();
    cracks.selectedIndex = Math.ceil((1 - hp.share) * (cracks.pages.length - 1));
    if (hp.value > 0) shake.play();
    else brokenState.selectedIndex = 1;
    return hp.value <= 0;
  }
}

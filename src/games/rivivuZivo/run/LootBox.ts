import type { RivivuZivoGoods } from '#core/rows/rivivuZivo';
import type { Rectangle } from '#engine';
import type { Component } from '#toolkit';
import type { RivivuZivoBoxType } from '../kinds.ts';

const LOCKED_PAGE = 1;

/** A box on the map that still contains goods. */
export class LootBox {
  /** A player within this area can open the box. */
  readonly openingArea: Rectangle;

  constructor(
    /** The box on the map. */
    readonly component: Component,
    readonly goods: RivivuZivoGoods[],
  ) {
    this.openingArea = component.boundsInParent();
  }

  get state(): RivivuZivoBoxType {
    return this.component.getController('type')?.selectedIndex ?? 0;
  }
  set state(type: RivivuZivoBoxType) {
    const controller = this.component.getController('type');
    if (controller) controller.selectedIndex = type;
  }

  /** Whether the player must watch a video to open the box. */
  get isLocked(): boolean {
    return this.component.getController('lock')?.selectedIndex === LOCKED_PAGE;
  }
  set isLocked(locked: boolean) {
    const controller = this.component.getController('lock');
    if (controller) controller.selectedIndex = locked ? LOCKED_PAGE : 0;
  }
}

import type { RivivuZivoGoods } from '#core/rows/rivivuZivo';
import type { Rectangle } from '#engine';
import type { Component } from '#toolkit';
import type { RivivuZivoBoxType } from '../kinds.ts';

const LOCKED_BOX_PAGE = 1;

/** A box on the map that still contains goods. */
export class LootBox {
  /** A player within this area can open the box. */
  readonly rect: Rectangle;

  constructor(
    /** The box on the map. */
    readonly comp: Component,
    readonly goods: RivivuZivoGoods[],
  ) {
    this.rect = comp.boundsInParent();
  }

  get state(): RivivuZivoBoxType {
    return this.comp.getController('type')?.selectedIndex ?? 0;
  }
  set state(state: RivivuZivoBoxType) {
    const controller = this.comp.getController('type');
    if (controller) controller.selectedIndex = state;
  }

  /** Whether the player must watch a video to open the box. */
  get isLocked(): boolean {
    return this.comp.getController('lock')?.selectedIndex === LOCKED_BOX_PAGE;
  }
  set isLocked(locked: boolean) {
    const controller = this.comp.getController('lock');
    if (controller) controller.selectedIndex = locked ? LOCKED_BOX_PAGE : 0;
  }
}

import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { LabItem } from '../items/LabItem.ts';
import { FitLight } from '../ui/GameChemistry.gen.ts';
import { hand } from './hand.ts';

/** Marks every part on the table where the carried item fits. */
export class DropTargetMarkers extends Script<Component> {
  private readonly markers: FitLight[] = [];

  constructor(private readonly layer: Component) {
    super();
  }

  /** Creates as many markers as are needed at once, and hides them while they are not needed. */
  override update(): void {
    const dropTargets = this.findDropTargets();
    while (this.markers.length < dropTargets.length) {
      this.markers.push(this.layer.addChild(FitLight.createInstance()));
    }
    for (const [i, marker] of this.markers.entries()) {
      const dropTarget = dropTargets[i];
      marker.visible = dropTarget !== undefined;
      if (dropTarget) marker.position.copyFrom(dropTarget.middleIn(this.layer));
    }
  }

  private findDropTargets(): DisplayObject[] {
    if (hand.isFree) return [];
    const items = itemsOn(this.owner);
    const carriedItem = items.find((item) => item.isCarried);
    return carriedItem ? items.flatMap((item) => item.dropTargetFor(carriedItem) ?? []) : [];
  }
}

export const itemsOn = (table: DisplayObject): LabItem[] =>
  table.children.flatMap((child) => child.getScript(LabItem) ?? []);

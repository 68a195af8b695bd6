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

  override update(): void {
    const items = hand.isFree ? [] : itemsOn(this.owner);
    const carriedItem = items.find((item) => item.isCarried);
    const fittingParts = carriedItem ? items.flatMap((item) => item.dropTargetFor(carriedItem) ?? []) : [];
    while (this.markers.length < fittingParts.length) {
      this.markers.push(this.layer.addChild(FitLight.createInstance()));
    }
    for (const [i, marker] of this.markers.entries()) {
      const part = fittingParts[i];
      marker.visible = part !== undefined;
      if (!part) continue;
      marker.position.copyFrom(part.middleIn(this.layer));
    }
  }
}

export const itemsOn = (table: DisplayObject): LabItem[] =>
  table.children.flatMap((child) => child.getScript(LabItem) ?? []);

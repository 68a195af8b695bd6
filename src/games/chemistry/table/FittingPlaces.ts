/*
 * While an item on the owner is carried, each update asks the items there for a place that takes
 * it, and puts one light from a reused pool on each place found.
 */
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Component } from '#toolkit';
import { LabItem } from '../things/LabItem.ts';
import { FitLight } from '../ui/GameChemistry.gen.ts';
import { hand } from './hand.ts';

/** Lights up every place on the table where the thing in the hand fits. */
export class FittingPlaces extends Script<Component> {
  /**
   * Only grows; surplus lights stay in the layer, hidden, until they are needed again.
   */
  private readonly lights: FitLight[] = [];

  constructor(private readonly layer: Component) {
    super();
  }

  override update(): void {
    const items = hand.isFree ? [] : itemsOn(this.owner);
    const carried = items.find((item) => item.isCarried);
    // Items that offer no place drop out here, so the list has no gaps and can be paired with the
    // lights by index.
    const places = carried ? items.flatMap((item) => item.placeFor(carried) ?? []) : [];
    while (this.lights.length < places.length) {
      this.lights.push(this.layer.addChild(FitLight.createInstance()));
    }
    // Loops over the lights, not the places, to hide leftovers: with three lights and one place,
    // the last two go dark.
    for (const [i, light] of this.lights.entries()) {
      const place = places[i];
      light.visible = place !== undefined;
      if (!place) continue;
      light.position.copyFrom(place.middleIn(this.layer));
    }
  }
}

/**
 * Covers direct children only, and skips those without a `LabItem` script.
 */
export const itemsOn = (table: DisplayObject): LabItem[] =>
  table.children.flatMap((child) => child.getScript(LabItem) ?? []);

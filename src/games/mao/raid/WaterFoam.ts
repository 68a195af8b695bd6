/*
 * Reads the map's water areas once in `awake`, then compares them with each fighter's position in
 * every step and adds or disposes foam to match.
 */
import type { Box } from '#engine';
import { Script } from '#engine';
import { areasNamedLike, overlap, pointBoxAt } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { Foam } from '../ui/DovaVev.gen.ts';
import type { Target } from './actors/Target.ts';

/** Shows foam at the feet of fighters that walk through water. */
export class WaterFoam extends Script<Component> {
  private waterAreas: readonly Box[] = [];

  constructor(private readonly getFighters: () => readonly Target[]) {
    super();
  }

  override awake(): void {
    this.waterAreas = areasNamedLike(this.owner, 'wet');
  }

  override update(): void {
    for (const { X, Y, Comp } of this.getFighters()) {
      const isInWater = this.waterAreas.some((area) => overlap(area, pointBoxAt({ x: X, y: Y })));
      // The foam child itself records that a fighter is wet, so one that stays in water doesn't
      // get another piece in every step.
      const [foam] = Comp.childrenOf(Foam);
      if (isInWater && !foam) Comp.addChild(Foam.createInstance().moveTo(Comp.width / 2, Comp.height));
      else if (!isInWater) foam?.dispose();
    }
  }
}

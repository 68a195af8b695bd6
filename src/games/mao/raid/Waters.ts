/*
 * Collects the water areas once in `awake`; each `update` then gives fighters inside one a foam
 * child and disposes it after they leave.
 */
import type { Box } from '#engine';
import { Script } from '#engine';
import { areasNamed, overlap, pointBoxAt } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { Foam } from '../ui/DovaVev.gen.ts';
import type { Target } from './actors/Target.ts';

/** The water of a map: whoever wades through it has foam around his feet. */
export class Waters extends Script<Component> {
  private wet: readonly Box[] = [];

  /**
   * Called again in every step, so fighters that join or drop out are noticed.
   */
  constructor(private readonly everybody: () => readonly Target[]) {
    super();
  }

  override awake(): void {
    this.wet = areasNamed(this.owner, 'wet');
  }

  override update(): void {
    for (const { X, Y, Comp } of this.everybody()) {
      const wades = this.wet.some((area) => overlap(area, pointBoxAt({ x: X, y: Y })));
      const [foam] = Comp.childrenOf(Foam);
      // A view 80 wide and 120 high gets its foam at (40, 120) in its own coordinates.
      if (wades && !foam) Comp.addChild(Foam.createInstance().moveTo(Comp.width / 2, Comp.height));
      else if (!wades) foam?.dispose();
    }
  }
}

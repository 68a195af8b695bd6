import type { DisplayObject } from '#engine';
import { clamp, Script, stage } from '#engine';
import type { Mineral } from './ui/ZezOzovud.gen.ts';

/** Keeps the marker away from the counters and buttons at the sides of the screen. */
const MARKER_SIDE_MARGIN_PX = { left: 470, right: 300 } as const;

/** An arrow above an ore. If the ore is off the screen, the arrow is at the edge and points towards it. */
export class OreMarker extends Script<DisplayObject> {
  targetOre: Mineral | null = null;

  override update(): void {
    const { owner, targetOre } = this;
    owner.visible = targetOre !== null;
    if (!targetOre) return;
    const screenLeft = -owner.parent!.x;
    const minX = screenLeft + MARKER_SIDE_MARGIN_PX.left;
    const maxX = screenLeft + stage.width - MARKER_SIDE_MARGIN_PX.right;
    owner.x = clamp(targetOre.x, minX, maxX);
    // The picture points down. It is turned to the side if the ore is beyond the edge.
    owner.angle = 90 * Math.sign(owner.x - targetOre.x);
  }
}

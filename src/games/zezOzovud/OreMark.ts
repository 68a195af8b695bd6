import type { DisplayObject } from '#engine';
import { clamp, Script, stage } from '#engine';
import type { Mineral } from './ui/ZezOzovud.gen.ts';

/** Nearer to the sides of the screen it would stand beneath the counters and the buttons. */
const BESIDE = { left: 350, right: 300 } as const;

/** An arrow over an ore. While that is out of sight, it stands at that side of the screen and points there. */
export class OreMark extends Script<DisplayObject> {
  goal: Mineral | null = null;

  override update(): void {
    const { owner, goal } = this;
    owner.visible = goal !== null;
    if (!goal) return;
    const left = -owner.parent!.x;
    owner.x = clamp(goal.x, left + BESIDE.left, left + stage.width - BESIDE.right);
    owner.angle = 90 * Math.sign(owner.x - goal.x);
  }
}

/*
 * Carries a lump from an open bottle to a tube; SolidTool does the picking up.
 */
import { EventNames } from '#core/EventNames';
import type { DisplayObject, Point } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { Tweezers } from '../ui/GameChemistry.gen.ts';
import { SolidTool } from './SolidTool.ts';

export class TweezersScript extends SolidTool<Tweezers> {
  override readonly kind = EquipmentKind.Tweezers;

  constructor() {
    super({ event: EventNames.MVC_RUBBERDROPPER_PUT_BOTTLE, lies: 45, dips: 0, toBottle: 'cubicOut' });
  }

  protected get load(): DisplayObject {
    return this.owner.m_lump;
  }

  protected pour({ x, y }: Point): void {
    // Keeps its angle and makes a single move: the load disappears on arrival, and the lump's fall
    // is left to TestTubeScript.
    this.goThrough([{ x, y, angle: this.owner.angle, ease: 'cubicOut', arrived: () => this.empty() }]);
  }
}

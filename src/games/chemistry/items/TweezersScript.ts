/*
 * Configures the shared `SolidTool` behaviour for tweezers with their angles, easing and fill
 * event, and supplies the lump's picture and the move into a tube.
 */
import { EventNames } from '#core/EventNames';
import type { DisplayObject, Point } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { Tweezers } from '../ui/GameChemistry.gen.ts';
import { SolidTool } from './SolidTool.ts';

/** Carries a lump from a bottle to a tube. */
export class TweezersScript extends SolidTool<Tweezers> {
  override readonly kind = EquipmentKind.Tweezers;

  constructor() {
    super({
      fillEvent: EventNames.MVC_RUBBERDROPPER_PUT_BOTTLE,
      restAngle: 45,
      dippedAngle: 0,
      approachEase: 'cubicOut',
    });
  }

  protected get chemicalPicture(): DisplayObject {
    return this.owner.m_lump;
  }

  /**
   * A single move at the current angle, without tilting; the chemical is removed on arrival, not
   * at the start.
   */
  protected moveIntoTube({ x, y }: Point): void {
    this.playMoves([
      { x, y, angle: this.owner.angle, ease: 'cubicOut', onArrive: () => this.removeChemical() },
    ]);
  }
}

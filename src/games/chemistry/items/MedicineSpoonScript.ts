import { EventNames } from '#core/EventNames';
import type { DisplayObject, Point } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { MedicineSpoon, TestTube } from '../ui/GameChemistry.gen.ts';
import { SolidTool } from './SolidTool.ts';

/** Carries powder from a bottle to a tube. */
export class MedicineSpoonScript extends SolidTool<MedicineSpoon> {
  override readonly kind = EquipmentKind.MedicineSpoon;

  constructor() {
    super({
      fillEvent: EventNames.MVC_MEDICINESPOON_PUT_BOTTLE,
      restAngle: 0,
      dippedAngle: -85,
      approachEase: 'sineInOut',
    });
  }

  protected get chemicalPicture(): DisplayObject {
    return this.owner.m_powder;
  }

  /** The spoon is tipped over the opening, goes in, comes out empty and turns back. */
  protected moveIntoTube(mouth: Point, tube: TestTube): void {
    const overMouth = { x: mouth.x, y: mouth.y, angle: tube.angle - 90 };
    this.playMoves([
      overMouth,
      { ...overMouth, x: tube.x, y: tube.y, ease: 'cubicOut', onArrive: () => this.removeChemical() },
      overMouth,
      { ...overMouth, angle: 0, ease: 'cubicOut' },
    ]);
  }
}

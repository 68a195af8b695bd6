/*
 * Carries powder from an open bottle to a tube: SolidTool does the scooping, and this class
 * supplies the angles and the way it pours.
 */
import { EventNames } from '#core/EventNames';
import type { DisplayObject, Point } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { MedicineSpoon, TestTube } from '../ui/GameChemistry.gen.ts';
import { SolidTool } from './SolidTool.ts';

export class MedicineSpoonScript extends SolidTool<MedicineSpoon> {
  override readonly kind = EquipmentKind.MedicineSpoon;

  constructor() {
    super({ event: EventNames.MVC_MEDICINESPOON_PUT_BOTTLE, lies: 0, dips: -85, toBottle: 'sineInOut' });
  }

  protected get load(): DisplayObject {
    return this.owner.m_powder;
  }

  /**
   * Held at right angles to the tube, so a tube at 30 gives -60. The load vanishes at the tube's
   * position, before the spoon goes back and turns level.
   */
  protected pour({ x, y }: Point, tube: TestTube): void {
    const mouth = { x, y, angle: tube.angle - 90 };
    this.goThrough([
      mouth,
      { ...mouth, x: tube.x, y: tube.y, ease: 'cubicOut', arrived: () => this.empty() },
      mouth,
      { ...mouth, angle: 0, ease: 'cubicOut' },
    ]);
  }
}

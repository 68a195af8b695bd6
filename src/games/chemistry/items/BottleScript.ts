import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { stageAreaOf } from '../table/areas.ts';
import type { BottleLiquid } from '../ui/GameChemistry.gen.ts';
import type { LabItem } from './LabItem.ts';
import { ReagentBottle } from './ReagentBottle.ts';

/** A bottle of liquid. A dropper can be put into it. */
export class BottleScript extends ReagentBottle<BottleLiquid> {
  override readonly kind = EquipmentKind.BottleLiquid;
  protected override readonly dropperOverhangPx = 88;

  protected createCap(): void {
    EventBus.Send(EventNames.MVC_CREATE_CAP_BOTTLE, [this.owner, this.m_id]);
  }

  protected override get canBeClosed(): boolean {
    // The dropper may have been thrown away while it was in the bottle.
    return this.m_dripperComp === null || this.m_dripperComp.disposed;
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    const isEmptyDropper = carried.kind === EquipmentKind.RubberDropper && !carried.m_data;
    return isEmptyDropper && this.isOpen ? this.mouth : super.dropTargetFor(carried);
  }

  /** Whether this bottle fills the dropper. A full dropper that also touches a tube is emptied into the tube instead. */
  protected canFillTool(kind: EquipmentKind, dropper: DisplayObject, heldChemical: Chemical | null): boolean {
    const touchesDropper = ({ owner }: LabItem) => stageAreaOf(owner).intersects(stageAreaOf(dropper));
    if (!this.isOpen || kind !== EquipmentKind.RubberDropper || !touchesDropper(this)) return false;
    if (!heldChemical) return true;
    const tubes = this.itemsOnTable.filter((item) => item.kind === EquipmentKind.TestTube);
    return !tubes.some(touchesDropper);
  }

  /** Fills a dropper. The name of the event is misleading: no test tube takes part. */
  protected sendContentsTo(dropper: DisplayObject): void {
    this.m_dripperComp = dropper;
    EventBus.Send(EventNames.MVC_TESTTUBE_PUT_BOTTLE, [this.owner, dropper, this.row]);
  }
}

/*
 * Keeps track of a dropper that is put down in an open bottle of liquid. When a dropper ends its
 * move over the bottle, the bottle remembers it and sends back its own chemical, which
 * DropperScript keeps as the source for its squeezes. Until the remembered dropper is disposed or
 * forgotten, canClose is false.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { areaOf } from '../table/areas.ts';
import type { BottleLiquid } from '../ui/GameChemistry.gen.ts';
import type { LabItem } from './LabItem.ts';
import { ReagentBottle } from './ReagentBottle.ts';

/** A bottle of liquid, in which a dropper can stand. */
export class BottleScript extends ReagentBottle<BottleLiquid> {
  override readonly kind = EquipmentKind.BottleLiquid;
  protected override readonly headRoom = 88;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_MOVE_END, this, this.onEquipmentMoveEnd);
  }

  protected createCap(): void {
    EventBus.Send(EventNames.MVC_CREATE_CAP_BOTTLE, [this.owner, this.m_id]);
  }

  protected override get canClose(): boolean {
    // It may have been thrown away where it stood.
    return this.m_dripperComp === null || this.m_dripperComp.disposed;
  }

  /**
   * Only an empty dropper is offered m_gaizi, and only while the bottle is open; a filled one gets
   * what the base class answers.
   */
  override placeFor(carried: LabItem): DisplayObject | null {
    const isDropper = carried.kind === EquipmentKind.RubberDropper && !carried.m_data;
    return isDropper && this.isOpen ? this.owner.m_gaizi : super.placeFor(carried);
  }

  private onEquipmentMoveEnd(kind: EquipmentKind, tool: DisplayObject): void {
    if (!this.isOpen || kind !== EquipmentKind.RubberDropper) return;
    if (!areaOf(this.owner).intersects(areaOf(tool))) return;
    this.m_dripperComp = tool;
    EventBus.Send(EventNames.MVC_TESTTUBE_PUT_BOTTLE, [this.owner, tool, this.row]);
  }
}

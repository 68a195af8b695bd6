import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject } from '#engine';
import { Rectangle, stage } from '#engine';
import { CapKind, EquipmentKind, State } from '../kinds.ts';
import { positionIn, stageAreaOf } from '../table/areas.ts';
import type { BottleSolid } from '../ui/GameChemistry.gen.ts';
import type { LabItem } from './LabItem.ts';
import { ReagentBottle } from './ReagentBottle.ts';

/**
 * The tool for each state of a chemical, and the event that fills the tool. The event of the tweezers is named after
 * the dropper, but the dropper doesn't use it.
 */
const toolsByState = {
  [State.Powder]: { kind: EquipmentKind.MedicineSpoon, event: EventNames.MVC_MEDICINESPOON_PUT_BOTTLE },
  [State.Lump]: { kind: EquipmentKind.Tweezers, event: EventNames.MVC_RUBBERDROPPER_PUT_BOTTLE },
} as const;

/** A bottle of powder or lumps. */
export class SolidBottleScript extends ReagentBottle<BottleSolid> {
  override readonly kind = EquipmentKind.BottleSolid;
  private readonly tool = toolsByState[this.row.State === State.Powder ? State.Powder : State.Lump];

  override awake(): void {
    super.awake();
    this.owner.m_form.selectedPage = this.row.State === State.Lump ? 'lumps' : 'loose';
  }

  protected createCap(): void {
    EventBus.Send(EventNames.MVC_CREATE_CAP_BOTTLE, [this.owner, this.m_id, CapKind.ScrewCap]);
  }

  /** The neck would be too small a target, so the area is as large as the bottle. */
  protected override get capDropArea(): Rectangle {
    const { x, y } = stageAreaOf(this.attachedCap);
    return new Rectangle(x, y, this.owner.width, this.owner.height);
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    const isEmptyTool = carried.kind === this.tool.kind && !carried.m_data;
    return isEmptyTool && this.isOpen ? this.mouth : super.dropTargetFor(carried);
  }

  protected canFillTool(kind: EquipmentKind, tool: DisplayObject, heldChemical: Chemical | null): boolean {
    if (!this.isOpen || heldChemical || kind !== this.tool.kind) return false;
    const { x, y } = positionIn(stage, tool);
    return stageAreaOf(this.owner).intersects(new Rectangle(x, y, tool.width, tool.height));
  }

  protected sendContentsTo(tool: DisplayObject): void {
    EventBus.Send(this.tool.event, [this.owner, tool, this.row]);
  }
}

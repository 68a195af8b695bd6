import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical, ChemicalsMenu } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject, Rectangle } from '#engine';
import { stage, Tween } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import { labelColoursByChemical } from '../colours.ts';
import type { EquipmentKind } from '../kinds.ts';
import { positionIn, stageAreaOf } from '../table/areas.ts';
import { itemsOn } from '../table/DropTargetMarkers.ts';
import type { BottleLiquid, BottleSolid } from '../ui/GameChemistry.gen.ts';
import { LIFTED_CAP_OFFSET } from './CapBottleScript.ts';
import { CappedItem } from './CappedItem.ts';
import type { LabItem } from './LabItem.ts';

const CAP_MOVE_OVER_BOTTLE_MS = 200;
const CAP_DROP_MS = 90;

/** A labelled bottle of a chemical. It never gets empty, and tools can use it only while its cap is off. */
export abstract class ReagentBottle<
  View extends BottleLiquid | BottleSolid = BottleLiquid | BottleSolid,
> extends CappedItem<View> {
  constructor(readonly row: ChemicalsMenu) {
    super();
  }

  override awake(): void {
    super.awake();
    const { ID, Name, Colour, FormulaText } = this.row;
    const { m_colour, m_name, m_formula, m_band } = this.owner;
    const labelColour = labelColoursByChemical[ID] ?? '#ffffff';
    this.attachedCap.m_pic.tint = labelColour;
    m_band.tint = labelColour;
    m_colour.selectedIndex = Colour;
    this.owner.name = Name;
    m_name.text = Name;
    m_formula.text = FormulaText;
    EventBus.On(EventNames.MVC_CAP_BOTTLE_MOVE_END, this, this.onCapBootleMoveEnd);
    EventBus.On(EventNames.MVC_EQUIPMENT_MOVE_END, this, this.onEquipmentMoveEnd);
  }

  /** Whether a tool that was released here wants to take some of the contents. */
  protected abstract canFillTool(
    kind: EquipmentKind,
    tool: DisplayObject,
    heldChemical: Chemical | null,
  ): boolean;

  protected abstract sendContentsTo(tool: DisplayObject): void;

  /** The player has released a tool. If it touches several bottles, the nearest one fills it. */
  private onEquipmentMoveEnd(kind: EquipmentKind, tool: DisplayObject, heldChemical: Chemical | null): void {
    const bottles = this.itemsOnTable.filter(
      (item) => item instanceof ReagentBottle && item.canFillTool(kind, tool, heldChemical),
    );
    const nearestBottle = findNearest(bottles, ({ owner }) => owner.middleIn(stage), positionIn(stage, tool));
    if (nearestBottle === this) this.sendContentsTo(tool);
  }

  /** The opening for tools. It is where the attached cap would be. */
  get mouth(): DisplayObject {
    return this.attachedCap;
  }

  protected get itemsOnTable(): LabItem[] {
    const { parent } = this.owner;
    return parent ? itemsOn(parent) : [];
  }

  /** Area where the player has to release the cap to close the bottle. */
  protected get capDropArea(): Rectangle {
    return stageAreaOf(this.attachedCap);
  }

  protected get canBeClosed(): boolean {
    return true;
  }

  /** The player has released a cap. If it belongs to this bottle and is close enough, it closes the bottle. */
  private onCapBootleMoveEnd(cap: DisplayObject, id: number): void {
    if (id !== this.m_id || !this.canBeClosed || !this.capDropArea.intersects(stageAreaOf(cap))) return;
    const [offsetX, offsetY] = LIFTED_CAP_OFFSET;
    const overNeck = { x: this.owner.x + offsetX, y: this.owner.y + offsetY };
    Tween.to(cap, overNeck, CAP_MOVE_OVER_BOTTLE_MS, {
      ease: 'linear',
      stopsOtherTweens: true,
      done: () => this.closeWith(cap),
    });
  }

  /** Replaces the loose cap by the attached one, which drops onto the neck. */
  private closeWith(looseCap: DisplayObject): void {
    looseCap.dispose();
    this.owner.m_open.selectedPage = 'closed';
    SoundMgr.instance.playSound('Chemistry/cap');
    this.attachedCap.y = LIFTED_CAP_OFFSET[1];
    Tween.to(this.attachedCap, { y: 0 }, CAP_DROP_MS, { ease: 'quadIn' });
  }
}

import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject, PointerEvent } from '#engine';
import { Point, Rectangle, Script, Tween } from '#engine';
import type { Component } from '#toolkit';
import { uiSettings } from '#toolkit';
import { EquipmentKind } from '../kinds.ts';
import { stageAreaOf } from '../table/areas.ts';
import { hand } from '../table/hand.ts';

const ITEM_SLIDE_DURATION_MS = 160;

/**
 * Base class of everything on the table. The player can drag an item and throw it away. Items communicate only through
 * events; the window sends the events for the pointer.
 */
export abstract class LabItem<View extends Component = Component> extends Script<View> {
  readonly kind: EquipmentKind = EquipmentKind.No;
  /** Links a cap to its lamp or bottle. */
  m_id = 0;
  /** The chemical in a tool. */
  m_data: Chemical | null = null;
  /** The dropper in this item. It moves along until the player takes it out. */
  m_dripperComp: DisplayObject | null = null;
  /** Whether the player is pressing this item. */
  m_isClick = false;
  /** Whether the player has pressed a removable part, so that the item itself doesn't move. */
  protected isRemovablePartPressed = false;
  /** Drawing order while the item is being dragged. */
  protected readonly zIndexWhileCarried: number = 1;
  /** How far a dropper in this item sticks out at the top. */
  protected readonly dropperOverhangPx: number = 0;
  /** Latest position of the pointer on the stage. */
  private readonly m_touchPoint = new Point();
  private trashButton: DisplayObject | null = null;

  override awake(): void {
    EventBus.On(EventNames.MVC_SCREEN_CLICK_DOWN, this, this.onScreenClickDown);
    EventBus.On(EventNames.MVC_SCREEN_CLICK_MOVE, this, this.onScreenClickMove);
    EventBus.On(EventNames.MVC_SCREEN_CLICK_UP, this, this.onScreenClickUp);
    EventBus.On(EventNames.MVC_EQUIPMENT_TOUCH, this, this.onEquipmentTouch);
    this.owner.minTouchSize = uiSettings.minTouchSize;
    this.trashButton = this.owner.getChild('ljtBtn');
    if (!this.trashButton) return;
    this.trashButton.visible = false;
    this.trashButton.zIndex = 1;
    this.trashButton.onClick = () => this.throwAway();
  }

  /** The part that the player can drag the item by. */
  get dragHandle(): DisplayObject {
    return this.owner;
  }

  /** Whether the player is dragging this item. */
  get isCarried(): boolean {
    return this.m_isClick && !this.isRemovablePartPressed;
  }

  /** Stage area that must stay reachable: the item, its trash button and a dropper that may be in it. */
  get occupiedArea(): Rectangle {
    const { x, y, width, height } = stageAreaOf(this.owner);
    const area = new Rectangle(x, y - this.dropperOverhangPx, width, height + this.dropperOverhangPx);
    return this.trashButton ? area.enlarge(stageAreaOf(this.trashButton)) : area;
  }

  slideBy(dx: number, dy: number): void {
    for (const object of this.objectsToMove)
      Tween.to(object, { x: object.x + dx, y: object.y + dy }, ITEM_SLIDE_DURATION_MS);
  }

  private get objectsToMove(): readonly DisplayObject[] {
    return this.m_dripperComp ? [this.owner, this.m_dripperComp] : [this.owner];
  }

  /**
   * Returns the part of this item onto which the player can drop the carried item, or null. The part gets a marker.
   */
  dropTargetFor(_carried: LabItem): DisplayObject | null {
    return null;
  }

  override pointerDown(event: PointerEvent): void {
    if (hand.canBeControlledBy(event)) this.pickUp(event);
  }

  /** From now on, the item follows the finger. It is drawn in front of the others. */
  protected pickUp({ x, y }: { readonly x: number; readonly y: number }): void {
    Tween.stop(this.owner);
    this.m_touchPoint.set(x, y);
    this.m_isClick = true;
    for (const object of this.objectsToMove) object.zIndex = this.zIndexWhileCarried;
    EventBus.Send(EventNames.MVC_EQUIPMENT_TOUCH, [this.owner]);
  }

  /** The player has pressed an item. If it is the dropper in this one, they take it out. */
  private onEquipmentTouch(item: DisplayObject): void {
    if (item === this.m_dripperComp) this.m_dripperComp = null;
  }

  /** The player has pressed the screen. Only the pressed item shows its trash button. */
  private onScreenClickDown(): void {
    if (this.trashButton) this.trashButton.visible = this.m_isClick;
  }

  private onScreenClickMove(): void {
    if (!this.isCarried) return;
    const [dx, dy] = [hand.x - this.m_touchPoint.x, hand.y - this.m_touchPoint.y];
    this.m_touchPoint.copyFrom(hand);
    this.carryBy(dx, dy);
  }

  private onScreenClickUp(): void {
    if (!this.m_isClick) return;
    this.m_isClick = false;
    this.isRemovablePartPressed = false;
    for (const object of this.objectsToMove) object.zIndex = 0;
    this.onRelease();
  }

  /** Moves the item, and a dropper in it, along with the finger. */
  protected carryBy(dx: number, dy: number): void {
    for (const object of this.objectsToMove) object.moveTo(object.x + dx, object.y + dy);
  }

  protected onRelease(): void {}

  protected hideTrashButton(): void {
    if (this.trashButton) this.trashButton.visible = false;
  }

  protected throwAway(): void {
    this.owner.dispose();
  }
}

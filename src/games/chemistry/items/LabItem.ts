import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import type { DisplayObject, PointerEvent } from '#engine';
import { Point, Rectangle, Script, Tween } from '#engine';
import type { Component } from '#toolkit';
import { uiSettings } from '#toolkit';
import { EquipmentKind } from '../kinds.ts';
import { areaOf } from '../table/areas.ts';
import { hand } from '../table/hand.ts';

const SLIDE_DURATION_MS = 160;

/**
 * Everything that lies on the table: it follows the hand that presses it, and shows a way to throw it away. Things know
 * each other only by the events of the lab, which the window sends when the hand comes down, moves and lifts.
 */
export abstract class LabItem<View extends Component = Component> extends Script<View> {
  readonly kind: EquipmentKind = EquipmentKind.No;
  /** Pairs a cap with what it belongs to. */
  m_id = 0;
  /** What a tool holds. */
  m_data: Chemical | null = null;
  /** The dropper that stands in it: that comes along until somebody takes it out. */
  m_dripperComp: DisplayObject | null = null;
  m_isClick = false;
  /** Pressed at a part that comes off: the rest stays where it is. */
  protected staysInPlace = false;
  /** How high it is drawn over the others while it is held. */
  protected readonly heldZIndex: number = 1;
  /** How high a dropper that stands in it rises above it. */
  protected readonly dropperOverhangPx: number = 0;
  private readonly m_touchPoint = new Point();
  private trash: DisplayObject | null = null;

  override awake(): void {
    EventBus.On(EventNames.MVC_SCREEN_CLICK_DOWN, this, this.onScreenClickDown);
    EventBus.On(EventNames.MVC_SCREEN_CLICK_MOVE, this, this.onScreenClickMove);
    EventBus.On(EventNames.MVC_SCREEN_CLICK_UP, this, this.onScreenClickUp);
    EventBus.On(EventNames.MVC_EQUIPMENT_TOUCH, this, this.onEquipmentTouch);
    this.owner.minTouchSize = uiSettings.minTouchSize;
    this.trash = this.owner.getChild('ljtBtn');
    if (!this.trash) return;
    this.trash.visible = false;
    this.trash.zIndex = 1;
    this.trash.onClick = () => this.throwAway();
  }

  /** Where a hand takes hold of it to carry it. */
  get dragHandle(): DisplayObject {
    return this.owner;
  }

  /** Whether the hand carries it now. */
  get isCarried(): boolean {
    return this.m_isClick && !this.staysInPlace;
  }

  /** All that a hand has to get at, on the stage: itself, its waste-basket and the dropper that can stand in it. */
  get occupiedArea(): Rectangle {
    const { x, y, width, height } = areaOf(this.owner);
    const area = new Rectangle(x, y - this.dropperOverhangPx, width, height + this.dropperOverhangPx);
    return this.trash ? area.enlarge(areaOf(this.trash)) : area;
  }

  slideBy(dx: number, dy: number): void {
    for (const object of this.movedObjects)
      Tween.to(object, { x: object.x + dx, y: object.y + dy }, SLIDE_DURATION_MS);
  }

  /** It, with the dropper that stands in it. */
  private get movedObjects(): readonly DisplayObject[] {
    return this.m_dripperComp ? [this.owner, this.m_dripperComp] : [this.owner];
  }

  /** The part of this thing where a carried one fits; it lights up. */
  fittingPartFor(_carried: LabItem): DisplayObject | null {
    return null;
  }

  override pointerDown(event: PointerEvent): void {
    if (hand.accepts(event)) this.pickUp(event);
  }

  protected pickUp({ x, y }: { readonly x: number; readonly y: number }): void {
    Tween.stop(this.owner);
    this.m_touchPoint.set(x, y);
    this.m_isClick = true;
    for (const object of this.movedObjects) object.zIndex = this.heldZIndex;
    EventBus.Send(EventNames.MVC_EQUIPMENT_TOUCH, [this.owner]);
  }

  private onEquipmentTouch(item: DisplayObject): void {
    if (item === this.m_dripperComp) this.m_dripperComp = null;
  }

  private onScreenClickDown(): void {
    if (this.trash) this.trash.visible = this.m_isClick;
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
    this.staysInPlace = false;
    for (const object of this.movedObjects) object.zIndex = 0;
    this.onRelease();
  }

  protected carryBy(dx: number, dy: number): void {
    for (const object of this.movedObjects) object.moveTo(object.x + dx, object.y + dy);
  }

  /** The hand has let go of it. */
  protected onRelease(): void {}

  protected hideTrash(): void {
    if (this.trash) this.trash.visible = false;
  }

  protected throwAway(): void {
    this.owner.dispose();
  }
}

import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, Tween } from '#engine';
import type { Component } from '#toolkit';
import { MAX_TAP_DISTANCE_PX } from '../table/hand.ts';
import { LabItem } from './LabItem.ts';

/** Positions of the cap, relative to its lamp or bottle: just after it was lifted, and on the table beside it. */
interface CapOffsets {
  readonly liftedOffset: readonly [x: number, y: number];
  readonly tableOffset: readonly [x: number, y: number];
}

const PUT_CAP_ON_TABLE_MS = 160;

/** A cap that was taken off. The player is already dragging it when it is created. */
export abstract class LooseCap<View extends Component = Component> extends LabItem<View> {
  protected override readonly zIndexWhileCarried = 2;
  private carriedPx = 0;

  constructor(
    /** The lamp or bottle that the cap belongs to. */
    protected readonly m_targetComp: Component,
    id: number,
    private readonly moveEndEvent: string,
    private readonly capOffsets: CapOffsets,
  ) {
    super();
    this.m_id = id;
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_DELETE, this, this.onEquipmentDelete);
    const [offsetX, offsetY] = this.capOffsets.liftedOffset;
    this.owner.moveTo(this.m_targetComp.x + offsetX, this.m_targetComp.y + offsetY);
    this.pickUp(input.pointer);
  }

  protected override carryBy(dx: number, dy: number): void {
    this.carriedPx += Math.hypot(dx, dy);
    super.carryBy(dx, dy);
  }

  protected override onRelease(): void {
    EventBus.Send(this.moveEndEvent, [this.owner, this.m_id]);
    if (this.carriedPx < MAX_TAP_DISTANCE_PX) this.putOnTable();
  }

  /** After a tap without a drag, the cap would stay in the air. */
  private putOnTable(): void {
    // Later taps leave the cap where it is.
    this.carriedPx = MAX_TAP_DISTANCE_PX;
    const { x, y } = this.m_targetComp;
    const [offsetX, offsetY] = this.capOffsets.tableOffset;
    Tween.to(this.owner, { x: x + offsetX, y: y + offsetY }, PUT_CAP_ON_TABLE_MS);
  }

  /** The player has thrown a lamp or bottle away. Its cap disappears, too. */
  private onEquipmentDelete(id: number): void {
    if (id === this.m_id) this.owner.dispose();
  }
}

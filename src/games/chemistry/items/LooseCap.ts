import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, Tween } from '#engine';
import type { Component } from '#toolkit';
import { MAX_TAP_DISTANCE_PX } from '../table/hand.ts';
import { LabItem } from './LabItem.ts';

/** Positions relative to the lamp or bottle: of the cap that was just lifted, and of one that was put on the table. */
interface CapOffsets {
  readonly lifted: readonly [x: number, y: number];
  readonly onTable: readonly [x: number, y: number];
}

const LAY_DOWN_MS = 160;

/** A cap that was taken off. The player is already dragging it when it is created. */
export abstract class LooseCap<View extends Component = Component> extends LabItem<View> {
  protected override readonly heldZIndex = 2;
  private carriedPx = 0;

  constructor(
    protected readonly m_targetComp: Component,
    id: number,
    private readonly moveEndEvent: string,
    private readonly offsets: CapOffsets,
  ) {
    super();
    this.m_id = id;
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_DELETE, this, this.onEquipmentDelete);
    this.owner.moveTo(
      this.m_targetComp.x + this.offsets.lifted[0],
      this.m_targetComp.y + this.offsets.lifted[1],
    );
    this.pickUp(input.pointer);
  }

  protected override carryBy(dx: number, dy: number): void {
    this.carriedPx += Math.hypot(dx, dy);
    super.carryBy(dx, dy);
  }

  protected override onRelease(): void {
    EventBus.Send(this.moveEndEvent, [this.owner, this.m_id]);
    if (this.carriedPx < MAX_TAP_DISTANCE_PX) this.layDown();
  }

  /** After a tap without a drag, the cap would stay in the air. */
  private layDown(): void {
    this.carriedPx = MAX_TAP_DISTANCE_PX;
    const { x, y } = this.m_targetComp;
    const [offsetX, offsetY] = this.offsets.onTable;
    Tween.to(this.owner, { x: x + offsetX, y: y + offsetY }, LAY_DOWN_MS);
  }

  private onEquipmentDelete(id: number): void {
    if (id === this.m_id) this.owner.dispose();
  }
}

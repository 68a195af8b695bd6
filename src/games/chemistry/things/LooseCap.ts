import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, Tween } from '#engine';
import type { Component } from '#toolkit';
import { TAP_PX } from '../table/hand.ts';
import { LabItem } from './LabItem.ts';

/** Where the cap appears and where it is laid down, seen from what it belongs to. */
interface CapPlaces {
  readonly off: readonly [x: number, y: number];
  readonly beside: readonly [x: number, y: number];
}

const LAY_DOWN_MS = 160;

/** A cap that has been taken off. It begins in the hand. */
export abstract class LooseCap<View extends Component = Component> extends LabItem<View> {
  protected override readonly heldOrder = 2;
  private carried = 0;

  constructor(
    protected readonly m_targetComp: Component,
    id: number,
    private readonly moveEnd: string,
    private readonly places: CapPlaces,
  ) {
    super();
    this.m_id = id;
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_DELETE, this, this.onEquipmentDelete);
    this.owner.moveTo(this.m_targetComp.x + this.places.off[0], this.m_targetComp.y + this.places.off[1]);
    this.grasp(input.pointer);
  }

  protected override carry(x: number, y: number): void {
    this.carried += Math.hypot(x, y);
    super.carry(x, y);
  }

  protected override release(): void {
    EventBus.Send(this.moveEnd, [this.owner, this.m_id]);
    if (this.carried < TAP_PX) this.layDown();
  }

  /** After a mere tap it would hang in the air. */
  private layDown(): void {
    this.carried = TAP_PX;
    const { x, y } = this.m_targetComp;
    const [besideX, besideY] = this.places.beside;
    Tween.to(this.owner, { x: x + besideX, y: y + besideY }, LAY_DOWN_MS);
  }

  private onEquipmentDelete(id: number): void {
    if (id === this.m_id) this.owner.dispose();
  }
}

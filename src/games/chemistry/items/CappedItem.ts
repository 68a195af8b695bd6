import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import type { Component, Controller } from '#toolkit';
import { uiSettings } from '#toolkit';
import { hand } from '../table/hand.ts';
import { LabItem } from './LabItem.ts';
import { LooseCap } from './LooseCap.ts';

interface CappedView extends Component {
  /** Whether the cap is on (0) or off (1). */
  readonly m_open: Controller;
  /** The attached cap. */
  readonly m_gaizi: DisplayObject;
}

const MAX_CAP_ID = 1_000_000;

/** A lamp or bottle with a cap. A press on the cap takes it off and makes it an item of its own. */
export abstract class CappedItem<View extends CappedView = CappedView> extends LabItem<View> {
  override awake(): void {
    super.awake();
    this.m_id = Utils.MakeRandomInt(MAX_CAP_ID);
    this.attachedCap.minTouchSize = uiSettings.minTouchSize;
    this.attachedCap.listen('pointerDown', this, this.onGaiZiMouseDown);
  }

  /** The cap as a part of this item. It is invisible while the cap is off, but still marks its place. */
  get attachedCap(): View['m_gaizi'] {
    return this.owner.m_gaizi;
  }

  get isOpen(): boolean {
    return this.owner.m_open.selectedIndex === 1;
  }

  /** Requests the loose cap, which is then already being dragged. */
  protected abstract createCap(): void;

  /** The player has pressed the cap: takes it off. */
  onGaiZiMouseDown(event: PointerEvent): void {
    if (!hand.canBeControlledBy(event)) return;
    this.isRemovablePartPressed = true;
    if (this.isOpen) return;
    this.owner.m_open.selectedIndex = 1;
    this.createCap();
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    const isOwnCap = carried instanceof LooseCap && carried.m_id === this.m_id;
    return this.isOpen && isOwnCap ? this.attachedCap : null;
  }

  protected override throwAway(): void {
    EventBus.Send(EventNames.MVC_EQUIPMENT_DELETE, [this.m_id]);
    super.throwAway();
  }
}

import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject, PointerEvent } from '#engine';
import { hand } from '../table/hand.ts';
import type { MatchBox } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Position of a new match, relative to the box. */
const [MATCH_OFFSET_X, MATCH_OFFSET_Y] = [56, 26];

/** A press on the match that sticks out lights a new one. The box never gets empty. */
export class MatchBoxScript extends LabItem<MatchBox> {
  override awake(): void {
    super.awake();
    this.protrudingMatch.listen('pointerDown', this, this.onHcMouseDown);
  }

  get protrudingMatch(): DisplayObject {
    return this.owner.m_hc;
  }

  override get dragHandle(): DisplayObject {
    return this.owner.m_front;
  }

  /** The player has pressed the match that sticks out: creates a burning one. */
  private onHcMouseDown(event: PointerEvent): void {
    if (!hand.canBeControlledBy(event)) return;
    // The match follows the finger, and the box stays where it is.
    this.isRemovablePartPressed = true;
    const { x, y } = this.owner;
    EventBus.Send(EventNames.MVC_CREATE_MATCH, [x + MATCH_OFFSET_X, y + MATCH_OFFSET_Y]);
  }
}

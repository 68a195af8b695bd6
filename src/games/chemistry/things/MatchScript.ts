import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { Match } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** A burning match, in the hand that has struck it. */
export class MatchScript extends LabItem<Match> {
  override readonly kind = EquipmentKind.Match;
  protected override readonly heldOrder = 2;

  override awake(): void {
    super.awake();
    this.grasp(input.pointer);
  }

  protected override carry(x: number, y: number): void {
    super.carry(x, y);
    EventBus.Send(EventNames.MVC_MATCH_MOVE, [this.owner]);
  }

  /** What it has lit is wanted next, and stands in front of it. */
  protected override release(): void {
    this.owner.parent?.addChildAt(this.owner, 0);
  }
}

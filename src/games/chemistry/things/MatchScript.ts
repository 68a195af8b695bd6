import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, Point, stage, Tween } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { Match } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Where it lies beside its box, seen from where it was struck: on the side where the table has more room. */
const BESIDE = { left: -190, right: 84, y: 40 } as const;
const BACK_MS = 350;

/** A burning match, in the hand that has struck it. */
export class MatchScript extends LabItem<Match> {
  override readonly kind = EquipmentKind.Match;
  protected override readonly heldOrder = 2;

  private readonly struckAt = new Point();

  override awake(): void {
    super.awake();
    this.struckAt.copyFrom(this.owner.position);
    this.grasp(input.pointer);
  }

  protected override carry(x: number, y: number): void {
    super.carry(x, y);
    EventBus.Send(EventNames.MVC_MATCH_MOVE, [this.owner]);
  }

  /** What it has lit is wanted next: it makes room. */
  protected override release(): void {
    const { owner, struckAt } = this;
    const { parent } = owner;
    if (!parent) return;
    parent.addChildAt(owner, 0);
    const isLeft = parent.convertTo(stage, struckAt).x < stage.width / 2;
    const x = struckAt.x + (isLeft ? BESIDE.right : BESIDE.left);
    Tween.to(owner, { x, y: struckAt.y + BESIDE.y }, BACK_MS, { ease: 'quadOut' });
  }
}

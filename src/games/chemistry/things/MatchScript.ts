import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input, Point, stage, Tween } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { areaOf } from '../table/areas.ts';
import { itemsOn } from '../table/FittingPlaces.ts';
import type { Match } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Where it stands beside its box, seen from where it was struck: on the side where the table has more room. */
const BESIDE = { left: -190, right: 84, y: -6 } as const;
/** If something stands there, it lies so much farther away, or twice as much, and so on. */
const ASIDE_PX = 20;
const MOST_TIMES = 20;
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
    const [nearest, aside] = isLeft ? [BESIDE.right, ASIDE_PX] : [BESIDE.left, -ASIDE_PX];
    const y = struckAt.y + BESIDE.y;
    let x = struckAt.x + nearest;
    for (let times = 0; times < MOST_TIMES && !this.isFree(parent, x, y); times++) x += aside;
    Tween.to(owner, { x, y }, BACK_MS, { ease: 'quadOut' });
  }

  /** It would shine through the glass of whatever stands there. */
  private isFree(table: DisplayObject, x: number, y: number): boolean {
    const { owner } = this;
    const area = areaOf(owner);
    area.x += x - owner.x;
    area.y += y - owner.y;
    return itemsOn(table).every((item) => item === this || !areaOf(item.owner).intersects(area));
  }
}

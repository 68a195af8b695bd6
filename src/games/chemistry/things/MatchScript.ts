import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input, Point, Tween } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { areaOf } from '../table/areas.ts';
import { itemsOn } from '../table/FittingPlaces.ts';
import type { Reach } from '../table/Reach.ts';
import type { Match } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Where it stands beside its box, on either side, seen from where it was struck. */
const BESIDE = { left: -190, right: 84, y: -6 } as const;
/** If something stands there, it stands so much farther away, or twice as much, and so on. */
const ASIDE_PX = 20;
const MOST_TIMES = 40;
const BACK_MS = 350;

/** A burning match, in the hand that has struck it. */
export class MatchScript extends LabItem<Match> {
  override readonly kind = EquipmentKind.Match;
  protected override readonly heldOrder = 2;

  private readonly struckAt = new Point();

  constructor(private readonly reach: Reach) {
    super();
  }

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
    const y = struckAt.y + BESIDE.y;
    const places = Array.from({ length: MOST_TIMES }, (_, i) => i * ASIDE_PX).flatMap((aside) => [
      struckAt.x + BESIDE.right + aside,
      struckAt.x + BESIDE.left - aside,
    ]);
    const x = places.find((place) => this.isFree(parent, place, y)) ?? struckAt.x + BESIDE.left;
    Tween.to(owner, { x, y }, BACK_MS, { ease: 'quadOut' });
  }

  /** It would shine through the glass of whatever stands there. */
  private isFree(table: DisplayObject, x: number, y: number): boolean {
    const { owner, reach, room } = this;
    room.x += x - owner.x;
    room.y += y - owner.y;
    if (reach.wayOut(room).some((way) => way !== 0)) return false;
    return itemsOn(table).every((item) => item === this || !areaOf(item.owner).intersects(room));
  }
}

import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input, Point, stage, Tween } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { areaOf } from '../table/areas.ts';
import { itemsOn } from '../table/FittingPlaces.ts';
import type { Match } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** Where it may lie beside its box, seen from where it was struck, the nearest first: on the side where the table has more room. */
const BESIDE = { left: [-190, -290, -390], right: [84, 184, 284], y: 40 } as const;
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
    const places = isLeft ? BESIDE.right : BESIDE.left;
    const y = struckAt.y + BESIDE.y;
    const by = places.find((each) => this.isFree(parent, struckAt.x + each, y)) ?? places[0];
    Tween.to(owner, { x: struckAt.x + by, y }, BACK_MS, { ease: 'quadOut' });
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

import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { input, Point, Tween } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { stageAreaOf } from '../table/areas.ts';
import { itemsOn } from '../table/DropTargetMarkers.ts';
import type { UncoveredArea } from '../table/UncoveredArea.ts';
import type { Match } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** A released match moves to the left or right of its box. The offsets start at the position where it was lit. */
const MATCH_PUT_DOWN_OFFSET = { left: -190, right: 84, y: -6 } as const;
/** If that spot is occupied, the match tries spots farther away, at this distance from each other. */
const MATCH_SPOT_SPACING_PX = 20;
/** Number of spots that the match tries on each side of its box. */
const MAX_MATCH_SPOTS_PER_SIDE = 40;
const PUT_MATCH_DOWN_MS = 350;

/** A burning match. The player is already dragging it when it is created. */
export class MatchScript extends LabItem<Match> {
  override readonly kind = EquipmentKind.Match;
  protected override readonly zIndexWhileCarried = 2;

  private readonly startPosition = new Point();

  constructor(private readonly uncoveredArea: UncoveredArea) {
    super();
  }

  override awake(): void {
    super.awake();
    this.startPosition.copyFrom(this.owner.position);
    this.pickUp(input.pointer);
  }

  protected override carryBy(dx: number, dy: number): void {
    super.carryBy(dx, dy);
    EventBus.Send(EventNames.MVC_MATCH_MOVE, [this.owner]);
  }

  /** Moves the match out of the way, because the player needs the lit lamp or candle next. */
  protected override onRelease(): void {
    const { parent: table } = this.owner;
    if (!table) return;
    table.addChildAt(this.owner, 0);
    Tween.to(this.owner, this.findSpotBesideBox(table), PUT_MATCH_DOWN_MS, { ease: 'quadOut' });
  }

  /** Returns the nearest free spot to the right or left of the box. */
  private findSpotBesideBox(table: DisplayObject): { x: number; y: number } {
    const rightX = this.startPosition.x + MATCH_PUT_DOWN_OFFSET.right;
    const leftX = this.startPosition.x + MATCH_PUT_DOWN_OFFSET.left;
    const y = this.startPosition.y + MATCH_PUT_DOWN_OFFSET.y;
    for (let i = 0; i < MAX_MATCH_SPOTS_PER_SIDE; i++) {
      const distance = i * MATCH_SPOT_SPACING_PX;
      if (this.isSpotFree(table, rightX + distance, y)) return { x: rightX + distance, y };
      if (this.isSpotFree(table, leftX - distance, y)) return { x: leftX - distance, y };
    }
    return { x: leftX, y };
  }

  /** A match behind a glass item would shine through it. */
  private isSpotFree(table: DisplayObject, x: number, y: number): boolean {
    const { owner, uncoveredArea, occupiedArea: area } = this;
    area.x += x - owner.x;
    area.y += y - owner.y;
    if (uncoveredArea.offsetToUncover(area).some((offset) => offset !== 0)) return false;
    return itemsOn(table).every((item) => item === this || !stageAreaOf(item.owner).intersects(area));
  }
}

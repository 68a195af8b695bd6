import type { PointData } from 'pixi.js';
import { Script } from '#engine';
import type { Villager } from './fighters/Villager.ts';

/** Onlookers leave an ellipse of this size free around each fighter, because they would hide the fighter. */
const FIGHTER_CLEARANCE_PX = { x: 130, y: 165 } as const;
/** Share of the remaining distance that an onlooker moves per step. */
const MOVE_LERP = 0.12;

/** A villager who watches the duel and steps aside when a fighter comes close. */
export class Onlooker extends Script {
  private startPosition: PointData = { x: 0, y: 0 };

  constructor(private readonly fighters: readonly Villager[]) {
    super();
  }

  override awake(): void {
    const { x, y } = this.owner;
    this.startPosition = { x, y };
  }

  override update(): void {
    const { owner } = this;
    const { x, y } = this.findFreePosition();
    owner.moveTo(owner.x + (x - owner.x) * MOVE_LERP, owner.y + (y - owner.y) * MOVE_LERP);
    owner.zIndex = owner.y;
  }

  /** Returns the start position, moved out of the ellipses around the fighters. */
  private findFreePosition(): PointData {
    const { startPosition } = this;
    const freePosition = { ...startPosition };
    for (const fighter of this.fighters) {
      const dx = startPosition.x - fighter.X;
      const dy = startPosition.y - fighter.Y;
      // 1 at the edge of the ellipse around the fighter, and less inside it.
      const relativeDistance = Math.hypot(dx / FIGHTER_CLEARANCE_PX.x, dy / FIGHTER_CLEARANCE_PX.y);
      // From exactly the fighter's position, there is no direction to the edge.
      if (relativeDistance === 0 || relativeDistance >= 1) continue;
      const missingShare = 1 / relativeDistance - 1;
      freePosition.x += dx * missingShare;
      freePosition.y += dy * missingShare;
    }
    return freePosition;
  }

  override destroy(): void {
    if (!this.owner.disposed) this.owner.moveTo(this.startPosition.x, this.startPosition.y);
  }
}

import type { DisplayObject, Rectangle } from '#engine';
import { Script } from '#engine';
import type { PathFinder } from './PathFinder.ts';
import { ARROW_DISTANCE_PX, placeArrowAround } from './placeArrowAround.ts';

const DIRECTION_UPDATE_INTERVAL_MS = 300;

/**
 * Add this script to the kit's `directionArrow`. The arrow moves around the player and shows the way to the nearest
 * goal.
 */
export class PathPointer extends Script {
  private msUntilCheck = 0;

  constructor(
    private readonly player: DisplayObject,
    private readonly pathFinder: PathFinder,
    private readonly goals: () => readonly Rectangle[],
    /** Distance between the player's middle and the arrow. */
    private readonly distancePx = ARROW_DISTANCE_PX,
  ) {
    super();
  }

  override update(ms: number): void {
    this.msUntilCheck -= ms;
    if (this.msUntilCheck <= 0) this.updateDirection();
    placeArrowAround(this.owner, this.player, this.distancePx);
  }

  private updateDirection(): void {
    const { owner, player } = this;
    this.msUntilCheck = DIRECTION_UPDATE_INTERVAL_MS;
    const waypoint = this.pathFinder.nextWaypoint(player, this.goals());
    owner.visible = waypoint !== null;
    if (waypoint) owner.rotation = Math.atan2(waypoint.y - player.y, waypoint.x - player.x);
  }
}

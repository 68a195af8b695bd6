import type { PointData } from 'pixi.js';
import type { DisplayObject, Rectangle } from '#engine';
import { Script } from '#engine';
import type { PathFinder } from './PathFinder.ts';
import { ARROW_DISTANCE_PX, placeArrowAround } from './placeArrowAround.ts';

const DIRECTION_UPDATE_INTERVAL_MS = 300;
/** Distance between the upper edge of a goal and the middle of an arrow above it. */
const ARROW_ABOVE_GOAL_PX = 36;

/**
 * Add this script to the kit's `directionArrow`. The arrow moves around the player and shows the way to the nearest
 * goal.
 */
export class PathPointer extends Script {
  /** Direction in which the player has to walk. */
  direction = 0;
  /**
   * Whether the arrow points down at a goal that is closer than the arrow would be. Otherwise, the arrow would be behind
   * that goal and point away from it. For goals that don't move.
   */
  pointsDownAtCloseGoals = false;
  private closeGoal: Rectangle | null = null;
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
    if (this.closeGoal) {
      this.pointDownAt(this.closeGoal);
      return;
    }
    this.owner.rotation = this.direction;
    placeArrowAround(this.owner, this.player, this.distancePx);
  }

  private pointDownAt({ x, y, width }: Rectangle): void {
    this.owner.rotation = Math.PI / 2;
    this.owner.moveTo(x + width / 2, y - ARROW_ABOVE_GOAL_PX);
  }

  private updateDirection(): void {
    const { owner, player } = this;
    this.msUntilCheck = DIRECTION_UPDATE_INTERVAL_MS;
    const goals = this.goals();
    const waypoint = this.pathFinder.nextWaypoint(player, goals);
    owner.visible = waypoint !== null;
    if (!waypoint) return;
    this.direction = Math.atan2(waypoint.y - player.y, waypoint.x - player.x);
    this.closeGoal = this.pointsDownAtCloseGoals ? this.findCloseGoal(goals, waypoint) : null;
  }

  /** Returns a goal near the player with no wall in between, or null. The next waypoint is then inside the goal. */
  private findCloseGoal(goals: readonly Rectangle[], { x, y }: PointData): Rectangle | null {
    const isClose = Math.hypot(x - this.player.x, y - this.player.y) < this.distancePx;
    return (isClose && goals.find((goal) => goal.contains(x, y))) || null;
  }
}

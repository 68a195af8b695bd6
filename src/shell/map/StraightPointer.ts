import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { ARROW_DISTANCE_PX, placeArrowAround } from './placeArrowAround.ts';

const HIDE_DISTANCE_PX = 170;

/**
 * Moves an arrow around a player and points it straight at a goal. If there are walls in between, use `PathPointer`.
 */
export class StraightPointer<Arrow extends DisplayObject = DisplayObject> extends Script<Arrow> {
  goal: PointData | null = null;

  constructor(
    private readonly player: DisplayObject,
    /** Distance between the player's middle and the arrow. */
    private readonly distancePx = ARROW_DISTANCE_PX,
    /** The arrow is hidden if the goal is closer than this. */
    private readonly hideDistancePx = HIDE_DISTANCE_PX,
  ) {
    super();
  }

  override update(): void {
    const { owner: arrow, player, goal } = this;
    if (player.disposed) {
      arrow.dispose();
      return;
    }
    if (!goal) {
      arrow.visible = false;
      return;
    }
    const [dx, dy] = [goal.x - player.x, goal.y - player.y];
    arrow.visible = player.visible && Math.hypot(dx, dy) > this.hideDistancePx;
    arrow.rotation = Math.atan2(dy, dx);
    placeArrowAround(arrow, player, this.distancePx);
  }
}

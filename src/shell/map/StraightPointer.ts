import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { ARROW_DISTANCE_PX, placeArrowAround } from './placeArrowAround.ts';

const HIDE_DISTANCE_PX = 170;

/**
 * Lets an arrow go around somebody on his map and point straight to a goal. Where walls are in the way, `PathPointer`
 * leads around them.
 */
export class StraightPointer<Arrow extends DisplayObject = DisplayObject> extends Script<Arrow> {
  goal: PointData | null = null;

  constructor(
    private readonly player: DisplayObject,
    /** So far from his middle it goes around him. */
    private readonly distancePx = ARROW_DISTANCE_PX,
    /** A goal that is nearer than this is in sight: no arrow is needed. */
    private readonly hideDistancePx = HIDE_DISTANCE_PX,
  ) {
    super();
  }

  override update(): void {
    const { owner, player, goal, distancePx, hideDistancePx } = this;
    if (player.disposed) {
      owner.dispose();
      return;
    }
    const { x, y } = player;
    owner.visible = player.visible && goal !== null && Math.hypot(goal.x - x, goal.y - y) > hideDistancePx;
    if (!goal) return;
    owner.rotation = Math.atan2(goal.y - y, goal.x - x);
    placeArrowAround(owner, player, distancePx);
  }
}

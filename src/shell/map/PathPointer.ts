import type { DisplayObject, Rectangle } from '#engine';
import { Script } from '#engine';
import type { PathFinder } from './PathFinder.ts';
import { ARROW_DISTANCE_PX, placeArrowAround } from './placeArrowAround.ts';

const LOOK_MS = 300;

/** Lets the kit's `directionArrow` go around a player and show the way to the nearest of some areas. */
export class PathPointer extends Script {
  private lookIn = 0;

  constructor(
    private readonly player: DisplayObject,
    private readonly ways: PathFinder,
    private readonly goals: () => readonly Rectangle[],
    /** So far from his middle it goes around him. */
    private readonly around = ARROW_DISTANCE_PX,
  ) {
    super();
  }

  override update(ms: number): void {
    this.lookIn -= ms;
    if (this.lookIn <= 0) this.look();
    placeArrowAround(this.owner, this.player, this.around);
  }

  private look(): void {
    const { owner, player } = this;
    this.lookIn = LOOK_MS;
    const goal = this.ways.nextWaypoint(player, this.goals());
    owner.visible = goal !== null;
    if (goal) owner.rotation = Math.atan2(goal.y - player.y, goal.x - player.x);
  }
}

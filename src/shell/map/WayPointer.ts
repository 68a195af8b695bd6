import type { DisplayObject, Rectangle } from '#engine';
import { Script } from '#engine';
import type { WayFinder } from './WayFinder.ts';

/** So far from the player's middle an arrow goes around him. */
const AROUND = 110;
const BODY = 60;
const LOOK_MS = 300;

/** Lets the kit's `wayArrow` go around a player and show the way to the nearest of some areas. */
export class WayPointer extends Script {
  private lookIn = 0;

  constructor(
    private readonly player: DisplayObject,
    private readonly ways: WayFinder,
    private readonly goals: () => readonly Rectangle[],
  ) {
    super();
  }

  override update(ms: number): void {
    const { owner, player } = this;
    this.lookIn -= ms;
    if (this.lookIn <= 0) this.look();
    owner.position.set(
      player.x + Math.cos(owner.rotation) * AROUND,
      player.y - BODY + Math.sin(owner.rotation) * AROUND,
    );
  }

  private look(): void {
    const { owner, player } = this;
    this.lookIn = LOOK_MS;
    const goal = this.ways.lead(player, this.goals());
    owner.visible = goal !== null;
    if (goal) owner.rotation = Math.atan2(goal.y - player.y, goal.x - player.x);
  }
}

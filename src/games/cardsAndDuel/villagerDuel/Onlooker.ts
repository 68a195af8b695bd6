import type { PointData } from 'pixi.js';
import { Script } from '#engine';
import type { Villager } from './fighters/Villager.ts';

/** So much room a fighter wants around him: whoever stands before him would hide him. */
const ROOM = { x: 130, y: 165 } as const;
/** So much of the way there he goes in each step. */
const PACE = 0.12;

/** Somebody who has come to see the duel, and makes room for whoever fights where he stands. */
export class Onlooker extends Script {
  private home: PointData = { x: 0, y: 0 };

  constructor(private readonly fighters: readonly Villager[]) {
    super();
  }

  override awake(): void {
    const { x, y } = this.owner;
    this.home = { x, y };
  }

  override update(): void {
    const { owner, home, fighters } = this;
    const goal = { ...home };
    for (const { X, Y } of fighters) {
      const [dx, dy] = [home.x - X, home.y - Y];
      // 1 at the edge of his room.
      const far = Math.hypot(dx / ROOM.x, dy / ROOM.y) || 1;
      const way = Math.max(0, 1 / far - 1);
      goal.x += dx * way;
      goal.y += dy * way;
    }
    owner.moveTo(owner.x + (goal.x - owner.x) * PACE, owner.y + (goal.y - owner.y) * PACE);
    owner.zIndex = owner.y;
  }

  override destroy(): void {
    if (!this.owner.disposed) this.owner.moveTo(this.home.x, this.home.y);
  }
}

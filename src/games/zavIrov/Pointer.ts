import type { PointData } from 'pixi.js';
import { Script } from '#engine';
import type { PlayerXX } from './ui/GameZavIrov.gen.ts';
import { WayArrowXX } from './ui/GameZavIrov.gen.ts';

/** So far from the player's middle the arrow goes around him. */
const AROUND = 110;
/** Whoever is nearer than this sees his goal. */
const NEAR = 170;
const IN_FRONT = 4;

/** Where to go, and whether that is the way home. */
export interface Goal extends PointData {
  readonly isHome?: boolean;
}

/** An arrow beside the player that shows the way to a goal. */
export class Pointer extends Script<WayArrowXX> {
  goal: Goal | null = null;

  private constructor(private readonly player: PlayerXX) {
    super();
  }

  /** It stands on the player's map, and goes with him. */
  static beside(player: PlayerXX): Pointer {
    const arrow = WayArrowXX.createInstance();
    arrow.zIndex = IN_FRONT;
    player.parent?.addChild(arrow);
    return arrow.addScript(new Pointer(player));
  }

  override update(): void {
    const { owner, player, goal } = this;
    if (player.disposed) {
      owner.dispose();
      return;
    }
    const [x, y] = [player.x, player.y - player.height / 2];
    owner.visible = goal !== null && Math.hypot(goal.x - x, goal.y - y) > NEAR;
    if (!goal) return;
    owner.rotation = Math.atan2(goal.y - y, goal.x - x);
    owner.moveTo(x + Math.cos(owner.rotation) * AROUND, y + Math.sin(owner.rotation) * AROUND);
    owner.m_to.selectedPage = goal.isHome ? 'home' : 'box';
  }
}

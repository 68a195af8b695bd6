import type { PointData } from 'pixi.js';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { PlayerXX } from './ui/GameZavIrov.gen.ts';
import { WayArrowXX } from './ui/GameZavIrov.gen.ts';

const IN_FRONT = 4;

/** Where to go, and whether that is the way home. */
export interface Goal extends PointData {
  readonly isHome?: boolean;
}

/** An arrow beside the player that shows the way to a goal. */
export class Pointer extends StraightPointer<WayArrowXX> {
  /** It stands on the player's map, and goes with him. */
  static beside(player: PlayerXX): Pointer {
    const arrow = WayArrowXX.createInstance();
    arrow.zIndex = IN_FRONT;
    player.parent?.addChild(arrow);
    return arrow.addScript(new Pointer(player));
  }

  lead(goal: Goal | null): void {
    this.goal = goal;
    this.owner.m_to.selectedPage = goal?.isHome ? 'home' : 'box';
  }
}

import type { Box } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { StraightPointer } from '#shell/map/StraightPointer';
import { ARROW } from './layers.ts';
import type { PlayerXX } from './ui/GameZavIrov.gen.ts';
import { WayArrowXX } from './ui/GameZavIrov.gen.ts';

/** An arrow beside the player that points to where he should go. It looks different when that is his home. */
export class Pointer extends StraightPointer<WayArrowXX> {
  private constructor(
    player: PlayerXX,
    private readonly next: () => Box | null,
    private readonly home: Box | null,
  ) {
    super(player);
  }

  /** It stands on the player's map, and goes with him. */
  static beside(player: PlayerXX, next: () => Box | null, home: Box | null = null): void {
    const arrow = WayArrowXX.createInstance();
    arrow.zIndex = ARROW;
    player.parent?.addChild(arrow);
    arrow.addScript(new Pointer(player, next, home));
  }

  override update(): void {
    const next = this.next();
    this.goal = next && middleOf(next);
    this.owner.m_to.selectedPage = next && next === this.home ? 'home' : 'box';
    super.update();
  }
}

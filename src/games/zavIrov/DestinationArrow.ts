import type { Box } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { PlayerXX } from './ui/GameZavIrov.gen.ts';
import { WayArrowXX } from './ui/GameZavIrov.gen.ts';
import { ARROW_Z_INDEX } from './zIndexes.ts';

/** An arrow beside the player that points to the next destination. It has a different look when it points home. */
export class DestinationArrow extends StraightPointer<WayArrowXX> {
  private constructor(
    player: PlayerXX,
    private readonly findDestination: () => Box | null,
    private readonly homeArea: Box | null,
  ) {
    super(player);
  }

  /** Adds the arrow to the player's map. */
  static addTo(player: PlayerXX, findDestination: () => Box | null, homeArea: Box | null = null): void {
    const arrow = WayArrowXX.createInstance();
    arrow.zIndex = ARROW_Z_INDEX;
    player.parent?.addChild(arrow);
    arrow.addScript(new DestinationArrow(player, findDestination, homeArea));
  }

  override update(): void {
    const destination = this.findDestination();
    this.goal = destination && middleOf(destination);
    const pointsHome = destination !== null && destination === this.homeArea;
    this.owner.m_to.selectedPage = pointsHome ? 'home' : 'box';
    super.update();
  }
}

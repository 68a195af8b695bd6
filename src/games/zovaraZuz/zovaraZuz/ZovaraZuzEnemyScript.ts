import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import type { Box, DisplayObject } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { BEAST_SPEED_PX_PER_STEP, Beast } from '../shared/Beast.ts';
import { updateDepth } from './updateDepth.ts';

/**
 * Beasts don't turn around if the horizontal distance to the player is smaller. Otherwise, they would keep turning.
 */
const MIN_TURN_DISTANCE_PX = 10;

/** Beasts with this id or a higher one are larger than the player. */
const FIRST_LARGE_BEAST_ID = 7;

/** A beast that runs straight towards the player until a wall stops it. */
export class ZovaraZuzEnemyScript extends Beast<ZovaraZuzEnemy> {
  constructor(
    player: DisplayObject,
    row: ZovaraZuzEnemy,
    private readonly walls: readonly Box[],
  ) {
    super(player, row);
  }

  protected onWalk(): void {
    const { owner } = this;
    const angle = this.angleToPlayer;
    const [dx, dy] = [Math.cos(angle) * BEAST_SPEED_PX_PER_STEP, Math.sin(angle) * BEAST_SPEED_PX_PER_STEP];
    const playerOffsetX = middleOf(this.player).x - middleOf(owner).x - owner.drawOffsetX;
    if (Math.abs(playerOffsetX) > MIN_TURN_DISTANCE_PX)
      owner.m_direction.selectedIndex = playerOffsetX > 0 ? 0 : 1;
    walk(owner, dx, dy, this.walls);
    updateDepth(owner);
    // Small beasts are drawn in front of the player and large ones behind, so that both are visible.
    owner.zIndex += this.enemyData.ID < FIRST_LARGE_BEAST_ID ? owner.height / 4 : -owner.height;
  }

  protected onPlayerAttack(area: Box, damage: number): void {
    if (overlap(area, this.owner)) this.takeDamage(damage);
  }
}

import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import type { Box, DisplayObject } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { BEAST_SPEED_PX_PER_STEP, Beast } from '../shared/Beast.ts';
import { updateDepth } from './updateDepth.ts';

/**
 * Beasts don't turn around if the horizontal distance to the player is smaller. Otherwise, they would keep turning.
 */
const MIN_PLAYER_OFFSET_TO_TURN_PX = 10;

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
    const { owner, angleToPlayer } = this;
    this.turnToPlayer();
    const dx = Math.cos(angleToPlayer) * BEAST_SPEED_PX_PER_STEP;
    const dy = Math.sin(angleToPlayer) * BEAST_SPEED_PX_PER_STEP;
    walk(owner, dx, dy, this.walls);
    updateDepth(owner);
    // Small beasts are drawn in front of the player and large ones behind, so that both are visible.
    const isSmall = this.enemyData.ID < FIRST_LARGE_BEAST_ID;
    owner.zIndex += isSmall ? owner.height / 4 : -owner.height;
  }

  private turnToPlayer(): void {
    const { owner, player } = this;
    const playerOffsetX = middleOf(player).x - middleOf(owner).x - owner.drawOffsetX;
    if (Math.abs(playerOffsetX) <= MIN_PLAYER_OFFSET_TO_TURN_PX) return;
    owner.m_direction.selectedPage = playerOffsetX > 0 ? 'right' : 'left';
  }

  protected onPlayerAttack(hitArea: Box, damage: number): void {
    if (overlap(hitArea, this.owner)) this.takeDamage(damage);
  }
}

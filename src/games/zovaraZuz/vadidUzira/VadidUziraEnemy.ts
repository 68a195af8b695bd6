import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import type { Box, DisplayObject } from '#engine';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { overlap } from '#shell/map/boxes';
import { fall } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import { BEAST_SPEED_PX_PER_STEP, Beast } from '../shared/Beast.ts';

const SPAWN_JUMP_PX_PER_STEP = -13;
const ENEMY_KNOCKBACK_PX = 40;
const KNOCKBACK_JUMP_PX_PER_STEP = -5;

const FACING_LEFT_PAGE = 1;

/** An enemy that jumps out of a billboard and walks towards the player. It waits after each bite. */
export class VadidUziraEnemy extends Beast<UpClickEnemy> {
  private readonly speed = { x: 0, y: SPAWN_JUMP_PX_PER_STEP };

  constructor(
    player: DisplayObject,
    row: UpClickEnemy,
    private readonly floorAndWalls: readonly Box[],
  ) {
    super(player, row);
  }

  protected onWalk(): void {
    const dx = horizontalPartOf(this.angleToPlayer) * BEAST_SPEED_PX_PER_STEP;
    this.owner.m_direction.selectedPage = dx > 0 ? 'right' : 'left';
    fall(this.owner, this.speed, this.floorAndWalls);
    const hasRestedAfterBite = this.isCanAttack();
    if (hasRestedAfterBite) walk(this.owner, dx, 0, this.floorAndWalls);
  }

  /** A hit pushes the enemy away from the player. `playerFacing` is the page of the player's direction. */
  protected onPlayerAttack(hitArea: Box, playerFacing: number, damage: number): void {
    if (!overlap(hitArea, this.owner)) return;
    const knockbackDx = playerFacing === FACING_LEFT_PAGE ? -ENEMY_KNOCKBACK_PX : ENEMY_KNOCKBACK_PX;
    walk(this.owner, knockbackDx, 0, this.floorAndWalls);
    this.speed.y = KNOCKBACK_JUMP_PX_PER_STEP;
    this.takeDamage(damage);
  }
}

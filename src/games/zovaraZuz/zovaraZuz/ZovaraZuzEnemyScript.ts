import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import type { Box, DisplayObject } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { BEAST_SPEED, Beast } from '../shared/Beast.ts';
import { standIn } from './standIn.ts';

/** A beast that is seen nearer to the player's side than this no longer turns round. */
const TURN_PX = 10;

/** From this kind on beasts are larger than the player. */
const LARGE_FROM = 7;

/** A summoned beast: runs straight at the player, as far as walls let it. */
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
    const [dx, dy] = [Math.cos(angle) * BEAST_SPEED, Math.sin(angle) * BEAST_SPEED];
    const way = middleOf(this.player).x - middleOf(owner).x - owner.drawOffsetX;
    if (Math.abs(way) > TURN_PX) owner.m_direction.selectedIndex = way > 0 ? 0 : 1;
    walk(owner, dx, dy, this.walls);
    standIn(owner);
    // Small ones stand before whom they bite, large ones behind: so both are seen.
    owner.zIndex += this.enemyData.ID < LARGE_FROM ? owner.height / 4 : -owner.height;
  }

  protected onPlayerAttack(area: Box, damage: number): void {
    if (overlap(area, this.owner)) this.lose(damage);
  }
}

import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import type { DisplayObject } from '#engine';
import { BEAST_SPEED, Beast } from '../shared/Beast.ts';
import type { Box } from '../shared/boxes.ts';
import { overlap } from '../shared/boxes.ts';
import type { Ground } from './fall.ts';
import { fall, sidestep } from './fall.ts';

const SPAWN_SPEED = -13;
const PUSH_PX = 40;
const PUSHED_UP_SPEED = -5;

const LEFT = 1;

/** An enemy out of a monitor: hops onto the floor and walks at the player whenever it is ready to bite. */
export class VadidUziraEnemy extends Beast<UpClickEnemy> {
  private readonly speed = { x: 0, y: SPAWN_SPEED };

  constructor(
    player: DisplayObject,
    row: UpClickEnemy,
    private readonly ground: Ground,
  ) {
    super(player, row);
  }

  protected onWalk(): void {
    const dx = Math.cos(this.angleToPlayer) * BEAST_SPEED;
    this.owner.m_direction.selectedIndex = dx > 0 ? 0 : LEFT;
    fall(this.owner, this.speed, this.ground);
    if (this.isCanAttack()) sidestep(this.owner, dx, this.ground);
  }

  protected onPlayerAttack(area: Box, facing: number, damage: number): void {
    if (!overlap(area, this.owner)) return;
    sidestep(this.owner, facing === LEFT ? -PUSH_PX : PUSH_PX, this.ground);
    this.speed.y = PUSHED_UP_SPEED;
    this.lose(damage);
  }
}

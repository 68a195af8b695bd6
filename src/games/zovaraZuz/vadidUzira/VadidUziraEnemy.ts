import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import type { Box, DisplayObject } from '#engine';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { overlap } from '#shell/map/boxes';
import { fall } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import { BEAST_SPEED, Beast } from '../shared/Beast.ts';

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
    private readonly ground: readonly Box[],
  ) {
    super(player, row);
  }

  protected onWalk(): void {
    const dx = horizontalPartOf(this.angleToPlayer) * BEAST_SPEED;
    this.owner.m_direction.selectedIndex = dx > 0 ? 0 : LEFT;
    fall(this.owner, this.speed, this.ground);
    if (this.isCanAttack()) walk(this.owner, dx, 0, this.ground);
  }

  protected onPlayerAttack(area: Box, facing: number, damage: number): void {
    if (!overlap(area, this.owner)) return;
    walk(this.owner, facing === LEFT ? -PUSH_PX : PUSH_PX, 0, this.ground);
    this.speed.y = PUSHED_UP_SPEED;
    this.lose(damage);
  }
}

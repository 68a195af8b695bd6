import { SoundMgr } from '#core/SoundMgr';
import type { Box, DisplayObject } from '#engine';
import { fall } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import { Fighter } from '../shared/Fighter.ts';
import type { enemy, player } from '../ui/ZovaraZuz.gen.ts';

const JUMP_SPEED = -13;
const MOST_JUMPS = 2;
const PUSH_PX = 50;
const PUSHED_UP_SPEED = -5;

const LEFT = 1;

/** The one who clicks: runs and jumps along the floor and swings a mouse by its cable. */
export class VadidUziraPlayer extends Fighter<player> {
  private _jumpNum = 0;
  private readonly speed = { x: 0, y: 0 };

  constructor(private readonly ground: readonly Box[]) {
    super('ZovaraZuz/clicker', { width: 2.5, height: 1.5 });
  }

  onUpDate(): void {
    if (!this.isReady) return;
    if (fall(this.owner, this.speed, this.ground)) this._jumpNum = 0;
    walk(this.owner, this._moveDirection.x, 0, this.ground);
  }

  doAttack(damage: number): void {
    if (!this.canSwing) return;
    SoundMgr.instance.playSound('ZovaraZuz/mouse');
    this.swing(this.owner.m_direction.selectedIndex, damage);
  }

  onPlayerJump(): void {
    if (this._jumpNum >= MOST_JUMPS) return;
    this._jumpNum++;
    this.speed.y = JUMP_SPEED;
  }

  /** Thrown the way the biter looks. */
  onBeHit({ m_direction }: enemy, damage: number): void {
    this.flinch(damage);
    walk(this.owner, m_direction.selectedIndex === LEFT ? -PUSH_PX : PUSH_PX, 0, this.ground);
    this.speed.y = PUSHED_UP_SPEED;
  }

  protected get crest(): DisplayObject {
    const { m_icon, m_clickCount } = this.owner;
    return m_icon.icon ? m_icon : m_clickCount;
  }

  protected face(right: boolean): void {
    this.owner.m_direction.selectedIndex = right ? 0 : LEFT;
  }
}

/*
 * Moves the player once per step and turns jumps and bites into motion. Both only set the vertical
 * speed, which the next onUpDate passes to fall, while the sideways push of a bite goes through
 * walk at once. Until the figure has loaded, onUpDate moves nothing.
 */
import { SoundMgr } from '#core/SoundMgr';
import type { Box, DisplayObject } from '#engine';
import { fall } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import { BasePlayerScript } from '../shared/BasePlayerScript.ts';
import type { enemy, player } from '../ui/ZovaraZuz.gen.ts';

const JUMP_PX_PER_STEP = -13;
const MAX_JUMPS = 2;
const PLAYER_KNOCKBACK_PX = 50;
const KNOCKBACK_JUMP_PX_PER_STEP = -5;

/** The player of VadidUzira. Runs and jumps along the street and swings a computer mouse by its cable. */
export class VadidUziraPlayer extends BasePlayerScript<player> {
  /** Jumps since the player last stood on the ground. */
  private _jumpNum = 0;
  private readonly speed = { x: 0, y: 0 };

  constructor(private readonly floorAndWalls: readonly Box[]) {
    super('ZovaraZuz/clicker', { width: 2.5, height: 1.5 });
  }

  onUpDate(): void {
    if (!this.isFigureLoaded) return;
    const isStanding = fall(this.owner, this.speed, this.floorAndWalls);
    if (isStanding) this._jumpNum = 0;
    walk(this.owner, this._moveDirection.x, 0, this.floorAndWalls);
  }

  doAttack(damage: number): void {
    if (!this.canSwingWeapon) return;
    SoundMgr.instance.playSound('ZovaraZuz/mouse');
    this.swingWeapon(this.owner.m_direction.selectedIndex, damage);
  }

  onPlayerJump(): void {
    // The count goes from 0 to 2, then further presses are ignored until onUpDate finds the player
    // standing.
    if (this._jumpNum >= MAX_JUMPS) return;
    this._jumpNum++;
    this.speed.y = JUMP_PX_PER_STEP;
  }

  /** The player is pushed in the direction that the enemy faces. */
  onBeHit({ m_direction }: enemy, damage: number): void {
    // This only displays the damage; onPlayerBitten in VadidUziraSceneCtrl subtracts it from the
    // health afterwards.
    this.showDamageTaken(damage);
    const knockbackDx = m_direction.selectedPage === 'left' ? -PLAYER_KNOCKBACK_PX : PLAYER_KNOCKBACK_PX;
    walk(this.owner, knockbackDx, 0, this.floorAndWalls);
    // Replaces the current speed, so a bite right after a jump cuts -13 to -5. It leaves _jumpNum
    // alone, so unused jumps remain available.
    this.speed.y = KNOCKBACK_JUMP_PX_PER_STEP;
  }

  protected get damageNumberAnchor(): DisplayObject {
    const { m_icon: pelletAboveHead, m_clickCount: captionAboveHead } = this.owner;
    return pelletAboveHead.icon ? pelletAboveHead : captionAboveHead;
  }

  protected setFacing(isRight: boolean): void {
    this.owner.m_direction.selectedPage = isRight ? 'right' : 'left';
  }
}

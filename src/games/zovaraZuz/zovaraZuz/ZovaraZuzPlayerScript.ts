/*
 * Moves the player's figure and handles its sword swings and the bites it takes. The scene
 * controller calls the update once per step, before the beasts move. Steps and knockback share one
 * walking method, so walls and drawing depth apply to both.
 */
import { SoundMgr } from '#core/SoundMgr';
import type { Box, DisplayObject } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { BasePlayerScript } from '../shared/BasePlayerScript.ts';
import type { EatingPlayer } from '../ui/ZovaraZuz.gen.ts';
import { updateDepth } from './updateDepth.ts';

/** Distance by which a bite pushes the player away. */
const PLAYER_KNOCKBACK_PX = 20;

/** The player of ZovaraZuz. Walks around the map and fights with a sword. */
export class ZovaraZuzPlayerScript extends BasePlayerScript<EatingPlayer> {
  constructor(private readonly walls: readonly Box[]) {
    super('ZovaraZuz/eater', { width: 3, height: 2 });
  }

  onUpDate(): void {
    if (this.isFigureLoaded) this.walk(this._moveDirection.x, this._moveDirection.y);
  }

  private walk(dx: number, dy: number): void {
    walk(this.owner, dx, dy, this.walls);
    updateDepth(this.owner);
  }

  doAttack(damage: number): void {
    // While the button is held, attacks arrive step after step. Those that come too early end
    // here, without sound or damage.
    if (!this.canSwingWeapon) return;
    SoundMgr.instance.playSound('ZovaraZuz/sword');
    this.swingWeapon(damage);
  }

  /** The player is pushed straight away from the beast. */
  onBeHit(biter: Box, damage: number): void {
    this.showDamageTaken(damage);
    const biterMiddle = middleOf(biter);
    const ownMiddle = middleOf(this.owner);
    // The angle points from the biter to the player. With the biter 30 px to the left at equal
    // height it is 0, so the push is (20, 0).
    const angle = Math.atan2(ownMiddle.y - biterMiddle.y, ownMiddle.x - biterMiddle.x);
    this.walk(Math.cos(angle) * PLAYER_KNOCKBACK_PX, Math.sin(angle) * PLAYER_KNOCKBACK_PX);
  }

  protected get damageNumberAnchor(): DisplayObject {
    const { m_icon: pelletAboveHead } = this.owner;
    return pelletAboveHead.icon ? pelletAboveHead : this.figure;
  }

  protected setFacing(isRight: boolean): void {
    this.owner.m_Templet.scaleX = isRight ? 1 : -1;
  }
}

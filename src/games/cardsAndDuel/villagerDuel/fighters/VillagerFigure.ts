import type { RoleVillager } from '#core/rows/cardBattle';
import { GameData } from '#savedata/GameData';
import { flash } from '#shell/effects/flash';
import { Figure } from '#shell/Figure';
import { FighterAction } from '../../shared/FighterAction.ts';

/** Playback rate of the walk, so that the steps match the speed. */
const WALK_PLAYBACK_RATE = 1.3;
const GROWN_SCALE = 3;
const HIT_TINT = 0xffbcae;

/** The figure of a villager, with its direction, size and current animation. */
export class VillagerFigure extends Figure {
  /** 1 is right, -1 is left. */
  private facingSide: 1 | -1 = 1;
  isGrown = false;
  private actionName = '';
  /** Whether an animation that doesn't repeat, such as an attack, is still playing. */
  private isPlayingOnce = false;

  constructor(
    private readonly role: RoleVillager,
    /** Called when an animation that doesn't repeat has ended. */
    private readonly onAnimationComplete: () => void,
  ) {
    super(`duel/${role.sk}`);
    this.skin = GameData.inst.fogRoleLevel - 1;
    this.turnTo(1);
  }

  turnTo(side: 1 | -1): void {
    this.facingSide = side;
    const growthFactor = this.isGrown ? GROWN_SCALE : 1;
    const scale = this.role.Scale * growthFactor;
    this.scale.set(scale * side, scale);
  }

  /** Turns left or right. If the angle points straight up or down, the direction doesn't change. */
  faceAngle(angle: number): void {
    const horizontalPart = Math.cos(angle);
    if (Math.abs(horizontalPart) > 0.01) this.turnTo(horizontalPart > 0 ? 1 : -1);
  }

  setGrown(isGrown: boolean): void {
    this.isGrown = isGrown;
    this.turnTo(this.facingSide);
  }

  /** Starts an animation, but never replaces an unfinished attack with the walk. */
  playAction(newAction: string, loop: boolean): void {
    if (newAction === this.actionName) return;
    const willWalk = newAction === FighterAction.Walk;
    const isAttacking = this.isPlayingOnce && this.actionName !== FighterAction.Stand;
    if (willWalk && isAttacking) return;
    this.actionName = newAction;
    this.isPlayingOnce = !loop;
    this.playbackRate = willWalk ? WALK_PLAYBACK_RATE : 1;
    this.play(newAction, loop, loop ? null : () => this.onActionEnd());
  }

  private onActionEnd(): void {
    this.isPlayingOnce = false;
    this.onAnimationComplete();
  }

  get isWalking(): boolean {
    return this.actionName === FighterAction.Walk;
  }

  flashOnHit(): void {
    flash(this, HIT_TINT);
  }
}

import type { RoleVillager } from '#core/rows/cardBattle';
import { GameData } from '#savedata/GameData';
import { flash } from '#shell/effects/flash';
import { Figure } from '#shell/Figure';

/** The legs keep step with the speed. */
const STEPS_RATE = 1.3;
const GROWN = 3;
const HURT_TINT = 0xffbcae;

/** How a villager looks: to which side, how large, and what he is doing. */
export class VillagerFigure extends Figure {
  /** 1 to the right, -1 to the left. */
  private side: 1 | -1 = 1;
  isGrown = false;
  private actionName = '';
  private actionEnd = true;

  constructor(
    private readonly role: RoleVillager,
    /** Runs when a blow has been seen to its end. */
    private readonly onAnimationComplete: () => void,
  ) {
    super(`duel/${role.sk}`);
    this.skin = GameData.inst.fogRoleLevel - 1;
    this.look(1);
  }

  look(side: 1 | -1): void {
    this.side = side;
    const size = this.role.Scale * (this.isGrown ? GROWN : 1);
    this.scale.set(size * side, size);
  }

  /** Straight up and down it goes on looking to its side. */
  lookAlong(angle: number): void {
    const across = Math.cos(angle);
    if (Math.abs(across) > 0.01) this.look(across > 0 ? 1 : -1);
  }

  grow(isGrown: boolean): void {
    this.isGrown = isGrown;
    this.look(this.side);
  }

  /** Walking never cuts a blow short. */
  playAction(name: string, loop: boolean): void {
    if (name === this.actionName) return;
    if (name === 'yidong' && this.actionName !== 'daiji' && !this.actionEnd) return;
    this.actionName = name;
    this.actionEnd = loop;
    this.playbackRate = name === 'yidong' ? STEPS_RATE : 1;
    this.play(name, loop, loop ? null : () => this.endBlow());
  }

  private endBlow(): void {
    this.actionEnd = true;
    this.onAnimationComplete();
  }

  get isWalking(): boolean {
    return this.actionName === 'yidong';
  }

  /** A blow that hits is seen. */
  flinch(): void {
    flash(this, HURT_TINT);
  }
}

import { Script } from '#engine';
import { Figure } from '#shell/Figure';

enum ZaRudRoleAct {
  Idle = 'stand',
  Move = 'run',
  Atk = 'strike',
  Fall = 'fall',
}

/** Shows the player's figure with the look of the current level, and plays its animations. */
export class RoleFigure extends Script {
  private figure: Figure | null = null;
  private figureName = '';
  private currentAction = ZaRudRoleAct.Idle;

  constructor(private readonly isWalking: () => boolean) {
    super();
  }

  /** The previous figure stays visible until the new one is loaded. */
  changeFigure(figureName: string): void {
    if (figureName === this.figureName) return;
    const figure = this.owner.addChild(new Figure(`ZaRUD/${figureName}`));
    figure.listen('appear', this, () => this.disposeFiguresExcept(figure));
    this.figureName = figureName;
    this.figure = figure;
  }

  private disposeFiguresExcept(figure: Figure): void {
    for (const child of [...this.owner.children]) if (child !== figure) child.dispose();
  }

  /** Plays the running animation if the player is moving, otherwise the idle one. */
  playRunOrStand(): void {
    this.play(this.movementAction);
  }

  /** Switches between running and standing, but lets an attack animation finish first. */
  updateMovementAnimation(): void {
    const { currentAction, movementAction } = this;
    const isAttacking = currentAction === ZaRudRoleAct.Atk;
    if (!isAttacking && currentAction !== movementAction) this.playRunOrStand();
  }

  playAttack(): void {
    this.play(ZaRudRoleAct.Atk, false, () => this.playRunOrStand());
  }

  playDeath(): void {
    this.play(ZaRudRoleAct.Fall, false);
  }

  private get movementAction(): ZaRudRoleAct {
    return this.isWalking() ? ZaRudRoleAct.Move : ZaRudRoleAct.Idle;
  }

  private play(action: ZaRudRoleAct, loop = true, onEnd: (() => void) | null = null): void {
    this.currentAction = action;
    this.figure?.play(action, loop, onEnd);
  }
}

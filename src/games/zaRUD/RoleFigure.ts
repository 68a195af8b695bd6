import { Script } from '#engine';
import { Figure } from '#shell/Figure';

enum ZaRudRoleAct {
  Idle = 'stand',
  Move = 'run',
  Atk = 'strike',
  Fall = 'fall',
}

/** How the role is seen: dressed as his level says, and in what he does. */
export class RoleFigure extends Script {
  private figure: Figure | null = null;
  private figureName = '';
  private currentAction = ZaRudRoleAct.Idle;

  constructor(private readonly isWalking: () => boolean) {
    super();
  }

  /** He is seen in his old dress until the new one is there. */
  changeFigure(figureName: string): void {
    if (figureName === this.figureName) return;
    const { owner } = this;
    const figure = owner.addChild(new Figure(`ZaRUD/${figureName}`));
    figure.listen('appear', this, () => {
      for (const previous of [...owner.children]) if (previous !== figure) previous.dispose();
    });
    this.figureName = figureName;
    this.figure = figure;
  }

  /** Walks, if he is steered. */
  showIdleOrRun(): void {
    this.play(this.idleOrRun);
  }

  /** The same when he may be in the midst of a blow: that is seen to its end. */
  updateGait(): void {
    if (this.currentAction !== ZaRudRoleAct.Atk && this.currentAction !== this.idleOrRun)
      this.showIdleOrRun();
  }

  playAttack(): void {
    this.play(ZaRudRoleAct.Atk, false, () => this.showIdleOrRun());
  }

  playDeath(): void {
    this.play(ZaRudRoleAct.Fall, false);
  }

  private get idleOrRun(): ZaRudRoleAct {
    return this.isWalking() ? ZaRudRoleAct.Move : ZaRudRoleAct.Idle;
  }

  private play(action: ZaRudRoleAct, loop = true, onEnd: (() => void) | null = null): void {
    this.currentAction = action;
    this.figure?.play(action, loop, onEnd);
  }
}

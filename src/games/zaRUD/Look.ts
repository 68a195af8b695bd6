import { Script } from '#engine';
import { Figure } from '#shell/Figure';

enum ZaRudRoleAct {
  Idle = 'stand',
  Move = 'run',
  Atk = 'strike',
  Fall = 'fall',
}

/** How the role is seen: dressed as his level says, and in what he does. */
export class Look extends Script {
  private figure: Figure | null = null;
  private dress = '';
  private act = ZaRudRoleAct.Idle;

  constructor(private readonly walks: () => boolean) {
    super();
  }

  /** He is seen in his old dress until the new one is there. */
  wear(dress: string): void {
    if (dress === this.dress) return;
    const { owner } = this;
    const figure = owner.addChild(new Figure(`ZaRUD/${dress}`));
    figure.listen('appear', this, () => {
      for (const old of [...owner.children]) if (old !== figure) old.dispose();
    });
    this.dress = dress;
    this.figure = figure;
  }

  /** Walks, if he is steered. */
  stand(): void {
    this.play(this.gait);
  }

  /** The same when he may be in the midst of a blow: that is seen to its end. */
  change(): void {
    if (this.act !== ZaRudRoleAct.Atk && this.act !== this.gait) this.stand();
  }

  strike(): void {
    this.play(ZaRudRoleAct.Atk, false, () => this.stand());
  }

  fall(): void {
    this.play(ZaRudRoleAct.Fall, false);
  }

  private get gait(): ZaRudRoleAct {
    return this.walks() ? ZaRudRoleAct.Move : ZaRudRoleAct.Idle;
  }

  private play(act: ZaRudRoleAct, loop = true, onEnd: (() => void) | null = null): void {
    this.act = act;
    this.figure?.play(act, loop, onEnd);
  }
}

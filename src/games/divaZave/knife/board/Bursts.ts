import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';

const KINDS = 2;
/** A stroke through a row of pieces has room for no more. */
const GAP_MS = 40;

/** A burst where a piece has come off. Those that are over serve again. */
export class Bursts extends Script {
  private readonly idle: Figure[] = [];
  private pause = GAP_MS;

  override update(ms: number): void {
    this.pause += ms;
  }

  playScaleEffect(x: number, y: number): void {
    if (this.pause < GAP_MS) return;
    this.pause = 0;
    const figure = this.idle.pop() ?? new Figure(`DivaZave/burst${Utils.MakeRandomInt(KINDS)}`);
    this.owner.addChild(figure.moveTo(x, y));
    figure.visible = true;
    figure.play('burst', false, () => {
      figure.visible = false;
      this.idle.push(figure);
    });
  }
}

import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';

const BURST_KINDS = 2;
/** A stroke through a row of pieces has room for no more. */
const BURST_INTERVAL_MS = 40;

/** A burst where a piece has come off. Those that are over serve again. */
export class Bursts extends Script {
  private readonly idleFigures: Figure[] = [];
  private msSinceBurst = BURST_INTERVAL_MS;

  override update(ms: number): void {
    this.msSinceBurst += ms;
  }

  playScaleEffect(x: number, y: number): void {
    if (this.msSinceBurst < BURST_INTERVAL_MS) return;
    this.msSinceBurst = 0;
    const figure = this.idleFigures.pop() ?? new Figure(`DivaZave/burst${Utils.MakeRandomInt(BURST_KINDS)}`);
    this.owner.addChild(figure.moveTo(x, y));
    figure.visible = true;
    figure.play('burst', false, () => {
      figure.visible = false;
      this.idleFigures.push(figure);
    });
  }
}

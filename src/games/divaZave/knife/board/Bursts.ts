import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';

const BURST_DRAWING_COUNT = 2;
/** Smallest time between two bursts, so that they don't cover each other. */
const BURST_INTERVAL_MS = 40;

/** Shows a burst where a piece was cut off. Finished figures are reused. */
export class Bursts extends Script {
  private readonly finishedFigures: Figure[] = [];
  private msSinceBurst = BURST_INTERVAL_MS;

  override update(ms: number): void {
    this.msSinceBurst += ms;
  }

  /** Shows a burst at this position, unless there was another one just before. */
  playScaleEffect(x: number, y: number): void {
    if (this.msSinceBurst < BURST_INTERVAL_MS) return;
    this.msSinceBurst = 0;
    const figure = this.finishedFigures.pop() ?? createBurstFigure();
    this.owner.addChild(figure.moveTo(x, y));
    figure.visible = true;
    figure.play('burst', false, () => {
      figure.visible = false;
      this.finishedFigures.push(figure);
    });
  }
}

const createBurstFigure = (): Figure =>
  new Figure(`DivaZave/burst${Utils.MakeRandomInt(BURST_DRAWING_COUNT)}`);

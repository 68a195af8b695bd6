import { Tips } from '#core/Tips';
import { gameClock, Script } from '#engine';
import { hand } from '../table/hand.ts';
import type { StepHint } from '../ui/GameChemistry.gen.ts';

const TEXT_UPDATE_INTERVAL_MS = 200;

/** Shows the guide's text. It doesn't change during a drag, so that the player can read it to the end. */
export class StepText extends Script<StepHint> {
  constructor(private readonly getText: () => string) {
    super();
  }

  override awake(): void {
    gameClock.loop(TEXT_UPDATE_INTERVAL_MS, this, this.updateText);
    this.updateText();
  }

  private updateText(): void {
    if (!hand.isFree) return;
    const text = this.getText();
    // Messages about the latest result have priority.
    this.owner.visible = text !== '' && Tips.tipsList.length === 0;
    this.owner.text = text;
  }
}

import { Tips } from '#core/Tips';
import { gameClock, Script } from '#engine';
import { hand } from '../table/hand.ts';
import type { StepHint } from '../ui/GameChemistry.gen.ts';

const LOOK_MS = 200;

/** Says what the hand shows. Whoever is doing it can still read it. */
export class StepLine extends Script<StepHint> {
  constructor(private readonly words: () => string) {
    super();
  }

  override awake(): void {
    gameClock.loop(LOOK_MS, this, this.look);
    this.look();
  }

  private look(): void {
    if (!hand.isFree) return;
    const words = this.words();
    // What has just been made is read first.
    this.owner.visible = words !== '' && Tips.tipsList.length === 0;
    this.owner.text = words;
  }
}

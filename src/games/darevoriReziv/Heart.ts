import { gameClock, Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import type { Button } from '#toolkit';

/** Seconds until it can be pressed again. */
const REST = 10;

/** The heart gives life back, then rests: the seconds are counted down on it. */
export class Heart extends Script<Button> {
  constructor(private readonly heal: () => void) {
    super();
  }

  override awake(): void {
    this.owner.onClick = () => this.press();
    this.owner.addScript(new ButtonKey('H'));
  }

  private press(): void {
    if (this.owner.text) return;
    this.owner.text = `${REST}`;
    this.heal();
    gameClock.loop(1000, this, this.countDown);
  }

  private countDown(): void {
    const left = Number(this.owner.text) - 1;
    if (left > 0) this.owner.text = `${left}`;
    else this.endRest();
  }

  /** Whoever comes onto another map may press it at once. */
  endRest(): void {
    gameClock.clear(this, this.countDown);
    this.owner.text = '';
  }
}

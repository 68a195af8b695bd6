import { gameClock, Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import type { Button } from '#toolkit';

/** Seconds until it can be pressed again. */
const COOLDOWN_S = 10;

/** The heart gives life back, then rests: the seconds are counted down on it. */
export class HealButton extends Script<Button> {
  constructor(private readonly heal: () => void) {
    super();
  }

  override awake(): void {
    this.owner.onClick = () => this.press();
    this.owner.addScript(new ButtonKey('H'));
  }

  private press(): void {
    if (this.owner.text) return;
    this.owner.text = `${COOLDOWN_S}`;
    this.heal();
    gameClock.loop(1000, this, this.countDown);
  }

  private countDown(): void {
    const secondsLeft = Number(this.owner.text) - 1;
    if (secondsLeft > 0) this.owner.text = `${secondsLeft}`;
    else this.endCooldown();
  }

  /** Whoever comes onto another map may press it at once. */
  endCooldown(): void {
    gameClock.clear(this, this.countDown);
    this.owner.text = '';
  }
}

import { gameClock, Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import type { Button } from '#toolkit';

const HEAL_COOLDOWN_S = 10;

/** Restores hit points. During the cooldown, the button shows the remaining seconds. */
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
    this.owner.text = `${HEAL_COOLDOWN_S}`;
    this.heal();
    gameClock.loop(1000, this, this.countDown);
  }

  private countDown(): void {
    const secondsLeft = Number(this.owner.text) - 1;
    if (secondsLeft > 0) this.owner.text = `${secondsLeft}`;
    else this.endCooldown();
  }

  /** Makes the button available at once. Call it when the player changes maps. */
  endCooldown(): void {
    gameClock.clear(this, this.countDown);
    this.owner.text = '';
  }
}

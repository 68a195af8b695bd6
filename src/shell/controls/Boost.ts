import { watchVideo } from '#shell/watchVideo';
import type { CountdownHabits } from './Countdown.ts';
import { Countdown } from './Countdown.ts';

interface BoostHabits extends CountdownHabits {
  /** Each further video makes it longer. Otherwise there is none until it has ended. */
  readonly addsUp?: boolean;
}

/**
 * Lets a button double something for a video, and tells on it how long that lasts:
 *
 *     m_dbBtn.addScript(new Boost(GameData.inst, 'm_dbAtkTime', 1800));
 */
export class Boost<Name extends PropertyKey> extends Countdown<Name> {
  constructor(
    time: { [name in Name]: number },
    name: Name,
    private readonly seconds: number,
    protected override readonly habits: BoostHabits = {},
  ) {
    super(time, name, habits);
  }

  override awake(): void {
    super.awake();
    this.owner.onClick = () => {
      if (this.habits.addsUp || !this.runs) watchVideo(this, () => this.add(this.seconds));
    };
  }
}

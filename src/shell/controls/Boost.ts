import { watchVideo } from '#shell/watchVideo';
import type { CountdownOptions } from './Countdown.ts';
import { Countdown } from './Countdown.ts';

interface BoostOptions extends CountdownOptions {
  /** Whether another video extends a running boost. Otherwise the button does nothing until the boost has ended. */
  readonly canExtend?: boolean;
}

/**
 * Turns a button into an offer: the player watches a video and something is doubled for a while. The button shows the
 * remaining time.
 *
 *     m_dbBtn.addScript(new Boost(GameData.inst, 'm_dbAtkTime', 1800));
 */
export class Boost<Name extends PropertyKey> extends Countdown<Name> {
  constructor(
    data: { [name in Name]: number },
    fieldName: Name,
    private readonly secondsPerVideo: number,
    protected override readonly options: BoostOptions = {},
  ) {
    super(data, fieldName, options);
  }

  override awake(): void {
    super.awake();
    this.owner.onClick = () => {
      if (this.options.canExtend || !this.isRunning) watchVideo(this, () => this.add(this.secondsPerVideo));
    };
  }
}

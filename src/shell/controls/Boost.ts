import { watchVideo } from '#shell/watchVideo';
import type { CountdownOptions } from './Countdown.ts';
import { Countdown } from './Countdown.ts';

interface BoostOptions extends CountdownOptions {
  /** Each further video makes it longer. Otherwise there is none until it has ended. */
  readonly canExtend?: boolean;
}

/**
 * Lets a button double something for a video, and tells on it how long that lasts:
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

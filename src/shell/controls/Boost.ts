import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Button } from '#toolkit';

const SECOND_MS = 1000;

interface BoostHabits {
  /** Runs when it begins and when it ends. */
  readonly onTurn?: () => void;
  /** Each further video makes it longer. Otherwise there is none until it has ended. */
  readonly addsUp?: boolean;
  /** Where the time is told, if not in the button's own words. */
  readonly line?: Pick<Button, 'text'>;
}

/**
 * Lets a button double something for a video:
 *
 *     m_dbBtn.addScript(new Boost(this, 'm_dbAtkTime', 1800));
 *
 * The seconds are counted down on it while the game runs, and kept in that field of their owner. Whether the boost lasts
 * is told by the button's first controller.
 */
export class Boost<Name extends string> extends Script<Button> {
  private untilTick = SECOND_MS;
  /** What stands on the button while there is no boost. */
  private title = '';

  constructor(
    private readonly time: { [name in Name]: number },
    private readonly name: Name,
    private readonly seconds: number,
    private readonly habits: BoostHabits = {},
  ) {
    super();
  }

  override awake(): void {
    this.title = this.line.text;
    this.owner.onClick = () => {
      if (this.habits.addsUp || this.time[this.name] <= 0)
        watchVideo(this, () => this.count(this.time[this.name] + this.seconds));
    };
    this.show();
  }

  override update(ms: number): void {
    this.untilTick -= ms;
    if (this.untilTick > 0) return;
    this.untilTick += SECOND_MS;
    const left = this.time[this.name];
    if (left > 0) this.count(left - 1);
  }

  private count(seconds: number): void {
    this.time[this.name] = seconds;
    if (this.show()) this.habits.onTurn?.();
  }

  private get line(): Pick<Button, 'text'> {
    return this.habits.line ?? this.owner;
  }

  /** Tells whether the page has turned. */
  private show(): boolean {
    const seconds = this.time[this.name];
    const pages = this.owner.controllerAt(0);
    const before = pages.selectedIndex;
    pages.selectedIndex = seconds > 0 ? 1 : 0;
    this.line.text = seconds > 0 ? Utils.formatTime(seconds) : this.title;
    return pages.selectedIndex !== before;
  }
}

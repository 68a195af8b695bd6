import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Button } from '#toolkit';

const SECOND_MS = 1000;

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
    /** Runs when it begins and when it ends. */
    private readonly onTurn: () => void = () => {},
  ) {
    super();
  }

  override awake(): void {
    this.title = this.owner.text;
    this.owner.onClick = () => {
      if (this.time[this.name] <= 0) watchVideo(this, () => this.count(this.seconds));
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
    if (this.show()) this.onTurn();
  }

  /** Tells whether the page has turned. */
  private show(): boolean {
    const seconds = this.time[this.name];
    const pages = this.owner.controllerAt(0);
    const before = pages.selectedIndex;
    pages.selectedIndex = seconds > 0 ? 1 : 0;
    this.owner.text = seconds > 0 ? Utils.formatTime(seconds) : this.title;
    return pages.selectedIndex !== before;
  }
}

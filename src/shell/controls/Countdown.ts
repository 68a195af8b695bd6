import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { Button, Controller } from '#toolkit';

const SECOND_MS = 1000;

export interface CountdownOptions {
  /** Runs when it begins and when it ends. */
  readonly onRunningChange?: () => void;
  /** Where the time is told, if not in the button's own words. */
  readonly timeLabel?: Pick<Button, 'text'>;
  /** What has a second page for as long as it lasts, if not the button's first controller. */
  readonly controller?: Controller;
  /** In the end "00:00" stays; otherwise the first words are back. */
  readonly staysAtZero?: boolean;
}

/**
 * Tells on a button for how long something is doubled. The seconds are counted down while the game runs, and kept in
 * that field of their owner.
 */
export class Countdown<Name extends PropertyKey> extends Script<Button> {
  private untilTick = SECOND_MS;
  private words = '';

  constructor(
    private readonly time: { [name in Name]: number },
    private readonly name: Name,
    protected readonly options: CountdownOptions = {},
  ) {
    super();
  }

  override awake(): void {
    this.words = this.line.text;
    this.show();
  }

  override update(ms: number): void {
    this.untilTick -= ms;
    if (this.untilTick > 0) return;
    this.untilTick += SECOND_MS;
    if (this.isRunning) this.add(-1);
  }

  get isRunning(): boolean {
    return this.time[this.name] > 0;
  }

  add(seconds: number): void {
    this.time[this.name] += seconds;
    if (this.show()) this.options.onRunningChange?.();
  }

  private get line(): Pick<Button, 'text'> {
    return this.options.timeLabel ?? this.owner;
  }

  /** Tells whether the page has turned. */
  private show(): boolean {
    const { isRunning } = this;
    const { controller = this.owner.controllerAt(0), staysAtZero } = this.options;
    const before = controller.selectedIndex;
    controller.selectedIndex = isRunning ? 1 : 0;
    this.line.text = isRunning || staysAtZero ? Utils.formatTime(this.time[this.name]) : this.words;
    return controller.selectedIndex !== before;
  }
}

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
  private msUntilTick = SECOND_MS;
  private originalText = '';

  constructor(
    private readonly data: { [name in Name]: number },
    private readonly fieldName: Name,
    protected readonly options: CountdownOptions = {},
  ) {
    super();
  }

  override awake(): void {
    this.originalText = this.label.text;
    this.updateButton();
  }

  override update(ms: number): void {
    this.msUntilTick -= ms;
    if (this.msUntilTick > 0) return;
    this.msUntilTick += SECOND_MS;
    if (this.isRunning) this.add(-1);
  }

  get isRunning(): boolean {
    return this.data[this.fieldName] > 0;
  }

  add(seconds: number): void {
    this.data[this.fieldName] += seconds;
    if (this.updateButton()) this.options.onRunningChange?.();
  }

  private get label(): Pick<Button, 'text'> {
    return this.options.timeLabel ?? this.owner;
  }

  /** Tells whether the page has turned. */
  private updateButton(): boolean {
    const { isRunning } = this;
    const { controller = this.owner.controllerAt(0), staysAtZero } = this.options;
    const previousIndex = controller.selectedIndex;
    controller.selectedIndex = isRunning ? 1 : 0;
    this.label.text =
      isRunning || staysAtZero ? Utils.formatTime(this.data[this.fieldName]) : this.originalText;
    return controller.selectedIndex !== previousIndex;
  }
}

import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { Button, Controller } from '#toolkit';

const SECOND_MS = 1000;
/** Pages of the controller. */
const [STOPPED_PAGE, RUNNING_PAGE] = [0, 1];

export interface CountdownOptions {
  /** Called when the countdown starts and when it ends. */
  readonly onRunningChange?: () => void;
  /** Shows the remaining time. Default: the button's own text. */
  readonly timeLabel?: Pick<Button, 'text'>;
  /** Switches to its second page while the countdown runs. Default: the button's first controller. */
  readonly controller?: Controller;
  /** Whether "00:00" stays visible at the end. Otherwise the original text returns. */
  readonly staysVisibleAtZero?: boolean;
}

/**
 * Shows on a button how long a bonus still lasts. The remaining seconds are stored in a field of `data` and count down
 * only while the game runs.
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

  /** Adds seconds to the remaining time. A negative number shortens it. */
  add(seconds: number): void {
    const wasRunning = this.isRunning;
    this.data[this.fieldName] += seconds;
    this.updateButton();
    if (this.isRunning !== wasRunning) this.options.onRunningChange?.();
  }

  private get label(): Pick<Button, 'text'> {
    return this.options.timeLabel ?? this.owner;
  }

  private get controller(): Controller {
    return this.options.controller ?? this.owner.controllerAt(0);
  }

  /** Shows on the button whether the countdown runs, and the remaining time. */
  private updateButton(): void {
    this.controller.selectedIndex = this.isRunning ? RUNNING_PAGE : STOPPED_PAGE;
    // With `staysAtZero`, the time is also visible after the end, as "00:00".
    const showsTime = this.isRunning || this.options.staysVisibleAtZero;
    this.label.text = showsTime ? Utils.formatTime(this.data[this.fieldName]) : this.originalText;
  }
}

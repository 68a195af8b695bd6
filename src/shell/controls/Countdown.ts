import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { Button, Controller } from '#toolkit';

const SECOND_MS = 1000;

export interface CountdownHabits {
  /** Runs when it begins and when it ends. */
  readonly onTurn?: () => void;
  /** Where the time is told, if not in the button's own words. */
  readonly line?: Pick<Button, 'text'>;
  /** What has a second page for as long as it lasts, if not the button's first controller. */
  readonly pages?: Controller;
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
    protected readonly habits: CountdownHabits = {},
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
    if (this.runs) this.add(-1);
  }

  get runs(): boolean {
    return this.time[this.name] > 0;
  }

  add(seconds: number): void {
    this.time[this.name] += seconds;
    if (this.show()) this.habits.onTurn?.();
  }

  private get line(): Pick<Button, 'text'> {
    return this.habits.line ?? this.owner;
  }

  /** Tells whether the page has turned. */
  private show(): boolean {
    const { runs } = this;
    const { pages = this.owner.controllerAt(0), staysAtZero } = this.habits;
    const before = pages.selectedIndex;
    pages.selectedIndex = runs ? 1 : 0;
    this.line.text = runs || staysAtZero ? Utils.formatTime(this.time[this.name]) : this.words;
    return pages.selectedIndex !== before;
  }
}

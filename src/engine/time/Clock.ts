import type { Listener } from '../Handler.ts';
import { isDisposed } from '../Handler.ts';
import { report } from '../report.ts';

/** One step of the logic, in milliseconds: 60 a second on every display. */
export const STEP_MS = 1000 / 60;

/** Sums of steps are fractions: a moment that is this close has come. */
export const ROUNDING_MS = 0.001;

interface Timer {
  readonly owner: object;
  readonly method: Listener;
  readonly args: readonly unknown[];
  /** Whether `interval` and `due` count steps instead of milliseconds. */
  readonly inSteps: boolean;
  readonly interval: number;
  readonly repeats: boolean;
  due: number;
  cleared: boolean;
}

/**
 * A time that can stand still, and the timers that run on it.
 *
 * A timer belongs to its owner and is known by owner and function: starting the same one again replaces the
 * pending one. The first call comes after one interval. Timers that are due in the same step run in the
 * order in which they were started.
 */
export class Clock {
  /** Milliseconds that this clock has run. */
  now = 0;
  /** Milliseconds that the current step adds: 0 while the clock is paused. */
  delta = 0;

  private steps = 0;
  private timers: Timer[] = [];
  private someCleared = false;
  private readonly byOwner = new Map<object, Map<Listener, Timer>>();
  private readonly holders = new Set<object>();

  get paused(): boolean {
    return this.holders.size > 0;
  }

  get timerCount(): number {
    return this.timers.filter((timer) => !timer.cleared).length;
  }

  /** Stops the clock for as long as any holder wants it stopped. */
  pause(holder: object): void {
    this.holders.add(holder);
  }

  resume(holder: object): void {
    this.holders.delete(holder);
  }

  once(ms: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, inSteps: false, interval: ms, repeats: false });
  }

  loop(ms: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, inSteps: false, interval: ms, repeats: true });
  }

  frameOnce(steps: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, inSteps: true, interval: steps, repeats: false });
  }

  frameLoop(steps: number, owner: object, method: Listener, args: readonly unknown[] = []): void {
    this.start({ owner, method, args, inSteps: true, interval: steps, repeats: true });
  }

  clear(owner: object, method: Listener): void {
    const own = this.byOwner.get(owner);
    const timer = own?.get(method);
    if (!own || !timer) return;
    timer.cleared = true;
    this.someCleared = true;
    own.delete(method);
    if (own.size === 0) this.byOwner.delete(owner);
  }

  clearAll(owner: object): void {
    for (const method of this.byOwner.get(owner)?.keys() ?? []) this.clear(owner, method);
  }

  /** Runs one step, unless the clock is paused. */
  step(): void {
    this.delta = this.paused ? 0 : STEP_MS;
    if (this.paused) return;
    this.now += STEP_MS;
    this.steps++;
    // What a timer starts waits for the next step.
    const count = this.timers.length;
    for (let i = 0; i < count && !this.paused; i++) this.runDue(this.timers[i]!);
    if (this.someCleared) this.timers = this.timers.filter((timer) => !timer.cleared);
    this.someCleared = false;
  }

  private start(timer: Omit<Timer, 'due' | 'cleared'>): void {
    if (isDisposed(timer.owner)) return;
    this.clear(timer.owner, timer.method);
    // An interval of nothing would never let a loop end.
    const interval = Math.max(timer.interval, timer.inSteps ? 1 : ROUNDING_MS * 2);
    const started = {
      ...timer,
      interval,
      due: (timer.inSteps ? this.steps : this.now) + interval,
      cleared: false,
    };
    this.timers.push(started);
    const own = this.byOwner.get(timer.owner) ?? new Map();
    this.byOwner.set(timer.owner, own.set(timer.method, started));
  }

  /** A loop shorter than a step runs as often as its interval fits. */
  private runDue(timer: Timer): void {
    while (!timer.cleared && !this.paused) {
      const now = timer.inSteps ? this.steps : this.now + ROUNDING_MS;
      if (timer.due > now) return;
      if (timer.repeats) timer.due += timer.interval;
      else this.clear(timer.owner, timer.method);
      try {
        Reflect.apply(timer.method, timer.owner, timer.args);
      } catch (error) {
        report(error);
      }
    }
  }
}
